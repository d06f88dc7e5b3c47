/*
 * Puts a simulated device in place, lets the factory choose an adapter for it, and compares what
 * the adapter answers. The device has to come first, because the factory reads the platform at the
 * moment of the call.
 */
import { expect, test } from 'vitest';
import { inBrowser, onDesktop, onPhone } from '../../sandbox/devices/inNode';
import type { PhoneSettings } from '../../sandbox/devices/phone';
import { FingerprintServiceFactory } from './biometrics';

// A prompt that fails leaves the type as it was: the kind comes from `isAvailable`, not from the
// check. With nothing enrolled the type falls to 'none' and the check fails too.
test.each<[string, PhoneSettings, string, boolean]>([
  ['a known finger', { platform: 'Android' }, 'fingerprint', true],
  ['a wrong finger', { platform: 'Android', outcomes: { fingerprint: 'refuse' } }, 'fingerprint', false],
  ['no finger enrolled', { platform: 'Android', outcomes: { fingerprint: 'missing' } }, 'none', false],
  ['a known face', { platform: 'iOS', biometrics: 'face' }, 'faceid', true],
  ['a known touch', { platform: 'iOS', biometrics: 'touch' }, 'touchid', true],
  ['a dismissed prompt', { platform: 'iOS', outcomes: { touchId: 'cancel' } }, 'faceid', false],
  ['no face enrolled', { platform: 'iOS', outcomes: { touchId: 'missing' } }, 'none', false],
])('%s', async (_, settings, type, passes) => {
  await onPhone(settings);
  expect(await answersOf()).toEqual({ type, available: type !== 'none', passes });
});

test('where there are no biometrics, no check passes', async () => {
  for (const device of [onDesktop, inBrowser]) {
    device();
    expect(await answersOf()).toEqual({ type: 'none', available: false, passes: false });
  }
});

test('an iPhone asks in the words of its kind', async () => {
  const phone = await onPhone({ platform: 'iOS', biometrics: 'touch' });
  await FingerprintServiceFactory().decrypt();
  expect(phone.asked).toContainEqual([
    'touchId.verifyWithPasswordFallback',
    'Use Touch ID to unlock the wallet',
  ]);
});

async function answersOf() {
  const adapter = FingerprintServiceFactory();
  // A failed check is a rejection, so both outcomes are turned into a boolean instead of ending
  // the test.
  const passes = await adapter.decrypt().then(
    () => true,
    () => false,
  );
  return { type: await adapter.biometricsType(), available: await adapter.isAvailable(), passes };
}
