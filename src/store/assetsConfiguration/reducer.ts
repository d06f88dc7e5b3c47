/*
 * Keeps the checked configurations by asset id. A new update and the state taken back from storage
 * both pass through readConfigurations, so neither way in can skip the rule. A reset returns to
 * the empty map.
 */
import { setIfChanged } from '~/lib/path';
import { open } from '~/lib/schema';
import { rehydrate, reset } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import {
  ASSETS_CONFIGURATION_UPDATES,
  type AssetConfigurations,
  readConfigurations,
  type updatedAssetsConfiguration,
} from './actions';

export const STATE_KEY = 'assetsConfiguration';

export type AssetsConfigurationState = { readonly byId: AssetConfigurations };
export const INITIAL_STATE: AssetsConfigurationState = { byId: {} };

export default buildReducerForActions(INITIAL_STATE, {
  // The new map takes the place of the whole old one: an asset that is missing from the payload
  // loses its configuration.
  [ASSETS_CONFIGURATION_UPDATES]: (state, { payload }: ReturnType<typeof updatedAssetsConfiguration>) =>
    setIfChanged(state, 'byId', readConfigurations(payload.assets)),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, open({ byId: readConfigurations })),
  [reset.type]: () => INITIAL_STATE,
});
