import { call, put, type SagaGenerator, take } from 'typed-redux-saga';
import { vault } from '~/wallet/vault';
import { invalidPasswordError } from '../../etherPayments/actions';
import { takeLatest } from '../../shared/supervisor';
import { openPasswordModal, passwordValidated, validatePassword } from './actions';

export default function* passwordPromptModal(): SagaGenerator<void> {
  yield* takeLatest(openPasswordModal.type, checkPasswords);
}

/** From its first opening on, the prompt checks every password that it is given, also while it is closed. */
function* checkPasswords(): SagaGenerator<never> {
  while (true) {
    const { payload } = yield* take<ReturnType<typeof validatePassword>>(validatePassword.type);
    try {
      // The mnemonic comes only to who knows the password. That it comes is all that counts.
      yield* call(vault.getMnemonicBackup, payload.password);
      yield* put(passwordValidated(payload.password));
    } catch {
      yield* put(invalidPasswordError());
    }
  }
}
