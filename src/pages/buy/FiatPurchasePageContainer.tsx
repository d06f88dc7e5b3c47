/*
 * Connects the purchase form to the store and carries a submitted purchase through to its payment.
 * The id in the page props selects the asset, and the form is rendered only when that asset is
 * known. A submit goes through `pay`, which requests the payment under the loader and then either
 * resets the page stack to the payment or, when the payment page did not open, shows a dialog
 * whose button tries again. An unknown asset, a failed quote and a failed payment all end in an
 * error dialog, followed by the callback that leaves the page.
 */
import { type ComponentProps, useEffect } from 'react';
import { connect } from '~/components/connect';
import type { Asset } from '~/lib/asset';
import { getAssetById, type MaybeAsset } from '~/store/assets/selectors';
import { requestPayment, requestPaymentSuccess } from '~/store/fiatPurchase/actions';
import { openPaymentPage } from '~/store/fiatPurchase/pay';
import { bases, type Payment } from '~/store/fiatPurchase/payment';
import { popPage, resetPageStack } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { type Dialog, showDialog } from '~/store/notifications/actions';
import { underLoader } from '~/store/notifications/outcomes';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { translate } from '~/translations';
import { FiatPurchasePage } from './FiatPurchasePage';
import { MAX_FIAT_VALUE, MIN_FIAT_VALUE } from './purchaseAmounts';
import type { Purchase } from './useFiatPurchaseState';

type Props = Omit<ComponentProps<typeof FiatPurchasePage>, 'cryptoAsset'> & {
  /**
   * Wider than what the form takes, since the selector may come back without a real asset. The
   * component narrows it by `isAsset` before passing it on.
   */
  readonly cryptoAsset: MaybeAsset;
  readonly onPaymentError: () => void;
};

export const FiatPurchasePageContainer = connect(
  (state: RootState, { id }: PageProps<'FIAT_PURCHASE'>) => ({
    cryptoAsset: getAssetById(id)(state),
    minFiatValue: MIN_FIAT_VALUE,
    maxFiatValue: MAX_FIAT_VALUE,
  }),
  (dispatch) => {
    const onGoBackClick = () => void dispatch(popPage());
    // Shared by every failure here: the dialog is dispatched first, then the caller's way out
    // runs.
    const failWith = (failed: 'quote' | 'payment', leave: () => void) => {
      dispatch(showDialog(createErrorDialog(failed)));
      leave();
    };
    return {
      onGoBackClick,
      onQuoteError: () => failWith('quote', onGoBackClick),
      onPaymentError: () => failWith('payment', onGoBackClick),
      // The form hands in its own `leave`, which is used only after a failure. The catch covers
      // the request as well as the steps after it in `pay`.
      onSubmit: (purchase: Purchase, leave: () => void) =>
        pay(dispatch, purchase).catch(() => failWith('payment', leave)),
    };
  },
)(({ cryptoAsset, onPaymentError, ...others }: Props) => {
  const isKnown = Boolean(cryptoAsset.isAsset);
  // Dispatching belongs in an effect, not in rendering. For an unknown asset the component renders
  // nothing, so this is what tells the user and pops the page.
  useEffect(() => {
    if (!isKnown) onPaymentError();
  }, [isKnown, onPaymentError]);
  // A link may open the page for another asset while it is open for one.
  return (
    cryptoAsset.isAsset && <FiatPurchasePage key={cryptoAsset.id} cryptoAsset={cryptoAsset} {...others} />
  );
});

/**
 * `isFiatActive` is taken out of the purchase, so the request carries `base` in its place. Errors
 * are not handled here: they reject to the catch in `onSubmit`.
 */
async function pay(dispatch: Dispatch, { isFiatActive, ...purchase }: Purchase): Promise<void> {
  const { asset } = purchase.cryptoAmount;
  const base = isFiatActive ? bases.FIAT : bases.CRYPTO;
  const { data, unopenedPage } = await underLoader(dispatch, () =>
    dispatch(requestPayment({ ...purchase, base })),
  );
  if (unopenedPage) dispatch(showDialog(createUnopenedDialog(dispatch, unopenedPage, data, asset)));
  else dispatch(showPayment(data, asset));
}

/** Leads to the payment, with the asset and the wallet behind it. */
const showPayment = ({ paymentId }: Payment, asset: Asset) =>
  resetPageStack([
    { name: 'YOUR_ASSETS', props: { active: 0 } },
    { name: 'ASSET_DETAILS', props: { address: asset.address, blockchain: asset.blockchain } },
    { name: 'FIAT_PURCHASE_DETAILS_PAGE', props: { id: paymentId, asset } },
  ]);

/** Apart from `pay`, whose values its button would keep, the password among them. */
const createUnopenedDialog = (dispatch: Dispatch, page: string, payment: Payment, asset: Asset): Dialog => ({
  title: translate('fiat_purchase_page.unopened.title'),
  text: translate('fiat_purchase_page.unopened.text'),
  primaryButton: {
    text: translate('fiat_purchase_page.unopened.cta'),
    action: () => {
      // A page that fails to open again ends the action with false, before the success is
      // dispatched and the stack is reset.
      if (!openPaymentPage(page)) return false;
      dispatch(requestPaymentSuccess(payment));
      return dispatch(showPayment(payment, asset));
    },
  },
  safeButton: { text: translate('shared.close') },
});

const createErrorDialog = (failed: 'quote' | 'payment'): Dialog => ({
  variant: 'danger',
  title: translate(`error_pages.fiatPurchase.${failed}.title`),
  text: translate(`error_pages.fiatPurchase.${failed}.text`),
  primaryButton: { text: translate('shared.ok') },
});
