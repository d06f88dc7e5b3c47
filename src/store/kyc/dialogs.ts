import { translate } from '~/translations';
import { addSnackbar, type Dialog, type DialogButton } from '../notifications/actions';
import type { Dispatch } from '../shared/requests';
import { openKyc, resendEmailConfirmation } from './actions';

/** The places that ask for a tier, by the section of their texts. */
type Asking = 'buy_asset' | 'exchange' | 'offerings' | 'token_swap_page';

/**
 * Says that something asks for a higher identity tier, and leads to the verification if the user can act now.
 *
 * @example
 * showDialog(getKycDialog(yield* select(isKycActionable), requiredTier, { from: 'token_swap_page' }));
 */
export const getKycDialog = (
  isActionable: boolean,
  tier: number,
  {
    from = 'buy_asset',
    text = translate(`${from}.kyc_required.text`, { tier, requiredTier: tier }),
    safeButton = { text: translate('shared.close') },
  }: {
    readonly from?: Asking;
    /** In place of the section's own, which names nothing but the tier. */
    readonly text?: string;
    /** The second button, which closes the dialog; null for none. */
    readonly safeButton?: DialogButton | null;
  } = {},
): Dialog => ({
  variant: 'info',
  title: translate(`${from}.kyc_required.title`),
  text,
  primaryButton: isActionable
    ? { text: translate(`${from}.kyc_required.cta_start`), action: openKyc() }
    : { text: translate(`${from}.kyc_required.cta_pending`), disabled: true },
  safeButton: safeButton ?? undefined,
});

/** For a token sale that admits only those whose identity is verified. */
export const kycRequiredModal = (dispatch: Dispatch): Dialog => ({
  variant: 'info',
  title: translate('kyc_required.title'),
  text: translate('kyc_required.main'),
  primaryButton: { text: translate('kyc_required.cta'), action: () => dispatch(openKyc()) },
});

export const kycRequiredTier2Modal = (dispatch: Dispatch): Dialog => ({
  variant: 'info',
  title: translate('kyc_tier_two_required.main'),
  text: translate('kyc_tier_two_required.secondary'),
  primaryButton: { text: translate('kyc_tier_two_required.cta'), action: () => dispatch(openKyc()) },
});

/** While the user has not followed the link in the e-mail. */
export const kycRequiredEmailConfirmationModal = (dispatch: Dispatch, address: string): Dialog => ({
  variant: 'info',
  title: translate('kyc_tier_one_missing_email_confirmation_modal.main'),
  text: translate('kyc_tier_one_missing_email_confirmation_modal.secondary'),
  primaryButton: { text: translate('kyc_tier_one_missing_email_confirmation_modal.cta') },
  secondaryButton: {
    text: translate('kyc_tier_one_missing_email_confirmation_modal.secondary_cta'),
    // The dialog closes at once, whatever comes of the request.
    action: () => void resend(dispatch, address),
  },
});

const resend = (dispatch: Dispatch, address: string): Promise<unknown> =>
  dispatch(resendEmailConfirmation(address)).then(
    () => dispatch(addSnackbar(translate('kyc_tier_one_missing_email_confirmation_modal.resend_success'))),
    () => dispatch(addSnackbar(translate('kyc_tier_one_missing_email_confirmation_modal.resend_error'))),
  );
