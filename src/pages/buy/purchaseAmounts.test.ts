/*
 * Types into fiat and coin amounts key by key and compares the text shown at the end, then checks
 * how quoted values and the label of the minimum are written.
 */
import { expect, test } from 'vitest';
import { createBitcoinAsset, createFiatAsset, etherAsset } from '~/lib/asset';
import { type Key, press } from '~/lib/keypad';
import {
  createCryptoAmount,
  createFiatAmount,
  formatFiat,
  getMinAmountLabel,
  typeCrypto,
  typeFiat,
} from './purchaseAmounts';

const euro = createFiatAsset('EUR');
const bitcoin = createBitcoinAsset();

/** What an amount shows after each key; "<" takes the last one back. */
const shown = <A extends { readonly pretty: string }>(
  start: A,
  type: (amount: A, text: string) => A,
  keys: string,
) =>
  [...keys].reduce(
    (amount, key) => type(amount, press(amount.pretty, (key === '<' ? 'backspace' : key) as Key)),
    start,
  ).pretty;

// Going over the maximum puts the maximum itself in place, so "20000.01" loses its decimals too,
// while "20000.0" is not above it and stays.
test.each([
  ['12.', '12.'],
  ['12.05', '12.05'],
  ['0.05', '0.05'],
  ['100.005', '100.00'],
  ['20000', '20000'],
  ['200001', '20000'],
  ['20000.01', '20000'],
  ['20000.0', '20000.0'],
  ['12<<', '0'],
  ['12.0<<5', '125'],
])('the keys %s show %s euro', (keys, text) =>
  expect(shown(createFiatAmount(euro), typeFiat, keys)).toBe(text),
);

// In "12345.67" the 6 finds no room and changes nothing, nor does the 7, but the point stays.
test.each([
  ['0.05', '0.05'],
  ['0.0', '0.0'],
  ['12.050', '12.050'],
  ['100.005', '100.00'],
  ['1.23456', '1.2345'],
  ['12345.67', '12345.'],
  ['0.00000001', '0.00000001'],
  ['0.000000001', '0.00000000'],
  ['1<', '0'],
])('the keys %s show %s of a coin', (keys, text) =>
  expect(shown(createCryptoAmount(bitcoin), typeCrypto, keys)).toBe(text),
);

test('what a quote brings is cut, and zeros at its end vanish', () => {
  const coin = (value: string | number) => createCryptoAmount(etherAsset, value).pretty;
  // The number 1e-7 becomes "1e-7" as a text and still has to show as a plain decimal.
  expect([coin('1.23456'), coin('1.50'), coin('123456.78'), coin('0.'), coin(''), coin(1e-7)]).toEqual([
    '1.2345',
    '1.5',
    '123456',
    '0.',
    '0',
    '0.0000001',
  ]);
  // Cut, not rounded: 12.345 gives 12.34.
  expect([formatFiat('', euro), formatFiat('12.345', euro), formatFiat(20000, euro)]).toEqual([
    '0',
    '12.34',
    '20000',
  ]);
  expect([getMinAmountLabel('USD', 50), getMinAmountLabel('CHF', 50)]).toEqual(['$50', '50']);
});
