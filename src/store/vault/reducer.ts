import { setIfChanged } from '~/lib/path';
import { rehydrate } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { INIT_WALLET_SUCCESS, WALLET_REPLACED } from '../wallets/actions';
import { CLEAR_VAULT, CREATE_VAULT_SUCCESS, RESTORE_VAULT_SUCCESS, VAULT_BACKUP_DONE } from './actions';

export const STATE_KEY = 'vault';

export type VaultState = {
  /** There is a key store on this device. */
  readonly initialized: boolean;
  /** The user has the mnemonic outside this device. */
  readonly backupDone: boolean;
};

export const INITIAL_STATE: VaultState = { initialized: false, backupDone: false };

export default buildReducerForActions(INITIAL_STATE, {
  [CREATE_VAULT_SUCCESS]: () => ({ initialized: true, backupDone: false }),
  [RESTORE_VAULT_SUCCESS]: () => ({ initialized: true, backupDone: true }),
  [CLEAR_VAULT]: (state) => ({ ...state, initialized: false }),
  // The backup of an earlier wallet says nothing about the new one.
  [WALLET_REPLACED]: (state) => ({ ...state, backupDone: false }),
  // The state may have been lost, and the key store not.
  [INIT_WALLET_SUCCESS]: (state) => setIfChanged(state, 'initialized', true),
  [VAULT_BACKUP_DONE]: (state) => ({ ...state, backupDone: true }),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
});
