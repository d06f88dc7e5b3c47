import type { Asset, Blockchain } from '~/lib/asset';
import type { Block, TransferRequest } from '~/wallet/adapter';
import type { PreparedPayment } from '~/wallet/coinAdapter';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import type { Transaction } from '~/wallet/transaction';
import type { Intent } from '../etherPayments/actions';
import type { Fates } from '../outbox/note';
import { requestTriple } from '../shared/requests';

/**
 * The history of every blockchain is asked for, and told, by these actions: the namespace is older than the second
 * chain. Ether has a slice of its own, which takes its records out of the same actions.
 */
const NAMESPACE = 'BTC/HISTORY';

/** Has a payment prepared, whose amount is in base units. */
export const {
  key: PREPARE_TRANSACTION,
  REQUEST: PREPARE_TRANSACTION_REQUEST,
  SUCCESS: PREPARE_TRANSACTION_SUCCESS,
  FAILURE: PREPARE_TRANSACTION_FAILURE,
  request: prepareTransaction,
  success: prepareTransactionSuccess,
  failure: prepareTransactionFailure,
} = requestTriple('older', NAMESPACE, 'PREPARE_TRANSACTION', {
  request: (
    asset: Asset,
    to?: string,
    amount?: TransferRequest['amount'],
    priority?: TransferRequest['priority'],
    data?: string,
    extra: TransferRequest['extra'] = {},
  ) => ({ asset, to, amount, priority, data, extra }),
  success: (transaction: PreparedPayment | PreparedTransaction) => ({ transaction }),
});

/** Sends a prepared payment of Bitcoin or Litecoin. A wrong password gets neither of the outcomes. */
export const {
  key: SEND_TRANSACTION,
  REQUEST: SEND_TRANSACTION_REQUEST,
  SUCCESS: SEND_TRANSACTION_SUCCESS,
  FAILURE: SEND_TRANSACTION_FAILURE,
  request: sendTransaction,
  success: sendTransactionSuccess,
  failure: sendTransactionFailure,
} = requestTriple('older', NAMESPACE, 'SEND_TRANSACTION', {
  request: (transaction: PreparedPayment, password: string, intent: Intent = 'transfer') => ({
    transaction,
    password,
    intent,
  }),
  success: (transaction: Transaction, currentTime: number, intent: Intent) => ({
    transaction,
    currentTime,
    intent,
  }),
});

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
/** Tells the Ether history of transactions that no refresh has brought. */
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

export const SET_LOST_TRANSACTIONS = `${NAMESPACE}/SET_LOST_TRANSACTIONS` as const;
/**
 * Tells which transactions the explorer of a coin still knows, of all there have been, and what has become of own payments
 * that are in no block.
 */
export const setLostTransactions = (
  blockchain: Blockchain,
  knownIds: readonly string[],
  /** Unix seconds. */
  currentTime: number,
  fates: Fates = {},
) => ({ type: SET_LOST_TRANSACTIONS, payload: { blockchain, knownIds, currentTime, fates } }) as const;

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
