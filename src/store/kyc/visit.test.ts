/*
 * Checks where addAddress puts the address, here 0xA.
 */
import { expect, test } from 'vitest';
import { addAddress } from './visit';

// Only a lang at the very end is split off; in the last row user= follows it, so the address goes
// behind everything.
test.each([
  ['https://id.example', 'https://id.example/0xA'],
  ['https://id.example?lang=en', 'https://id.example/0xA?lang=en'],
  ['https://id.example/start/', 'https://id.example/start/0xA'],
  ['https://id.example/start?lang=en', 'https://id.example/start0xA?lang=en'],
  ['https://id.example/start?user=&lang=en', 'https://id.example/start?user=0xA&lang=en'],
  ['https://id.example/?lang=en&user=', 'https://id.example/?lang=en&user=0xA'],
])('%s of the user is %s', (url, expected) => expect(addAddress(url, '0xA')).toBe(expected));
