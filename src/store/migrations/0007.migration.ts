/*
 * Empties the three transfer indexes, keeps the other fields of `historyTokens`, and sets account
 * 0's latest Ethereum block back to id 0.
 */
import { get, set } from '~/lib/path';
import type { Migration } from './migrate';

const INITIAL_BLOCK = { hash: '', id: 0, timestamp: 0 };
const NO_TRANSFERS = { byId: {}, byTransaction: {}, byToken: {} };

/** Token transfers are read anew, from the first block on. */
export const forgetTransfers: Migration = (state) => {
  const { historyTokens, wallets } = state;
  const cleared = historyTokens ? set(state, 'historyTokens', { ...historyTokens, ...NO_TRANSFERS }) : state;
  if (!wallets) return cleared;
  // Wallets without accounts get an empty first one to hold the block.
  const withAccounts = get(wallets, 'accounts') ? cleared : set(cleared, 'wallets.accounts', [{}]);
  return set(withAccounts, 'wallets.accounts.0.blockchains.ethereum.latestBlock', INITIAL_BLOCK);
};
