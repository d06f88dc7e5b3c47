import { call, type SagaGenerator, select, take } from 'typed-redux-saga';
import { publishReferral, publishReferralAddUserReferral } from '~/api/referrals';
import { ETHEREUM } from '~/lib/asset';
import type { Action } from '../shared/actions';
import { CREATE_VAULT_SUCCESS, RESTORE_VAULT_SUCCESS } from '../vault/actions';
import { isInitialized as hasVault } from '../vault/selectors';
import { INIT_WALLET_SUCCESS } from '../wallets/actions';
import { getAddress, getInternalIdentity } from '../wallets/selectors';

export type Invitation = {
  readonly referralCode: string;
  readonly referralHash: string | null;
  /** Another user sent it. */
  readonly isReferralUser: boolean;
};

/** Reports an invitation, on a new device once there is a wallet to report it for. */
export function* handleReferral({ isReferralUser, ...invitation }: Invitation): SagaGenerator<void> {
  const isNewInstall = !(yield* select(hasVault)) && (yield* waitForVault());
  // A restore opens its wallet before it ends, a creation does so later.
  if (!(yield* select(getAddress(ETHEREUM)))) yield* take(INIT_WALLET_SUCCESS);
  const addressEth = yield* select(getAddress(ETHEREUM));
  const uid = yield* select(getInternalIdentity);
  try {
    const publish = isReferralUser ? publishReferralAddUserReferral : publishReferral;
    yield* call(publish, { ...invitation, addressEth, isNewInstall, uid });
  } catch (error) {
    console.error(error);
  }
}

/** Tells whether the wallet was made here, and not restored. */
function* waitForVault(): SagaGenerator<boolean> {
  const { type } = (yield* take([CREATE_VAULT_SUCCESS, RESTORE_VAULT_SUCCESS])) as Action;
  return type === CREATE_VAULT_SUCCESS;
}
