/*
 * Ties each offering request to its work and to the failure that answers it. Reading happens here,
 * against the hosted documents, while preparing and sending are left to the purchase sagas, which
 * in turn request readings from here.
 */
import type { SagaGenerator } from 'typed-redux-saga';
import { messageOf } from '~/lib/namedError';
import { answer, answerAll, answerAlone } from '../shared/answer';
import type { Services } from '../shared/services';
import { takeEvery, takeLatest } from '../shared/supervisor';
import {
  FETCH_OFFERING_REQUEST,
  fetchOfferingFailure,
  type fetchOfferingRequest,
  fetchOfferingSuccess,
  type Offering,
  PREPARE_OFFERING_TRANSACTION_REQUEST,
  prepareOfferingTransactionFailure,
  SEND_OFFERING_TRANSACTION_REQUEST,
  sendOfferingTransactionFailure,
} from './actions';
import { prepareOfferingTransaction, sendOfferingTransaction } from './purchase';

/** Reads token sales, and buys in them. */
export default function* offerings({ hostedBackend }: Services): SagaGenerator<void> {
  async function fetchOffering({ payload: { id } }: ReturnType<typeof fetchOfferingRequest>) {
    try {
      // A longer path would lead to a document of another collection.
      if (id === '' || id.includes('/')) throw new Error(`"${id}" is no id of an offering`);
      const document = await hostedBackend.document(`offerings/${id}`).get();
      // A missing document has undefined data and still counts as a success. That lets a purchase
      // tell an offering that has gone from a connection that failed.
      return fetchOfferingSuccess(id, document.data() as Offering | undefined);
    } catch (error) {
      console.error(`Unable to fetch ${id} offering`, error);
      throw messageOf(error);
    }
  }

  yield* takeEvery(FETCH_OFFERING_REQUEST, answer(fetchOfferingFailure, fetchOffering));
  // A newer preparation replaces the one still running, whereas a payment being sent must not be
  // cancelled by a later request, hence `takeEvery` below.
  yield* takeLatest(
    PREPARE_OFFERING_TRANSACTION_REQUEST,
    answerAll(prepareOfferingTransactionFailure, prepareOfferingTransaction),
  );
  yield* takeEvery(
    SEND_OFFERING_TRANSACTION_REQUEST,
    answerAlone(sendOfferingTransactionFailure, sendOfferingTransaction),
  );
}
