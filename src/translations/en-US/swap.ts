/**
 * Supplies the English texts for swapping one token for another, from entering an amount to the
 * confirmation, the success dialog and the cases that stop a swap. The symbol slot changes its
 * meaning: in not_enough_funds it is a single asset, as in "Your ETH balance is insufficient", but
 * in user_blocked it is a pair. The rate_fallen text asks for another look before confirming, so
 * it has to appear while the user can still back out. The success text says that tokens arrive
 * once the blockchain updates, so balances may still be old when it shows.
 */
export const swap = {
  defi_exchange: {
    title: 'DeFi Exchange',
  },
  token_swap_page: {
    title: 'Atomic Swap',
    balance: 'Balance: {{balance}}',
    review: 'Review Swap',
    confirm: 'Confirm Swap',
    sheet_title: 'Select asset',
    exchange_rate: 'Exchange rate',
    no_funds: 'No funds',
    min_amount: 'Insert the amount you want to swap',
    not_enough_funds: 'Your {{symbol}} balance is insufficient',
    not_offered: 'This swap is not offered at present',
    rate_fallen: 'The exchange rate has fallen. Please check the swap before you confirm it.',
    fees_warning: 'Fee will be subtracted from your ETH balance',
    success_dialog: {
      title: 'Swap successful',
      text: "Your tokens are coming! You'll see them as soon as the blockchain updates, directly inside your Personal Wallet.",
    },
    kyc_required: {
      title: 'Identity Verification Required',
      text: 'To swap tokens you need to verify your identity (Tier {{tier}})',
      cta_start: 'Start Procedure',
      cta_pending: 'Pending Verification',
    },
    user_blocked: {
      title: 'Active lock',
      text: 'You are currently not allowed to swap the pair {{symbol}}. Please contact the support to obtain additional information.',
    },
  },
};
