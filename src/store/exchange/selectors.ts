import { createSelector } from 'reselect';
import type { Bundle, Orderbook, OrderbookRow, PairAsset, Trade } from '~/api/exchange';
import { SIGNIFICANT_DIGITS } from '~/lib/amount';
import { type Asset, ETHEREUM, getAssetId } from '~/lib/asset';
import { toContractAddress } from '~/lib/etherNames';
import { now } from '~/native/clock';
import { getAssets } from '../assets/selectors';
import { mayTakeMoney } from '../remoteConfig/selectors';
import type { Pairs } from './actions';
import { filterPairs, listFilters, PAIRS_FILTERS, type PairsFilter } from './filters';
import {
  type MarketType,
  ORDER_STATUS,
  type Order,
  type OrderType,
  type Pair,
  PRICE_TIME_INTERVALS,
  pairKey,
} from './markets';
import { orderPairs, type PairsOrdering } from './ordering';
import type { ExchangeState, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: ExchangeState };

/** From this age on, in milliseconds, trades are too old to be shown. */
const UPDATE_THRESHOLD = 600_000;

const NO_PAIRS: Pairs = {};
const NO_PAIR: Partial<Pair> = {};
const NO_ORDERBOOKS: ExchangeState['orderbooks'] = {};
const NO_ORDERBOOK: Orderbook = {};
const NO_ROWS: readonly OrderbookRow[] = [];
const NO_TRADES: readonly Trade[] = [];
const NO_ORDERS: readonly Order[] = [];
const NO_BUNDLES: readonly Bundle[] = [];

// A selector that takes a pair or a market is made anew at each call, with a memory of its own: keep it.

export const getPairs = (state: Store): Pairs => state.storeExchange?.pairs ?? NO_PAIRS;

const listPairs = createSelector([getPairs], (pairs): readonly Pair[] => Object.values(pairs));

/** The tokens of all pairs, Ether as "ether". */
export const getAddresses = createSelector([listPairs], (pairs): readonly string[] => [
  ...new Set(pairs.flatMap(({ base, quote }) => [base.address, quote.address])),
]);

export const getPairsByType = (type: string) =>
  createSelector([listPairs], (pairs) => pairs.filter(({ family }) => family === type));

/** A side with what the wallet knows of its asset, which the user may have named. */
export type ListedAsset = PairAsset & Partial<Omit<Asset, keyof PairAsset>>;
export type ListedPair = Omit<Pair, 'base' | 'quote'> & {
  /** The pair key, made of the exchange's own symbols. */
  readonly id: string;
  readonly base: ListedAsset;
  readonly quote: ListedAsset;
};

export const getPairsWithAssets = (type: string) =>
  createSelector([getPairsByType(type), getAssets], (pairs, assets): readonly ListedPair[] => {
    const complete = (side: PairAsset): ListedAsset => {
      const known = assets[getAssetId(ETHEREUM, side.address)];
      // A token may be without a name of its own.
      return { ...side, ...known, symbol: known?.symbol || side.symbol };
    };
    return pairs.map(({ base, quote, ...pair }) => ({
      ...pair,
      id: pairKey(base.symbol, quote.symbol),
      base: complete(base),
      quote: complete(quote),
    }));
  });

const UNORDERED: PairsOrdering = { type: 'none' };

export const getPairsOrdering =
  (type: MarketType) =>
  (state: Store): PairsOrdering =>
    state.storeExchange?.pairsOrdering[type] ?? UNORDERED;

export const getPairsSearchText =
  (type: MarketType) =>
  (state: Store): string =>
    state.storeExchange?.pairsFiltering[type]?.searchText ?? '';

const getChosenFilter = (type: MarketType) => (state: Store) =>
  state.storeExchange?.pairsFiltering[type]?.filter;

export const getPairsFilter =
  (type: MarketType) =>
  (state: Store): PairsFilter =>
    getChosenFilter(type)(state) ?? PAIRS_FILTERS().ALL;

/** What the list can be narrowed down to. */
export const getPairsFilters = (type: MarketType) => createSelector([getPairsWithAssets(type)], listFilters);

export const getOrderedPairsWithAssets = (type: MarketType) =>
  createSelector([getPairsWithAssets(type), getPairsOrdering(type)], orderPairs<ListedPair>);

export const getFilteredOrderedPairsWithAsset = (type: MarketType) =>
  createSelector(
    [getOrderedPairsWithAssets(type), getChosenFilter(type), getPairsSearchText(type)],
    (pairs, filter, searchText) => filterPairs(pairs, filter ?? PAIRS_FILTERS().ALL, searchText),
  );

/** The pictures of a market's assets, each once. `assetTypes` says of which kinds. */
export const getAllListedAssetImages = (type: string, assetTypes: readonly string[]) =>
  createSelector([getPairsWithAssets(type)], (pairs) => {
    const sides = new Map<string, ListedAsset>();
    for (const side of pairs.flatMap(({ base, quote }) => [base, quote]))
      if (!sides.has(side.address)) sides.set(side.address, side);
    return [...sides.values()].filter((side) => assetTypes.includes(side.type ?? '')).map(({ img }) => img);
  });

/** Here and below, `base` and `quote` are the symbols by which the exchange knows a pair. */
export const getPair =
  (base: string, quote: string) =>
  (state: Store): Partial<Pair> =>
    ownOf(getPairs(state), pairKey(base, quote)) ?? NO_PAIR;

/** The pair of two assets, whatever the user calls them. Ether is "ether". */
export const getPairByAddresses =
  (baseAddress: string, quoteAddress: string) =>
  (state: Store): Pair | undefined =>
    listPairs(state).find(
      ({ base, quote }) => base.address === baseAddress && quote.address === quoteAddress,
    );

export const getPairLastPrice =
  (base: string, quote: string) =>
  (state: Store): string =>
    getPair(base, quote)(state).lastPrice || '';

/** Of the last day, in percent. */
export const getPairPriceChange =
  (base: string, quote: string) =>
  (state: Store): number | string =>
    getPair(base, quote)(state).priceChanges?.[PRICE_TIME_INTERVALS.day]?.perc || 0;

export const getBundles = (state: Store): readonly Bundle[] => state.storeExchange?.bundles ?? NO_BUNDLES;
export const getQuickQirPurchaseAddress = (state: Store): string | undefined =>
  state.storeExchange?.quickQirPurchaseAddress;

/** The contract that is paid for bundles. Without one that may take money, buying them fails. */
export function getBundleSeller(state: Store & Parameters<ReturnType<typeof mayTakeMoney>>[0]) {
  const seller = getQuickQirPurchaseAddress(state);
  return seller && mayTakeMoney(seller)(state) ? seller : undefined;
}

export const getOrderbooks = (state: Store): ExchangeState['orderbooks'] =>
  state.storeExchange?.orderbooks ?? NO_ORDERBOOKS;

export const getOrderbook =
  (base: string, quote: string) =>
  (state: Store): Orderbook =>
    ownOf(getOrderbooks(state), pairKey(base, quote)) ?? NO_ORDERBOOK;

export const getOrderbookOrdersByType =
  (base: string, quote: string, type: OrderType) =>
  (state: Store): readonly OrderbookRow[] =>
    getOrderbook(base, quote)(state)[type === 'BUY' ? 'buy' : 'sell']?.results ?? NO_ROWS;

export const getOrderbookPrecision =
  (base: string, quote: string) =>
  (state: Store): number =>
    getOrderbook(base, quote)(state).buy?.meta?.precision ?? SIGNIFICANT_DIGITS;

const pricesOf = (rows: readonly OrderbookRow[]): readonly number[] => rows.map(({ price }) => Number(price));

/** The best price to buy at. */
export const getLowestAsk = (base: string, quote: string) =>
  createSelector([getOrderbookOrdersByType(base, quote, 'SELL')], (rows) => {
    const prices = pricesOf(rows);
    return prices.length > 0 ? Math.min(...prices) : undefined;
  });

/** The best price to sell at. */
export const getHighestBig = (base: string, quote: string) =>
  createSelector([getOrderbookOrdersByType(base, quote, 'BUY')], (rows) => {
    const prices = pricesOf(rows);
    return prices.length > 0 ? Math.max(...prices) : undefined;
  });

const getTradesPair = (base: string, quote: string) => (state: Store) =>
  ownOf(state.storeExchange?.trades ?? {}, pairKey(base, quote));

export const getTrades =
  (base: string, quote: string) =>
  (state: Store): readonly Trade[] =>
    getTradesPair(base, quote)(state)?.trades ?? NO_TRADES;

/** In milliseconds; 0 when there was no answer yet. */
export const getTradesLastUpdated =
  (base: string, quote: string) =>
  (state: Store): number =>
    getTradesPair(base, quote)(state)?.lastUpdated ?? 0;

/** The answer is that of the moment. */
export const isTradeListOutOfDate =
  (base: string, quote: string) =>
  (state: Store): boolean =>
    now() - getTradesLastUpdated(base, quote)(state) >= UPDATE_THRESHOLD;

const getOrders = (state: Store): readonly Order[] => state.storeExchange?.orders ?? NO_ORDERS;

const getOrdersOrderedByDate = createSelector([getOrders], (orders) =>
  [...orders].sort((one, other) => other.added - one.added),
);

/** The user's orders of a pair, the newest first. The two are addresses, Ether as "ether". */
export const getOrdersByPair = (baseAddress: string, quoteAddress: string) => {
  const [base, quote] = [baseAddress, quoteAddress].map(toContractAddress);
  return createSelector([getOrdersOrderedByDate], (orders) =>
    orders.filter(
      ({ wantTokenAddress: want, offerTokenAddress: offer }) =>
        (want === base && offer === quote) || (want === quote && offer === base),
    ),
  );
};

const isActiveOrder = ({ status }: Order): boolean =>
  status === ORDER_STATUS.active || status === ORDER_STATUS.pending;

/** Something came of it, or is still to come. */
const isCompletedOrder = ({ status, amountLocked, wantTokenAmountExpectedToBeFilled }: Order): boolean =>
  [ORDER_STATUS.filled, ORDER_STATUS.unfillable, ORDER_STATUS.cancelled].some((done) => done === status) &&
  (amountLocked !== '0' || wantTokenAmountExpectedToBeFilled !== '0');

export const getActiveOrdersByPair = (baseAddress: string, quoteAddress: string) =>
  createSelector([getOrdersByPair(baseAddress, quoteAddress)], (orders) => orders.filter(isActiveOrder));

export const getFilledOrdersByPair = (baseAddress: string, quoteAddress: string) =>
  createSelector([getOrdersByPair(baseAddress, quoteAddress)], (orders) => orders.filter(isCompletedOrder));

export const getOrder =
  (id: string) =>
  (state: Store): Order | undefined =>
    getOrders(state).find((order) => order.id === id);

const ownOf = <Value>(table: Readonly<Record<string, Value>>, key: string): Value | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined;
