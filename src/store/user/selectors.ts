/*
 * Builds one selector for each field of the user state. A state that lacks the user or the field
 * gives the value from `INITIAL_STATE`, so callers need no check.
 */
import { get } from '~/lib/path';
import { INITIAL_STATE, type STATE_KEY, type UserState } from './reducer';

type Store = { readonly [STATE_KEY]?: Partial<UserState> };

const read =
  <Field extends keyof UserState>(field: Field) =>
  (state: Store): UserState[Field] =>
    get(state.user, [field], INITIAL_STATE[field]);

export const getIsAuthenticated = read('isAuthenticated');
export const getIsAnonymous = read('isAnonymous');
export const getUid = read('uid');
export const getEmail = read('email');
export const getEmailVerified = read('emailVerified');
export const getData = read('data');
