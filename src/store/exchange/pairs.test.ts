/*
 * Plays actions through the real reducer and checks what the selectors then show, without sagas or
 * requests. Each case starts from the same five listed pairs. Some states also go through a
 * snapshot and back, to tell what outlives a restart from what is only held in memory.
 */
import { expect, test } from 'vitest';
import type { ListedMarketPair, Trade } from '~/api/exchange';
import { createEthTokenAsset } from '~/lib/asset';
import { rehydrate } from '../core/actions';
import type { RootState } from '../reducer';
import type { Action } from '../shared/actions';
import { combine } from '../shared/combine';
import { hasNews, toSnapshot } from '../snapshot';
import {
  fetchBundlesSuccess,
  getOrderbookSuccess,
  getOrderListSuccess,
  getPairPriceSuccess,
  getPairsSuccess,
  getTradesSuccess,
  setPairsFilter,
  togglePairFavourite,
  togglePairsOrdering,
  updatePairsSearchText,
} from './actions';
import { formatPairs } from './fetchPairs';
import reducer, { STATE_KEY } from './reducer';
import { getFilteredOrderedPairsWithAsset, getPairsFilters, getPairsOrdering, getTrades } from './selectors';

/**
 * The slice sits under its own key, because selectors and snapshot look for it there.
 */
const reduce = combine({ [STATE_KEY]: reducer });
type State = ReturnType<typeof reduce>;

const TOKEN = '0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed';
const pair = (base: string, quote: string, terms: Partial<ListedMarketPair> = {}): ListedMarketPair => ({
  base: { symbol: base, address: TOKEN },
  quote: { symbol: quote, address: 'ether' },
  family: 'hybrid',
  fee: '0.0025',
  ...terms,
});
/**
 * GOLD belongs to the other market, so no hybrid list below may show it. NEW has no price and
 * counts as 0, which puts it last when the dearest come first.
 */
const listed = getPairsSuccess(
  formatPairs([
    pair('QIR', 'ETH', { lastPrice: '0.00008' }),
    // A symbol may hold a dot.
    pair('A.B', 'DAI', { lastPrice: '12.5' }),
    pair('SUN', 'DAI', { lastPrice: '3.1' }),
    pair('NEW', 'ETH'),
    pair('GOLD', 'DAI', { family: 'security' }),
  ]),
);

const start = (...actions: Action[]): State => [listed, ...actions].reduce(reduce, {} as State);
const shown = (state: State) =>
  getFilteredOrderedPairsWithAsset('hybrid')(state as RootState)
    .map(({ base }) => base.symbol)
    .join(' ');

// An ordering replaces the rule of favourites first: by name, SUN comes last although it is liked.
// The key "none" belongs to no pair and must not disturb the list. The search for "da" ignores
// case and finds A.B and SUN through their quote, DAI.
test.each<[string, Action[], string]>([
  ['as the exchange lists them', [], 'QIR A.B SUN NEW'],
  ['favourites first', [togglePairFavourite('SUN-DAI'), togglePairFavourite('none')], 'SUN QIR A.B NEW'],
  ['dearest first', [togglePairsOrdering('price', 'hybrid')], 'A.B SUN QIR NEW'],
  ['by name', [togglePairFavourite('SUN-DAI'), togglePairsOrdering('pair', 'hybrid')], 'A.B NEW QIR SUN'],
  ['those that were searched', [updatePairsSearchText('da', 'hybrid')], 'A.B SUN'],
])('pairs are listed %s', (_, actions, expected) => expect(shown(start(...actions))).toBe(expected));

test('a token without a name is listed under that of the exchange', () => {
  const nameless = createEthTokenAsset({ address: TOKEN });
  expect(shown({ ...start(), assets: { byId: { [nameless.id]: nameless } } } as never)).toBe(
    'QIR A.B SUN NEW',
  );
});

test('a column leads through its orders and back; a search ends the filter', () => {
  const toggle = togglePairsOrdering('price', 'hybrid');
  // Each step replays the presses from a new state, so the four results stand for one to four
  // presses. After the third the field is gone, and the fourth begins the sequence again.
  const steps = [1, 2, 3, 4].map((times) =>
    getPairsOrdering('hybrid')(start(...Array.from({ length: times }, () => toggle)) as RootState),
  );
  const by = (type: string) => ({ field: 'price', type });
  expect(steps).toEqual([by('desc'), by('asc'), { type: 'none' }, by('desc')]);

  const filters = getPairsFilters('hybrid')(start() as RootState);
  expect(filters.map(({ label }) => label)).toEqual(['', 'ETH', 'DAI', 'All']);
  // The filter has to come after the search, which would clear it. It keeps the pairs quoted in
  // ETH, and neither QIR-ETH nor NEW-ETH holds an "a", so nothing is left. The empty search then
  // brings back all four.
  const filtered = start(updatePairsSearchText('a', 'hybrid'), setPairsFilter(filters[1]!, 'hybrid'));
  expect([shown(filtered), shown(reduce(filtered, updatePairsSearchText('', 'hybrid')))]).toEqual([
    '',
    'QIR A.B SUN NEW',
  ]);
});

/**
 * The trip through JSON leaves only what can be stored as text, and the empty state ensures that
 * nothing else is carried over.
 */
const restart = (state: State): State =>
  reduce({} as State, rehydrate(JSON.parse(JSON.stringify(toSnapshot(state, [STATE_KEY]))), '2.9.1'));

test('news that bring nothing new change nothing; what is liked and can be read survives a restart', () => {
  const state = start(togglePairFavourite('A.B-DAI'), togglePairsOrdering('price', 'hybrid'));
  // Compared by identity: an equal copy of the state would fail here.
  expect(reduce(state, listed)).toBe(state);
  expect(reduce(state, getPairPriceSuccess('OLD', 'DAI', '1', {}))).toBe(state);

  const trade = { size: '1', lastUpdatedAt: '2024-03-05T14:03:22' };
  // The second trade has an object for a price and must be gone in the end, while the other two
  // stay, the newest first.
  const trades = ['0.5', {}, '0.6'].map((price, time) =>
    getTradesSuccess('QIR', 'ETH', [{ ...trade, price } as Trade], time),
  );
  const restarted = restart(trades.reduce(reduce, state));
  // The favourite survives but the ordering does not: by price, SUN at 3.1 would stand before QIR
  // at 0.00008.
  expect(shown(restarted)).toBe('A.B QIR SUN NEW');
  expect(getTrades('QIR', 'ETH')(restarted as RootState)).toMatchObject([{ price: '0.6' }, { price: '0.5' }]);
});

test('busy pairs do not fill the device: few trades are stored, of the pairs that were read last', () => {
  // The index serves as both quote symbol and time of reading. Pair 2 with 500 trades is kept and
  // pair 3 with 501 is not; 0 and 1 are dropped as the oldest, small as they are.
  const counts = [1, 1, 500, 501, ...Array(8).fill(1)];
  const read = counts.map((count, time) =>
    getTradesSuccess('QIR', String(time), Array(count).fill({ id: 1 }), time),
  );
  // The newest answers are played first, so that keeping whatever arrived last would keep the
  // wrong pairs.
  const state = start(...read.reverse(), getOrderbookSuccess('QIR', 'ETH', { buy: { results: [] } }));
  const { trades, orderbooks } = restart(state)[STATE_KEY];
  expect(Object.keys(trades)).toEqual([11, 10, 9, 8, 7, 6, 5, 4, 2].map((time) => `QIR-${time}`));
  expect(orderbooks).toEqual({});
});

test.each<[string, Action, boolean]>([
  ['a price', getPairPriceSuccess('QIR', 'ETH', '1', {}), false],
  ['a trade', getTradesSuccess('QIR', 'ETH', [{ id: 1 }] as never, 1), false],
  ['a favourite', togglePairFavourite('QIR-ETH'), true],
  ['an order', getOrderListSuccess([{ id: '1' }] as never), true],
  ['a bundle', fetchBundlesSuccess([{ price: '1', quantity: '1' }], '0x1'), true],
])('whether %s starts a write', (_, action, expected) => {
  // Both states hold the listing, so the one action makes the whole difference.
  const state = start();
  expect(hasNews(STATE_KEY, reduce(state, action)[STATE_KEY], state[STATE_KEY])).toBe(expected);
});
