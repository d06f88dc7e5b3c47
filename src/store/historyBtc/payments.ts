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
import { answer } from '../shared/answer';
import { takeEvery } from '../shared/supervisor';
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

type PrepareRequest = ReturnType<typeof prepareTransaction>;
type SendRequest = ReturnType<typeof sendTransaction>;

/** Payments are prepared one at a time, in the order in which they are asked for. */
export function* watchForPrepareTransaction(): SagaGenerator<never> {
  const requests = yield* actionChannel<PrepareRequest>(PREPARE_TRANSACTION_REQUEST);
  while (true) yield* prepare(yield* take(requests));
}

const prepare = answer(prepareTransactionFailure, function* ({ payload }: PrepareRequest) {
  const { blockchain } = payload.asset;
  return prepareTransactionSuccess(
    blockchain === ETHEREUM
      ? yield* prepareToSend(payload)
      : yield* call(getAdapters(blockchain).prepareTransaction, payload),
  );
});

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
      ? (thunk) => invalidPasswordError(undefined, thunk)
      : (thunk) => sendTransactionFailure(error, thunk);
  }
}
