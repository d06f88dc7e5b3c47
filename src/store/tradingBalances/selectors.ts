/*
 * Reads the entries back out of the store, for one account, the active one or all together. The
 * lookups build on each other: a single asset is searched for in its account's list, and that list
 * is found by account number. A store without this slice yields empty lists, and an asset that is
 * not held yields undefined.
 */
import { createSelector } from 'reselect';
import { getActiveAccount } from '../wallets/selectors';
import type { STATE_KEY, TradingBalanceEntry, TradingBalancesState } from './reducer';

type Store = { readonly [STATE_KEY]?: TradingBalancesState } & Parameters<typeof getActiveAccount>[0];

/**
 * One shared array, so that an account without entries gives the same reference on every call. A
 * fresh one each time would make memoized selectors built on it compute again.
 */
const NO_BALANCES: readonly TradingBalanceEntry[] = [];

/** The entries of every account. */
export const getAllBalances = createSelector(
  [(state: Pick<Store, typeof STATE_KEY>) => state.tradingBalances?.byAccount],
  (byAccount = {}): readonly TradingBalanceEntry[] => Object.values(byAccount).flat(),
);

export const getBalancesByAccount =
  (account: number) =>
  (state: Store): readonly TradingBalanceEntry[] =>
    state.tradingBalances?.byAccount[account] ?? NO_BALANCES;

/** Those of the active account, as the next two. */
export const getBalances = (state: Store): readonly TradingBalanceEntry[] =>
  getBalancesByAccount(getActiveAccount(state))(state);

/** Letter case counts. */
export const getBalance =
  (address: string) =>
  (state: Store): TradingBalanceEntry | undefined =>
    getBalances(state).find((balance) => balance.address === address);

/** What no order holds, in base units. */
export const getAvailableBalanceValue =
  (address: string) =>
  (state: Store): string | undefined =>
    getBalance(address)(state)?.available;

/**
 * The account need not be the active one. Addresses are compared exactly here too.
 */
export const getBalanceByAccount =
  (account: number, address: string) =>
  (state: Store): TradingBalanceEntry | undefined =>
    getBalancesByAccount(account)(state).find((balance) => balance.address === address);
