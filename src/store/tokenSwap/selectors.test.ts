/*
 * Feeds one list of good and malformed records to the reducer, once as published and once as
 * stored, and checks through the selectors that both ways lead to the same offers.
 */
import { expect, test } from 'vitest';
import { ETH_ZERO_ADDRESS } from '~/lib/ethereumAddress';
import { rehydrate } from '../core/actions';
import { updatedPairs } from './actions';
import reduce from './reducer';
import {
  getActivePairs,
  getDefaultPair,
  getPairGasLimit,
  getSupportedAssets,
  getSupportedAssetsIds,
  isAssetSupported,
} from './selectors';

/**
 * Written in mixed case, so that the expected lower case shows that addresses are brought into one
 * form.
 */
const QIR = `0x${'aB'.repeat(20)}`;
const DAI = `0x${'cd'.repeat(20)}`;
const qirEther = { baseTokenAddress: QIR, quoteTokenAddress: ETH_ZERO_ADDRESS, isActive: true };
const daiEther = {
  ...{ baseTokenAddress: DAI, quoteTokenAddress: ETH_ZERO_ADDRESS, baseSymbol: 'DAI', quoteSymbol: 'ETH' },
  ...{ isActive: true, isDefault: true, gasLimit: 250_000, kycMinTier: null, poweredText: { a: 1 } },
};
/**
 * The first record has a number for an address and the second is null, so both are dropped,
 * although the first calls itself the default. The inactive copy of the DAI pair comes before the
 * active one, and its limit of 1 would show if it were used.
 */
const records = [
  { quoteTokenAddress: 7, isActive: true, isDefault: true },
  null,
  qirEther,
  { ...daiEther, isActive: false, gasLimit: 1 },
  daiEther,
];

test.each([
  ['published', reduce(undefined, updatedPairs(records))],
  ['stored by an earlier version', reduce(undefined, rehydrate({ tokenSwap: { pairs: records } }, '1.0.0'))],
])('pairs that are %s are offered, but for the malformed ones', (_, tokenSwap) => {
  const state = { tokenSwap };
  const ids = ['ethereum__ether', `ethereum__${DAI}`, `ethereum__${QIR.toLowerCase()}`];
  expect([...getSupportedAssetsIds(state)].sort()).toEqual(ids.sort());
  expect(getSupportedAssets(state).map(({ address }) => address)).toEqual([
    QIR.toLowerCase(),
    ETH_ZERO_ADDRESS,
    DAI,
  ]);
  expect(getDefaultPair(state)).toMatchObject({ baseTokenAddress: DAI, kycMinTier: 0 });
  expect(getDefaultPair(state)).not.toHaveProperty('poweredText');
  expect(getPairGasLimit('DAI', 'ETH')(state)).toBe(250_000);
  // No pair has the symbols in this order, so the default limit counts.
  expect(getPairGasLimit('ETH', 'DAI')(state)).toBe(400_000);
  expect(reduce(tokenSwap, updatedPairs(records))).toBe(tokenSwap);
});

test('without pairs nothing can be swapped', () => {
  const state = { tokenSwap: reduce(undefined, updatedPairs([])) };
  expect([getActivePairs(state), getDefaultPair(state)]).toEqual([[], undefined]);
  expect(isAssetSupported('ethereum__ether')(state)).toBe(false);
});
