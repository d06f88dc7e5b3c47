/**
 * Holds the English texts for ordering a card in advance, and for the staking or burning of tokens
 * that goes with it. Parallel groups share one shape, so a group can be picked by its key: burn
 * and stake both have a title, a text, a success and a failure, and each card has `name`, `cta`
 * and `reserved`. Under `manage-card` each text has a twin prefixed with `preordered-`; only the
 * `info` pair differs in wording. Keys with hyphens need bracket access.
 */
export const card = {
  preorder_card_burn: {
    title: 'Burn in progress',
    text: 'We are waiting for the transaction to be confirmed. It may take a few minutes.',
    success: {
      title: 'Success',
      text: 'Congratulations, you successfully burned QIR tokens!',
    },
    failure: {
      title: 'An error occurred',
      text: 'Something went wrong, please try again',
    },
  },
  preorder_card_stake: {
    title: 'Staking in progress',
    text: 'We are waiting for the transaction to be confirmed. It may take a few minutes.',
    success: {
      title: 'Success',
      text: 'Congratulations, you staked new QIR tokens!',
    },
    failure: {
      title: 'An error occurred',
      text: 'Something went wrong, please try again',
    },
  },
  card: {
    title: 'Pre-order your Zorva Card',
    cards: {
      basic: {
        name: 'Basic',
        cta: 'Pre-order Basic',
        reserved: 'Basic card reserved',
      },
      vip: {
        name: 'VIP',
        cta: 'Pre-order VIP',
        reserved: 'VIP card reserved',
      },
      black: {
        name: 'Black',
        cta: 'Pre-order Black',
        reserved: 'Black card reserved',
      },
    },
    activation: {
      stake: 'Required stake until {{ formattedDate }}',
      stake_action: 'Stake your QIR',
      burn: 'Required burn',
      burn_action: 'Burn your QIR',
    },
    swap_qir: {
      cta: 'SWAP crypto for QIR',
    },
    not_enough_tokens: "You don't have enought QIR tokens",
  },
  'manage-card': {
    'section-title': 'Debit Card',
    'preordered-section-title': 'Debit Card',
    text: 'ZORVA CARD',
    'preordered-text': 'ZORVA CARD',
    subtitle: 'Zorva Defi Payment Gateway',
    'preordered-subtitle': 'Zorva Defi Payment Gateway',
    info: 'Pre-order your card',
    'preordered-info': 'Monitor the status of your pre-order',
  },
};
