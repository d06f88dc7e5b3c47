export const NAMESPACE = 'PREFERENCES';

export const SET_BIOMETRIC_UNLOCK = `${NAMESPACE}/SET_BIOMETRIC_UNLOCK`;
export const setBiometricUnlockPreference = (enable: boolean) =>
  ({ type: SET_BIOMETRIC_UNLOCK, payload: { enable } }) as const;

export const SET_REMEMBER_PASSWORD = `${NAMESPACE}/SET_REMEMBER_PASSWORD`;
/** The password goes to the device's secure storage, never into the state. */
export const setRememberPasswordPreference = ({
  enable,
  password,
}: {
  readonly enable: boolean;
  readonly password?: string;
}) => ({ type: SET_REMEMBER_PASSWORD, payload: { enable, password } }) as const;
