/*
 * Keeps two things of different origin in one flat record: the fields of the published document,
 * and under `stakingData` the account of the present wallet. Each action replaces one of them and
 * carries the other over, and content that equals what is there leaves the state object as it was.
 */
import { readStakingAccount } from '~/api/staking';
import { deepSetIfChanged, get } from '~/lib/path';
import { open } from '~/lib/schema';
import { rehydrate, reset } from '../core/actions';
import type { Action } from '../shared/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { WALLET_REPLACED } from '../wallets/actions';
import { FETCH_STAKING_DATA_SUCCESS, type ReadAccount, STAKING_UPDATE, type updateStaking } from './actions';

export const STATE_KEY = 'staking';

/** The fields of the hosted staking document, and beside them the user's account. */
export type StakingState = { readonly stakingData: ReadAccount; readonly [field: string]: unknown };
export const INITIAL_STATE: StakingState = { stakingData: {} };

export default buildReducerForActions(INITIAL_STATE, {
  [STAKING_UPDATE]: (state, { payload }: ReturnType<typeof updateStaking>) => {
    const fields = Object.entries(payload).map(([name, value]) => [
      name,
      // A date comes as a record of its seconds and their fractions.
      get(value, 'seconds') || value,
    ]);
    // Fields that the new document lacks disappear. `stakingData` comes last, so that a field of
    // that name in the document cannot displace the account.
    return overwrite(state, { ...Object.fromEntries(fields), stakingData: state.stakingData });
  },
  // Without an account the payload is undefined, and selectors need a record to read from.
  [FETCH_STAKING_DATA_SUCCESS]: (state, { payload }: Action) =>
    overwrite(state, { ...state, stakingData: payload ?? {} }),
  [WALLET_REPLACED]: (state) => overwrite(state, { ...state, ...INITIAL_STATE }),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, open({ stakingData: readStakingAccount })),
  [reset.type]: () => INITIAL_STATE,
});

const overwrite = (state: StakingState, next: object): StakingState => deepSetIfChanged(state, [], next);
