/*
 * Runs the reducer over a list of actions with a clock set by hand, then gives the result back to
 * it as stored data, and compares whole states each time.
 */
import { afterEach, expect, test } from 'vitest';
import { setClock } from '~/native/clock';
import { rehydrate, reset } from '../core/actions';
import { acceptAppToS, setLatestVersion } from './actions';
import reduce, { INITIAL_STATE } from './reducer';

afterEach(() => {
  setClock();
});

test('every version that was accepted stays on record, with its last time', () => {
  let seconds = 0;
  // The clock gains a second with each reading, so the third acceptance replaces the 15:28:01 of
  // '1' with 15:28:03. The reset at the end must leave all of it in place.
  setClock(() => Date.UTC(2026, 11, 19, 15, 28, ++seconds, 123));
  const actions = [acceptAppToS('1'), acceptAppToS('2.1'), acceptAppToS('1'), reset()];
  const state = actions.reduce(reduce, INITIAL_STATE);
  const expected = {
    app: {
      accepted: {
        1: { accepted_time: '2026-12-19T15:28:03.123Z' },
        '2.1': { accepted_time: '2026-12-19T15:28:02.123Z' },
      },
      latest: '1',
    },
  };
  expect(state).toEqual(expected);
  expect(reduce(undefined, rehydrate({ termsOfService: state }, '2.9.1'))).toEqual(expected);
  expect(reduce(undefined, setLatestVersion('3'))).toEqual({ app: { latest: '3' } });
});
