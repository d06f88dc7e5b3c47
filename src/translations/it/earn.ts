/*
 * Holds the Italian texts for token sales and for staking, withdrawing and burning QIR. Most rows
 * are plain strings that `translate` can fill and return, but a few carry tags that emphasise a
 * part and are meant for `translateMarkup`, which hands the unfilled row to `parseMarkup` together
 * with the function that fills it. Through `translate` the tags would stay visible in the string.
 * Amounts, dates and durations arrive from the caller already worked out and formatted, since
 * filling only turns a value into text.
 */
import type { earn as english } from '../en-US/earn';

/**
 * Names in braces have to match the caller's values exactly, and the compiler does not check them:
 * an unmatched name leaves a gap. Similar rows use different names, such as
 * `stakingPeriodInMonths` in `collection_open` and `stakingMonthDuration` in `collection_details`,
 * or `requiredTier` here where the purchase texts use `tier`. Zero counts as a value: `days` 0
 * gives "0 giorni rimasti", while an undefined `days` leaves nothing before "giorni". The percent
 * sign belongs to the row, so `earningsPerc` is passed as a bare number: 2 gives "guadagna il 2%
 * al mese".
 */
export const earn: typeof english = {
  ico_campaign_agreement: {
    must_read: 'Leggi i termini di questa vendita di token prima di partecipare',
    checkbox_label: 'Ho letto e accetto i <strong>termini della vendita di token</strong>',
  },
  ico_participate: {
    welcome: 'Ti diamo il benvenuto nella vendita di token <em>{{ campaign_name }}</em>',
    you_get: 'Ricevi',
    instructions: "Invia ETH da questo wallet all'indirizzo della vendita per ricevere {{symbol}}",
    need_more_information: 'Ti servono altre informazioni?',
  },
  ico_list: {
    ongoing: 'In corso',
    ended: 'Terminate',
    title: 'Vendite di token',
    begins_in: 'Inizia tra',
    coming_soon: 'In arrivo',
    see_details: 'Vedi dettagli',
    results_page: 'Vedi risultati',
    buy_tokens: 'Acquista token',
  },
  offerings: {
    title: 'Ottieni token {{token}}',
    review: 'Rivedi transazione',
    confirm: 'Conferma transazione',
    exchange_rate: 'Tasso di cambio',
    sale_changed: "L'offerta è cambiata. Controlla l'acquisto prima di confermarlo.",
    fees_warning: 'Le commissioni della blockchain Ethereum verranno sottratte dal tuo saldo ETH',
    insufficient_funds: {
      title: 'Fondi insufficienti',
      message: 'Non hai abbastanza {{symbol}}. Aggiungi fondi e riprova.',
    },
    generic_error: {
      title: 'Problema di connessione',
      text: "Stiamo riscontrando problemi nell'inviare la tua transazione. Riprova più tardi.",
    },
    kyc_check_error: {
      title: 'Problema di connessione',
      text: "Stiamo riscontrando problemi nel recuperare i dettagli dell'offerta. Riprova più tardi.",
    },
    kyc_required: {
      title: "Verifica dell'identità richiesta",
      text: 'Per partecipare alla vendita di token devi verificare la tua identità (livello {{requiredTier}})',
      cta_start: 'Avvia procedura',
      cta_pending: 'Verifica in corso',
    },
    success_dialog: {
      title: 'Transazione riuscita',
      text: 'I tuoi token stanno arrivando! Li vedrai direttamente nel wallet personale non appena la blockchain si aggiorna.',
    },
    app_offline: 'Devi essere online per partecipare alle vendite di token',
  },
  qir_overview: {
    activate_trading: "Attiva il wallet di trading per fare trading sull'exchange",
    total_qir: 'Totale QIR',
    current_balances: 'Saldi attuali',
    available: 'Disponibili',
    staked: 'In staking',
  },
  staking: {
    available_from_to: 'Disponibile solo dal <strong>{{from}}</strong> al <strong>{{to}}</strong>',
    collection_open:
      'Metti QIR in staking per {{stakingPeriodInMonths}} mesi e guadagna il {{earningsPerc}}% al mese',
    collection_closed: 'Lo staking di QIR al momento è chiuso',
    stake_qir: 'Staking di QIR',
    success: {
      title: 'Operazione riuscita',
      text: 'Congratulazioni, hai messo in staking nuovi token QIR!',
    },
    failure: {
      title: 'Si è verificato un errore',
      text: 'Qualcosa è andato storto',
    },
    withdraw: {
      review: 'Riepilogo prelievo',
      confirm: 'Conferma prelievo',
    },
    withdraw_success: {
      title: 'Operazione riuscita',
      text: 'Riceverai presto i QIR che hai guadagnato',
    },
    withdraw_failure: {
      title: 'Si è verificato un errore',
      text: 'Qualcosa è andato storto',
    },
    collection_details: "L'importo depositato resta bloccato per {{stakingMonthDuration}} mesi",
    recap: {
      activity: 'Attività',
      earned: 'Guadagnati {{amount}} QIR',
      staked: 'In staking {{amount}} QIR',
      withdraw: 'Preleva',
      stake_more_qir: 'Aggiungi altri QIR',
      days_left: '{{days}} giorni rimasti',
      tokens_left: 'Solo <strong>{{tokens}}</strong> token rimasti',
      redeem: 'Riscatta {{amount}} QIR',
      unstake: 'Sblocca {{amount}} QIR',
    },
  },
  stake_qir: {
    info_unlock: "L'importo in staking verrà sbloccato tra {{days}} giorni, il {{formattedDate}}",
    info_withdraw: "I guadagni saranno prelevabili all'inizio di ogni mese",
    monthly: 'Mensile',
    yearly: 'Annuale',
    stake: 'Staking',
    stake_cta: 'Inizia a guadagnare',
    min_amount: "Inserisci l'importo che vuoi mettere in staking",
    max_amount: 'Si possono ancora mettere in staking solo {{tokens}} QIR',
    preview: {
      title: 'Riepilogo staking',
      amount: 'Importo',
      confirm: 'Conferma staking',
    },
  },
  burn_qir: {
    burn: 'Burn',
    preview: {
      title: 'Riepilogo burn',
      amount: 'Importo',
      confirm: 'Conferma burn',
    },
  },
};
