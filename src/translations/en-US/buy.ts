/**
 * Holds the English texts for buying an asset by card or wire transfer, from the choice of method
 * through identity check and payment to the final status. Names in double braces are filled in by
 * the caller and must keep their spelling: with 50 EUR as `amount`, `min_amount` reads "50 EUR
 * minimum purchase". The `notes` of a wire transfer are a list, not one text, so their reader has
 * to expect several entries in this order. The text under `unopened` promises that nothing has
 * been charged, so it suits only a payment that has not been taken.
 */
export const buy = {
  fiat_purchase_page: {
    title: 'Buy {{symbol}}',
    min_amount: '{{amount}} minimum purchase',
    min_amount_snackbar: 'The minimum purchase required is {{amount}}',
    confirm_order: 'Confirm purchase',
    confirm_order_text: 'Enter your password to confirm the purchase',
    updating: 'Updating...',
    preparing: 'Your payment is being prepared',
    unopened: {
      title: 'The payment page could not open',
      text: 'Open it now to complete your purchase. Nothing has been charged yet.',
      cta: 'Open payment page',
    },
  },
  fiat_purchase_details_page: {
    title: 'Payment details',
    payment_id: 'Payment ID',
  },
  fiat_purchase_statuses: {
    submitted: 'Submitted',
    declined: 'Declined',
    refunded: 'Refunded',
    approved: 'Approved',
  },
  wire_transfer: {
    title: 'Buy {{symbol}} with Wire Transfer',
    cta: 'Share credentials',
    reference: {
      label: 'Reference number',
      note: "Don't forget to enter this reference number in your transfer",
    },
    benificiary: {
      label: 'Beneficiary',
    },
    iban: {
      label: 'IBAN',
    },
    bic: {
      label: 'BIC',
    },
    bank: {
      label: 'Bank',
    },
    notes: [
      'Enter the reference number exactly as it is shown',
      'Check the details of the transfer before you confirm it',
      'Your bank may charge a fee for the transfer',
    ],
    share_subject: 'Wire transfer info',
    copy_snackbar: 'Copied to the clipboard',
    user_blocked: {
      title: 'Active lock',
      text: 'You are currently not allowed to buy the asset {{assetName}}. Please contact the support to obtain additional information.',
    },
  },
  buy_asset: {
    buy_asset_sheet: {
      title: 'Buy with Card or Bank transfer',
      fiat_backed: 'Fiat-backed tokens',
      other_assets: 'Other assets',
    },
    buy_method_sheet: {
      title: 'Choose the purchase method',
      wire: 'Buy with wire transfer',
      card: 'Buy with credit card',
      suggested: 'Cheaper',
    },
    kyc_required: {
      title: 'Identity Verification Required',
      text: 'To buy crypto with wire transfer you need to verify your identity (Tier {{tier}})',
      cta_start: 'Start Procedure',
      cta_pending: 'Pending Verification',
    },
    tos_page: {
      title: 'Terms of Service',
      cta: 'Accept and continue',
    },
    unavailable: 'Not available for purchase',
  },
};
