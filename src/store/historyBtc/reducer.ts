import { ETHEREUM } from '~/lib/asset';
import { isEqual } from '~/lib/equality';
import { keepLatest } from '~/lib/keepLatest';
import { lookUp } from '~/lib/ownKey';
import type { Transaction, TransactionStatus } from '~/wallet/transaction';
import { rehydrate } from '../core/actions';
import { noteGivenUp, noteTaken } from '../outbox/actions';
import { type Fate, type Fates, LOST_AFTER } from '../outbox/note';
import {
  SET_LOST_COINS,
  SET_TRANSACTION_RATE,
  SET_TRANSACTIONS,
  type setLostCoins,
  type setTransactions,
  UPDATE_TRANSACTIONS_SUCCESS,
  type updateTransactionsSuccess,
} from '../readings/actions';
import { setRate, takeBackHistory, updateEntries } from '../shared/historyEntries';
import { buildReducerForActions } from '../shared/reducer';
import { WALLET_REPLACED } from '../wallets/actions';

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
  [SET_TRANSACTIONS]: update,
  [UPDATE_TRANSACTIONS_SUCCESS]: update,
  [SET_LOST_COINS]: markLost,
  [noteGivenUp.type]: follow('lost'),
  // The same bytes may be sent again.
  [noteTaken.type]: follow('pending'),
  [SET_TRANSACTION_RATE]: setRate,
  [WALLET_REPLACED]: () => INITIAL_STATE,
  [rehydrate.type]: takeBackHistory(STATE_KEY, INITIAL_STATE),
});

function update(
  state: HistoryBtcState,
  { payload }: ReturnType<typeof setTransactions | typeof updateTransactionsSuccess>,
): HistoryBtcState {
  return store(state, payload.transactions, payload.currentTime);
}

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

/** The notes say what has become of own payments. Others are dropped by the network when they get into no block. */
function markLost(state: HistoryBtcState, { payload }: ReturnType<typeof setLostCoins>) {
  const { blockchain, currentTime, fates } = payload;
  const known = new Set(payload.knownIds);
  const dropped = Object.values(state.byId).flatMap(({ transaction }) => {
    const { id, status, timestamp = currentTime } = transaction;
    const isDropped =
      transaction.blockchain === blockchain &&
      status === 'pending' &&
      currentTime - timestamp > LOST_AFTER &&
      !known.has(id!);
    return isDropped ? [[id, 'lost'] as const] : [];
  });
  return move(state, { ...Object.fromEntries(dropped), ...fates }, currentTime);
}

/** What happens to a payment between two readings. A block has the last word. */
function follow(fate: Fate) {
  return (
    state: HistoryBtcState,
    { payload: { note, currentTime } }: ReturnType<typeof noteGivenUp | typeof noteTaken>,
  ) =>
    lookUp(state.byId, note.hash)?.transaction.status === 'confirmed'
      ? state
      : move(state, { [note.hash]: fate }, currentTime);
}

/** Of payments that are in no block, or not any more. */
const move = (state: HistoryBtcState, fates: Fates, currentTime: number): HistoryBtcState =>
  store(
    state,
    Object.entries(fates).flatMap(([id, status]) => {
      const transaction = lookUp(state.byId, id)?.transaction;
      return transaction && transaction.status !== status
        ? [{ ...transaction, status, blockId: undefined }]
        : [];
    }),
    currentTime,
  );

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

/** Every reading tells of every transaction, mostly by the same record. */
const isToldAgain = keepLatest((transaction: Transaction, stored: StoredTransaction): boolean =>
  isEqual(stored, toStored(transaction, stored)),
);
