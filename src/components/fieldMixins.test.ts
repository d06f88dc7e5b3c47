/*
 * Pins down which state decides a field's colour, and when there is none.
 */
import { expect, test } from 'vitest';
import { getColor } from './fieldMixins';

// `valueOf` is inherited by every plain object: indexing without `lookUp` would find that method,
// and reading a state of its missing `texts` would throw.
test.each([
  ['an error wins over the focus', { hasErrors: true, isActive: true }, 'state', '#f25757'],
  ['the focus', { isActive: true }, 'state', '#12b29f'],
  ['no hover colour while focused', { isActive: true }, 'hoverBg', undefined],
  ['on a dark background', { variant: 'onDarkBackground' }, 'hoverBg', 'rgba(68, 99, 113, 0.25)'],
  ['an unknown variant', { variant: 'valueOf' as never }, 'texts', undefined],
] as const)('%s', (_, state, part, color) => expect(getColor(state, part)).toBe(color));
