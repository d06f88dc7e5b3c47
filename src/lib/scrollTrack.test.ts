/*
 * Reads one looping track at five offsets: `valueAt` must hold the end values and ignore `loop`.
 */
import { expect, test } from 'vitest';
import { valueAt } from './scrollTrack';

test.each([
  ['before the start, as a page that bounces', -40, 1],
  ['at the start', 0, 1],
  ['on the way', 11.5, 0.5],
  ['at the end', 23, 0],
  ['where it would start over', 210, 0],
])('%s', (_, offset, value) => expect(valueAt('0 1, 23 0 | loop=200', offset)).toBe(value));
