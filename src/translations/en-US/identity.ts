/**
 * Supplies the English texts that lead a user through identity verification: banner states,
 * prompts for each tier, email and address confirmation, and the errors on the way. Each top-level
 * key stands for one banner or dialog, and its children are the pieces of that dialog, read one by
 * one. No text here has a slot, so tier numbers are written into the sentences and a change to the
 * tiers means editing the texts themselves.
 */
export const identity = {
  kyc_banner: {
    title: 'Identity verification',
    missing_steps: 'Complete the last steps of your verification',
    verify_email: 'Verify your email address',
    verify_eth_address: 'Verify your ETH address',
    verify_eth_address_pending: 'We are verifying your ETH address',
    tier1_notification: 'Verify your identity to reach Tier 1',
    tier1_in_progress: 'Tier 1 verification in progress',
    tier1_complete: 'You reached Tier 1',
    tier2_in_progress: 'Tier 2 verification in progress',
    tier_1_rejected: 'Your Tier 1 application was rejected',
    tier_2_rejected: 'Your Tier 2 application was rejected',
    tier2_complete: 'You reached Tier 2',
    tier3_in_progress: 'Tier 3 verification in progress',
    eth_verification_missing: 'Your ETH address is not verified yet',
    eth_verification_pending: 'The verification of your ETH address is in progress',
  },
  kyc_required: {
    title: 'Verify your identity',
    main: 'You have to verify your identity before participating in the ICO',
    cta: 'Start procedure',
    secondary_cta: 'Not now',
  },
  kyc_address_verified_modal: {
    title: 'Address verified',
    text: 'Your ETH address is now linked to your Tokvane account',
    cta: 'Proceed',
    secondary_cta: 'Close',
  },
  kyc_tier_two_required: {
    main: 'Tier 2 verification required',
    secondary: 'Run our procedure on Tokvane and get verified to invest in this ICO',
    cta: 'Start procedure',
    secondary_cta: 'Not now',
  },
  kyc_tier_one_missing_eth_confirmation_modal: {
    main: 'Your ETH address is not verified yet',
    secondary: 'Verify it to complete your Tier 1 verification',
  },
  kyc_tier_one_missing_email_confirmation_modal: {
    main: 'We have sent you a verification email',
    secondary:
      'Please click on the link that has just been sent to your email address to activate your account',
    cta: "I'll check my Inbox",
    secondary_cta: 'RESEND CONFIRMATION EMAIL',
    resend_success: 'Email successfully sent',
    resend_error: "We've had some issues, try again later",
  },
  kyc_tier1_modal: {
    button: 'Verify your identity',
    sub_button: 'Not now',
  },
  kyc_tier1_approved_modal: {
    main: 'You reached Tier 1',
    secondary: 'Continue with Tier 2 to use all the services',
    button: 'Go to Tier 2',
    sub_button: 'Not now',
  },
  kyc_tier2_modal: {
    main: 'Tier 2 verification',
    secondary: 'Verify your identity to raise your limits',
    button: 'Start procedure',
    sub_button: 'Not now',
  },
  kyc_tier3_modal: {
    main: 'Tier 3 verification',
    secondary: 'Complete the last tier to remove your limits',
    button: 'Start procedure',
    sub_button: 'Not now',
  },
  kyc_address_verification: {
    unlock_sheet: {
      title: 'Verify your ETH address',
      button_text: 'Confirm verification',
    },
    error: {
      title: 'An error occurred',
      text: 'The address verification service is not available at the moment. Please try again later.',
    },
  },
  kyc_tx_missing_funds_dialog: {
    title: 'Insufficient funds',
    text: 'You need ETH to pay the fee of the transaction that verifies your address',
  },
};
