import { put, type SagaGenerator, select } from 'typed-redux-saga';
import * as splashScreen from '~/native/splashScreen';
import { vault } from '~/wallet/vault';
import { pushPage } from '../navigator/actions';
import { getCurrentPage } from '../navigator/selectors';
import { report } from '../shared/supervisor';
import { genericError, type resumeDevice } from './actions';
import { pausedAt } from './selectors';

/** Seconds that the application may be away without asking for the password again. */
export const RESUME_DEVICE_COURTESY_TIME = 90;

/** A clock that was set back must not keep the wallet open. */
export const isLongPause = (pausedAt: number, resumedAt: number): boolean =>
  resumedAt < pausedAt || resumedAt > pausedAt + RESUME_DEVICE_COURTESY_TIME;

export function* onResume({ payload: { when } }: ReturnType<typeof resumeDevice>): SagaGenerator<void> {
  try {
    splashScreen.hide();
    const paused = yield* select(pausedAt);
    if (paused !== undefined && isLongPause(paused, when)) yield* lock();
  } catch (error) {
    report(error);
    yield* put(genericError());
  }
}

/** Lays the unlock page over the others, unless there is no wallet to lock or it shows already. */
export function* lock(): SagaGenerator<void> {
  // The key store itself is asked: what the state says of it may have been lost with the stored state.
  if (!vault.isInitialized()) return;
  const page = yield* select(getCurrentPage);
  if (page?.name !== 'UNLOCK_WALLET')
    yield* put(pushPage({ name: 'UNLOCK_WALLET', props: { goBack: true } }));
}
