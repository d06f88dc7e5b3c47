/*
 * Checks the style values by calling them directly with plain properties, without rendering, so
 * each expectation is the exact text or theme value they return.
 */
import { expect, test } from 'vitest';
import { getFromColors, getFromTheme, marginsMixin, ternary, ternaryFromTheme } from './mixins';
import { theme } from './theme/theme';

// The order of the output follows the `MARGINS` table, not the properties: `ma` comes last, so its
// 4px beats the 8px of `mx`.
test.each([
  [{ mt: 0, mb: '0', ml: -4, mr: 'auto' }, 'margin-bottom: 0;margin-right: auto;margin-left: -4px;'],
  [{ mt: 8, my: 16 }, 'margin-top: 8px;margin-top: 16px;margin-bottom: 16px;'],
  [
    { ma: 4, mx: 8 },
    'margin-right: 8px;margin-left: 8px;margin-right: 4px;margin-left: 4px;margin-top: 4px;margin-bottom: 4px;',
  ],
])('margins %j', (props, expected) => expect(marginsMixin(props)).toBe(expected));

test.each([
  ['a path', getFromTheme('colors.ink200'), '#e1e4e7'],
  ['a key in a property', getFromColors('color'), '#4e5862'],
  ['a fallback for an absent property', getFromColors('barColor', 'ink'), '#212529'],
  ['a key that only looks like one', getFromColors('value', 'ink'), undefined],
  ['one of two values', ternary('isActive')('2px', '1px'), '2px'],
  ['zero counts as false', ternary('count', 'some', 'none'), 'none'],
  ['one of two paths', ternaryFromTheme('isActive', 'colors.ink200', 'colors.ink500'), '#e1e4e7'],
])('reads %s', (_, read, expected) => {
  // `barColor` must stay absent, since only an undefined key takes the fallback; `value` holds a
  // colour that is no key, so it gives undefined despite its fallback.
  const element = { theme, color: 'ink700', value: '#4e5862', isActive: true, count: 0 };
  expect(read(element)).toBe(expected);
});

test('an element outside the theme stays as it is', () =>
  expect(getFromColors('color', 'ink')({} as never)).toBeUndefined());
