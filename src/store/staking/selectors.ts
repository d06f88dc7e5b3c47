import type { Earning } from '~/api/staking';
import { ETHEREUM } from '~/lib/asset';
import { isUnderWay, type Note } from '../outbox/note';
import { getNotesOf } from '../outbox/selectors';
import type { ReadAccount } from './actions';
import { INITIAL_STATE, type STATE_KEY, type StakingState } from './reducer';

type Store = { readonly [STATE_KEY]?: StakingState };
type Outbox = Parameters<ReturnType<typeof getNotesOf>>[0];

const NO_ACTIVITIES: readonly Earning[] = [];

export const getStaking = (state: Store): StakingState => state.staking ?? INITIAL_STATE;
/** The user's account, without fields until the service has answered. */
export const getStakingData = (state: Store): ReadAccount => getStaking(state).stakingData;
/** What the user's stake has earned. */
export const getActivities = (state: Store): readonly Earning[] =>
  getStakingData(state).activity ?? NO_ACTIVITIES;

/** By which the outbox knows a withdrawal of what was earned. */
export const WITHDRAWAL_INTENT = 'staking-withdrawal';

const getWithdrawals = (state: Outbox): readonly Note[] =>
  getNotesOf(ETHEREUM)(state).filter(({ intent }) => intent === WITHDRAWAL_INTENT);

/** The height of the latest block with a withdrawal of this wallet, 0 when there was none lately. */
export const getLastWithdrawal = (state: Outbox): number =>
  Math.max(0, ...getWithdrawals(state).map(({ block = 0 }) => block));

/** The service was asked before the latest withdrawal: it still tells of what that one has taken. */
export const isOutdated = (state: Store & Outbox): boolean =>
  getLastWithdrawal(state) > (getStakingData(state).lastWithdrawal ?? 0);

/** Whether the earnings that the service tells of are still there. If not, the contract would refuse, for a fee. */
export const canWithdraw = (state: Store & Outbox): boolean =>
  !isOutdated(state) && !getWithdrawals(state).some(isUnderWay);
