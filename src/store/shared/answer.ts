import { call, put, type SagaGenerator } from 'typed-redux-saga';
import type { Action, Thunk } from './actions';

/**
 * The handler of a request: `work` does what is asked and returns the success action, and what it throws becomes the
 * failure. Both get the request's key, so that whoever dispatched it gets the outcome.
 *
 * @example
 * yield* takeLatest(
 *   GET_RATES_REQUEST,
 *   answer(getRatesFailure, function* ({ payload }: ReturnType<typeof getRates>) {
 *     return getRatesSuccess(yield* call(fetchRates, payload.currency));
 *   }),
 * );
 */
export const answer = <Request extends Action>(
  failure: (error: unknown, thunk?: Thunk) => Action,
  work: (request: Request) => SagaGenerator<Action> | Promise<Action>,
) =>
  function* (request: Request): SagaGenerator<void> {
    const thunk = request.meta?.thunk;
    try {
      const success = (yield* call(work as (request: Request) => Promise<Action>, request)) as Action;
      yield* put({ ...success, meta: { ...success.meta, thunk } });
    } catch (error) {
      yield* put(failure(error, thunk));
    }
  };
