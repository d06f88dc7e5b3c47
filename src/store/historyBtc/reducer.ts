import { ETHEREUM } from '~/lib/asset';
import { isEqual } from '~/lib/equality';
import { keepLatest } from '~/lib/keepLatest';
import type { Transaction, TransactionStatus } from '~/wallet/transaction';
import { rehydrate } from '../core/actions';
import { LOST_AFTER } from '../history/status';
import { noteGivenUp } from '../outbox/actions';
import { setRate, takeBackHistory, updateEntries } from '../shared/historyEntries';
import { buildReducerForActions } from '../shared/reducer';
import { WALLET_REPLACED } from '../wallets/actions';
import {
  SEND_TRANSACTION_SUCCESS,
  SET_LOST_TRANSACTIONS,
  SET_TRANSACTION_RATE,
  type sendTransactionSuccess,
  type setLostTransactions,
  UPDATE_TRANSACTIONS_SUCCESS,
  type updateTransactionsSuccess,
} from './actions';

export const STATE_KEY = 'historyBtc';

/** As the chain's adapter last told it, without what only the adapter understands. */
export type StoredTransaction = Transaction<undefined>;

export type CoinHistoryEntry = {
  readonly transaction: StoredTransaction;
  /** When each status was first seen (Unix seconds). */
  readonly statusChanges: readonly { readonly current: TransactionStatus; readonly timestamp: number }[];
  /** What a whole coin was worth then, by currency. */
  readonly currencyRates?: Readonly<Record<string, string>>;
};

/** The Bitcoin and Litecoin transactions by their ids, in the order in which they became known. */
export type HistoryBtcState = { readonly byId: Readonly<Record<string, CoinHistoryEntry>> };

export const INITIAL_STATE: HistoryBtcState = { byId: {} };

/** The history survives a reset that keeps the wallet. */
export default buildReducerForActions(INITIAL_STATE, {
  [SEND_TRANSACTION_SUCCESS]: (state, { payload }: ReturnType<typeof sendTransactionSuccess>) =>
    store(state, [payload.transaction], payload.currentTime),
  [UPDATE_TRANSACTIONS_SUCCESS]: (state, { payload }: ReturnType<typeof updateTransactionsSuccess>) =>
    store(state, payload.transactions, payload.currentTime),
  [SET_LOST_TRANSACTIONS]: markLost,
  [noteGivenUp.type]: (state, { payload: { note, currentTime } }: ReturnType<typeof noteGivenUp>) => {
    const transaction = state.byId[note.hash]?.transaction;
    return transaction?.status === 'pending'
      ? store(state, [{ ...transaction, status: 'lost' }], currentTime)
      : state;
  },
  [SET_TRANSACTION_RATE]: setRate,
  [WALLET_REPLACED]: () => INITIAL_STATE,
  [rehydrate.type]: takeBackHistory(STATE_KEY, INITIAL_STATE),
});

const store = (
  state: HistoryBtcState,
  transactions: readonly Transaction[],
  currentTime: number,
): HistoryBtcState =>
  updateEntries(
    state,
    transactions,
    ({ blockchain, id }) => (blockchain === ETHEREUM ? undefined : id),
    (entry: CoinHistoryEntry | undefined, transaction) =>
      createOrUpdateTransaction(entry, transaction, currentTime),
  );

/** The network drops what gets into no block. The coins are back by then. */
function markLost(state: HistoryBtcState, { payload }: ReturnType<typeof setLostTransactions>) {
  const { blockchain, currentTime } = payload;
  const known = new Set(payload.knownIds);
  const dropped = Object.values(state.byId).flatMap(({ transaction }) => {
    const { id, status, timestamp = currentTime } = transaction;
    const isDropped =
      transaction.blockchain === blockchain &&
      status === 'pending' &&
      currentTime - timestamp > LOST_AFTER &&
      !known.has(id!);
    return isDropped ? [{ ...transaction, status: 'lost' as const }] : [];
  });
  return store(state, dropped, currentTime);
}

function createOrUpdateTransaction(
  entry: CoinHistoryEntry | undefined,
  transaction: Transaction,
  currentTime: number,
): CoinHistoryEntry {
  const { status } = transaction;
  const { statusChanges = [] } = entry ?? {};
  const isKnown = statusChanges.some(({ current }) => current === status);
  if (entry && isKnown && isToldAgain(transaction, entry.transaction)) return entry;
  return {
    ...entry,
    transaction: toStored(transaction, entry?.transaction),
    statusChanges: isKnown ? statusChanges : [...statusChanges, { current: status, timestamp: currentTime }],
  };
}

/** Until it is in a block, a transaction is as old as the question. The first answer counts, or its time would run on. */
function toStored(transaction: Transaction, known?: StoredTransaction): StoredTransaction {
  const told = { ...transaction, raw: undefined };
  if (told.status !== 'pending' || known?.status !== 'pending') return told;
  const { timestamp, firstSeenTimestamp, blockTimestamp } = known;
  return { ...told, timestamp, firstSeenTimestamp, blockTimestamp };
}

/** Every refresh tells of every transaction, mostly by the same record. */
const isToldAgain = keepLatest((transaction: Transaction, stored: StoredTransaction): boolean =>
  isEqual(stored, toStored(transaction, stored)),
);
