import { buffers, type EventChannel, eventChannel } from 'redux-saga';

/** What a hosted collection or document offers: its live snapshots, until the returned function is called. */
export type SnapshotSource<Snapshot> = {
  onSnapshot(next: (snapshot: Snapshot) => void): () => void;
};

/**
 * A channel over the live snapshots of the hosted store, each passed through `reduceSnapshot`. Of the snapshots that
 * arrive while nobody waits, the newest is kept; closing the channel ends the subscription.
 */
export const createSnapshotChannel = <
  Snapshot,
  Value extends NonNullable<unknown> = Snapshot & NonNullable<unknown>,
>(
  ref: SnapshotSource<Snapshot>,
  reduceSnapshot: (snapshot: Snapshot) => Value = (snapshot) => snapshot as unknown as Value,
): EventChannel<Value> =>
  eventChannel((emit) => ref.onSnapshot((snapshot) => emit(reduceSnapshot(snapshot))), buffers.sliding(1));
