/*
 * Copies the flag and chains of an initialized `bitcoinWallet` into account 0, unless accounts
 * exist.
 */
import { get, set } from '~/lib/path';
import type { Migration } from './migrate';

/** The wallet's chains belong to an account. */
export const createAccount: Migration = (state) => {
  const initialized = get(state, 'bitcoinWallet.initialized');
  if (!initialized || get(state, 'wallets.accounts')) return state;
  const blockchains = get(state, 'bitcoinWallet.blockchains', {});
  // This replaces `wallets` whole, so `wallets.eth`, which 0000 reads, is gone afterwards.
  return set(state, 'wallets', {
    initialized,
    activeAccount: 0,
    accounts: { 0: { blockchains, name: '' } },
  });
};
