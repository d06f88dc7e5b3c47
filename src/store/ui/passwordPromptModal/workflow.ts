import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { vault } from '~/wallet/vault';
import { invalidPasswordError } from '../../payments/etherActions';
import { takeLatest, takeLeading } from '../../shared/supervisor';
import { openPasswordModal, passwordValidated, validatePassword } from './actions';

/** From its first opening on, the prompt checks every password that it is given, also while it is closed. */
export default function* passwordPromptModal(): SagaGenerator<void> {
  yield* takeLatest(openPasswordModal.type, function* () {
    yield* takeLeading(validatePassword.type, checkPassword);
  });
}

function* checkPassword({ payload }: ReturnType<typeof validatePassword>): SagaGenerator<void> {
  try {
    // The mnemonic comes only to who knows the password. That it comes is all that counts.
    yield* call(vault.getMnemonicBackup, payload.password);
    yield* put(passwordValidated(payload.password));
  } catch {
    yield* put(invalidPasswordError());
  }
}
