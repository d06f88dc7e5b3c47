/*
 * Checks which typed decimals are read as a number from 0 to 255 and which are refused.
 */
import { expect, test } from 'vitest';
import { readDecimals } from './tokenDescription';

test.each([
  ['18', 18],
  ['', 0],
  ['6.9', 6],
  ['255', 255],
  ['256', undefined],
  ['-3', undefined],
  ['.5', undefined],
  [undefined, undefined],
])('%s decimals are read as %s', (text, decimals) => expect(readDecimals(text)).toBe(decimals));
