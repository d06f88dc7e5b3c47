/*
 * Connects the bundle cards to the store and carries out the purchase. When the page is mounted it
 * requests the bundles if the store has none, and a selector turns them into cards measured
 * against the spendable Ether. A click first prepares a transaction, purely to learn the fee; the
 * purchase request goes out later, from the `onConfirm` of the returned summary, with the gas
 * price found while preparing. Failures of loading, preparing and buying all pass through
 * `tellFailure`, which reports them and turns them into false.
 */
import { useEffect } from 'react';
import { createSelector } from 'reselect';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { createAmount } from '~/lib/amount';
import { ETHEREUM, etherAsset, qirTokenAsset } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import { MEDIUM } from '~/lib/feePriority';
import { fetchBundlesRequest, quickQirPurchaseRequest } from '~/store/exchange/actions';
import { getBundleSeller, getBundles } from '~/store/exchange/selectors';
import { popPage, pushPage, resetPageStack } from '~/store/navigator/actions';
import { type Dialog, showDialog } from '~/store/notifications/actions';
import { insufficientFundsDialog, showFailure, underLoader } from '~/store/notifications/outcomes';
import { getSpendable } from '~/store/outbox/selectors';
import { prepareTransaction } from '~/store/payments/actions';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { isConfirmed } from '~/store/tradingWallets/selectors';
import { getAddress } from '~/store/wallets/selectors';
import { translate } from '~/translations';
import { INSUFFICIENT_FUNDS } from '~/wallet/errorCodes';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import { buyForTradingWallet } from '~/wallet/quickQirPurchase';
import { formatBundles } from './bundles';
import { QuickQirPurchase, type Summary } from './QuickQirPurchase';

type Parties = {
  /** The contract that sells the bundles. */
  readonly seller?: string;
  /**
   * Undefined when the store has no Ethereum address to give; it is handed on to
   * `buyForTradingWallet` as it is.
   */
  readonly buyer?: string;
  readonly hasTradingWallet: boolean;
};

/** Prepares the purchase of a bundle, to learn what it costs to send. The bundle needs a trading wallet to go to. */
const makeOnBundleClick =
  (dispatch: Dispatch, { seller, buyer, hasTradingWallet }: Parties) =>
  async (price: string, quantity: string): Promise<Summary | undefined> => {
    // This comes before any preparation, so without a confirmed trading wallet no loader appears
    // and no transaction is built. The user is sent to another page, and undefined keeps the sheet
    // from opening.
    if (!hasTradingWallet) {
      dispatch(pushPage({ name: 'TRADING_WALLET_REQUIRED' }));
      return undefined;
    }
    // The call data is built inside the async callback, so an error thrown there becomes a
    // rejection and is reported just like a failed preparation. Here `price` is in base units, not
    // the rounded figure on the card.
    const prepared = await underLoader(dispatch, async () => {
      const { to, value, data } = buyForTradingWallet(seller, buyer, toBigNumber(price));
      return dispatch(prepareTransaction(etherAsset, to, value, MEDIUM, data));
    }).catch(tellFailure(dispatch));
    // After a failure `prepared` is the false that `tellFailure` returned, and the user has
    // already been told.
    if (!prepared) return undefined;
    const { txParams, estimatedGas } = prepared.transaction as PreparedTransaction;
    const { gasPrice } = txParams;
    // The fee is the gas price times the estimated gas, in base units of Ether: 20000000000 times
    // 100000 is 2000000000000000, or 0.002 ETH at 18 decimals.
    return {
      tokenAmount: createAmount({ value: quantity, asset: qirTokenAsset }),
      ethAmount: createAmount({ value: price, asset: etherAsset }),
      feeAmount: createAmount({ value: toBigNumber(gasPrice).times(estimatedGas), asset: etherAsset }),
      // Reusing `gasPrice` ties the request to the fee that the summary shows. The failure handler
      // is the second argument of `then`, so it covers the request but not the success handler,
      // and a failed request resolves to false instead of rejecting.
      onConfirm: (password) =>
        underLoader(dispatch, () =>
          dispatch(quickQirPurchaseRequest(price, quantity, password, gasPrice)),
        ).then(() => {
          dispatch(showDialog(boughtDialog()));
          return true;
        }, tellFailure(dispatch)),
    };
  };

/**
 * The literal false serves both callers that look at the result: it means "nothing prepared" after
 * a click and "not bought" after a confirmation.
 */
const tellFailure =
  (dispatch: Dispatch) =>
  (error: unknown): false => {
    // Running out of funds gets a dialog of its own, with a way to the user's assets; other errors
    // are left to the general handling of `showFailure`.
    showFailure(dispatch, error, {
      [INSUFFICIENT_FUNDS]: insufficientFundsDialog({
        primaryButton: {
          text: translate('exchange.insufficient_fund.action'),
          action: resetPageStack([{ name: 'YOUR_ASSETS' }]),
        },
        safeButton: { text: translate('shared.ok') },
      }),
    });
    return false;
  };

const boughtDialog = (): Dialog => ({
  variant: 'success',
  title: translate('exchange.quick_qir_purchase.success_dialog.title'),
  text: translate('exchange.quick_qir_purchase.success_dialog.text'),
  primaryButton: { text: translate('shared.ok'), action: resetPageStack([{ name: 'EXCHANGE_MAIN' }]) },
});

/**
 * Memoized on the bundles and the balance, so unrelated changes of the store give back the same
 * array of cards.
 */
const getBundleCards = createSelector(
  [getBundles, getSpendable(etherAsset.blockchain, etherAsset.address)],
  formatBundles,
);

/**
 * The last function combines state and `dispatch` into the view's props. `parties` goes no further
 * than the click handler, which is therefore rebuilt with the current seller, buyer and wallet
 * state.
 */
const QuickQirPurchaseContainer = connect(
  (state: RootState) => ({
    bundles: getBundleCards(state),
    parties: {
      seller: getBundleSeller(state),
      buyer: getAddress(ETHEREUM)(state),
      hasTradingWallet: isConfirmed(state),
    },
  }),
  (dispatch) => ({ dispatch }),
  ({ bundles, parties }, { dispatch }) => ({
    bundles,
    onBundleClick: makeOnBundleClick(dispatch, parties),
    'data-hook': 'quick-qir-purchase-page-container',
  }),
)(QuickQirPurchase);

type QuickQirPurchasePageProps = {
  readonly hasBundles: boolean;
  readonly fetchBundles: () => void;
  readonly onBackClick: () => void;
};

/** Where the user gets QIR for the fees of the exchange, into the trading wallet. */
function QuickQirPurchasePage({ hasBundles, fetchBundles, onBackClick }: QuickQirPurchasePageProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page is shown. The markets ask for them too.
  useEffect(() => {
    // `hasBundles` is looked at once, on mount. If the answer holds no bundles, nothing asks again
    // until the page is mounted anew.
    if (!hasBundles) fetchBundles();
  }, []);
  return (
    <FlexTemplate
      appBar={
        <AppBar
          title={translate('exchange.quick_qir_purchase.title')}
          leftIcons={[{ icon: 'chevron_left', onClick: onBackClick }]}
        />
      }
    >
      <QuickQirPurchaseContainer />
    </FlexTemplate>
  );
}

export const QuickQirPurchasePageContainer = connect(
  (state: RootState) => ({ hasBundles: getBundles(state).length > 0 }),
  (dispatch) => ({
    // The rejection is handled before `void` drops the promise, so the effect that calls this has
    // nothing to await or catch.
    fetchBundles: () =>
      void underLoader(dispatch, () => dispatch(fetchBundlesRequest())).catch(tellFailure(dispatch)),
    onBackClick: () => void dispatch(popPage()),
  }),
)(QuickQirPurchasePage);
