/*
 * Puts the same text through all three functions, so that each row sets rounding up, rounding down
 * and cutting side by side.
 */
import { expect, test } from 'vitest';
import { formatReceiveValue, formatSendValue, normalize } from './shownAmounts';

// Cutting ignores size: of nineteen nines twelve are left, and the tiny fraction becomes a zero.
test.each([
  ['1234567', '1234600', '1234500', '1234567'],
  ['0.000123456', '0.00012346', '0.00012345', '0.000123456'],
  ['1.2345', '1.2345', '1.2345', '1.2345'],
  // Never with an exponent.
  ['0.000000000000000001', '0.000000000000000001', '0.000000000000000001', '0.0000000000'],
  ['9999999999999999999', '10000000000000000000', '9999900000000000000', '999999999999'],
  ['1234567.', '1234567.', '1234567.', '1234567.'],
  ['', '0', '0', '0'],
])('%s is sent as %s, received as %s and typed as %s', (value, sent, received, typed) => {
  expect([formatSendValue(value), formatReceiveValue(value), normalize(value)]).toEqual([
    sent,
    received,
    typed,
  ]);
});
