import { requestTriple } from '../shared/requests';

const NAMESPACE = 'VAULT';

/** Makes a wallet. The language tag of the device ("it-IT") chooses the language of the mnemonic. */
export const {
  key: CREATE_VAULT,
  REQUEST: CREATE_VAULT_REQUEST,
  SUCCESS: CREATE_VAULT_SUCCESS,
  FAILURE: CREATE_VAULT_FAILURE,
  request: createVault,
  success: createVaultSuccess,
  failure: createVaultFailure,
} = requestTriple('older', NAMESPACE, 'CREATE_VAULT', {
  request: (password: string, language: string) => ({ password, language }),
});

export const {
  key: RESTORE_VAULT,
  REQUEST: RESTORE_VAULT_REQUEST,
  SUCCESS: RESTORE_VAULT_SUCCESS,
  FAILURE: RESTORE_VAULT_FAILURE,
  request: restoreVault,
  success: restoreVaultSuccess,
  failure: restoreVaultFailure,
} = requestTriple('older', NAMESPACE, 'RESTORE_VAULT', {
  request: (password: string, mnemonic: string) => ({ password, mnemonic }),
});

export const {
  key: CHANGE_VAULT_PASSWORD,
  REQUEST: CHANGE_VAULT_PASSWORD_REQUEST,
  SUCCESS: CHANGE_VAULT_PASSWORD_SUCCESS,
  FAILURE: CHANGE_VAULT_PASSWORD_FAILURE,
  request: changeVaultPassword,
  success: changeVaultPasswordSuccess,
  failure: changeVaultPasswordFailure,
} = requestTriple('older', NAMESPACE, 'CHANGE_VAULT_PASSWORD', {
  request: (oldPassword: string, newPassword: string) => ({ oldPassword, newPassword }),
});

/** The user has shown that the mnemonic is written down. */
export const VAULT_BACKUP_DONE = `${NAMESPACE}/VAULT_BACKUP_DONE`;
export const vaultBackupDone = () => ({ type: VAULT_BACKUP_DONE }) as const;

/** All data are about to be deleted. */
export const CLEAR_VAULT = `${NAMESPACE}/CLEAR`;
export const clearVault = () => ({ type: CLEAR_VAULT }) as const;
