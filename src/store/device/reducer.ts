/*
 * Gathers what the native side reports about the device, each of three actions replacing its own
 * part and leaving the others as they were. Neither rehydrate nor reset has a case here, so a run
 * starts from INITIAL_STATE and a reset keeps what was learnt.
 */
import type { BiometricType } from '~/native/biometrics';
import type { DeviceInfo } from '~/native/device';
import { buildReducerForActions } from '../shared/reducer';
import {
  SET_BIOMETRIC_INFO,
  SET_INFO,
  SET_ONLINE_STATUS,
  type setBiometricInfo,
  type setInfo,
  type setOnlineStatus,
} from './actions';

export const STATE_KEY = 'device';

const UNKNOWN = { platformType: '', manufacturer: '', model: '', platform: '', version: '' } as const;

/** What this run has learnt about the device. */
export type DeviceState = {
  readonly biometric: { readonly available: boolean; readonly type: BiometricType };
  readonly info: DeviceInfo | typeof UNKNOWN;
  readonly network: { readonly online: boolean };
};

/**
 * Until the first reports arrive, the device counts as online and without biometrics.
 */
export const INITIAL_STATE: DeviceState = {
  biometric: { available: false, type: 'none' },
  info: UNKNOWN,
  network: { online: true },
};

export default buildReducerForActions(INITIAL_STATE, {
  // The payload replaces the whole part, so availability and type change together.
  [SET_BIOMETRIC_INFO]: (state, { payload }: ReturnType<typeof setBiometricInfo>) => ({
    ...state,
    biometric: payload,
  }),
  [SET_INFO]: (state, { payload }: ReturnType<typeof setInfo>) => ({ ...state, info: payload }),
  [SET_ONLINE_STATUS]: (state, { payload }: ReturnType<typeof setOnlineStatus>) => ({
    ...state,
    network: { ...state.network, online: payload.status },
  }),
});
