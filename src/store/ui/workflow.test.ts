/*
 * Starts the whole store on an imitated device and checks from outside which page comes first,
 * when the wallet locks, and how errors, resets and deletions end. Every test goes through
 * `start`, which fills the storage, makes chosen reads fail and waits until the store is ready.
 * The tests then dispatch actions and look at the page stack, the storage and the `reload` mock,
 * whose calls stand for the end of the run.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { inBrowser, onPhone } from '../../../sandbox/devices/inNode';
import { leaveUnlock } from '../navigator/actions';
import type { Action } from '../shared/actions';
import { exitApplication, genericError, pauseDevice, resetApplication, resumeDevice } from './actions';

const SNAPSHOT = 'store-persistance';
const DENIED = new Error('The device is busy');
/**
 * Shared by all tests through the `window` stub, so its calls are cleared after each test;
 * otherwise the counts would add up.
 */
const reload = vi.fn();
/**
 * Filled once in `beforeAll`. The tables below are built before that, so their rows cannot use it
 * directly.
 */
let keyStore: string;

beforeAll(async () => {
  const { KeyStore } = await import('~/wallet/keyStore');
  keyStore = (await KeyStore.createVault({ password: 'p', hdPathString: "m/44'/60'/0" })).serialize();
});
beforeEach(() => {
  vi.stubGlobal('window', Object.assign(new EventTarget(), { location: { reload } }));
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  inBrowser();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  reload.mockReset();
});

type Stored = { readonly vault?: string; readonly [SNAPSHOT]?: object };

/** A start of the application on a device that holds these values, and does not give those of `denied`. */
async function start(stored: Stored = {}, denied: readonly (keyof Stored)[] = []) {
  // Modules keep their state between tests. After the reset, storage and store must be imported
  // dynamically, storage first, so that the spies sit on the same instance the store then uses.
  vi.resetModules();
  const { storage } = await import('~/native/storage');
  for (const [key, value] of Object.entries(stored))
    await storage.setText(key, value && JSON.stringify(value));
  // Both ways of reading are covered, since a denied key must fail whichever one is used. The
  // original function is taken before the spy replaces it, and `recover` puts it back.
  const reads = (['getItem', 'getText'] as const).map((name) => {
    const read = storage[name] as (key: string) => Promise<string>;
    const mock = vi.spyOn(storage, name);
    mock.mockImplementation((key: string) =>
      denied.includes(key as keyof Stored) ? Promise.reject(DENIED) : read(key),
    );
    return () => mock.mockImplementation(read);
  });
  const { configureStore } = await import('../configure');
  const store = configureStore();
  await vi.waitFor(() => expect(store.getState().support.ready).toBe(true));
  return {
    storage,
    dispatch: store.dispatch as (action: Action) => unknown,
    getState: store.getState,
    pages: () => store.getState().navigator.pageStack.map(({ name }) => name),
    /** What the device did not give before, it gives now. */
    recover: () => reads.map((recover) => recover()),
  };
}

// A row holds its name, the stored values, the keys whose reads fail, and the expected pages from
// the bottom of the stack to the top. Only trouble with the key store costs the unlock page: when
// just the state cannot be read, UNLOCK_WALLET stays, under the error.
test.each<[string, Stored, (keyof Stored)[], string[]]>([
  ['a new device', {}, [], ['CREATE_OR_RESTORE']],
  ['a wallet', { vault: 'ours' }, [], ['UNLOCK_WALLET']],
  ['a damaged key store', { vault: 'half a te' }, [], ['CREATE_OR_RESTORE', 'STORAGE_ERROR']],
  ['an empty key store', { vault: '' }, [], ['CREATE_OR_RESTORE', 'STORAGE_ERROR']],
  ['a key store that is not given', { vault: 'ours' }, ['vault'], ['CREATE_OR_RESTORE', 'STORAGE_ERROR']],
  ['a state that is not given', { vault: 'ours' }, [SNAPSHOT], ['UNLOCK_WALLET', 'STORAGE_ERROR']],
])('%s decides the first page', async (_, stored, denied, expected) => {
  // 'ours' is a placeholder for the real key store, which does not exist yet when the rows are
  // built.
  const vault = stored.vault === 'ours' ? keyStore : stored.vault;
  const { pages } = await start(vault === undefined ? {} : { vault }, denied);
  expect(pages()).toEqual(expected);
});

// The history is stored as an object where the state holds a list. Only that field is given up: it
// starts again with the running version, while `instanceId` survives.
test('a stored field of another kind does not keep the application from starting', async () => {
  const support = { instanceId: 'ours', appVersionHistory: { 0: '2.9.0' } };
  const { pages, getState } = await start({ vault: keyStore, [SNAPSHOT]: { support } });
  expect(pages()).toEqual(['UNLOCK_WALLET']);
  expect(getState().support).toMatchObject({ instanceId: 'ours', appVersionHistory: [{ version: '2.9.1' }] });
});

test('a rooted phone warns over the unlock page, and a long pause asks for no second password', async () => {
  await onPhone({ rooted: true });
  const { dispatch, pages, getState } = await start({ vault: keyStore });
  expect(pages()).toEqual(['UNLOCK_WALLET', 'ROOTED_DEVICE']);
  // A pause of 91 would lock an open wallet. Here the unlock page is already in the stack, below
  // the warning, so no second one is added.
  dispatch(pauseDevice(1000));
  dispatch(resumeDevice(1091));
  expect(pages()).toEqual(['UNLOCK_WALLET', 'ROOTED_DEVICE']);
  expect(getState().ui.shared.isDeviceRooted).toBe(true);
});

test('the wallet locks after a long pause, also when the stored state was lost', async () => {
  const { dispatch, pages } = await start({ vault: keyStore });
  // Each round first puts CARD alone on the stack, so the result does not depend on the round
  // before.
  const away = (paused: number, resumed: number) => {
    dispatch(leaveUnlock([{ name: 'CARD' }]));
    dispatch(pauseDevice(paused));
    dispatch(resumeDevice(resumed));
    return pages();
  };
  // The limit is inclusive: 1090 - 1000 = 90 leaves the wallet open, and 91 locks it. A resume
  // that lies before its pause, as after a change of the clock, locks too.
  expect(away(1000, 1090)).toEqual(['CARD']);
  expect(away(1000, 1091)).toEqual(['CARD', 'UNLOCK_WALLET']);
  expect(away(1000, 999)).toEqual(['CARD', 'UNLOCK_WALLET']);
  // A wallet reset locks without any pause. The first one finds an unlock page in place and adds
  // nothing; the second, after a short pause that left CARD alone, puts one on top.
  dispatch({ type: 'WALLETS/RESET_WALLET' });
  expect(pages()).toEqual(['CARD', 'UNLOCK_WALLET']);
  expect(away(1000, 1001)).toEqual(['CARD']);
  dispatch({ type: 'WALLETS/RESET_WALLET' });
  expect(pages()).toEqual(['CARD', 'UNLOCK_WALLET']);
});

test('what nobody handled shows the error page, whose button ends the application once', async () => {
  const { dispatch, pages } = await start();
  dispatch({ type: 'ANY', unhandledError: new Error('oops') } as Action);
  // The error above has already led to the error page, so this one must not change the stack
  // again.
  dispatch(genericError());
  expect(pages()).toEqual(['GENERIC_ERROR']);
  dispatch(exitApplication());
  // The workflow waits for an exit only once, so the second request finds nobody listening.
  dispatch(exitApplication());
  expect(reload).toHaveBeenCalledOnce();
});

test('a reset writes the fresh state at once and keeps the key store', async () => {
  const { dispatch, storage } = await start({
    vault: keyStore,
    [SNAPSHOT]: { ui: { shared: { onboardingComplete: true } }, vault: { initialized: true } },
  });
  dispatch(resetApplication());
  // The reload comes last, so the storage can be read right after it: the onboarding flag is back
  // at its start value, while the mark of an existing vault stays.
  await vi.waitFor(() => expect(reload).toHaveBeenCalled());
  expect(await storage.getItem(SNAPSHOT)).toMatchObject({
    ui: { shared: { onboardingComplete: false } },
    vault: { initialized: true },
  });
  expect(await storage.getItem('vault')).toBe(keyStore);
});

test('a deletion leaves nothing, and no late write brings anything back', async () => {
  // Set before the start, so that delayed writes of the store run on these timers too.
  // `vi.waitFor` moves fake timers on by itself, which lets `start` finish.
  vi.useFakeTimers();
  const { dispatch, storage } = await start({ vault: keyStore });
  await storage.keepItem('vault');
  // The time of a pause is part of the stored state, so this pause and the one after the reset
  // each give the store something to write. Neither write may survive the deletion.
  dispatch(pauseDevice(1));
  dispatch(resetApplication(true, true));
  dispatch(pauseDevice(2));
  await vi.advanceTimersByTimeAsync(5000);
  expect(reload).toHaveBeenCalledOnce();
  for (const key of ['vault', 'vault.kept', SNAPSHOT]) expect(await storage.getItem(key)).toBeUndefined();
});

test('a deletion that fails leaves a wallet that is kept and can be locked', async () => {
  vi.useFakeTimers();
  const { dispatch, storage, pages, getState } = await start({ vault: keyStore });
  // Only the erasing fails; reads and writes go on working, so the application must stay usable
  // after the failed deletion.
  vi.spyOn(storage, 'eraseItem').mockRejectedValue(DENIED);
  dispatch(resetApplication(true, true));
  await vi.advanceTimersByTimeAsync(5000);
  expect(reload).not.toHaveBeenCalled();
  expect(getState().notifications.dialog?.title).toBe('Something went wrong');

  // Neither locking nor saving may stay switched off after the failure: 91 after the pause the
  // unlock page is back, and the pause itself reaches the storage.
  dispatch(leaveUnlock([{ name: 'CARD' }]));
  dispatch(pauseDevice(1000));
  dispatch(resumeDevice(1091));
  expect(pages().at(-1)).toBe('UNLOCK_WALLET');
  await vi.advanceTimersByTimeAsync(5000);
  expect(await storage.getItem(SNAPSHOT)).toMatchObject({ ui: { shared: { pausedAt: 1000 } } });
});

const ERROR = ['CREATE_OR_RESTORE', 'STORAGE_ERROR'];

// A row holds its name, the values stored over a good key store, the denied keys, whether the
// device recovers before the reset, and the expected outcome. `toEqual` treats a missing key like
// undefined, so rows may leave out `kept` or `told`.
test.each<[string, Stored, (keyof Stored)[], boolean, { reloads: number; [found: string]: unknown }]>([
  [
    'a key store that is given now needs no reset',
    {},
    ['vault'],
    true,
    { reloads: 1, vault: 'ours', kept: undefined, pages: ERROR },
  ],
  [
    'a key store that is not given stays',
    {},
    ['vault'],
    false,
    { reloads: 0, vault: 'ours', kept: undefined, pages: ERROR },
  ],
  [
    'a wallet opens without its state',
    {},
    [SNAPSHOT],
    false,
    {
      ...{ reloads: 0, vault: 'ours', kept: undefined, pages: ['UNLOCK_WALLET'] },
      told: 'Changes are not saved',
    },
  ],
  [
    'a damaged key store makes room',
    { vault: 'half' },
    [],
    false,
    { reloads: 1, vault: undefined, kept: 'half', pages: ERROR },
  ],
  ['an empty key store makes room', { vault: '' }, [], false, { reloads: 1, vault: undefined, pages: ERROR }],
])('after a storage error, %s', async (_, stored, denied, recovers, { reloads, ...expected }) => {
  const { dispatch, storage, recover, getState, pages } = await start({ vault: keyStore, ...stored }, denied);
  // Recovering before the reset lets it find a readable key store, which must then be kept and not
  // set aside.
  if (recovers) recover();
  dispatch(resetApplication());
  expect(getState().notifications.loader).toBe(true);
  await vi.waitFor(
    () => {
      // Where no reload is expected, the end of the loader is the only sign that the reset is
      // over.
      expect(getState().notifications.loader).toBe(false);
      expect(reload).toHaveBeenCalledTimes(reloads);
    },
    { timeout: 10_000 },
  );
  // The checks below read the same storage, so the denied keys must be readable again by now.
  recover();
  const vault = await storage.getItem('vault');
  expect({
    vault: vault === keyStore ? 'ours' : vault,
    kept: await storage.getItem('vault.kept'),
    pages: pages(),
    told: getState().notifications.dialog?.title,
  }).toEqual(expected);
});
