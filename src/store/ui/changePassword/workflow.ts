import { call, delay, put, type SagaGenerator } from 'typed-redux-saga';
import { translate } from '~/translations';
import { vault } from '~/wallet/vault';
import { pushPage } from '../../navigator/actions';
import type { Action } from '../../shared/actions';
import { report, takeLatest } from '../../shared/supervisor';
import {
  CHANGE_VAULT_PASSWORD_FAILURE,
  CHANGE_VAULT_PASSWORD_SUCCESS,
  changeVaultPassword,
} from '../../vault/actions';
import { genericError } from '../actions';
import { failureOf } from '../requestOutcome';
import { underLoading } from '../underLoading';
import {
  changePassword,
  checkOldPassword,
  cleanup,
  oldPasswordIsNotValid,
  oldPasswordIsValid,
} from './actions';

/** In milliseconds. Each check takes the device a moment, and the last one would wait for all of them. */
const TYPING_PAUSE = 300;

/** Checks the old password while it is typed, and seals the wallet with the new one. */
export default function* changePasswordWorkflow(): SagaGenerator<void> {
  yield* takeLatest(changePassword.type, onChangePassword);
  // What is still being checked when the page goes says nothing about the next visit.
  yield* takeLatest([checkOldPassword.type, cleanup.type], function* (action: Action) {
    if (action.type === checkOldPassword.type)
      yield* onCheckOldPassword(action as ReturnType<typeof checkOldPassword>);
  });
}

function* onCheckOldPassword({ payload }: ReturnType<typeof checkOldPassword>): SagaGenerator<void> {
  yield* delay(TYPING_PAUSE);
  const isValid = yield* call(() => vault.isPasswordValid(payload.password).catch(() => false));
  yield* put(
    isValid ? oldPasswordIsValid() : oldPasswordIsNotValid(translate('password_form.errors.old_password')),
  );
}

function* onChangePassword({ payload }: ReturnType<typeof changePassword>): SagaGenerator<void> {
  yield* underLoading(function* () {
    const failure = yield* failureOf(changeVaultPassword(payload.oldPassword, payload.password), [
      CHANGE_VAULT_PASSWORD_SUCCESS,
      CHANGE_VAULT_PASSWORD_FAILURE,
    ]);
    if (failure) {
      report(failure.payload);
      yield* put(genericError());
    } else yield* put(pushPage({ name: 'CHANGE_PASSWORD_COMPLETE' }));
  });
}
