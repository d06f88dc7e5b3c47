/*
 * Connects the buttons of the send form with the work behind them. A click on send checks the
 * form, measures the amount again if all is to be sent, and puts a review request, which a
 * separate watcher carries on to the network. Because the steps are joined by that action, a
 * review can outlast the click that began it, and requests from elsewhere take the same path.
 */
import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { paste as readClipboard } from '~/native/clipboard';
import { showDialog } from '../../notifications/actions';
import { findFailureDialog } from '../../notifications/outcomes';
import type { Action } from '../../shared/actions';
import type { Services } from '../../shared/services';
import { takeLatest } from '../../shared/supervisor';
import { WALLET_REPLACED } from '../../wallets/actions';
import { EXCHANGE_ACTIVATE_TRADING_WALLET } from '../activateTradingWallet/actions';
import { inWholeUnits } from '../pageForm/reducer';
import {
  calculateEntireAmount,
  change,
  clickEntireAmount,
  clickPaste,
  clickSend,
  REVIEW_TRANSACTION_REQUEST,
  reviewTransaction,
  setMaxTransferable,
  validate,
} from './actions';
import { findEntireAmount, takeEntireAmount } from './entireAmount';
import { onReviewTransactionRequest } from './review';
import { isValid, maxAmount, sendingEntireBalance } from './selectors';

/** Behind the form by which everything is sent. What is asked anew takes the place of what was asked before. */
export default function* newTransaction({ dispatch }: Services): SagaGenerator<void> {
  yield* takeLatest(clickSend.type, proceed);
  yield* takeLatest(clickEntireAmount.type, fillInEntireAmount);
  yield* takeLatest(calculateEntireAmount.type, findEntireAmount);
  yield* takeLatest(clickPaste.type, paste);
  // The three types share one watcher so that they cancel each other: an activation ends a payment
  // still under review, and the reverse.
  const reviews = [REVIEW_TRANSACTION_REQUEST, EXCHANGE_ACTIVATE_TRADING_WALLET, WALLET_REPLACED];
  yield* takeLatest(reviews, function* (request: Action) {
    // What another wallet has left under review ends with it.
    if (request.type !== WALLET_REPLACED)
      yield* onReviewTransactionRequest(dispatch, request as ReturnType<typeof reviewTransaction>);
  });
}

function* proceed({ payload }: ReturnType<typeof clickSend>): SagaGenerator<void> {
  // The check must come before isValid is read, since that selector reflects the state as the
  // reducer has left it.
  yield* put(validate());
  if (!(yield* select(isValid))) return;
  const { asset } = payload;
  try {
    const sendsAll = yield* select(sendingEntireBalance);
    // When all is sent, the data that came with the click is set aside, as the balance or the fee
    // may have changed since. The new measurement gives nothing if the form no longer holds, and
    // then no review starts.
    const transactionData = sendsAll ? yield* takeEntireAmount(asset) : payload.transactionData;
    if (transactionData) yield* put(reviewTransaction(transactionData, asset));
  } catch (error) {
    // Here ends, among others, the ARRIVED_ALREADY that takeEntireAmount throws.
    yield* put(showDialog(findFailureDialog(error)));
  }
}

/**
 * The maximum that is already known is shown at once, 2000000000000000000 with 18 decimals as 2.
 * The flag set afterwards lets later maximums replace it.
 */
function* fillInEntireAmount(): SagaGenerator<void> {
  yield* put(change('amount', inWholeUnits(yield* select(maxAmount))));
  yield* put(setMaxTransferable());
}

function* paste({ payload: { field } }: ReturnType<typeof clickPaste>): SagaGenerator<void> {
  try {
    // The clipboard is read before anything is put, so a failed reading leaves the field as it
    // was.
    yield* put(change(field, yield* call(readClipboard)));
    yield* put(validate());
  } catch (error) {
    console.error('Unable to paste field', error);
  }
}
