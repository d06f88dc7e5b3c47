import { createSelector } from 'reselect';
import { ETHEREUM, getAssetId } from '~/lib/asset';
import { toInternalAddress } from '~/lib/etherNames';
import type { Pair } from './pair';
import { INITIAL_STATE, type STATE_KEY, type TokenSwapState } from './reducer';

type Store = { readonly [STATE_KEY]?: TokenSwapState };

/** A pair as the screens read it. */
export type SwapPair = Pair & {
  readonly kycMinTier: number;
  readonly baseAssetId: string;
  readonly quoteAssetId: string;
};

/** Of each transaction of a swap, where the pair names no limit. */
export const DEFAULT_GAS_QUANTITY = 400_000;
/** What a pair asks for that names no identity tier. */
export const DEFAULT_KYC_TIER = 0;

export const getPairs = createSelector(
  [(state: Store) => (state.tokenSwap ?? INITIAL_STATE).pairs],
  (pairs): readonly SwapPair[] =>
    pairs.map((pair) => ({
      ...pair,
      kycMinTier: pair.kycMinTier ?? DEFAULT_KYC_TIER,
      baseAssetId: toAssetId(pair.baseTokenAddress),
      quoteAssetId: toAssetId(pair.quoteTokenAddress),
    })),
);

export const getActivePairs = createSelector([getPairs], (pairs) => pairs.filter(({ isActive }) => isActive));

export const getSupportedAssetsIds = createSelector(
  [getActivePairs],
  (pairs): ReadonlySet<string> =>
    new Set(pairs.flatMap(({ baseAssetId, quoteAssetId }) => [baseAssetId, quoteAssetId])),
);

/** The two sides of every pair that is offered, each once. The zero address stands for Ether. */
export const getSupportedAssets = createSelector([getActivePairs], (pairs) => {
  const sides = pairs.flatMap(({ baseTokenAddress, quoteTokenAddress }) => [
    baseTokenAddress,
    quoteTokenAddress,
  ]);
  return [...new Set(sides)].map((address) => ({ blockchain: ETHEREUM, address }) as const);
});

export const isAssetSupported =
  (assetId: string) =>
  (state: Store): boolean =>
    getSupportedAssetsIds(state).has(assetId);

/** The pair that a swap opens with. */
export const getDefaultPair = createSelector(
  [getActivePairs],
  (pairs): SwapPair | undefined => pairs.find(({ isDefault }) => isDefault) ?? pairs[0],
);

/** The limit for each transaction of a swap. The order of the symbols counts. */
export const getPairGasLimit =
  (baseSymbol?: string, quoteSymbol?: string) =>
  (state: Store): number =>
    getActivePairs(state).find((pair) => pair.baseSymbol === baseSymbol && pair.quoteSymbol === quoteSymbol)
      ?.gasLimit ?? DEFAULT_GAS_QUANTITY;

const toAssetId = (address: string): string => getAssetId(ETHEREUM, toInternalAddress(address));
