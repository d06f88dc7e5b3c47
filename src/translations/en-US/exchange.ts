/**
 * Supplies the English texts for trading: orders, the order book, the trading wallet and its
 * activation and updates, identity checks, and the tab labels. It is plain data with no logic, so
 * a text is reached by walking the nested keys, and the path is the contract with the caller. The
 * constant wraps three sibling namespaces, one of which is also called exchange, so the full path
 * to the first title is exchange.exchange.title. Names in double braces are slots in the i18next
 * style: the caller must pass a value under exactly that name, and a renamed slot breaks the
 * caller even though the object still compiles.
 */
export const exchange = {
  exchange: {
    title: 'Exchange',
    trading_smart_contract: 'Trading smart contract',
    add: 'Add',
    shared: {
      order: 'Order',
      buy: 'Buy',
      sell: 'Sell',
      price: 'Price',
      take: 'Take',
      give: 'Give',
      give_at_most: 'Give (at most)',
      max_fee: 'Max fee',
      available: 'Available',
      in_order: 'In order',
      buy_sell: 'Buy/Sell',
      last_price: 'Last price',
      min_price: 'Min. Price',
      max_price: 'Max. Price',
      get: 'Get',
      get_at_least: 'Get (at least)',
      presale_pair_badge: 'Presale',
      active_since: 'Active since',
      creation_date: 'Creation date',
      change: 'Change',
      pair: 'Pair',
      volume: 'Volume',
    },
    coming_soon: {
      title: 'Coming soon',
      description: 'We are working on it: the exchange will open soon',
    },
    buy: {
      title: 'Buy {{baseSymbol}} with {{quoteSymbol}}',
    },
    sell: {
      title: 'Sell {{baseSymbol}} for {{quoteSymbol}}',
    },
    activate_trading: {
      missing_funds: 'You do not have enough ETH to activate the trading wallet',
      missing_funds_description:
        'Even though the transaction amount is 0, an Ethereum transaction fee will be charged',
      missing_funds_cta: 'Deposit',
      missing_funds_secondary_cta: 'Not now',
      description_line_1:
        'In order to enable the trading functionality <strong>it is necessary to make an Ethereum transaction</strong>.',
      description_line_2:
        'The service will be available as soon as the <strong>transaction is confirmed</strong>.',
      exchange_not_available_title: 'Activation temporarily not available',
      exchange_not_available_message:
        "We're unable to make the transaction to activate your trading wallet. Please try again later.",
    },
    trading_wallet_banner: {
      content: 'To place an order you need to create the Trading Wallet',
      button: 'Proceed',
    },
    orders: {
      filled: 'Filled',
      partially_filled: 'Partially filled',
      cancel_confirmation_message: 'Do you want to cancel this order?',
      review_order: 'Review Order',
      review_order_text: 'Enter your password to confirm the order',
      confirm_order: 'Confirm Order',
      completed: 'Completed',
      active: 'Active',
      lowest_ask: 'Lowest Ask',
      highest_bid: 'Highest Bid',
      your_balance: 'Your Balance',
      details: 'Details',
      fill_up: '{{filled}} of {{total}} {{symbol}}',
    },
    trading_wallet: {
      top_up: 'Top up',
      title: 'Trading Wallet',
      transfer: 'Transfer',
      your_trading_wallet: 'Your trading wallet',
      your_personal_wallet: 'Your personal wallet',
      deposit_funds: 'Import funds to Trading wallet',
      withdraw_funds: 'Withdraw funds to Personal wallet',
      total: 'Total',
      add_funds: 'Add funds',
      withdraw: 'Withdraw',
      eth: {
        title: 'ETH',
      },
      qir: {
        title: 'QIR',
      },
      activate: {
        title: 'Get started',
        body: 'Create your Trading wallet by making a 0 ETH transaction',
        button: {
          inactive: 'Create',
          pending: 'In progress',
        },
      },
      get_qir: 'Get QIR',
      snackbars: {
        missing_funds_for_deposit: 'You do not have {{symbol}} in the Personal Wallet',
        missing_funds_for_withdraw: 'You do not have {{symbol}} in the Trading Wallet',
      },
      deposit_funds_eth_warning:
        'You should leave at least {{value}} ETH in your personal wallet to be able to pay the fee for other withdrawal or deposit operations',
      required: {
        title: 'Trading Wallet required',
        text: 'You need a Trading Wallet before you can import funds',
      },
    },
    disabled: {
      title: 'The exchange is getting a little tune up',
      body: "We apologize for the inconvenience, but we're performing some maintenance.",
    },
    unreachable: {
      title: 'The exchange is unreachable',
      body: 'There are some issues trying to connect to the exchange. Please check your Internet connection and try again.',
    },
    add_funds: {
      title: 'Add {{symbol}}',
    },
    withdraw_funds: {
      title: 'Withdraw {{symbol}}',
    },
    activation_pending: {
      text: 'We are waiting for the transaction to be confirmed',
    },
    insufficient_fund: {
      title: 'Insufficient funds',
      text: "You don't have enough ETH to pay the transaction fees. Please, add some funds and try again.",
      action: 'Add Funds',
      secondary_cta: 'Not now',
    },
    new_order_complete: {
      title: 'Success',
      message: 'Order created successfully',
    },
    confirm_order: {
      buy: {
        title: 'Confirm buy order',
      },
      sell: {
        title: 'Confirm sell order',
      },
    },
    new_order_error: {
      minimum_order_not_reach: {
        message: 'Your order is too small',
        submessage: 'Please increase the amount and try again',
      },
    },
    kyc_required: {
      line1: 'Verify your identity to trade',
      line2: 'The exchange is open to verified users only',
      line3: 'The procedure takes a few minutes',
      action: 'Start Procedure',
      title: 'Identity Verification Required',
      text: 'To {{action}} {{symbol}} you need to verify your identity (Tier {{tier}})',
      cta_start: 'Start Procedure',
      cta_pending: 'Pending Verification',
      buy_text: 'To buy {{symbol}} you need to verify your identity (Tier {{tier}})',
      sell_text: 'To sell {{symbol}} you need to verify your identity (Tier {{tier}})',
    },
    kyc_pending: {
      line1: 'We are verifying your identity',
      line2: 'You will be able to trade as soon as the verification is complete',
      action: 'Go back',
    },
    cancel_order: {
      action_text: 'Enter your password to cancel the order',
      title: 'Cancel Order',
      button_text: 'Cancel Order',
      error_message: 'Unable to cancel the order. Please try again later.',
      error_title: 'Error',
      snackbar_text: 'Order cancelled',
      unfillable_banner_text:
        'This order had a low amount of unexchanged tokens and could not be filled completely',
    },
    orderbook: {
      orderbook: 'Order Book',
      your_orders: 'Your Orders {{orders}}',
      price: 'Price ({{quote}})',
      volume: 'Volume ({{base}})',
      total: 'Total ({{base}})',
      empty_orders: {
        line1: 'No active orders',
        line2: 'Start by creating a buy or sell order with the buttons below',
      },
      presale_text: 'Sell orders are not open yet',
    },
    quick_qir_purchase: {
      title: 'Get QIR tokens',
      fee_info_banner: 'Orders fees are charged in QIR tokens',
      page_banner: 'Instantly get a fixed amount of QIR tokens to cover the exchange fees',
      banner: 'You need QIR tokens to pay the exchange fees',
      summary: {
        title: 'Get QIR tokens',
        message: 'Enter your password to proceed with the purchase',
      },
      success_dialog: {
        title: 'Purchase successful',
        text: "Your Zorva tokens are coming! You'll see them as soon as the blockchain updates, directly inside your Trading Wallet.",
      },
    },
    trading_wallet_exchange_update: {
      dialog_title: 'Update required',
      dialog_message:
        'We improved our hybrid exchange smart contract to enhance the trading experience. A 0 ETH transaction is required to update your trading wallet. Open orders are paused and will be resumed once you update',
      dialog_primary_button: 'Proceed with Transaction',
      dialog_pending_transaction: 'Pending Transaction',
      dialog_safe_button: 'Not now',
      recipient: 'Exchange Update',
      snackbar_success: 'Exchange successfully updated',
      dialog_fail_title: 'Something went wrong',
      dialog_fail_message: 'Something went wrong with your Exchange update. Please try again.',
      banner_text: 'Hybrid Exchange · A smart contract update is required',
    },
    trading_wallet_logic_update: {
      banner_text: 'Trading Wallet · A smart contract update is required',
      recipient: 'Trading Wallet Update',
      dialog_title: 'Update required',
      dialog_message:
        'We improved the Trading Wallet smart contract with bug fixes and refinements. A 0 ETH transaction is required to update your Trading Wallet',
      dialog_primary_button: 'Proceed with transaction',
      snackbar_success: 'Exchange successfully updated',
      dialog_fail_title: 'Something went wrong',
      dialog_fail_message: 'Something went wrong with your Trading Wallet update. Please try again.',
    },
    pairs_list: {
      all: 'All',
      any: 'Any',
      clear_filters: 'Clear filters',
      favourites: 'Favourites',
      search_tokens: 'Search Tokens',
      filter: 'Filter',
      volume_24h: 'Volume',
      change_24h: '24h Chg',
      pair_upcoming: 'The {{- pair}} pair is coming soon',
    },
    trades: {
      price: 'Price ({{symbol}})',
      trades: 'Trades',
      time: 'Time',
      trade_size: 'Size ({{symbol}})',
      empty_list_message: 'No trades to show',
    },
    selection: {
      title: 'Choose an exchange',
      security: {
        title: 'Securities Exchange',
        description: 'A peer-to-peer distributed platform to exchange security tokens',
      },
      hybrid: {
        title: 'Hybrid Exchange',
        description:
          'Trade utility tokens with ease. Enjoy all the security guarantees of Decentralized Exchanges with the UX of centralized ones',
      },
      defi: {
        title: 'DeFi Exchange',
        description: 'Trade, visualize and track all of your Decentralized Finance assets',
        interest: 'Interest APR',
      },
      coming_soon: 'Coming soon',
      coming_soon_snackbar: '{{exchange_type}} will be available soon',
    },
    order_details: {
      buy_order: 'Buy Order',
      sell_order: 'Sell Order',
    },
    new_order: {
      no_funds: 'You do not have {{symbol}} in the Trading Wallet',
      no_answer:
        'The exchange has not answered. Your order may stand all the same: look at "{{tab}}" before you place it again.',
    },
    impostor: {
      title: 'Not the {{symbol}} you know',
      text: 'This token calls itself {{symbol}}, but nobody vouches for it. You cannot place orders here. Orders that you have placed can still be cancelled.',
    },
    user_blocked: {
      title: 'Active lock',
      text: 'You are currently not allowed to trade on the pair {{symbol}}. Please contact the support to obtain additional information.',
    },
  },
  'assets-tabbar': {
    personal: 'Personal',
    trading: 'Trading',
  },
  exchange_tabbar: {
    exchange: 'Exchange',
    markets: 'Markets',
    trading: 'Trading Wallet',
  },
};
