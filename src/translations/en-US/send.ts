/**
 * Supplies the English texts for sending funds, from choosing a recipient and a fee, through the
 * confirmation, to the result or the error dialog. The constant holds a namespace that is also
 * called send, next to sibling groups for the later steps, so the first title is at
 * send.send.title. The symbol slot appears in send.available and in the insufficient funds
 * message; with ETH the former reads "ETH Available". The completion text says that the
 * transaction was sent, not that it was confirmed, so it can be shown before a block includes it.
 */
export const send = {
  send: {
    title: 'Transfer',
    available: '{{symbol}} Available',
    from_personal_wallet: 'From Personal wallet',
    select_recipient: 'Select recipient',
    modals: {
      invalid_transaction: {
        title: 'Invalid transaction',
        message: 'Please, check the transaction parameters or contact the owner of the recipient address.',
      },
      gas_exceeded: {
        title: 'Gas limit is too low',
        message_part_one: 'The gas limit is too low for your transaction. Please increase the value.',
      },
      connection_error: {
        title: 'Network error',
        message_part_one: 'Sorry, we are experiencing some network problems. Please try again later.',
      },
      address: {
        contacts: 'Select from contacts',
      },
      insufficient_funds: {
        title: 'Insufficient funds',
        message:
          "You don't have enough {{symbol}} to pay the transaction fees. Please, add some funds and try again.",
        action: 'Add funds',
        skip: 'Not now',
      },
    },
  },
  send_details: {
    priority: 'Priority',
    priority_field: 'Gas price',
    gas_limit: 'Gas limit',
    unit: 'Unit',
    auto: 'Auto',
    low: 'Low',
    normal: 'Normal',
    high: 'High',
    advanced: 'Advanced',
    advanced_settings: 'Advanced settings',
    data_hex_label: 'Data',
    data_hex_placeholder: 'Hexadecimal',
  },
  confirm_transaction: {
    title: 'Review Transaction',
    cta: 'Confirm Transaction',
    token: 'Token',
    amount: 'Amount',
    recipient: 'Recipient',
    estimated_fee_consumption: 'Estimated fee consumption',
  },
  transaction_review: {
    title: 'Transaction review',
    recipient: 'Recipient',
    amount: 'Amount',
    fee: 'Fee',
    reference_currency: 'Reference currency',
    confirmCta: 'Confirm with password',
    confirm_with_Fingerprint_cta: 'Confirm with fingerprint',
    modal_title: 'Confirm transaction',
  },
  transaction_complete: {
    title: 'Successful',
    message: 'Your transaction has been succesfully sent through the net. It’ll be pushed on the Blockchain.',
  },
  ico_user_verified: {
    text: 'Data field required',
    secondary_text:
      'In order to successfully send an amount to this address, you need to specify the data field with a valid Tier 1',
    cta: 'Fill it for me',
    secondary_cta: "Don't fill the field",
  },
  ico_user_unverified: {
    text: 'Authorization',
    text_alt: ' Required',
    secondary_text: 'To send an amount to this address, you need an authorization',
    secondary_text_alt:
      'In order to successfully send an amount to this address, you need to verify your identity (Tier 1)',
    cta: 'Get the authorization',
    cta_alt: 'Proceed',
    secondary_cta: 'Skip',
    secondary_cta_alt: 'Skip for now',
  },
  edit_address: {
    title: 'Edit Address',
    recipient_address: 'Recipient address',
    error: 'Invalid address',
  },
  invalid_address_error: {
    title: 'Invalid Address',
    message: 'This is not a valid address, please check and try again',
    edit_address: 'Edit Address',
  },
};
