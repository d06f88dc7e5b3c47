/**
 * Holds the English texts for token sales, staking and burning, from the lists and reviews to the
 * outcome of a transaction. Some carry strong or em tags, so they need a renderer that understands
 * markup; shown as plain text, the tags would appear. Placeholder names belong to their own text:
 * the months are `stakingPeriodInMonths` in `collection_open` but `stakingMonthDuration` in
 * `collection_details`, and a value passed under the other name would not fill the gap. With 6
 * months and 2 as `earningsPerc`, the former reads "Stake QIR for 6 months to earn 2% per month";
 * the percent sign is in the text, so the value comes without one.
 */
export const earn = {
  ico_campaign_agreement: {
    must_read: 'Please read the terms of this token sale before you take part',
    checkbox_label: 'I have read and accept the <strong>terms of the token sale</strong>',
  },
  ico_participate: {
    welcome: 'Welcome to the <em>{{ campaign_name }}</em> token sale',
    you_get: 'You get',
    instructions: 'Send ETH from this wallet to the address of the sale to receive {{symbol}}',
    need_more_information: 'Need more information?',
  },
  ico_list: {
    ongoing: 'Ongoing',
    ended: 'Ended',
    title: 'Token sales',
    begins_in: 'Begins in',
    coming_soon: 'Coming soon',
    see_details: 'See details',
    results_page: 'See results',
    buy_tokens: 'Buy tokens',
  },
  offerings: {
    title: 'Get {{token}} tokens',
    review: 'Review transaction',
    confirm: 'Confirm transaction',
    exchange_rate: 'Exchange rate',
    fees_warning: 'Ethereum blockchain fees will be subtracted from your ETH balance',
    insufficient_funds: {
      title: 'Insufficient funds',
      message: "You don't have enough {{symbol}}. Please, add some funds and try again.",
    },
    generic_error: {
      title: 'Connection issue',
      text: 'We are experiencing some issues while submitting your transaction. Please try later.',
    },
    kyc_check_error: {
      title: 'Connection issue',
      text: "We are experiencing some issues while retrieving offering's details. Please try later.",
    },
    kyc_required: {
      title: 'Identity Verification Required',
      text: 'To join the token sale you need to verify your identity (Tier {{requiredTier}})',
      cta_start: 'Start Procedure',
      cta_pending: 'Pending Verification',
    },
    success_dialog: {
      title: 'Transaction successful',
      text: "Your tokens are coming! You'll see them as soon as the blockchain updates, directly inside your Personal Wallet.",
    },
    app_offline: 'You must be online to join the token sales',
  },
  qir_overview: {
    activate_trading: 'Activate the trading wallet to trade on the Exchange',
    total_qir: 'Total QIR',
    current_balances: 'Current balances',
    available: 'Available',
    staked: 'Staked',
  },
  staking: {
    available_from_to: 'Available only from <strong>{{from}}</strong> to <strong>{{to}}</strong>',
    collection_open: 'Stake QIR for {{stakingPeriodInMonths}} months to earn {{earningsPerc}}% per month',
    collection_closed: 'The staking of QIR is currently closed',
    stake_qir: 'Stake QIR',
    success: {
      title: 'Success',
      text: 'Congratulations, you staked new QIR tokens!',
    },
    failure: {
      title: 'An error occurred',
      text: 'Something went wrong',
    },
    withdraw: {
      review: 'Withdraw review',
      confirm: 'Confirm withdraw',
    },
    withdraw_success: {
      title: 'Success',
      text: 'You will receive your earned QIR soon',
    },
    withdraw_failure: {
      title: 'An error occurred',
      text: 'Something went wrong',
    },
    collection_details: ' Your deposited amount remains locked up for {{stakingMonthDuration}} months',
    recap: {
      activity: 'Activity',
      earned: 'Earned {{amount}} QIR',
      staked: 'Staked {{amount}} QIR',
      withdraw: 'Withdraw',
      stake_more_qir: 'Stake more QIR',
      days_left: '{{days}} days left',
      tokens_left: 'Only <strong>{{tokens}}</strong> tokens left',
      redeem: 'Redeem {{amount}} QIR',
      unstake: 'Unstake {{amount}} QIR',
    },
  },
  stake_qir: {
    info_unlock: 'Staked amount will be unlocked in {{days}} days, on {{formattedDate}}',
    info_withdraw: 'Earnings will be available for withdraw at the beginning of each month',
    monthly: 'Monthly',
    yearly: 'Yearly',
    stake: 'Stake',
    stake_cta: 'Stake and start earning',
    preview: {
      title: 'Review stake',
      amount: 'Amount',
      confirm: 'Confirm stake',
    },
  },
  burn_qir: {
    burn: 'Burn',
    preview: {
      title: 'Review burn',
      amount: 'Amount',
      confirm: 'Confirm burn',
    },
  },
};
