/*
 * Checks that an id is cut or zero-filled on the right to 32 bytes before hashing.
 */
import { type Hex, keccak256 } from 'viem';
import { expect, test } from 'vitest';
import { hashCancellation } from './order';

const WORD = 'ab'.repeat(32);
const CANCEL_REQUEST = '63616e63656c5f72657175657374';

// "é7" is three bytes in UTF-8, c3 a9 37, leaving 58 zero digits.
test.each([
  ['a hash', `0x${WORD}`, WORD],
  ['a short one', '0xabcd', `abcd${'0'.repeat(60)}`],
  ['a long one', `0x${WORD}cd`, WORD],
  ['a text', 'é7', `c3a937${'0'.repeat(58)}`],
])('of an order’s id, here %s, 32 bytes are signed', (_, id, word) => {
  expect(hashCancellation(id)).toEqual(keccak256(`0x${word}${CANCEL_REQUEST}` as Hex, 'bytes'));
});
