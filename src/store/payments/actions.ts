/*
 * Defines the actions that ask for a payment to be prepared and for a prepared one to be sent,
 * each with its success and failure. What the first success carries goes into the second request,
 * but by its type only in the form for coins, not as an Ethereum transaction.
 */
import type { Asset } from '~/lib/asset';
import type { TransferRequest } from '~/wallet/adapter';
import type { PreparedPayment } from '~/wallet/coinAdapter';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import type { Transaction } from '~/wallet/transaction';
import { requestTriple } from '../shared/requests';
import type { Intent } from './etherActions';

/** Older than the second blockchain. */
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
  // Only the asset is required. `extra` falls back to an empty object, while the other fields stay
  // undefined when left out.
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
  // A caller that names no intent sends a plain transfer.
  request: (transaction: PreparedPayment, password: string, intent: Intent = 'transfer') => ({
    transaction,
    password,
    intent,
  }),
  // Here the intent has no default: whoever reports the success must hand on that of the request,
  // along with the time.
  success: (transaction: Transaction, currentTime: number, intent: Intent) => ({
    transaction,
    currentTime,
    intent,
  }),
});
