import type { Action, Thunk } from '../shared/actions';

/** Of the actions that carry a request's key, the request itself is known by its type; all others answer it. */
export const isRequest = (action: Action): boolean => action.type.endsWith('REQUEST');

export const keyOf = (thunk: Thunk): string => (typeof thunk === 'string' ? thunk : thunk.key);
