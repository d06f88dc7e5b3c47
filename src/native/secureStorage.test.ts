/*
 * Runs the secure store on a phone that has one and in four settings that do not offer it, setting
 * up the device before the module is imported.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { inBrowser, onDesktop, onPhone } from '../../sandbox/devices/inNode';

// The opened store, or the failure to open it, stays in a variable of the module. Without a fresh
// module the later cases would get the result of the first.
beforeEach(() => vi.resetModules());
// The store is opened once in the life of the application.
const start = () => import('./secureStorage');

test('a phone keeps texts in its secure store', async () => {
  await onPhone();
  const { clear, get, isAvailable, keys, remove, set } = await start();
  expect(await isAvailable()).toBe(true);
  await set('password', 'secret');
  await set('other', 'x');
  expect([await get('password'), await keys()]).toEqual(['secret', ['password', 'other']]);
  await remove('password');
  expect(await get('password', '')).toBe('');
  await clear();
  expect(await keys()).toEqual([]);
});

test.each([
  ['a phone without one', () => onPhone({ outcomes: { secureStorage: 'missing' } })],
  ['a phone that does not open it', () => onPhone({ outcomes: { secureStorage: 'refuse' } })],
  ['the desktop', onDesktop],
  ['a browser', inBrowser],
])('%s says that it is not available', async (_, device) => {
  await device();
  const { get, isAvailable, set } = await start();
  expect(await isAvailable()).toBe(false);
  await expect(get('password')).rejects.toThrow('Secure Storage is not available');
  await expect(set('password', 'secret')).rejects.toThrow('Secure Storage is not available');
});
