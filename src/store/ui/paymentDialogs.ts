import type { Asset } from '~/lib/asset';
import { type TranslationKey, translate } from '~/translations';
import { resetPageStack } from '../navigator/actions';
import type { Dialog, DialogButton } from '../notifications/actions';

/** Too little is there for the fee. The button leads to where the user can receive the asset that the fee is paid in. */
export const makeInsufficientFundsDialog = (
  asset: Pick<Asset, 'address' | 'blockchain' | 'symbol'>,
  symbol = asset.symbol,
): Dialog => ({
  variant: 'danger',
  icon: 'warning',
  title: translate('send.modals.insufficient_funds.title'),
  text: translate('send.modals.insufficient_funds.message', { symbol }),
  primaryButton: {
    variant: 'primary',
    text: translate('shared.add_funds_with_symbol', { symbol }),
    action: resetPageStack([
      { name: 'YOUR_ASSETS', props: { active: 0 } },
      { name: 'ASSET_DETAILS', props: { address: asset.address, blockchain: asset.blockchain } },
      { name: 'RECEIVE', props: { blockchain: asset.blockchain, isToken: false } },
    ]),
  },
  safeButton: { text: translate('shared.not_now') },
});

type Failure = {
  readonly title?: TranslationKey;
  readonly text?: TranslationKey;
  readonly primaryButtonText?: TranslationKey;
  readonly primaryButtonAction?: DialogButton['action'];
};

/** A payment has failed; unless the caller knows better, it was refused when it was sent. */
export const makeTransactionFailDialog = ({
  title = 'error_pages.something_went_wrong',
  text = 'error_pages.transaction_fail',
  primaryButtonText = 'shared.go_ahead',
  primaryButtonAction,
}: Failure = {}): Dialog => ({
  variant: 'danger',
  title: translate(title),
  text: translate(text),
  primaryButton: { text: translate(primaryButtonText), action: primaryButtonAction },
});
