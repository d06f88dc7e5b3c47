/*
 * Pins down the rules for an amount to stake at their edges: rounding, the whole balance, and the
 * limits of the collection.
 */
import { expect, test } from 'vitest';
import { createAmountFromFloat } from '~/lib/amount';
import { qirTokenAsset } from '~/lib/asset';
import { findLargestStake, findObstacle } from './stakeRules';

/**
 * One base unit short of 12.34, so rounding up anywhere would allow more than there is.
 */
const balance = createAmountFromFloat('12.339999999999999999', qirTokenAsset);
const open = { collectionOpen: true, tokensLeft: '500' };

test('the largest stake is never more than there is', () => {
  expect(findLargestStake(balance)).toBe('12.33');
  expect(findLargestStake(createAmountFromFloat('0.009', qirTokenAsset))).toBe('0');
});

// Nineteen decimals fall below a base unit and count as zero. An amount that ends in a point, as
// while typing, is read as 12.
test.each([
  ['12.339999999999999999', open, undefined],
  ['12.34', open, 'Your QIR balance is insufficient'],
  ['0', open, 'Insert the amount you want to stake'],
  ['0.0000000000000000001', open, 'Insert the amount you want to stake'],
  ['12.', { ...open, tokensLeft: '11.99' }, 'Only 11.99 QIR can still be staked'],
  ['12.', { ...open, collectionOpen: false }, 'The staking of QIR is currently closed'],
])('%s QIR, with %j: %s', (qir, collection, obstacle) => {
  expect(findObstacle(qir, balance, collection)).toBe(obstacle);
});
