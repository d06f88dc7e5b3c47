import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { generateRandomSeed } from '~/wallet/mnemonic';
import { vault } from '~/wallet/vault';
import { setRememberPasswordPreference } from '../preferences/actions';
import { isRememberPasswordEnabled } from '../preferences/selectors';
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
  yield* remember(password);
  yield* put(walletReplaced());
  yield* identify(password, mnemonic);
  return createVaultSuccess();
}

/** Makes the wallet of a mnemonic, and starts it without waiting for the networks. */
function* restore({ payload: { password, mnemonic } }: ReturnType<typeof restoreVault>) {
  yield* call(vault.create, password, mnemonic);
  yield* remember(password);
  yield* put(walletReplaced());
  yield* put(initWallet(password));
  yield* identify(password, mnemonic);
  return restoreVaultSuccess();
}

function* changePassword({ payload: { oldPassword, newPassword } }: ReturnType<typeof changeVaultPassword>) {
  yield* call(vault.changePassword, oldPassword, newPassword);
  yield* remember(newPassword);
  return changeVaultPasswordSuccess();
}

/** The password that the device remembers is given in place of a typed one, and the former would be refused. */
function* remember(password: string): SagaGenerator<void> {
  if (yield* select(isRememberPasswordEnabled))
    yield* put(setRememberPasswordPreference({ enable: true, password }));
}
