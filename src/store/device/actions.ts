/*
 * Creates the actions that tell the device slice of biometrics, device details and the connection.
 * setInfo passes its argument on as the payload itself, while the other two wrap theirs in a new
 * object.
 */
import type { BiometricType } from '~/native/biometrics';
import type { DeviceInfo } from '~/native/device';

export const NAMESPACE = 'DEVICE';

export const SET_BIOMETRIC_INFO = `${NAMESPACE}/SET_BIOMETRIC_INFO`;
export const SET_INFO = `${NAMESPACE}/SET_INFO`;
export const SET_ONLINE_STATUS = `${NAMESPACE}/SET_ONLINE_STATUS`;

export const setBiometricInfo = (available: boolean, type: BiometricType) =>
  ({ type: SET_BIOMETRIC_INFO, payload: { available, type } }) as const;
export const setInfo = (info: DeviceInfo) => ({ type: SET_INFO, payload: info }) as const;
export const setOnlineStatus = (status: boolean) =>
  ({ type: SET_ONLINE_STATUS, payload: { status } }) as const;
