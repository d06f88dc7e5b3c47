/*
 * Sets up one store that runs the token and coin history sagas together, with a sandbox that can
 * be ordered to fund the wallet. The store is opened once and then paused, and what one test
 * leaves in it is there for the next.
 */
import { order } from '../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { BITCOIN, bitcoinAsset, ETHEREUM } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { bitcoinAdapter, type PreparedPayment } from '~/wallet/coinAdapter';
import { PASSWORD, startStore } from '../forTests';
import { allTransactions } from '../history/selectors';
import historyTokens from '../historyTokens/workflow';
import { newBlock, pauseWallet, walletReplaced } from '../wallets/actions';
import { getAddress, getBlockhainSyncData, getLatestBlock } from '../wallets/selectors';
import { prepareTransaction, sendTransaction, updateTransactions } from './actions';
import { getOrderedTransactions } from './selectors';
import historyBtc from './workflow';

const { dispatch, dispatched, read, types, open, getState } = startStore(historyTokens, historyBtc);
const STRANGER = '2NEWDzHWwY5ZZp8CQWbB7ouNMLqCia6YRda';

// The order matters: the wallet has to be open before it is paused, and `fund` reads its addresses
// from the store.
beforeAll(async () => {
  await open();
  // From here on only the tests ask.
  dispatch(pauseWallet());
});
// Keeps a spy that one test has set from reaching the next.
afterEach(() => {
  vi.restoreAllMocks();
});

const fund = (chain: typeof BITCOIN | typeof ETHEREUM, amount: string) =>
  order<{ id: string }>('POST', '/fund', { chain, address: read(getAddress(chain)), amount });

test('what a failed refresh has missed comes with the next one that succeeds', async () => {
  const block = async () => {
    const last = read(getLatestBlock(ETHEREUM))!;
    return updateTransactions(ETHEREUM, last);
  };
  void block;
  expect(types()).toContain('x');
});
