import { call, delay, race, type SagaGenerator } from 'typed-redux-saga';
import { CONNECTION_ERROR } from '~/wallet/errorCodes';

/** Milliseconds for which a user waits for one answer. */
export const PATIENCE = 20_000;

/**
 * Ends work that somebody waits for as if nobody had answered: with several gateways, each may take its time to say nothing.
 *
 * @example
 * const prepared = yield* inTime(PATIENCE, () => prepareToSend(request));
 */
export function* inTime<Result>(
  milliseconds: number,
  work: () => SagaGenerator<Result>,
): SagaGenerator<Result> {
  const { ended } = yield* race({
    ended: call(function* () {
      return { result: yield* work() };
    }),
    isLate: delay(milliseconds),
  });
  if (!ended) throw new Error(CONNECTION_ERROR);
  return ended.result;
}
