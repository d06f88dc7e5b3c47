/*
 * Puts one text and one key per row through press and compares the exact text, since a leading
 * zero or a final dot decides what the next key does.
 */
import { expect, test } from 'vitest';
import { type Key, press } from './keypad';

test.each<[string, Key, string]>([
  ['', '5', '5'],
  ['', '.', '0.'],
  ['', 'backspace', ''],
  ['0', '0', '0'],
  ['0', '7', '7'],
  ['0', '.', '0.'],
  ['0.', '0', '0.0'],
  ['0.0', '5', '0.05'],
  ['0.', 'backspace', '0'],
  ['12', '.', '12.'],
  ['12.', '5', '12.5'],
  ['00', '4', '4'],
  ['.', '3', '3'],
  ['1234567890123456789', '0', '12345678901234567890'],
])('"%s" and %s give "%s"', (value, key, expected) => expect(press(value, key)).toBe(expected));
