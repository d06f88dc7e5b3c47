import { setIfChanged } from '~/lib/path';
import { INVALID_PASSWORD_ERROR } from '../../payments/etherActions';
import { buildReducerForActions } from '../../shared/reducer';
import { updatePassword } from './actions';

export const STATE_KEY = 'password';

/** Whether the last password that was given for a payment was refused. */
export const INITIAL_STATE = { error: false };

export default buildReducerForActions(INITIAL_STATE, {
  [updatePassword.type]: (state) => setIfChanged(state, 'error', false),
  [INVALID_PASSWORD_ERROR]: (state) => setIfChanged(state, 'error', true),
});
