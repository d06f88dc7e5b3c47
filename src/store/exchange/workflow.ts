/*
 * Sets up the exchange's watchers. The pollers and the block watcher fetch nothing themselves:
 * they put request actions, which the watchers further down answer by running a generator together
 * with the matching failure creator. Every request therefore takes the same path, whoever made it.
 * Successes end up in the reducer, and getTrades reads the time of its last answer back from there
 * to ask only for what is newer.
 */
import { call, fork, put, type SagaGenerator, select } from 'typed-redux-saga';
import { fetchOrderbook, fetchPrice, fetchTrades } from '~/api/exchange';
import { ETHEREUM } from '~/lib/asset';
import { fromWei } from '~/lib/ethereumUnits';
import { now } from '~/native/clock';
import { APP_READY } from '../core/actions';
import type { Action } from '../shared/actions';
import { answer, answerAll, answerAlone } from '../shared/answer';
import { pollBetween } from '../shared/poll';
import { takeEvery, takeLatest } from '../shared/supervisor';
import { tradingWalletAddress } from '../tradingWallets/selectors';
import { NEW_BLOCK, type newBlock } from '../wallets/actions';
import { forThisWallet } from '../wallets/forThisWallet';
import {
  CANCEL_ORDER_REQUEST,
  CREATE_ORDER_FAILURE,
  CREATE_ORDER_REQUEST,
  CREATE_ORDER_SUCCESS,
  cancelOrderFailure,
  createOrderFailure,
  FETCH_BUNDLES_REQUEST,
  fetchBundlesFailure,
  GET_ORDER_LIST_REQUEST,
  GET_ORDERBOOK_REQUEST,
  GET_PAIR_PRICE_REQUEST,
  GET_PAIRS_REQUEST,
  GET_TRADES_REQUEST,
  getOrderbookFailure,
  getOrderbookRequest,
  getOrderbookSuccess,
  getOrderListFailure,
  getOrderListRequest,
  getPairPriceFailure,
  getPairPriceRequest,
  getPairPriceSuccess,
  getPairsFailure,
  getPairsRequest,
  getTradesFailure,
  getTradesRequest,
  getTradesSuccess,
  IS_PAIR_OWNER_REQUEST,
  isPairOwnerFailure,
  QUICK_QIR_PURCHASE_REQUEST,
  quickQirPurchaseFailure,
  START_ORDERBOOK_UPDATER,
  START_PAIRS_UPDATER,
  START_TRADES_UPDATER,
  STOP_ORDERBOOK_UPDATER,
  STOP_PAIRS_UPDATER,
  STOP_TRADES_UPDATER,
  type startOrderbookUpdater,
  type startTradesUpdater,
} from './actions';
import { checkPairOwner, getPairs } from './fetchPairs';
import { cancelOrder, createOrder, fetchOrderList, mayStand } from './orders';
import { fetchBundles, quickQirPurchase } from './quickPurchase';
import { getTradesLastUpdated } from './selectors';

/**
 * Shared by the three pollers, so a change alters the pace of books, pairs and trades alike.
 */
const LOOP_DELAY = 5000;

/** Reads the markets while somebody looks at them, and trades in the user's name. */
export default function* exchange(): SagaGenerator<void> {
  // Forked, because a poller goes on for as long as the app listens; a blocking call would keep
  // the watchers below from being set up.
  yield* fork(
    pollBetween,
    START_ORDERBOOK_UPDATER,
    STOP_ORDERBOOK_UPDATER,
    LOOP_DELAY,
    function* ({ payload: { base, quote } }: ReturnType<typeof startOrderbookUpdater>) {
      yield* put(getOrderbookRequest(base, quote));
      // The reducer ignores a price whose pair it does not hold, so this has an effect only once
      // the pair list has arrived.
      yield* put(getPairPriceRequest(base, quote));
    },
  );
  yield* fork(pollBetween, START_PAIRS_UPDATER, STOP_PAIRS_UPDATER, LOOP_DELAY, function* () {
    yield* put(getPairsRequest());
  });
  yield* fork(
    pollBetween,
    START_TRADES_UPDATER,
    STOP_TRADES_UPDATER,
    LOOP_DELAY,
    function* ({ payload: { base, quote } }: ReturnType<typeof startTradesUpdater>) {
      yield* put(getTradesRequest(base, quote));
    },
  );
  yield* takeEvery(NEW_BLOCK, watchForNewBlock);

  yield* takeLatest(APP_READY, function* () {
    yield* put(getPairsRequest());
  });
  yield* takeLatest(GET_PAIR_PRICE_REQUEST, answerAll(getPairPriceFailure, getPairPrice));
  yield* takeLatest(GET_PAIRS_REQUEST, answerAll(getPairsFailure, getPairs));
  yield* takeLatest(GET_ORDERBOOK_REQUEST, answerAll(getOrderbookFailure, getOrderbook));
  yield* takeLatest(GET_TRADES_REQUEST, answerAll(getTradesFailure, getTrades));
  // Purchases, like creating and cancelling orders below, use takeEvery: each request stands for a
  // deed of its own, which a later one must not cut short. For the reads around them the latest
  // request is enough.
  yield* takeEvery(QUICK_QIR_PURCHASE_REQUEST, answerAlone(quickQirPurchaseFailure, quickQirPurchase));
  yield* takeLatest(FETCH_BUNDLES_REQUEST, answerAll(fetchBundlesFailure, fetchBundles));
  yield* takeLatest(IS_PAIR_OWNER_REQUEST, answerAll(isPairOwnerFailure, forThisWallet(checkPairOwner)));
  yield* takeLatest(GET_ORDER_LIST_REQUEST, answerAll(getOrderListFailure, forThisWallet(fetchOrderList)));
  yield* takeEvery(CREATE_ORDER_REQUEST, answer(createOrderFailure, createOrder));
  // A success always refreshes the order list; a failure does so only when mayStand accepts its
  // payload.
  yield* takeEvery([CREATE_ORDER_SUCCESS, CREATE_ORDER_FAILURE], function* ({ error, payload }: Action) {
    if (!error || mayStand(payload)) yield* put(getOrderListRequest());
  });
  yield* takeEvery(CANCEL_ORDER_REQUEST, answer(cancelOrderFailure, cancelOrder));
}

function* watchForNewBlock({ payload }: ReturnType<typeof newBlock>): SagaGenerator<void> {
  // The chain is compared first, so a block of another chain does not even read the store. Without
  // a trading wallet there are no orders to ask for.
  if (payload.blockchain === ETHEREUM && (yield* select(tradingWalletAddress)))
    yield* put(getOrderListRequest());
}

function* getPairPrice({ payload: { base, quote } }: ReturnType<typeof getPairPriceRequest>) {
  const { data } = yield* call(fetchPrice, base, quote);
  // The exchange gives the price in wei: "1500000000000000000" becomes 1.5. A missing or empty
  // price counts as "0" and missing changes as none, so such an answer is still a success.
  return getPairPriceSuccess(base, quote, fromWei(data?.last || '0'), data?.change ?? {});
}

function* getOrderbook({ payload: { base, quote } }: ReturnType<typeof getOrderbookRequest>) {
  const { data } = yield* call(fetchOrderbook, base, quote);
  // An answer without data becomes an empty book, which takes the place of the stored one.
  return getOrderbookSuccess(base, quote, data ?? {});
}

/** Asks for what came since the last answer. */
function* getTrades({ payload: { base, quote } }: ReturnType<typeof getTradesRequest>) {
  const from = yield* select(getTradesLastUpdated(base, quote));
  // Taken before the call, because it becomes the next request's start. Trades made while the
  // answer is under way then fall into the next span; a time taken afterwards would skip them.
  const to = now();
  const { data } = yield* call(fetchTrades, base, quote, toText(from), toText(to));
  return getTradesSuccess(base, quote, data ?? [], to);
}

/**
 * ISO text in UTC. Before the first answer the start is 0, which gives 1970-01-01T00:00:00.000Z
 * and so leaves the first request open towards the past. A number that is no valid time throws a
 * RangeError.
 */
const toText = (milliseconds: number): string => new Date(milliseconds).toISOString();
