/*
 * Follows the hosted collection of loans and turns its documents, keyed by id, into update actions
 * for the store.
 */
import type { SagaGenerator } from 'typed-redux-saga';
import { documentsOf, follow } from '../shared/follow';
import type { Services } from '../shared/services';
import { takeLatest } from '../shared/supervisor';
import { INIT_WALLET_SUCCESS } from '../wallets/actions';
import { updateLoans } from './actions';

/** Learns from each unlock on which tokens stand for money lent. */
export default function* loans({ hostedBackend }: Services): SagaGenerator<void> {
  yield* takeLatest(INIT_WALLET_SUCCESS, function* fetchLoansAssets() {
    try {
      yield* follow(hostedBackend.collection('loans'), (services) =>
        updateLoans(Object.fromEntries(documentsOf(services))),
      );
    } catch (error) {
      // Ends this round only: the lists in the store stay, and the next INIT_WALLET_SUCCESS starts
      // following again.
      console.warn('Loans watcher error', error);
    }
  });
}
