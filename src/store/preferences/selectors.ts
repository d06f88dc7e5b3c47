import { lookUp } from '~/lib/ownKey';
import { languageMap } from '~/translations';
import { isBiometricAvailable } from '../device/selectors';
import type { EthereumNotifications } from './actions';
import type { PreferencesState, STATE_KEY } from './reducer';

/** Earlier versions stored fewer choices. */
type Store = { readonly [STATE_KEY]?: Partial<PreferencesState> };

const NO_NOTIFICATIONS: EthereumNotifications = { incomingTransactions: false, outgoingTransactions: false };

export const isFingerprintEnabled = ({ preferences }: Store): boolean =>
  preferences?.isFingerprintEnabled ?? false;
export const isRememberPasswordEnabled = ({ preferences }: Store): boolean =>
  preferences?.isRememberPasswordEnabled ?? false;
/** Whether a finger or a face stands for the password: without the check, the remembered one cannot be reached. */
export const isPasswordRemembered = (state: Store & Parameters<typeof isBiometricAvailable>[0]): boolean =>
  isRememberPasswordEnabled(state) && isBiometricAvailable(state);
export const isRememberPasswordAvailable = ({ preferences }: Store): boolean =>
  preferences?.isRememberPasswordAvailable ?? false;

export const getLanguage = ({ preferences }: Store): string => preferences?.language ?? 'en';
/** As the language calls itself; nothing for one that the application does not speak. */
export const getLanguageLabel = (state: Store): string | undefined => lookUp(languageMap, getLanguage(state));

export const isOfferingNotificationsEnabled = ({ preferences }: Store): boolean =>
  preferences?.offeringSettings?.notifications ?? false;
export const isOfferingBannerEnabled = ({ preferences }: Store): boolean =>
  preferences?.offeringSettings?.banner ?? false;
export const isOfferingAirdropEnabled = ({ preferences }: Store): boolean =>
  preferences?.offeringSettings?.airdrop ?? false;
export const getEthereumNotifications = ({ preferences }: Store): EthereumNotifications =>
  preferences?.ethereumNotifications ?? NO_NOTIFICATIONS;

/** A hint that is shown for no reason would disturb: without an answer the user counts as knowing the gesture. */
export const hasUsedSwipeToBuy = ({ preferences }: Store): boolean => preferences?.usedSwipeToBuy ?? true;
