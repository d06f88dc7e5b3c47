import { getAssetById } from '~/store/assets/selectors';
import type { RootState } from '~/store/reducer';
import { getActivePairs } from '~/store/tokenSwap/selectors';
import type { Pair } from './swapPair';

/** What is offered at present, of what the wallet knows the assets. */
export const getKnownPairs = (state: RootState): readonly Pair[] =>
  getActivePairs(state).flatMap((pair) => {
    const baseAsset = getAssetById(pair.baseAssetId)(state);
    const quoteAsset = getAssetById(pair.quoteAssetId)(state);
    return baseAsset.isAsset && quoteAsset.isAsset ? [{ ...pair, baseAsset, quoteAsset }] : [];
  });
