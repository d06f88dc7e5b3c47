/*
 * Feeds the trading wallet tab from the store and decides what its buttons do. One mapping reads
 * balances, addresses and update states, another binds the actions, and the merging step combines
 * the two where a handler needs both. From that step come the two update banners and a withdrawal
 * handler that may ask for an update first. The values used just for this are taken out there and
 * do not reach the component.
 */
import { connect } from '~/components/connect';
import { environment } from '~/environment';
import { ETHEREUM } from '~/lib/asset';
import { getCurrency } from '~/store/assets/selectors';
import { getPairsRequest } from '~/store/exchange/actions';
import { pushPage } from '~/store/navigator/actions';
import { addSnackbar } from '~/store/notifications/actions';
import type { RootState } from '~/store/reducer';
import { getExchangeAddress } from '~/store/remoteConfig/selectors';
import type { Dispatch } from '~/store/shared/requests';
import { createAssetsStatusChecker, getBalances } from '~/store/tradingBalances/rows';
import {
  activationStatus,
  latestTradingWalletVersion,
  tradingWalletAddress,
  tradingWalletMustBeUpdated,
  tradingWalletUpdatePending,
} from '~/store/tradingWallets/selectors';
import { exchangeUpdateFactory, makeShowUpdateLogic } from '~/store/tradingWallets/updateDialogs';
import { openDeposit, openWithdrawal } from '~/store/ui/tradingWalletForms/open';
import { getAddress } from '~/store/wallets/selectors';
import { translate } from '~/translations';
import { TradingWallet, type TradingWalletProps } from './TradingWallet';
import { TradingWalletUpdateBanner } from './TradingWalletUpdateBanner';

/** Made once: what has been read stays read. */
const areAssetsReady = createAssetsStatusChecker();

/**
 * The balances are spread first, so a key named below would win over one of the same name from
 * them. They have to bring the assets, the rows and the total, which nothing else here supplies.
 */
const mapStateToProps = (state: RootState) => ({
  ...getBalances(state),
  activationStatus: activationStatus(state),
  currency: getCurrency(state),
  assetsReady: areAssetsReady(state),
  exchangeAddress: getExchangeAddress(state),
  exchangeMustBeUpdated: tradingWalletMustBeUpdated('exchange')(state),
  exchangeUpdatePending: tradingWalletUpdatePending('exchange')(state),
  logicMustBeUpdated: tradingWalletMustBeUpdated('logic')(state),
  logicUpdatePending: tradingWalletUpdatePending('logic')(state),
  personalWalletAddress: getAddress(ETHEREUM)(state),
  tradingWalletAddress: tradingWalletAddress(state),
  tradingWalletLogic: latestTradingWalletVersion('logic')(state),
});

const mapDispatchToProps = (dispatch: Dispatch) => ({
  onCreateClick: () => dispatch(pushPage({ name: 'ACTIVATE_TRADING_WALLET' })),
  onWithdrawClick: (address: string) => openWithdrawal(dispatch, address),
  onTopUpClick: (address: string) => openDeposit(dispatch, address),
  // The braces keep the result of dispatch from being returned, since the component uses this
  // function as an effect.
  onInit: () => {
    dispatch(getPairsRequest());
  },
  showSnackbar: (text: string) => dispatch(addSnackbar(text)),
  _makeShowUpdateLogic: makeShowUpdateLogic(dispatch),
  _showUpdateExchange: exchangeUpdateFactory(dispatch),
});

/**
 * The banner for notifications is left to the parent, while the two for updates are built below.
 */
type OwnProps = Pick<TradingWalletProps, 'notificationBanner'>;

/**
 * What is picked out by name here would otherwise end up on the column, because the component
 * passes on the props it does not know.
 */
function mergeProps(
  {
    personalWalletAddress,
    tradingWalletAddress,
    tradingWalletLogic,
    logicMustBeUpdated,
    logicUpdatePending,
    exchangeMustBeUpdated,
    exchangeUpdatePending,
    exchangeAddress,
    ...state
  }: ReturnType<typeof mapStateToProps>,
  {
    onWithdrawClick,
    _makeShowUpdateLogic,
    _showUpdateExchange,
    ...actions
  }: ReturnType<typeof mapDispatchToProps>,
  ownProps: OwnProps,
) {
  // Bound to the addresses and the pending state of this moment, and shared by the banner and the
  // withdrawal handler, so both start the same update.
  const showUpdateLogic = _makeShowUpdateLogic(
    personalWalletAddress,
    tradingWalletAddress,
    tradingWalletLogic,
    logicUpdatePending,
  );
  const showUpdateExchange = _showUpdateExchange(
    personalWalletAddress,
    tradingWalletAddress,
    exchangeAddress,
    exchangeUpdatePending,
  );
  // Order matters: own props override state and actions, and the banners and the withdrawal
  // handler written out last override them all. For a listed token while the logic must be
  // updated, pressing withdraw shows the update; once the logic is current, or for a token not on
  // the list, the withdrawal opens. The address is compared exactly, upper and lower case
  // included.
  return {
    ...state,
    ...actions,
    ...ownProps,
    logicUpdateBanner: (
      <TradingWalletUpdateBanner
        mustUpdate={logicMustBeUpdated}
        startUpdate={showUpdateLogic}
        isUpdatePending={logicUpdatePending}
        text={translate('exchange.trading_wallet_logic_update.banner_text')}
      />
    ),
    exchangeUpdateBanner: (
      <TradingWalletUpdateBanner
        mustUpdate={exchangeMustBeUpdated}
        startUpdate={showUpdateExchange}
        isUpdatePending={exchangeUpdatePending}
        text={translate('exchange.trading_wallet_exchange_update.banner_text')}
      />
    ),
    // Older logic cannot pay out some tokens.
    onWithdrawClick: (address: string) =>
      logicMustBeUpdated && environment.malformedTokenList.includes(address)
        ? showUpdateLogic()
        : onWithdrawClick(address),
  };
}

/**
 * The component's own comparison of readiness and status relies on these props, so it holds no
 * copy of the store's data apart from the pressed asset.
 */
export const TradingWalletContainer = connect(mapStateToProps, mapDispatchToProps, mergeProps)(TradingWallet);
