/*
 * Tests the phrase functions in the order in which the page uses them: input is tidied before its
 * words are counted.
 */
import { expect, test } from 'vitest';
import { addTip, extractLastWordFromPhrase, extractWords, isPhraseComplete, tidyPhrase } from './phrase';

/**
 * Three words occur twice: counting distinct ones would give 9 instead of 12.
 */
const TWELVE = 'legal winner thank year wave sausage worth useful legal winner thank yellow';

test.each([
  ['', 0, ''],
  [TWELVE, 12, 'yellow'],
  [` ${TWELVE.toUpperCase().replaceAll(' ', '     ')} `, 12, 'yellow'],
  [`${TWELVE} zoo`, 13, 'zoo'],
  // A Japanese keyboard has a blank of its own.
  ['あさひ　いちご　うみ', 3, 'うみ'],
  [TWELVE.replaceAll(' ', '\r\n').replace('\r\n', '\t\u00a0'), 12, 'yellow'],
])('"%s" holds %i words', (typed, count, last) => {
  // Without this step, line breaks and tabs would not separate words.
  const phrase = tidyPhrase(typed);
  expect([extractWords(phrase).length, extractLastWordFromPhrase(phrase)]).toEqual([count, last]);
  expect(isPhraseComplete(phrase)).toBe(count === 12);
});

test.each([
  ['legal wi', 'winner', 'legal winner '],
  ['legal ', 'winner', 'legal winner '],
  ['', 'legal', 'legal '],
])('after "%s", a tap on "%s" leaves "%s"', (phrase, tip, expected) => {
  expect(addTip(phrase, tip)).toBe(expected);
});
