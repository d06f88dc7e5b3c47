/*
 * Runs `settle` on small sets of notes against a made-up reading of the network, and compares the
 * standing that each note ends with. Two builders make the notes, one with a nonce for Ethereum
 * and one with a coin for Bitcoin, and each case overrides only what it is about. The table covers
 * standings; a separate test at the end covers whether the user still doubts a payment.
 */
import { expect, test } from 'vitest';
import type { UnspentOutput } from '~/api/coinExplorer';
import { BITCOIN, ETHEREUM } from '~/lib/asset';
import type { Note, Standing } from './note';
import { isOver, type Listed, type Reading, settle } from './settle';

/**
 * Coins differ in their hash alone, so two notes given the same one compete for it. With a height,
 * a coin whose parent is neither noted nor listed does not count as gone.
 */
const coin = (hash: string): UnspentOutput => ({
  ...{ hash, index: 0, value: 1, spendableby: 'me', height: 1 },
});
/**
 * Being signed keeps a note on its way when the network does not list it; without that it would be
 * given up.
 */
const BASE = { signed: '0x', purpose: '', costs: {}, expiresAt: 100, standing: 'on its way' } as const;
const ether = (hash: string, nonce: number, fields: Partial<Note> = {}): Note => ({
  ...{ ...BASE, hash, nonce, blockchain: ETHEREUM },
  ...fields,
});
/**
 * `spent` names the transaction whose output is used. Giving another note's hash makes this one
 * its child, as in the chain a, b, c, where giving up a ends b and then c.
 */
const bitcoin = (hash: string, spent: string, fields: Partial<Note> = {}): Note => ({
  ...{ ...BASE, hash, coins: [coin(spent)], blockchain: BITCOIN },
  ...fields,
});

/**
 * The standings follow the order of the notes; undefined stands for a note that is over and
 * filtered out.
 */
type Case = readonly [
  name: string,
  notes: readonly Note[],
  reading: Partial<Reading> & { readonly transactions: readonly Listed[] },
  standings: readonly (Standing | undefined)[],
];
const UNKNOWN = { transactions: [] };

// With the latest block at 50, a note in block 30 has 20 on top and stays, while one in block 29
// has 21 and is over.
test.each<Case>([
  [
    'what is listed is on its way again',
    [ether('a', 0, { standing: 'given up' })],
    { transactions: [{ hash: 'a', nonce: 0 }] },
    ['on its way'],
  ],
  ['a block ends it', [ether('a', 0)], { transactions: [{ hash: 'a', nonce: 0, block: 30 }] }, ['arrived']],
  [
    'once it is deep enough',
    [ether('a', 0)],
    { transactions: [{ hash: 'a', nonce: 0, block: 29 }] },
    [undefined],
  ],
  [
    'another one has its nonce',
    [ether('a', 0)],
    { transactions: [{ hash: 'b', nonce: 0, block: 40 }] },
    ['replaced'],
  ],
  ['but is in no block', [ether('a', 0)], { transactions: [{ hash: 'b', nonce: 0 }] }, ['on its way']],
  [
    'the chain has taken its block back',
    [ether('a', 0, { standing: 'arrived', block: 45 })],
    UNKNOWN,
    ['on its way'],
  ],
  [
    'an older block is not read again',
    [ether('a', 0, { standing: 'arrived', block: 35 })],
    UNKNOWN,
    ['arrived'],
  ],
  ['what another device has sent is gone', [ether('a', 0, { signed: undefined })], UNKNOWN, ['given up']],
  [
    'of Ether, time ends the lowest nonce alone, listed or not',
    [ether('a', 1), ether('b', 0)],
    { transactions: [{ hash: 'b', nonce: 0 }], now: 100 },
    ['on its way', 'expired'],
  ],
  [
    'neither a clock that jumps ahead nor a late block ends anything alone',
    [ether('a', 0), bitcoin('b', 'x')],
    { transactions: [], now: 100, blockTime: 99 },
    ['on its way', 'on its way'],
  ],
  [
    'and listing does not bring it back',
    [ether('a', 0, { standing: 'expired' })],
    { transactions: [{ hash: 'a', nonce: 0 }] },
    ['expired'],
  ],
  [
    'behind one that was given up, time ends nothing',
    [ether('a', 0, { standing: 'given up' }), ether('b', 1)],
    { transactions: [], now: 100 },
    ['given up', 'on its way'],
  ],
  [
    'of coins, time ends what is not listed',
    [bitcoin('a', 'x'), bitcoin('b', 'y')],
    { transactions: [{ hash: 'a' }], now: 100 },
    ['on its way', 'given up'],
  ],
  [
    'another payment has spent the coin',
    [bitcoin('a', 'x', { standing: 'given up' }), bitcoin('b', 'x')],
    { transactions: [{ hash: 'b', block: 40 }] },
    ['replaced', 'arrived'],
  ],
  [
    'one from another device has',
    [bitcoin('a', 'x'), bitcoin('b', 'y')],
    { transactions: [], findSpender: ({ hash }) => (hash === 'x' ? { hash: 'c', block: 40 } : undefined) },
    ['replaced', 'on its way'],
  ],
  [
    'who spends the change of what will not arrive does not arrive either',
    [bitcoin('a', 'x', { standing: 'given up' }), bitcoin('b', 'a'), bitcoin('c', 'b')],
    UNKNOWN,
    ['given up', 'given up', 'given up'],
  ],
  [
    'nor who spends the change of another device, once the network has forgotten that payment',
    [bitcoin('a', 'w', { coins: [{ ...coin('w'), height: undefined }] }), bitcoin('b', 'x')],
    UNKNOWN,
    ['given up', 'on its way'],
  ],
])('%s', (_, notes, reading, standings) => {
  // The earlier of `now` and `blockTime` counts, here 99, one second before the notes expire at
  // 100. A case must set `now` to 100 to end anything by time. Reading from block 40 lets an
  // unlisted note of block 45 lose its block, while one of block 35 keeps it.
  const whole = { fromBlock: 40, latestBlock: 50, now: 99, blockTime: 100, ...reading };
  const settled = settle(notes, whole).filter((note) => !isOver(note, whole));
  expect(notes.map(({ hash }) => settled.find((note) => note.hash === hash)?.standing)).toEqual(standings);
});

test('the user learns that a payment was rejected, and who pays the same again means it', () => {
  const note = ether('a', 0, { standing: 'given up', isDoubted: true });
  const reading = { fromBlock: 0, latestBlock: 50, now: 99, blockTime: 99 };
  const settleIn = (isRejected: boolean) =>
    settle([note], { ...reading, transactions: [{ hash: 'a', nonce: 0, block: 50, isRejected }] })[0]
      ?.isDoubted;
  // Arrival alone leaves the doubt, so that paying the same again is still questioned; a rejection
  // clears it.
  expect([settleIn(false), settleIn(true)]).toEqual([true, false]);
});
