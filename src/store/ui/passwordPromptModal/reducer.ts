/*
 * Keeps whether the prompt is open. A validated password closes it just as closing does; a refused
 * one changes nothing here, so an open prompt stays for another try.
 */
import { setIfChanged } from '~/lib/path';
import { buildReducerForActions } from '../../shared/reducer';
import { closePasswordModal, openPasswordModal, passwordValidated } from './actions';

export const STATE_KEY = 'passwordPromptModal';

export const INITIAL_STATE = { isOpen: false };

export default buildReducerForActions(INITIAL_STATE, {
  [openPasswordModal.type]: (state) => setIfChanged(state, 'isOpen', true),
  [closePasswordModal.type]: (state) => setIfChanged(state, 'isOpen', false),
  [passwordValidated.type]: (state) => setIfChanged(state, 'isOpen', false),
});
