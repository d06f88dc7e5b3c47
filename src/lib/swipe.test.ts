/*
 * Checks the two ways a swipe is judged: `release` by thresholds on both sides, `isOpenAfter` by
 * length first and direction second.
 */
import { expect, test } from 'vitest';
import { isHorizontal, isOpenAfter, release, type Vector } from './swipe';

// The delta counts from the closed place, not from the lock: locked at -100, a delta of -40 lies
// nearer to 0 and closes, while -130 lies further out and changes nothing.
test.each([
  ['past the right threshold', 0, -150, { locked: -100, side: 'right' }],
  ['just at it', 0, -100, { locked: 0 }],
  ['short of the left threshold', 0, 150, { locked: 0 }],
  ['past the left threshold', 0, 201, { locked: 200, side: 'left' }],
  ['further out from a lock', -100, -130, { locked: -100 }],
  ['back from the right lock', -100, -40, { locked: 0 }],
  ['back from the left lock', 200, 190, { locked: 0 }],
])('thresholds of 100 and 200, let go %s', (_, locked, deltaX, expected) =>
  expect(release(locked, deltaX, 100, 200)).toEqual(expected),
);

// The lock is then 0 itself. `toEqual` tells 0 from -0, which a plain minus sign before the
// threshold would give.
test('without a threshold, a side answers and springs back', () =>
  expect(release(0, -1, 0, 100)).toEqual({ locked: 0, side: 'right' }));

test('a tie is horizontal', () =>
  expect([isHorizontal([3, -3]), isHorizontal([0, 0]), isHorizontal([2, 3])]).toEqual([true, true, false]));

// A fifth of the way is needed: 20 of 100, 12 of 60. [-60, 200] is long enough, but 60 does not
// exceed 200, so it ends closed.
test.each<[string, boolean, Vector, number, boolean]>([
  ['a swipe to the left opens', false, [-20, 3], 100, true],
  ['a short one does not', false, [-19, 3], 100, false],
  ['a swipe to the right closes', true, [20, 0], 100, false],
  ['a short one does not', true, [15, 0], 100, true],
  ['scrolling askew does not open', false, [5, 200], 100, false],
  ['nor does scrolling far to the left', false, [-60, 200], 100, false],
  ['a short way needs a short swipe', false, [-12, 0], 60, true],
])('%s', (_, wasOpen, delta, openPosition, expected) =>
  expect(isOpenAfter(wasOpen, delta, openPosition)).toBe(expected),
);
