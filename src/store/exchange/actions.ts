import type { Bundle, Orderbook, PriceChanges, Trade } from '~/api/exchange';
import type { BigNumber } from '~/lib/bigNumber';
import { requestTriple } from '../shared/requests';
import type { PairsFilter } from './filters';
import type { MarketType, Order, Pair } from './markets';

export const NAMESPACE = 'STORE/EXCHANGE';

/** By pair key, in the order of the exchange. */
export type Pairs = Readonly<Record<string, Pair>>;

export const {
  key: GET_PAIRS,
  REQUEST: GET_PAIRS_REQUEST,
  SUCCESS: GET_PAIRS_SUCCESS,
  FAILURE: GET_PAIRS_FAILURE,
  request: getPairsRequest,
  success: getPairsSuccess,
  failure: getPairsFailure,
} = requestTriple('newer', NAMESPACE, 'GET_PAIRS', {
  success: (pairs: Pairs) => ({ pairs }),
});

// Here and below, `base` and `quote` are the symbols of a pair.
const ofPair = (base: string, quote: string) => ({ base, quote });

export const {
  key: GET_PAIR_PRICE,
  REQUEST: GET_PAIR_PRICE_REQUEST,
  SUCCESS: GET_PAIR_PRICE_SUCCESS,
  FAILURE: GET_PAIR_PRICE_FAILURE,
  request: getPairPriceRequest,
  success: getPairPriceSuccess,
  failure: getPairPriceFailure,
} = requestTriple('newer', NAMESPACE, 'GET_PAIR_PRICE', {
  request: ofPair,
  success: (base: string, quote: string, lastPrice: string, priceChanges: PriceChanges) => ({
    base,
    quote,
    lastPrice,
    priceChanges,
  }),
});

export const {
  key: GET_ORDERBOOK,
  REQUEST: GET_ORDERBOOK_REQUEST,
  SUCCESS: GET_ORDERBOOK_SUCCESS,
  FAILURE: GET_ORDERBOOK_FAILURE,
  request: getOrderbookRequest,
  success: getOrderbookSuccess,
  failure: getOrderbookFailure,
} = requestTriple('newer', NAMESPACE, 'GET_ORDERBOOK', {
  request: ofPair,
  success: (base: string, quote: string, orderbook: Orderbook) => ({ base, quote, orderbook }),
});

/** Reads the trades since the last answer, which ended at `lastUpdated` (in milliseconds). The newest come first. */
export const {
  key: GET_TRADES,
  REQUEST: GET_TRADES_REQUEST,
  SUCCESS: GET_TRADES_SUCCESS,
  FAILURE: GET_TRADES_FAILURE,
  request: getTradesRequest,
  success: getTradesSuccess,
  failure: getTradesFailure,
} = requestTriple('newer', NAMESPACE, 'GET_TRADES', {
  request: ofPair,
  success: (base: string, quote: string, trades: readonly Trade[], lastUpdated: number) => ({
    base,
    quote,
    trades,
    lastUpdated,
  }),
});

/**
 * Buys a bundle of QIR for the trading wallet. Both amounts are in base units. The gas price is the one of which the user has
 * been told, or else the present one.
 */
export const {
  key: QUICK_QIR_PURCHASE,
  REQUEST: QUICK_QIR_PURCHASE_REQUEST,
  SUCCESS: QUICK_QIR_PURCHASE_SUCCESS,
  FAILURE: QUICK_QIR_PURCHASE_FAILURE,
  request: quickQirPurchaseRequest,
  success: quickQirPurchaseSuccess,
  failure: quickQirPurchaseFailure,
} = requestTriple('newer', NAMESPACE, 'QUICK_QIR_PURCHASE', {
  request: (ethAmount: string, qirAmount: string, password: string, gasPrice?: BigNumber) => ({
    ethAmount,
    qirAmount,
    password,
    gasPrice,
  }),
});

/** Reads the bundles, and the address of the contract that sells them. */
export const {
  key: FETCH_BUNDLES,
  REQUEST: FETCH_BUNDLES_REQUEST,
  SUCCESS: FETCH_BUNDLES_SUCCESS,
  FAILURE: FETCH_BUNDLES_FAILURE,
  request: fetchBundlesRequest,
  success: fetchBundlesSuccess,
  failure: fetchBundlesFailure,
} = requestTriple('newer', NAMESPACE, 'FETCH_BUNDLES', {
  success: (bundles: readonly Bundle[], address: string) => ({ bundles, address }),
});

/** Asks for the pairs in the name of the user's key: its owner may sell what others only buy. The slice keeps nothing. */
export const {
  key: IS_PAIR_OWNER,
  REQUEST: IS_PAIR_OWNER_REQUEST,
  SUCCESS: IS_PAIR_OWNER_SUCCESS,
  FAILURE: IS_PAIR_OWNER_FAILURE,
  request: isPairOwnerRequest,
  success: isPairOwnerSuccess,
  failure: isPairOwnerFailure,
} = requestTriple('newer', NAMESPACE, 'IS_PAIR_OWNER', {
  request: ({
    password,
    pair,
    callback,
  }: {
    readonly password: string;
    readonly pair?: string;
    readonly callback?: () => void;
  }) => ({ password, pair, callback }),
  success: (pairs: Pairs) => ({ pairs }),
});

export const {
  key: GET_ORDER_LIST,
  REQUEST: GET_ORDER_LIST_REQUEST,
  SUCCESS: GET_ORDER_LIST_SUCCESS,
  FAILURE: GET_ORDER_LIST_FAILURE,
  request: getOrderListRequest,
  success: getOrderListSuccess,
  failure: getOrderListFailure,
} = requestTriple('newer', NAMESPACE, 'GET_ORDER_LIST', {
  success: (orders: readonly Order[]) => ({ orders }),
});

/** Amounts are in base units, "ether" stands for Ether. */
export type OrderRequest = {
  readonly offerAddress: string;
  readonly offerValue: string;
  readonly wantAddress: string;
  readonly wantValue: string;
  readonly password: string;
};

export const {
  key: CREATE_ORDER,
  REQUEST: CREATE_ORDER_REQUEST,
  SUCCESS: CREATE_ORDER_SUCCESS,
  FAILURE: CREATE_ORDER_FAILURE,
  request: createOrderRequest,
  success: createOrderSuccess,
  failure: createOrderFailure,
} = requestTriple('newer', NAMESPACE, 'CREATE_ORDER', {
  request: ({ offerAddress, offerValue, wantAddress, wantValue, password }: OrderRequest) => ({
    offerAddress,
    offerValue,
    wantAddress,
    wantValue,
    password,
  }),
  success: (order: { readonly id: string }) => ({ order }),
});

export const {
  key: CANCEL_ORDER,
  REQUEST: CANCEL_ORDER_REQUEST,
  SUCCESS: CANCEL_ORDER_SUCCESS,
  FAILURE: CANCEL_ORDER_FAILURE,
  request: cancelOrderRequest,
  success: cancelOrderSuccess,
  failure: cancelOrderFailure,
} = requestTriple('newer', NAMESPACE, 'CANCEL_ORDER', {
  request: (orderId: string, password: string, personalWalletAddress: string) => ({
    orderId,
    password,
    personalWalletAddress,
  }),
  success: (orderId: string) => ({ orderId }),
});

// Whoever shows one of these starts its updater, and stops it when leaving.

export const START_PAIRS_UPDATER = 'START_PAIRS_UPDATER';
export const STOP_PAIRS_UPDATER = 'STOP_PAIRS_UPDATER';
export const startPairsUpdater = () => ({ type: START_PAIRS_UPDATER });
export const stopPairsUpdater = () => ({ type: STOP_PAIRS_UPDATER });

/** With the order book, the price is read too. */
export const START_ORDERBOOK_UPDATER = 'START_ORDERBOOK_UPDATER';
export const STOP_ORDERBOOK_UPDATER = 'STOP_ORDERBOOK_UPDATER';
export const startOrderbookUpdater = (base: string, quote: string) => ({
  type: START_ORDERBOOK_UPDATER,
  payload: { base, quote },
});
export const stopOrderbookUpdater = (base: string, quote: string) => ({
  type: STOP_ORDERBOOK_UPDATER,
  payload: { base, quote },
});

export const START_TRADES_UPDATER = 'START_TRADES_UPDATER';
export const STOP_TRADES_UPDATER = 'STOP_TRADES_UPDATER';
export const startTradesUpdater = (base: string, quote: string) => ({
  type: START_TRADES_UPDATER,
  payload: { base, quote },
});
export const stopTradesUpdater = (base: string, quote: string) => ({
  type: STOP_TRADES_UPDATER,
  payload: { base, quote },
});

// What the user makes of a market's list.

export const TOGGLE_PAIRS_ORDERING = `${NAMESPACE}/TOGGLE_PAIRS_ORDERING`;
/** Takes the name of a column. */
export const togglePairsOrdering = (field: string, type: MarketType) => ({
  type: TOGGLE_PAIRS_ORDERING,
  payload: { field, type },
});

export const TOGGLE_PAIR_FAVOURITE = `${NAMESPACE}/TOGGLE_PAIR_FAVOURITE`;
/** Takes a pair key. */
export const togglePairFavourite = (id: string) => ({ type: TOGGLE_PAIR_FAVOURITE, payload: { id } });

export const UPDATE_PAIRS_SEARCH_TEXT = `${NAMESPACE}/UPDATE_PAIRS_SEARCH_TEXT`;
/** Clears the filter too. */
export const updatePairsSearchText = (searchText: string, type: MarketType) => ({
  type: UPDATE_PAIRS_SEARCH_TEXT,
  payload: { searchText, type },
});

export const SET_PAIRS_FILTER = `${NAMESPACE}/SET_PAIRS_FILTER`;
export const setPairsFilter = (filter: PairsFilter, type: MarketType) => ({
  type: SET_PAIRS_FILTER,
  payload: { filter, type },
});
