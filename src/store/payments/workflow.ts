/*
 * Prepares payments and sends those that arrive as SEND_TRANSACTION_REQUEST, as sagas started side
 * by side with the ether one. Preparing goes through a queue, while sending takes one transaction
 * at a time and refuses a different one in the meantime. Sending signs the transaction, makes a
 * note of it, delivers that note unless a matching payment has arrived, and answers with a record
 * of the payment. The variable `sending` ties concurrent send requests together, so it must be set
 * before the first wait and cleared before the outcome is put.
 */
import { actionChannel, call, put, type SagaGenerator, select, take } from 'typed-redux-saga';
import { type BITCOIN, ETHEREUM, type LITECOIN } from '~/lib/asset';
import { messageOf, nameOf } from '~/lib/namedError';
import { getUnixTimestamp } from '~/native/clock';
import { getAdapters } from '~/wallet/adapters';
import type { PreparedPayment } from '~/wallet/coinAdapter';
import { COIN_INSUFFICIENT_FUNDS, INSUFFICIENT_FUNDS } from '~/wallet/errorCodes';
import { gasOfGaps } from '~/wallet/gas';
import { createTransaction } from '~/wallet/transaction';
import { detailsFor } from '../historyBtc/selectors';
import { findChoice, purposeOfCoins, toCoinNote } from '../outbox/coinNote';
import { purposeOfRequest } from '../outbox/etherNote';
import { getNotesOf } from '../outbox/selectors';
import { setTransactions } from '../readings/actions';
import { readUnsettled } from '../readings/read';
import type { Action, Thunk } from '../shared/actions';
import { answer } from '../shared/answer';
import { start, takeEvery } from '../shared/supervisor';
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
import { deliver } from './deliver';
import { findArrived, unlessArrived } from './doubts';
import { invalidPasswordError } from './etherActions';
import etherPayments from './etherWorkflow';
import { prepareToSend } from './prepareToSend';

type PrepareRequest = ReturnType<typeof prepareTransaction>;
type SendRequest = ReturnType<typeof sendTransaction>;

/** Prepares payments of every kind, and sends them. */
export default function* payments(): SagaGenerator<void> {
  yield* start([etherPayments, watchForPrepareTransaction, watchForSendTransaction]);
}

/** Payments are prepared one at a time, in the order in which they are asked for. */
function* watchForPrepareTransaction(): SagaGenerator<never> {
  // The channel buffers requests that come in while an earlier one is being prepared. A bare
  // `take` on the action type would miss them.
  const requests = yield* actionChannel<PrepareRequest>(PREPARE_TRANSACTION_REQUEST);
  while (true) yield* prepare(yield* take(requests));
}

const prepare = answer(prepareTransactionFailure, function* ({ payload }: PrepareRequest) {
  const isEther = payload.asset.blockchain === ETHEREUM;
  // `yield*` binds more loosely than the conditional, so it runs whichever of the two generators
  // was picked.
  return prepareTransactionSuccess(yield* isEther ? prepareEther(payload) : prepareCoins(payload));
});

type Payment = PrepareRequest['payload'];

const prepareEther = (payment: Payment) =>
  unlessArrived({ blockchain: ETHEREUM, purpose: purposeOfRequest(payment) }, function* () {
    const prepared = yield* prepareToSend(payment);
    // The gas limit is compared together with the gas of the gaps. With a limit of 21000, no gaps
    // and an estimate of 50000 the payment is refused; a sum equal to the estimate passes.
    const { txParams, estimatedGas } = prepared;
    // The network does not count what else is on its way.
    if (txParams.gas! + gasOfGaps(txParams) < estimatedGas) throw new Error(INSUFFICIENT_FUNDS);
    return prepared;
  });

function prepareCoins(payment: Payment): SagaGenerator<PreparedPayment> {
  const blockchain = payment.asset.blockchain as typeof BITCOIN | typeof LITECOIN;
  // The notes are selected inside this function, so that a second attempt chooses from what the
  // store holds after `readUnsettled`, not from the choice that has just failed.
  const prepare = function* () {
    const choice = findChoice(yield* select(getNotesOf(blockchain)), payment);
    return yield* call(getAdapters(blockchain).prepareTransaction, { ...payment, choice });
  };
  return unlessArrived({ blockchain, purpose: purposeOfCoins(payment) }, function* () {
    // There is one retry at most. Another kind of error is thrown on before anything is read, and
    // an error of the second attempt leaves the catch block unhandled here.
    try {
      return yield* prepare();
    } catch (error) {
      // The network may have dropped an earlier payment, and its change with it.
      if (messageOf(error) !== COIN_INSUFFICIENT_FUNDS || !(yield* readUnsettled(blockchain))) throw error;
      return yield* prepare();
    }
  });
}

/** A payment never waits behind another: nobody would expect it to leave later. */
function* watchForSendTransaction(): SagaGenerator<void> {
  // Shared by the handlers that `takeEvery` forks. It is undefined while nothing is being sent.
  let sending: { readonly transaction: PreparedPayment; thunk: Thunk } | undefined;

  yield* takeEvery(SEND_TRANSACTION_REQUEST, function* ({ payload, meta }: SendRequest) {
    // Compared by identity: an equal copy of the prepared payment counts as another payment and is
    // refused.
    if (sending?.transaction === payload.transaction) {
      // Asked twice, it is sent once, and the outcome is for both.
      sending.thunk = SEND_TRANSACTION;
    } else if (sending) {
      yield* put(sendTransactionFailure(new Error('Another payment is being sent'), meta.thunk));
    } else {
      // Set before the first `yield`, so that a request handled during signing or delivery already
      // finds it.
      sending = { transaction: payload.transaction, thunk: meta.thunk };
      // The answer is a function that still lacks its thunk, because a repeated request may
      // replace the thunk while this one runs. Errors come back as answers too, so the lines that
      // clear `sending` are reached.
      const answer = yield* answerSend(payload);
      const { thunk } = sending;
      // Cleared before the outcome is put, so that a payment started in response to it is not
      // refused.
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
    // Delivery is skipped when the payment has arrived already; the hash of the one found then
    // takes the place of the note's.
    if (!arrived) yield* deliver(note, () => showCoins(transaction, note.hash));
    const { hash: id } = arrived ?? note;
    const known = yield* select(detailsFor(id));
    const now = getUnixTimestamp();
    // A record that the store already has wins over a new one, which would carry only what is
    // known at sending.
    const sent = known?.transaction ?? createTransaction({ ...transaction, id, timestamp: now });
    return (thunk) => sendTransactionSuccess(sent, now, intent, thunk);
  } catch (error) {
    // A wrong password is recognised by the name of the error and gets an action of its own.
    return nameOf(error) === 'InvalidPasswordError'
      ? (thunk) => invalidPasswordError(undefined, thunk)
      : (thunk) => sendTransactionFailure(error, thunk);
  }
}

/** Shows a payment that was just sent, unless the network has told already what became of it. */
function* showCoins(payment: PreparedPayment, id: string): SagaGenerator<void> {
  if (yield* select(detailsFor(id))) return;
  const now = getUnixTimestamp();
  yield* put(setTransactions([createTransaction({ ...payment, id, timestamp: now })], now));
}
