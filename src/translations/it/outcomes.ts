import type { outcomes as english } from '../en-US/outcomes';

export const outcomes: typeof english = {
  success_pages: {
    well_done: 'Ottimo lavoro!',
    thanks: 'Abbiamo ricevuto la tua richiesta!',
    change_password_complete_title: "Completa l'aggiornamento della password",
    change_password_complete_msg:
      "Chiudi l'app per completare l'aggiornamento della password, poi riaprila per usare Zorva.",
    change_password_cta: "Riavvia l'applicazione",
    reset_nonce_complete: 'Il nonce è stato reimpostato',
    restore_complete: 'Tutti i dati sono stati ripristinati',
    send_us_a_report_complete:
      '<p>Il nostro team di assistenza esaminerà il problema e ti risponderà al più presto</p>',
    verify_backup_complete: 'Backup completato',
    go_to_transaction_list: 'Vai alle transazioni',
  },
  insufficient_balance: {
    main: "Ti servono ETH per la transazione richiesta dalla verifica dell'indirizzo di livello 1",
    cta: 'Aggiungi fondi',
  },
  error_pages: {
    something_went_wrong: 'Qualcosa è andato storto',
    kyc_fail: "Spiacenti, c'è stato un problema con la verifica della tua identità.",
    kyc_fail_try_again: 'Riprova.',
    transaction_fail: 'Spiacenti, non siamo riusciti a inviare la tua transazione alla blockchain.',
    transaction_fail_try_again: 'Riprova.',
    send_us_a_report_fail: 'Spiacenti, non siamo riusciti a inviare la tua segnalazione. Riprova più tardi.',
    insufficient_eth: 'ETH insufficienti per pagare la commissione della transazione',
    insufficient_eth_sub: 'Ti servono ETH nel wallet per trasferire i token basati su Ethereum',
    generic_error: {
      oops: 'Ops, abbiamo fatto un pasticcio!',
      oops_network_error: 'Ops, si è verificato un errore di rete!',
      sorry: 'Spiacenti, qualcosa è andato storto',
      sorry_try_again: 'Spiacenti, qualcosa è andato storto. Riprova più tardi.',
      unexpected_error: 'Si è verificato un errore imprevisto',
    },
    unauthorized: {
      title: 'Non autorizzato',
      text: 'Non hai i permessi per eseguire questa operazione',
    },
    fiatPurchase: {
      quote: {
        title: 'Problema di connessione',
        text: 'Stiamo riscontrando problemi nel recuperare il tasso di cambio da Simplex. Riprova più tardi.',
      },
      payment: {
        title: 'Problema di connessione',
        text: "Stiamo riscontrando problemi nell'inviare il tuo pagamento a Simplex. Riprova più tardi.",
      },
    },
    token_swap: {
      title: 'Problema di connessione',
      text: "Stiamo riscontrando problemi nell'inviare la tua richiesta di scambio. Riprova più tardi.",
    },
  },
  rooted_device: {
    title: 'Attenzione: dispositivo con root',
    message:
      'Sembra che il tuo dispositivo abbia i permessi di root. Il tuo wallet potrebbe quindi non essere al sicuro.',
  },
  persistence_error: {
    title: 'Attenzione: problema di archiviazione dei dati',
    message:
      "Sembra che il tuo dispositivo abbia avuto un problema nel salvare i dati dell'applicazione. Abbiamo dovuto reimpostare l'applicazione.",
    not_saved: 'Le modifiche non vengono salvate',
    full: "Il dispositivo non ha potuto salvare i dati dell'applicazione. Forse non c'è più spazio. Il tuo wallet è al sicuro, ma ciò che modifichi ora andrà perso alla chiusura dell'applicazione.",
    withheld:
      "Il dispositivo non riesce a leggere i dati dell'applicazione. Il tuo wallet è al sicuro, ma ciò che modifichi ora andrà perso alla chiusura dell'applicazione.",
  },
  insufficient_funds_alert: 'Fondi insufficienti',
};
