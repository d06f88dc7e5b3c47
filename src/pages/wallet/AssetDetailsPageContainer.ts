/*
 * Connects the details page to the store. The blockchain and address in the page's props select
 * the balance row, and from it follow the history and, together with feature switches, what may be
 * bought or swapped. In the other direction, each callback of the page becomes one or more
 * dispatched actions, mostly a change of page. The callbacks take the asset as an argument instead
 * of reading it from the state, which lets them depend on dispatch alone.
 */
import { connect } from '~/components/connect';
import { environment } from '~/environment';
import type { Asset } from '~/lib/asset';
import { getCurrency, getRate } from '~/store/assets/selectors';
import { FIAT_PURCHASE_TYPE } from '~/store/fiatPurchase/selectors';
import { getAssetHistory, type Movement } from '~/store/history/assetHistory';
import { popPage, pushAssetInfoPage, pushPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { addSnackbar } from '~/store/notifications/actions';
import { getBalanceRow } from '~/store/personalBalances/rows';
import { getBalance } from '~/store/personalBalances/selectors';
import type { RootState } from '~/store/reducer';
import { getFeatureFlag } from '~/store/remoteConfig/selectors';
import type { Dispatch } from '~/store/shared/requests';
import { isBackedUp } from '~/store/vault/selectors';
import { translate } from '~/translations';
import { AssetDetailsPage } from './AssetDetailsPage';
import { receive } from './receive';
import { assetHiddenSnackbar, assetShownSnackbar, hideAsset, showAsset } from './visibility';

/**
 * One array for all calls: a new one each time would look like a changed prop after every change
 * of the store, and render the page again for nothing.
 */
const NO_MOVEMENTS: readonly Movement[] = [];

const mapStateToProps = (state: RootState, { blockchain, address }: PageProps<'ASSET_DETAILS'>) => {
  // Undefined while the asset is unknown, hence the optional access below.
  const balance = getBalanceRow(blockchain, address)(state);
  // Concerns cards only. With cards switched off, an asset with canBuyWithWire can still be
  // bought; with cards switched on, it still needs its own canBuyWithCard.
  const isCardAccepted =
    environment.fiatPurchase.forceCardPurchase || getFeatureFlag('isSimplexEnabled')(state);
  const isSwapOffered = environment.tokenSwap.forceFeature || getFeatureFlag('isTokenSwapEnabled')(state);
  // Boolean turns the undefined of a missing balance into false, as the page expects plain
  // booleans.
  return {
    balance,
    isActive: getBalance(blockchain, address)(state)?.active,
    rate: getRate(blockchain, address)(state),
    currency: getCurrency(state),
    movements: balance ? getAssetHistory(balance.asset)(state) : NO_MOVEMENTS,
    canBuy: Boolean((isCardAccepted && balance?.canBuyWithCard) || balance?.canBuyWithWire),
    canSwap: Boolean(isSwapOffered && balance?.canSwap),
    backupDone: isBackedUp(state),
  };
};

/** None of them changes while the page is open, so that rows of the history stay as they are. */
const mapDispatchToProps = (dispatch: Dispatch) => ({
  onBack: () => dispatch(popPage()),
  onDeposit: ({ blockchain, isToken }: Asset, backupDone: boolean) =>
    dispatch(receive({ blockchain, isToken }, backupDone, 'dialog')),
  onTransfer: (asset: Asset) => dispatch(pushPage({ name: 'CREATE_TRANSACTION', props: { asset } })),
  onTransferDisabled: () => dispatch(addSnackbar(translate('asset_details.transfer_disabled'))),
  onSwap: ({ id }: Asset) => dispatch(pushPage({ name: 'TOKEN_SWAP', props: { baseAssetId: id } })),
  // Purchases with money and transactions share one history but have separate detail pages; the
  // type of the movement decides between them.
  onMovementClick: ({ id, type }: Movement, asset: Asset) =>
    dispatch(
      pushPage(
        type === FIAT_PURCHASE_TYPE
          ? { name: 'FIAT_PURCHASE_DETAILS_PAGE', props: { id, asset } }
          : { name: 'TRANSACTION_DETAILS', props: { id, asset, isToken: asset.isToken } },
      ),
    ),
  onInfo: (asset: Asset) => dispatch(pushAssetInfoPage(asset, dispatch)),
  // Hides first, then tells of it. The page stays open, and its icon follows from isActive once
  // the balance has changed.
  onHide: ({ blockchain, address }: Asset) => {
    dispatch(hideAsset(blockchain, address));
    dispatch(assetHiddenSnackbar());
  },
  onShow: ({ blockchain, address }: Asset) => {
    dispatch(showAsset(blockchain, address));
    dispatch(assetShownSnackbar());
  },
});

export const AssetDetailsPageContainer = connect(mapStateToProps, mapDispatchToProps)(AssetDetailsPage);
