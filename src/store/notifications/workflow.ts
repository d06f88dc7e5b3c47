import { delay, put, type SagaGenerator, select } from 'typed-redux-saga';
import { cleanSnackbars, DISMISS_DURATION, setSnackbarStatus } from './actions';
import { getQueuedSnackbars } from './selectors';

/** Milliseconds in which a snackbar leaves. */
const CLEAR_DELAY = 300;
const IDLE_DELAY = 500;

/** Shows the snackbars one after the other. */
export default function* manageSnackbars(): SagaGenerator<never> {
  while (true) {
    const [next] = yield* select(getQueuedSnackbars);
    if (next) yield* show(next.id);
    else yield* delay(IDLE_DELAY);
  }
}

function* show(id: string): SagaGenerator<void> {
  yield* put(setSnackbarStatus(id, 'SHOW'));
  yield* delay(DISMISS_DURATION);
  yield* put(setSnackbarStatus(id, 'DISMISS'));
  yield* delay(CLEAR_DELAY);
  yield* put(cleanSnackbars());
}
