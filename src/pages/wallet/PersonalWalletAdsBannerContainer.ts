/*
 * Turns the active banners into what the carousel can draw, with the text and click handler of
 * each worked out from the store. The merge step passes each banner through `toShape`, which asks
 * `findAction` what a click should do. The verification banner gets its text from the user's
 * status, and a dialog may give way to a verification dialog when the user's tier is too low.
 */
import { connect } from '~/components/connect';
import { BannerCarousel } from '~/components/molecules/BannerCarousel/BannerCarousel';
import type { BannerShape } from '~/components/shapes';
import { ETHEREUM } from '~/lib/asset';
import { lookUp } from '~/lib/ownKey';
import { getActiveBanners } from '~/store/ads/selectors';
import { GA_ACTIONS, trackUserEvent } from '~/store/analytics/actions';
import { getKycDialog } from '~/store/kyc/dialogs';
import { getLandingPage, getStatusId, getTier, isKycActionable } from '~/store/kyc/selectors';
import { addSeenDialog, showDialog } from '~/store/notifications/actions';
import { getLanguage } from '~/store/preferences/selectors';
import type { RootState } from '~/store/reducer';
import { getFeatureFlag } from '~/store/remoteConfig/selectors';
import { createDialog, makeActionHandler } from '~/store/remoteContent/actionStrings';
import type { Banner } from '~/store/remoteContent/gate';
import type { Dispatch } from '~/store/shared/requests';
import { getAddress } from '~/store/wallets/selectors';

/** Its text tells how far the user's verification has come. */
const KYC_BANNER = 'kyc-banner';

/**
 * Not all of this is read here: the whole object also goes to `makeActionHandler` and
 * `createDialog`, so check those before removing a field.
 */
const mapStateToProps = (state: RootState) => ({
  banners: getActiveBanners(state),
  kycStatus: getStatusId(state),
  kycUrl: getLandingPage(state),
  userTier: getTier(state),
  kycActionable: isKycActionable(state),
  personalWalletAddress: getAddress(ETHEREUM)(state),
  language: getLanguage(state),
  autoPlay: getFeatureFlag('autoPlayBannersCarousel')(state),
});
type StateProps = ReturnType<typeof mapStateToProps>;

/** The maker's messages to the user. */
export const PersonalWalletAdsBannerContainer = connect(
  mapStateToProps,
  (dispatch) => ({ dispatch }),
  (state: StateProps, { dispatch }) => ({
    autoPlay: state.autoPlay,
    banners: state.banners.map((banner) => toShape(banner, state, dispatch)),
  }),
)(BannerCarousel);

function toShape(banner: Banner, state: StateProps, dispatch: Dispatch): BannerShape {
  const { id, content, contents = {}, configuration } = banner;
  // A status without a text of its own gives an empty string, not the banner's general content.
  const shown = id === KYC_BANNER ? (lookUp(contents, state.kycStatus) ?? '') : content;
  const act = findAction(banner, state, dispatch);
  const onClick = () => {
    // Falls back on the text when the banner has an empty id.
    dispatch(trackUserEvent({ action: GA_ACTIONS.carouselBannerClick, label: id || shown }));
    if (configuration?.singleVisualization) dispatch(addSeenDialog(id));
    act?.();
  };
  // Without an action there is no handler at all, so such a banner is neither tracked nor marked
  // as seen when pressed.
  return { ...banner, content: shown, onClick: act && onClick };
}

/**
 * Returns undefined when there is nothing to do. A 'modal' action without a `modal` is treated
 * like any other action string.
 */
function findAction(
  { action, actionProps, modal, requiredTier }: Banner,
  state: StateProps,
  dispatch: Dispatch,
): (() => unknown) | undefined {
  if (action !== 'modal' || !modal)
    return action ? makeActionHandler(action, actionProps, state, { dispatch }) : undefined;
  // The tier is compared when the banner is pressed: with `requiredTier` 2, a user of tier 1 gets
  // the verification dialog and one of tier 2 the banner's own. A `requiredTier` of 0 counts as
  // set.
  return () =>
    dispatch(
      showDialog(
        requiredTier !== undefined && state.userTier < requiredTier
          ? getKycDialog(state.kycActionable, requiredTier)
          : createDialog(state, modal, { dispatch }),
      ),
    );
}
