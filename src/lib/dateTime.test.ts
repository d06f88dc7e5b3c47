/*
 * Pins how dates are written in several languages and how UTC texts become whole Unix seconds.
 */
import { expect, test } from 'vitest';
import { formatTime, getFormatDateTimeOptions, localize, toDate, utcToTimestamp } from './dateTime';

const options = getFormatDateTimeOptions('Europe/Rome');
/**
 * This is 23:00 UTC on 4 March, so a lost time zone shows as the wrong day on a device in UTC.
 */
const MIDNIGHT = 1_709_593_200; // 5 March 2024 in Rome

test.each([
  ['en_US', 'Mar 5, 2024'],
  ['it-IT', '5 mar 2024'],
  ['kr', '2024년 3월 5일'],
])('a date in %s', (locale, day) => {
  const write = (timestamp: number | Date) => localize(toDate(timestamp), locale, options);
  const text = write(MIDNIGHT);
  expect(text.startsWith(day)).toBe(true);
  // Read as seconds, the thousandfold number lies far beyond 2100, so toDate takes it as
  // milliseconds.
  expect([write(MIDNIGHT * 1000), write(new Date(MIDNIGHT * 1000))]).toEqual([text, text]);
});

test.each([
  ['en_US', / 2:03\u00a0PM$/],
  ['kr', / \S+\u00a02:03$/],
])('no line ends inside the time in %s', (locale, end) =>
  expect(localize(toDate(1_709_643_802), locale, options)).toMatch(end),
);

test.each([
  ['en-US', 'Mar 05 00:00'],
  ['kr', '3월 05일 00:00'],
])('a 24-hour clock begins at 00:00 in %s', (locale, text) => {
  const parts = { month: 'short', day: '2-digit', hour: '2-digit', minute: '2-digit' } as const;
  // With hour12 alone, midnight could come out as 24:00; formatTime swaps it for hourCycle h23.
  expect(formatTime(MIDNIGHT, locale, { ...parts, hour12: false, timeZone: 'Europe/Rome' })).toBe(text);
});

test.each([
  '2024-03-05T14:03:22',
  '2024-03-05T14:03:22.987',
  '2024-03-05T14:03:22Z',
  '2024-03-05T15:03:22+01:00',
])('%s is read as UTC unless it names a zone', (text) => {
  // The fraction .987 is floored away, and 15:03:22+01:00 is the same moment as 14:03:22Z.
  expect(utcToTimestamp(text)).toBe(1_709_647_402);
});
