/*
 * Runs the real reducer and workflow in a store, with only the vault's answer replaced and the
 * clock under the test's control.
 */
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { expect, test, vi } from 'vitest';
import { vault } from '~/wallet/vault';
import { combine } from '../../shared/combine';
import ui from '../reducer';
import { checkOldPassword, cleanup } from './actions';
import { error } from './selectors';
import workflow from './workflow';

test('the old password is checked when the typing pauses, and for this visit alone', async () => {
  vi.useFakeTimers();
  const check = vi
    .spyOn(vault, 'isPasswordValid')
    .mockImplementation(async (password) => password === 'right');
  const workflows = createSagaMiddleware();
  const { dispatch, getState } = createStore(combine({ ui }), applyMiddleware(workflows));
  workflows.run(workflow);
  const type = async (...texts: string[]) => {
    // No time passes between the texts, so each one cancels the pause of the one before.
    for (const text of texts) dispatch(checkOldPassword(text));
    await vi.advanceTimersByTimeAsync(1000);
    return error(getState());
  };

  expect(await type('righ', 'righr', 'right')).toBe('');
  expect(check.mock.calls).toEqual([['right']]);
  // The new text takes back the earlier "" at once, before its own check has run.
  dispatch(checkOldPassword('right!'));
  expect(error(getState())).toBeUndefined();
  expect(await type('right!')).toBe('Old password is not valid');
  dispatch(checkOldPassword('wrong'));
  // Ends the pending check of "wrong" as well as clearing the complaint, so the second that
  // follows brings no new error.
  dispatch(cleanup());
  await vi.advanceTimersByTimeAsync(1000);
  expect(error(getState())).toBeUndefined();
  vi.useRealTimers();
});
