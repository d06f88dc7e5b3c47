import { setIfChanged } from '~/lib/path';
import { buildReducerForActions } from '../../shared/reducer';
import { cleanup, oldPasswordIsNotValid, oldPasswordIsValid } from './actions';

export const STATE_KEY = 'changePassword';

/** What the last check of the old password found: "" when it was right, nothing before the first one has ended. */
export type ChangePasswordState = { readonly error?: string };
export const INITIAL_STATE: ChangePasswordState = {};

export default buildReducerForActions(INITIAL_STATE, {
  [cleanup.type]: () => INITIAL_STATE,
  [oldPasswordIsNotValid.type]: (state, { payload }: ReturnType<typeof oldPasswordIsNotValid>) =>
    setIfChanged(state, 'error', payload.error),
  [oldPasswordIsValid.type]: (state) => setIfChanged(state, 'error', ''),
});
