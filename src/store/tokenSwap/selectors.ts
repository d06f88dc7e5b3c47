import { createSelector } from 'reselect';
import { ETHEREUM } from '~/lib/asset';

type Pair = {
  readonly baseTokenAddress: string;
  readonly quoteTokenAddress: string;
  readonly isActive: boolean;
};
type Store = { readonly tokenSwap?: { readonly pairs: readonly Pair[] } };

/** The two sides of every pair that is offered, each once. The zero address stands for Ether. */
export const getSupportedAssets = createSelector([(state: Store) => state.tokenSwap?.pairs], (pairs = []) => {
  const sides = pairs
    .filter(({ isActive }) => isActive)
    .flatMap(({ baseTokenAddress, quoteTokenAddress }) => [baseTokenAddress, quoteTokenAddress]);
  return [...new Set(sides)].map((address) => ({ blockchain: ETHEREUM, address }) as const);
});
