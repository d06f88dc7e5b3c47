/*
 * Checks the month count, the time left, the progress and the "ago" texts with fixed moments, so
 * no test depends on the clock.
 */
import { expect, test } from 'vitest';
import { countMonths, DAY, formatAgo, getDurationPercentage, getDurationString } from './durations';

/**
 * Without a zone the text is read in the device's time, which countMonths uses too.
 */
const at = (text: string): number => new Date(text).getTime() / 1000;

test.each([
  ['2024-01-01T00:00', '2024-06-30T00:00', 5],
  ['2024-01-01T00:00', '2024-07-01T00:00', 6],
  ['2023-12-31T12:00', '2024-02-29T12:00', 2],
  ['2023-12-31T12:00', '2024-02-29T11:00', 1],
  ['2024-03-01T00:00', '2024-03-01T00:00', 0],
])('from %s to %s there are %d months', (from, to, months) => {
  // 31 December plus two months is clamped to 29 February at noon, so 11:00 that day counts only
  // one.
  expect(countMonths(at(from), at(to))).toBe(months);
});

test.each([
  [2 * DAY + 5 * 3600 + 7 * 60 + 30, '2d 5h 7m'],
  [45, '0d 0h 0m'],
])('%d seconds are left as %s', (left, text) => {
  expect(getDurationString(1000 + left, 1000)).toBe(text);
});

test('progress stays between the ends of its span, and takes both of them', () => {
  // The raw results are -10, 50, 100 and 110 before they are clamped.
  expect([900, 1500, 2000, 2100].map((now) => getDurationPercentage(1000, 2000, now))).toEqual([
    0, 50, 100, 100,
  ]);
  expect(getDurationPercentage(1000, undefined, 1500)).toBeNaN();
});

test.each([
  [30, '30 seconds ago'],
  [3599, '59 minutes ago'],
  [DAY, '1 day ago'],
  [400 * DAY, '1 year ago'],
])('%d seconds are %s', (passed, text) => {
  expect(formatAgo(5000, 5000 + passed)).toBe(text);
});
