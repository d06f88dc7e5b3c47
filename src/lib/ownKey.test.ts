/*
 * Names that every object inherits must give undefined, as an absent key does.
 */
import { expect, test } from 'vitest';
import { lookUp } from './ownKey';

test.each([
  ['ink', '#212529'],
  ['constructor', undefined],
  ['__proto__', undefined],
  [undefined, undefined],
])('%s', (key, expected) => expect(lookUp({ ink: '#212529' }, key)).toBe(expected));
