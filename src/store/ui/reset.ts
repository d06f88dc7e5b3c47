import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { STORAGE_KEYS } from '~/api/pushDesktop';
import { nameOf } from '~/lib/namedError';
import { exit, resetDesktop } from '~/native/application';
import { isDesktop } from '~/native/device';
import { storage } from '~/native/storage';
import { translate } from '~/translations';
import { STORAGE_KEY as VAULT_KEY, vault } from '~/wallet/vault';
import { reset, type StoredState } from '../core/actions';
import { getCurrentPage } from '../navigator/selectors';
import { showDialog } from '../notifications/actions';
import { persistence, STORAGE_KEY } from '../persistence';
import { setBiometricUnlockPreference, setRememberPasswordPreference } from '../preferences/actions';
import { clearVault } from '../vault/actions';
import type { resetApplication } from './actions';
import { loadKeyStore } from './boot';

/** Back to a new installation's state. The key store stays unless all is to go. */
export function* onReset({ payload }: ReturnType<typeof resetApplication>): SagaGenerator<void> {
  const page = yield* select(getCurrentPage);
  if (page?.name === 'STORAGE_ERROR') {
    if (!(yield* call(setKeyStoreAside))) return;
    yield* put(clearVault());
  }
  yield* put(setBiometricUnlockPreference(false));
  yield* put(setRememberPasswordPreference({ enable: false }));
  if (payload.cleanAllData) yield* deleteEverything();
  else yield* startAfresh(payload.cleanContacts);
}

function* startAfresh(cleanContacts?: boolean): SagaGenerator<void> {
  yield* put(reset(cleanContacts));
  const state = yield* select((state: StoredState) => state);
  yield* call(persistence.forceUpdate, state);
  exit();
}

function* deleteEverything(): SagaGenerator<void> {
  // A late write would bring back what is being deleted.
  yield* call(persistence.close);
  if (yield* call(deleteStored)) {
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
  await Promise.all([vault.clear(), erase(STORAGE_KEY), erase(STORAGE_KEYS.DEVICE_ID)]);
  return (await isGone(VAULT_KEY)) && (await isGone(STORAGE_KEY));
}

const erase = (key: string): Promise<void> =>
  storage.eraseItem(key).catch((error) => console.error(`${key}: `, error));

const isGone = (key: string): Promise<boolean> =>
  storage.getItem(key).then(
    (value) => value === undefined,
    () => false,
  );

/**
 * What could not be read at the start is read again first. If it can be now, nothing needs a reset, and the application
 * starts over. What the device does not give at all stays where it is, and so does the page that tells of it. Only a
 * damaged key store makes room for a new one; its text is kept.
 */
async function setKeyStoreAside(): Promise<boolean> {
  if (!(await persistence.recover())) return false;
  if ((await loadKeyStore()) !== 'unreadable') {
    exit();
    return false;
  }
  const isDamaged = await storage.getItem(VAULT_KEY).then(
    () => true,
    (error) => nameOf(error) === 'SyntaxError',
  );
  if (!isDamaged) return false;
  await storage.keepItem(VAULT_KEY);
  await storage.removeItem(VAULT_KEY);
  return true;
}
