/*
 * Feeds MorePage from the store and turns its callbacks into actions. Plain switches dispatch one
 * action each. Biometric unlock and the remembered password are coupled, so their handlers may
 * dispatch two. When the page mounts, refresh asks the device and the store for what may be out of
 * date, and the answers come back to the page through the selectors.
 */
import { connect } from '~/components/connect';
import { getCurrencyData } from '~/lib/currency';
import { type BiometricType, hasPassedBiometrics } from '~/native/biometrics';
import { copy } from '~/native/clipboard';
import { isDesktop } from '~/native/device';
import { isAvailable } from '~/native/secureStorage';
import { contactList } from '~/store/addressBook/selectors';
import { getCurrency } from '~/store/assets/selectors';
import { optIn, optOut } from '~/store/dataCollection/actions';
import { isActive } from '~/store/dataCollection/selectors';
import { getBiometricType } from '~/store/device/selectors';
import { openKyc, updateKycStatus } from '~/store/kyc/actions';
import { getStatusId } from '~/store/kyc/selectors';
import { pushPage } from '~/store/navigator/actions';
import type { Page } from '~/store/navigator/pageProps';
import { addSnackbar } from '~/store/notifications/actions';
import { getBalancesByActiveStatus } from '~/store/personalBalances/selectors';
import {
  type EthereumNotifications,
  type RememberPassword,
  setBiometricUnlockPreference,
  setEthereumNotifications,
  setIsRememberPasswordAvailable,
  setOfferingNotifications,
  setRememberPasswordPreference,
} from '~/store/preferences/actions';
import * as preferences from '~/store/preferences/selectors';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { getAppVersion, getInstanceId } from '~/store/support/selectors';
import { languageMap, translate } from '~/translations';
import { MorePage } from './MorePage';

/**
 * Two values have a fallback for when nothing is found: the language label becomes the English
 * one, and the currency name an empty text. The hidden assets are counted by asking for the
 * balances whose active status is false.
 */
export const MorePageContainer = connect(
  (state: RootState) => ({
    kycStatus: getStatusId(state),
    biometricType: getBiometricType(state),
    isFingerprintEnabled: preferences.isFingerprintEnabled(state),
    isRememberPasswordEnabled: preferences.isRememberPasswordEnabled(state),
    isRememberPasswordAvailable: preferences.isRememberPasswordAvailable(state),
    contactCount: contactList(state).length,
    hiddenAssetCount: getBalancesByActiveStatus(false)(state).length,
    language: preferences.getLanguageLabel(state) ?? languageMap.en,
    currency: getCurrencyData(getCurrency(state))?.currency ?? '',
    isUsageShared: isActive(state),
    isOfferingNotificationsEnabled: preferences.isOfferingNotificationsEnabled(state),
    ethereumNotifications: preferences.getEthereumNotifications(state),
    isDesktop: isDesktop(),
    appVersion: getAppVersion(state),
    instanceId: getInstanceId(state),
  }),
  (dispatch) => ({
    onMount: (biometricType: BiometricType) => refresh(dispatch, biometricType),
    onOpen: (page: Page) => void dispatch(pushPage(page)),
    onGoToKyc: () => void dispatch(openKyc()),
    // Turning off needs the biometric check here, and without it nothing changes. Turning on needs
    // none, because MorePage calls this only after its unlock sheet.
    async dispatchBiometricUnlock(enable: boolean) {
      if (!enable && !(await hasPassedBiometrics())) return;
      dispatch(setBiometricUnlockPreference(enable));
      // A remembered password depends on biometric unlock, so it is given up together with it.
      // Turning biometric unlock on leaves the remembered password as it is.
      if (!enable) dispatch(setRememberPasswordPreference({ enable: false }));
    },
    // The counterpart of the rule above: remembering the password turns biometric unlock on as
    // well. Forgetting it leaves biometric unlock alone. Between them the two handlers keep a
    // password from being remembered while biometric unlock is off.
    dispatchRememberPassword(choice: RememberPassword) {
      dispatch(setRememberPasswordPreference(choice));
      if (choice.enable) dispatch(setBiometricUnlockPreference(true));
    },
    onShareUsageClick: (enable: boolean) => void dispatch(enable ? optIn() : optOut()),
    onNotificationsSwitchClick: (enable: boolean) => void dispatch(setOfferingNotifications(enable)),
    onEthereumNotificationsSwitchClick: (notifications: EthereumNotifications) =>
      void dispatch(setEthereumNotifications(notifications)),
    async onInstanceIdClick(instanceId: string) {
      // Nobody waits for this promise, so a failed copy is caught here and logged rather than left
      // as an unhandled rejection.
      try {
        // Awaited, so that the snackbar does not announce a copy that failed.
        await copy({ message: instanceId });
        dispatch(addSnackbar(translate('preferences.copy_instance_id_snackbar')));
      } catch (error) {
        console.error('The instance ID was not copied', error);
      }
    },
  }),
)(MorePage);

/** What may have changed since the page was last shown: how far the user is verified, and what the device can keep. */
async function refresh(dispatch: Dispatch, biometricType: BiometricType): Promise<void> {
  // Both are needed: storage that can keep the password, and biometrics to guard it. With the type
  // 'none' the result is false even where the storage is available.
  const available = (await isAvailable()) && biometricType !== 'none';
  dispatch(updateKycStatus());
  dispatch(setIsRememberPasswordAvailable({ available }));
}
