/*
 * Tries each address from a page on the device and from one on the web, with the same answer
 * expected.
 */
import { expect, test } from 'vitest';
import { toFrameAddress } from './frameAddress';

const ON_PHONE = 'file:///app/index.html';
const IN_BROWSER = 'https://app.example/wallet/index.html';

test.each([
  ['https://a.example/?b=1', 'https://a.example/?b=1'],
  ['http://a.example', 'http://a.example/'],
  ['terms.html', undefined],
  ['?page=1', undefined],
  ['/', undefined],
  ['//app.example:443/wallet', undefined],
  ['file:///etc/passwd', undefined],
  ['javascript:alert(1)', undefined],
  [' JavaScript:alert(1)', undefined],
  ['data:text/html,<p>', undefined],
  ['https://', undefined],
  ['', undefined],
])('in a frame, "%s" loads %s', (address, expected) => {
  // "//app.example:443/wallet" fails differently on each: no valid file address, and the web
  // page's own origin, as 443 is the default port.
  for (const page of [ON_PHONE, IN_BROWSER]) expect(toFrameAddress(address, page)).toBe(expected);
});
