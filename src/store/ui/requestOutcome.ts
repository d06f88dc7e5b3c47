import { put, type SagaGenerator, take } from 'typed-redux-saga';
import type { Action } from '../shared/actions';

/**
 * Carries out a request of a page and gives the failure, if there is one. A request that sets off others succeeds when
 * all have, in whichever order; the first failure ends it.
 *
 * @example
 * const failure = yield* failureOf(initWallet(password), [INIT_WALLET_SUCCESS, INIT_WALLET_FAILURE]);
 */
export function* failureOf(
  request: Action,
  ...outcomes: readonly (readonly [success: string, failure: string])[]
): SagaGenerator<Action | undefined> {
  const awaited = new Map(outcomes);
  yield* put(request);
  while (awaited.size > 0) {
    const answer = yield* take<Action>([...awaited].flat());
    if (!awaited.delete(answer.type)) return answer;
  }
  return undefined;
}
