/**
 * Builds the actions that change the preferences, with all types under one prefix. The creators
 * copy the named fields into the payload, so nothing else that a caller passes gets into an
 * action. The reducer turns them into state, while the workflow also listens to the language and
 * the password, which have effects outside of it.
 */
export const NAMESPACE = 'PREFERENCES';

export const SET_BIOMETRIC_UNLOCK = `${NAMESPACE}/SET_BIOMETRIC_UNLOCK`;
/**
 * The reducer's setSwitch is typed by this payload, so the other switches it serves need a field
 * called enable as well.
 */
export const setBiometricUnlockPreference = (enable: boolean) =>
  ({ type: SET_BIOMETRIC_UNLOCK, payload: { enable } }) as const;

/**
 * Enabling without a password leaves the stored one in place; disabling removes it, whatever
 * password is given.
 */
export type RememberPassword = { readonly enable: boolean; readonly password?: string };

export const SET_REMEMBER_PASSWORD = `${NAMESPACE}/SET_REMEMBER_PASSWORD`;
/** The password goes to the device's secure storage, never into the state. */
export const setRememberPasswordPreference = ({ enable, password }: RememberPassword) =>
  ({ type: SET_REMEMBER_PASSWORD, payload: { enable, password } }) as const;

export const SET_IS_REMEMBER_PASSWORD_AVAILABLE = `${NAMESPACE}/SET_IS_REMEMBER_PASSWORD_AVAILABLE`;
/**
 * Tells what the device can do and is no choice of the user, hence available instead of enable.
 */
export const setIsRememberPasswordAvailable = ({ available }: { readonly available: boolean }) =>
  ({ type: SET_IS_REMEMBER_PASSWORD_AVAILABLE, payload: { available } }) as const;

export const SET_LANGUAGE = `${NAMESPACE}/SET_LANGUAGE`;
/** One of the application's own codes, as "it" or "kr". */
export const setLanguage = (language: string) => ({ type: SET_LANGUAGE, payload: { language } }) as const;

export const SET_OFFERING_NOTIFICATIONS = `${NAMESPACE}/SET_OFFERING_NOTIFICATIONS`;
/**
 * Concerns the offerings only, and starts switched on, unlike the banner and the airdrop.
 */
export const setOfferingNotifications = (enable: boolean) =>
  ({ type: SET_OFFERING_NOTIFICATIONS, payload: { enable } }) as const;

/** Of which Ether transfers the user wants to hear. */
export type EthereumNotifications = {
  readonly incomingTransactions: boolean;
  readonly outgoingTransactions: boolean;
};

export const SET_ETHEREUM_NOTIFICATIONS = `${NAMESPACE}/SET_ETHEREUM_NOTIFICATIONS`;
/**
 * Both flags are replaced together, so whoever changes one has to pass the present value of the
 * other.
 */
export const setEthereumNotifications = ({
  incomingTransactions,
  outgoingTransactions,
}: EthereumNotifications) =>
  ({ type: SET_ETHEREUM_NOTIFICATIONS, payload: { incomingTransactions, outgoingTransactions } }) as const;

export const SET_OFFERING_BANNER = `${NAMESPACE}/SET_OFFERING_BANNER`;
export const setOfferingBanner = (enable: boolean) =>
  ({ type: SET_OFFERING_BANNER, payload: { enable } }) as const;

export const SET_OFFERING_AIRDROP = `${NAMESPACE}/SET_OFFERING_AIRDROP`;
export const setOfferingAirdrop = (enable: boolean) =>
  ({ type: SET_OFFERING_AIRDROP, payload: { enable } }) as const;

export const FLAG_USED_SWIPE_TO_BUY = `${NAMESPACE}/FLAG_USED_SWIPE_TO_BUY`;
/** The gesture on the QIR card needs no more hint. */
export const flagUsedSwipeToBuy = () => ({ type: FLAG_USED_SWIPE_TO_BUY }) as const;
