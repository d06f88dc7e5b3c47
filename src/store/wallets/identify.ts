import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { vault } from '~/wallet/vault';
import { setInternalIdentity } from './actions';

/** Notes the wallet's internal identity, which follows from its mnemonic. */
export function* identify(password: string, mnemonic: string): SagaGenerator<void> {
  yield* put(setInternalIdentity(yield* call(vault.generateIdentity, password, mnemonic)));
}
