import type { Blockchain } from '~/lib/asset';
import type { Block } from '~/wallet/adapter';
import type { Transaction } from '~/wallet/transaction';
import type { Fates } from '../outbox/note';
import { decorateActionsWithType } from '../shared/actions';
import { requestTriple } from '../shared/requests';

// What the blockchains tell of the wallet's transactions. Each history takes its own out of it.

/** Older than the second blockchain. */
const NAMESPACE = 'BTC/HISTORY';

/** Reads what is new on a blockchain. */
export const {
  key: UPDATE_TRANSACTIONS,
  REQUEST: UPDATE_TRANSACTIONS_REQUEST,
  SUCCESS: UPDATE_TRANSACTIONS_SUCCESS,
  FAILURE: UPDATE_TRANSACTIONS_FAILURE,
  request: updateTransactions,
  success: updateTransactionsSuccess,
  failure: updateTransactionsFailure,
} = requestTriple('older', NAMESPACE, 'UPDATE_TRANSACTIONS', {
  /** `lastSeenBlock` is the latest one that the history was read for; without one it is read from the start. */
  request: (blockchain: Blockchain, lastSeenBlock: Block | 0 = 0) => ({ blockchain, lastSeenBlock }),
  success: toUpdate,
});

export const SET_TRANSACTIONS = `${NAMESPACE}/SET_TRANSACTIONS` as const;
/** Tells the histories of transactions that no reading has brought. */
export const setTransactions = (...update: Parameters<typeof toUpdate>) =>
  ({ type: SET_TRANSACTIONS, payload: toUpdate(...update) }) as const;

function toUpdate(
  transactions: readonly Transaction[],
  /** Unix seconds. */
  currentTime: number,
  latestBlockNumber?: number,
) {
  return { transactions, currentTime, latestBlockNumber };
}

export const SET_LOST_COINS = `${NAMESPACE}/SET_LOST_TRANSACTIONS` as const;
/**
 * Tells which transactions the explorer of a coin still knows, of all there have been, and what has become of own payments
 * that are in no block.
 */
export const setLostCoins = (
  blockchain: Blockchain,
  knownIds: readonly string[],
  /** Unix seconds. */
  currentTime: number,
  fates: Fates = {},
) => ({ type: SET_LOST_COINS, payload: { blockchain, knownIds, currentTime, fates } }) as const;

export const LOAD_TRANSACTION_RATE = `${NAMESPACE}/LOAD_TRANSACTION_RATE` as const;
/** Asks what the transaction's asset was worth at its time. */
export const loadTransactionRate = (transaction: Transaction, currencySymbol: string) =>
  ({ type: LOAD_TRANSACTION_RATE, payload: { transaction, currencySymbol } }) as const;

export const SET_TRANSACTION_RATE = `${NAMESPACE}/SET_TRANSACTION_RATE` as const;
export const setTransactionRate = (
  blockchain: Blockchain,
  transactionId: string,
  currencyValue: string,
  currencySymbol: string,
) =>
  ({
    type: SET_TRANSACTION_RATE,
    payload: { blockchain, transactionId, currencyValue, currencySymbol },
  }) as const;

export const { setLostTransactions, updateStatuses } = decorateActionsWithType({
  /** Tells which of an address's transactions the network still knows, of those in the block and behind it. */
  setLostTransactions: (
    address: string,
    knownTransactionsHashes: readonly string[],
    afterBlock: number,
    currentTime: number,
  ) =>
    ({
      type: 'HISTORY/SET_LOST_TRANSACTIONS',
      payload: { address, knownTransactionsHashes, afterBlock, currentTime },
    }) as const,
  /**
   * Tells what has become of own payments that are in no block. Of all others time says whether they are lost, and the blocks
   * on top of them whether they can still be taken back.
   */
  updateStatuses: (currentTime: number, latestBlockNumber?: number, fates: Fates = {}) =>
    ({ type: 'HISTORY/UPDATE_STATUSES', payload: { currentTime, latestBlockNumber, fates } }) as const,
});
