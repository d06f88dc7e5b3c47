import { createAmount } from '~/lib/amount';
import { type Asset, etherAsset } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import { translate } from '~/translations';
import { INSUFFICIENT_FUNDS, WRONG_PASSWORD } from '~/wallet/errorCodes';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import { pushPage, resetPageStack } from '../navigator/actions';
import type { Page } from '../navigator/pageProps';
import { showDialog } from '../notifications/actions';
import {
  insufficientFundsDialog,
  showFailure,
  transactionSentDialog,
  underLoader,
  wrongPasswordDialog,
} from '../notifications/outcomes';
import { prepareTransaction } from '../payments/actions';
import type { Action } from '../shared/actions';
import type { Dispatch } from '../shared/requests';

type TxParams = PreparedTransaction['txParams'];

type Execution = {
  readonly dispatch: Dispatch;
  /** A call that moves no value. */
  readonly transaction: Pick<TxParams, 'data' | 'priority'> & { readonly to: string };
  /** Signs and sends the prepared call. */
  readonly transactionThunkRequestAction: (txParams: TxParams, password: string) => Action;
  /** Who is called, as the review names it. */
  readonly recipient: string;
  /** The pages after a success. */
  readonly landingPageStack: readonly Page[];
  readonly asset?: Asset;
};

/**
 * What a dialog's button does to have a contract called from the user's own address: the call is prepared, reviewed and
 * confirmed with the password, and every failure shows its dialog.
 */
export const makeExecuteTransaction = ({
  dispatch,
  transaction,
  transactionThunkRequestAction,
  recipient,
  landingPageStack,
  asset = etherAsset,
}: Execution) => {
  const handleError = makeHandleError(dispatch);

  async function execute(txParams: TxParams, password: string): Promise<void> {
    try {
      await underLoader(dispatch, async () => dispatch(transactionThunkRequestAction(txParams, password)));
      dispatch(showDialog(transactionSentDialog(dispatch, landingPageStack)));
    } catch (rejection) {
      handleError(rejection);
    }
  }

  return async (): Promise<void> => {
    const { to, data, priority } = transaction;
    try {
      const prepared = await underLoader(dispatch, () =>
        dispatch(prepareTransaction(asset, to, 0, priority, data)),
      );
      const { txParams, estimatedGas } = prepared.transaction as PreparedTransaction;
      const fee = toBigNumber(txParams.gasPrice).times(estimatedGas);
      dispatch(
        pushPage({
          name: 'RAW_TRANSACTION_REVIEW',
          props: {
            transaction: {
              ...txParams,
              to,
              amount: createAmount({ value: toBigNumber(txParams.value), asset }),
              // What the call is expected to use, not what it may use at the most.
              fee: createAmount({ value: fee, asset }),
            },
            onConfirmTransaction: (password) => execute(txParams, password),
            recipientName: recipient,
            assetAddress: asset.address,
            feeAssetAddress: asset.address,
          },
        }),
      );
    } catch (rejection) {
      handleError(rejection);
    }
  };
};

/** Shows why such a call was not prepared or not sent. */
export const makeHandleError =
  (dispatch: Dispatch) =>
  (rejection: unknown): void => {
    const safeButton = { text: translate('shared.ok') };
    const addFunds = {
      text: translate('exchange.insufficient_fund.action'),
      action: resetPageStack([{ name: 'YOUR_ASSETS' }]),
    };
    showFailure(dispatch, rejection, {
      [INSUFFICIENT_FUNDS]: insufficientFundsDialog({ primaryButton: addFunds, safeButton }),
      [WRONG_PASSWORD]: wrongPasswordDialog({ safeButton }),
    });
  };
