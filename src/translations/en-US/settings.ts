/**
 * Supplies the English texts for the settings area: the preferences list, and the screens and
 * dialogs behind its rows, such as the problem report, the password change and the two resets. The
 * preferences group holds a title and often a description per row, while the top-level groups hold
 * the longer texts of the matching screens. Several titles therefore exist twice, as with
 * reset_nonce under preferences and reset_nonce_confirm at the top level, and an edit to one does
 * not reach the other. None of the texts has a slot.
 */
export const settings = {
  turn_on_fingerprint_info: {
    cta_alt: 'Got it',
    text_alt:
      'Verify that your device can handle fingerprints. Turn on fingerprints from your device settings to enable the quick unlock feature',
  },
  turn_on_touchid_info: {
    cta_alt: 'Got it',
    text_alt: 'Turn on Touch ID from your device settings to enable the quick unlock feature',
  },
  turn_on_faceid_info: {
    cta_alt: 'Got it',
    text_alt: 'Turn on Face ID from your device settings to enable the quick unlock feature',
  },
  send_us_a_report: {
    title: 'Send us a report',
    textarea_placeholder: 'Describe your problem...',
    textarea_description: 'Please, do not forget to tell us when the issue occurred and what you were doing.',
    email_input_placeholder: 'E-mail',
    email_input_description: 'We will use it only for troubleshooting',
    privacy_policy_accept:
      'By submitting this form, you accept our <a>privacy policy</a>. We will not be able to access your wallet, and all information will be used for troubleshooting.',
    missing_description: 'Missing description',
    invalid_email: 'Invalid Email',
  },
  change_password: {
    title: 'Change Password',
    description: 'Change your password',
    enter_old_password: 'Enter old password',
  },
  reset_application_confirm: {
    title: 'Reset Application',
    message_action: 'You are going to reset your application data.',
    message_aftermath: 'The application will close after the reset procedure.',
    message_aftermath_desktop: 'The application will restart after the reset procedure.',
    delete_contacts: 'Delete contacts',
    delete_token_custom_details: 'Delete custom token and app settings',
    delete_all: 'Delete all application data',
    need_backup: '(You need the backup phrase to restore your wallet)',
    start_reset: 'Start reset',
  },
  reset_nonce_confirm: {
    title: 'Reset nonce',
    message:
      'The count of your Ethereum transactions will be read again from the blockchain. Use this when your transactions do not go through.',
    are_you_sure: 'Are you sure?',
  },
  tokvane_settings: {
    title: 'Tokvane settings',
    items: {
      tokvane: {
        title: 'Tokvane',
        description:
          'By activating this option, you will be able to see a banner in your wallet that shows Zorva-sponsored ongoing ICOs. And, you will be able to buy their tokens directly from the app.',
      },
      ico_push_notifications: {
        title: 'ICO push notifications',
        description:
          "By deactivating this option, you won't receive any notifications related to Zorva-sponsored ICOs.",
      },
      ico_airdrop: {
        title: 'Allow airdrop',
        description:
          'By activating this option, you allow Zorva to share your wallet address with his partners to make marketing campaigns. That will allow you to receive Zorva partners’ airdrops. An airdrop is a free distribution of tokens for promotional purpose.',
      },
    },
  },
  preferences: {
    title: 'More',
    app_version: 'App version',
    copy_instance_id_snackbar: 'Instance ID copied to the clipboard',
    sections: {
      security: 'Security',
      preferences: 'Preferences',
      app_maintenance: 'App maintenance',
      support: 'Support',
      notifications: 'Notifications',
    },
    reference_currency: {
      title: 'Set reference currency',
      description: 'Reference currency',
    },
    password: {
      title: 'Change password',
      description: 'Change the password of your wallet',
    },
    password_for_none: {
      title: 'Enter Password',
      message: 'Enter your password',
    },
    password_for_fingerprint: {
      title: 'Enable fingerprint',
      message: 'Enter your password',
    },
    password_for_touchid: {
      title: 'Enable Touch ID',
      message: 'Enter your password',
    },
    password_for_faceid: {
      title: 'Enable Face ID',
      message: 'Enter your password',
    },
    password_for_remember_password: {
      title: 'Enable Remember Password',
      message: 'Enter your password to confirm transactions only with fingerprint',
      button: 'Enable',
    },
    fingerprint: {
      title: 'Unlock with fingerprint',
      description: 'Unlock the wallet with your fingerprint',
    },
    'remember-password': {
      title: 'Remember password',
    },
    none: {
      title: 'Biometric unlock is not available',
    },
    touchid: {
      title: 'Unlock with Touch ID',
      description: 'Unlock the wallet with Touch ID',
    },
    faceid: {
      title: 'Unlock with Face ID',
      description: 'Unlock the wallet with Face ID',
    },
    backup: {
      title: 'Backup wallet',
      description: 'Write down your backup phrase',
    },
    reset_application: {
      title: 'Reset application',
      description: 'Delete the data of the app',
    },
    reset_nonce: {
      title: 'Reset nonce',
      description: 'Use it when your Ethereum transactions do not go through',
    },
    tokvane_settings: {
      title: 'Tokvane settings',
      description: 'Banners, notifications and airdrops',
    },
    report: {
      title: 'Send us a report',
      description: 'Tell us about a problem',
    },
    force_token_enrollment: {
      title: 'Force token enrollment',
      description: 'Add a token by its address',
    },
    hidden_assets: {
      title: 'Hidden assets',
    },
    kyc_status: {
      title: 'Your Identity',
      not_verified: 'Not verified',
      missing_steps: 'Complete the last steps on Tokvane to reach Tier 1',
      pending_tier_1: 'Tier 1 · Address verification in progress',
      pending_eth_address_verification: 'Tier 1 · Address verification in progress',
      tier1: 'Verified · Tier 1',
      tier_1_rejected: 'Tier 1 · Your application was rejected',
      tier_2_rejected: 'Tier 2 · Your application was rejected',
      pending_tier_2: 'Pending\u00a0Tier\u00a02 verification',
      tier2: 'Verified · Tier 2',
      tier3: 'Verified · Tier 3',
      pending_email_verification: 'Tier 1 · Email verification needed',
      pending_tier_3: 'Pending\u00a0Tier\u00a03 verification',
      request_eth_address_verification: 'Tier 1 · Address verification needed',
      tier_1: 'Verified · Tier 1',
      rejected_tier_1: 'Tier 1 · Your application was rejected',
      rejected_tier_2: 'Tier 2 · Your application was rejected',
      rejected_tier_3: 'Tier 3 · Your application was rejected',
      tier_2: 'Verified · Tier 2',
      tier_3: 'Verified · Tier 3',
    },
    share_usage: {
      title: 'Share usage patterns',
      description: 'Help us improve Zorva with anonymous data',
    },
    language: {
      title: 'Choose Language',
      description: 'Language',
    },
    notifications: {
      title: 'Notifications',
      product: 'Product and market updates',
      incoming_txs: 'Incoming Ethereum transactions',
      outgoing_txs: 'Outgoing Ethereum transactions',
    },
  },
};
