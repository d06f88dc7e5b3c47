/*
 * Reads the device slice out of the store's state. Each selector takes the whole state and returns
 * one stored value as it stands, computing nothing.
 */
import type { BiometricType } from '~/native/biometrics';
import type { DeviceState, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]: DeviceState };

export const getBiometricType = (state: Store): BiometricType => state.device.biometric.type;
export const isBiometricAvailable = (state: Store): boolean => state.device.biometric.available;
export const getDeviceInfo = (state: Store): DeviceState['info'] => state.device.info;
export const isAppOnline = (state: Store): boolean => state.device.network.online;
