/*
 * Runs staking actions through the reducer and reads the result back through the selectors. The
 * second document replaces the first, so `former` is gone, while the account fetched earlier
 * stays.
 */
import { expect, test } from 'vitest';
import { walletReplaced } from '../wallets/actions';
import { fetchStakingDataSuccess, updateStaking } from './actions';
import reduce from './reducer';
import { getActivities, getStaking, getStakingData } from './selectors';

test('the published document and the user’s account stand side by side', () => {
  const account = fetchStakingDataSuccess({ stakedAmount: '5.00' });
  const document = { contractAddress: '0x1', end: { seconds: 7, nanoseconds: 1 }, start: { seconds: 0 } };
  const staking = [account, updateStaking({ former: 1 }), updateStaking(document)].reduce(reduce, undefined)!;
  expect(getStaking({ staking })).toEqual({
    ...{ contractAddress: '0x1', end: 7, start: { seconds: 0 } },
    stakingData: { stakedAmount: '5.00' },
  });
  // Equal content must give back the same object, not just an equal one.
  expect([updateStaking(document), account].reduce(reduce, staking)).toBe(staking);

  // Another wallet loses the account but keeps the document, which is the same for everybody.
  const next = { staking: reduce(staking, walletReplaced()) };
  expect([getStaking(next).end, getStakingData(next), getActivities(next)]).toEqual([7, {}, []]);
});
