/*
 * Checks how the transactions of a reading move the search on, and when the catalogue of assets
 * counts as complete. The first test hands plain records to getDiscovery; the second sends actions
 * to a started store and reads the selector after each.
 */
import { expect, test } from 'vitest';
import { BITCOIN, type Blockchain, ETHEREUM } from '~/lib/asset';
import type { Transaction } from '~/wallet/transaction';
import { startStore } from '../forTests';
import { etherTransaction, TOKEN } from '../history/forTests';
import { addBalances, toggleBalance, updateBalancesSuccess } from '../personalBalances/actions';
import { areAssetsComplete, getDiscovery } from './sync';

/**
 * An undefined height is a transaction in no block, which getDiscovery counts as 0.
 */
const coins = (...heights: readonly (number | undefined)[]) =>
  heights.map((height) => ({ raw: { height } }) as unknown as Transaction);

// The reading before ended at block 7. Heights 9, 10 and undefined give 10, so the search goes on;
// undefined alone gives 0, which keeps 7 and completes it.
test.each<[string, Blockchain, readonly Transaction[], number, string]>([
  ['a later block', BITCOIN, coins(9, 10, undefined), 10, 'in_progress'],
  ['the block of the last time', BITCOIN, coins(7, undefined), 7, 'complete'],
  ['no block', BITCOIN, coins(undefined), 7, 'complete'],
  ['a block of Ethereum', ETHEREUM, [etherTransaction(1, { block: 8 })], 8, 'in_progress'],
])('a reading that brings %s', (_, blockchain, transactions, latestProcessedBlock, txDiscoveryStatus) =>
  expect(getDiscovery(blockchain, transactions, { latestProcessedBlock: 7 })).toEqual({
    latestProcessedBlock,
    txDiscoveryStatus,
  }),
);

test('the catalogue is complete when it knows all that is held and shown', () => {
  const { dispatch, read } = startStore();
  dispatch(addBalances(0, ETHEREUM, [TOKEN]));
  expect(read(areAssetsComplete)).toBe(true);
  dispatch(updateBalancesSuccess(0, ETHEREUM, { [TOKEN]: { total: '1' } }));
  expect(read(areAssetsComplete)).toBe(false);
  dispatch(toggleBalance(0, ETHEREUM, TOKEN, false));
  expect(read(areAssetsComplete)).toBe(true);
});
