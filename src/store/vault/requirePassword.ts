import { call, type SagaGenerator } from 'typed-redux-saga';
import { WRONG_PASSWORD } from '~/wallet/errorCodes';
import { vault } from '~/wallet/vault';

/** Gives the key to all that is sealed. Fails with the code that screens know when the password is not the key store's. */
export function* requirePassword(password: string): SagaGenerator<Uint8Array> {
  const passwordKey = yield* call(vault.password2key, password);
  if (!vault.getKeystore().isDerivedKeyCorrect(passwordKey)) throw new Error(WRONG_PASSWORD);
  return passwordKey;
}
