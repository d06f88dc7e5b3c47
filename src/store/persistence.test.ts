/*
 * Checks how the state is turned into text and back, and when a snapshot of it is written,
 * replaced, kept aside or left alone. The first tests work on the transforms and the state writer
 * alone. The later ones go through `start`, which joins a small redux store, the persistence and a
 * backend in memory, and then drive changes and a fake clock. What was stored is mostly judged by
 * the field `a` of the snapshots that `writes` hands out, and asking for them also empties the
 * list.
 */
import { createStore } from 'redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createAmount } from '~/lib/amount';
import { bitcoinAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { wait } from '~/native/clock';
import { storageFactory } from '~/native/storage';
import { memoryStorageFactory } from '~/native/storage/backend';
import { createTransaction } from '~/wallet/transaction';
import { persistenceFactory, STORAGE_KEY } from './persistence';
import { createStateWriter } from './stateText';
import { deserializeTransform, serializeTransform } from './transforms';

// The pause between two looks at the state and the slow device below run on the fake clock. Failed
// writes are reported to `console.error`, which is silenced here.
beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** What reads the written text again: another start of the application. */
const written = (value: unknown): string => JSON.stringify(serializeTransform(value));
const readBack = (value: unknown): unknown => deserializeTransform(JSON.parse(written(value)));

// The cases lie on both sides of the points where a big number changes its notation: 1e20 is still
// written out while 1e21 gets an exponent, and 0.000001 is written out while 0.0000001 becomes
// 1e-7.
test.each([
  ['1e21', '1e+21'],
  ['1500000000000000000000', '1.5e+21'],
  ['1e20', '100000000000000000000'],
  ['-0.000001', '-0.000001'],
  ['0.0000001', '1e-7'],
])('the big number %s is written as %s', (text, expected) => {
  const number = new BigNumber(text);
  expect(JSON.parse(written([number]))).toEqual([{ '@@type@@': 'BigNumber', value: expected }]);
  expect(readBack([number])).toEqual([number]);
});

test('a transaction comes back with its amounts, and a damaged one as a plain record', () => {
  const amount = createAmount({ asset: bitcoinAsset, value: '123456789' });
  const transaction = createTransaction({
    id: 'a',
    from: 'me',
    to: 'you',
    amount,
    fee: amount,
    blockchain: 'bitcoin',
    multipleRecipients: false,
    multipleSenders: false,
    status: 'confirmed',
    direction: 'out',
  });
  expect(JSON.parse(written(transaction))).toMatchObject({ network: 'bitcoin', __TYPE__: 'transaction' });
  expect(readBack(transaction)).toEqual(transaction);
  expect(Object.isFrozen(readBack(transaction))).toBe(true);

  // A number stands where the sender's address should be. The record must still come back, with
  // the big number inside `raw` restored.
  const damaged = { ...transaction, from: 7, raw: { value: new BigNumber(1) } };
  expect(readBack(damaged)).toEqual({ ...damaged, id: 'a' });
  // Plain objects inherit a property called `constructor`, so a lookup of record types by this
  // name could find something that is no record type.
  expect(readBack({ __TYPE__: 'constructor', a: new BigNumber(1) })).toMatchObject({ a: new BigNumber(1) });
});

// Three shapes that outside data may take: 3000 levels of nesting, a number marker around a text
// that is no number, and a `toString` that is not a function.
test.each([
  ['nested without end', `${'{"a":'.repeat(3000)}1${'}'.repeat(3000)}`],
  ['marked as a number', '{ "@@type@@": "BigNumber", "value": "many" }'],
  ['said to be a number', '{ "isBigNumber": true, "toString": "many" }'],
])('a record from outside that is %s does not keep the next start from reading the state', (_, json) => {
  // Only the neighbour is checked: whatever becomes of the odd record, the number beside it must
  // be restored.
  expect(readBack({ record: JSON.parse(json), kept: new BigNumber(1) })).toMatchObject({
    kept: new BigNumber(1),
  });
});

test('the text of a state says what its copy says, after a change too', async () => {
  const write = createStateWriter();
  const payment = (value: number) => ({
    raw: [undefined, value],
    password: 'x',
    amount: new BigNumber(value),
  });
  // Gathers what a hand-built text could get wrong: a key with quotes in it, undefined as a
  // property and in an array, a function, a date, an empty object and fields named `password` or
  // `phrase` at several depths.
  const first = {
    history: {
      byId: { '"a"': payment(1), b: payment(2) },
      phrase: ['x'],
      missing: undefined,
      wait: () => {},
    },
    form: { password: 'x', words: [['a', 1]], date: new Date(0) },
    empty: {},
  };
  // Shares everything but payment `b` and the objects around it with the first state. As one
  // writer handles both, text it may have kept from the first must not show up for what has
  // changed.
  const second = { ...first, history: { ...first.history, byId: { ...first.history.byId, b: payment(3) } } };
  for (const state of [first, second]) expect(await write(state)).toBe(written(state));
});

type State = Record<string, unknown>;

async function start(texts: Record<string, string> = {}) {
  const backend = memoryStorageFactory();
  for (const [key, text] of Object.entries(texts)) await backend.set(key, text);
  const storage = storageFactory(JSON, () => backend);
  const persistence = persistenceFactory(storage);
  // Spied on only after the given texts are stored, so those do not count as writes.
  const set = vi.spyOn(backend, 'set');
  // `hidden` is not among the stored keys, and `history` is stored but missing from the initial
  // state.
  const store = createStore(
    (state: State = { support: { ready: false }, a: 0, hidden: 0, wallets: {} }, { type, ...fields }) =>
      type === 'SET' ? { ...state, ...fields } : state,
    persistence.storePersistance(['support', 'a', 'wallets', 'history']),
  );
  return {
    backend,
    persistence,
    storage,
    /** The snapshots written since the last question. */
    async writes() {
      // Lets the work that is already due run, then waits for the storage to finish with this key.
      await vi.advanceTimersByTimeAsync(0);
      await storage.settled(STORAGE_KEY);
      // `splice` takes the calls out of the spy, so the next question starts from nothing. Writes
      // under other keys, such as the copy of a damaged snapshot, are left out.
      const snapshots = set.mock.calls.splice(0).filter(([key]) => key === STORAGE_KEY);
      return snapshots.map(([, text]) => (JSON.parse(text) as State).a);
    },
    change: (fields: State) => store.dispatch({ type: 'SET', ...fields }),
  };
}

test('writes once the application is ready, what has changed, twice at most in two seconds', async () => {
  const { change, writes } = await start();
  change({ a: 1 });
  await vi.advanceTimersByTimeAsync(2000);
  expect(await writes()).toEqual([]);

  // The look after this change runs at once and takes the state with `a` at 1. The next two
  // changes fall into the pause and lead to one look at its end, which finds 3.
  change({ support: { ready: true } });
  change({ a: 2 });
  change({ a: 3 });
  expect(await writes()).toEqual([1]);
  await vi.advanceTimersByTimeAsync(2000);
  expect(await writes()).toEqual([3]);
  // A slice that is not stored and a new `latestBlock` are both no reason to write, even long
  // after the pause.
  for (const fields of [{ hidden: 1 }, { wallets: { latestBlock: 7 } }]) {
    change(fields);
    await vi.advanceTimersByTimeAsync(5000);
  }
  expect(await writes()).toEqual([]);
});

test('a snapshot that is not understood is set aside, and the application starts on an empty one', async () => {
  // The first text ends too early and fails in the parser. The second is valid JSON and fails only
  // when the migrations meet the null record.
  const [damaged, malformed] = ['{"a": 1', '{"assets": {"byId": {"a": null}}}'];
  for (const text of [damaged, malformed]) {
    const { backend, persistence, change, writes } = await start({ [STORAGE_KEY]: text });
    expect(await persistence.load()).toMatchObject({ vault: { initialized: false } });
    // `recover` succeeds because the damaged text no longer lies under the key, while `hasFailed`
    // goes on telling what happened at loading.
    expect([persistence.hasFailed(), await persistence.recover()]).toEqual([true, true]);
    expect(await backend.get(`${STORAGE_KEY}.kept`)).toBe(text);
    change({ support: { ready: true } });
    expect(await writes()).toEqual([0]);
  }
});

test('a damaged snapshot stays until there is room for its copy', async () => {
  const { backend, persistence, change } = await start({ [STORAGE_KEY]: '{"a": 1' });
  const full = vi.spyOn(backend, 'set').mockRejectedValue(new Error('The device is full'));
  await persistence.load();
  // Would cause a write if the copy had been made. As it was not, writing stays off and the only
  // original survives.
  change({ support: { ready: true } });
  expect([await persistence.recover(), await backend.get(STORAGE_KEY)]).toEqual([false, '{"a": 1']);
  full.mockRestore();
  expect(await persistence.recover()).toBe(true);
  expect(await backend.get(`${STORAGE_KEY}.kept`)).toBe('{"a": 1');
});

test('nothing is written over a snapshot that the device does not give', async () => {
  const { backend, persistence, change, writes } = await start({ [STORAGE_KEY]: '{"a": 1}' });
  // Not a syntax error, so the snapshot counts as unread rather than damaged: it is not set aside,
  // and nothing may be written.
  const broken = vi.spyOn(backend, 'get').mockRejectedValue(new Error('The device is busy'));
  expect(await persistence.load()).toMatchObject({ assets: { currency: 'USD' } });
  change({ support: { ready: true } });
  expect(await writes()).toEqual([]);
  expect(await persistence.recover()).toBe(false);
  broken.mockRestore();
  expect(await persistence.recover()).toBe(true);
  // `init` gives the snapshot without migrations, which shows that the stored text is still the
  // old one.
  expect(await persistence.init()).toEqual({ a: 1 });
});

test('a state that takes long to write gives way to a later one, and counts as written with that', async () => {
  const { backend, change, persistence, writes } = await start();
  change({ support: { ready: true } });
  await writes();
  let time = 0;
  // Each look at this clock finds another 10 milliseconds gone, so work that measures itself by it
  // seems slow.
  vi.spyOn(performance, 'now').mockImplementation(() => {
    time += 10;
    return time;
  });
  // This is the spy itself, so writes that pass through the slow replacement are still counted.
  const { set } = backend;
  backend.set = (key, text) => wait(500).then(() => set(key, text));
  const payments = Object.fromEntries(Array.from({ length: 9 }, (_, id) => [id, { id }]));
  // Both calls are made before either text is ready. The first state is then no longer the newest,
  // so its promise waits for the write of the second, and the device already holds 2 when it
  // resolves.
  const [first] = [{ byId: payments }, 2].map((a) =>
    persistence.writeChanges({ support: { ready: true }, a }).then(() => backend.get(STORAGE_KEY)),
  );
  await vi.advanceTimersByTimeAsync(1000);
  expect(JSON.parse((await first)!)).toMatchObject({ a: 2 });
  expect(await writes()).toEqual([2]);
});

test('without room for the histories all the rest is stored, and nobody is told', async () => {
  const { backend, change, persistence } = await start();
  const tell = vi.fn();
  persistence.whenFull(tell);
  vi.spyOn(console, 'warn').mockReturnValue();
  const { set } = backend;
  backend.set = async (key, text) => {
    if (text.length > 1000) throw new Error('QuotaExceededError');
    await set(key, text);
  };
  // With 1000 characters of history the text exceeds the limit and is refused. The second attempt
  // leaves the histories out and fits, so this does not count as a failure.
  change({ support: { ready: true }, a: 1, history: 'x'.repeat(1000) });
  await vi.advanceTimersByTimeAsync(0);
  expect(await persistence.init()).toEqual({ support: { ready: true }, a: 1, wallets: {} });
  expect(tell).not.toHaveBeenCalled();
});

test('that nothing is stored any more is told once a run', async () => {
  const { backend, change, persistence } = await start();
  const tell = vi.fn();
  persistence.whenFull(tell);
  vi.spyOn(backend, 'set').mockRejectedValue(new Error('QuotaExceededError'));
  // Every round changes `a` and outlasts the pause, so three writes fail, but the listener is
  // dropped after its first call.
  for (const a of [1, 2, 3]) {
    change({ support: { ready: true }, a });
    await vi.advanceTimersByTimeAsync(2000);
  }
  expect(tell).toHaveBeenCalledOnce();
});

test('once closed it writes nothing, until it opens again', async () => {
  const { change, persistence, writes } = await start();
  change({ support: { ready: true }, a: 1 });
  // Closing comes while the text is still being made. The writer checks again once it has the
  // text, and stores nothing.
  await persistence.close();
  expect(await writes()).toEqual([]);
  change({ a: 2 });
  await vi.advanceTimersByTimeAsync(2000);
  expect(await writes()).toEqual([]);
  persistence.open();
  // `hidden` is not stored itself, but the change triggers a look. Opening has forgotten the
  // latest snapshot, so the value 2 from the closed time counts as news.
  change({ hidden: 1 });
  await vi.advanceTimersByTimeAsync(2000);
  expect(await writes()).toEqual([2]);
});
