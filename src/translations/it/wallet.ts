import type { wallet as english } from '../en-US/wallet';

export const wallet: typeof english = {
  force_enroll_token: {
    title: 'Aggiungi un token',
    input_address_placeholder: 'Indirizzo del token',
  },
  asset_details: {
    empty_list_message: 'Nessuna transazione da mostrare',
    empty_list_additional_message: 'Aggiungi fondi e inizia a gestire i tuoi asset',
    empty_list_cta: 'Aggiungi fondi',
    multi_recipient: 'Più destinatari',
    buy_coming_soon: 'Presto potrai acquistare questo asset',
    swap_coming_soon: 'Presto potrai scambiare questo asset',
    transfer_disabled: 'Non hai fondi da trasferire',
    transfer: 'Trasferisci',
  },
  token_details: {
    details: 'Dettagli {{ asset }}',
    address: 'Indirizzo del token',
    name: 'Nome',
    symbol: 'Simbolo',
    decimals: 'N. decimali',
    total_supply: 'Offerta totale',
    editable: {
      errors: {
        missing_name: 'Nome mancante',
        missing_symbol: 'Simbolo mancante',
      },
    },
  },
  hidden_assets: {
    title: 'Asset nascosti',
    empty_state: {
      title: 'Nessun asset nascosto',
      body: 'Nascondi le criptovalute in "I tuoi asset" scorrendo sulla scheda',
    },
    show_action_notification: 'Asset di nuovo nel tuo wallet',
    hide_action_notification: 'Trovi gli asset nascosti in "Altro"',
    show_action: 'Mostra',
    hide_action: 'Nascondi',
    info_action: 'Info',
  },
  address_dialog: {
    title: {
      main: 'Indirizzo {{ blockchain }}',
      token: 'Indirizzo token {{ blockchain }}',
      pegged: 'Converti {{ blockchain_from }} in {{ blockchain }}',
    },
    alert: {
      first_line: {
        ethereum: 'Deposita su questo indirizzo solo Ether (ETH) o token Ethereum',
        bitcoin: 'Deposita su questo indirizzo solo Bitcoin (BTC)',
        litecoin: 'Deposita su questo indirizzo solo Litecoin (LTC)',
        pbtc: 'Deposita su questo indirizzo solo Bitcoin (BTC)',
      },
      second_line: "L'invio di altri asset digitali potrebbe causarne la perdita definitiva",
      second_line_pegged: 'I tuoi bitcoin verranno convertiti automaticamente in token su Ethereum',
      second_line_pbtc:
        "I tuoi bitcoin verranno convertiti automaticamente in token su Ethereum. Potrai usarli con l'Atomic Swap e con la DeFi su Ethereum. Importo minimo da depositare: 0.0005 BTC",
    },
    no_address: {
      first_line: "A causa di problemi di connessione, l'indirizzo al momento non è disponibile",
      second_line: 'Controlla la connessione o riprova più tardi',
    },
    snackbar: {
      share: {
        success: 'Indirizzo condiviso',
        failure: "Errore durante la condivisione dell'indirizzo",
      },
      copy: {
        success: 'Indirizzo copiato negli appunti',
        failure: "Errore durante la copia dell'indirizzo",
      },
    },
  },
  assets: {
    personal_wallet: 'Wallet personale',
    statistics: 'Statistiche',
  },
  personal_wallet: {
    snackbars: {
      empty_history: 'Nessuna transazione da mostrare',
    },
  },
  compound_card: {
    supply_balance: 'Saldo sottostante',
    interest_earned: 'Interessi maturati',
    supply_rate: 'Interesse annuo attuale % (APR)',
  },
};
