import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { keyOf } from '../thunk/request';
import type { Action, Thunk } from './actions';

type Failure = (error: unknown, thunk?: Thunk) => Action;
type Work<Request extends Action> = (request: Request) => SagaGenerator<Action> | Promise<Action>;

/**
 * The handler of a request: `work` does what is asked and returns the success action, and what it throws becomes the
 * failure. Both get the request's key, so that whoever dispatched it gets the outcome.
 *
 * @example
 * yield* takeEvery(
 *   GET_LOANS_REQUEST,
 *   answer(getLoansFailure, function* ({ payload }: ReturnType<typeof getLoansRequest>) {
 *     return getLoansSuccess(yield* call(fetchLoans, payload));
 *   }),
 * );
 */
export const answer = <Request extends Action>(failure: Failure, work: Work<Request>) =>
  function* (request: Request): SagaGenerator<void> {
    const thunk = request.meta?.thunk;
    try {
      const success = (yield* call(work as (request: Request) => Promise<Action>, request)) as Action;
      yield* put({ ...success, meta: { ...success.meta, thunk } });
    } catch (error) {
      yield* put(failure(error, thunk));
    }
  };

/**
 * The same for `takeLatest`, where a request takes the place of the one before: its outcome is for everybody who waits
 * under the key, or those who asked earlier would wait for ever.
 */
export const answerAll = <Request extends Action>(failure: Failure, work: Work<Request>) => {
  const handle = answer(failure, work);
  return (request: Request): SagaGenerator<void> => {
    const thunk = request.meta?.thunk;
    return handle(thunk ? { ...request, meta: { thunk: keyOf(thunk) } } : request);
  };
};

/**
 * The same for `takeEvery`, where something must not be done twice at once, such as sending money: until it has ended,
 * every other request fails.
 *
 * @example
 * yield* takeEvery(SWAP_REQUEST, answerAlone(requestSwapFailure, swap));
 */
export const answerAlone = <Request extends Action>(failure: Failure, work: Work<Request>) => {
  let isBusy = false;
  return answer<Request>(failure, function* (request) {
    if (isBusy) throw new Error('The one before is still being sent.');
    isBusy = true;
    try {
      return (yield* call(work as (request: Request) => Promise<Action>, request)) as Action;
    } finally {
      isBusy = false;
    }
  });
};
