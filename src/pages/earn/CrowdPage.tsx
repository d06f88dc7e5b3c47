/*
 * Shows the sales website inside the application and turns the messages it posts into navigation.
 * A message read by readCrowdMessage is either a link, opened at once, or the id of an offering.
 * For an id, goToOfferingTransaction fetches the offering under the loader, compares its tier with
 * the user's, and dispatches the purchase page or the identity dialog. The container binds the
 * user's tier into that callback, so the page component handles ids alone.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { WebPageWithSkeleton } from '~/components/atoms/WebPageWithSkeleton';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { EmptyState } from '~/components/molecules/EmptyState';
import { MainPageTemplate } from '~/components/templates/MainPageTemplate';
import { environment } from '~/environment';
import { open } from '~/native/links';
import { isAppOnline } from '~/store/device/selectors';
import { getKycDialog } from '~/store/kyc/dialogs';
import { getTier, isKycActionable } from '~/store/kyc/selectors';
import { popPage, pushPage } from '~/store/navigator/actions';
import { showDialog } from '~/store/notifications/actions';
import { underLoader } from '~/store/notifications/outcomes';
import { fetchOfferingRequest } from '~/store/offerings/actions';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { translate } from '~/translations';
import { readCrowdMessage } from './crowdMessage';
import { unreadableSaleDialog } from './saleDialogs';

const { host, path } = environment.zorvaCrowd;
/**
 * This one string both loads the page and tells readCrowdMessage which page is expected, so the
 * two can't drift apart.
 */
const zorvaCrowdUrl = host + path;

type ZorvaCrowdPageProps = {
  readonly isOnline: boolean;
  readonly handleOfferingSelection: (offeringId: string) => Promise<void>;
};

/** The web page of the token sales. What the user picks there opens in the application. */
function ZorvaCrowdPage({ isOnline, handleOfferingSelection }: ZorvaCrowdPageProps) {
  const [loaded, setLoaded] = useState(false);
  /** A second tap would open the purchase twice. */
  const isBusy = useRef(false);
  // The listener below is registered once, yet the callback depends on the user's current tier. An
  // effect event sees the latest props without registering the listener anew.
  const hear = useEffectEvent(async (event: MessageEvent) => {
    const picked = readCrowdMessage(event, zorvaCrowdUrl);
    // Picks that arrive while an offering is being fetched are dropped, links included; they are
    // not queued.
    if (!picked || isBusy.current) return;
    if ('dynamiclink' in picked) return open(picked.dynamiclink);
    isBusy.current = true;
    await handleOfferingSelection(picked.offering);
    isBusy.current = false;
  });
  // Removal needs the very function that was added, hence the named listener inside the effect.
  useEffect(() => {
    const listener = (event: MessageEvent) => void hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  return (
    <MainPageTemplate
      appBar={<AppBar title={translate('bottom_toolbar.zorvacrowd')} />}
      data-hook="zorva-crowd-page"
    >
      {isOnline ? (
        <WebPageWithSkeleton url={zorvaCrowdUrl} hasNavBar loaded={loaded} onLoad={() => setLoaded(true)} />
      ) : (
        <EmptyState title={translate('offerings.app_offline')} />
      )}
    </MainPageTemplate>
  );
}

type User = { readonly userTier: number; readonly isActionable: boolean };

/** Opens the purchase, unless it takes a higher identity tier than the user has. */
async function goToOfferingTransaction(
  dispatch: Dispatch,
  offeringId: string,
  { userTier, isActionable }: User,
) {
  try {
    const { offering } = await underLoader(dispatch, () => dispatch(fetchOfferingRequest(offeringId)));
    // An answer without an offering joins the path of a failed request, so both end in the same
    // dialog.
    if (!offering) throw new Error(`There is no offering "${offeringId}"`);
    // An offering without a tier is open to everyone: 0 < 0 is false. With a required tier of 2, a
    // user of tier 1 gets the dialog and one of tier 2 the purchase.
    const { requiredTier = 0 } = offering;
    dispatch(
      userTier < requiredTier
        ? showDialog(getKycDialog(isActionable, requiredTier, { from: 'offerings' }))
        : pushPage({ name: 'OFFERING_TRANSACTION', props: { offeringId } }),
    );
  } catch (error) {
    console.error('Zorva Crowd error', error);
    dispatch(showDialog(unreadableSaleDialog()));
    dispatch(popPage());
  }
}

export const ZorvaCrowdPageContainer = connect(
  (state: RootState) => ({
    isOnline: isAppOnline(state),
    userTier: getTier(state),
    isActionable: isKycActionable(state),
  }),
  (dispatch) => ({ dispatch }),
  ({ isOnline, ...user }, { dispatch }) => ({
    isOnline,
    handleOfferingSelection: (offeringId: string) => goToOfferingTransaction(dispatch, offeringId, user),
  }),
)(ZorvaCrowdPage);
