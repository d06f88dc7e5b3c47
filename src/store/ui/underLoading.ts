import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { startLoading, stopLoading } from './actions';

/** Covers the screen with the loader of the older pages while something is done, however it ends. */
export const underLoading = <Result>(work: () => SagaGenerator<Result>): SagaGenerator<Result> =>
  // A workflow of its own. Inside the caller, the last step would bring a cancelled caller back to life: a generator that
  // is made to return, and yields once more, returns to its `yield*` as if nothing had happened.
  call(function* () {
    yield* put(startLoading());
    try {
      return yield* work();
    } finally {
      yield* put(stopLoading());
    }
  });
