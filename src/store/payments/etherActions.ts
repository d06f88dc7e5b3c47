import type { GasEstimate } from '~/api/ethereum/estimate';
import type { EthereumTransaction } from '~/api/ethereum/schemas';
import { ETHEREUM } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import type { FeePriority } from '~/lib/feePriority';
import type { TxParams } from '~/lib/txParams';
import { decorateActionsWithType, type Thunk } from '../shared/actions';
import { connectionError as chainConnectionError } from '../wallets/actions';

/** What a sender could send of their Ether, in wei. Below zero when the fee alone is more than they have. */
export type TransferableAmount = { readonly amount: BigNumber; readonly estimatedGas: GasEstimate };

/** Why a transaction was made: the default is "transfer". */
export type Intent = string;

export const INVALID_PASSWORD_ERROR = 'WALLETS/INVALID_PASSWORD_ERROR';
export const SEND_TRANSACTION_SUCCESS = 'WALLETS/SEND_TRANSACTION_SUCCESS';

/** What an outcome that is a failure carries beside its payload. */
const failed = (thunk?: Thunk) => ({ error: true, meta: { thunk } }) as const;

/**
 * Preparing, sending and measuring a payment of Ether. Each request ends with exactly one of its outcomes, which carries the
 * request's key: `outcomeOf` waits for it. The types are older than the keys.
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
  prepareTransaction: (metaTxParams: TxParams) => {
    const type = 'WALLETS/PREPARE_TRANSACTION';
    return { type, payload: { metaTxParams }, meta: { thunk: type as Thunk } } as const;
  },
  /** `estimatedGas` is what the transaction is expected to use, without a buffer. */
  prepareTransactionSuccess: (txParams: TxParams, estimatedGas: number, thunk?: Thunk) =>
    ({
      type: 'WALLETS/PREPARE_TRANSACTION_SUCCESS',
      payload: { txParams, estimatedGas },
      meta: { thunk },
    }) as const,
  prepareTransactionError: (error: unknown, thunk?: Thunk) =>
    ({ type: 'WALLETS/PREPARE_TRANSACTION_ERROR', payload: { error }, ...failed(thunk) }) as const,
  /** The fee is more than the transaction may use. */
  insufficientEstimatedGasError: (thunk?: Thunk) =>
    ({ type: 'WALLETS/INSUFFICIENT_ESTIMATED_GAS_ERROR', ...failed(thunk) }) as const,
  connectionError: (thunk?: Thunk) => ({ ...chainConnectionError(ETHEREUM), ...failed(thunk) }) as const,

  sendTransaction: (txParams: TxParams, password: string, intent: Intent = 'transfer') => {
    const type = 'WALLETS/SEND_TRANSACTION';
    return { type, payload: { txParams, password, intent }, meta: { thunk: type as Thunk } } as const;
  },
  sendTransactionSuccess: (tx: EthereumTransaction, intent: Intent, thunk?: Thunk) =>
    ({ type: SEND_TRANSACTION_SUCCESS, payload: { tx, intent }, meta: { thunk } }) as const,
  sendTransactionError: (error: { readonly general: string; readonly message?: string }, thunk?: Thunk) =>
    ({ type: 'WALLETS/SEND_TRANSACTION_ERROR', payload: { error }, ...failed(thunk) }) as const,
  invalidPasswordError: (error?: unknown, thunk?: Thunk) =>
    ({ type: INVALID_PASSWORD_ERROR, payload: { error }, ...failed(thunk) }) as const,
  /** The send form found that the balance does not suffice. */
  insufficientFundError: () => ({ type: 'WALLETS/INSUFFICIENT_FUND_ERROR' }) as const,

  calculateMaxTransferable: (
    senderBalance: BigNumber,
    sender: string,
    receiver: string,
    priority: FeePriority,
    gas?: number,
    data?: string,
  ) => {
    const type = 'WALLETS/CALCULATE_MAX_TRANSFERABLE';
    const payload = { senderBalance, sender, receiver, priority, gas, data };
    return { type, payload, meta: { thunk: type as Thunk } } as const;
  },
  calculateMaxTransferableSuccess: (transferableAmount: TransferableAmount, thunk?: Thunk) =>
    ({
      type: 'WALLETS/CALCULATE_MAX_TRANSFERABLE_SUCCESS',
      payload: { transferableAmount },
      meta: { thunk },
    }) as const,
  calculateMaxTransferableError: (thunk?: Thunk) =>
    ({ type: 'WALLETS/CALCULATE_MAX_TRANSFERABLE_ERROR', ...failed(thunk) }) as const,
});

export type PreparationOutcome = ReturnType<
  | typeof prepareTransactionSuccess
  | typeof prepareTransactionError
  | typeof insufficientEstimatedGasError
  | typeof connectionError
>;
export type SendingOutcome = ReturnType<
  typeof sendTransactionSuccess | typeof sendTransactionError | typeof invalidPasswordError
>;
