import { buffers, type Channel } from 'redux-saga';
import { actionChannel, call, type SagaGenerator, select, take } from 'typed-redux-saga';
import * as secureStorage from '~/native/secureStorage';
import { setLanguage as translateInto } from '~/translations';
import { listen, takeEvery } from '../shared/supervisor';
import { bootUi } from '../ui/actions';
import { SET_LANGUAGE, SET_REMEMBER_PASSWORD, type setRememberPasswordPreference } from './actions';
import { getLanguage, isRememberPasswordEnabled } from './selectors';

/** Gives effect to the choices that concern more than the state. */
export default function* preferences(): SagaGenerator<void> {
  yield* takeEvery([SET_LANGUAGE, bootUi.type], function* () {
    translateInto(yield* select(getLanguage));
  });
  // Changes wait for one another, so that a quick "on" and "off" leaves nothing behind.
  const changes = yield* actionChannel([SET_REMEMBER_PASSWORD, bootUi.type], buffers.expanding<Change>());
  yield* listen(() => keepPassword(changes));
}

/** What an earlier run could not remove goes at the next boot. */
function* keepPassword(changes: Channel<Change>): SagaGenerator<void> {
  const change = yield* take(changes);
  // Without the stored state nobody knows what the user has chosen.
  if (change.type === bootUi.type && change.payload.storageError) return;
  try {
    if (!(yield* call(secureStorage.isAvailable))) return;
    const { enable, password } =
      change.type === SET_REMEMBER_PASSWORD
        ? change.payload
        : { enable: yield* select(isRememberPasswordEnabled), password: undefined };
    if (!enable) yield* call(secureStorage.remove, secureStorage.PASSWORD);
    else if (password) yield* call(secureStorage.set, secureStorage.PASSWORD, password);
  } catch (error) {
    console.error('The remembered password was not changed', error);
  }
}

type Change = ReturnType<typeof setRememberPasswordPreference> | ReturnType<typeof bootUi>;
