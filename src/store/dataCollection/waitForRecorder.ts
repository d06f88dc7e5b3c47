import { delay, type SagaGenerator } from 'typed-redux-saga';
import { getRecorder, type UsageRecorder } from '~/api/usageRecorder';

type Wait = {
  /** Milliseconds between two looks. */
  readonly interval: number;
  /** Milliseconds after which nobody waits any more: the recorder may never come. */
  readonly longest?: number;
  /** Done each time that it is not there yet. */
  readonly onMiss?: () => void;
};

export function* waitForRecorder({
  interval,
  longest = 60_000,
  onMiss,
}: Wait): SagaGenerator<UsageRecorder | undefined> {
  for (let waited = 0; ; waited += interval) {
    const recorder = getRecorder();
    if (recorder || waited >= longest) return recorder;
    onMiss?.();
    yield* delay(interval);
  }
}
