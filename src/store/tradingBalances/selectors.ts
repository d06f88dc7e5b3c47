import { createSelector } from 'reselect';
import type { ETHEREUM } from '~/lib/asset';
import { getActiveAccount } from '../wallets/selectors';
import type { TradingBalance } from './actions';

type Entry = TradingBalance & { readonly assetId: string; readonly blockchain: typeof ETHEREUM };
type Store = {
  readonly tradingBalances?: { readonly byAccount: Readonly<Record<number, readonly Entry[]>> };
};

const NO_BALANCES: readonly Entry[] = [];

/** The entries of every account. */
export const getAllBalances = createSelector(
  [(state: Store) => state.tradingBalances?.byAccount],
  (byAccount = {}): readonly Entry[] => Object.values(byAccount).flat(),
);

/** The entries of the active account. */
export const getBalances = (state: Store & Parameters<typeof getActiveAccount>[0]): readonly Entry[] =>
  state.tradingBalances?.byAccount[getActiveAccount(state)] ?? NO_BALANCES;
