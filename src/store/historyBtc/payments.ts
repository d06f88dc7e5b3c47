import { buffers } from 'redux-saga';
import { actionChannel, call, put, type SagaGenerator, take } from 'typed-redux-saga';
import { type BITCOIN, ETHEREUM, type LITECOIN } from '~/lib/asset';
import { nameOf } from '~/lib/namedError';
import { getUnixTimestamp } from '~/native/clock';
import { getAdapters } from '~/wallet/adapters';
import type { PreparedPayment } from '~/wallet/coinAdapter';
import { SENT_WITHOUT_ID } from '~/wallet/errorCodes';
import { invalidPasswordError } from '../etherPayments/actions';
import { prepareToSend } from '../etherPayments/prepareToSend';
import type { Action, Thunk } from '../shared/actions';
import { takeEvery } from '../shared/supervisor';
import {
  PREPARE_TRANSACTION,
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

type PrepareRequest = ReturnType<typeof prepareTransaction>;
type SendRequest = ReturnType<typeof sendTransaction>;

/**
 * Payments are prepared one at a time. The review shows the first answer that comes, so only the latest request gets
 * one, which is then the answer to all who wait.
 */
export function* watchForPrepareTransaction(): SagaGenerator<never> {
  const waiting = buffers.sliding<PrepareRequest>(1);
  const requests = yield* actionChannel(PREPARE_TRANSACTION_REQUEST, waiting);
  while (true) {
    const { payload } = (yield* take(requests)) as PrepareRequest;
    const answer = yield* prepare(payload);
    if (waiting.isEmpty()) yield* put(answer);
  }
}

function* prepare(payload: PrepareRequest['payload']): SagaGenerator<Action> {
  try {
    const { blockchain } = payload.asset;
    const transaction =
      blockchain === ETHEREUM
        ? yield* prepareToSend(payload)
        : yield* call(getAdapters(blockchain).prepareTransaction, payload);
    return prepareTransactionSuccess(transaction, PREPARE_TRANSACTION);
  } catch (error) {
    return prepareTransactionFailure(error, PREPARE_TRANSACTION);
  }
}

/** A payment never waits behind another: nobody would expect it to leave later. */
export function* watchForSendTransaction(): SagaGenerator<void> {
  let sending: { readonly transaction: PreparedPayment; thunk: Thunk } | undefined;

  yield* takeEvery(SEND_TRANSACTION_REQUEST, function* ({ payload, meta }: SendRequest) {
    if (sending?.transaction === payload.transaction) {
      // Asked twice, it is sent once, and the outcome is for both.
      sending.thunk = SEND_TRANSACTION;
    } else if (sending) {
      yield* put(sendTransactionFailure(new Error('Another payment is being sent'), meta.thunk));
    } else {
      sending = { transaction: payload.transaction, thunk: meta.thunk };
      const answer = yield* send(payload);
      const { thunk } = sending;
      sending = undefined;
      yield* put(answer(thunk));
    }
  });
}

/** A wrong password is no outcome: the review stays open for another one. */
function* send({
  transaction,
  password,
  intent,
}: SendRequest['payload']): SagaGenerator<(thunk: Thunk) => Action> {
  try {
    const adapter = getAdapters(transaction.network as typeof BITCOIN | typeof LITECOIN);
    const sent = yield* call(adapter.sendTransaction, transaction, password);
    if (!sent.id) throw new Error(SENT_WITHOUT_ID);
    const now = getUnixTimestamp();
    return (thunk) => sendTransactionSuccess(sent, now, intent, thunk);
  } catch (error) {
    return nameOf(error) === 'InvalidPasswordError'
      ? () => invalidPasswordError()
      : (thunk) => sendTransactionFailure(error, thunk);
  }
}
