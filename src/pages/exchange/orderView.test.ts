/*
 * Checks how the list and the page of an order write the same order: its amounts, its share of
 * matched tokens and its price. One buy order serves as the base, and the other cases override
 * some of its fields.
 */
import { expect, test } from 'vitest';
import type { Order } from '~/store/exchange/markets';
import { formatOrder, formatOrderRow } from './orderView';

const [base, quote] = [
  { symbol: 'ABC', decimals: 6 },
  { symbol: 'ETH', decimals: 18 },
];
/**
 * At 6 decimals, 3 are wanted and 1.999999 are matched. The amountLocked of 5 must not show up,
 * since a buy is not measured by it.
 */
const order = {
  id: '0x1',
  orderType: 'BUY',
  status: 'active',
  ethTokenRatio: '0.000123456',
  wantTokenAmount: '3000000',
  wantTokenAmountExpectedToBeFilled: '1999999',
  offerTokenAmount: '370368000000000',
  amountLocked: '5',
} as Order;

test('the list rounds what has been matched, the page of the order cuts it', () => {
  expect(formatOrderRow(order, base, quote)).toMatchObject({
    amountText: '3',
    filledText: '2',
    priceText: '0.000123456',
    percentage: expect.closeTo(66.6666, 3),
  });
  expect(formatOrder(order, base, quote)).toMatchObject({
    baseAmount: '3',
    filledAmount: '1.9999',
    quoteAmount: '0.00037036',
    price: '0.000123456',
    percentage: 67,
  });
});

test('a sell is measured by what it gives', () => {
  // 4000000 of 10000000 are locked, which makes 40 percent.
  const sell: Order = { ...order, orderType: 'SELL', offerTokenAmount: '10000000', amountLocked: '4000000' };
  expect(formatOrderRow(sell, base, quote)).toMatchObject({
    amountText: '10',
    filledText: '4',
    percentage: 40,
  });
});

// For a sale, 0.003229999677 times 1.0000002 is about 0.003230000323, which six digits cut to
// 0.00323. Unscaled, it would read 0.00322999.
test.each([
  ['SELL', '0.003229999677', '0.00323'],
  ['BUY', '0.003230000323', '0.00323'],
  ['SELL', '12.749998725', '12.75'],
  ['BUY', '1.00120010012', '1.0012'],
] as const)('a %s at %s is listed at the price that was entered', (orderType, ethTokenRatio, price) => {
  const signed: Order = { ...order, orderType, ethTokenRatio };
  expect(formatOrderRow(signed, base, quote).priceText).toBe(price);
  expect(formatOrder(signed, base, quote).price).toBe(price);
});
