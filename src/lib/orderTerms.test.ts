/*
 * Follows an order from the opening price, through the amount or total derived from what was
 * typed, to the base units that are signed. Most cases compare exact texts, so a wrong rounding
 * direction shows in the last digit. Some feed one function's result to the next: a quotient from
 * setTotal returns through setAmount, and what normalizeOrder gives goes on to toBaseUnits.
 */
import { expect, test } from 'vitest';
import { BigNumber } from './bigNumber';
import {
  makeFormats,
  normalizeOrder,
  type OrderSide,
  setAmount,
  setTotal,
  toBaseUnits,
  toInitialPrice,
} from './orderTerms';

test.each([
  [0.000123456, '0.00012346', 8],
  [123456.78, '123456', 0],
  [1e-7, '0.0000001', 11],
  [99.5, '99.5', 3],
  [undefined, '0', 5],
])('the best price %s opens the form as %s', (best, initial, decimals) => {
  expect(toInitialPrice(best, 5)).toBe(initial);
  // The default mode rounds down, so cutting the text gives the same result: 3 decimals keep five
  // characters, "0.123", and 0 decimals keep "0" without its dot.
  expect(makeFormats(initial).price('0.123456789012345')).toBe(
    (0.123456789012345).toFixed(15).slice(0, decimals ? decimals + 2 : 1),
  );
});

test('an amount keeps its digits where the price is high', () => {
  const { amount } = makeFormats('30000');
  expect(['0.4', '12.4', '0.000012345678', undefined].map((value) => amount(value))).toEqual([
    '0.4',
    '12.4',
    '0.000012345',
    '0',
  ]);
});

// At least eight decimals stay, more where the price is tiny: 0.0000001 allows eleven. Zeros are
// not padded.
test.each([
  ['12458', '12458.491245849', '12458.49124585'],
  ['0.00012346', '0.123460012346', '0.12346001'],
  ['0.0000001', '0.123456789012', '0.12345678901'],
  ['12458', '1000', '1000'],
])('at a price of %s the signed %s reads %s', (price, value, shown) =>
  expect(makeFormats(price).signed(value, BigNumber.ROUND_HALF_UP)).toBe(shown),
);

// An unreadable amount or a price of zero leaves the total missing, not "0", while the typed texts
// come back untouched.
test.each([
  ['1000', '0.00012346', '0.12346'],
  ['1.', '2', undefined],
  ['5', '0', undefined],
  [undefined, '2', undefined],
])('%s at a price of %s cost %s', (amount, price, total) =>
  expect(setAmount(amount, price)).toEqual({ amount, price, total }),
);

test('a quotient never costs more than there is', () => {
  for (const [total, price] of [
    ['1', '3'],
    ['0.7', '0.00013'],
    ['123.456', '7.7777'],
  ] as const) {
    // For 1 at a price of 3 the amount is cut to eighteen threes, which cost eighteen nines, just
    // below 1.
    const { amount } = setTotal(total, price, 18);
    expect(Number(setAmount(amount, price).total)).toBeLessThanOrEqual(Number(total));
  }
  expect(setTotal('0.45', '0.25', 0).amount).toBe('1');
});

const ether = { decimals: 18 };

test.each(['.', '1..2', '1.'])('%s, which is no number yet, buys and sells nothing', (entry) => {
  // A buy is worked out from the amount and a sale from the total, so the entry is tried in both
  // fields on both sides.
  for (const values of [
    { amount: entry, price: '2', total: undefined },
    { amount: undefined, price: '2', total: entry },
  ])
    for (const side of ['BUY', 'SELL'] as const) {
      const { amount, total } = normalizeOrder(side, values, '5', { base: ether, quote: ether });
      expect([amount, total].map((value) => makeFormats('2').amount(value))).toEqual(['0', '0']);
    }
});

/** Side, amount, price, total, balance, decimals of the base asset; then what is offered and wanted in base units. */
const orders: readonly [string, OrderSide, string, string, string, string, number, string, string][] = [
  [
    'the price moves up for a buy',
    'BUY',
    '1000',
    '0.00012346',
    '0.12346',
    '5',
    18,
    '123460012346000000',
    '1000e18',
  ],
  [
    'and down for a sale',
    'SELL',
    '1000',
    '0.00012346',
    '0.12346',
    '5000',
    18,
    '1000000100000010000001',
    '123460000000000000',
  ],
  ['not when all is spent', 'BUY', '4', '0.25', '1.0', '1', 18, '1e18', '4e18'],
  ['nor when it would cost more than there is', 'BUY', '4', '0.25', '1', '1.00000001', 18, '1e18', '4e18'],
  [
    'nor when more would be sold than there is',
    'SELL',
    '3.0000003',
    '1',
    '3.0000003',
    '3.0000004',
    18,
    '3000000300000000000',
    '3000000300000000000',
  ],
  [
    'a token without decimals is paid by the piece',
    'BUY',
    '1.8',
    '0.25',
    '0.45',
    '9',
    0,
    '250000025000000000',
    '1',
  ],
  ['and sold by the piece', 'SELL', '1', '0.25', '0.45', '9', 0, '1', '250000000000000000'],
];
test.each(orders)('%s', (_, side, amount, price, total, maxAmount, decimals, offered, wanted) => {
  // In the first row the price becomes 0.000123460012346, and 1000 pieces cost 0.123460012346. In
  // the last, 0.45 / 0.249999975 is cut to 1 piece, so the total falls to 0.25.
  const values = normalizeOrder(side, { amount, price, total }, maxAmount, {
    base: { decimals },
    quote: ether,
  });
  const [base, quote] = [toBaseUnits(values.amount, decimals), toBaseUnits(values.total, 18)];
  const expected = [offered, wanted].map((value) => toBaseUnits(value, 0));
  // A buy offers the quote asset and wants the base asset; a sale is the reverse.
  expect(side === 'BUY' ? [quote, base] : [base, quote]).toEqual(expected);
});

test('a total that is signed has no more decimals than its asset', () => {
  const values = setAmount('0.3', '1.234567');
  // The moved price gives 0.37037013703701, cut to six decimals and written without the final
  // zero.
  const { total } = normalizeOrder('BUY', values, '5', { base: ether, quote: { decimals: 6 } });
  expect(total).toBe('0.37037');
});
