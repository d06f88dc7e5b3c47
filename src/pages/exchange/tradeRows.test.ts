/*
 * Checks what compareTrades finds out about a whole list, the digits and the directions, and how
 * formatTrade pads prices with these digits.
 */
import { expect, test } from 'vitest';
import { compareTrades, formatTrade } from './tradeRows';

const at = (price: string) => ({ id: 1, price, size: '1', lastUpdatedAt: '2019-04-19T10:20:49' });

test.each([
  [
    ['0.5', '0.0123'],
    ['0.5000', '0.0123'],
  ],
  [
    ['10', '0.125'],
    ['10.00', '0.125'],
  ],
  [
    ['1.50', '2'],
    ['1.5', '2.0'],
  ],
  [
    ['0.05', '12.5', '100.00'],
    ['0.05', '12.5', '100'],
  ],
])('prices %j are written equally long', (prices, texts) => {
  // 0.0123 has 5 digits and 0.5 has 2, so the latter gets three zeros.
  const { digits } = compareTrades(prices.map(at));
  expect(prices.map((price) => formatTrade(at(price), digits).price)).toEqual(texts);
});

test('a trade at the price before it keeps the direction, and the first one rises', () => {
  const directionsOf = (...prices: string[]) => compareTrades(prices.map(at)).directions;
  // The newest comes first, so read from the right: 6 rises, 4 falls, 5 rises, and the last 5
  // keeps that.
  expect(directionsOf('5', '5', '4', '6')).toEqual([true, true, false, true]);
  expect(directionsOf('4', '4.0', '6')).toEqual([false, false, true]);
  // 0 equals the starting value, so the initial direction stands.
  expect(directionsOf('0')).toEqual([true]);
});
