import { setIfChanged } from '~/lib/path';
import { rehydrate, reset } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { WALLET_REPLACED } from '../wallets/actions';
import { type TierNames, UPDATE, type updateUserSpecificTier } from './actions';
import type { Service } from './tiers';

export const STATE_KEY = 'userSpecificTiers';

/** The documents as they last arrived. A service without one asks of this user what it asks of everybody. */
export type UserSpecificTiersState = { readonly [Name in Service]?: TierNames };
export const INITIAL_STATE: UserSpecificTiersState = {};

export default buildReducerForActions(INITIAL_STATE, {
  [UPDATE]: (state, { payload }: ReturnType<typeof updateUserSpecificTier>) =>
    setIfChanged(state, [payload.key], payload.data),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
  [reset.type]: () => INITIAL_STATE,
  [WALLET_REPLACED]: () => INITIAL_STATE,
});
