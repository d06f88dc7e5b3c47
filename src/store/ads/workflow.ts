/*
 * Feeds the store from the hosted `ads` collection: a sign-in starts the subscription, and a
 * snapshot becomes an action with the banners that could be read.
 */
import type { SagaGenerator } from 'typed-redux-saga';
import type { CollectionSnapshot } from '~/api/hosted/face';
import { type Banner, readBanner } from '../remoteContent/gate';
import { documentsOf, follow } from '../shared/follow';
import type { Services } from '../shared/services';
import { takeLatest } from '../shared/supervisor';
import { UPDATE_AUTH_SUCCESS } from '../user/actions';
import { updatedBanners } from './actions';

/** Keeps the banners as they are published, from each sign-in on. */
export default function* ads({ hostedBackend }: Services): SagaGenerator<void> {
  yield* takeLatest(UPDATE_AUTH_SUCCESS, function* () {
    // Caught in here, a failure ends just this run, and the next sign-in can start another.
    try {
      yield* follow(hostedBackend.collection('ads'), (snapshot) => updatedBanners(parseSnapshot(snapshot)));
    } catch (error) {
      console.warn('Banners watcher error', error);
    }
  });
}

/**
 * `id` comes last, so the document's own id beats a field of that name.
 */
const parseSnapshot = (snapshot: CollectionSnapshot): Banner[] =>
  documentsOf(snapshot).flatMap(([id, fields]) => readBanner({ ...fields, id }) ?? []);
