/*
 * Fixes how amounts are cut, signed and refused, and how asset records are rebuilt from looser
 * ones.
 */
import { expect, test } from 'vitest';
import { countDecimals, createAmount, makeRoundSimilarlyTo, toPretty, withSign } from './amount';
import { bitcoinAsset, createAsset, createEthTokenAsset, createFiatAsset, etherAsset } from './asset';
import { amountFromDeprecatedAsset, fromAsset } from './assetWithBalance';
import { BigNumber } from './bigNumber';
import * as older from './olderAmount';

// 99999.99999 is still below 10^5, so it is cut to five digits, while 123456.7 is above and keeps
// its whole part. The comparison heeds the sign: -123456 never reaches 10^5 and becomes -123450.
test.each([
  ['1234567890000000000000', 18, '1234.5'],
  ['99999999990000000000000', 18, '99999'],
  ['123456700000000000000000', 18, '123456'],
  ['123456789012345678901234567890', 0, '123456789012345678901234567890'],
  ['1', 18, '0.000000000000000001'],
  ['', 18, '0'],
  ['-123456', 0, '-123450'],
  ['-1234560000000000', 18, '-0.0012345'],
])('%s base units with %i decimals read %s', (value, decimals, text) => {
  expect(toPretty(value, decimals)).toBe(text);
  expect(createAmount({ value, asset: createAsset({ decimals }) }).pretty).toBe(text);
});

test('what has left has a minus sign, and a zero has none', () => {
  expect(['0.01', '0.00', '0'].map((amount) => withSign(amount, true))).toEqual(['-0.01', '0.00', '0']);
  expect(withSign('0.01', false)).toBe('0.01');
});

test('an amount refuses what is no quantity of an asset', () => {
  // The cast removes the parameter types, so that the wrong calls below compile and reach the
  // checks at run time.
  const create = createAmount as (options: unknown) => unknown;
  expect(() => create({ value: 1, asset: etherAsset })).toThrow(
    '`value` param must be a string or a BigNumber',
  );
  expect(() => create({ value: '1' })).toThrow('`asset` param missing');
  expect(() => create({ asset: { symbol: 'ETH' } })).toThrow('`asset` param must be an asset');
  expect(createAmount({ asset: createFiatAsset('USD') }).string).toBe('0');
});

// For 123.456, rounding to five digits gives 123.46, and 2 decimals - 5 digits + 5 is 2. For
// 1234567 the sum is 0 - 7 + 5, raised to 0. The text '0' has its own branch and gives 5, but the
// number 0 is calculated: 0 - 1 + 5 is 4.
test.each([
  ['123.456', 2],
  ['0.001234567', 7],
  ['1234567', 0],
  ['100', 2],
  ['0.5', 5],
  ['0', 5],
  [0, 4],
])('%s is shown with %i decimals', (reference, decimals) => expect(countDecimals(reference)).toBe(decimals));

test('a formatter follows its reference', () => {
  const format = makeRoundSimilarlyTo('123.456');
  expect(format('5.6789')).toBe('5.67');
  expect(format('5.6789', BigNumber.ROUND_HALF_UP)).toBe('5.68');
  expect(format(undefined)).toBe('0');
});

test('the older conversions keep their own meaning', () => {
  // Here `toUnit` multiplies, the reverse of its namesake in `./amount`.
  expect(older.toUnit('1.5', 18).toFixed()).toBe('1500000000000000000');
  expect(older.toPretty('100000', 0).toFixed()).toBe('100000');
  expect(older.toPretty('9999999', 2).toFixed()).toBe('99999');
  expect(older.toPretty(undefined).toFixed()).toBe('0');
  expect(fromAsset('1.5', createAsset({ decimals: 0 })).balance.toFixed()).toBe('1.5');
});

test('an asset record is made afresh from any record', () => {
  // The helper spreads the record first, so its own blockchain and token mark win.
  const token = createEthTokenAsset({ address: '0xAb', blockchain: 'bitcoin', isToken: false });
  expect(token).toMatchObject({ id: 'ethereum__0xAb', isToken: true, unknown: true });
  expect(createAsset({ ...token, userCertified: true }).unknown).toBe(false);
  const withBalance = { ...bitcoinAsset, balance: new BigNumber(3) };
  expect(createAsset(withBalance)).toEqual(bitcoinAsset);
  // `toBe` demands the shared Ether record itself: the symbol outweighs the Bitcoin fields around
  // it.
  expect(amountFromDeprecatedAsset({ ...withBalance, symbol: 'ETH' }).asset).toBe(etherAsset);
});
