import { createSelector } from 'reselect';
import type { ETHEREUM } from '~/lib/asset';
import type { TradingBalance } from './actions';

type Entry = TradingBalance & { readonly assetId: string; readonly blockchain: typeof ETHEREUM };
type Store = {
  readonly tradingBalances?: { readonly byAccount: Readonly<Record<number, readonly Entry[]>> };
};

/** The entries of every account. */
export const getAllBalances = createSelector(
  [(state: Store) => state.tradingBalances?.byAccount],
  (byAccount = {}): readonly Entry[] => Object.values(byAccount).flat(),
);
