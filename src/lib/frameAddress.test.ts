import { expect, test } from 'vitest';
import { toFrameAddress } from './frameAddress';

test.each([
  ['https://a.example/?b=1', 'https://a.example/?b=1'],
  ['http://a.example', 'http://a.example/'],
  ['terms.html', 'file:///app/terms.html'],
  ['../photos/me.png', undefined],
  ['file:///etc/passwd', undefined],
  ['javascript:alert(1)', undefined],
  [' JavaScript:alert(1)', undefined],
  ['data:text/html,<p>', undefined],
  ['https://', undefined],
  ['', undefined],
])('in a frame, "%s" loads %s', (address, expected) => {
  expect(toFrameAddress(address, 'file:///app/index.html')).toBe(expected);
});
