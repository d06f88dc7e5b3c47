/*
 * Answers the three requests about Ether payments: preparing one, sending one, and measuring the
 * most that can be sent. Each handler leaves the work to a helper, catches what that throws, and
 * puts an outcome that carries the `thunk` key of the request. The handlers pass nothing to one
 * another: whoever asks takes the prepared `txParams` from the first outcome and hands them in
 * again for sending. Failures are told apart by their message or name, so those codes are part of
 * the contract with the helpers.
 */
import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { schemas } from '~/api/ethereum/schemas';
import { environment } from '~/environment';
import { ETHEREUM } from '~/lib/asset';
import { messageOf, nameOf } from '~/lib/namedError';
import { get } from '~/lib/path';
import { CONNECTION_ERROR, INSUFFICIENT_FUNDS, WRONG_PASSWORD } from '~/wallet/errorCodes';
import type { SentTransaction } from '~/wallet/ethereumTransaction';
import { purposeOfRequest } from '../outbox/etherNote';
import { getLeastGasPrice } from '../outbox/selectors';
import { inTime } from '../shared/inTime';
import { takeEvery } from '../shared/supervisor';
import { requirePassword } from '../vault/requirePassword';
import { updateData } from '../wallets/actions';
import { getBlockchainNonce } from '../wallets/selectors';
import { unlessArrived } from './doubts';
import {
  calculateMaxTransferable,
  calculateMaxTransferableError,
  calculateMaxTransferableSuccess,
  connectionError,
  insufficientEstimatedGasError,
  invalidPasswordError,
  prepareTransaction,
  prepareTransactionError,
  prepareTransactionSuccess,
  sendTransaction,
  sendTransactionError,
  sendTransactionSuccess,
} from './etherActions';
import { getMaxTransferable } from './maxTransferable';
import { prepareToSend } from './prepareToSend';
import { signAndSend } from './signAndSend';

export default function* etherPayments(): SagaGenerator<void> {
  yield* takeEvery(prepareTransaction.type, prepare);
  yield* takeEvery(sendTransaction.type, answerSend);
  yield* takeEvery(calculateMaxTransferable.type, calculate);
}

function* prepare({ payload, meta: { thunk } }: ReturnType<typeof prepareTransaction>): SagaGenerator<void> {
  // These three stay out of `request`, and so out of the payment's purpose: the same payment with
  // another gas limit, price or nonce still has the same purpose. Limit and price travel on as
  // `extra`, the nonce is put back at the end.
  const { gas, gasPrice, nonce, ...request } = payload.metaTxParams;
  try {
    const payment = { blockchain: ETHEREUM, purpose: purposeOfRequest(request) } as const;
    const { preparation, question } = environment.patience;
    const { txParams, estimatedGas } = yield* inTime(
      () => unlessArrived(payment, () => prepareToSend({ ...request, extra: { gas, gasPrice } })),
      // Who sends Ether has waited already for the word of a token sale.
      preparation - question,
    );
    // A nonce from the caller replaces the one that the preparation found, as 7 would replace 1.
    // Zero counts as not given.
    yield* put(prepareTransactionSuccess(nonce ? { ...txParams, nonce } : txParams, estimatedGas, thunk));
  } catch (error) {
    const code = messageOf(error);
    if (code === CONNECTION_ERROR) yield* put(connectionError(thunk));
    else if (code === INSUFFICIENT_FUNDS) yield* put(insufficientEstimatedGasError(thunk));
    else {
      console.error(error);
      // The network's own reason, where it has given one.
      yield* put(prepareTransactionError((error as Error).cause ?? error, thunk));
    }
  }
}

const GENERAL = 'Error in sending transaction to the server';

/** Tells a refusal from a network that does not answer. */
const findCode = (error: unknown) => messageOf(error) === CONNECTION_ERROR && { message: CONNECTION_ERROR };

function* answerSend({ payload, meta: { thunk } }: ReturnType<typeof sendTransaction>): SagaGenerator<void> {
  const { txParams, password, intent } = payload;
  // Declared outside the `try` so that the `catch` can tell a failure before the sending was done
  // from one after it.
  let sent: SentTransaction | undefined;
  try {
    // The password is checked while the arguments are evaluated, so a wrong one ends here before
    // `signAndSend` is called.
    sent = yield* signAndSend(txParams, yield* requirePassword(password), { intent });
    yield* put(sendTransactionSuccess(schemas.ethTransaction(sent), intent, thunk));
    const stored = yield* select(getBlockchainNonce(ETHEREUM));
    // The stored nonce never goes back. After nonce 3 a stored 5 stays, as max(5, 4) = 5, while
    // after nonce 0 a stored 0 becomes 1.
    yield* put(updateData(ETHEREUM, { nonce: Math.max(stored, (txParams.nonce ?? 0) + 1) }));
  } catch (error) {
    console.warn(error);
    // The order of the cases matters, since a wrong password leaves `sent` undefined too. After
    // that, an undefined `sent` means that the sending itself failed, and `findCode` adds its
    // message only for a lost connection: spreading `false` adds nothing. Otherwise the
    // transaction had been sent, and a later step failed.
    if (messageOf(error) === WRONG_PASSWORD || nameOf(error) === 'InvalidPasswordError')
      yield* put(invalidPasswordError(undefined, thunk));
    else if (sent === undefined)
      yield* put(sendTransactionError({ general: GENERAL, ...findCode(error) }, thunk));
    else yield* put(sendTransactionError({ general: 'Internal error' }, thunk));
  }
}

function* calculate({
  payload,
  meta: { thunk },
}: ReturnType<typeof calculateMaxTransferable>): SagaGenerator<void> {
  const { senderBalance, sender, receiver, priority, gas, data } = payload;
  try {
    const transferable = yield* call(
      getMaxTransferable,
      senderBalance,
      sender,
      receiver,
      priority,
      gas,
      data,
      yield* select(getLeastGasPrice),
    );
    yield* put(calculateMaxTransferableSuccess(transferable, thunk));
  } catch (failure) {
    // The network would refuse this transaction whatever its amount: nothing went wrong on the way.
    const isInvalid = get(failure, 'status') === 400 && get(failure, 'data.error') === 'WEB3_ERROR';
    if (!isInvalid) console.error('Unable to calculate max transferable', failure);
    // Both kinds of failure end in the same outcome, which carries no reason; only the log tells
    // them apart.
    yield* put(calculateMaxTransferableError(thunk));
  }
}
