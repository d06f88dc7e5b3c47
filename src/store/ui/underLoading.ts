import { put, type SagaGenerator } from 'typed-redux-saga';
import { startLoading, stopLoading } from './actions';

/** Covers the screen with the loader of the older pages while something is done, however it ends. */
export function* underLoading<Result>(work: () => SagaGenerator<Result>): SagaGenerator<Result> {
  yield* put(startLoading());
  try {
    return yield* work();
  } finally {
    yield* put(stopLoading());
  }
}
