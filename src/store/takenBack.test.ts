/*
 * Feeds damaged stored slices to the root reducer and checks what survives. Each row names a
 * slice, what was stored of it, and the fields expected afterwards. Damage costs as little as
 * possible: an unreadable optional field is left out, a record without a readable required field
 * is dropped from its list or table, and what should be a list but is not becomes an empty one.
 */
import { expect, test } from 'vitest';
import { createEthTokenAsset } from '~/lib/asset';
import { INITIAL_STATE as INITIAL_ASSETS } from './assets/reducer';
import { rehydrate } from './core/actions';
import reduce, { type RootState } from './reducer';

/**
 * Twenty bytes in hex, the length of an Ethereum address.
 */
const address = `0x${'ab'.repeat(20)}`;
/**
 * Sound as it is. The assets row spoils `decimals` and `name`, and the token must stay without
 * them.
 */
const token = createEthTokenAsset({ address, decimals: 18 });
const side = { address, symbol: 'QIR' };
/**
 * A complete pair: with an unreadable `lastPrice` it loses only that field, whereas the empty
 * record beside it is dropped.
 */
const pair = { base: side, quote: side, minTier: 0, favourite: true };
/**
 * The price is required here: the copy with "x" is dropped whole, and this one stays.
 */
const trade = { price: '1', size: '1', lastUpdatedAt: '2024-03-05T14:03:22' };
const option = {
  nextLevel: 'vip',
  requiredStakeAmount: '1',
  requiredBurnAmount: '0',
  tx: { to: 'a', data: 'b' },
};

/** Earlier versions stored whatever they were sent, and a page that breaks over it would do so at every start. */
test.each<[keyof RootState, stored: object, expected: object]>([
  [
    'storeExchange',
    {
      pairs: { 'QIR-ETH': { ...pair, volume: { '1d': { quote: {} } }, lastPrice: 'x' }, none: {} },
      trades: { 'QIR-ETH': { trades: [{ ...trade, price: 'x' }, trade], lastUpdated: 7 } },
      orders: [{ id: '1' }],
      bundles: [{ price: 'x' }],
    },
    {
      pairs: { 'QIR-ETH': { ...pair, volume: { '1d': {} } } },
      trades: { 'QIR-ETH': { trades: [trade], lastUpdated: 7 } },
      orders: [],
      bundles: [],
    },
  ],
  [
    'staking',
    { stakingData: { stakingEndDate: 'x', activity: 7, stakedAmount: '5' } },
    { stakingData: { activity: [], stakedAmount: '5' } },
  ],
  [
    'cards',
    {
      info: { vip: { en: [{ items: 7 }, { title: {}, items: [{ text: 'Pay' }, { text: {} }] }], it: 'x' } },
      preOrderCard: {
        currentLevel: 'gold',
        upgradeOptions: [option, { ...option, requiredBurnAmount: 'x' }],
      },
    },
    {
      info: { vip: { en: [{ items: [] }, { items: [{ text: 'Pay' }] }], it: [] } },
      preOrderCard: { upgradeOptions: [option] },
    },
  ],
  [
    'assets',
    {
      byId: { [token.id]: { ...token, decimals: 2_000_000_000, name: {} } },
      rates: { [token.id]: 'x', other: '1' },
      loans: { [token.id]: { assetAddress: address, supplyRate: {} }, other: {} },
    },
    {
      byId: { ...INITIAL_ASSETS.byId, [token.id]: { ...token, decimals: undefined } },
      rates: { other: '1' },
      loans: { [token.id]: { assetAddress: address } },
    },
  ],
  ['loans', { byService: { chai: { assets: 'x' } } }, { byService: { chai: { assets: [] } } }],
  ['kyc', { status: { id: 'tier_9' }, url: {} }, { status: undefined, url: undefined }],
  [
    'assetsConfiguration',
    { byId: { a: null, b: { lowBalance: { threshold: {} } } } },
    { byId: { b: { lowBalance: {} } } },
  ],
])('of what %s has stored only what can be read is taken back', (slice, stored, expected) => {
  // Only one slice is stored, so the others start from their initial state.
  const state = reduce(undefined, rehydrate({ [slice]: stored }, '2.9.1'));
  // Laying the expected fields over the slice must change nothing. Fields that a row does not name
  // are thus not checked, but a named one is compared in full: a `stakingEndDate` of "x" left in
  // `stakingData` would fail. `toEqual` takes an undefined field and a missing one as the same.
  expect({ ...state[slice], ...expected }).toEqual(state[slice]);
});
