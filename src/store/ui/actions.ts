import type { PushNotification } from '~/native/bridge';
import type { DateInfo } from '~/native/globalization';
import type { AppVersions } from '../core/actions';
import { decorateActionsWithType } from '../shared/actions';

export { popPage, pushPage, replacePage, resetPage, resetPageStack } from '../navigator/actions';

/** What concerns the application as a whole: its start and end, its time in the background, its older loader. */
export const {
  bootUi,
  genericError,
  resetApplication,
  pauseDevice,
  resumeDevice,
  exitApplication,
  startLoading,
  stopLoading,
  setDateInfo,
  setLocale,
  setRootedDevice,
  openNotification,
} = decorateActionsWithType({
  /** `storageError`: something is stored on the device, and cannot be read. */
  bootUi: (appVersion: AppVersions, storageError = false) =>
    ({ type: 'UI/BOOT', payload: { appVersion, storageError } }) as const,
  /** Leaves nothing but the page that says that something went wrong. */
  genericError: () => ({ type: 'UI/GENERIC_ERROR' }) as const,
  /** Back to the state of a new installation; the key store goes only with `cleanAllData`. */
  resetApplication: (cleanContacts?: boolean, cleanAllData?: boolean) =>
    ({ type: 'UI/RESET_APPLICATION', payload: { cleanContacts, cleanAllData } }) as const,
  /** `when` in Unix seconds. */
  pauseDevice: (when: number) => ({ type: 'UI/PAUSE_DEVICE', payload: { when } }) as const,
  resumeDevice: (when: number) => ({ type: 'UI/RESUME_DEVICE', payload: { when } }) as const,
  exitApplication: () => ({ type: 'UI/EXIT_APPLICATION' }) as const,
  startLoading: () => ({ type: 'UI/LOADING/START' }) as const,
  stopLoading: () => ({ type: 'UI/LOADING/STOP' }) as const,
  setDateInfo: (dateInfo: DateInfo) => ({ type: 'UI/SET_DATE_INFO', payload: dateInfo }) as const,
  setLocale: (locale: string) => ({ type: 'UI/SET_LOCALE', payload: locale }) as const,
  setRootedDevice: (isDeviceRooted: boolean) =>
    ({ type: 'UI/SET_ROOTED_DEVICE', payload: { isDeviceRooted } }) as const,
  openNotification: (notification: PushNotification) =>
    ({ type: 'UI/OPEN_NOTIFICATION', payload: { notification } }) as const,
});
