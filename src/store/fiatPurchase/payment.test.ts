/*
 * Checks how payments pass from raw data into the slice and out to what is shown. The reader is
 * called directly, and the reducer is run as a plain function whose result is handed to the
 * selector, so no store is needed.
 */
import { expect, test, vi } from 'vitest';
import { etherAsset } from '~/lib/asset';
import { rehydrate } from '../core/actions';
import { paymentsUpdate } from './actions';
import { type Payment, readPayments } from './payment';
import reduce, { INITIAL_STATE } from './reducer';
import { getPaymentTransactions, getPrettyAmount } from './selectors';

const fiat = { symbol: 'EUR', value: '250' };
const crypto = { symbol: 'ETH', value: '0.5' };
/**
 * Has what a payment needs, but no times and no history. The tests spread it and add or spoil
 * single parts.
 */
const whole = { paymentId: '1', status: 'approved', quoteId: 7, fiat, crypto };

// Seven entries go in and two come out: those without an id, crypto or fiat, the one whose value
// is no number, and null are dropped without failing the rest. In the second survivor 1e-7 is
// written out in full and a history that is no list becomes an empty one.
test('a payment is read with what can be used of it', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Just short of the next second, to show that times are cut to whole seconds, not rounded up to
  // 1700000001.
  const time = { seconds: 1700000000, nanoseconds: 999_999_999 };
  expect(
    readPayments([
      {
        ...whole,
        createdAt: time,
        updatedAt: time,
        history: [{ timestamp: time, status: 'approved', by: 'us' }],
      },
      {
        ...whole,
        crypto: { symbol: 'ETH', value: 1e-7 },
        createdAt: 1700000000.5,
        updatedAt: null,
        history: {},
      },
      ...['paymentId', 'crypto', 'fiat'].map((name) => ({ ...whole, [name]: undefined })),
      { ...whole, crypto: { symbol: 'ETH', value: 'much' } },
      null,
    ]),
  ).toEqual([
    {
      ...whole,
      createdAt: 1700000000,
      updatedAt: 1700000000,
      history: [{ timestamp: 1700000000, status: 'approved', by: 'us' }],
    },
    { ...whole, crypto: { symbol: 'ETH', value: '0.0000001' }, createdAt: 1700000000, history: [] },
  ]);
});

test('the backend says which payments there are, and a bad one of an earlier version is gone', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Both carry the id 1, so the later, refunded one wins. The empty update below then clears the
  // table, as an update replaces and does not merge.
  const known = reduce(INITIAL_STATE, paymentsUpdate([whole, { ...whole, status: 'refunded' }] as Payment[]));
  expect(known.byId).toEqual({ 1: { ...whole, status: 'refunded' } });
  expect(reduce(known, paymentsUpdate([])).byId).toEqual({});

  // Payment 2 has no fiat amount and is dropped on rehydration; toMatchObject also compares the
  // length of the list, so it would notice a second entry.
  const stored = { fiatPurchase: { byId: { 1: whole, 2: { paymentId: '2', crypto } } } };
  const fiatPurchase = reduce(undefined, rehydrate(stored, '2.9.1'));
  expect(getPaymentTransactions(etherAsset)({ fiatPurchase })).toMatchObject([
    { id: '1', amount: '0.5', referenceAmount: '250', currency: 'EUR' },
  ]);
  // Anybody may call a token "ETH".
  expect(getPaymentTransactions({ ...etherAsset, verified: false })({ fiatPurchase })).toEqual([]);
});

// Digits are cut, not rounded: 12.3456789 keeps five and reads 12.345, where rounding would give
// 12.346. Zeros that lead a fraction do not count towards the five, whole digits all stay, and a
// missing amount reads 0.
test.each([
  ['1234567.891', '1234567'],
  ['12.3456789', '12.345'],
  ['0.000123456789', '0.00012345'],
  [undefined, '0'],
])('%s reads %s', (value, pretty) => expect(getPrettyAmount(value, { decimals: 18 })).toBe(pretty));
