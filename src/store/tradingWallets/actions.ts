import { curry } from '~/lib/curry';
import type { TxParams } from '~/lib/txParams';
import type { Thunk } from '../shared/actions';
import { requestTriple } from '../shared/requests';

export const TRADING_WALLETS = 'TRADING_WALLETS';

/** The two contracts behind a trading wallet, each of which may have a successor. */
export type ContractKey = 'logic' | 'exchange';

/** What the transactions are noted for that make a trading wallet, or move it to a newer contract. */
export const ACTIVATION_INTENT = 'trading-wallet-activation';
export const UPDATE_INTENTS = {
  logic: 'trading-wallet-logic',
  exchange: 'trading-wallet-exchange',
} as const satisfies Record<ContractKey, string>;

export const GENERATE_TRADING_WALLET = `${TRADING_WALLETS}/GENERATE_TRADING_WALLET`;
export const GENERATE_TRADING_WALLET_SUCCESS = `${GENERATE_TRADING_WALLET}/SUCCESS`;
export const GENERATE_TRADING_WALLET_FAILURE = `${GENERATE_TRADING_WALLET}/FAILURE`;

/** The account has a trading wallet. */
export const generateTradingWalletSuccess = (account: number, wallet: string) =>
  ({ type: GENERATE_TRADING_WALLET_SUCCESS, payload: { account, wallet } }) as const;
/** The account has no trading wallet. The activation with this hash may still make it. */
export const generateTradingWalletFailure = (account: number, activation?: string) =>
  ({ type: GENERATE_TRADING_WALLET_FAILURE, payload: { account, activation } }) as const;

type Failure = { readonly key: ContractKey; readonly account: number; readonly error: unknown };

const triple = requestTriple('suffixed', TRADING_WALLETS, 'UPDATE_TRADING_WALLET', {
  request: (key: ContractKey, transaction: TxParams, password: string) => ({ key, transaction, password }),
  success: (key: ContractKey, account: number, hash: string) => ({ key, account, hash }),
});

export const {
  key: UPDATE_TRADING_WALLET,
  REQUEST: UPDATE_TRADING_WALLET_REQUEST,
  SUCCESS: UPDATE_TRADING_WALLET_SUCCESS,
  FAILURE: UPDATE_TRADING_WALLET_FAILURE,
  success: updateTradingWalletSuccess,
} = triple;

type UpdateRequest = ReturnType<typeof triple.request>;

/**
 * Sends a prepared upgrade. The transaction and the password may follow later.
 *
 * @example
 * const update = updateTradingWalletRequest('logic');
 * dispatch(update(txParams, password));
 */
export const updateTradingWalletRequest = curry(3, triple.request as never) as {
  (key: ContractKey): (transaction: TxParams, password: string) => UpdateRequest;
  (key: ContractKey, transaction: TxParams, password: string): UpdateRequest;
};

export const updateTradingWalletFailure = (
  key: ContractKey,
  account: number,
  error: unknown,
  thunk?: Thunk,
) => triple.failure({ key, account, error } satisfies Failure, thunk);

export const SET_TRADING_WALLET_LATEST = `${UPDATE_TRADING_WALLET}/SET_TRADING_WALLET_LATEST`;
/** Tells of the newest contract. */
export const setTradingWalletLatest = (key: ContractKey, address?: string | null, version?: number) =>
  ({ type: SET_TRADING_WALLET_LATEST, payload: { key, address, version } }) as const;

export const SET_TRADING_WALLET_CURRENT = `${UPDATE_TRADING_WALLET}/SET_TRADING_WALLET_CURRENT`;
/** Tells which contract the trading wallet uses. */
export const setTradingWalletCurrent = (key: ContractKey, account: number, address?: string | null) =>
  ({ type: SET_TRADING_WALLET_CURRENT, payload: { key, account, address } }) as const;

export const UPDATE_TRADING_WALLET_CONFIRMED = `${UPDATE_TRADING_WALLET}_CONFIRMED` as const;
export const updateTradingWalletTxConfirmed = (key: ContractKey, account: number) =>
  ({ type: UPDATE_TRADING_WALLET_CONFIRMED, payload: { key, account } }) as const;

export const UPDATE_TRADING_WALLET_FAILED = `${UPDATE_TRADING_WALLET}_FAILED` as const;
export const updateTradingWalletTxFailed = (key: ContractKey, account: number) =>
  ({ type: UPDATE_TRADING_WALLET_FAILED, payload: { key, account } }) as const;
