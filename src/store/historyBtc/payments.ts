/*
 * Prepares payments, Ether included, and signs and sends prepared Bitcoin or Litecoin payments.
 * Two watchers take the request actions and put an action with the outcome. Preparations run one
 * after another from a channel, while a send is refused as long as a different payment is under
 * way. A send is signed by the chain's adapter, turned into a note and delivered, unless the note
 * is found to have arrived already.
 */
import { actionChannel, call, put, type SagaGenerator, select, take } from 'typed-redux-saga';
import { type BITCOIN, ETHEREUM, type LITECOIN } from '~/lib/asset';
import { nameOf } from '~/lib/namedError';
import { getUnixTimestamp } from '~/native/clock';
import { getAdapters } from '~/wallet/adapters';
import type { PreparedPayment } from '~/wallet/coinAdapter';
import { INSUFFICIENT_FUNDS } from '~/wallet/errorCodes';
import { gasOfGaps } from '~/wallet/gas';
import { createTransaction } from '~/wallet/transaction';
import { invalidPasswordError } from '../etherPayments/actions';
import { prepareToSend } from '../etherPayments/prepareToSend';
import { findChoice, toCoinNote } from '../outbox/coinNote';
import { deliver } from '../outbox/deliver';
import { findArrived } from '../outbox/doubts';
import { getNotesOf } from '../outbox/selectors';
import type { Action, Thunk } from '../shared/actions';
import { answer } from '../shared/answer';
import { inTime, PATIENCE } from '../shared/inTime';
import { takeEvery } from '../shared/supervisor';
import { getLatestTime } from '../wallets/selectors';
import {
  PREPARE_TRANSACTION_REQUEST,
  type prepareTransaction,
  prepareTransactionFailure,
  prepareTransactionSuccess,
  SEND_TRANSACTION,
  SEND_TRANSACTION_REQUEST,
  type sendTransaction,
  sendTransactionFailure,
  sendTransactionSuccess,
} from './actions';
import { detailsFor } from './selectors';

type PrepareRequest = ReturnType<typeof prepareTransaction>;
type SendRequest = ReturnType<typeof sendTransaction>;

/** Payments are prepared one at a time, in the order in which they are asked for. */
export function* watchForPrepareTransaction(): SagaGenerator<never> {
  // The channel is opened before the loop and buffers requests that come in while `prepare` is
  // busy. A bare `take` in the loop would miss those.
  const requests = yield* actionChannel<PrepareRequest>(PREPARE_TRANSACTION_REQUEST);
  while (true) yield* prepare(yield* take(requests));
}

/**
 * The loop waits for each preparation, so one that never ended would hold up all requests behind
 * it; hence the limit.
 */
const prepare = answer(prepareTransactionFailure, ({ payload }: PrepareRequest) =>
  inTime(PATIENCE, () => prepareWith(payload)),
);

function* prepareWith(payload: PrepareRequest['payload']) {
  const { blockchain } = payload.asset;
  if (blockchain === ETHEREUM) {
    const prepared = yield* prepareToSend(payload);
    // The network does not count what else is on its way.
    if (prepared.txParams.gas! + gasOfGaps(prepared.txParams) < prepared.estimatedGas)
      throw new Error(INSUFFICIENT_FUNDS);
    // Reached only when the gas and the gaps together cover the estimate: with 50000 and 10000, an
    // estimate of 60000 passes and 60001 throws.
    return prepareTransactionSuccess(prepared);
  }
  // The notes are read when the request's turn comes, so that those added while it waited in the
  // channel count too.
  const choice = findChoice(yield* select(getNotesOf(blockchain)), payload);
  const { prepareTransaction } = getAdapters(blockchain);
  return prepareTransactionSuccess(yield* call(prepareTransaction, { ...payload, choice }));
}

/** A payment never waits behind another: nobody would expect it to leave later. */
export function* watchForSendTransaction(): SagaGenerator<void> {
  // Shared by all handlers that `takeEvery` forks. A request counts as the same payment only if it
  // carries the same object, not an equal copy.
  let sending: { readonly transaction: PreparedPayment; thunk: Thunk } | undefined;

  yield* takeEvery(SEND_TRANSACTION_REQUEST, function* ({ payload, meta }: SendRequest) {
    if (sending?.transaction === payload.transaction) {
      // Asked twice, it is sent once, and the outcome is for both.
      sending.thunk = SEND_TRANSACTION;
    } else if (sending) {
      yield* put(sendTransactionFailure(new Error('Another payment is being sent'), meta.thunk));
    } else {
      // Set before the first yield, or a second request could slip in and be sent as well.
      sending = { transaction: payload.transaction, thunk: meta.thunk };
      // `answerSend` turns errors into an answer. If it threw, `sending` would stay set and block
      // later payments.
      const answer = yield* answerSend(payload);
      // Read only now, because a repeated request may have replaced the thunk during the sending.
      // For the same reason `answerSend` returns a function of the thunk instead of a finished
      // action.
      const { thunk } = sending;
      sending = undefined;
      yield* put(answer(thunk));
    }
  });
}

function* answerSend({
  transaction,
  password,
  intent,
}: SendRequest['payload']): SagaGenerator<(thunk: Thunk) => Action> {
  try {
    const adapter = getAdapters(transaction.network as typeof BITCOIN | typeof LITECOIN);
    const signed = yield* call(adapter.signTransaction, transaction, password);
    const note = toCoinNote(transaction, signed, yield* select(getLatestTime(transaction.blockchain)));
    const arrived = yield* findArrived(note);
    if (!arrived) yield* deliver(note);
    const now = getUnixTimestamp();
    const { hash: id } = arrived ?? note;
    // The network may have told already what became of it.
    const known = yield* select(detailsFor(id));
    // A record that the history already holds is passed on as it is, since a new one would lose
    // the status it has reached.
    const sent = known?.transaction ?? createTransaction({ ...transaction, id, timestamp: now });
    return (thunk) => sendTransactionSuccess(sent, now, intent, thunk);
  } catch (error) {
    return nameOf(error) === 'InvalidPasswordError'
      ? (thunk) => invalidPasswordError(undefined, thunk)
      : (thunk) => sendTransactionFailure(error, thunk);
  }
}
