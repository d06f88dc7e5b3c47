/*
 * Replays what a field contains after each key, handing every result on to the next `trimTyped`.
 */
import { expect, test } from 'vitest';
import { NOTHING_TYPED, trimTyped } from './typedText';

// Held blanks add up: the second "a " makes two, and "ab" puts both back.
test.each([
  ['a blank inside', ['m', 'my', 'my ', 'myp', 'my pa'], 'my pa'],
  ['several blanks', ['a', 'a ', 'a ', 'ab'], 'a  b'],
  ['blanks at both ends', [' ', 'a', 'a '], 'a'],
  ['a pasted text', ['  my pass  '], 'my pass'],
  ['a blank that is given up', ['my', 'my ', 'm', 'mx'], 'mx'],
  ['a text typed before a blank', ['my', 'my ', 'xmy'], 'xmy'],
])('%s', (_, steps, expected) => {
  expect(steps.reduce((typed, now) => trimTyped(now, typed), NOTHING_TYPED).text).toBe(expected);
});
