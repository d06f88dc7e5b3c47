/**
 * Supplies the English texts for viewing and managing assets: transaction lists, token details,
 * hidden assets, and the dialog that shows a deposit address. Texts with slots take the asset or
 * chain names from the caller. The spaces inside braces such as {{ asset }} make no difference to
 * i18next, which trims the name. In the address dialog the title is a group, not a string, and its
 * pegged form takes two names: from Bitcoin to Ethereum it reads "Wrap Bitcoin into Ethereum".
 */
export const wallet = {
  force_enroll_token: {
    title: 'Force token enrollment',
    input_address_placeholder: 'Token address',
  },
  asset_details: {
    empty_list_message: 'No transactions to show',
    empty_list_additional_message: 'Add funds and start managing your assets',
    empty_list_cta: 'Add funds',
    multi_recipient: 'Multi Recipient',
    buy_coming_soon: 'You will soon be able to buy this asset',
    swap_coming_soon: 'You will soon be able to swap this asset',
    transfer_disabled: "You don't have any funds to transfer",
    transfer: 'Transfer',
  },
  token_details: {
    details: '{{ asset }} Details',
    address: 'Token Address',
    name: 'Name',
    symbol: 'Symbol',
    decimals: 'Nr. decimals',
    total_supply: 'Total supply',
    editable: {
      errors: {
        missing_name: 'Missing name',
        missing_symbol: 'Missing symbol',
      },
    },
  },
  hidden_assets: {
    title: 'Hidden Assets',
    empty_state: {
      title: 'No hidden assets',
      body: 'Hide cryptos from Your Assets by swiping on the card',
    },
    show_action_notification: 'Asset brought back to your wallet',
    hide_action_notification: 'Hidden assets are listed inside "More"',
    show_action: 'Show',
    hide_action: 'Hide',
    info_action: 'Info',
  },
  address_dialog: {
    title: {
      main: '{{ blockchain }} address',
      token: '{{ blockchain }} tokens address',
      pegged: 'Wrap {{ blockchain_from }} into {{ blockchain }}',
    },
    alert: {
      first_line: {
        ethereum: 'Only deposit Ether (ETH) or Ethereum Tokens to this address',
        bitcoin: 'Only deposit Bitcoin (BTC) to this address',
        litecoin: 'Only deposit Litecoin (LTC) to this address',
        pbtc: 'Only deposit Bitcoin (BTC) to this address',
      },
      second_line: 'Sending any other digital asset could result in permanent loss',
      second_line_pegged: 'Your bitcoins will be automatically tokenized on Ethereum',
      second_line_pbtc:
        'Your bitcoins will be automatically tokenized on Ethereum. You can use them with the Atomic Swap and with DeFi on Ethereum. Minimum amount to deposit: 0.0005 BTC',
    },
    no_address: {
      first_line: 'Due to connectivity issues, the address is currently unavailable',
      second_line: 'Please check your connection or try again later',
    },
    snackbar: {
      share: {
        success: 'Address shared',
        failure: 'Error while sharing your address',
      },
      copy: {
        success: 'Address copied to clipboard',
        failure: 'Error while copying your address',
      },
    },
  },
  assets: {
    personal_wallet: 'Personal Wallet',
    statistics: 'Statistics',
  },
  personal_wallet: {
    snackbars: {
      empty_history: 'No transactions to show',
    },
  },
  compound_card: {
    supply_balance: 'Underlying balance',
    interest_earned: 'Interest earned',
    supply_rate: 'Current yearly interest % (APR)',
  },
};
