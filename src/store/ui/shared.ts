import { version } from '~/environment';
import { setIfChanged } from '~/lib/path';
import type { DateInfo } from '~/native/globalization';
import { rehydrate, reset } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { INIT_WALLET_SUCCESS } from '../wallets/actions';
import {
  pauseDevice,
  resumeDevice,
  setDateInfo,
  setLocale,
  setRootedDevice,
  startLoading,
  stopLoading,
} from './actions';
import { isLongPause } from './longPause';

/** What the whole interface knows of the device and of the user's progress. */
export type SharedState = {
  readonly appVersion: string;
  /** A wallet has been opened on this device. */
  readonly onboardingComplete: boolean;
  readonly dateInfo: Partial<DateInfo>;
  readonly foreground: boolean;
  /** Unix seconds of the last pause of this run. */
  readonly pausedAt?: number;
  /** Unix seconds of the last return from a long pause. What was typed to unlock the wallet before is forgotten. */
  readonly lockedAt?: number;
  readonly locale?: string;
  readonly isDeviceRooted: boolean;
  /** The loader of the older pages. */
  readonly loading?: boolean;
};

export const INITIAL_STATE: SharedState = {
  appVersion: version,
  onboardingComplete: false,
  dateInfo: {},
  foreground: true,
  isDeviceRooted: false,
};

export const shared = buildReducerForActions(INITIAL_STATE, {
  [INIT_WALLET_SUCCESS]: (state) => setIfChanged(state, 'onboardingComplete', true),
  [rehydrate.type]: takeBack('ui.shared', INITIAL_STATE, ({ onboardingComplete = false }) => ({
    onboardingComplete,
  })),
  [reset.type]: () => INITIAL_STATE,
  [startLoading.type]: (state) => setIfChanged(state, 'loading', true),
  [stopLoading.type]: (state) => setIfChanged(state, 'loading', false),
  [pauseDevice.type]: (state, { payload }: ReturnType<typeof pauseDevice>) =>
    setIfChanged(setIfChanged(state, 'pausedAt', payload.when), 'foreground', false),
  [resumeDevice.type]: (state, { payload: { when } }: ReturnType<typeof resumeDevice>) => {
    const { pausedAt } = state;
    const isLocked = pausedAt !== undefined && isLongPause(pausedAt, when);
    return setIfChanged(isLocked ? { ...state, lockedAt: when } : state, 'foreground', true);
  },
  [setDateInfo.type]: (state, { payload }: ReturnType<typeof setDateInfo>) =>
    setIfChanged(state, 'dateInfo', payload),
  [setLocale.type]: (state, { payload }: ReturnType<typeof setLocale>) =>
    setIfChanged(state, 'locale', payload),
  [setRootedDevice.type]: (state, { payload }: ReturnType<typeof setRootedDevice>) =>
    setIfChanged(state, 'isDeviceRooted', payload.isDeviceRooted),
});
