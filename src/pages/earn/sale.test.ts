/*
 * Checks how a typed amount and a price become the two values of a purchase, and which offerings
 * can be shown as a sale at all. The second part goes through the real reducer and selector, so it
 * also covers how an offering is stored.
 */
import { expect, test } from 'vitest';
import { createAmountFromFloat } from '~/lib/amount';
import { etherAsset } from '~/lib/asset';
import { fetchOfferingSuccess, type Offering } from '~/store/offerings/actions';
import reducer from '~/store/reducer';
import { findSale, toValues } from './sale';

const sendBalance = createAmountFromFloat('1.234567', etherAsset);

// The shown balance is 1.2345, so a typed 2 is priced as 1.2345 / 0.001 = 1234.5. Eleven decimals
// come out as ten. Dividing by a price of 0 is not finite, and '0' is received.
test.each([
  ['1', '0.001', '1', '1000'],
  // No more than the balance as it is shown.
  ['2', '0.001', '1.2345', '1234.5'],
  ['0.12345678901', '7', '0.1234567890', '0.0176366841'],
  ['', '0.001', '0', '0'],
  ['1', '0', '1', '0'],
])('"%s" at a price of %s gives %s for %s', (typed, rate, sendValue, receiveValue) => {
  expect(toValues(typed, { sendBalance, rate })).toEqual({ sendValue, receiveValue });
});

const offeringBase = { assetAddress: '0x1', decimals: 6, name: 'Alpine Solar', symbol: 'SUN' };
const quote = { rate: '0.001', offeringAddress: '0x2', assetAddress: 'ether' };

// The first quote alone decides: an empty second one does no harm, and a good second one does not
// make up for a first without a price.
test.each<[string, object, boolean]>([
  ['complete', { offeringBase, offeringQuotes: [quote, {}] }, true],
  ['without quotes', { offeringBase, offeringQuotes: [] }, false],
  ['without a price', { offeringBase, offeringQuotes: [{ ...quote, rate: 'free' }, quote] }, false],
  [
    'paid with what nobody knows',
    { offeringBase, offeringQuotes: [{ ...quote, assetAddress: '0x3' }] },
    false,
  ],
  ['of a token that is not described', { offeringBase: { symbol: 'SUN' }, offeringQuotes: [quote] }, false],
])('an offering that is %s', (_, offering, isShown) => {
  const state = reducer(undefined, fetchOfferingSuccess('sun', offering as Offering));
  expect(Boolean(findSale(state, 'sun'))).toBe(isShown);
});
