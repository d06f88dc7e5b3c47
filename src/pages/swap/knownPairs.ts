import { getAssetById, isImpostor } from '~/store/assets/selectors';
import type { RootState } from '~/store/reducer';
import { getActivePairs } from '~/store/tokenSwap/selectors';
import type { Pair } from './swapPair';

/**
 * What is offered at present, of what the wallet knows the assets. Nobody signs the pairs: one that gives a token under the
 * symbol of another one is left out.
 */
export const getKnownPairs = (state: RootState): readonly Pair[] =>
  getActivePairs(state).flatMap((pair) => {
    const baseAsset = getAssetById(pair.baseAssetId)(state);
    const quoteAsset = getAssetById(pair.quoteAssetId)(state);
    if (!baseAsset.isAsset || !quoteAsset.isAsset) return [];
    const hasImpostor = [baseAsset, quoteAsset].some((asset) => isImpostor(asset)(state));
    return hasImpostor ? [] : [{ ...pair, baseAsset, quoteAsset }];
  });
