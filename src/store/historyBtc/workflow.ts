/*
 * Starts the watchers for refreshes and payments, and loads what a coin was worth at the time of a
 * transaction.
 */
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { fetchHistoricCurrencyRate } from '~/api/currencyRates';
import { start, takeEvery } from '../shared/supervisor';
import { LOAD_TRANSACTION_RATE, type loadTransactionRate, setTransactionRate } from './actions';
import { watchForPrepareTransaction, watchForSendTransaction } from './payments';
import { watchForRefreshes } from './refreshes';

/** Asks the wallet adapters for what the histories of all blockchains need. */
export default function* historyBtc(): SagaGenerator<void> {
  yield* start([watchForRefreshes, watchForPrepareTransaction, watchForSendTransaction]);
  yield* takeEvery(LOAD_TRANSACTION_RATE, loadRate);
}

/**
 * Without an id there is no place to store a rate, and without a time none to ask for, so nothing
 * is requested. When no rate comes back nothing is put, and the history stays as it was.
 */
function* loadRate({ payload }: ReturnType<typeof loadTransactionRate>): SagaGenerator<void> {
  const { transaction, currencySymbol } = payload;
  const { id, timestamp, amount, blockchain } = transaction;
  if (!id || !timestamp) return;
  const rate = yield* call(fetchHistoricCurrencyRate, amount.asset.symbol, currencySymbol, timestamp);
  if (rate) yield* put(setTransactionRate(blockchain, id, rate, currencySymbol));
}
