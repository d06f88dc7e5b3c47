import { call, put, race, type SagaGenerator, take } from 'typed-redux-saga';
import { getAssetsRequest } from '../assets/actions';
import { documentsOf, follow } from '../shared/follow';
import type { Services } from '../shared/services';
import { takeLatest } from '../shared/supervisor';
import { INIT_WALLET_SUCCESS, PAUSE_WALLET, RESET_WALLET, RESUME_WALLET_SUCCESS } from '../wallets/actions';
import { updatedPairs } from './actions';

/** Keeps the pairs as they are published while the wallet is in use. */
export default function* tokenSwap({ hostedBackend }: Services): SagaGenerator<void> {
  yield* takeLatest([INIT_WALLET_SUCCESS, RESUME_WALLET_SUCCESS], function* startPairsWatcher() {
    yield* put(getAssetsRequest());
    try {
      yield* race({
        following: call(() =>
          follow(hostedBackend.collection('swapPairs'), (documents) =>
            updatedPairs(documentsOf(documents).map(([, fields]) => fields)),
          ),
        ),
        stopped: take([PAUSE_WALLET, RESET_WALLET]),
      });
    } catch (error) {
      console.warn('Token Swap: pairs listener error', error);
    }
  });
}
