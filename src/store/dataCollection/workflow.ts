import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { signalTagManager } from '~/api/tagManager';
import { environment } from '~/environment';
import { APP_READY } from '../core/actions';
import type { Action } from '../shared/actions';
import { takeLatest } from '../shared/supervisor';
import { OPT_IN, OPT_OUT } from './actions';
import { isActive } from './selectors';
import { waitForRecorder } from './waitForRecorder';

/**
 * Records how the application is used, of those who agreed. A new choice ends whatever still waits for the recorder, so
 * that the last one counts.
 */
export default function* dataCollection(): SagaGenerator<void> {
  yield* takeLatest([OPT_IN, OPT_OUT, APP_READY], function* ({ type }: Action) {
    if (yield* select(isActive)) yield* call(startTracking);
    else if (type === OPT_OUT) yield* call(stopTracking);
  });
}

/** Once it was, the recorder may still come, however late. */
let wasAskedFor = false;

function* startTracking(): SagaGenerator<void> {
  if (!environment.sessionRecording.enabled) return;
  const onMiss = () => {
    wasAskedFor = true;
    signalTagManager('startanalytics');
  };
  const recorder = yield* waitForRecorder({ interval: 1000, onMiss });
  recorder?.restart();
}

function* stopTracking(): SagaGenerator<void> {
  const longest = wasAskedFor ? Number.POSITIVE_INFINITY : undefined;
  const recorder = yield* waitForRecorder({ interval: 100, longest });
  recorder?.shutdown();
}
