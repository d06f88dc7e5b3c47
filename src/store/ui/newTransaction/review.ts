/*
 * Takes a payment through preparation, review and sending, for Ethereum and for the other chains,
 * which differ in their actions but share the loop that waits for the password. A failed
 * preparation either leaves the form in place with a dialog or an error in it, or replaces the
 * pages and explains the failure. After a successful one the review page is opened and the saga
 * waits for the user's confirmation. It may wait there indefinitely, and relies on its caller to
 * cancel it when another review begins or the wallet is replaced.
 */
import { put, type SagaGenerator, select, take } from 'typed-redux-saga';
import { statusOf } from '~/api/ethereum/errors';
import { type Asset, ETHEREUM, etherAsset, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import { FEE_TIERS } from '~/lib/feePriority';
import { messageOf } from '~/lib/namedError';
import type { TxParams } from '~/lib/txParams';
import type { PreparedPayment } from '~/wallet/coinAdapter';
import {
  ARRIVED_ALREADY,
  COIN_AMOUNT_TOO_SMALL,
  COIN_INSUFFICIENT_FUNDS,
  CONNECTION_ERROR,
} from '~/wallet/errorCodes';
import { fromTxParams } from '~/wallet/ethereumTransaction';
import { createTransaction } from '~/wallet/transaction';
import { extractFromTokenTransferData } from '~/wallet/transferData';
import { pushPage, resetPageStack } from '../../navigator/actions';
import type { Page } from '../../navigator/pageProps';
import { showDialog } from '../../notifications/actions';
import { arrivedAlreadyDialog } from '../../notifications/outcomes';
import { purposeOf } from '../../outbox/etherNote';
import { getSpendable } from '../../outbox/selectors';
import * as coins from '../../payments/actions';
import { findTaker } from '../../payments/doubts';
import {
  connectionError,
  INVALID_PASSWORD_ERROR,
  type Intent,
  insufficientEstimatedGasError,
  type PreparationOutcome,
  prepareTransaction,
  prepareTransactionError,
  prepareTransactionSuccess,
  SEND_TRANSACTION_SUCCESS,
  type SendingOutcome,
  sendTransaction,
} from '../../payments/etherActions';
import type { Action } from '../../shared/actions';
import { outcomeOf } from '../../shared/outcome';
import type { Dispatch } from '../../shared/requests';
import { activationUnavailableDialog } from '../activateTradingWallet/unavailableDialog';
import { INVALID_AMOUNT } from '../pageForm/reducer';
import { enoughFund, goToTransactionComplete } from '../pageForm/workflow';
import { makeInsufficientFundsDialog, makeTransactionFailDialog } from '../paymentDialogs';
import { underLoading } from '../underLoading';
import {
  type CoinTransfer,
  confirmTransactionSummaryDialog,
  formErrors,
  type TransactionData,
} from './actions';
import { authorize } from './authorization';

/**
 * The request to activate a trading wallet is passed in by the same shape, with a cast in the
 * workflow. A field added here must suit both actions.
 */
type ReviewRequest = {
  readonly payload: {
    readonly transactionData: TransactionData;
    readonly asset: Asset;
    readonly intent?: Intent;
    /** What is shown after a failure. */
    readonly onFailPageStack?: readonly Page[];
  };
};

/** Brings a payment from the form to the network: it is prepared, shown to the user, and sent with the password. */
export function* onReviewTransactionRequest(
  dispatch: Dispatch,
  { payload }: ReviewRequest,
): SagaGenerator<void> {
  // The type of transactionData is not checked at run time. The casts below hold only if it was
  // built for the chain of this very asset, as toTransactionData does.
  const { transactionData, asset, intent = 'transfer' } = payload;
  const { onFailPageStack = defaultTransactionFailedPageStack(asset) } = payload;
  const outcome =
    asset.blockchain === ETHEREUM
      ? yield* prepareEthTransaction(dispatch, transactionData as TxParams, asset)
      : yield* prepareCoins(transactionData as CoinTransfer, asset);
  // No outcome means that the user turned the payment down during authorization, so nothing is
  // left to tell.
  if (!outcome) return;
  // The order of the branches matters. Both successes are taken out first, which leaves
  // tellUnprepared with failures only, and a refused activation gets its own dialog before the
  // general explanation could take it.
  if (outcome.type === prepareTransactionSuccess.type) {
    const { txParams, estimatedGas } = outcome.payload;
    yield* sendPreparedTransaction(txParams, estimatedGas, asset, intent, onFailPageStack);
  } else if (outcome.type === coins.PREPARE_TRANSACTION_SUCCESS)
    yield* btcConfirmTransaction(outcome.payload.transaction as PreparedPayment, onFailPageStack);
  else if (intent === 'trading-wallet-activation' && isRefused(outcome))
    yield* put(showDialog(activationUnavailableDialog()));
  else yield* tellUnprepared(outcome, asset, onFailPageStack);
}

const defaultTransactionFailedPageStack = ({ address, blockchain }: Asset): readonly Page[] => [
  { name: 'YOUR_ASSETS' },
  { name: 'ASSET_DETAILS', props: { address, blockchain } },
];

/** Gives nothing when the user does not want the payment as it is. */
function* prepareEthTransaction(
  dispatch: Dispatch,
  payment: TxParams,
  asset: Asset,
): SagaGenerator<PreparationOutcome | undefined> {
  // A token's contract is no sale, and an authorization would take the place of the transfer.
  const authorized = asset.isToken ? payment : yield* authorize(dispatch, payment, asset);
  // The loader begins only after authorize has ended, and covers the preparation alone. An
  // undefined payment passes straight through as the result.
  return authorized && (yield* underLoading(() => outcomeOf(prepareTransaction(authorized))));
}

/**
 * The two ways in which the preparation of coins can end, both of which outcomeOf may give back.
 */
type CoinPreparation = ReturnType<
  typeof coins.prepareTransactionSuccess | typeof coins.prepareTransactionFailure
>;

/**
 * The form holds whole units while the request wants base units: with 8 decimals, 0.015 becomes
 * 1500000.
 */
const prepareCoins = ({ to, value, priority }: CoinTransfer, asset: Asset): SagaGenerator<CoinPreparation> =>
  underLoading(() =>
    outcomeOf(coins.prepareTransaction(asset, to, value.shiftedBy(asset.decimals), FEE_TIERS[priority])),
  );

/**
 * Made by exclusion, so a new kind of failure added to either union lands here by itself and must
 * be covered by tellUnprepared and explain.
 */
type Unprepared = Exclude<
  PreparationOutcome | CoinPreparation,
  ReturnType<typeof prepareTransactionSuccess | typeof coins.prepareTransactionSuccess>
>;

/** The network has answered that such a transaction would fail. */
const isRefused = (outcome: Unprepared): boolean =>
  outcome.type === prepareTransactionError.type && statusOf(outcome.payload.error) === 400;

/**
 * Tells the known reasons without leaving the form, so that the user can correct the payment.
 * Whatever is not recognized goes on to explain, and the pages are replaced.
 */
function* tellUnprepared(
  outcome: Unprepared,
  asset: Asset,
  onFailPageStack: readonly Page[],
): SagaGenerator<void> {
  // A prepareTransactionError carries its error inside the payload, while for the other outcomes
  // the payload itself is read as the error.
  const error =
    outcome.type === prepareTransactionError.type ? outcome.payload.error : (outcome as Action).payload;
  const reason = messageOf(error);
  // In the first cases the form is still there.
  if (reason === ARRIVED_ALREADY) yield* put(showDialog(arrivedAlreadyDialog()));
  else if (reason === COIN_AMOUNT_TOO_SMALL) yield* put(formErrors({ amount: [INVALID_AMOUNT] }));
  else if (reason === COIN_INSUFFICIENT_FUNDS) yield* put(showDialog(makeInsufficientFundsDialog(asset)));
  else yield* goToTransactionFail(onFailPageStack, explain(outcome.type, reason));
}

const NETWORK_ERROR = {
  title: 'send.modals.connection_error.title',
  text: 'send.modals.connection_error.message_part_one',
} as const;

/**
 * The reason may be absent, in which case the type of the outcome decides alone.
 */
function explain(type: Unprepared['type'], reason?: string) {
  // A lost connection shows itself in two ways, as a type of its own or as the message of an
  // error, and both must lead to the same text.
  if (type === connectionError.type || reason === CONNECTION_ERROR) return NETWORK_ERROR;
  if (type === insufficientEstimatedGasError.type)
    return {
      title: 'send.modals.gas_exceeded.title',
      text: 'send.modals.gas_exceeded.message_part_one',
    } as const;
  // Also the answer for a failure that nothing above has recognized.
  return {
    title: 'send.modals.invalid_transaction.title',
    text: 'send.modals.invalid_transaction.message',
  } as const;
}

/**
 * Without an errorPage the choice of words is left to makeTransactionFailDialog.
 */
function* goToTransactionFail(
  pageStack: readonly Page[],
  errorPage?: Parameters<typeof makeTransactionFailDialog>[0],
): SagaGenerator<void> {
  // The pages are replaced before the dialog is asked for, so the message does not stand over a
  // form or a review that no longer applies.
  yield* put(resetPageStack(pageStack));
  yield* put(showDialog(makeTransactionFailDialog(errorPage)));
}

/** Shows a payment of Ether or of a token, if the Ether covers it and its fee. */
function* sendPreparedTransaction(
  txParams: TxParams,
  estimatedGas: number,
  asset: Asset,
  intent: Intent,
  onFailPageStack: readonly Page[],
): SagaGenerator<void> {
  // Covers the work up to the opening of the review page. The wait for the password stays outside,
  // so an error thrown there is not taken for a failure of this part.
  try {
    // A token transfer is addressed to the token's contract, and the person who is paid appears
    // only in the call data.
    const recipient = asset.isToken ? extractFromTokenTransferData(txParams.data ?? '').recipient : undefined;
    // Ether is read even when a token is sent, because the fee is paid in it.
    const balance = toBigNumber(yield* select(getSpendable(ETHEREUM, INTERNAL_ETHER_ADDRESS)));
    const [value, price] = [toBigNumber(txParams.value), toBigNumber(txParams.gasPrice)];
    if (!(yield* enoughFund(balance, value, price, estimatedGas, asset))) {
      // Too little Ether can mean that an earlier payment with the same purpose has already taken
      // it. The user is then told that it arrived, instead of being asked for more funds.
      const arrived = yield* findTaker({ blockchain: ETHEREUM, purpose: purposeOf(txParams) });
      // The dialog names Ether and not the asset being sent, since Ether is what falls short, also
      // for a token.
      yield* put(showDialog(arrived ? arrivedAlreadyDialog() : makeInsufficientFundsDialog(etherAsset)));
      return;
    }
    const props = { transaction: fromTxParams(txParams, asset), recipient };
    yield* put(pushPage({ name: 'TRANSACTION_REVIEW', key: 'TransactionReview', props }));
  } catch (error) {
    console.error(error);
    yield* goToTransactionFail(onFailPageStack, explainUnsent(error));
    // Without this return the saga would go on to wait for the confirmation of a page that never
    // opened.
    return;
  }
  yield* confirmTransaction(txParams, asset, intent);
}

/**
 * Sends the same txParams that the review has shown. After a failure the user lands on
 * YOUR_ASSETS, whichever pages the request has named for failures.
 */
function* confirmTransaction(txParams: TxParams, asset: Asset, intent: Intent): SagaGenerator<void> {
  yield* sendWhenConfirmed<SendingOutcome>(
    (password) => sendTransaction(txParams, password, intent),
    (outcome) =>
      outcome.type === SEND_TRANSACTION_SUCCESS
        ? goToTransactionComplete(asset)
        : goToTransactionFail([{ name: 'YOUR_ASSETS' }], explainUnsent(outcome.payload.error)),
  );
}

/** Unless nobody has answered, it was refused. */
const explainUnsent = (error: unknown) => (messageOf(error) === CONNECTION_ERROR ? NETWORK_ERROR : {});

type CoinSending = ReturnType<typeof coins.sendTransactionSuccess | typeof coins.sendTransactionFailure>;

/**
 * The counterpart of sendPreparedTransaction for the other chains. It compares no balance, because
 * a lack of funds has already come back as a failed preparation.
 */
function* btcConfirmTransaction(
  prepared: PreparedPayment,
  onFailPageStack: readonly Page[],
): SagaGenerator<void> {
  // The page gets a transaction without raw, which must follow the spread to override it. The
  // prepared payment keeps its own and is what goes to sendTransaction.
  const transaction = createTransaction({ ...prepared, raw: undefined });
  yield* put(pushPage({ name: 'TRANSACTION_REVIEW', props: { transaction } }));
  yield* sendWhenConfirmed<CoinSending>(
    (password) => coins.sendTransaction(prepared, password),
    (outcome) =>
      outcome.type === coins.SEND_TRANSACTION_SUCCESS
        ? goToTransactionComplete(prepared.amount.asset)
        : goToTransactionFail(onFailPageStack, explainUnsent(outcome.payload)),
  );
}

/**
 * Called anew with each password, so a second attempt repeats the same payment and differs in the
 * password alone.
 */
type MakeRequest = (password: string) => ReturnType<typeof sendTransaction | typeof coins.sendTransaction>;
/** Shows what has come of a payment, before the loader goes: links wait for both. */
type Tell<Outcome> = (outcome: Outcome) => SagaGenerator<void>;

/** Sends what is under review each time the user confirms it, until the password is right. */
function* sendWhenConfirmed<Outcome extends Action>(
  makeRequest: MakeRequest,
  tell: Tell<Outcome>,
): SagaGenerator<void> {
  // The body is empty because the condition does all the work. A refused password leads to another
  // wait for a confirmation, and 'told' ends the loop, whether the payment was sent or failed.
  while ((yield* sendOnce(makeRequest, tell)) === 'password refused');
}

/** The password is gone with this call. */
function* sendOnce<Outcome extends Action>(
  makeRequest: MakeRequest,
  tell: Tell<Outcome>,
): SagaGenerator<'password refused' | 'told'> {
  // The wait lies outside the loader, which would otherwise cover the review before the user has
  // confirmed anything.
  const { payload } = yield* take<ReturnType<typeof confirmTransactionSummaryDialog>>(
    confirmTransactionSummaryDialog.type,
  );
  return yield* underLoading(function* () {
    const outcome = yield* outcomeOf<Outcome>(makeRequest(payload.password));
    // Returns without telling, so the review page stays open for another attempt.
    if (outcome.type === INVALID_PASSWORD_ERROR) return 'password refused';
    // Must run inside underLoading: the next page or dialog is asked for while the loader still
    // shows.
    yield* tell(outcome);
    return 'told';
  });
}
