import { createSelector } from 'reselect';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { createAmount } from '~/lib/amount';
import { etherAsset, qirTokenAsset } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import { MEDIUM } from '~/lib/feePriority';
import { quickQirPurchaseRequest } from '~/store/exchange/actions';
import { getBundles, getQuickQirPurchaseAddress } from '~/store/exchange/selectors';
import { prepareTransaction } from '~/store/historyBtc/actions';
import { popPage, resetPageStack } from '~/store/navigator/actions';
import { type Dialog, showDialog } from '~/store/notifications/actions';
import { insufficientFundsDialog, showFailure, underLoader } from '~/store/notifications/outcomes';
import { getSpendable } from '~/store/outbox/selectors';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { translate } from '~/translations';
import { INSUFFICIENT_FUNDS } from '~/wallet/errorCodes';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import { formatBundles } from './bundles';
import { QuickQirPurchase, type Summary } from './QuickQirPurchase';

/** Prepares the payment of a bundle, to learn what it costs to send. */
const makeOnBundleClick =
  (dispatch: Dispatch, quickQirPurchaseAddress: string | undefined) =>
  async (price: string, quantity: string): Promise<Summary | undefined> => {
    const payment = prepareTransaction(etherAsset, quickQirPurchaseAddress, price, MEDIUM);
    const prepared = await underLoader(dispatch, () => dispatch(payment)).catch(tellFailure(dispatch));
    if (!prepared) return undefined;
    const { txParams, estimatedGas } = prepared.transaction as PreparedTransaction;
    return {
      tokenAmount: createAmount({ value: quantity, asset: qirTokenAsset }),
      ethAmount: createAmount({ value: price, asset: etherAsset }),
      feeAmount: createAmount({
        value: toBigNumber(txParams.gasPrice).times(estimatedGas),
        asset: etherAsset,
      }),
      onConfirm: (password) =>
        underLoader(dispatch, () => dispatch(quickQirPurchaseRequest(price, quantity, password))).then(() => {
          dispatch(showDialog(boughtDialog()));
          return true;
        }, tellFailure(dispatch)),
    };
  };

const tellFailure =
  (dispatch: Dispatch) =>
  (error: unknown): false => {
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

const getBundleCards = createSelector(
  [getBundles, getSpendable(etherAsset.blockchain, etherAsset.address)],
  formatBundles,
);

const QuickQirPurchaseContainer = connect(
  (state: RootState) => ({
    bundles: getBundleCards(state),
    address: getQuickQirPurchaseAddress(state),
  }),
  (dispatch) => ({ dispatch }),
  ({ bundles, address }, { dispatch }) => ({
    bundles,
    onBundleClick: makeOnBundleClick(dispatch, address),
    'data-hook': 'quick-qir-purchase-page-container',
  }),
)(QuickQirPurchase);

/** Where the user gets QIR for the fees of the exchange, into the trading wallet. */
export const QuickQirPurchasePageContainer = connect(null, (dispatch) => ({
  onBackClick: () => dispatch(popPage()),
}))(({ onBackClick }: { readonly onBackClick: () => void }) => (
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
));
