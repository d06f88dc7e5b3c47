/**
 * Supplies the English texts shown once an action has ended or cannot go on: success pages, error
 * pages, and warnings about the device, its storage or missing funds. Most entries sit in a group
 * per page or failure, but insufficient_funds_alert is a bare string at the top level, so it is
 * read without a further key. None of the texts has a slot, so the caller picks the entry that
 * fits the cause instead of passing details in.
 */
export const outcomes = {
  success_pages: {
    well_done: 'Well done!',
    thanks: 'We received your request!',
    change_password_complete_title: 'Complete password update',
    change_password_complete_msg:
      'Close the app to complete the password update process. Please relaunch to use the Zorva app.',
    change_password_cta: 'Restart application',
    reset_nonce_complete: 'The nonce has been reset',
    restore_complete: 'All data has been restored',
    send_us_a_report_complete:
      '<p>A member of our support team will investigate and follow up with you as soon as possible</p>',
    verify_backup_complete: 'Backup finished',
    go_to_transaction_list: 'Go to transaction list',
  },
  insufficient_balance: {
    main: 'You need ETH to proceed with the transaction required for the Tier 1 address verification',
    cta: 'Add funds',
  },
  error_pages: {
    something_went_wrong: 'Something went wrong',
    kyc_fail: 'Sorry, we had problems with your identity verification.',
    kyc_fail_try_again: 'Please try again.',
    transaction_fail: 'Sorry, we had problems in pushing your transaction on the Blockchain.',
    transaction_fail_try_again: 'Try again.',
    send_us_a_report_fail: 'Sorry, we had problems sending your report. Please try again later.',
    insufficient_eth: 'Insufficient ETH to pay the transaction fee',
    insufficient_eth_sub: 'You need ETH in your wallet to transfer your Ethereum-base token',
    generic_error: {
      oops: 'Oops, we goofed!',
      oops_network_error: 'Oops, a network error has occurred!',
      sorry: 'We are sorry, something went wrong',
      sorry_try_again: 'We are sorry, something went wrong. Please try again later.',
      unexpected_error: 'There was an unexpected error',
    },
    unauthorized: {
      title: 'Not authorized',
      text: 'You are not allowed to perform this action',
    },
    fiatPurchase: {
      quote: {
        title: 'Connection issue',
        text: 'We are experiencing some issues while retrieving the exchange rate from Simplex. Please try later.',
      },
      payment: {
        title: 'Connection issue',
        text: 'We are experiencing some issues while submitting your payment to Simplex. Please try later.',
      },
    },
    token_swap: {
      title: 'Connection issue',
      text: 'We are experiencing some issues while submitting your swap request. Please try later.',
    },
  },
  rooted_device: {
    title: 'Warning: rooted device',
    message: "It looks like you're using a rooted device. Your wallet may therefore not be safe.",
  },
  persistence_error: {
    title: 'Warning: data storage issue',
    message:
      'It looks like your device had a problem storing application data. We had to reset your application.',
    not_saved: 'Changes are not saved',
    full: 'Your device could not store the data of this application. There may be no room left. Your wallet is safe, but what you change now is lost when you close the application.',
    withheld:
      'Your device cannot read the data of this application. Your wallet is safe, but what you change now is lost when you close the application.',
  },
  insufficient_funds_alert: 'Insufficient funds',
};
