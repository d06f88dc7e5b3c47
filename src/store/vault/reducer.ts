import { rehydrate } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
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
  // The backup of an earlier wallet says nothing about the new one.
  [CREATE_VAULT_SUCCESS]: () => ({ initialized: true, backupDone: false }),
  [RESTORE_VAULT_SUCCESS]: () => ({ initialized: true, backupDone: true }),
  [CLEAR_VAULT]: (state) => ({ ...state, initialized: false }),
  [VAULT_BACKUP_DONE]: (state) => ({ ...state, backupDone: true }),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
});
