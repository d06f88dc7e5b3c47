import { expect, test } from 'vitest';
import { isHorizontal, release } from './swipe';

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

test('without a threshold, a side answers and springs back', () =>
  expect(release(0, -1, 0, 100)).toEqual({ locked: 0, side: 'right' }));

test('a tie is horizontal', () =>
  expect([isHorizontal([3, -3]), isHorizontal([0, 0]), isHorizontal([2, 3])]).toEqual([true, true, false]));
