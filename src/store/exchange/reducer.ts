/*
 * Keeps the exchange's slice of the store: market data, the user's orders, bundles, and how each
 * market's list is ordered and filtered. Answers mostly replace what was there, but new trades are
 * put before the stored ones, a price is merged into its pair, and a new pair list takes over the
 * old favourites. Pairs, books and trades are looked up by the string that pairKey makes of two
 * symbols, so all writers have to use the same symbols. On rehydration the stored part goes
 * through readStored, while books and list settings start afresh.
 */
import type { Bundle, Orderbook, Trade } from '~/api/exchange';
import { deepSetIfChanged, get, set, setIfChanged } from '~/lib/path';
import { rehydrate, reset } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { GENERATE_TRADING_WALLET_FAILURE } from '../tradingWallets/actions';
import { WALLET_REPLACED } from '../wallets/actions';
import {
  CANCEL_ORDER_SUCCESS,
  type cancelOrderSuccess,
  FETCH_BUNDLES_FAILURE,
  FETCH_BUNDLES_REQUEST,
  FETCH_BUNDLES_SUCCESS,
  type fetchBundlesSuccess,
  GET_ORDER_LIST_SUCCESS,
  GET_ORDERBOOK_SUCCESS,
  GET_PAIR_PRICE_SUCCESS,
  GET_PAIRS_SUCCESS,
  GET_TRADES_SUCCESS,
  type getOrderbookSuccess,
  type getOrderListSuccess,
  type getPairPriceSuccess,
  type getPairsSuccess,
  type getTradesSuccess,
  type Pairs,
  SET_PAIRS_FILTER,
  type setPairsFilter,
  TOGGLE_PAIR_FAVOURITE,
  TOGGLE_PAIRS_ORDERING,
  type togglePairFavourite,
  type togglePairsOrdering,
  UPDATE_PAIRS_SEARCH_TEXT,
  type updatePairsSearchText,
} from './actions';
import type { PairsFilter } from './filters';
import { type MarketType, type Order, pairKey } from './markets';
import { type PairsOrdering, toggleOrdering } from './ordering';
import { readStored } from './readStored';

/**
 * The selectors read state.storeExchange by name, so a new value here has to be followed there.
 */
export const STATE_KEY = 'storeExchange';

type ByMarket<Value> = Readonly<Record<MarketType, Value>>;
type PairsFiltering = { readonly filter?: PairsFilter; readonly searchText: string };

/** What belongs to a pair lies under its pair key. */
export type ExchangeState = {
  readonly pairs: Pairs;
  readonly orderbooks: Readonly<Record<string, Orderbook>>;
  /**
   * Trades of later answers stand before those of earlier ones. lastUpdated is the end of the time
   * span last asked for, in milliseconds, not the time of the newest trade.
   */
  readonly trades: Readonly<
    Record<string, { readonly trades: readonly Trade[]; readonly lastUpdated: number }>
  >;
  readonly orders: readonly Order[];
  readonly bundles: readonly Bundle[];
  /**
   * The bundle actions set or clear it together with bundles, so that the list and its seller stay
   * in step.
   */
  readonly quickQirPurchaseAddress?: string;
  readonly pairsOrdering: ByMarket<PairsOrdering>;
  readonly pairsFiltering: ByMarket<PairsFiltering>;
};

/**
 * Both markets need an ordering here, because toggling the ordering of a market that has none
 * leaves the state as it is.
 */
export const INITIAL_STATE: ExchangeState = {
  pairs: {},
  orderbooks: {},
  trades: {},
  orders: [],
  bundles: [],
  pairsOrdering: { hybrid: { type: 'none' }, security: { type: 'none' } },
  pairsFiltering: { hybrid: { searchText: '' }, security: { searchText: '' } },
};

/**
 * Runs on a request as well as on a failure: while a new list is on its way, neither the old
 * bundles nor the old seller can be used.
 */
const clearBundles = (state: ExchangeState): ExchangeState =>
  setIfChanged(setIfChanged(state, 'bundles', []), 'quickQirPurchaseAddress', undefined);

const clearOrders = (state: ExchangeState): ExchangeState => setIfChanged(state, 'orders', []);

export default buildReducerForActions(INITIAL_STATE, {
  [FETCH_BUNDLES_REQUEST]: clearBundles,
  [FETCH_BUNDLES_FAILURE]: clearBundles,
  [FETCH_BUNDLES_SUCCESS]: (state, { payload }: ReturnType<typeof fetchBundlesSuccess>) =>
    setIfChanged(setIfChanged(state, 'bundles', payload.bundles), 'quickQirPurchaseAddress', payload.address),
  [GET_PAIRS_SUCCESS]: (state, { payload }: ReturnType<typeof getPairsSuccess>) => {
    // The index becomes defaultOrder, so the first pair of the answer gets 0 and the second 1.
    const entries = Object.entries(payload.pairs).map(([key, pair], defaultOrder) => {
      // The favourite is the user's choice and is carried over from the stored pair; a pair seen
      // for the first time starts with false. It is looked up by pairKey but stored under the
      // payload's key, so the two have to be the same string, or the favourite is lost.
      const favourite = state.pairs[pairKey(pair.base.symbol, pair.quote.symbol)]?.favourite ?? false;
      return [key, { ...pair, defaultOrder, favourite }];
    });
    // The table is built from the answer alone: a pair that the answer lacks goes, and its
    // favourite with it.
    return deepSetIfChanged(state, 'pairs', Object.fromEntries(entries));
  },
  [GET_PAIR_PRICE_SUCCESS]: (state, { payload }: ReturnType<typeof getPairPriceSuccess>) => {
    const { base, quote, lastPrice, priceChanges } = payload;
    const key = pairKey(base, quote);
    // Without the pair itself a price would stand for a pair that has no sides.
    if (!Object.hasOwn(state.pairs, key)) return state;
    // Only the price and its changes are replaced; the sides, defaultOrder and favourite stay.
    return setIfChanged(state, ['pairs', key], { ...state.pairs[key], lastPrice, priceChanges });
  },
  [GET_ORDERBOOK_SUCCESS]: (state, { payload }: ReturnType<typeof getOrderbookSuccess>) =>
    setIfChanged(state, ['orderbooks', pairKey(payload.base, payload.quote)], payload.orderbook),
  [GET_TRADES_SUCCESS]: (state, { payload }: ReturnType<typeof getTradesSuccess>) => {
    const { base, quote, trades, lastUpdated } = payload;
    const path = ['trades', pairKey(base, quote)];
    const stored = get<readonly Trade[]>(state, [...path, 'trades'], []);
    // With [b, a] stored, an answer of [d, c] gives [d, c, b, a]. The lists are joined as they
    // are, which relies on each request starting where the last one ended. An empty answer keeps
    // the very same array, so selectors that compare by reference see no new trades, yet
    // lastUpdated still moves on.
    return set(state, path, { trades: trades.length > 0 ? [...trades, ...stored] : stored, lastUpdated });
  },
  [GET_ORDER_LIST_SUCCESS]: (state, { payload }: ReturnType<typeof getOrderListSuccess>) =>
    setIfChanged(state, 'orders', payload.orders),
  // Marks the order at once, without waiting for a fresh list. An id that matches no order changes
  // none.
  [CANCEL_ORDER_SUCCESS]: (state, { payload }: ReturnType<typeof cancelOrderSuccess>) =>
    setIfChanged(
      state,
      'orders',
      state.orders.map((order) => (order.id === payload.orderId ? { ...order, status: 'cancelled' } : order)),
    ),
  [TOGGLE_PAIRS_ORDERING]: (state, { payload }: ReturnType<typeof togglePairsOrdering>) => {
    const current = state.pairsOrdering[payload.type];
    return current
      ? setIfChanged(state, ['pairsOrdering', payload.type], toggleOrdering(current, payload.field))
      : state;
  },
  [TOGGLE_PAIR_FAVOURITE]: (state, { payload: { id } }: ReturnType<typeof togglePairFavourite>) =>
    Object.hasOwn(state.pairs, id)
      ? set(state, ['pairs', id, 'favourite'], !state.pairs[id]!.favourite)
      : state,
  // Replaces the market's whole entry, so a new search text also drops the chosen filter. Choosing
  // a filter writes one level deeper and keeps the text.
  [UPDATE_PAIRS_SEARCH_TEXT]: (state, { payload }: ReturnType<typeof updatePairsSearchText>) =>
    setIfChanged(state, ['pairsFiltering', payload.type], { searchText: payload.searchText }),
  [SET_PAIRS_FILTER]: (state, { payload }: ReturnType<typeof setPairsFilter>) =>
    setIfChanged(state, ['pairsFiltering', payload.type, 'filter'], payload.filter),
  // The orders were those of the former wallet, or of a trading wallet that there is not.
  [WALLET_REPLACED]: clearOrders,
  [GENERATE_TRADING_WALLET_FAILURE]: clearOrders,
  // How the lists were ordered and searched is forgotten, and earlier versions stored books.
  [rehydrate.type]: takeBack(
    STATE_KEY,
    INITIAL_STATE,
    ({ orderbooks: _books, pairsFiltering: _filtering, pairsOrdering: _ordering, ...stored }) =>
      readStored(stored),
  ),
  [reset.type]: () => INITIAL_STATE,
});
