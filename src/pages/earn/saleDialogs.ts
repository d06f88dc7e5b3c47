/*
 * Builds the dialogs that tell how a purchase went, three for failures and one for success. Each
 * is a function, so its texts are translated when the dialog is made and not when the module
 * loads. Nothing is shown from here: the caller has to dispatch the result.
 */
import type { Dialog } from '~/store/notifications/actions';
import { translate } from '~/translations';

/** The sale cannot be read, or not be shown. */
export const unreadableSaleDialog = (): Dialog => ({
  variant: 'danger',
  title: translate('offerings.kyc_check_error.title'),
  text: translate('offerings.kyc_check_error.text'),
  primaryButton: { text: translate('shared.ok') },
});

export const failedPurchaseDialog = (): Dialog => ({
  variant: 'danger',
  title: translate('offerings.generic_error.title'),
  text: translate('offerings.generic_error.text'),
  primaryButton: { text: translate('shared.ok') },
});

/** Names what the sale is paid with. */
export const tooLittleToBuyDialog = (symbol: string): Dialog => ({
  variant: 'danger',
  title: translate('offerings.insufficient_funds.title'),
  text: translate('offerings.insufficient_funds.message', { symbol }),
  primaryButton: { text: translate('shared.ok') },
});

/**
 * Here the button has an action, goBack; the buttons of the failures carry none.
 */
export const purchaseSentDialog = (goBack: () => void): Dialog => ({
  variant: 'success',
  title: translate('offerings.success_dialog.title'),
  text: translate('offerings.success_dialog.text'),
  primaryButton: { text: translate('shared.ok'), action: goBack },
});
