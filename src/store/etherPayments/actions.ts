import type { GasEstimate } from '~/api/ethereum/estimate';
import type { EthereumTransaction } from '~/api/ethereum/schemas';
import { ETHEREUM } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import type { FeePriority } from '~/lib/feePriority';
import type { TxParams } from '~/lib/txParams';
import { decorateActionsWithType } from '../shared/actions';
import { connectionError as chainConnectionError } from '../wallets/actions';

/** What a sender could send of their Ether, in wei. Below zero when the fee alone is more than they have. */
export type TransferableAmount = { readonly amount: BigNumber; readonly estimatedGas: GasEstimate };

/** Why a transaction was made: the default is "transfer". */
export type Intent = string;

export const INVALID_PASSWORD_ERROR = 'WALLETS/INVALID_PASSWORD_ERROR';
export const SEND_TRANSACTION_SUCCESS = 'WALLETS/SEND_TRANSACTION_SUCCESS';

/**
 * Preparing, sending and measuring a payment of Ether. Each request ends with exactly one of its outcomes, which do
 * not say whose they are: whoever waits takes the first.
 */
export const {
  prepareTransaction,
  prepareTransactionSuccess,
  prepareTransactionError,
  insufficientEstimatedGasError,
  connectionError,
  sendTransaction,
  sendTransactionSuccess,
  sendTransactionError,
  invalidPasswordError,
  insufficientFundError,
  calculateMaxTransferable,
  calculateMaxTransferableSuccess,
  calculateMaxTransferableError,
} = decorateActionsWithType({
  prepareTransaction: (metaTxParams: TxParams) =>
    ({ type: 'WALLETS/PREPARE_TRANSACTION', payload: { metaTxParams } }) as const,
  /** `estimatedGas` is what the transaction is expected to use, without a buffer. */
  prepareTransactionSuccess: (txParams: TxParams, estimatedGas: number) =>
    ({ type: 'WALLETS/PREPARE_TRANSACTION_SUCCESS', payload: { txParams, estimatedGas } }) as const,
  prepareTransactionError: (error: unknown) =>
    ({ type: 'WALLETS/PREPARE_TRANSACTION_ERROR', payload: { error } }) as const,
  /** The fee is more than the transaction may use. */
  insufficientEstimatedGasError: () => ({ type: 'WALLETS/INSUFFICIENT_ESTIMATED_GAS_ERROR' }) as const,
  connectionError: () => chainConnectionError(ETHEREUM),

  sendTransaction: (txParams: TxParams, password: string, intent: Intent = 'transfer') =>
    ({ type: 'WALLETS/SEND_TRANSACTION', payload: { txParams, password, intent } }) as const,
  sendTransactionSuccess: (tx: EthereumTransaction, intent: Intent) =>
    ({ type: SEND_TRANSACTION_SUCCESS, payload: { tx, intent } }) as const,
  sendTransactionError: (error: { readonly general: string }) =>
    ({ type: 'WALLETS/SEND_TRANSACTION_ERROR', payload: { error } }) as const,
  invalidPasswordError: (error?: unknown) => ({ type: INVALID_PASSWORD_ERROR, payload: { error } }) as const,
  /** The send form found that the balance does not suffice. */
  insufficientFundError: () => ({ type: 'WALLETS/INSUFFICIENT_FUND_ERROR' }) as const,

  calculateMaxTransferable: (
    senderBalance: BigNumber,
    sender: string,
    receiver: string,
    priority: FeePriority,
    gas?: number,
    data?: string,
  ) =>
    ({
      type: 'WALLETS/CALCULATE_MAX_TRANSFERABLE',
      payload: { senderBalance, sender, receiver, priority, gas, data },
    }) as const,
  calculateMaxTransferableSuccess: (transferableAmount: TransferableAmount) =>
    ({ type: 'WALLETS/CALCULATE_MAX_TRANSFERABLE_SUCCESS', payload: { transferableAmount } }) as const,
  calculateMaxTransferableError: () => ({ type: 'WALLETS/CALCULATE_MAX_TRANSFERABLE_ERROR' }) as const,
});
