/*
 * Checks that signs and Latin accents vanish, while the marks in Ё and Й stay.
 */
import { expect, test } from 'vitest';
import { kebabCase } from './kebabCase';

test.each([
  ['Connection issue', 'connection-issue'],
  ["  You can't – «café»: 2FA codes, newHTMLPage!", 'you-cant-cafe-2-fa-codes-new-html-page'],
  ['Ёлка и Йод', 'ёлка-и-йод'],
  ['잔액이 부족합니다', '잔액이-부족합니다'],
  ['…', ''],
])('%s', (text, expected) => {
  expect(kebabCase(text)).toBe(expected);
});
