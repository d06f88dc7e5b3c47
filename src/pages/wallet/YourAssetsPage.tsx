/*
 * Puts the personal wallet on the main page, or the question about data collection as long as the
 * user has not answered it. Scroll position and unlock sheet live in the props of the current page
 * in the navigator, so handlers change them by dispatching an update, and the new values come back
 * as props. Only the deposit sheet is local state: the app bar opens it, and the wallet container
 * gets its value and the means to close it. Verifying an address runs from the unlock sheet
 * through a loader to one of two dialogs.
 */
import { type UIEvent, useState } from 'react';
import { connect } from '~/components/connect';
import { useDebounced } from '~/components/hooks/useDebounced';
import { AppBar } from '~/components/molecules/AppBar';
import { NotificationBannerContainer } from '~/components/organisms/NotificationBanner/NotificationBannerContainer';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { styled } from '~/components/styled';
import { MainPageTemplate } from '~/components/templates/MainPageTemplate';
import { colors } from '~/components/theme/colors';
import { environment } from '~/environment';
import { ETHEREUM } from '~/lib/asset';
import { optIn, optOut } from '~/store/dataCollection/actions';
import { isUserDecisionExpressed } from '~/store/dataCollection/selectors';
import { openKyc, verifyAddress } from '~/store/kyc/actions';
import { popPage, pushPage, replacePage, updateCurrentPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { type Dialog, showDialog } from '~/store/notifications/actions';
import { underLoader } from '~/store/notifications/outcomes';
import type { RootState } from '~/store/reducer';
import { getAddress } from '~/store/wallets/selectors';
import { translate } from '~/translations';
import { DataCollectionModal } from './DataCollectionModal';
import { PersonalWalletAdsBannerContainer } from './PersonalWalletAdsBannerContainer';
import { PersonalWalletContainer } from './PersonalWalletContainer';

/** In milliseconds. */
const SCROLL_PAUSE = 200;

/**
 * `bottom: 100%` puts the coloured block right above the head, one screen high, so it takes no
 * room in the layout.
 */
const Head = styled.div`
  position: relative;
  /* What a pull at the page brings into view above it. */
  &::before {
    content: '';
    position: absolute;
    right: 0;
    bottom: 100%;
    left: 0;
    height: 100vh;
    background-color: ${colors.secondary};
  }
`;

/**
 * `personalWalletScrollTop` and `showUnlockSheet` come with the page's own props; the fields below
 * are added by the connection to the store.
 */
type YourAssetsPageProps = PageProps<'YOUR_ASSETS'> & {
  readonly isDataCollectionUserDecisionExpressed: boolean;
  readonly personalWalletAddress?: string;
  readonly onDataCollectionOptInClick: () => void;
  readonly onDataCollectionOptOutClick: () => void;
  readonly onStatsClick: (address: string | undefined) => void;
  readonly onScroll: (personalWalletScrollTop: number) => void;
  /**
   * Resolves after a failed verification too, as the error is caught and shown in a dialog. A
   * caller cannot tell the outcome from the promise.
   */
  readonly onVerifyAddress: (password: string) => Promise<void>;
  readonly onCloseUnlockSheet: () => void;
};

/** The main page: the personal wallet, once the user has said whether the application may learn from its use. */
export const YourAssetsPage = connect(
  (state: RootState) => ({
    isDataCollectionUserDecisionExpressed: isUserDecisionExpressed(state),
    personalWalletAddress: getAddress(ETHEREUM)(state),
  }),
  (dispatch) => {
    // Gives the page fresh props with nothing but `active`, so an earlier scroll position or an
    // open unlock sheet is not carried over.
    const startAnew = () => dispatch(replacePage({ name: 'YOUR_ASSETS', props: { active: 0 } }));
    // Named outside the returned object because `onVerifyAddress` calls it as well.
    const onCloseUnlockSheet = () => dispatch(updateCurrentPage({ showUnlockSheet: false }));
    return {
      onCloseUnlockSheet,
      // The answer is dispatched before the page is replaced, so that the new page finds it in the
      // store and does not ask again.
      onDataCollectionOptInClick: () => {
        dispatch(optIn());
        startAnew();
      },
      onDataCollectionOptOutClick: () => {
        dispatch(optOut());
        startAnew();
      },
      onStatsClick: (address: string | undefined) =>
        dispatch(
          pushPage({
            name: 'IN_APP_WEB_PAGE',
            props: {
              url: `${environment.statsPageUrl}${address}/`,
              title: '',
              skeleton: 'text',
              // The web page does not close by itself; this handler takes it off the navigator.
              onClose: () => dispatch(popPage()),
            },
          }),
        ),
      // Stores the position with the page, which is where `initialScrollTop` gets it when the page
      // is drawn anew.
      onScroll: (personalWalletScrollTop: number) => dispatch(updateCurrentPage({ personalWalletScrollTop })),
      // The sheet is closed only after success. When the verification fails it stays open under
      // the dialog, and the user can enter the password again.
      onVerifyAddress: async (password: string) => {
        try {
          // Awaited inside the `try`, so that a rejection ends in the failure dialog and skips
          // both steps below.
          await underLoader(dispatch, () => dispatch(verifyAddress(password)));
          dispatch(showDialog(addressVerifiedDialog()));
          onCloseUnlockSheet();
        } catch {
          dispatch(showDialog(verificationFailedDialog()));
        }
      },
    };
  },
)(
  ({
    personalWalletScrollTop,
    showUnlockSheet,
    isDataCollectionUserDecisionExpressed,
    personalWalletAddress,
    onDataCollectionOptInClick,
    onDataCollectionOptOutClick,
    onStatsClick,
    onScroll,
    onVerifyAddress,
    onCloseUnlockSheet,
  }: YourAssetsPageProps) => {
    // Both hooks stand before the early return: React needs the same hooks in each render, and the
    // answer about data collection can change between two of them.
    const [isDepositSheetOpen, setIsDepositSheetOpen] = useState(false);
    // Scroll events come in great numbers, and each update would go through the store. So the
    // position is passed on after a pause of 200 ms. The handler below reads `scrollTop` at once
    // and hands over the plain number, since `currentTarget` is no longer set when the pause is
    // over.
    const keepScrollTop = useDebounced(onScroll, SCROLL_PAUSE);
    if (!isDataCollectionUserDecisionExpressed)
      return (
        <DataCollectionModal onAccept={onDataCollectionOptInClick} onDeny={onDataCollectionOptOutClick} />
      );
    return (
      <MainPageTemplate
        data-hook="your-assets-page"
        style={{ backgroundColor: colors.ink100 }}
        initialScrollTop={personalWalletScrollTop}
        onScroll={({ currentTarget }: UIEvent) => keepScrollTop(currentTarget.scrollTop)}
      >
        <Head>
          <AppBar
            title={translate('assets.personal_wallet')}
            leftIcons={[
              {
                icon: 'stats_logo',
                iconColor: 'primary',
                'aria-label': translate('assets.statistics'),
                // Wrapped so that the handler gets the address and not the click event.
                onClick: () => onStatsClick(personalWalletAddress),
              },
            ]}
            rightIcons={[
              { icon: 'qr_code', iconColor: 'primary', onClick: () => setIsDepositSheetOpen(true) },
            ]}
          />
        </Head>
        <PersonalWalletContainer
          adsBanners={<PersonalWalletAdsBannerContainer />}
          notificationBanner={<NotificationBannerContainer />}
          initialScrollTop={personalWalletScrollTop}
          isDepositSheetOpen={isDepositSheetOpen}
          closeAddressesSheet={() => setIsDepositSheetOpen(false)}
        />
        <UnlockSheetContainer
          title={translate('kyc_address_verification.unlock_sheet.title')}
          buttonText={translate('kyc_address_verification.unlock_sheet.button_text')}
          show={showUnlockSheet}
          onClose={onCloseUnlockSheet}
          onUnlock={onVerifyAddress}
        />
      </MainPageTemplate>
    );
  },
);

/**
 * A function, so that the texts are translated when the dialog is shown and not when the module
 * loads. `openKyc()` only makes the action here; it is handed to the button and not dispatched.
 */
const addressVerifiedDialog = (): Dialog => ({
  variant: 'success',
  title: translate('kyc_address_verified_modal.title'),
  text: translate('kyc_address_verified_modal.text'),
  primaryButton: { text: translate('kyc_address_verified_modal.cta'), action: openKyc() },
});

/**
 * Its button has a text and no action, as there is nothing to do but go back to the unlock sheet.
 */
const verificationFailedDialog = (): Dialog => ({
  variant: 'danger',
  title: translate('kyc_address_verification.error.title'),
  text: translate('kyc_address_verification.error.text'),
  primaryButton: { text: translate('shared.ok') },
});
