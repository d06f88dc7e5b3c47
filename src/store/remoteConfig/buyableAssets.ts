import { createSelector } from 'reselect';
import { getAssets } from '../assets/selectors';
import { getAssetsBuySetting } from './selectors';
import type { BuySetting } from './settings';

/** An asset that can be bought, and how. */
export type BuyableAsset = BuySetting & { readonly id: string; readonly name: string; readonly img?: string };

/** What the catalogue knows of all that can be bought, in the order of the settings. */
export const getBuyableAssets = createSelector(
  [getAssetsBuySetting, getAssets],
  (settings, assets): readonly BuyableAsset[] =>
    Object.entries(settings).flatMap(([id, setting]) => {
      const asset = assets[id];
      return asset ? [{ ...setting, id, name: asset.name, img: asset.img }] : [];
    }),
);
