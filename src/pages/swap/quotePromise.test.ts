/*
 * Checks the two guards on a quote: isKept compares the signed call with the amounts shown, and
 * settleGiven fixes what is given for a typed amount.
 */
import { expect, test } from 'vitest';
import { createEthTokenAsset, etherAsset } from '~/lib/asset';
import { isKept, settleGiven } from './quotePromise';

const SUN = createEthTokenAsset({ address: '0xsun', symbol: 'SUN', decimals: 6 });

/** 1.5 Ether for 1500 SUN, as an honest service has it signed. */
const offered = { offerAmount: '1.5', wantAmount: '1500' };
/**
 * The rate promises 1.5 × 970 = 1455 SUN at the least, above the 1350 that nine tenths of 1500
 * come to.
 */
const call = {
  srcAmount: '1500000000000000000',
  maxDestAmount: '1500000000',
  minConversionRate: '970000000',
};

test.each<[string, Partial<typeof call & typeof offered>, boolean]>([
  ['what was promised', {}, true],
  ['a rate between whole units', { minConversionRate: '970000000000000000000' }, true],
  ['a thousandth more and less', { srcAmount: '1501500000000000000', maxDestAmount: '1498500000' }, true],
  ['more Ether than is shown', { srcAmount: '1502000000000000000' }, false],
  ['no more than a trifle', { maxDestAmount: '1' }, false],
  ['nine tenths at the least', { minConversionRate: '900000000' }, true],
  ['less than that', { minConversionRate: '899000000' }, false],
  ['any rate at all', { minConversionRate: '0' }, false],
  [
    'nothing for nothing, which only brings the price',
    { offerAmount: '0', wantAmount: '0', srcAmount: '0', maxDestAmount: '0' },
    true,
  ],
])('a quote whose call says %s', (_, changes, isTrue) => {
  const { offerAmount, wantAmount, ...tx } = { ...offered, ...call, ...changes };
  expect(isKept({ offerAmount, wantAmount, tx }, etherAsset, SUN)).toBe(isTrue);
});

test('the service never raises what the user typed to give', () => {
  const settle = (given: string, typed = '1.5000009') => settleGiven(given, typed, SUN);
  // The typed 1.5000009 is cut to 1500000 base units. Up to 1500 units of difference count as
  // rounding and give that number back; 1400000 is truly less and stays.
  expect([settle('1500000'), settle('1500001'), settle('1501500'), settle('1400000')]).toEqual([
    ...['1500000', '1500000', '1500000', '1400000'],
  ]);
  expect(() => settle('1502000')).toThrow('more than was offered');
  // For a typed zero the margin is still one base unit, so two are too many.
  expect(() => settle('2', '0')).toThrow('more than was offered');
});
