import { expect, test } from 'vitest';
import { truncate } from './text';

test.each([
  ['  12345 ', '12345'],
  ['123456', '12345...'],
  ['🐳🐳🐳🐳🐳🐳', '🐳🐳🐳🐳🐳...'],
])('"%s" cut after five characters', (text, expected) => expect(truncate(text, 5)).toBe(expected));
