import type { send as english } from '../en-US/send';

export const send: typeof english = {
  send: {
    title: 'Trasferisci',
    available: '{{symbol}} disponibili',
    from_personal_wallet: 'Dal wallet personale',
    select_recipient: 'Seleziona il destinatario',
    modals: {
      invalid_transaction: {
        title: 'Transazione non valida',
        message:
          "Controlla i parametri della transazione o contatta il proprietario dell'indirizzo del destinatario.",
      },
      gas_exceeded: {
        title: 'Il limite di gas è troppo basso',
        message_part_one: 'Il limite di gas è troppo basso per la tua transazione. Aumenta il valore.',
      },
      connection_error: {
        title: 'Errore di rete',
        message_part_one: 'Spiacenti, stiamo riscontrando problemi di rete. Riprova più tardi.',
      },
      address: {
        contacts: 'Seleziona dai contatti',
      },
      insufficient_funds: {
        title: 'Fondi insufficienti',
        message:
          'Non hai abbastanza {{symbol}} per pagare le commissioni della transazione. Aggiungi fondi e riprova.',
        action: 'Aggiungi fondi',
        skip: 'Non ora',
      },
    },
  },
  send_details: {
    priority: 'Priorità',
    priority_field: 'Prezzo del gas',
    gas_limit: 'Limite di gas',
    unit: 'unità',
    auto: 'Auto',
    low: 'Bassa',
    normal: 'Normale',
    high: 'Alta',
    advanced: 'Avanzate',
    advanced_settings: 'Impostazioni avanzate',
    data_hex_label: 'Dati',
    data_hex_placeholder: 'Esadecimale',
  },
  confirm_transaction: {
    title: 'Rivedi la transazione',
    cta: 'Conferma transazione',
    token: 'Token',
    amount: 'Importo',
    recipient: 'Destinatario',
    estimated_fee_consumption: 'Commissione stimata',
  },
  transaction_review: {
    title: 'Riepilogo transazione',
    recipient: 'Destinatario',
    amount: 'Importo',
    fee: 'Commissione',
    reference_currency: 'Valuta di riferimento',
    confirmCta: 'Conferma con la password',
    confirm_with_Fingerprint_cta: "Conferma con l'impronta",
    modal_title: 'Conferma transazione',
  },
  transaction_complete: {
    title: 'Operazione riuscita',
    message: 'La tua transazione è stata inviata alla rete. Verrà inserita nella blockchain.',
  },
  ico_user_verified: {
    text: 'Campo dati richiesto',
    secondary_text:
      'Per inviare un importo a questo indirizzo devi compilare il campo dati con un livello 1 valido',
    cta: 'Compilalo per me',
    secondary_cta: 'Non compilare il campo',
  },
  ico_user_unverified: {
    text: 'Autorizzazione',
    text_alt: 'Autorizzazione richiesta',
    secondary_text: "Per inviare un importo a questo indirizzo ti serve un'autorizzazione",
    secondary_text_alt:
      'Per inviare un importo a questo indirizzo devi verificare la tua identità (livello 1)',
    cta: "Ottieni l'autorizzazione",
    cta_alt: 'Procedi',
    secondary_cta: 'Salta',
    secondary_cta_alt: 'Salta per ora',
  },
  edit_address: {
    title: 'Modifica indirizzo',
    recipient_address: 'Indirizzo del destinatario',
    error: 'Indirizzo non valido',
  },
  invalid_address_error: {
    title: 'Indirizzo non valido',
    message: 'Questo indirizzo non è valido, controlla e riprova',
    edit_address: 'Modifica indirizzo',
  },
};
