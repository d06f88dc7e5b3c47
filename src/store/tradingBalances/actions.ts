import { requestTriple } from '../shared/requests';

export const NAMESPACE = 'TRADING_BALANCES';

/** What the trading wallet holds of one asset, in base units. */
export type TradingBalance = {
  /** A token's contract, for Ether "ether". */
  readonly address: string;
  /** The part that no order holds. */
  readonly available: string;
  readonly total: string;
};

export const {
  key: UPDATE_BALANCES,
  REQUEST: UPDATE_BALANCES_REQUEST,
  SUCCESS: UPDATE_BALANCES_SUCCESS,
  FAILURE: UPDATE_BALANCES_FAILURE,
  request: updateBalancesRequest,
  success: updateBalancesSuccess,
  failure: updateBalancesFailure,
} = requestTriple('newer', NAMESPACE, 'UPDATE_BALANCES', {
  request: (account: number) => ({ account }),
  success: (account: number, balances: readonly TradingBalance[]) => ({ account, balances }),
});
