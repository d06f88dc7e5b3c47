import { expect, test } from 'vitest';
import { formatCountdown, toCountdown } from './countdown';

// 90,061 seconds are 86,400 + 3600 + 60 + 1, one of each part. Started seconds are dropped, and a
// time already past counts as zero.
test.each([
  [90_061_000, { days: 1, hours: 1, minutes: 1, seconds: 1 }],
  [1_999, { days: 0, hours: 0, minutes: 0, seconds: 1 }],
  [-5, { days: 0, hours: 0, minutes: 0, seconds: 0 }],
])('%i ms', (left, expected) => expect(toCountdown(left)).toEqual(expected));

// 150 days do not fit two digits and are shown as 99.
test('every part has two digits', () =>
  expect(formatCountdown({ days: 150, hours: 5, minutes: 30, seconds: 0 })).toEqual({
    days: ['9', '9'],
    hours: ['0', '5'],
    minutes: ['3', '0'],
    seconds: ['0', '0'],
  }));
