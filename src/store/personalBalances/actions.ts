import type { Blockchain } from '~/lib/asset';
import { requestTriple } from '../shared/requests';

/** New totals (in base units) under the addresses of their entries. */
export type Totals = Readonly<Record<string, { readonly total: string }>>;

export const ADD_BALANCES = 'PERSONAL_BALANCES/ADD_BALANCES';
/** Lists assets that the wallet did not know yet. */
export const addBalances = (account: number, blockchain: Blockchain, addresses?: readonly string[]) =>
  ({ type: ADD_BALANCES, payload: { account, addresses, blockchain } }) as const;

export const DROP_EMPTY = 'PERSONAL_BALANCES/DROP_EMPTY';
/** Takes addresses off the list that have turned out to be no assets. Where the wallet holds something, the entry stays. */
export const dropEmpty = (account: number, blockchain: Blockchain, addresses: readonly string[]) =>
  ({ type: DROP_EMPTY, payload: { account, blockchain, addresses } }) as const;

export const TOGGLE_BALANCE = 'PERSONAL_BALANCES/TOGGLE_BALANCE';
/** Shows an asset in the personal wallet, or hides it. */
export const toggleBalance = (account: number, blockchain: Blockchain, address: string, active: boolean) =>
  ({ type: TOGGLE_BALANCE, payload: { account, address, blockchain, active } }) as const;

export const {
  key: UPDATE_BALANCES,
  REQUEST: UPDATE_BALANCES_REQUEST,
  SUCCESS: UPDATE_BALANCES_SUCCESS,
  FAILURE: UPDATE_BALANCES_FAILURE,
  request: updateBalancesRequest,
  success: updateBalancesSuccess,
  failure: updateBalancesFailure,
} = requestTriple('newer', 'PERSONAL_BALANCES', 'UPDATE_BALANCES', {
  request: (account: number, blockchain: Blockchain) => ({ account, blockchain }),
  success: (account: number, blockchain: Blockchain, balances: Totals) => ({ account, balances, blockchain }),
});
