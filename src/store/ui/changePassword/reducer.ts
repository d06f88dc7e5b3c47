import { setIfChanged } from '~/lib/path';
import { buildReducerForActions } from '../../shared/reducer';
import { checkOldPassword, cleanup, oldPasswordIsNotValid, oldPasswordIsValid } from './actions';

export const STATE_KEY = 'changePassword';

/** What the last check of the old password found: "" when it was right, nothing before the first one has ended. */
export type ChangePasswordState = { readonly error?: string };
export const INITIAL_STATE: ChangePasswordState = {};

export default buildReducerForActions(INITIAL_STATE, {
  [cleanup.type]: () => INITIAL_STATE,
  // A complaint stays until the check has ended, or it would flicker. That the former one was right says nothing now.
  [checkOldPassword.type]: (state) => (state.error ? state : INITIAL_STATE),
  [oldPasswordIsNotValid.type]: (state, { payload }: ReturnType<typeof oldPasswordIsNotValid>) =>
    setIfChanged(state, 'error', payload.error),
  [oldPasswordIsValid.type]: (state) => setIfChanged(state, 'error', ''),
});
