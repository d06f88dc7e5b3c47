import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { type Asset, ETHEREUM } from '~/lib/asset';
import type { TxParams } from '~/lib/txParams';
import { paste as readClipboard } from '~/native/clipboard';
import { getAdapters } from '~/wallet/adapters';
import { ARRIVED_ALREADY } from '~/wallet/errorCodes';
import { showDialog } from '../../notifications/actions';
import { findFailureDialog } from '../../notifications/outcomes';
import { purposeOf } from '../../outbox/etherNote';
import { getSpendable } from '../../outbox/selectors';
import { findTaker } from '../../payments/doubts';
import { updateBalancesSuccess } from '../../personalBalances/actions';
import { readUnsettled } from '../../readings/read';
import type { Action } from '../../shared/actions';
import { inTime } from '../../shared/inTime';
import type { Services } from '../../shared/services';
import { takeLatest } from '../../shared/supervisor';
import { WALLET_REPLACED } from '../../wallets/actions';
import { getActiveAccount, getAddress } from '../../wallets/selectors';
import { EXCHANGE_ACTIVATE_TRADING_WALLET } from '../activateTradingWallet/actions';
import { inWholeUnits } from '../pageForm/reducer';
import { underLoading } from '../underLoading';
import {
  calculateEntireAmount,
  change,
  clickEntireAmount,
  clickPaste,
  clickSend,
  REVIEW_TRANSACTION_REQUEST,
  reviewTransaction,
  setMaxAmount,
  setMaxTransferable,
  type TransactionData,
  validate,
} from './actions';
import { askEntireAmount, findEntireAmount } from './entireAmount';
import { onReviewTransactionRequest } from './review';
import { formValues, isValid, maxAmount, sendingEntireBalance } from './selectors';
import { toTransactionData } from './transactionData';

/** Behind the form by which everything is sent. What is asked anew takes the place of what was asked before. */
export default function* newTransaction({ dispatch }: Services): SagaGenerator<void> {
  yield* takeLatest(clickSend.type, proceed);
  yield* takeLatest(clickEntireAmount.type, fillInEntireAmount);
  yield* takeLatest(calculateEntireAmount.type, findEntireAmount);
  yield* takeLatest(clickPaste.type, paste);
  const reviews = [REVIEW_TRANSACTION_REQUEST, EXCHANGE_ACTIVATE_TRADING_WALLET, WALLET_REPLACED];
  yield* takeLatest(reviews, function* (request: Action) {
    // What another wallet has left under review ends with it.
    if (request.type !== WALLET_REPLACED)
      yield* onReviewTransactionRequest(dispatch, request as ReturnType<typeof reviewTransaction>);
  });
}

function* proceed({ payload }: ReturnType<typeof clickSend>): SagaGenerator<void> {
  yield* put(validate());
  if (!(yield* select(isValid))) return;
  const { asset } = payload;
  try {
    const sendsAll = yield* select(sendingEntireBalance);
    const transactionData = sendsAll ? yield* takeAll(asset) : payload.transactionData;
    if (transactionData) yield* put(reviewTransaction(transactionData, asset));
  } catch (error) {
    yield* put(showDialog(findFailureDialog(error)));
  }
}

/** All that there is by now. Fails with ARRIVED_ALREADY when an earlier payment has taken it. */
function* takeAll(asset: Asset): SagaGenerator<TransactionData | undefined> {
  yield* underLoading(() => inTime(() => measureAgain(asset)));
  // Whatever else has been sent meanwhile has emptied the form.
  if (!(yield* select(isValid))) return undefined;
  const fields = yield* select(formValues);
  const payment = toTransactionData(asset, fields, (yield* select(getAddress(ETHEREUM))) ?? '');
  // Of a token nothing can be prepared too, and would cost a fee.
  if (asset.isToken && fields.amount?.value?.isZero()) {
    const purpose = purposeOf(payment as TxParams);
    if (yield* findTaker({ blockchain: ETHEREUM, purpose })) throw new Error(ARRIVED_ALREADY);
  }
  return payment;
}

function* measureAgain(asset: Asset): SagaGenerator<void> {
  const { blockchain, decimals, isToken } = asset;
  yield* readUnsettled(blockchain);
  yield* readBalance(asset);
  if (isToken) yield* put(setMaxAmount(yield* select(getSpendable(blockchain, asset.address)), decimals));
  // The fee may have changed since the amount was on the screen, or nobody knew it then.
  const question = yield* select(askEntireAmount);
  if (question) yield* findEntireAmount(question);
}

/** What a block has taken is not held any more, while the balance that is known may be older. */
function* readBalance({ address, blockchain }: Asset): SagaGenerator<void> {
  const total = yield* call(getAdapters(blockchain).getAssetBalance, address);
  const account = yield* select(getActiveAccount);
  if (total)
    yield* put(updateBalancesSuccess(account, blockchain, { [address]: { total: total.toFixed() } }));
}

function* fillInEntireAmount(): SagaGenerator<void> {
  yield* put(change('amount', inWholeUnits(yield* select(maxAmount))));
  yield* put(setMaxTransferable());
}

function* paste({ payload: { field } }: ReturnType<typeof clickPaste>): SagaGenerator<void> {
  try {
    yield* put(change(field, yield* call(readClipboard)));
    yield* put(validate());
  } catch (error) {
    console.error('Unable to paste field', error);
  }
}
