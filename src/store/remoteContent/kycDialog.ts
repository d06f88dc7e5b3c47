import { translate } from '~/translations';
import { openKyc } from '../kyc/actions';
import type { Dialog } from '../notifications/actions';

/** Says that something remote asks for a higher identity tier, and leads there if the user can act now. */
export const getKycDialog = (isActionable: boolean, tier: number): Dialog => ({
  variant: 'info',
  title: translate('buy_asset.kyc_required.title'),
  text: translate('buy_asset.kyc_required.text', { tier }),
  primaryButton: isActionable
    ? { text: translate('buy_asset.kyc_required.cta_start'), action: openKyc() }
    : { text: translate('buy_asset.kyc_required.cta_pending'), disabled: true },
  safeButton: { text: translate('shared.close') },
});
