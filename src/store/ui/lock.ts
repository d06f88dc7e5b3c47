import { put, type SagaGenerator, select } from 'typed-redux-saga';
import * as splashScreen from '~/native/splashScreen';
import { vault } from '~/wallet/vault';
import { pushPage } from '../navigator/actions';
import { isUnlockPending } from '../navigator/selectors';
import { report } from '../shared/supervisor';
import { resetWallet } from '../wallets/actions';
import { genericError, type resumeDevice } from './actions';
import { lockedAt } from './selectors';

export function* onResume({ payload: { when } }: ReturnType<typeof resumeDevice>): SagaGenerator<void> {
  try {
    splashScreen.hide();
    if ((yield* select(lockedAt)) !== when) return;
    // An unlock that began before the pause would open the wallet for whoever has the phone now.
    if (yield* select(isUnlockPending)) yield* put(resetWallet());
    else yield* lock();
  } catch (error) {
    report(error);
    yield* put(genericError());
  }
}

/** Lays the unlock page over the others, unless there is no wallet to lock or it lies there already. */
export function* lock(): SagaGenerator<void> {
  // The key store itself is asked: what the state says of it may have been lost with the stored state.
  if (!vault.isInitialized()) return;
  if (!(yield* select(isUnlockPending)))
    yield* put(pushPage({ name: 'UNLOCK_WALLET', props: { goBack: true } }));
}
