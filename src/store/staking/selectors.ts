import type { Earning } from '~/api/staking';
import { ETHEREUM } from '~/lib/asset';
import { WITHDRAWAL_CALL } from '~/wallet/stakingTransactions';
import { purposeOf } from '../outbox/etherNote';
import { isUnderWay, type Note } from '../outbox/note';
import { getNotesOf } from '../outbox/selectors';
import { getStakingContractAddress } from '../remoteConfig/selectors';
import type { ReadAccount } from './actions';
import { INITIAL_STATE, type STATE_KEY, type StakingState } from './reducer';

type Store = { readonly [STATE_KEY]?: StakingState };
type Chain = Parameters<ReturnType<typeof getNotesOf>>[0] & Parameters<typeof getStakingContractAddress>[0];

const NO_ACTIVITIES: readonly Earning[] = [];

export const getStaking = (state: Store): StakingState => state.staking ?? INITIAL_STATE;
/** The user's account, without fields until the service has answered. */
export const getStakingData = (state: Store): ReadAccount => getStaking(state).stakingData;
/** What the user's stake has earned. */
export const getActivities = (state: Store): readonly Earning[] =>
  getStakingData(state).activity ?? NO_ACTIVITIES;

/** Of what was earned. Another device may have sent them too. */
function getWithdrawals(state: Chain): readonly Note[] {
  const purpose = purposeOf({ to: getStakingContractAddress(state), data: WITHDRAWAL_CALL });
  return getNotesOf(ETHEREUM)(state).filter((note) => note.purpose === purpose);
}

/** The height of the latest block with a withdrawal of this wallet, 0 when there was none lately. */
export const getLastWithdrawal = (state: Chain): number =>
  Math.max(0, ...getWithdrawals(state).map(({ block = 0 }) => block));

/** The service was asked before the latest withdrawal: it still tells of what that one has taken. */
export const isOutdated = (state: Store & Chain): boolean =>
  getLastWithdrawal(state) > (getStakingData(state).lastWithdrawal ?? 0);

/** Whether the earnings that the service tells of are still there. If not, the contract would refuse, for a fee. */
export const canWithdraw = (state: Store & Chain): boolean =>
  !isOutdated(state) && !getWithdrawals(state).some(isUnderWay);
