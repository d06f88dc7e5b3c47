import type { Action, Thunk } from '../shared/actions';

/**
 * Of the actions that carry a request's key, the request itself is known by its type; all others answer it. The oldest
 * requests do not say so in their types, and have these for their keys.
 */
export const isRequest = ({ type, meta }: Action): boolean =>
  type.endsWith('REQUEST') || (meta?.thunk !== undefined && keyOf(meta.thunk) === type);

export const keyOf = (thunk: Thunk): string => (typeof thunk === 'string' ? thunk : thunk.key);

let lastId = 0;

/** The key of one request alone. A request that has got one already keeps it. */
export function numbered(thunk: Thunk): Exclude<Thunk, string> {
  if (typeof thunk !== 'string') return thunk;
  lastId += 1;
  return { key: thunk, id: lastId };
}
