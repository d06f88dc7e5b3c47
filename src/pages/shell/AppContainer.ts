/*
 * Feeds App from the store and decides what a back press does. The two wallet flags go no further
 * than goBack, which closes over them and the page stack, so App never sees them.
 */
import { connect } from '~/components/connect';
import { isScanning } from '~/native/scanner';
import { isAppOnline } from '~/store/device/selectors';
import { popPage } from '~/store/navigator/actions';
import { getPageStack } from '~/store/navigator/selectors';
import { getLanguage } from '~/store/preferences/selectors';
import type { RootState } from '~/store/reducer';
import { startBiometricUnlock } from '~/store/ui/unlockWallet/actions';
import { isGenerated, isInitialized } from '~/store/wallets/selectors';
import { App } from './App';
import { canGoBack } from './back';

export const AppContainer = connect(
  (state: RootState) => ({
    pageStack: getPageStack(state),
    isOnline: isAppOnline(state),
    language: getLanguage(state),
    isGenerated: isGenerated(state),
    isInitialized: isInitialized(state),
  }),
  (dispatch) => ({
    popPage: () => dispatch(popPage()),
    // Must keep its identity: App's effect depends on it, and a new function at each merge would
    // start the unlock again.
    startBiometricUnlock: () => dispatch(startBiometricUnlock()),
  }),
  ({ pageStack, isOnline, language, ...wallet }, { popPage, startBiometricUnlock }) => ({
    pageStack,
    isOnline,
    language,
    startBiometricUnlock,
    goBack: () => {
      // During a scan the press leaves the page stack alone.
      if (!isScanning() && canGoBack(pageStack, wallet)) popPage();
    },
  }),
)(App);
