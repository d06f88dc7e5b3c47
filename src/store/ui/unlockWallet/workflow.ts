import { call, put, type SagaGenerator, select, take } from 'typed-redux-saga';
import { hasPassedBiometrics } from '~/native/biometrics';
import { vault } from '~/wallet/vault';
import { APP_READY } from '../../core/actions';
import { leaveUnlock } from '../../navigator/actions';
import type { Page } from '../../navigator/pageProps';
import { isUnlockPending } from '../../navigator/selectors';
import { startLoader, stopLoader } from '../../notifications/actions';
import { isFingerprintEnabled } from '../../preferences/selectors';
import { takeEvery, takeLatest } from '../../shared/supervisor';
import { areTermsUpdated } from '../../termsOfService/updateTos';
import { INIT_WALLET_FAILURE, INIT_WALLET_SUCCESS, initWallet } from '../../wallets/actions';
import { isGenerated } from '../../wallets/selectors';
import { failureOf } from '../requestOutcome';
import { biometricUnlock, startBiometricUnlock, unlockWallet } from './actions';

/** Opens the wallet with a password or the device's biometric check, and leads the user in. */
export default function* unlockWalletWorkflow(): SagaGenerator<void> {
  let isAppReady = false;
  yield* takeLatest(startBiometricUnlock.type, function* () {
    // The phone is ready before the stored choices and keys are back.
    if (!isAppReady) yield* take(APP_READY);
    yield* onBiometricUnlock();
  });
  yield* takeLatest(biometricUnlock.type, onBiometricUnlock);
  yield* takeLatest(unlockWallet.type, onUnlockWallet);
  yield* takeEvery(APP_READY, () => {
    isAppReady = true;
  });
}

/** It brings no password, so the public keys must be there. */
function* onBiometricUnlock(): SagaGenerator<void> {
  const isOffered =
    vault.isInitialized() && (yield* select(isGenerated)) && (yield* select(isFingerprintEnabled));
  if (!isOffered) return;
  const hasPassed = yield* call(hasPassedBiometrics);
  // Another unlock may have been quicker, and the user has gone on since.
  if (hasPassed && (yield* select(isUnlockPending))) yield* put(unlockWallet());
}

function* onUnlockWallet({
  payload: { password, goBack },
}: ReturnType<typeof unlockWallet>): SagaGenerator<void> {
  yield* put(startLoader());
  try {
    const failure = yield* failureOf(initWallet(password), [INIT_WALLET_SUCCESS, INIT_WALLET_FAILURE]);
    if (!failure && (yield* select(isUnlockPending)))
      yield* put(leaveUnlock(goBack ? undefined : firstPages()));
  } finally {
    yield* put(stopLoader());
  }
}

const firstPages = (): readonly Page[] =>
  areTermsUpdated() ? [{ name: 'TERMS', props: { disableBack: true } }] : [{ name: 'YOUR_ASSETS' }];
