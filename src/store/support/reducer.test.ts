/*
 * Follows one installation from its stored state through a start with the same version and a start
 * with a newer one. The id comes from storage, not from the fresh initial state.
 */
import { expect, test } from 'vitest';
import { setClock } from '~/native/clock';
import { appReady, rehydrate } from '../core/actions';
import reduce, { INITIAL_STATE } from './reducer';

test('an installation keeps its id, and notes each version once', () => {
  expect(INITIAL_STATE.instanceId).toMatch(
    /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/,
  );
  const support = { instanceId: 'ours', appVersion: '2.9.0', appVersionHistory: ['2.9.0'] };
  const back = rehydrate({ support }, '2.9.1');
  expect(back.payload.appVersion).toEqual({ current: '2.9.1', previous: '2.9.0' });

  // Holds the time still, so that the new history entry has a known timestamp.
  setClock(() => 7);
  const restored = reduce(undefined, back);
  // The version is known, yet the state changes: `ready` turns true.
  const same = reduce(restored, appReady({ current: '2.9.0', previous: '2.9.0' }));
  expect(same).toEqual({ ...INITIAL_STATE, ...support, ready: true });
  // The new version goes in front, and the old bare entry stays as it was.
  const updated = reduce(restored, appReady(back.payload.appVersion));
  expect(updated).toMatchObject({
    instanceId: 'ours',
    appVersion: '2.9.1',
    appVersionHistory: [{ version: '2.9.1', timestamp: 7 }, '2.9.0'],
  });
  expect(reduce(updated, appReady(back.payload.appVersion))).toBe(updated);
  setClock();
});
