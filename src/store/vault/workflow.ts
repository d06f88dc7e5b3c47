import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { generateRandomSeed } from '~/wallet/mnemonic';
import { vault } from '~/wallet/vault';
import { answerAll } from '../shared/answer';
import { takeLatest } from '../shared/supervisor';
import { initWallet, walletReplaced } from '../wallets/actions';
import { identify } from '../wallets/identify';
import {
  CHANGE_VAULT_PASSWORD_REQUEST,
  CREATE_VAULT_REQUEST,
  type changeVaultPassword,
  changeVaultPasswordFailure,
  changeVaultPasswordSuccess,
  type createVault,
  createVaultFailure,
  createVaultSuccess,
  RESTORE_VAULT_REQUEST,
  type restoreVault,
  restoreVaultFailure,
  restoreVaultSuccess,
} from './actions';

/** Carries out what the screens ask of the key store. */
export default function* vaultWorkflow(): SagaGenerator<void> {
  yield* takeLatest(CREATE_VAULT_REQUEST, answerAll(createVaultFailure, create));
  yield* takeLatest(RESTORE_VAULT_REQUEST, answerAll(restoreVaultFailure, restore));
  yield* takeLatest(CHANGE_VAULT_PASSWORD_REQUEST, answerAll(changeVaultPasswordFailure, changePassword));
}

/** Makes a wallet, and leaves it to the screen to start it. */
function* create({ payload: { password, language } }: ReturnType<typeof createVault>) {
  const mnemonic = generateRandomSeed(undefined, vault.toSeedLanguage(language));
  yield* call(vault.create, password, mnemonic);
  yield* put(walletReplaced());
  yield* identify(password, mnemonic);
  return createVaultSuccess();
}

/** Makes the wallet of a mnemonic, and starts it without waiting for the networks. */
function* restore({ payload: { password, mnemonic } }: ReturnType<typeof restoreVault>) {
  yield* call(vault.create, password, mnemonic);
  yield* put(walletReplaced());
  yield* put(initWallet(password));
  yield* identify(password, mnemonic);
  return restoreVaultSuccess();
}

async function changePassword({ payload }: ReturnType<typeof changeVaultPassword>) {
  await vault.changePassword(payload.oldPassword, payload.newPassword);
  return changeVaultPasswordSuccess();
}
