/*
 * Runs two jobs side by side. One follows the hosted collection after authentication and passes
 * its documents to the reducer as one object, keyed by document. The other requests loans at each
 * block between a start and a stop action.
 */
import { call, fork, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { getLoansRequest } from '../assets/actions';
import { getLoanAssetsPresence } from '../assets/selectors';
import { documentsOf, follow } from '../shared/follow';
import type { Services } from '../shared/services';
import { supervised, takeLatest } from '../shared/supervisor';
import { UPDATE_AUTH_SUCCESS } from '../user/actions';
import { NEW_BLOCK } from '../wallets/actions';
import { START_LOANS_UPDATER, STOP_LOANS_UPDATER, updatedDefiExchange } from './actions';

export default function* defiExchange({ hostedBackend }: Services): SagaGenerator<void> {
  yield* fork(supervised(loansUpdater));
  yield* takeLatest(UPDATE_AUTH_SUCCESS, function* startDefiIntegrationsWatcher() {
    try {
      yield* follow(hostedBackend.collection('defiExchange'), (documents) =>
        updatedDefiExchange(Object.fromEntries(documentsOf(documents))),
      );
    } catch (error) {
      console.error('DeFi Exchange watcher error ', error);
    }
  });
}

function* loansUpdater(): SagaGenerator<never> {
  while (true) {
    yield* take(START_LOANS_UPDATER);
    // Whichever side finishes first cancels the other. A second start goes unheard while the race
    // runs, so two fetchers never overlap, and a fetcher that fails brings the loop back to
    // waiting for a start.
    yield* race({ fetching: call(startLoansFetcher), stopped: take(STOP_LOANS_UPDATER) });
  }
}

/** Asks at each block for what the wallet's own refresh leaves out: the services of which the user holds nothing. */
function* startLoansFetcher(): SagaGenerator<void> {
  try {
    while (true) {
      const held = yield* select(getLoanAssetsPresence);
      const wanted = {
        isCompoundPresent: !held.isCompoundPresent,
        isFulcrumPresent: !held.isFulcrumPresent,
        isChaiPresent: !held.isChaiPresent,
      };
      // If the user holds Compound alone, the other two are requested; if all three, nothing is,
      // but the loop still waits for the next block and looks again.
      if (Object.values(wanted).some(Boolean)) yield* put(getLoansRequest(wanted));
      yield* take(NEW_BLOCK);
    }
  } catch (error) {
    console.error('Loans watcher error ', error);
  }
}
