import { delay, put, type SagaGenerator, select } from 'typed-redux-saga';
import { cleanSnackbars, DISMISS_DURATION, setSnackbarStatus } from './actions';
import { areSnackbarsCovered, getQueuedSnackbars, getShowingSnackbar } from './selectors';

/** Milliseconds in which a snackbar leaves. */
const CLEAR_DELAY = 300;
const IDLE_DELAY = 500;
/** Milliseconds between two looks at whether the user can still see it. */
const STEP = 100;
/** Milliseconds. Who has had less of a snackbar gets it once more. */
const READING_TIME = 1000;

/** Shows the snackbars one after the other, each once nothing covers it. */
export default function* manageSnackbars(): SagaGenerator<never> {
  while (true) {
    const [next] = yield* select(getQueuedSnackbars);
    if (next && !(yield* select(areSnackbarsCovered))) yield* show(next.id);
    else yield* delay(IDLE_DELAY);
  }
}

function* show(id: string): SagaGenerator<void> {
  yield* put(setSnackbarStatus(id, 'SHOW'));
  const seen = yield* watch();
  if (seen < READING_TIME && (yield* select(getShowingSnackbar)).show) {
    yield* put(setSnackbarStatus(id, 'QUEUE'));
    return;
  }
  yield* put(setSnackbarStatus(id, 'DISMISS'));
  yield* delay(CLEAR_DELAY);
  yield* put(cleanSnackbars());
}

/** Gives the milliseconds until its time is over, something covers it, or it is taken back. */
function* watch(): SagaGenerator<number> {
  for (let seen = 0; seen < DISMISS_DURATION; seen += STEP) {
    yield* delay(STEP);
    if ((yield* select(areSnackbarsCovered)) || !(yield* select(getShowingSnackbar)).show) return seen;
  }
  return DISMISS_DURATION;
}
