/*
 * Reads the two flags of the vault slice; neither follows from the other.
 */
import type { STATE_KEY, VaultState } from './reducer';

type Store = { readonly [STATE_KEY]: VaultState };

export const isInitialized = (state: Store): boolean => state.vault.initialized;
export const isBackedUp = (state: Store): boolean => state.vault.backupDone;
