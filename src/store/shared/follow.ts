import { call, put, type SagaGenerator, take } from 'typed-redux-saga';
import type { CollectionSnapshot } from '~/api/hosted/face';
import type { Action } from './actions';
import { createSnapshotChannel, type SnapshotSource } from './snapshotChannel';
import { supervised } from './supervisor';

/**
 * Follows a hosted collection or document: dispatches what `update` makes of each snapshot, until it is cancelled. Of
 * the snapshots that arrive while one is dispatched only the newest counts; one that cannot be read is reported.
 *
 * @example
 * yield* takeLatest(UPDATE_AUTH_SUCCESS, () =>
 *   follow(hostedBackend.collection('loans'), (loans) => updateLoans(Object.fromEntries(documentsOf(loans)))),
 * );
 */
export const follow = <Snapshot>(
  source: SnapshotSource<Snapshot>,
  update: (snapshot: Snapshot) => Action,
): SagaGenerator<never> =>
  handleSnapshots(source, function* (snapshot) {
    yield* put(update(snapshot));
  });

/** The same for a snapshot that leads to more than one action, or to none. */
export function* handleSnapshots<Snapshot>(
  source: SnapshotSource<Snapshot>,
  handle: (snapshot: Snapshot) => SagaGenerator<void>,
): SagaGenerator<never> {
  const channel = yield* call(createSnapshotChannel<Snapshot>, source);
  const handleNext = supervised(handle);
  try {
    while (true) yield* handleNext((yield* take(channel)) as Snapshot);
  } finally {
    channel.close();
  }
}

/** The documents of a snapshot that have fields, as pairs of id and fields, in the order of the collection. */
export const documentsOf = <Fields = Record<string, unknown>>({
  docs,
}: CollectionSnapshot): readonly (readonly [id: string, fields: Fields])[] =>
  docs.flatMap((document) => {
    const fields = document.data();
    return fields ? [[document.id, fields as Fields] as const] : [];
  });
