/*
 * Holds the Italian texts for buying assets by card or bank transfer: payment pages, purchase
 * statuses, transfer details, method choice and the identity check before a purchase. The object
 * is plain data that `findRow` walks one name at a time, following a dotted key, once the language
 * leads to the Italian table; the tag "it-IT" gets there through its first part, "it". `fill` then
 * puts the caller's values into the places in braces. The English section is imported as a type
 * only, under another name because the constant below is also called `buy`.
 */
import type { buy as english } from '../en-US/buy';

/**
 * The annotation makes the compiler demand the same names and nesting as in English, so
 * `benificiary` has to agree letter for letter. This matters because a lookup stays within one
 * table: a row absent here would show its key, not the English text. The wording and the names in
 * braces are not compared. `notes` is reached as a whole and comes back as one string with its
 * three lines joined by line breaks, so their order here is the order shown. With `symbol` "ETH",
 * the transfer title becomes "Acquista ETH con bonifico".
 */
export const buy: typeof english = {
  fiat_purchase_page: {
    title: 'Acquista {{symbol}}',
    min_amount: 'Acquisto minimo {{amount}}',
    min_amount_snackbar: "L'acquisto minimo richiesto è di {{amount}}",
    confirm_order: 'Conferma acquisto',
    confirm_order_text: "Inserisci la password per confermare l'acquisto",
    updating: 'Aggiornamento...',
    preparing: 'Stiamo preparando il tuo pagamento',
    unopened: {
      title: 'Impossibile aprire la pagina di pagamento',
      text: "Aprila ora per completare l'acquisto. Non ti è stato ancora addebitato nulla.",
      cta: 'Apri la pagina di pagamento',
    },
  },
  fiat_purchase_details_page: {
    title: 'Dettagli pagamento',
    payment_id: 'ID pagamento',
  },
  fiat_purchase_statuses: {
    submitted: 'Inviato',
    declined: 'Rifiutato',
    refunded: 'Rimborsato',
    approved: 'Approvato',
  },
  wire_transfer: {
    title: 'Acquista {{symbol}} con bonifico',
    cta: 'Condividi i dati',
    reference: {
      label: 'Numero di riferimento',
      note: 'Non dimenticare di inserire questo numero di riferimento nel bonifico',
    },
    benificiary: {
      label: 'Beneficiario',
    },
    iban: {
      label: 'IBAN',
    },
    bic: {
      label: 'BIC',
    },
    bank: {
      label: 'Banca',
    },
    notes: [
      'Inserisci il numero di riferimento esattamente come mostrato',
      'Controlla i dati del bonifico prima di confermarlo',
      'La tua banca potrebbe applicare una commissione sul bonifico',
    ],
    share_subject: 'Dati per il bonifico',
    copy_snackbar: 'Copiato negli appunti',
    user_blocked: {
      title: 'Blocco attivo',
      text: "Al momento non puoi acquistare l'asset {{assetName}}. Contatta l'assistenza per maggiori informazioni.",
    },
  },
  buy_asset: {
    buy_asset_sheet: {
      title: 'Acquista con carta o bonifico',
      fiat_backed: 'Token garantiti da valute fiat',
      other_assets: 'Altri asset',
    },
    buy_method_sheet: {
      title: 'Scegli il metodo di acquisto',
      wire: 'Acquista con bonifico',
      card: 'Acquista con carta di credito',
      suggested: 'Più economico',
    },
    kyc_required: {
      title: "Verifica dell'identità richiesta",
      text: 'Per acquistare criptovalute con bonifico devi verificare la tua identità (livello {{tier}})',
      cta_start: 'Avvia procedura',
      cta_pending: 'Verifica in corso',
    },
    tos_page: {
      title: 'Termini di servizio',
      cta: 'Accetta e continua',
    },
    unavailable: "Non disponibile per l'acquisto",
  },
};
