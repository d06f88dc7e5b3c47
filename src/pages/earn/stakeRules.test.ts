import { expect, test } from 'vitest';
import { createAmountFromFloat } from '~/lib/amount';
import { qirTokenAsset } from '~/lib/asset';
import { canStake, findLargestStake } from './stakeRules';

const balance = createAmountFromFloat('12.339999999999999999', qirTokenAsset);
const open = { collectionOpen: true, tokensLeft: '500' };

test('the largest stake is never more than there is', () => {
  expect(findLargestStake(balance)).toBe('12.33');
  expect(findLargestStake(createAmountFromFloat('0.009', qirTokenAsset))).toBe('0');
});

test.each([
  ['12.339999999999999999', open, true],
  ['12.34', open, false],
  ['0', open, false],
  ['0.0000000000000000001', open, false],
  ['12.', { ...open, tokensLeft: '11.99' }, false],
  ['12.', { ...open, collectionOpen: false }, false],
])('%s QIR, with %j: %s', (qir, collection, possible) => {
  expect(canStake(qir, balance, collection)).toBe(possible);
});
