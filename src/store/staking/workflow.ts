/*
 * Connects the staking actions to the sagas that carry them out. Once a wallet is ready, it
 * follows the published document and asks for the account at intervals; both end up in the staking
 * reducer. Polling and settled withdrawals only put a request, so that one watcher does the
 * fetching and a newer request replaces an older one.
 */
import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { fetchData } from '~/api/staking';
import { ETHEREUM } from '~/lib/asset';
import { noteSettled } from '../outbox/actions';
import { answerAll, answerAlone } from '../shared/answer';
import { documentsOf, follow } from '../shared/follow';
import { repeat } from '../shared/poll';
import type { Services } from '../shared/services';
import { takeEvery, takeLatest } from '../shared/supervisor';
import { INIT_WALLET_SUCCESS } from '../wallets/actions';
import { forThisWallet } from '../wallets/forThisWallet';
import { requireAddress } from '../wallets/requireAddress';
import {
  FETCH_STAKING_DATA_REQUEST,
  fetchStakingDataFailure,
  fetchStakingDataRequest,
  fetchStakingDataSuccess,
  PREPARE_SUBMIT_STAKING_REQUEST,
  prepareSubmitStakingFailure,
  SEND_WITHDRAW_STAKING_REQUEST,
  SIMULATE_WITHDRAW_STAKING_REQUEST,
  SUBMIT_STAKING_REQUEST,
  sendStakingWithdrawRequestFailure,
  simulateStakingWithdrawRequestFailure,
  submitStakingFailure,
  updateStaking,
} from './actions';
import { getLastWithdrawal, isOutdated } from './selectors';
import { prepareTransactions, submitStaking } from './stake';
import { sendWithdrawTransaction, simulateWithdrawTransaction } from './withdraw';

const POLL_INTERVAL_MS = 30_000;

/** Keeps what is known of staking, stakes QIR, and withdraws what they have earned. */
export default function* staking({ hostedBackend }: Services): SagaGenerator<void> {
  // The watch starts anew with each wallet that is made ready. An empty collection gives `{}`,
  // which clears the document's fields and leaves the account.
  yield* takeLatest(INIT_WALLET_SUCCESS, function* fetchStakings() {
    try {
      // All that is published is one document, whatever its id.
      yield* follow(hostedBackend.collection('staking'), (documents) =>
        updateStaking(documentsOf(documents).at(-1)?.[1] ?? {}),
      );
    } catch (error) {
      // The watch is over after an error, until a wallet is made ready again. The other watchers
      // go on.
      console.warn('Staking watcher error', error);
    }
  });
  yield* takeLatest(INIT_WALLET_SUCCESS, () =>
    repeat(POLL_INTERVAL_MS, function* stakingUpdater() {
      yield* put(fetchStakingDataRequest());
    }),
  );
  // A settled withdrawal raises the latest known block above the one noted with the account, so
  // the account is fetched at once instead of at the next poll.
  yield* takeEvery(noteSettled.type, function* () {
    if (yield* select(isOutdated)) yield* put(fetchStakingDataRequest());
  });
  yield* takeLatest(
    FETCH_STAKING_DATA_REQUEST,
    answerAll(fetchStakingDataFailure, forThisWallet(fetchStakingData)),
  );
  yield* takeLatest(
    PREPARE_SUBMIT_STAKING_REQUEST,
    answerAll(prepareSubmitStakingFailure, prepareTransactions),
  );
  // A newer request must not cancel this one, which could then stop between the approval and the
  // stake. Preparing sends nothing and can be dropped for a newer request.
  yield* takeEvery(SUBMIT_STAKING_REQUEST, answerAlone(submitStakingFailure, submitStaking));
  yield* takeLatest(
    SIMULATE_WITHDRAW_STAKING_REQUEST,
    answerAll(simulateStakingWithdrawRequestFailure, simulateWithdrawTransaction),
  );
  yield* takeEvery(
    SEND_WITHDRAW_STAKING_REQUEST,
    answerAlone(sendStakingWithdrawRequestFailure, sendWithdrawTransaction),
  );
}

function* fetchStakingData() {
  const address = yield* requireAddress(ETHEREUM);
  // Read before the service is asked. If a withdrawal settles in block 120 during the call, the
  // account still carries, say, 100 and counts as outdated. Read afterwards, it would carry 120,
  // and earnings already taken would seem to be there.
  const lastWithdrawal = yield* select(getLastWithdrawal);
  const account = yield* call(fetchData, address);
  return fetchStakingDataSuccess(account && { ...account, lastWithdrawal });
}
