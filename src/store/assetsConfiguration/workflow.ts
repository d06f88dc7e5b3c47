/*
 * Starts a watcher on UPDATE_AUTH_SUCCESS that follows the hosted collection and turns its
 * documents into one update action, which the reducer checks and stores.
 */
import type { SagaGenerator } from 'typed-redux-saga';
import { documentsOf, follow } from '../shared/follow';
import type { Services } from '../shared/services';
import { takeLatest } from '../shared/supervisor';
import { UPDATE_AUTH_SUCCESS } from '../user/actions';
import { updatedAssetsConfiguration } from './actions';

/** Mirrors the hosted configuration of single assets for whoever is signed in. */
export default function* assetsConfiguration({ hostedBackend }: Services): SagaGenerator<void> {
  yield* takeLatest(UPDATE_AUTH_SUCCESS, function* startAssetsWatcher() {
    try {
      yield* follow(hostedBackend.collection('assetsConfiguration'), (assets) =>
        updatedAssetsConfiguration(Object.fromEntries(documentsOf(assets))),
      );
    } catch (error) {
      // The error ends this watcher but goes no further. Following begins again with the next
      // UPDATE_AUTH_SUCCESS, and until then the store keeps what it had.
      console.warn('Assets watcher error', error);
    }
  });
}
