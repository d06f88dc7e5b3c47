/*
 * Cancels a run from outside while its wrapped step waits for an action that never comes. The
 * loader must be started and stopped once each, and the code after the `yield*` must stay
 * unreached.
 */
import { runSaga } from 'redux-saga';
import { take } from 'typed-redux-saga';
import { expect, test } from 'vitest';
import type { Action } from '../shared/actions';
import { startLoading, stopLoading } from './actions';
import { underLoading } from './underLoading';

test('who is cancelled takes the loader along, and does nothing more', () => {
  const dispatched: Action[] = [];
  let goesOn = false;
  const dispatch = (action: Action) => void dispatched.push(action);
  const task = runSaga({ dispatch }, function* () {
    yield* underLoading(() => take('NEVER'));
    goesOn = true;
  });
  task.cancel();
  expect(dispatched).toEqual([startLoading(), stopLoading()]);
  expect(goesOn).toBe(false);
});
