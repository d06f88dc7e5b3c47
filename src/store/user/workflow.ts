import { buffers, eventChannel } from 'redux-saga';
import { delay, fork, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import type { SignInEvent } from '~/api/hosted/face';
import { rehydrate } from '../core/actions';
import { answerAll } from '../shared/answer';
import { follow } from '../shared/follow';
import type { Services } from '../shared/services';
import { supervised, takeLatest } from '../shared/supervisor';
import {
  ANONYMOUS_LOGIN_FAILURE,
  ANONYMOUS_LOGIN_REQUEST,
  anonymousLoginFailure,
  anonymousLoginRequest,
  anonymousLoginSuccess,
  LOGIN_REQUEST,
  LOGOUT_REQUEST,
  LOGOUT_SUCCESS,
  loginFailure,
  type loginRequest,
  loginSuccess,
  logoutFailure,
  logoutSuccess,
  UPDATE_AUTH_SUCCESS,
  updateAuthFailure,
  updateAuthSuccess,
  updateUserData,
} from './actions';
import { getUid } from './selectors';

/** Without a sign-in a backend that refuses strangers shows nothing, for as long as nobody tries again. */
const PAUSE_BEFORE_NEXT_SIGN_IN = 10_000;

/** After a failure of the channel itself, which would otherwise be asked again at once, for ever. */
const PAUSE_AFTER_FAILURE = 1000;

/** Keeps the application signed in to the hosted backend: anonymously, unless somebody asks for more. */
export default function* user({ hostedBackend }: Services): SagaGenerator<void> {
  yield* fork(supervised(watchForAuthUpdate), hostedBackend);
  yield* takeLatest(UPDATE_AUTH_SUCCESS, () => watchForUserDataUpdate(hostedBackend));
  yield* takeLatest(
    ANONYMOUS_LOGIN_REQUEST,
    answerAll(anonymousLoginFailure, async () => {
      await hostedBackend.ensureSignedIn();
      return anonymousLoginSuccess();
    }),
  );
  yield* takeLatest(ANONYMOUS_LOGIN_FAILURE, signInLater);
  yield* takeLatest(
    LOGIN_REQUEST,
    answerAll(loginFailure, async ({ payload }: ReturnType<typeof loginRequest>) => {
      await hostedBackend.signInWithEmailAndPassword(payload.email, payload.password);
      return loginSuccess();
    }),
  );
  yield* takeLatest(
    LOGOUT_REQUEST,
    answerAll(logoutFailure, async () => {
      await hostedBackend.signOut();
      return logoutSuccess();
    }),
  );
}

type HostedBackend = Services['hostedBackend'];

function* watchForAuthUpdate(hostedBackend: HostedBackend): SagaGenerator<never> {
  // The stored state would take the place of what the backend had told before, for the rest of the run.
  yield* take(rehydrate.type);
  const channel = eventChannel<SignInEvent>((tell) => hostedBackend.onSignIn(tell), buffers.expanding());
  try {
    while (true) {
      try {
        const { error, user } = yield* take(channel);
        if (error) yield* put(updateAuthFailure(error));
        else yield* put(user ? updateAuthSuccess(user) : anonymousLoginRequest());
      } catch (error) {
        yield* put(updateAuthFailure(error));
        yield* delay(PAUSE_AFTER_FAILURE);
      }
    }
  } finally {
    channel.close();
  }
}

function* signInLater(): SagaGenerator<void> {
  const { signedIn } = yield* race({
    signedIn: take(UPDATE_AUTH_SUCCESS),
    waited: delay(PAUSE_BEFORE_NEXT_SIGN_IN),
  });
  if (!signedIn) yield* put(anonymousLoginRequest());
}

function* watchForUserDataUpdate(hostedBackend: HostedBackend): SagaGenerator<void> {
  const uid = yield* select(getUid);
  yield* race({
    following: follow(hostedBackend.document(`users/${uid}`), (user) => updateUserData(user.data())),
    signedOut: take(LOGOUT_SUCCESS),
  });
}
