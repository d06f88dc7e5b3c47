import type { Earning, StakingAccount } from '~/api/staking';
import { INITIAL_STATE, type STATE_KEY, type StakingState } from './reducer';

type Store = { readonly [STATE_KEY]?: StakingState };

const NO_ACTIVITIES: readonly Earning[] = [];

export const getStaking = (state: Store): StakingState => state.staking ?? INITIAL_STATE;
/** The user's account, without fields until the service has answered. */
export const getStakingData = (state: Store): StakingAccount => getStaking(state).stakingData;
/** What the user's stake has earned. */
export const getActivities = (state: Store): readonly Earning[] =>
  getStakingData(state).activity ?? NO_ACTIVITIES;
