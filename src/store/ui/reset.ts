import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { forgetClient } from '~/api/analytics';
import { SESSION_KEY } from '~/api/hosted/httpBackend';
import { STORAGE_KEYS } from '~/api/pushDesktop';
import { exit, reload, resetDesktop } from '~/native/application';
import { isDesktop } from '~/native/device';
import { storage } from '~/native/storage';
import { translate } from '~/translations';
import { STORAGE_KEY as VAULT_KEY } from '~/wallet/storedKeyStore';
import { vault } from '~/wallet/vault';
import { reset, type StoredState } from '../core/actions';
import { getCurrentPage } from '../navigator/selectors';
import { showDialog } from '../notifications/actions';
import { persistence, STORAGE_KEY } from '../persistence';
import { setBiometricUnlockPreference, setRememberPasswordPreference } from '../preferences/actions';
import { clearVault } from '../vault/actions';
import type { resetApplication } from './actions';
import { loadKeyStore } from './boot';
import { recover } from './storageError';

/** Back to a new installation's state. The key store stays unless all is to go. */
export function* onReset({ payload }: ReturnType<typeof resetApplication>): SagaGenerator<void> {
  const page = yield* select(getCurrentPage);
  const isStorageError = page?.name === 'STORAGE_ERROR';
  if (isStorageError) {
    // With `yield*` alone, a second press would not end the first one here, but let it go on.
    if (!(yield* call(recover))) return;
    yield* put(clearVault());
  }
  yield* put(setBiometricUnlockPreference(false));
  yield* put(setRememberPasswordPreference({ enable: false }));
  if (payload.cleanAllData) return yield* deleteEverything();
  yield* put(reset(payload.cleanContacts));
  const state = yield* select((state: StoredState) => state);
  yield* call(persistence.forceUpdate, state);
  // Who wanted to go ahead does not want the application to end.
  if (isStorageError) reload();
  else exit();
}

function* deleteEverything(): SagaGenerator<void> {
  // A late write would bring back what is being deleted.
  yield* call(persistence.close);
  if (yield* call(deleteStored)) {
    forgetClient();
    yield* put(clearVault());
    exit();
    return;
  }
  // The wallet is still there, and goes on as one that is open and can be locked.
  yield* call(loadKeyStore);
  persistence.open();
  yield* put(
    showDialog({
      variant: 'danger',
      title: translate('error_pages.something_went_wrong'),
      primaryButton: { text: translate('shared.ok') },
    }),
  );
}

/** Tells whether the key store and the state are gone. The desktop shell removes its own files, after it has answered. */
async function deleteStored(): Promise<boolean> {
  if (isDesktop()) {
    resetDesktop();
    return true;
  }
  await Promise.all([vault.clear(), ...[STORAGE_KEY, STORAGE_KEYS.DEVICE_ID, SESSION_KEY].map(erase)]);
  return (await isGone(VAULT_KEY)) && (await isGone(STORAGE_KEY));
}

const erase = (key: string): Promise<void> =>
  storage.eraseItem(key).catch((error) => console.error(`${key}: `, error));

const isGone = (key: string): Promise<boolean> =>
  storage.getText(key).then(
    (text) => text === undefined,
    () => false,
  );
