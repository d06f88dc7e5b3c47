/*
 * Reads the configurations of all assets or of a single one, also while the store has no such
 * slice yet.
 */
import { lookUp } from '~/lib/ownKey';
import type { AssetConfiguration, AssetConfigurations } from './actions';
import type { AssetsConfigurationState, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: AssetsConfigurationState };

/**
 * One shared object: a fresh literal at each call would look like a change to whoever compares by
 * reference.
 */
const NO_CONFIGURATIONS: AssetConfigurations = {};

export const getAssetsConfigurations = (state: Store): AssetConfigurations =>
  state.assetsConfiguration?.byId ?? NO_CONFIGURATIONS;

export const getAssetsConfigurationById =
  (assetId: string) =>
  (state: Store): AssetConfiguration | undefined =>
    lookUp(getAssetsConfigurations(state), assetId);
