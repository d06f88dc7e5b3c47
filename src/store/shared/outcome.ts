import { put, type SagaGenerator, take } from 'typed-redux-saga';
import { isRequest, numbered } from '../thunk/request';
import type { Action, Thunk } from './actions';

type Request = Action & { readonly meta: { readonly thunk: Thunk } };

/**
 * Dispatches a request and waits for the action that answers it. The same answer to somebody else's request is passed
 * over: a payment must not end because another one did. (Screens get the same from the dispatch itself, as a promise.)
 *
 * @example
 * const outcome = yield* outcomeOf<SendingOutcome>(sendTransaction(txParams, password));
 * if (outcome.type === SEND_TRANSACTION_SUCCESS) ...
 */
export function* outcomeOf<Outcome extends Action>(request: Request): SagaGenerator<Outcome> {
  const thunk = numbered(request.meta.thunk);
  yield* put({ ...request, meta: { ...request.meta, thunk } });
  return yield* take<Outcome>((action: Action) => !isRequest(action) && answers(action, thunk));
}

/** An answer with the bare key is for all who wait under it. */
const answers = ({ meta }: Action, { key, id }: Exclude<Thunk, string>): boolean =>
  typeof meta?.thunk === 'string' ? meta.thunk === key : meta?.thunk?.id === id;
