/*
 * Puts the small device services through the settings they can meet: a phone, a phone that lacks
 * the service, the desktop and a browser. Further tests cover a phone that refuses, one that never
 * answers, and the desktop shell's own commands. The device is set up anew before each use, which
 * works because the services look for it at every call.
 */
import { expect, test, vi } from 'vitest';
import { inBrowser, onDesktop, onPhone } from '../../sandbox/devices/inNode';
import { exit, resetDesktop } from './application';
import { copy, paste } from './clipboard';
import { isDeviceRooted } from './rootDetection';
import { scan } from './scanner';
import { disable } from './screenshots';
import { share } from './share';
import { storageFactory } from './storage';
import { fileStorageFactory } from './storage/fileStorage';

const message = 'abc';
const copied = { completed: true, app: 'none', copied: true };
const ignored = { completed: true, app: 'facebook' };
const unread = { text: '', format: 'foo-format', canceled: false };
const read = {
  text: 'ethereum:0x5AEDA56215b167893e80B4fE645BA6d5Bab767DE',
  format: 'QR_CODE',
  canceled: false,
};

test.each<
  [string, () => Promise<unknown>, Record<'phone' | 'phoneWithout' | 'desktop' | 'browser', unknown>]
>([
  [
    'share',
    () => share({ message }),
    { phone: { completed: true, app: 'Mail' }, phoneWithout: ignored, desktop: copied, browser: copied },
  ],
  [
    'clipboard',
    () => copy({ message }).then(paste, () => 'nothing was copied'),
    { phone: message, phoneWithout: 'nothing was copied', desktop: message, browser: message },
  ],
  ['scanner', scan, { phone: read, phoneWithout: unread, desktop: unread, browser: unread }],
  ['rootDetection', isDeviceRooted, { phone: true, phoneWithout: false, desktop: false, browser: false }],
])('%s, in every setting', async (service, use, expected) => {
  await onPhone({ rooted: true });
  const phone = await use();
  // The row's name is also the name of the outcome, so it has to match the sandbox's name for the
  // service. Only that service is missing.
  await onPhone({ rooted: true, outcomes: { [service]: 'missing' } });
  const phoneWithout = await use();
  onDesktop();
  const desktop = await use();
  inBrowser();
  expect({ phone, phoneWithout, desktop, browser: await use() }).toEqual(expected);
});

test("a phone's refusal reaches the caller", async () => {
  const refused = { share: 'refuse', clipboard: 'refuse', scanner: 'refuse', screenshots: 'refuse' } as const;
  await onPhone({ outcomes: refused });
  for (const use of [() => share({ message }), paste, scan, disable])
    await expect(use()).rejects.toThrow('refuse');
});

test('a phone that never answers does not hold up the start', async () => {
  await onPhone({ outcomes: { rootDetection: 'silence', files: 'silence' } });
  vi.useFakeTimers();
  // The file store is named here because the default one keeps texts in memory when the mode is
  // 'test'.
  const storage = storageFactory(JSON, fileStorageFactory);
  // Both questions are asked before the clock moves, so that their limits start under the fake
  // timers. `allSettled` also takes up the rejection at once, before anything awaits `found`.
  const found = Promise.allSettled([isDeviceRooted(), storage.getItem('vault')]);
  // This reaches the longer of the two limits: 5000 ms for the root detection, which then counts
  // as not rooted, and 20000 ms for the read, which then fails.
  await vi.advanceTimersByTimeAsync(20_000);
  vi.useRealTimers();
  expect(await found).toMatchObject([
    { value: false },
    { reason: { message: 'The device does not answer' } },
  ]);
});

test('the desktop shell ends and clears the application itself', () => {
  const desktop = onDesktop();
  resetDesktop();
  exit();
  expect(desktop.asked).toEqual([['application:reset'], ['application:exit']]);
});
