/*
 * Checks how the history reducer moves transactions between pending, confirmed, stable and lost.
 * Each test folds actions over the initial state and looks at the records that come out. Times and
 * latest blocks travel inside the actions, so a case sets them by its numbers alone.
 */
import { expect, test } from 'vitest';
import { ETHEREUM } from '~/lib/asset';
import {
  setLostTransactions,
  setTransactionRate,
  setTransactions,
  updateStatuses,
} from '../readings/actions';
import type { Action } from '../shared/actions';
import { etherTransaction, hashOf, OTHER, OWN } from './forTests';
import type { EtherStatus, StatusChange } from './record';
import reduce, { INITIAL_STATE } from './reducer';
import { statusChangeChecker } from './status';

const HASH = hashOf(1);
const DAY = 86_400;

const run = (...actions: readonly Action[]) => actions.reduce(reduce, INITIAL_STATE);
/** A reading at a time and a latest block; the transaction is in the other block, if it is in one. */
const told = (time: number, latest: number, block?: number) =>
  setTransactions([etherTransaction(1, { block })], time, latest);
/**
 * The time is that of block 100, ten times its number, and not the 1005 at which the reading came.
 */
const confirmed: StatusChange = { current: 'confirmed', timestamp: 1000 };
const pending: StatusChange = { current: 'pending', timestamp: 900 };

// Each row gives the actions and the full log they must leave. Waiting from 900 to 900 + DAY is
// still pending, one second more is lost. Block 100 under a latest block of 120 has 20 on top and
// stays confirmed; with 121 it has 21 and is stable. Seen first under block 125, it gets a single
// entry, without `previous` and with the time of the reading.
test.each<[string, readonly Action[], readonly StatusChange[]]>([
  ['a day is not too long to wait', [told(900, 90), told(900 + DAY, 99)], [pending]],
  [
    'what is in no block for longer is lost, told or not',
    [told(900, 90), updateStatuses(901 + DAY, 99)],
    [pending, { current: 'lost', previous: 'pending', timestamp: 901 + DAY }],
  ],
  [
    'a block confirms it',
    [told(900, 90), told(1005, 120, 100)],
    [pending, { ...confirmed, previous: 'pending' }],
  ],
  [
    'its note knows better than the clock',
    [told(900, 90), updateStatuses(901 + DAY, 99, { [HASH]: 'pending' }), told(902 + DAY, 99)],
    [pending],
  ],
  [
    'and takes back what an earlier version has said',
    [told(900, 90), updateStatuses(901 + DAY, 99), updateStatuses(902 + DAY, 99, { [HASH]: 'pending' })],
    [
      pending,
      { current: 'lost', previous: 'pending', timestamp: 901 + DAY },
      { current: 'pending', previous: 'lost', timestamp: 902 + DAY },
    ],
  ],
  ['twenty blocks are not deep enough', [told(1005, 100, 100), updateStatuses(1200, 120)], [confirmed]],
  [
    'one more is',
    [told(1005, 100, 100), updateStatuses(1210, 121)],
    [confirmed, { current: 'stable', previous: 'confirmed', timestamp: 1210 }],
  ],
  ['an old one is stable at first sight', [told(1250, 125, 100)], [{ current: 'stable', timestamp: 1250 }]],
  [
    'a block can be taken back',
    [told(1005, 100, 100), told(1020, 102)],
    [confirmed, { current: 'pending', previous: 'confirmed', timestamp: 1020 }],
  ],
])('%s', (_, actions, changes) => {
  const record = run(...actions).byId[HASH]!;
  // Compares the whole log, so a repeated entry fails as a missing one does.
  expect(record.statusChanges).toEqual(changes);
  expect(record.status).toBe(changes.at(-1)!.current);
});

test('news of nothing new leave the state as it is', () => {
  const state = run(told(900, 90), told(1005, 100, 100), setTransactionRate(ETHEREUM, HASH, '1.5', 'USD'));
  // The second reading came at 1005, yet the time of the first one stays.
  expect(state.byId[HASH]).toMatchObject({ firstSeenTimestamp: 900, currencyRates: { USD: '1.5' } });
  // `toBe` asks for the same object, not an equal one. Under block 103 the transaction is only 3
  // deep and so stays confirmed; the last rate is for a hash without a record and must not create
  // one.
  for (const action of [
    told(1030, 103, 100),
    updateStatuses(1030, 103),
    setTransactionRate(ETHEREUM, HASH, '1.5', 'USD'),
    setTransactionRate(ETHEREUM, hashOf(2), '1.5', 'USD'),
  ])
    expect(reduce(state, action)).toBe(state);
});

test('of the transactions that the network has forgotten the recent ones wait again', () => {
  const blocks = { 1: 100, 2: 100, 3: 99, 4: undefined, 5: 100 };
  const transactions = Object.entries(blocks).map(([number, block]) =>
    etherTransaction(Number(number), { block, ...(number === '5' && { from: OTHER }) }),
  );
  // The network still knows number 2 alone, asked from block 100 on.
  const state = run(
    setTransactions(transactions, 1000, 100),
    setLostTransactions(OWN, [hashOf(2)], 100, 1001),
  );
  // Number 1 is in block 100 and unknown, so it waits again. Number 3 is in block 99, before the
  // range, and 4 was pending anyway. Number 5 is neither from nor to OWN, so its absence from the
  // list says nothing.
  expect(Object.values(state.byId).map(({ status }) => status)).toEqual([
    ...['pending', 'confirmed', 'confirmed', 'pending', 'confirmed'],
  ]);
  // A receipt left behind would still give a fee for a transaction that is in no block.
  expect(state.byId[HASH]!.transactionReceipt).toBeUndefined();
});

test('a transaction is lost as soon as another one has its nonce in a block', () => {
  const told = [
    etherTransaction(1, { nonce: 7 }),
    etherTransaction(2, { nonce: 7, block: 100 }),
    etherTransaction(3, { nonce: 7, from: OTHER }),
  ];
  const state = run(setTransactions(told, 1000, 100), updateStatuses(1001, 100));
  // Nonces count per sender: the third has the same one but comes from OTHER, so it keeps waiting.
  expect(Object.values(state.byId).map(({ status }) => status)).toEqual(['lost', 'confirmed', 'pending']);
  // A gateway that lags behind still tells of it.
  expect(reduce(state, setTransactions(told, 1002, 100))).toBe(state);
});

// A change may skip "confirmed", but "stable" and "lost" do not lead back to it. The verdict only
// judges: pending to lost is invalid here, though the reducer does log that change above. Only
// that row expects a message.
test.each<[EtherStatus | undefined, EtherStatus, object]>([
  [undefined, 'stable', { invalid: false }],
  ['pending', 'stable', { invalid: false }],
  ['stable', 'confirmed', { invalid: true }],
  ['lost', 'confirmed', { invalid: true }],
  ['pending', 'lost', { invalid: true, message: 'Transaction state changed to lost from pending' }],
])('from %s to %s', (previous, current, verdict) =>
  expect(statusChangeChecker({ previous, current, timestamp: 1 })).toEqual(verdict),
);
