/*
 * Connects the QIR overview to the store and to the staking hook. Mounting it requests the pairs
 * and the card's pre-order information once; the selectors then deliver the holdings as the store
 * changes. The callbacks translate what the user presses into page changes, the deposit and
 * withdrawal forms, or a snackbar.
 */
import { type ComponentProps, useEffect } from 'react';
import { connect } from '~/components/connect';
import { qirTokenAsset } from '~/lib/asset';
import { getPreOrderCardInfo } from '~/store/cards/actions';
import { getPairsRequest } from '~/store/exchange/actions';
import { popPage, pushPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { addSnackbar } from '~/store/notifications/actions';
import type { RootState } from '~/store/reducer';
import { getFeatureFlag } from '~/store/remoteConfig/selectors';
import { createAssetsStatusChecker } from '~/store/tradingBalances/rows';
import { openDeposit, openWithdrawal } from '~/store/ui/tradingWalletForms/open';
import { QirOverview } from './QirOverview';
import { getQirHoldings } from './qirHoldings';
import { useStaking } from './useStaking';

/** Made once: what has been read stays read. */
const areAssetsReady = createAssetsStatusChecker();

/**
 * Staking is taken out because it comes from a hook inside the page, not from the container.
 */
type QirOverviewPageProps = Omit<ComponentProps<typeof QirOverview>, 'staking'> & {
  readonly onInit: () => void;
};

/**
 * The hook runs here, above the keyed component, so its state outlives the remount that a change
 * of activeTab causes. The chosen tab and the open sheet start afresh.
 */
function QirOverviewPage({ onInit, ...others }: QirOverviewPageProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page is shown.
  useEffect(onInit, []);
  // A link may open the page at its other tab while it is shown.
  return <QirOverview key={others.activeTab} staking={useStaking()} {...others} />;
}

export const QirOverviewPageContainer = connect(
  (state: RootState) => ({
    holdings: getQirHoldings(state),
    assetsReady: areAssetsReady(state),
    hasStakingTab: getFeatureFlag('isStakingV2Active')(state),
  }),
  (dispatch, _: PageProps<'QIR_OVERVIEW_PAGE'>) => ({
    // It is handed to useEffect directly, so it must return nothing: React would take a returned
    // value for the cleanup.
    onInit: () => {
      dispatch(getPairsRequest());
      dispatch(getPreOrderCardInfo());
    },
    goBack: () => dispatch(popPage()),
    handlePersonalWalletClick: () => {
      const { address, blockchain } = qirTokenAsset;
      dispatch(pushPage({ name: 'ASSET_DETAILS', props: { address, blockchain } }));
    },
    onActivateTradingWallet: () => dispatch(pushPage({ name: 'EXCHANGE_MAIN', props: { active: 1 } })),
    onTopUpClick: (address: string) => openDeposit(dispatch, address),
    onWithdrawClick: (address: string) => openWithdrawal(dispatch, address),
    onManageCardClick: () => dispatch(pushPage({ name: 'CARD' })),
    showSnackbar: (text: string) => dispatch(addSnackbar(text)),
  }),
)(QirOverviewPage);
