import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { nameOf } from '~/lib/namedError';
import { getDeviceInfo } from '~/native/device';
import { getDateInfo, getPreferredLanguage } from '~/native/globalization';
import { isDeviceRooted } from '~/native/rootDetection';
import * as splashScreen from '~/native/splashScreen';
import { vault } from '~/wallet/vault';
import { appReady, type Rehydrate } from '../core/actions';
import { setInfo } from '../device/actions';
import { leaveUnlock } from '../navigator/actions';
import { persistence } from '../persistence';
import { report } from '../shared/supervisor';
import { bootUi, genericError, setDateInfo, setLocale, setRootedDevice } from './actions';
import { firstPage } from './firstPage';

/** The stored state is there. */
export function* onRehydrate({ payload }: Rehydrate): SagaGenerator<void> {
  yield* put(bootUi(payload.appVersion, persistence.hasFailed()));
}

/** Learns what it must of the device and shows the first page. */
export function* onBoot({ payload }: ReturnType<typeof bootUi>): SagaGenerator<void> {
  try {
    const keyStore = yield* call(loadKeyStore);
    yield* put(setLocale(getPreferredLanguage().value));
    yield* put(setDateInfo(getDateInfo()));
    const isRooted = yield* call(isKnownAsRooted);
    yield* put(setRootedDevice(isRooted));
    yield* put(setInfo(getDeviceInfo()));
    const pages = firstPage({
      vaultExists: keyStore === 'loaded',
      isDeviceRooted: isRooted,
      storageError: payload.storageError || keyStore === 'unreadable',
    });
    // A resume in the meantime may have laid its own lock over the page that is shown until now.
    yield* put(leaveUnlock(pages));
    yield* put(appReady(payload.appVersion));
  } catch (error) {
    report(error);
    yield* put(genericError());
  } finally {
    splashScreen.hide();
  }
}

/** It only leads to a warning: a check that fails is no reason to keep the user from the wallet. */
const isKnownAsRooted = (): Promise<boolean> =>
  isDeviceRooted().catch((error) => {
    report(error);
    return false;
  });

/** The key store that is loaded stays sealed until the user unlocks it. */
export async function loadKeyStore(): Promise<'loaded' | 'missing' | 'unreadable'> {
  try {
    await vault.load();
    return 'loaded';
  } catch (error) {
    if (nameOf(error) === 'NoKeyStoreError') return 'missing';
    report(error);
    return 'unreadable';
  }
}
