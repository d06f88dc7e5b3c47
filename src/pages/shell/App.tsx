import { useEffect, useEffectEvent } from 'react';
import { DialogContainer } from '~/components/molecules/Dialog/DialogContainer';
import { SnackbarContainer } from '~/components/molecules/Snackbar/SnackbarContainer';
import { LoaderContainer } from '~/components/organisms/Loader/LoaderContainer';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { toTag } from '~/lib/dateTime';
import { phoneReady } from '~/native/bridge';
import { isDesktop } from '~/native/device';
import { keepTextSize } from '~/native/textZoom';
import type { Page } from '~/store/navigator/pageProps';
import { Navigator } from './Navigator';
import { pagesMap } from './pagesMap';
import { useDoubleClicks } from './useDoubleClicks';

const Screen = styled.div`
  background-color: ${colors.ink100};
`;

type AppProps = {
  readonly pageStack: readonly Page[];
  readonly isOnline: boolean;
  readonly language: string;
  readonly goBack: () => void;
  readonly startBiometricUnlock: () => void;
};

/** The application on the screen: one page, and over it the loader, the dialog and the snackbar. */
export function App({ pageStack, isOnline, language, goBack, startBiometricUnlock }: AppProps) {
  useSystemBack(goBack);
  const doubleClicks = useDoubleClicks();
  useEffect(() => {
    // For who has the pages read aloud.
    document.documentElement.lang = toTag(language);
  }, [language]);
  useEffect(() => {
    phoneReady().then(() => {
      startBiometricUnlock();
      keepTextSize();
    });
  }, [startBiometricUnlock]);

  return (
    <Screen className={isDesktop() ? 'desktop-scrollbar-style' : ''} {...doubleClicks}>
      <Navigator pages={pageStack} pagesMap={pagesMap} isOnline={isOnline} />
      <LoaderContainer />
      <DialogContainer />
      <SnackbarContainer />
    </Screen>
  );
}

/**
 * The device's back button and the browser's walk through the history of the web view. Entries to spare keep them inside
 * the application, also while the page is too busy to hear of a press.
 */
function useSystemBack(goBack: () => void): void {
  const onBack = useEffectEvent(() => {
    stay();
    goBack();
  });
  useEffect(() => {
    stay();
    window.addEventListener('popstate', onBack);
  }, []);
}

const SPARE_ENTRIES = 10;

/** Puts back the entries that are missing. Each is numbered, so that the one reached tells how many lie beneath it. */
function stay(): void {
  const { spare = 0 } = (window.history.state ?? {}) as { readonly spare?: number };
  for (let next = spare + 1; next <= SPARE_ENTRIES; next += 1) window.history.pushState({ spare: next }, '');
}
