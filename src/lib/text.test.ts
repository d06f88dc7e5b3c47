/*
 * Checks cutting a text, and reading an amount through `pointForComma` and then `digitsOnly`,
 * which drops any comma left over.
 */
import { expect, test } from 'vitest';
import { digitsOnly, pointForComma, truncate } from './text';

// A whale takes two UTF-16 units, so a plain `slice` at five would split the third one.
test.each([
  ['  12345 ', '12345'],
  ['123456', '12345...'],
  ['🐳🐳🐳🐳🐳🐳', '🐳🐳🐳🐳🐳...'],
])('"%s" cut after five characters', (text, expected) => expect(truncate(text, 5)).toBe(expected));

// "1,234" becomes 1.234 where "1234" stood before, but 1234 where nothing did.
test.each([
  ['typed', '0', '0,', '0.'],
  ['typed into a number', '1234', '1,234', '1.234'],
  ['typed over the point', '1.5', '1,5', '1.5'],
  ['typed behind a point', '1.5', '1.5,', '1.5'],
  ['pasted as a point', '', '0,5', '0.5'],
  ['pasted as a point before three digits', '', '0,125', '0.125'],
  ['pasted as a point behind more digits than a group has', '', '1 234,567 BTC', '1234.567'],
  ['pasted between thousands', '', '1,234', '1234'],
  ['pasted between thousands of a fraction', '', '1,234.5', '1234.5'],
  ['pasted twice', '', '1,234,567', '1234567'],
])('a comma %s', (_, before, text, expected) => {
  expect(digitsOnly(pointForComma(text, before))).toBe(expected);
});
