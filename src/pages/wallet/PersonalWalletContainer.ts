/*
 * Connects the personal wallet to the store. State and dispatch are first mapped apart, then
 * merged, because two handlers need both: opening a swap from the header needs the default asset,
 * and asking for an address needs to know whether the backup is done. The values that serve only
 * the merge are taken out there and do not reach the component.
 */
import { connect } from '~/components/connect';
import { environment } from '~/environment';
import { type Asset, type Blockchain, getAssetId } from '~/lib/asset';
import { GA_ACTIONS, trackUserEvent } from '~/store/analytics/actions';
import { getCurrency } from '~/store/assets/selectors';
import { pushAssetInfoPage, pushPage } from '~/store/navigator/actions';
import { addSnackbar } from '~/store/notifications/actions';
import { getPersonalWalletBalances } from '~/store/personalBalances/rows';
import { flagUsedSwipeToBuy } from '~/store/preferences/actions';
import { hasUsedSwipeToBuy } from '~/store/preferences/selectors';
import { getPbtcDepositAddress } from '~/store/ptokens/selectors';
import type { RootState } from '~/store/reducer';
import { getBuyableAssets } from '~/store/remoteConfig/buyableAssets';
import { getFeatureFlag } from '~/store/remoteConfig/selectors';
import type { Dispatch } from '~/store/shared/requests';
import { getDefaultPair } from '~/store/tokenSwap/selectors';
import { isBackedUp } from '~/store/vault/selectors';
import { translate } from '~/translations';
import { PersonalWallet, type PersonalWalletProps } from './PersonalWallet';
import { type Receivable, receive } from './receive';
import { assetHiddenSnackbar, hideAsset } from './visibility';

/**
 * The balances and their sum come from the spread at the top; a later key of the same name would
 * win over it.
 */
const mapStateToProps = (state: RootState) => ({
  ...getPersonalWalletBalances(state),
  buyableAssets: getBuyableAssets(state),
  currency: getCurrency(state),
  defaultSwapAssetId: getDefaultPair(state)?.quoteAssetId,
  isSwapOffered: environment.tokenSwap.forceFeature || getFeatureFlag('isTokenSwapEnabled')(state),
  backupDone: isBackedUp(state),
  alreadySwiped: hasUsedSwipeToBuy(state),
  isPbtcEnabled: Boolean(getPbtcDepositAddress(state)),
});

/**
 * Returns `dispatch` and `openSwap` as well, since the merge step sees nothing of the dispatch
 * side but what is returned here.
 */
const mapDispatchToProps = (dispatch: Dispatch) => {
  // Shared by the header's button and the cards, which differ in what they track: only a swap from
  // a card is reported as one from a swipe.
  const openSwap = (baseAssetId: string) =>
    dispatch(pushPage({ name: 'TOKEN_SWAP', props: { baseAssetId } }));
  return {
    dispatch,
    openSwap,
    onAssetClick: (blockchain: Blockchain, address: string) =>
      dispatch(pushPage({ name: 'ASSET_DETAILS', props: { blockchain, address } })),
    onAssetsHidden: () => dispatch(assetHiddenSnackbar()),
    // Only reports the press. The asset stays in the balances until `onAssetHideEnd`, so its card
    // can finish leaving first.
    onAssetHideStart: (blockchain: Blockchain, address: string) =>
      dispatch(
        trackUserEvent({ action: GA_ACTIONS.hideClickFromSwipe, label: getAssetId(blockchain, address) }),
      ),
    onAssetHideEnd: (blockchain: Blockchain, address: string) => dispatch(hideAsset(blockchain, address)),
    onInfo: (asset: Asset) => {
      dispatch(pushAssetInfoPage(asset, dispatch));
      dispatch(trackUserEvent({ action: GA_ACTIONS.tokenInfoClickFromSwipe, label: asset.id }));
    },
    // The id is both the base asset of the swap page and the label of the event.
    onSwap: (assetId: string) => {
      openSwap(assetId);
      dispatch(trackUserEvent({ action: GA_ACTIONS.swapClickFromSwipe, label: assetId }));
    },
    onSwapDisabled: () => dispatch(addSnackbar(translate('asset_details.swap_coming_soon'))),
    onBuyDisabled: () => dispatch(addSnackbar(translate('buy_asset.unavailable'))),
    // Tracks and no more: the sheets for buying are opened by the component itself.
    onBuyClick: () => dispatch(trackUserEvent({ action: GA_ACTIONS.personalWalletBuyClick })),
    onBuyMethodClick: (assetId: string) =>
      dispatch(trackUserEvent({ action: GA_ACTIONS.personalWalletBuyMethodClick, label: assetId })),
    onSwipeToBuySwipe: () => dispatch(flagUsedSwipeToBuy()),
  };
};

/**
 * What the page must hand in. These are spread last of the three, over state and handlers.
 */
type OwnProps = Pick<
  PersonalWalletProps,
  'adsBanners' | 'notificationBanner' | 'initialScrollTop' | 'isDepositSheetOpen' | 'closeAddressesSheet'
>;

/**
 * `onSwapClick` needs both the feature and a default asset. If either is missing it is undefined,
 * and the header leaves its swap button out.
 */
export const PersonalWalletContainer = connect(
  mapStateToProps,
  mapDispatchToProps,
  (
    { defaultSwapAssetId, isSwapOffered, backupDone, ...state }: ReturnType<typeof mapStateToProps>,
    { dispatch, openSwap, ...handlers }: ReturnType<typeof mapDispatchToProps>,
    ownProps: OwnProps,
  ): PersonalWalletProps => ({
    ...state,
    ...handlers,
    ...ownProps,
    onSwapClick: isSwapOffered && defaultSwapAssetId ? () => openSwap(defaultSwapAssetId) : undefined,
    // Made in the merge because `backupDone` is state: `receive` is told of it along with what is
    // wanted.
    onAddressClick: (wanted: Receivable) => dispatch(receive(wanted, backupDone, 'page')),
  }),
)(PersonalWallet);
