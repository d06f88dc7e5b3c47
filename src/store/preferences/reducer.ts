/*
 * Holds the preferences and answers each action by setting one path of the state through
 * setIfChanged. There is no handler for a reset or a replaced wallet, so both leave the choices
 * alone. At a start the stored choices are taken back, and one that was not stored yet has its
 * initial value. Of the password only the fact that it is remembered is kept here.
 */
import { setIfChanged } from '~/lib/path';
import { getPreferredLanguage } from '~/native/globalization';
import { rehydrate } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import {
  type EthereumNotifications,
  FLAG_USED_SWIPE_TO_BUY,
  SET_BIOMETRIC_UNLOCK,
  SET_ETHEREUM_NOTIFICATIONS,
  SET_IS_REMEMBER_PASSWORD_AVAILABLE,
  SET_LANGUAGE,
  SET_OFFERING_AIRDROP,
  SET_OFFERING_BANNER,
  SET_OFFERING_NOTIFICATIONS,
  SET_REMEMBER_PASSWORD,
  type setBiometricUnlockPreference,
  type setEthereumNotifications,
  type setIsRememberPasswordAvailable,
  type setLanguage,
} from './actions';

export const STATE_KEY = 'preferences';

/** The user's choices, which outlive a reset of the application's data. */
export type PreferencesState = {
  readonly isFingerprintEnabled: boolean;
  /** The device's secure storage holds the password, so that a fingerprint or a face can open the wallet. */
  readonly isRememberPasswordEnabled: boolean;
  /** Whether the device has such a storage; unknown until the settings have been opened. */
  readonly isRememberPasswordAvailable?: boolean;
  /**
   * Starts as a bare code without a region; a later choice is stored as it was given.
   */
  readonly language: string;
  readonly offeringSettings: {
    readonly banner: boolean;
    readonly airdrop: boolean;
    readonly notifications: boolean;
  };
  readonly ethereumNotifications: EthereumNotifications;
  /**
   * False for a new user, although the selector reads a missing value as true.
   */
  readonly usedSwipeToBuy: boolean;
};

/**
 * Worked out once, when the module loads, so the device's language has to be known by then. The
 * split cuts at the first hyphen or underscore: it-IT gives it, and ru stays ru.
 */
export const INITIAL_STATE: PreferencesState = {
  isFingerprintEnabled: false,
  isRememberPasswordEnabled: false,
  language: getPreferredLanguage().value.split(/[-_]/, 1)[0]!,
  offeringSettings: { banner: false, airdrop: false, notifications: true },
  ethereumNotifications: { incomingTransactions: true, outgoingTransactions: true },
  usedSwipeToBuy: false,
};

/** The choices that are a switch. */
const setSwitch =
  (path: string) =>
  (state: PreferencesState, { payload }: ReturnType<typeof setBiometricUnlockPreference>) =>
    setIfChanged(state, path, payload.enable);

/**
 * A path with dots reaches one nested field: offeringSettings.banner leaves the airdrop and the
 * notifications beside it as they are.
 */
export default buildReducerForActions(INITIAL_STATE, {
  [SET_BIOMETRIC_UNLOCK]: setSwitch('isFingerprintEnabled'),
  [SET_REMEMBER_PASSWORD]: setSwitch('isRememberPasswordEnabled'),
  // The payload has available and not enable, so setSwitch does not fit.
  [SET_IS_REMEMBER_PASSWORD_AVAILABLE]: (
    state,
    { payload }: ReturnType<typeof setIsRememberPasswordAvailable>,
  ) => setIfChanged(state, 'isRememberPasswordAvailable', payload.available),
  [SET_LANGUAGE]: (state, { payload }: ReturnType<typeof setLanguage>) =>
    setIfChanged(state, 'language', payload.language),
  [SET_OFFERING_NOTIFICATIONS]: setSwitch('offeringSettings.notifications'),
  // The payload takes the place of the whole object, so it has to hold both flags.
  [SET_ETHEREUM_NOTIFICATIONS]: (state, { payload }: ReturnType<typeof setEthereumNotifications>) =>
    setIfChanged(state, 'ethereumNotifications', payload),
  [SET_OFFERING_BANNER]: setSwitch('offeringSettings.banner'),
  [SET_OFFERING_AIRDROP]: setSwitch('offeringSettings.airdrop'),
  [FLAG_USED_SWIPE_TO_BUY]: (state) => setIfChanged(state, 'usedSwipeToBuy', true),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
});
