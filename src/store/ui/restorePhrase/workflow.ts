/*
 * Turns a restoreWallet action into a restored vault and then into a page. The typed phrase
 * becomes a mnemonic, failureOf sends restoreVault and is given the outcomes of both the vault and
 * the wallet, and its answer decides between an error with a step back and a fresh page stack. All
 * of it runs under the loader.
 */
import { put, type SagaGenerator } from 'typed-redux-saga';
import { messageOf } from '~/lib/namedError';
import { toMnemonic } from '~/wallet/vault';
import { popPage, resetPageStack } from '../../navigator/actions';
import type { Action } from '../../shared/actions';
import { report, takeLatest } from '../../shared/supervisor';
import { RESTORE_VAULT_FAILURE, RESTORE_VAULT_SUCCESS, restoreVault } from '../../vault/actions';
import { INIT_WALLET_FAILURE, INIT_WALLET_SUCCESS } from '../../wallets/actions';
import { genericError } from '../actions';
import { failureOf } from '../requestOutcome';
import { underLoading } from '../underLoading';
import { formError, restoreWallet } from './actions';

/** Makes the wallet of the phrase that the user has typed, and leads the user in or back to the phrase. */
export default function* restorePhrase(): SagaGenerator<void> {
  yield* takeLatest(restoreWallet.type, onRestoreWallet);
}

function* onRestoreWallet({ payload }: ReturnType<typeof restoreWallet>): SagaGenerator<void> {
  yield* underLoading(function* () {
    try {
      // toMnemonic is called inside the try too, so whatever it might throw ends in the generic
      // error and not in the form's.
      const failure = yield* failureOf(
        restoreVault(payload.password, toMnemonic(payload.phrase)),
        [RESTORE_VAULT_SUCCESS, RESTORE_VAULT_FAILURE],
        // The vault starts the wallet and does not wait for it.
        [INIT_WALLET_SUCCESS, INIT_WALLET_FAILURE],
      );
      if (failure) {
        // The error goes first, so that the page beneath already has it when it shows.
        yield* put(formError(parseErrorMessage(failure)));
        yield* put(popPage());
      } else yield* put(resetPageStack([{ name: 'YOUR_ASSETS' }, { name: 'RESTORE_COMPLETE' }]));
    } catch (error) {
      report(error);
      yield* put(genericError());
    }
  });
}

function parseErrorMessage({ payload }: Action): string {
  // A payload without a message is made into text, so the form gets a string in either case.
  const message = messageOf(payload) ?? String(payload);
  return message === 'KeyStore: Invalid mnemonic' ? 'restore_phrase.invalid_mnemonic_error' : message;
}
