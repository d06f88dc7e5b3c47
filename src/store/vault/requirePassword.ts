import { call, type SagaGenerator } from 'typed-redux-saga';
import { WRONG_PASSWORD } from '~/wallet/errorCodes';
import { vault } from '~/wallet/vault';

/** Fails with the code that screens know when the password does not open the key store. */
export function* requirePassword(password: string): SagaGenerator<void> {
  if (!(yield* call(vault.isPasswordValid, password))) throw new Error(WRONG_PASSWORD);
}
