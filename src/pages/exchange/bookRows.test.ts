/*
 * Checks how a side of the order book becomes rows of text: readBook takes the raw offers and
 * options, and formatOffer writes each row with the help of the whole book.
 */
import { expect, test } from 'vitest';
import type { Order } from '~/store/exchange/markets';
import { formatOffer, readBook } from './bookRows';

const offer = (price: string, volume: string, total: string) => ({ price, volume, total });
const own = (orderType: Order['orderType'], ethTokenRatio: string) => ({ orderType, ethTokenRatio }) as Order;
const options = { side: 'BUY', decimals: 18, precision: 5, ownOrders: [] } as const;

const formatBook = (...values: Parameters<typeof readBook>) => {
  const book = readBook(...values);
  return book.offers.map((row) => formatOffer(row, book));
};

test('the bar of an offer is its share of all that its side offers, also of what is not shown', () => {
  // The last offer has no volume and gets no row, yet its total of 8 is the measure: 2 of 8 is
  // 25%, 4 of 8 is 50%.
  const buys = [offer('3', '2', '2'), offer('2', '2', '4'), offer('1', '0', '8')];
  const barsOf = (...values: Parameters<typeof formatBook>) => formatBook(...values).map(({ bar }) => bar);
  expect(barsOf(buys, options)).toEqual(['25.00%', '50.00%']);
  expect(barsOf([...buys].reverse(), { ...options, side: 'SELL' })).toEqual(['50.00%', '25.00%']);
});

test('an offer is shown as no more than it is', () => {
  // Counts hundredths at 18 decimals: 123 stands for 1.23 and is shown as 1.2, and 9990 for 99.9,
  // shown as 99. Rounding would give 100.
  const whole = (units: string) => `${units}${'0'.repeat(16)}`;
  const shown = formatBook([offer('0.000123456', whole('123'), whole('9990'))], options);
  expect(shown).toMatchObject([{ price: '0.00012345', volume: '1.2', total: '99' }]);
  // All six digits before the point stay, though the precision is five; only the fraction goes.
  expect(formatBook([offer('123456.7', whole('15000'), whole('15000'))], options)).toMatchObject([
    { price: '123456', volume: '150' },
  ]);
});

test("the user's own prices are found on their side, as the exchange writes them", () => {
  // At five digits the own price rounds to 0.0012346. The second offer is the same number with
  // another zero, and is not matched.
  const book = [offer('0.0012346', '1', '1'), offer('0.00123460', '1', '2')];
  const ownOrders = [own('BUY', '0.0012345678')];
  const highlights = (side: 'BUY' | 'SELL') =>
    formatBook(book, { ...options, side, ownOrders }).map(({ highlighted }) => highlighted);
  expect(highlights('BUY')).toEqual([true, false]);
  expect(highlights('SELL')).toEqual([false, false]);
});
