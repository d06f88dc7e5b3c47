/*
 * Runs the prompt's workflow on a store made of the UI reducer alone, with a real vault, and
 * follows the two flags that result: whether the prompt is open, and whether the last password was
 * refused.
 */
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { expect, test, vi } from 'vitest';
import { vault } from '~/wallet/vault';
import { reset } from '../../core/actions';
import { updatePassword } from '../password/actions';
import ui from '../reducer';
import { openPasswordModal, validatePassword } from './actions';
import passwordPromptModal from './workflow';

test('an opened prompt checks each password once, until it is opened anew', async () => {
  await vault.create('correct horse');
  const workflows = createSagaMiddleware();
  const { dispatch, getState } = createStore(ui, applyMiddleware(workflows));
  workflows.run(passwordPromptModal);
  const check = vi.spyOn(vault, 'getMnemonicBackup');
  const expectSoon = (isOpen: boolean, error: boolean) =>
    vi.waitFor(
      () => expect(getState().widgets).toEqual({ passwordPromptModal: { isOpen }, password: { error } }),
      { timeout: 10_000 },
    );

  // Nobody listens before the first opening, so even the correct password is not checked.
  dispatch(validatePassword('correct horse'));
  dispatch(openPasswordModal());
  // The second opening replaces the listener of the first; were both alive, the wrong password
  // below would be checked twice.
  dispatch(openPasswordModal());
  expect(check).not.toHaveBeenCalled();
  dispatch(validatePassword('wrong'));
  await expectSoon(true, true);
  expect(check).toHaveBeenCalledOnce();

  dispatch(reset());
  dispatch(validatePassword('correct horse'));
  // Success closes the prompt but leaves the earlier error standing until the user types.
  await expectSoon(false, true);
  dispatch(updatePassword());
  await expectSoon(false, false);
  dispatch(validatePassword('wrong'));
  await expectSoon(false, true);
});
