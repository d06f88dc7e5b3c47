/*
 * Holds who is signed in, as the backend last reported it. A report without a user brings back the
 * initial state; one with a user marks them as signed in and empties `data`, which a later update
 * of the user's document fills again.
 */
import { rehydrate } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import {
  UPDATE_AUTH_SUCCESS,
  UPDATE_USER_DATA,
  type updateAuthSuccess,
  type updateUserData,
} from './actions';

export const STATE_KEY = 'user';

/** Who is signed in to the hosted backend; `data` holds the fields of the user's own document there. */
export type UserState = {
  readonly isAuthenticated: boolean;
  readonly isAnonymous: boolean;
  readonly uid: string;
  readonly email: string;
  readonly emailVerified: boolean;
  readonly data: Readonly<Record<string, unknown>>;
};

export const INITIAL_STATE: UserState = {
  isAuthenticated: false,
  isAnonymous: false,
  uid: '',
  email: '',
  emailVerified: false,
  data: {},
};

export default buildReducerForActions(INITIAL_STATE, {
  [UPDATE_AUTH_SUCCESS]: (state, { payload }: ReturnType<typeof updateAuthSuccess>) => {
    const { authData } = payload;
    if (!authData) return INITIAL_STATE;
    // A partial report keeps what it leaves out: with `{ email }` alone, `uid` stays as it was.
    // `data` is not carried over, since it may belong to the previous user.
    const {
      isAnonymous = state.isAnonymous,
      uid = state.uid,
      email = state.email,
      emailVerified = state.emailVerified,
    } = authData;
    return { isAnonymous, uid, email, emailVerified, isAuthenticated: true, data: {} };
  },
  [UPDATE_USER_DATA]: (state, { payload }: ReturnType<typeof updateUserData>) => ({
    ...state,
    data: payload.userData ?? {},
  }),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
});
