import type { Middleware } from 'redux';
import { deepFreeze } from '~/lib/path';

/** While developing, whoever changes the state in place fails where it happens. */
export const freezeState: Middleware = (store) => (next) => (action) => {
  const result = next(action);
  deepFreeze(store.getState());
  return result;
};
