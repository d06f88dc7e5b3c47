/*
 * Checks which addresses may leave the application, and by which road. The phone is a sandbox
 * device that records its requests in `asked`, so the tests compare what it was asked for, while
 * the browser tests put a stub in place of `window`. The last table follows a link to another
 * application through the question whether that one is installed.
 */
import { expect, test, vi } from 'vitest';
import { inBrowser, onPhone } from '../../sandbox/devices/inNode';
import type { PhoneSettings } from '../../sandbox/devices/phone';
import { open, openEarly, specificOpen } from './links';

// The scheme is judged as the URL parser reads it: the parser drops the leading space and the line
// break in the fifth address and lowers the capitals of the sixth, so both meet a refused scheme.
// The last one does not parse at all.
test.each([
  ['https://zorva.example/?a=1', true],
  ['mailto:help@zorva.example', true],
  ['otpauth://totp/zorva', true],
  ['javascript:alert(1)', false],
  [' java\nscript:alert(1)', false],
  ['DATA:text/html,<script>', false],
  ['file:///data/zorva/vault', false],
  ['not an address', false],
])('%j leaves the application: %s', async (url, leaves) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const phone = await onPhone();
  open(url);
  expect(phone.asked).toEqual(leaves ? [['links.open', url, '_system']] : []);
});

test('a page that a browser opens cannot reach back', () => {
  inBrowser();
  const openWindow = vi.fn();
  vi.stubGlobal('window', { open: openWindow });
  open('https://zorva.example/');
  expect(openWindow).toHaveBeenCalledWith('https://zorva.example/', '_system', 'noopener');
});

test.each([
  ['https://zorva.example/pay', true],
  ['javascript:alert(1)', false],
])('a window that was opened early leads to %s: %s', (url, leads) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  inBrowser();
  const element = { style: {}, append() {} };
  const document = { head: element, body: element, createElement: () => ({}) };
  const early = { document, opener: {}, closed: false, location: { replace: vi.fn() }, close: vi.fn() };
  vi.stubGlobal('window', { open: () => early });
  const { leadTo, discard } = openEarly('Please wait');
  expect(leadTo(url)).toBe(leads);
  // After an address was accepted the handle has let go of the window, so this closes nothing;
  // after a refused one it closes the window once.
  discard();
  expect(early.location.replace.mock.calls).toEqual(leads ? [[url]] : []);
  expect([early.opener, early.close.mock.calls.length]).toEqual([null, leads ? 0 : 1]);
});

const url = 'otpauth://totp/zorva';
const ids = { iosAppId: '388497605', androidPackageName: 'org.example.codes' };

// Here 'refuse' has to be an answer of no: a question that fails counts as installed, and would
// open the link itself. With an empty package name nothing is asked, so the link is the only
// entry.
test.each<[PhoneSettings, Partial<typeof ids>, readonly (string | undefined)[]]>([
  [{ platform: 'Android' }, ids, ['org.example.codes', url]],
  [
    { platform: 'Android', outcomes: { links: 'refuse' } },
    ids,
    ['org.example.codes', 'market://details?id=org.example.codes'],
  ],
  [{ platform: 'Android' }, { androidPackageName: '' }, [url]],
  [{ platform: 'iOS' }, ids, ['otpauth://', url]],
  [
    { platform: 'iOS', outcomes: { links: 'refuse' } },
    ids,
    ['otpauth://', 'itms-apps://apps.apple.com/us/app/id388497605?mt=8'],
  ],
])('a link of another application on %o', async (settings, given, expected) => {
  const phone = await onPhone(settings);
  await specificOpen({ url, ...ids, ...given });
  expect(phone.asked.map(([, address]) => address)).toEqual(expected);
});
