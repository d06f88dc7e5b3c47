/*
 * Prepares the payment for a token sale and, in a separate run, signs and sends it; the prepared
 * transaction comes back in the second request. Preparing settles the asset and the contract, asks
 * whether the owner may buy, and returns the parameters with the expected fee. Sending repeats the
 * checks that time can overturn, and signs only after they have passed. Where an offering id is at
 * hand, both runs go through `readAnew`, so that the current document decides.
 */
import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { isAuthorizedToParticipate } from '~/api/offerings';
import { ETHEREUM, etherAsset, getAssetId, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import { isSameAddress } from '~/lib/ethereumAddress';
import { fromWei, toWei } from '~/lib/ethereumUnits';
import { toInternalAddress } from '~/lib/etherNames';
import { normalize } from '~/lib/shownAmounts';
import type { TxParams } from '~/lib/txParams';
import { CONNECTION_ERROR, INSUFFICIENT_FUNDS, UNAUTHORIZED } from '~/wallet/errorCodes';
import { type PreparedTransaction, toErrorCode } from '~/wallet/ethereumAdapter';
import { calculateGasBuffer } from '~/wallet/gas';
import { purposeOfRequest } from '../outbox/etherNote';
import { getSpendable } from '../outbox/selectors';
import { unlessArrived } from '../payments/doubts';
import { prepareToSend } from '../payments/prepareToSend';
import { signAndSend } from '../payments/signAndSend';
import { requireContract } from '../remoteConfig/requireContract';
import { inTime } from '../shared/inTime';
import { outcomeOf } from '../shared/outcome';
import { requirePassword } from '../vault/requirePassword';
import { requireAddress } from '../wallets/requireAddress';
import {
  FETCH_OFFERING_FAILURE,
  type fetchOfferingFailure,
  fetchOfferingRequest,
  type fetchOfferingSuccess,
  LESS_OFFERED,
  type Promised,
  type prepareOfferingTransactionRequest,
  prepareOfferingTransactionSuccess,
  type sendOfferingTransactionRequest,
  sendOfferingTransactionSuccess,
} from './actions';
import { readTerms } from './terms';

type ReadingOutcome = ReturnType<typeof fetchOfferingSuccess | typeof fetchOfferingFailure>;

type Preparation = ReturnType<typeof prepareOfferingTransactionRequest>;

export const prepareOfferingTransaction = ({ payload }: Preparation) => inTime(() => prepare(payload));

function* prepare({ offeringId, value, ...given }: Preparation['payload']) {
  const { assetId, offeringAddress } = offeringId === undefined ? given : yield* readAnew(offeringId);
  yield* requireContract(offeringAddress);
  const owner = yield* requireAddress(ETHEREUM);
  const { authorized, authorizationToken } = yield* call(isAuthorizedToParticipate, owner, offeringAddress);
  if (!authorized) throw new Error(UNAUTHORIZED);
  // The amount goes through `toWei` and becomes the value of the transaction itself, which can
  // only be Ether.
  if (assetId !== etherAsset.id) throw new Error(`An offering cannot be paid with ${assetId}`);
  const purchase = { to: offeringAddress, value: toWei(value), data: authorizationToken };
  // The purpose holds the recipient, the amount and, when Ether is paid, just the first ten
  // characters of the data. A second try whose authorization differs after those is thus still
  // recognised as the same purchase.
  return yield* unlessArrived({ blockchain: ETHEREUM, purpose: purposeOfRequest(purchase) }, function* () {
    const prepared = yield* prepareToSend(purchase);
    // This uses the bare estimate, whereas `leaveRoomForFee` reckons with the buffered gas, so the
    // two fees can differ.
    const fees = toBigNumber(prepared.txParams.gasPrice).times(prepared.estimatedGas);
    return prepareOfferingTransactionSuccess(yield* leaveRoomForFee(prepared), fees);
  });
}

/** Where the balance does not cover both, the highest fee is taken out of what is paid. */
function* leaveRoomForFee({ txParams, estimatedGas }: PreparedTransaction): SagaGenerator<TxParams> {
  const value = toBigNumber(txParams.value);
  const gas = calculateGasBuffer(estimatedGas);
  const highestFee = toBigNumber(txParams.gasPrice).times(gas);
  const balance = yield* select(getSpendable(ETHEREUM, INTERNAL_ETHER_ADDRESS));
  // Parameters that fit are returned untouched, with the gas limit they came with.
  if (value.plus(highestFee).lte(balance)) return txParams;
  // As if the user had typed it: what is cut off is worth nothing.
  const left = toBigNumber(toWei(normalize(fromWei(value.minus(highestFee).toFixed()))));
  // With a value of 100, a highest fee of 10 and a balance of 105, 110 is too much, so 90 is paid:
  // the whole fee comes off, not just the missing 5. A value of 106 fails here, as only the fee
  // may be missing, and so does one that the fee uses up.
  if (value.gt(balance) || !left.gt(0)) throw new Error(INSUFFICIENT_FUNDS);
  // The gas limit has to be the one that the subtraction used, or the fee could exceed what was
  // set aside for it.
  return { ...txParams, value: left, gas };
}

export function* sendOfferingTransaction({ payload }: ReturnType<typeof sendOfferingTransactionRequest>) {
  const { transaction, password, promised } = payload;
  const passwordKey = yield* requirePassword(password);
  yield* requireContract(transaction.to);
  // Both checks finish before `signAndSend` starts, so an error from either means that nothing was
  // signed.
  yield* inTime(function* () {
    if (promised) yield* requirePromised(promised, transaction.to);
    yield* requireAcceptance(transaction);
  });
  yield* signAndSend(transaction, passwordKey);
  return sendOfferingTransactionSuccess();
}

/** What an offering says by now. Who waits for a purchase must not pay by an old document. */
function* readAnew(offeringId: string) {
  // This is the ordinary request, so a successful reading also renews the offering in the store.
  const outcome = yield* outcomeOf<ReadingOutcome>(fetchOfferingRequest(offeringId));
  if (outcome.type === FETCH_OFFERING_FAILURE) throw new Error(CONNECTION_ERROR);
  const terms = readTerms(outcome.payload.offering);
  if (!terms) throw new Error(`The offering "${offeringId}" has gone.`);
  const { rate, offeringAddress, assetAddress } = terms.offeringQuotes;
  // The document's word for Ether is translated first; otherwise the id would not match
  // `etherAsset.id` in `prepare`.
  return { rate, offeringAddress, assetId: getAssetId(ETHEREUM, toInternalAddress(assetAddress)) };
}

function* requirePromised({ offeringId, rate }: Promised, contract = ''): SagaGenerator<void> {
  const now = yield* readAnew(offeringId);
  // The rate is a price, so a lower one gives more tokens: after a promise of "0.002", "0.0015"
  // passes and "0.0025" fails. Another contract fails at any price.
  const isKept = isSameAddress(now.offeringAddress, contract) && toBigNumber(now.rate).lte(rate);
  if (!isKept) throw new Error(LESS_OFFERED);
}

/** The sale may have ended since the review. What its contract refuses costs the fee all the same. */
function* requireAcceptance({ from, to, value, data, gas }: TxParams): SagaGenerator<void> {
  try {
    // Estimating runs the call against the present state without sending it, so a refusal shows
    // before a fee is due. The estimate itself is not needed.
    yield* call(ethNetwork.estimateGas, { from, to, value, data, gas });
  } catch (error) {
    throw toErrorCode(error);
  }
}
