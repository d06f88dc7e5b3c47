/*
 * Holds the Italian texts for trading: the order book, orders, pairs, the trading wallet and its
 * updates, and the notices shown when trading is closed, blocked or awaiting an identity check.
 * The outer names are the first part of a key, so the order book is found under
 * `exchange.orderbook`, while the two tab bars stand beside `exchange` and not inside it. For
 * example, 'exchange.orderbook.price' with `quote` "WETH" walks three names to "Prezzo
 * ({{quote}})" and comes back as "Prezzo (WETH)". The rows with strong tags, such as
 * `description_line_1`, need `translateMarkup` for the emphasis to take effect.
 */
import type { exchange as english } from '../en-US/exchange';

/**
 * In `kyc_required.text` the caller supplies the verb, which has to be an Italian infinitive:
 * `action` "acquistare", `symbol` "QIR" and `tier` 2 give "Per acquistare QIR devi verificare la
 * tua identità (livello 2)". `buy_text` and `sell_text` have the verb built in, so they need no
 * `action`. The hyphen in `{{- pair}}` is skipped by `fill` and never shown. Values go in
 * literally and are not searched for further places, which keeps a token's own `symbol` intact in
 * the `impostor` texts. In `fill_up`, 0, 10 and "QIR" give "0 di 10 QIR", because zero is not
 * treated as absent.
 */
export const exchange: typeof english = {
  exchange: {
    title: 'Exchange',
    trading_smart_contract: 'Smart contract di trading',
    add: 'Aggiungi',
    shared: {
      order: 'Ordine',
      buy: 'Acquista',
      sell: 'Vendi',
      price: 'Prezzo',
      take: 'Prendi',
      give: 'Cedi',
      give_at_most: 'Cedi (al massimo)',
      max_fee: 'Commissione max',
      available: 'Disponibile',
      in_order: 'In ordini',
      buy_sell: 'Acquista/Vendi',
      last_price: 'Ultimo prezzo',
      min_price: 'Prezzo min.',
      max_price: 'Prezzo max.',
      get: 'Ricevi',
      get_at_least: 'Ricevi (almeno)',
      presale_pair_badge: 'Prevendita',
      active_since: 'Attivo dal',
      creation_date: 'Data di creazione',
      change: 'Variazione',
      pair: 'Coppia',
      volume: 'Volume',
    },
    coming_soon: {
      title: 'In arrivo',
      description: "Ci stiamo lavorando: l'exchange aprirà a breve",
    },
    buy: {
      title: 'Acquista {{baseSymbol}} con {{quoteSymbol}}',
    },
    sell: {
      title: 'Vendi {{baseSymbol}} per {{quoteSymbol}}',
    },
    activate_trading: {
      missing_funds: 'Non hai abbastanza ETH per attivare il wallet di trading',
      missing_funds_description:
        "Anche se l'importo della transazione è 0, verrà addebitata la commissione di Ethereum",
      missing_funds_cta: 'Deposita',
      missing_funds_secondary_cta: 'Non ora',
      description_line_1: 'Per abilitare il trading <strong>è necessaria una transazione Ethereum</strong>.',
      description_line_2:
        'Il servizio sarà disponibile non appena <strong>la transazione sarà confermata</strong>.',
      exchange_not_available_title: 'Attivazione temporaneamente non disponibile',
      exchange_not_available_message:
        'Non riusciamo a creare la transazione per attivare il tuo wallet di trading. Riprova più tardi.',
    },
    trading_wallet_banner: {
      content: 'Per inserire un ordine devi creare il wallet di trading',
      button: 'Procedi',
    },
    orders: {
      filled: 'Eseguito',
      partially_filled: 'Eseguito in parte',
      cancel_confirmation_message: 'Vuoi annullare questo ordine?',
      review_order: 'Rivedi ordine',
      review_order_text: "Inserisci la password per confermare l'ordine",
      confirm_order: 'Conferma ordine',
      completed: 'Completati',
      active: 'Attivi',
      lowest_ask: 'Miglior vendita',
      highest_bid: 'Miglior acquisto',
      your_balance: 'Il tuo saldo',
      details: 'Dettagli',
      fill_up: '{{filled}} di {{total}} {{symbol}}',
    },
    trading_wallet: {
      top_up: 'Ricarica',
      title: 'Wallet di trading',
      transfer: 'Trasferisci',
      your_trading_wallet: 'Il tuo wallet di trading',
      your_personal_wallet: 'Il tuo wallet personale',
      deposit_funds: 'Deposita fondi nel wallet di trading',
      withdraw_funds: 'Preleva fondi sul wallet personale',
      total: 'Totale',
      add_funds: 'Aggiungi fondi',
      withdraw: 'Preleva',
      eth: {
        title: 'ETH',
      },
      qir: {
        title: 'QIR',
      },
      activate: {
        title: 'Inizia',
        body: 'Crea il tuo wallet di trading con una transazione da 0 ETH',
        button: {
          inactive: 'Crea',
          pending: 'In corso',
        },
      },
      get_qir: 'Ottieni QIR',
      snackbars: {
        missing_funds_for_deposit: 'Non hai {{symbol}} nel wallet personale',
        missing_funds_for_withdraw: 'Non hai {{symbol}} nel wallet di trading',
      },
      deposit_funds_eth_warning:
        'Ti conviene lasciare almeno {{value}} ETH nel wallet personale per pagare le commissioni di altri prelievi o depositi',
      required: {
        title: 'Serve il wallet di trading',
        text: 'Prima di depositare fondi devi avere un wallet di trading',
      },
    },
    disabled: {
      title: "Stiamo dando una sistemata all'exchange",
      body: 'Ci scusiamo per il disagio, stiamo eseguendo la manutenzione.',
    },
    unreachable: {
      title: "L'exchange non è raggiungibile",
      body: "Ci sono problemi di connessione con l'exchange. Controlla la connessione a Internet e riprova.",
    },
    add_funds: {
      title: 'Aggiungi {{symbol}}',
    },
    withdraw_funds: {
      title: 'Preleva {{symbol}}',
    },
    activation_pending: {
      text: 'Stiamo aspettando la conferma della transazione',
    },
    insufficient_fund: {
      title: 'Fondi insufficienti',
      text: 'Non hai abbastanza ETH per pagare le commissioni della transazione. Aggiungi fondi e riprova.',
      action: 'Aggiungi fondi',
      secondary_cta: 'Non ora',
    },
    new_order_complete: {
      title: 'Operazione riuscita',
      message: 'Ordine creato correttamente',
    },
    confirm_order: {
      buy: {
        title: 'Conferma ordine di acquisto',
      },
      sell: {
        title: 'Conferma ordine di vendita',
      },
    },
    new_order_error: {
      minimum_order_not_reach: {
        message: 'Il tuo ordine è troppo piccolo',
        submessage: "Aumenta l'importo e riprova",
      },
    },
    kyc_required: {
      line1: 'Verifica la tua identità per fare trading',
      line2: "L'exchange è aperto solo agli utenti verificati",
      line3: 'La procedura richiede pochi minuti',
      action: 'Avvia procedura',
      title: "Verifica dell'identità richiesta",
      text: 'Per {{action}} {{symbol}} devi verificare la tua identità (livello {{tier}})',
      cta_start: 'Avvia procedura',
      cta_pending: 'Verifica in corso',
      buy_text: 'Per acquistare {{symbol}} devi verificare la tua identità (livello {{tier}})',
      sell_text: 'Per vendere {{symbol}} devi verificare la tua identità (livello {{tier}})',
    },
    kyc_pending: {
      line1: 'Stiamo verificando la tua identità',
      line2: 'Potrai fare trading non appena la verifica sarà completata',
      action: 'Torna indietro',
    },
    cancel_order: {
      action_text: "Inserisci la password per annullare l'ordine",
      title: 'Annulla ordine',
      button_text: 'Annulla ordine',
      error_message: "Impossibile annullare l'ordine. Riprova più tardi.",
      error_title: 'Errore',
      snackbar_text: 'Ordine annullato',
      unfillable_banner_text:
        'La quantità di token rimasta in questo ordine era troppo bassa per completarlo',
    },
    orderbook: {
      orderbook: 'Order book',
      your_orders: 'I tuoi ordini {{orders}}',
      price: 'Prezzo ({{quote}})',
      volume: 'Volume ({{base}})',
      total: 'Totale ({{base}})',
      empty_orders: {
        line1: 'Nessun ordine attivo',
        line2: 'Crea un ordine di acquisto o di vendita con i pulsanti qui sotto',
      },
      presale_text: 'Gli ordini di vendita non sono ancora aperti',
    },
    quick_qir_purchase: {
      title: 'Ottieni token QIR',
      fee_info_banner: 'Le commissioni sugli ordini si pagano in token QIR',
      page_banner: "Ottieni subito una quantità fissa di token QIR per coprire le commissioni dell'exchange",
      banner: "Ti servono token QIR per pagare le commissioni dell'exchange",
      summary: {
        title: 'Ottieni token QIR',
        message: "Inserisci la password per procedere con l'acquisto",
      },
      success_dialog: {
        title: 'Acquisto riuscito',
        text: 'I tuoi token Zorva stanno arrivando! Li vedrai direttamente nel wallet di trading non appena la blockchain si aggiorna.',
      },
    },
    trading_wallet_exchange_update: {
      dialog_title: 'Aggiornamento richiesto',
      dialog_message:
        "Abbiamo migliorato lo smart contract dell'exchange ibrido per rendere il trading più semplice. Per aggiornare il tuo wallet di trading serve una transazione da 0 ETH. Gli ordini aperti sono in pausa e riprenderanno dopo l'aggiornamento",
      dialog_primary_button: 'Procedi con la transazione',
      dialog_pending_transaction: 'Transazione in corso',
      dialog_safe_button: 'Non ora',
      recipient: 'Aggiornamento exchange',
      snackbar_success: 'Il wallet di trading è aggiornato al nuovo exchange',
      dialog_fail_title: 'Qualcosa è andato storto',
      dialog_fail_message: 'Non siamo riusciti ad aggiornare il tuo wallet di trading. Riprova più tardi.',
      banner_text: 'Exchange ibrido · È richiesto un aggiornamento dello smart contract',
    },
    trading_wallet_logic_update: {
      banner_text: 'Wallet di trading · È richiesto un aggiornamento dello smart contract',
      recipient: 'Aggiornamento wallet di trading',
      dialog_title: 'Aggiornamento richiesto',
      dialog_message:
        'Abbiamo migliorato lo smart contract del wallet di trading con correzioni e rifiniture. Per aggiornare il tuo wallet di trading serve una transazione da 0 ETH',
      dialog_primary_button: 'Procedi con la transazione',
      snackbar_success: 'Il tuo wallet di trading è aggiornato',
      dialog_fail_title: 'Qualcosa è andato storto',
      dialog_fail_message: "Qualcosa è andato storto con l'aggiornamento del tuo wallet di trading. Riprova.",
    },
    pairs_list: {
      all: 'Tutte',
      any: 'Tutti',
      clear_filters: 'Rimuovi filtri',
      favourites: 'Preferiti',
      search_tokens: 'Cerca token',
      filter: 'Filtra',
      volume_24h: 'Volume',
      change_24h: 'Var. 24h',
      pair_upcoming: 'La coppia {{- pair}} arriverà presto',
    },
    trades: {
      price: 'Prezzo ({{symbol}})',
      trades: 'Scambi',
      time: 'Ora',
      trade_size: 'Quantità ({{symbol}})',
      empty_list_message: 'Nessuno scambio da mostrare',
    },
    selection: {
      title: 'Scegli un exchange',
      security: {
        title: 'Securities Exchange',
        description: 'Una piattaforma distribuita peer-to-peer per scambiare security token',
      },
      hybrid: {
        title: 'Exchange ibrido',
        description:
          'Scambia utility token con facilità: tutte le garanzie di sicurezza degli exchange decentralizzati con la semplicità di quelli centralizzati',
      },
      defi: {
        title: 'DeFi Exchange',
        description: 'Scambia, visualizza e segui tutti i tuoi asset di finanza decentralizzata',
        interest: 'Interesse APR',
      },
      coming_soon: 'In arrivo',
      coming_soon_snackbar: '{{exchange_type}}: disponibile a breve',
    },
    order_details: {
      buy_order: 'Ordine di acquisto',
      sell_order: 'Ordine di vendita',
    },
    new_order: {
      no_funds: 'Non hai {{symbol}} nel wallet di trading',
      no_answer:
        'L\'exchange non ha risposto. Il tuo ordine potrebbe essere valido comunque: controlla "{{tab}}" prima di inserirlo di nuovo.',
    },
    impostor: {
      title: 'Non è il {{symbol}} che conosci',
      text: 'Questo token si fa chiamare {{symbol}}, ma nessuno lo ha verificato. Qui non puoi inserire ordini. Quelli già inseriti si possono ancora annullare.',
    },
    user_blocked: {
      title: 'Blocco attivo',
      text: "Al momento non puoi fare trading sulla coppia {{symbol}}. Contatta l'assistenza per maggiori informazioni.",
    },
  },
  'assets-tabbar': {
    personal: 'Personale',
    trading: 'Trading',
  },
  exchange_tabbar: {
    exchange: 'Exchange',
    markets: 'Mercati',
    trading: 'Wallet di trading',
  },
};
