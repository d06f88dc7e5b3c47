/*
 * Checks which bundle is suggested for a balance and how prices and icons come out.
 */
import { parseEther } from 'viem';
import { expect, test } from 'vitest';
import { formatBundles } from './bundles';

const wei = (whole: string): string => String(parseEther(whole));
const BUNDLES = ['150.75', '1.25', '0.0525'].map((price) => ({ price: wei(price), quantity: wei('1000') }));

// The second bundle needs 1.25 × 1.05 = 1.3125 ETH. One wei less leaves the third, which needs
// 0.055125.
test.each([
  ['the second one exactly', wei('1.3125'), [false, true, false]],
  ['a wei less than that', `${BigInt(wei('1.3125')) - 1n}`, [false, false, true]],
  ['none', '0', [false, false, false]],
])('of the bundles, a balance affords %s', (_, balance, suggested) => {
  const cards = formatBundles(BUNDLES, balance);
  expect(cards.map((card) => card.suggested)).toEqual(suggested);
  expect(cards.map(({ price, icon }) => [price, icon])).toEqual([
    ['150', 'coins3'],
    ['1.3', 'coins2'],
    ['0.053', 'coins1'],
  ]);
});
