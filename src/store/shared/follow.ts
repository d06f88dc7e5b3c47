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
export function* follow<Snapshot>(
  source: SnapshotSource<Snapshot>,
  update: (snapshot: Snapshot) => Action,
): SagaGenerator<never> {
  const channel = yield* call(createSnapshotChannel<Snapshot>, source);
  const dispatchUpdate = supervised(function* (snapshot: Snapshot) {
    yield* put(update(snapshot));
  });
  try {
    while (true) yield* dispatchUpdate((yield* take(channel)) as Snapshot);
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
