import { call, type SagaGenerator } from 'typed-redux-saga';
import { isAuthorizedToParticipate } from '~/api/offerings';
import { ETHEREUM, etherAsset } from '~/lib/asset';
import { toWei } from '~/lib/ethereumUnits';
import { messageOf } from '~/lib/namedError';
import { UNAUTHORIZED } from '~/wallet/errorCodes';
import { prepareAffordable } from '../etherPayments/prepareAffordable';
import { signAndSend } from '../etherPayments/signAndSend';
import { answer, answerAll, answerAlone } from '../shared/answer';
import type { Services } from '../shared/services';
import { takeEvery, takeLatest } from '../shared/supervisor';
import { requirePassword } from '../vault/requirePassword';
import { requireAddress } from '../wallets/requireAddress';
import {
  FETCH_OFFERING_REQUEST,
  fetchOfferingFailure,
  type fetchOfferingRequest,
  fetchOfferingSuccess,
  type Offering,
  PREPARE_OFFERING_TRANSACTION_REQUEST,
  prepareOfferingTransactionFailure,
  type prepareOfferingTransactionRequest,
  prepareOfferingTransactionSuccess,
  SEND_OFFERING_TRANSACTION_REQUEST,
  sendOfferingTransactionFailure,
  type sendOfferingTransactionRequest,
  sendOfferingTransactionSuccess,
} from './actions';

/** Reads token sales, and buys in them. */
export default function* offerings({ hostedBackend }: Services): SagaGenerator<void> {
  async function fetchOffering({ payload: { id } }: ReturnType<typeof fetchOfferingRequest>) {
    try {
      // A longer path would lead to a document of another collection.
      if (id === '' || id.includes('/')) throw new Error(`"${id}" is no id of an offering`);
      const document = await hostedBackend.document(`offerings/${id}`).get();
      return fetchOfferingSuccess(id, document.data() as Offering | undefined);
    } catch (error) {
      console.error(`Unable to fetch ${id} offering`, error);
      throw messageOf(error);
    }
  }

  yield* takeEvery(FETCH_OFFERING_REQUEST, answer(fetchOfferingFailure, fetchOffering));
  yield* takeLatest(
    PREPARE_OFFERING_TRANSACTION_REQUEST,
    answerAll(prepareOfferingTransactionFailure, prepareOfferingTransaction),
  );
  yield* takeEvery(
    SEND_OFFERING_TRANSACTION_REQUEST,
    answerAlone(sendOfferingTransactionFailure, sendOfferingTransaction),
  );
}

function* prepareOfferingTransaction({ payload }: ReturnType<typeof prepareOfferingTransactionRequest>) {
  const { assetId, offeringAddress, value } = payload;
  const owner = yield* requireAddress(ETHEREUM);
  const { authorized, authorizationToken } = yield* call(isAuthorizedToParticipate, owner, offeringAddress);
  if (!authorized) throw new Error(UNAUTHORIZED);
  if (assetId !== etherAsset.id) throw new Error(`An offering cannot be paid with ${assetId}`);
  const { txParams, fees } = yield* prepareAffordable({
    to: offeringAddress,
    value: toWei(value),
    data: authorizationToken,
  });
  return prepareOfferingTransactionSuccess(txParams, fees);
}

function* sendOfferingTransaction({ payload }: ReturnType<typeof sendOfferingTransactionRequest>) {
  const { transaction, password } = payload;
  yield* requirePassword(password);
  yield* signAndSend(transaction, password);
  return sendOfferingTransactionSuccess();
}
