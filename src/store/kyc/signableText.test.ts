/*
 * Checks which texts are refused, and that the others survive the encoding.
 */
import { expect, test } from 'vitest';
import { toSignableBytes } from './signableText';

// The last row has 25 characters but 32 bytes, since each é takes two.
test.each([
  ['', true],
  ['I hold the key', true],
  ['0123456789abcdef0123456789ABCDEF', true],
  ['0123456789abcdef0123456789abcdeg', false],
  ['sixteen letters: ééééééé.', false],
])('%j can be signed: %s', (text, isSignable) => {
  const sign = () => toSignableBytes(text);
  if (isSignable) expect(new TextDecoder().decode(sign())).toBe(text);
  else expect(sign).toThrow('could be an order');
});
