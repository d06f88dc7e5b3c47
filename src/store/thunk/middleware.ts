import type { Middleware } from 'redux';
import type { Action, Thunk } from '../shared/actions';
import { isRequest, numbered } from './request';

type Waiting = {
  readonly key: string;
  settle(answer: Action): void;
};

/**
 * Dispatching a request returns its outcome as a promise. Requests of one key run side by side and settle alone: the
 * key is replaced by a record of its own before any workflow sees it, and the answer that brings the record back is
 * the request's. An answer with the bare key settles whatever waits under it.
 */
export const pendingResults: Middleware = () => {
  const waiting = new Map<number, Waiting>();

  const settle = (thunk: Thunk, answer: Action): void => {
    const answered =
      typeof thunk === 'string'
        ? [...waiting].filter(([, { key }]) => key === thunk).map(([id]) => id)
        : [thunk.id];
    for (const id of answered) {
      waiting.get(id)?.settle(answer);
      waiting.delete(id);
    }
  };

  return (next) => (dispatched) => {
    const action = dispatched as Action;
    const thunk = action.meta?.thunk;
    if (!thunk) return next(action);
    if (!isRequest(action)) {
      const result = next(action);
      settle(thunk, action);
      return result;
    }
    const request = numbered(thunk);
    const outcome = new Promise((resolve, reject) => {
      waiting.set(request.id, {
        key: request.key,
        settle: ({ error, payload }) => (error ? reject(payload) : resolve(payload)),
      });
    });
    // Most requests are dispatched by workflows, which do not look at what becomes of them.
    outcome.catch(() => {});
    next({ ...action, meta: { ...action.meta, thunk: request } });
    return outcome;
  };
};
