/*
 * Answers the three requests of the Ether payment actions: filling in a transaction, signing and
 * sending it, and working out the largest amount that can be sent. Each request is handled by its
 * own generator, which catches what fails on the way and turns it into an outcome action. The
 * `thunk` from the request's meta goes along as the last argument of each outcome. Preparing and
 * sending are separate requests, so the sender has to pass on the `txParams` that preparing gave,
 * nonce included.
 */
import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { schemas } from '~/api/ethereum/schemas';
import { ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import { messageOf, nameOf } from '~/lib/namedError';
import { get } from '~/lib/path';
import { createTxParams, type TxParams } from '~/lib/txParams';
import { getAdapters } from '~/wallet/adapters';
import { CONNECTION_ERROR } from '~/wallet/errorCodes';
import type { SentTransaction } from '~/wallet/ethereumTransaction';
import { prepareGasParams } from '~/wallet/gas';
import { vault } from '~/wallet/vault';
import type { Place } from '../outbox/places';
import { getLeastGasPrice, getSpendable } from '../outbox/selectors';
import { inTime, PATIENCE } from '../shared/inTime';
import { takeEvery } from '../shared/supervisor';
import { updateData } from '../wallets/actions';
import { getBlockchainNonce } from '../wallets/selectors';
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
} from './actions';
import { findPlace } from './findPlace';
import { getMaxTransferable } from './maxTransferable';
import { sendPayment } from './signAndSend';

export default function* etherPayments(): SagaGenerator<void> {
  yield* takeEvery(prepareTransaction.type, prepare);
  yield* takeEvery(sendTransaction.type, send);
  yield* takeEvery(calculateMaxTransferable.type, calculate);
}

function* prepare({ payload, meta: { thunk } }: ReturnType<typeof prepareTransaction>): SagaGenerator<void> {
  try {
    const { txParams, estimatedGas } = yield* inTime(PATIENCE, () => fillIn(payload.metaTxParams));
    yield* put(prepareTransactionSuccess(txParams, estimatedGas, thunk));
  } catch (error) {
    const name = nameOf(error);
    // A broken connection shows either in the error's name or in its message, so both are checked.
    // This outcome and the gas limit one are expected and are not logged; whatever else fails is.
    if (name === 'EthapiServerConnectionError' || messageOf(error) === CONNECTION_ERROR)
      yield* put(connectionError(thunk));
    else if (name === 'EthapiGasLimitExceededError') yield* put(insufficientEstimatedGasError(thunk));
    else {
      console.error(error);
      yield* put(prepareTransactionError(error, thunk));
    }
  }
}

/** What the request leaves open: the gas, its price and the nonce. */
function* fillIn(metaTxParams: TxParams) {
  const request = createTxParams(metaTxParams);
  const estimate = yield* call(ethNetwork.estimateGas, request);
  // A nonce that came with the request is kept, and then there is no least gas price to respect.
  // Otherwise `findPlace` gives both.
  const { nonce, leastGasPrice }: Place = request.nonce ? { nonce: request.nonce } : yield* findPlace();
  const balance = toBigNumber(yield* select(getSpendable(ETHEREUM, INTERNAL_ETHER_ADDRESS)));
  // `priority` only serves to choose the gas price, so it is taken out here and does not reach the
  // transaction that gets signed.
  const { priority: _, ...txParams } = prepareGasParams(request, estimate, balance, leastGasPrice);
  return { txParams: { ...txParams, nonce }, estimatedGas: estimate.gas };
}

/**
 * This text stays even when the network does not answer: `findCode` then adds `message` beside it,
 * and otherwise gives false, which spreads to nothing.
 */
const GENERAL = 'Error in sending transaction to the server';

/** Tells a refusal from a network that does not answer. */
const findCode = (error: unknown) => messageOf(error) === CONNECTION_ERROR && { message: CONNECTION_ERROR };

function* send({ payload, meta: { thunk } }: ReturnType<typeof sendTransaction>): SagaGenerator<void> {
  const { txParams, password, intent } = payload;
  // These two record how far the attempt got, and the catch block reads them. Signing is kept
  // apart from `sendPayment` for this reason: an error before `rawTransaction` is set counts as a
  // wrong password.
  let rawTransaction: string | undefined;
  let sent: SentTransaction | undefined;
  try {
    const passwordKey = yield* call(() => vault.password2key(password));
    rawTransaction = getAdapters(ETHEREUM).signTransaction(passwordKey, txParams);
    // This can be an earlier payment that arrived after all, and its hash and nonce then differ
    // from those of what was just signed.
    sent = yield* sendPayment(rawTransaction, txParams, { intent });
    yield* put(sendTransactionSuccess(schemas.ethTransaction(sent), intent, thunk));
    const stored = yield* select(getBlockchainNonce(ETHEREUM));
    // The stored nonce never goes down: with 7 stored, sending nonce 5 leaves 7, while sending
    // nonce 7 stores 8.
    yield* put(updateData(ETHEREUM, { nonce: Math.max(stored, (txParams.nonce ?? 0) + 1) }));
  } catch (error) {
    console.warn(error);
    // The order matters: `sent` is also undefined when signing failed, so `rawTransaction` must be
    // tested first. In the last case the payment was already sent and only the work after it
    // failed.
    if (rawTransaction === undefined) yield* put(invalidPasswordError(undefined, thunk));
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
    // A refusal is only kept out of the log. The request still ends with the error outcome, so
    // that whoever waits for it gets an answer.
    if (!isInvalid) console.error('Unable to calculate max transferable', failure);
    yield* put(calculateMaxTransferableError(thunk));
  }
}
