/*
 * Sets up simulated devices and checks how they are described: platform, system details, language
 * and date pattern.
 */
import { expect, test } from 'vitest';
import { inBrowser, onDesktop, onPhone } from '../../sandbox/devices/inNode';
import { getDeviceInfo, getPlatform, isOldAndroid, MOCK } from './device';
import { getDateInfo, getPreferredLanguage } from './globalization';

// The version is read as a decimal number: '5.0.2' gives 5, below 5.1, while '5.1.1' gives 5.1 and
// is not below it. The limit holds for Android alone, so iOS 4.2 does not count as old.
test.each([
  ['Android', '5.0.2', 'android', true],
  ['ANDROID', '5.1.1', 'android', false],
  ['iOS', '4.2', 'ios', false],
] as const)('%s %s', async (platform, version, expected, isOld) => {
  await onPhone({ platform: platform as 'Android', version });
  expect([getPlatform(), isOldAndroid()]).toEqual([expected, isOld]);
  expect(getDeviceInfo()).toMatchObject({ platformType: 'mobile', platform, version });
});

test('the desktop shell and a plain browser describe themselves', () => {
  onDesktop({ system: 'Darwin' });
  expect(getPlatform()).toBe('desktop');
  const info = getDeviceInfo();
  expect(info).toMatchObject({ platformType: 'desktop', type: 'Darwin', arch: 'x64' });
  expect('uptime' in info && Number.isInteger(info.uptime)).toBe(true);
  inBrowser();
  expect([getPlatform(), getDeviceInfo()]).toEqual(['desktop', MOCK]);
});

// 'en_GB' keeps its underscore in the answer and gets a hyphen just for the check and the
// formatter; 'C' is no valid tag, so 'en-US' stands in.
test.each([
  ['en_GB', 'en_GB', 'dd/MM/yyyy'],
  ['de-DE@euro', 'de-DE', 'd.M.yyyy'],
  ['C', 'en-US', 'M/d/yyyy'],
  [undefined, 'en-US', 'M/d/yyyy'],
])('a device whose language is %s', (language, value, pattern) => {
  inBrowser();
  Object.assign(navigator, { language });
  expect([getPreferredLanguage().value, getDateInfo().pattern]).toEqual([value, pattern]);
});
