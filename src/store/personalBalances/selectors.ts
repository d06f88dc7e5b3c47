/*
 * Reads the balance entries of one account, of the active one or of all, and narrows them by
 * chain, by active flag or to one address. The filtering selectors remember their result for as
 * long as the stored list is the same object, which relies on the reducer keeping unchanged lists.
 * Where the state or the entry is missing, the answer is an empty list, undefined or a total of
 * '0'.
 */
import { createSelector, weakMapMemoize } from 'reselect';
import type { Blockchain } from '~/lib/asset';
import { getActiveAccount } from '../wallets/selectors';
import type { Balance, Balances, PersonalBalancesState, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: PersonalBalancesState } & Parameters<typeof getActiveAccount>[0];

/**
 * One shared array: a fresh one at each call would look like a change and make the memoized
 * filters run again.
 */
const NO_BALANCES: Balances = [];

/** The entries of every account. */
export const getAllBalances = createSelector(
  [(state: Store) => state.personalBalances?.byAccount],
  (byAccount = {}): Balances => Object.values(byAccount).flat(),
);

export const getBalancesByAccount =
  (account: number) =>
  (state: Store): Balances =>
    state.personalBalances?.byAccount[account] ?? NO_BALANCES;

/** The entries of the active account. */
export const getBalances = (state: Store): Balances => getBalancesByAccount(getActiveAccount(state))(state);

// A page makes its selector anew at each rendering: the same arguments give the same one, with what it remembers.
export const getBalancesByActiveStatus = weakMapMemoize((active: boolean) =>
  createSelector([getBalances], (balances) => balances.filter((balance) => balance.active === active)),
);

export const getBalancesByBlockchain = weakMapMemoize((blockchain: Blockchain) =>
  createSelector([getBalances], (balances) =>
    balances.filter((balance) => balance.blockchain === blockchain),
  ),
);

/**
 * The inner getBalancesByAccount makes a new function at each call, so without the outer cache
 * every call would start with an empty memory.
 */
export const getBalancesByAccountAndBlockchain = weakMapMemoize((account: number, blockchain: Blockchain) =>
  createSelector([getBalancesByAccount(account)], (balances) =>
    balances.filter((balance) => balance.blockchain === blockchain),
  ),
);

/** Letter case counts. */
export const getBalance =
  (blockchain: Blockchain, address: string) =>
  (state: Store): Balance | undefined =>
    getBalanceByAccount(getActiveAccount(state), blockchain, address)(state);

/**
 * Tokens are added in lower case, so a caller has to pass the address that way: 0xAB does not find
 * 0xab.
 */
export const getBalanceByAccount =
  (account: number, blockchain: Blockchain, address: string) =>
  (state: Store): Balance | undefined =>
    getBalancesByAccount(account)(state).find(
      (balance) => balance.blockchain === blockchain && balance.address === address,
    );

/** In base units. */
export const getBalanceValue =
  (blockchain: Blockchain, address: string) =>
  (state: Store): string =>
    getBalance(blockchain, address)(state)?.total ?? '0';
