import { get, set } from '~/lib/path';
import type { Migration } from './migrate';

/** The flags of the key store get a slice of their own. A wallet entry means that there is a key store. */
export const createVault: Migration = (state) =>
  state.vault
    ? state
    : set(state, 'vault', {
        initialized: Boolean(get(state, 'wallets.eth')),
        backupDone: get(state, 'wallets.backupDone', false),
      });
