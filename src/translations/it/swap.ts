import type { swap as english } from '../en-US/swap';

export const swap: typeof english = {
  defi_exchange: {
    title: 'DeFi Exchange',
  },
  token_swap_page: {
    title: 'Atomic Swap',
    balance: 'Saldo: {{balance}}',
    review: 'Rivedi scambio',
    confirm: 'Conferma scambio',
    sheet_title: 'Seleziona asset',
    exchange_rate: 'Tasso di cambio',
    no_funds: 'Nessun fondo',
    min_amount: "Inserisci l'importo che vuoi scambiare",
    not_enough_funds: 'Il tuo saldo {{symbol}} è insufficiente',
    not_offered: 'Questo scambio al momento non è disponibile',
    rate_fallen: 'Il tasso di cambio è sceso. Controlla lo scambio prima di confermarlo.',
    fees_warning: 'La commissione verrà sottratta dal tuo saldo ETH',
    success_dialog: {
      title: 'Scambio riuscito',
      text: 'I tuoi token stanno arrivando! Li vedrai direttamente nel wallet personale non appena la blockchain si aggiorna.',
    },
    kyc_required: {
      title: "Verifica dell'identità richiesta",
      text: 'Per scambiare token devi verificare la tua identità (livello {{tier}})',
      cta_start: 'Avvia procedura',
      cta_pending: 'Verifica in corso',
    },
    user_blocked: {
      title: 'Blocco attivo',
      text: "Al momento non puoi scambiare la coppia {{symbol}}. Contatta l'assistenza per maggiori informazioni.",
    },
  },
};
