/*
 * Checks the messages of validateOrder for sales and purchases at a price of 0.5. The values come
 * from setAmount, so the total is derived as in the form.
 */
import { expect, test } from 'vitest';
import { makeFormats, setAmount } from '~/lib/orderTerms';
import { validateOrder } from './orderRules';

const limits = {
  base: { symbol: 'DAI', decimals: 2 },
  quote: { symbol: 'ETH', decimals: 18 },
  minOrder: '0.1',
  maxAmount: '1.25',
  formatAmount: makeFormats('0.5').amount,
};

// 0.009 is cut to 0 at 2 decimals, and its total of 0.0045 is below 0.1, hence two errors.
test.each([
  ['1.25', {}],
  ['1.26', { amount: 'Must be less than 1.25' }],
  ['0.009', { amount: 'Must be greater than 0', total: 'Minimum order: 0.1 ETH' }],
  ['1.', { amount: 'Must be a valid number', total: 'Required field' }],
  ['', { amount: 'Required field', total: 'Required field' }],
])('a sale of "%s" with a balance of 1.25 is answered by %o', (amount, errors) =>
  expect(validateOrder(setAmount(amount, '0.5'), { ...limits, side: 'SELL' })).toEqual(errors),
);

// 2.5 at 0.5 costs 1.25, one base unit more than the second balance.
test.each([
  ['2.5', '1.25', {}],
  ['2.5', '1.249999999999999999', { total: 'Must be less than 1.24999' }],
  ['2.5', '0', { total: 'You do not have ETH in the Trading Wallet' }],
])('a purchase of %s at 0.5 with a balance of %s is answered by %o', (amount, maxAmount, errors) =>
  expect(validateOrder(setAmount(amount, '0.5'), { ...limits, side: 'BUY', maxAmount })).toEqual(errors),
);
