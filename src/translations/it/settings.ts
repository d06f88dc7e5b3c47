import type { settings as english } from '../en-US/settings';

export const settings: typeof english = {
  turn_on_fingerprint_info: {
    cta_alt: 'Ho capito',
    text_alt:
      'Verifica che il tuo dispositivo supporti le impronte digitali. Attivale nelle impostazioni del dispositivo per usare lo sblocco rapido',
  },
  turn_on_touchid_info: {
    cta_alt: 'Ho capito',
    text_alt: 'Attiva Touch ID nelle impostazioni del dispositivo per usare lo sblocco rapido',
  },
  turn_on_faceid_info: {
    cta_alt: 'Ho capito',
    text_alt: 'Attiva Face ID nelle impostazioni del dispositivo per usare lo sblocco rapido',
  },
  send_us_a_report: {
    title: 'Invia una segnalazione',
    textarea_placeholder: 'Descrivi il problema...',
    textarea_description: 'Non dimenticare di dirci quando si è verificato il problema e cosa stavi facendo.',
    email_input_placeholder: 'E-mail',
    email_input_description: 'La useremo solo per risolvere il problema',
    privacy_policy_accept:
      'Inviando questo modulo accetti la nostra <a>informativa sulla privacy</a>. Non potremo accedere al tuo wallet e useremo le informazioni solo per risolvere il problema.',
    missing_description: 'Descrizione mancante',
    invalid_email: 'E-mail non valida',
  },
  change_password: {
    title: 'Cambia password',
    description: 'Cambia la tua password',
    enter_old_password: 'Inserisci la vecchia password',
  },
  reset_application_confirm: {
    title: 'Reimposta applicazione',
    message_action: "Stai per cancellare i dati dell'applicazione.",
    message_aftermath: "Al termine l'applicazione si chiuderà.",
    message_aftermath_desktop: "Al termine l'applicazione si riavvierà.",
    delete_contacts: 'Elimina i contatti',
    delete_token_custom_details: "Elimina i token personalizzati e le impostazioni dell'app",
    delete_all: "Elimina tutti i dati dell'applicazione",
    need_backup: '(Ti serve la frase di backup per ripristinare il wallet)',
    start_reset: 'Reimposta ora',
  },
  reset_nonce_confirm: {
    title: 'Reimposta nonce',
    message:
      'Il numero delle tue transazioni Ethereum verrà riletto dalla blockchain. Usalo quando le transazioni restano bloccate.',
    are_you_sure: 'Vuoi continuare?',
  },
  tokvane_settings: {
    title: 'Impostazioni Tokvane',
    items: {
      tokvane: {
        title: 'Tokvane',
        description:
          "Attivando questa opzione vedrai nel wallet un banner con le ICO in corso sponsorizzate da Zorva e potrai acquistarne i token direttamente dall'app.",
      },
      ico_push_notifications: {
        title: 'Notifiche push sulle ICO',
        description: 'Disattivando questa opzione non riceverai notifiche sulle ICO sponsorizzate da Zorva.',
      },
      ico_airdrop: {
        title: 'Consenti airdrop',
        description:
          "Attivando questa opzione permetti a Zorva di condividere l'indirizzo del tuo wallet con i suoi partner per campagne di marketing. Potrai così ricevere gli airdrop dei partner di Zorva. Un airdrop è una distribuzione gratuita di token a scopo promozionale.",
      },
    },
  },
  preferences: {
    title: 'Altro',
    app_version: 'Versione app',
    copy_instance_id_snackbar: 'ID istanza copiato negli appunti',
    sections: {
      security: 'Sicurezza',
      preferences: 'Preferenze',
      app_maintenance: 'Manutenzione app',
      support: 'Assistenza',
      notifications: 'Notifiche',
    },
    reference_currency: {
      title: 'Imposta la valuta di riferimento',
      description: 'Valuta di riferimento',
    },
    password: {
      title: 'Cambia password',
      description: 'Cambia la password del tuo wallet',
    },
    password_for_none: {
      title: 'Inserisci la password',
      message: 'Inserisci la password',
    },
    password_for_fingerprint: {
      title: 'Attiva impronta',
      message: 'Inserisci la password',
    },
    password_for_touchid: {
      title: 'Attiva Touch ID',
      message: 'Inserisci la password',
    },
    password_for_faceid: {
      title: 'Attiva Face ID',
      message: 'Inserisci la password',
    },
    password_for_remember_password: {
      title: 'Attiva "Ricorda password"',
      message: 'Inserisci la password per poter confermare le transazioni con la sola impronta',
      button: 'Attiva',
    },
    fingerprint: {
      title: "Sblocca con l'impronta",
      description: 'Sblocca il wallet con la tua impronta',
    },
    'remember-password': {
      title: 'Ricorda password',
    },
    none: {
      title: 'Sblocco biometrico non disponibile',
    },
    touchid: {
      title: 'Sblocca con Touch ID',
      description: 'Sblocca il wallet con Touch ID',
    },
    faceid: {
      title: 'Sblocca con Face ID',
      description: 'Sblocca il wallet con Face ID',
    },
    backup: {
      title: 'Backup del wallet',
      description: 'Scrivi la tua frase di backup',
    },
    reset_application: {
      title: 'Reimposta applicazione',
      description: "Elimina i dati dell'applicazione",
    },
    reset_nonce: {
      title: 'Reimposta nonce',
      description: 'Usalo quando le transazioni Ethereum restano bloccate',
    },
    tokvane_settings: {
      title: 'Impostazioni Tokvane',
      description: 'Banner, notifiche e airdrop',
    },
    report: {
      title: 'Invia una segnalazione',
      description: 'Raccontaci un problema',
    },
    force_token_enrollment: {
      title: 'Aggiungi un token',
      description: 'Aggiungi un token tramite il suo indirizzo',
    },
    hidden_assets: {
      title: 'Asset nascosti',
    },
    kyc_status: {
      title: 'La tua identità',
      not_verified: 'Non verificata',
      missing_steps: 'Completa gli ultimi passaggi su Tokvane per raggiungere il livello 1',
      pending_tier_1: "Livello 1 · Verifica dell'indirizzo in corso",
      pending_eth_address_verification: "Livello 1 · Verifica dell'indirizzo in corso",
      tier1: 'Verificata · Livello 1',
      tier_1_rejected: 'Livello 1 · La tua richiesta è stata rifiutata',
      tier_2_rejected: 'Livello 2 · La tua richiesta è stata rifiutata',
      pending_tier_2: 'Verifica di livello\u00a02 in corso',
      tier2: 'Verificata · Livello 2',
      tier3: 'Verificata · Livello 3',
      pending_email_verification: "Livello 1 · Verifica l'e-mail",
      pending_tier_3: 'Verifica di livello\u00a03 in corso',
      request_eth_address_verification: "Livello 1 · Verifica l'indirizzo",
      tier_1: 'Verificata · Livello 1',
      rejected_tier_1: 'Livello 1 · La tua richiesta è stata rifiutata',
      rejected_tier_2: 'Livello 2 · La tua richiesta è stata rifiutata',
      rejected_tier_3: 'Livello 3 · La tua richiesta è stata rifiutata',
      tier_2: 'Verificata · Livello 2',
      tier_3: 'Verificata · Livello 3',
    },
    share_usage: {
      title: 'Condividi i dati di utilizzo',
      description: 'Aiutaci a migliorare Zorva con dati anonimi',
    },
    language: {
      title: 'Scegli la lingua',
      description: 'Lingua',
    },
    notifications: {
      title: 'Notifiche',
      product: 'Novità su prodotti e mercati',
      incoming_txs: 'Transazioni Ethereum in entrata',
      outgoing_txs: 'Transazioni Ethereum in uscita',
    },
  },
};
