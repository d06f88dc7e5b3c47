/*
 * Runs the adapters against the sandbox through their life between unlock and lock: keys are
 * derived from the password, adapters are opened from the keys, and a reset withdraws them. The
 * tests share one vault and one readiness flag, and `order` tells the sandbox which service shall
 * fail or fall silent.
 */
import { order } from '../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { expect, test } from 'vitest';
import { BITCOIN, ETHEREUM, LITECOIN } from '~/lib/asset';
import { wait } from '~/native/clock';
import {
  belongsToKeyStore,
  checkAdapters,
  generatePublicKeys,
  getAdapters,
  initAdapters,
  resetAdapters,
} from './adapters';
import { vault } from './vault';

const PASSWORD = 'correct horse';

test('adapters are handed out between an unlock and the next lock', async () => {
  await vault.create(PASSWORD);
  const keys = await generatePublicKeys(PASSWORD);
  expect(keys.map(({ name }) => name)).toEqual([BITCOIN, ETHEREUM, LITECOIN]);
  expect(() => getAdapters(ETHEREUM)).toThrow('Adapters are not initialized yet');

  await order('POST', '/faults', { kind: 'fail', status: 500, path: '/api/btc-explorer' });
  // Going in backwards, the keys show that the results follow the argument and not the table of
  // adapters.
  const results = await initAdapters(keys.toReversed());
  expect(results).toEqual([
    { name: LITECOIN, address: expect.any(String) },
    { name: ETHEREUM, address: keys[1]!.publicKey },
    { name: BITCOIN, address: expect.any(String), isServerOffline: true },
  ]);
  expect(getAdapters(ETHEREUM).getAddress()).toBe(keys[1]!.publicKey);
  expect(getAdapters('dogecoin' as never)).toBeUndefined();

  resetAdapters();
  expect(() => getAdapters(ETHEREUM)).toThrow('Adapters are not initialized yet');
});

test('a service that falls silent does not hold up the unlock', async () => {
  await vault.create(PASSWORD);
  const keys = await generatePublicKeys(PASSWORD);
  // Clears the failure that the test above has ordered, so that silence is the only fault.
  await order('DELETE', '/faults');
  await order('POST', '/faults', { kind: 'silence', path: '/api/btc-explorer' });
  // Both gateways together take ten seconds to give up.
  const tooLate = wait(8000).then(() => []);
  // The adapters wait side by side for 3 seconds at most, so three results come well before the
  // empty list does after 8.
  expect(await Promise.race([initAdapters(keys), tooLate])).toHaveLength(3);
  await order('DELETE', '/faults');
});

test('stored public keys count only for the key store that they came from', async () => {
  await vault.create(PASSWORD);
  const keys = await generatePublicKeys(PASSWORD);
  // Capital digits behind a small "0x" still name the same address.
  const written = keys.map((key) => ({ ...key, publicKey: key.publicKey.toUpperCase().replace('0X', '0x') }));
  expect([belongsToKeyStore(keys), belongsToKeyStore(written), belongsToKeyStore([])]).toEqual([
    true,
    true,
    false,
  ]);
  // The old keys must count neither before nor after the new wallet's keys are derived.
  await vault.create(PASSWORD);
  expect(belongsToKeyStore(keys)).toBe(false);
  await generatePublicKeys(PASSWORD);
  expect(belongsToKeyStore(keys)).toBe(false);
});

// `reset` is second in the list of required methods and thus the first one missed. Only presence
// is checked, so `true` will do for `init`.
test('an incomplete adapter is found while developing', () =>
  expect(() => checkAdapters({ bitcoin: { init: true } })).toThrow('bitcoin adapter missing method reset'));
