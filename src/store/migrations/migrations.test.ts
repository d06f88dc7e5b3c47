/*
 * Checks the migrations through `applyMigrations`, so that the registry's keys are tested along
 * with them. All tests but the last run one migration alone, by marking the other keys as applied,
 * and compare the state without its `support` slice. The last one runs the whole registry on an
 * empty state under a fixed clock, and then starts again from the result.
 */
import { afterEach, expect, test } from 'vitest';
import { environment } from '~/environment';
import { bitcoinAsset, etherAsset, litecoinAsset, qirTokenAsset } from '~/lib/asset';
import { setClock } from '~/native/clock';
import { applyMigrations } from './registry';

/**
 * Has to grow with the registry: a migration missing here would not be marked as applied in
 * `runOnly` and would run in every case, and the key list in the last test would no longer match.
 * Index 7 becomes `0007`.
 */
const KEYS = Array.from({ length: 16 }, (_, index) => String(index).padStart(4, '0'));
const qir = environment.qirTokenAddress;
const address = '0x5aeda56215b167893e80b4fe645ba6d5bab767de';
/**
 * The address above in mixed case: 0001 writes this form, and 0013 turns it back into lower case.
 */
const checksummed = '0x5AEDA56215b167893e80B4fE645BA6d5Bab767DE';
/**
 * A fresh balance row as 0004 writes it. The `assetId` joins both parts, as in `ethereum__0xa`.
 */
const row = (blockchain: string, address: string) => ({
  active: true,
  address,
  assetId: `${blockchain}__${address}`,
  blockchain,
  total: '0',
});
const litecoin = row('litecoin', 'litecoin');

// A clock set in one test must not outlive it, even when an expectation fails before the test
// resets it.
afterEach(() => setClock());

/** Runs one migration alone, on a device that has had all others. */
function runOnly(key: string, state: object): unknown {
  // An empty record is enough, since `migrate` looks only at whether the key is there.
  const applied = Object.fromEntries(KEYS.filter((other) => other !== key).map((other) => [other, {}]));
  // `support` is left out of the result because it holds the time of the run, which no fixed
  // expectation could match.
  const { support: _, ...migrated } = applyMigrations({ ...state, support: { migrations: applied } });
  return migrated;
}

// Each row holds the key, a title, the stored state and the expected one. An old slice shows up in
// the expected state wherever a migration copies from it without deleting it.
test.each<[string, string, object, object]>([
  [
    '0000',
    'the key store gets its own flags',
    { wallets: { eth: {} } },
    { wallets: { eth: {} }, vault: { initialized: true, backupDone: false } },
  ],
  [
    '0000',
    'flags that are there stay',
    { vault: { initialized: false }, wallets: { eth: {} } },
    { vault: { initialized: false }, wallets: { eth: {} } },
  ],
  [
    '0001',
    'contacts are numbered',
    { addressBook: { byAddress: { [address]: 'Ada', '0xb': 'Bo' } } },
    {
      addressBook: {
        byId: {
          1: { id: 1, name: 'Ada', addresses: [{ address: checksummed, blockchain: 'ethereum' }] },
          2: { id: 2, name: 'Bo', addresses: [{ address: '0xb', blockchain: 'ethereum' }] },
        },
      },
    },
  ],
  [
    '0002',
    'the fingerprint setting moves',
    { ui: { pages: { Preferences: { isFingerprintEnabled: true } } }, preferences: { language: 'it' } },
    {
      ui: { pages: { Preferences: { isFingerprintEnabled: true } } },
      preferences: { language: 'it', isFingerprintEnabled: true },
    },
  ],
  [
    '0003',
    'the currency moves',
    { bitcoinBalances: { currency: 'CHF' } },
    { bitcoinBalances: { currency: 'CHF' }, assets: { currency: 'CHF' } },
  ],
  [
    '0006',
    'the chains get an account',
    { bitcoinWallet: { initialized: true, blockchains: { bitcoin: { n: 1 } } }, wallets: { eth: {} } },
    {
      bitcoinWallet: { initialized: true, blockchains: { bitcoin: { n: 1 } } },
      wallets: {
        initialized: true,
        activeAccount: 0,
        accounts: { 0: { blockchains: { bitcoin: { n: 1 } }, name: '' } },
      },
    },
  ],
  [
    '0007',
    'transfers are forgotten',
    {
      historyTokens: { byId: { 1: {} }, byToken: { a: {} }, extra: 1 },
      wallets: { accounts: { 0: { blockchains: { ethereum: { address, latestBlock: { id: 7 } } } } } },
    },
    {
      historyTokens: { byId: {}, byTransaction: {}, byToken: {}, extra: 1 },
      wallets: {
        accounts: {
          0: { blockchains: { ethereum: { address, latestBlock: { hash: '', id: 0, timestamp: 0 } } } },
        },
      },
    },
  ],
  [
    '0008',
    'contracts that are no tokens go',
    {
      assets: {
        byId: {
          a: { blockchain: 'ethereum', address },
          b: { blockchain: 'ethereum', address: 'ether' },
          c: { blockchain: 'ethereum', address, isToken: true },
          d: { blockchain: 'bitcoin', address: 'bitcoin' },
        },
      },
    },
    {
      assets: {
        byId: {
          b: { blockchain: 'ethereum', address: 'ether' },
          c: { blockchain: 'ethereum', address, isToken: true },
          d: { blockchain: 'bitcoin', address: 'bitcoin' },
        },
      },
    },
  ],
  [
    '0009',
    'an asset is called by its key',
    { assets: { byId: { a: { id: 'b', name: 'A' } } } },
    { assets: { byId: { a: { id: 'a', name: 'A' } } } },
  ],
  ['0010', 'an unknown currency', { assets: { currency: 'XYZ' } }, { assets: { currency: 'USD' } }],
  ['0010', 'a known one stays', { assets: { currency: 'EUR' } }, { assets: { currency: 'EUR' } }],
  [
    '0011',
    'Litecoin enters the catalogue',
    { assets: { byId: { a: {} } } },
    { assets: { byId: { a: {}, litecoin__litecoin: litecoinAsset } } },
  ],
  [
    '0012',
    'Litecoin enters the balances',
    { personalBalances: { byAccount: { 0: [] } } },
    { personalBalances: { byAccount: { 0: [litecoin] } } },
  ],
  [
    '0012',
    'once',
    { personalBalances: { byAccount: { 0: [litecoin] } } },
    { personalBalances: { byAccount: { 0: [litecoin] } } },
  ],
  [
    '0013',
    'balances in lower case',
    { personalBalances: { byAccount: { 0: [row('ethereum', checksummed)] } } },
    { personalBalances: { byAccount: { 0: [row('ethereum', address)] } } },
  ],
  [
    '0014',
    'the catalogue in lower case',
    { assets: { byId: { A: { n: 1 }, b: { n: 2 }, a: { n: 3 } } } },
    { assets: { byId: { a: { n: 3 }, b: { n: 2 } } } },
  ],
])('%s: %s', (key, _, state, expected) => expect(runOnly(key, state)).toEqual(expected));

/**
 * An older balance whose asset the user has described; `fields` overrides parts of that asset.
 */
const described = (address: string, fields: object = {}) => ({
  amount: { asset: { address, blockchain: 'ethereum', userCertified: true, ...fields } },
});

test('0004: balances of an account, each token once', () => {
  // Of these six keys only `0xb` and `0xa` become extra rows: `bitcoin`, `ether` and `0Xc` do not
  // start with `0x`, and `qir` has its row among the base ones.
  const bitcoinBalances = {
    byAddress: { bitcoin: {}, ether: {}, '0xb': {}, [qir]: {}, '0Xc': {}, '0xa': {} },
  };
  const [first, known] = [
    row('ethereum', '0xa'),
    { personalBalances: { byAccount: { 0: [row('ethereum', '0xa')] } } },
  ];
  const base = [row('bitcoin', 'bitcoin'), row('ethereum', 'ether'), row('ethereum', qir)];
  expect(runOnly('0004', { bitcoinBalances })).toEqual({
    bitcoinBalances,
    personalBalances: { byAccount: { 0: [...base, row('ethereum', '0xb'), first] } },
  });
  // The stored row of `0xa` stays in front and its address counts as known, so just `0xb` follows
  // the base rows.
  expect(runOnly('0004', { bitcoinBalances, ...known })).toEqual({
    bitcoinBalances,
    personalBalances: { byAccount: { 0: [first, ...base, row('ethereum', '0xb')] } },
  });
});

test('0005: the catalogue keeps what was vouched for, and takes what the user described', () => {
  // The first entry is vouched for and must survive the description in `a`; the second is not and
  // must give way to the one in `b`.
  const stored = { ethereum__0xa: { name: 'verified', verified: true }, ethereum__0xb: { name: 'guessed' } };
  // `c` is not certified by the user and `d` has no asset at all, so neither adds an entry.
  const bitcoinBalances = {
    byAddress: {
      a: described('0xa'),
      b: described('0xb'),
      c: described('0xc', { userCertified: false }),
      d: {},
    },
  };
  expect(runOnly('0005', { bitcoinBalances, assets: { byId: stored } })).toEqual({
    bitcoinBalances,
    assets: {
      byId: {
        ethereum__0xa: stored.ethereum__0xa,
        ethereum__0xb: described('0xb').amount.asset,
        [bitcoinAsset.id]: bitcoinAsset,
        [etherAsset.id]: etherAsset,
        [qirTokenAsset.id]: qirTokenAsset,
      },
    },
  });
});

test('0015: the upgrade of a card that was sent is noted with all other payments', () => {
  const sentUpgrade = { hash: '0x1', activationType: 'burn', sentAt: 1_800_000_000 };
  // `cards.sentUpgrade` must be gone while `info` stays. Only three fields of the note are
  // compared.
  expect(runOnly('0015', { cards: { info: {}, sentUpgrade } })).toEqual({
    cards: { info: {} },
    outbox: { notes: [expect.objectContaining({ hash: '0x1', intent: 'card-burn', standing: 'given up' })] },
  });
});

test('a new device notes all of them at one time, and a later start changes nothing', () => {
  // Months count from 0, so this is 5 March 2026, 14:03:22.5 UTC.
  setClock(() => Date.UTC(2026, 2, 5, 14, 3, 22, 500));
  const first = applyMigrations({});
  const { migrations } = first.support as {
    migrations: Record<string, { runAt: number; runAtFormatted: string }>;
  };
  // Only 0000 and 0010 change an empty state. 0010 creates `assets` without `byId`, so 0011 finds
  // no catalogue to add Litecoin to.
  expect(first).toEqual({
    vault: { initialized: false, backupDone: false },
    assets: { currency: 'USD' },
    support: { migrations },
  });
  expect(Object.keys(migrations)).toEqual(KEYS);
  // One `runAt` is shared by all records, in whole seconds: 1772719402.5 loses its half.
  expect(new Set(Object.values(migrations).map(({ runAt }) => runAt))).toEqual(new Set([1772719402]));
  expect(Date.parse(migrations['0007']!.runAtFormatted)).toBe(1772719402000);

  // With the clock no longer fixed, a second run that wrote its records anew would give a
  // different `runAt`.
  setClock();
  // The registry has no 0099. Its record must survive all the same, since `migrate` spreads the
  // applied records into what it writes.
  const later = { ...first, support: { migrations: { ...migrations, '0099': { runAt: 1 } } } };
  expect(applyMigrations(later)).toEqual(later);
});
