import { call, delay, race, type SagaGenerator } from 'typed-redux-saga';
import { environment } from '~/environment';
import { CONNECTION_ERROR } from '~/wallet/errorCodes';

/**
 * Ends questions that somebody waits for as if nobody had answered: with several gateways, each may take its time to say
 * nothing. Never around what sends: that would be told as failed, and leave all the same.
 *
 * @example
 * const allowance = yield* inTime(() => findAllowance(question, contract));
 */
export function* inTime<Result>(
  ask: () => SagaGenerator<Result>,
  milliseconds = environment.patience.preparation,
): SagaGenerator<Result> {
  const { ended } = yield* race({
    ended: call(function* () {
      return { result: yield* ask() };
    }),
    isLate: delay(milliseconds),
  });
  if (!ended) throw new Error(CONNECTION_ERROR);
  return ended.result;
}
