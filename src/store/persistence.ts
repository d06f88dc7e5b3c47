import type { StoreEnhancer } from 'redux';
import { isPlainRecord } from '~/lib/equality';
import { nameOf } from '~/lib/namedError';
import { get } from '~/lib/path';
import { type JsonStorage, storage } from '~/native/storage';
import type { StoredState } from './core/actions';
import { applyMigrations } from './migrations/registry';
import { report } from './shared/supervisor';
import { hasNews, toSnapshot, withoutHistories } from './snapshot';
import { createStateWriter } from './stateText';
import { deserializeTransform } from './transforms';

export const STORAGE_KEY = 'store-persistance';

/** Milliseconds between two looks at what has changed. */
const INTERVAL = 2000;

/** Keeps the state between two runs, as one snapshot of all slices. */
export function persistenceFactory(device: JsonStorage) {
  let keys: readonly string[] = [];
  /** The state of the latest snapshot. A change is known by the identity of its slices. */
  let latest: StoredState = {};
  let isWriting = true;
  let hasFailed = false;
  /** What the device does not give now it may give next time, so nothing is written over it. */
  let mustNotWrite = false;

  const write = createStateWriter();
  /** The state that is being written, or was last. */
  let newest: StoredState | undefined;
  let writing: Promise<void> | undefined;
  let onFirstFailure: (() => void) | undefined;

  async function writeChanges(state: StoredState): Promise<void> {
    if (!isWriting || mustNotWrite || !get(state, 'support.ready')) return;
    if (keys.some((key) => hasNews(key, state[key], latest[key]))) {
      latest = state;
      forceUpdate(state);
    }
    await writing;
  }

  function forceUpdate(state: StoredState): Promise<void> {
    newest = state;
    writing = writeState(state).catch((error) => {
      console.error('The state was not written', error);
      onFirstFailure?.();
      onFirstFailure = undefined;
    });
    return writing;
  }

  async function writeState(state: StoredState): Promise<void> {
    try {
      await writeSlices(state, keys);
    } catch (error) {
      console.warn('The state is stored without what the next unlock reads anew', error);
      await writeSlices(state, withoutHistories(keys));
    }
  }

  async function writeSlices(state: StoredState, some: readonly string[]): Promise<void> {
    const text = await write(toSnapshot(state, some));
    if (!isWriting) return;
    // The first text of many payments takes its time. A later state needs only what has changed, and is stored instead.
    await (state === newest ? device.setText(STORAGE_KEY, text) : writing);
  }

  async function init(): Promise<StoredState> {
    const stored = deserializeTransform(await device.getItem(STORAGE_KEY));
    return isPlainRecord(stored) ? stored : {};
  }

  /** A damaged snapshot is one that the device gives and nobody understands. */
  async function find(): Promise<{ state: StoredState } | { error: unknown; isDamaged: boolean }> {
    let isGiven = false;
    try {
      const stored = await init();
      isGiven = true;
      return { state: applyMigrations(stored) };
    } catch (error) {
      return { error, isDamaged: isGiven || nameOf(error) === 'SyntaxError' };
    }
  }

  /** Tells whether the snapshot is out of the way. Without a copy of it nothing may take its place. */
  async function setAside(): Promise<boolean> {
    try {
      await device.keepItem(STORAGE_KEY);
    } catch (error) {
      report(error);
      return false;
    }
    await device.removeItem(STORAGE_KEY).catch(console.warn);
    return true;
  }

  return {
    /** Writes the slices under these keys when one of them has changed, from the first page on. */
    storePersistance:
      (stateKeys: readonly string[]): StoreEnhancer =>
      (createNext) =>
      (...values) => {
        keys = stateKeys;
        const store = createNext(...values);
        store.subscribe(throttle(() => writeChanges(store.getState() as StoredState)));
        return store;
      },

    /** The snapshot as it was written; an empty one when there is none. */
    init,

    /** The snapshot in today's shape; an empty one also when it cannot be read, which `hasFailed` then tells. */
    async load(): Promise<StoredState> {
      const found = await find();
      if ('state' in found) return found.state;
      report(found.error);
      hasFailed = true;
      mustNotWrite = !(found.isDamaged && (await setAside()));
      return applyMigrations({});
    },

    hasFailed: (): boolean => hasFailed,

    /** Tries again what failed at the start, and tells whether the next start will be able to read what it finds. */
    async recover(): Promise<boolean> {
      const found = await find();
      return 'state' in found || (found.isDamaged && setAside());
    },

    /**
     * Writes what has changed without waiting for the next look: for what must be known should the application end now.
     * Resolves when the state is stored, or the device has refused it.
     */
    writeChanges,

    /** Writes at once, changed or not. A failure is told to the console only. */
    forceUpdate,

    /** Tells, once a run, that the state is no longer stored, not even without the histories. */
    whenFull(tell: () => void): void {
      onFirstFailure = tell;
    },

    /**
     * Stops writing: nothing brings back what is being deleted, or lies over what another window has stored. Settles once no
     * write is under way.
     */
    async close(): Promise<void> {
      isWriting = false;
      await writing;
      await device.settled(STORAGE_KEY);
    },

    isClosed: (): boolean => !isWriting,

    open(): void {
      isWriting = true;
      latest = {};
    },
  };
}

export const persistence = persistenceFactory(storage);

/** Runs the work at the first call, then at most once in each interval. The last call always leads to a run. */
function throttle(work: () => void): () => void {
  let isWaiting = false;
  let isAsked = false;
  const run = () => {
    isAsked = false;
    isWaiting = true;
    setTimeout(() => {
      isWaiting = false;
      if (isAsked) run();
    }, INTERVAL);
    work();
  };
  return () => {
    if (isWaiting) isAsked = true;
    else run();
  };
}
