/*
 * Runs the tier workflow together with the user workflow and checks what the selectors make of the
 * documents that the backend holds for one wallet. Each document is put under the wallet's
 * address, reaches the store through the followed snapshots, and is waited for there because it
 * arrives later than the request that set it. The steps build on one another, so their order
 * counts.
 */
import { order } from '../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { expect, test, vi } from 'vitest';
import { ETHEREUM } from '~/lib/asset';
import { startStore } from '../forTests';
import user from '../user/workflow';
import { pauseWallet, walletReplaced } from '../wallets/actions';
import { getAddress } from '../wallets/selectors';
import {
  getRequiredUserTierForExchangePair,
  getRequiredUserTierForTokenSwapPair,
  getRequiredUserTierForWireTransferAssetId,
} from './selectors';
import { getRequiredMinTier, isUserAllowed, isUserBlocked } from './tiers';
import workflow from './workflow';

test('what the backend sets for the user holds at once', async () => {
  const { dispatch, read, open } = startStore(workflow, user);
  await open();
  // The workflow follows the lowercased address; a document under another spelling would not reach
  // the store.
  const address = read(getAddress(ETHEREUM))!.toLowerCase();
  const set = (service: string, tiers: object) =>
    order('PUT', `/documents/userSpecificTiers/${service}/users/${address}`, tiers);
  const tierOf = (pair: string) => read(getRequiredUserTierForExchangePair(pair));
  const mayTrade = (pair: string, userTier: number, pairsTier: number) =>
    isUserAllowed(userTier, getRequiredMinTier(pairsTier, tierOf(pair)));

  expect([tierOf('QIR-ETH'), mayTrade('QIR-ETH', 2, 2), mayTrade('QIR-ETH', 1, 2)]).toEqual([
    -1,
    true,
    false,
  ]);

  await set('dex', { defaultTier: 'tier1', 'QIR-ETH': 'tier3', 'DAI-ETH': null, 'ETH-DAI': 'Tier2' });
  await vi.waitFor(() => expect(tierOf('QIR-ETH')).toBe(3));
  // WBTC-ETH is not named and takes the default, tier1. A null and the misspelt "Tier2" are named
  // but unknown, so they give -1 instead of the default. "constructor" gets the default too:
  // inherited properties do not count as names.
  expect(['WBTC-ETH', 'DAI-ETH', 'ETH-DAI', 'constructor'].map(tierOf)).toEqual([1, -1, -1, 1]);
  // The user's tier works both ways: tier3 raises the pair's 0, so 2 is too low, and tier1 lowers
  // the pair's 2, so 1 suffices.
  expect([mayTrade('QIR-ETH', 2, 0), mayTrade('WBTC-ETH', 1, 2)]).toEqual([false, true]);

  await set('dex', { defaultTier: 'blocked' });
  await vi.waitFor(() => expect(isUserBlocked(tierOf('QIR-ETH'))).toBe(true));
  expect([mayTrade('QIR-ETH', 3, 0), isUserBlocked('NaN'), isUserBlocked(undefined)]).toEqual([
    false,
    false,
    false,
  ]);

  await set('tokenSwap', { 'ETH-QIR': 'tier2' });
  await set('wireTransfer', { ethereum__ether: 'tier0' });
  const [ETH, QIR] = [{ symbol: 'ETH' }, { symbol: 'QIR' }];
  await vi.waitFor(() => expect(read(getRequiredUserTierForWireTransferAssetId('ethereum__ether'))).toBe(0));
  expect(read(getRequiredUserTierForTokenSwapPair({ baseAsset: ETH, quoteAsset: QIR }))).toBe(2);
  // The order of the symbols counts: QIR-ETH is not named, and this document has no default.
  expect(read(getRequiredUserTierForTokenSwapPair({ baseAsset: QIR, quoteAsset: ETH }))).toBe(-1);

  // Nobody else inherits a block.
  dispatch(walletReplaced());
  await set('dex', { defaultTier: 'tier3' });
  // That nothing arrives cannot be waited for, hence a fixed pause.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(tierOf('QIR-ETH')).toBe(-1);
  dispatch(pauseWallet());
});
