import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { reload } from '~/native/application';
import { storage } from '~/native/storage';
import { STORAGE_KEY } from '~/wallet/storedKeyStore';
import { resetPageStack } from '../navigator/actions';
import { startLoader, stopLoader } from '../notifications/actions';
import { persistence } from '../persistence';
import { loadKeyStore } from './boot';
import { firstPage } from './firstPage';
import { notSaved } from './notSaved';
import { isDeviceRooted } from './selectors';

/**
 * Where the storage error's button leads. What could not be read at the start is read again: if all of it can be now, the
 * application starts over with it. A wallet is opened even without its state, which is then left alone.
 *
 * Gives true when a damaged key store has made room, so that the application has to start afresh.
 */
export function* recover(): SagaGenerator<boolean> {
  yield* put(startLoader());
  try {
    const isStateReadable = yield* call(persistence.recover);
    const keyStore = yield* call(loadKeyStore);
    if (keyStore === 'unreadable') return isStateReadable && (yield* call(setKeyStoreAside));
    if (isStateReadable) reload();
    else {
      const pages = firstPage({
        vaultExists: keyStore === 'loaded',
        isDeviceRooted: Boolean(yield* select(isDeviceRooted)),
      });
      yield* put(notSaved('withheld'));
      yield* put(resetPageStack(pages));
    }
    return false;
  } finally {
    yield* put(stopLoader());
  }
}

/** What the device does not give at all stays where it is, and so does the page that tells of it. */
async function setKeyStoreAside(): Promise<boolean> {
  const text = await storage.getText(STORAGE_KEY).catch(() => undefined);
  if (text === undefined) return false;
  await storage.keepItem(STORAGE_KEY);
  await storage.removeItem(STORAGE_KEY);
  return true;
}
