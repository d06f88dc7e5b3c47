/*
 * Joins the markets view to the store and does what opening the page needs. The first function
 * given to connect reads the state for one market type, the second wraps the actions in dispatch,
 * and the third merges both with the page's own props and binds the type into the search and
 * filter actions. The wallet addresses go no further than that merge, where they build the update
 * dialog's opener. OpenedMarkets then runs the opening effects and hands the rest to Markets. The
 * isSeen mark lives in the page's props, so it is written by an action and comes back through the
 * merge.
 */
import { useEffect } from 'react';
import { connect } from '~/components/connect';
import { environment } from '~/environment';
import { ETHEREUM } from '~/lib/asset';
import {
  fetchBundlesRequest,
  GET_PAIRS,
  setPairsFilter,
  updatePairsSearchText,
} from '~/store/exchange/actions';
import type { PairsFilter } from '~/store/exchange/filters';
import type { MarketType } from '~/store/exchange/markets';
import {
  getBundles,
  getPairsFilter,
  getPairsFilters,
  getPairsSearchText,
  getQuickQirPurchaseAddress,
} from '~/store/exchange/selectors';
import { popPage, pushPage, updateCurrentPage } from '~/store/navigator/actions';
import type { RootState } from '~/store/reducer';
import {
  getExchangeAddress,
  getFeatureFlag,
  isExchangeEnabled,
  isExchangeUnreachable,
} from '~/store/remoteConfig/selectors';
import type { Dispatch } from '~/store/shared/requests';
import {
  tradingWalletAddress,
  tradingWalletMustBeUpdated,
  tradingWalletUpdatePending,
} from '~/store/tradingWallets/selectors';
import { exchangeUpdateFactory } from '~/store/tradingWallets/updateDialogs';
import { getAddress } from '~/store/wallets/selectors';
import { Markets, type MarketsProps } from './Markets';
import { useIsUnreachable } from './useIsUnreachable';

/**
 * The props beyond MarketsProps are used up by OpenedMarkets and do not reach Markets.
 * isAppOffline is left out of what connect has to supply, because a hook works it out during
 * rendering.
 */
type Opened = MarketsProps & {
  readonly isSeen?: boolean;
  readonly exchangeMustBeUpdated: boolean;
  readonly keepSeen: () => void;
  readonly fetchBundles: () => void;
  readonly showExchangeUpdate: () => void;
};

function OpenedMarkets({
  isSeen = false,
  exchangeMustBeUpdated,
  keepSeen,
  fetchBundles,
  showExchangeUpdate,
  ...others
}: Omit<Opened, 'isAppOffline'>) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page is shown.
  useEffect(() => {
    // Asked for on each mount, whether or not the page has been seen before.
    fetchBundles();
    // Depends on isSeen as it was at mount. A page that is mounted again with the mark in its
    // props does not bring the dialog up a second time.
    if (exchangeMustBeUpdated && !isSeen) showExchangeUpdate();
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, and again when a tap on the open tab has renewed the page.
  useEffect(() => {
    // Once the mark is true the effect runs again and does nothing, so it cannot loop. If the mark
    // is dropped while the page stays mounted, it is set again, but the dialog above does not
    // return.
    if (!isSeen) keepSeen();
  }, [isSeen]);
  return <Markets {...others} isAppOffline={useIsUnreachable(GET_PAIRS)} />;
}

type ExchangePageProps = {
  readonly type?: string;
  readonly lastScrollTop?: number;
  readonly isSeen?: boolean;
  readonly isOwnPage?: boolean;
};

/**
 * Built once at load, so each type keeps the same selector function from one state change to the
 * next.
 */
const filtersOf = { hybrid: getPairsFilters('hybrid'), security: getPairsFilters('security') };

export const ExchangePage = connect(
  (state: RootState, { type: wanted }: ExchangePageProps) => {
    // Links may bring any.
    const type: MarketType = wanted === 'security' ? 'security' : 'hybrid';
    // The type settled above picks the search text, the active filter and the filter list
    // together: 'security' stays, while undefined or 'abc' becomes 'hybrid'. The Qir offer needs
    // both a purchase address and at least one bundle.
    return {
      type,
      showGetQir: Boolean(getQuickQirPurchaseAddress(state)) && getBundles(state).length > 0,
      showTradingWalletBanner: !tradingWalletAddress(state),
      tradingWalletAddress: tradingWalletAddress(state),
      personalWalletAddress: getAddress(ETHEREUM)(state),
      exchangeAddress: getExchangeAddress(state),
      exchangeMustBeUpdated: tradingWalletMustBeUpdated('exchange')(state),
      exchangeUpdatePending: tradingWalletUpdatePending('exchange')(state),
      isExchangeEnabled: isExchangeEnabled(state),
      isExchangeUnreachable: isExchangeUnreachable(state),
      searchText: getPairsSearchText(type)(state),
      activeFilter: getPairsFilter(type)(state),
      pairsFilters: filtersOf[type](state),
      isSecurityDexEnabled: getFeatureFlag('isSecurityDexEnabled')(state),
    };
  },
  (dispatch: Dispatch) => ({
    onGetQirClick: () => dispatch(pushPage({ name: 'QUICK_QIR_PURCHASE' })),
    onInfoClick: () => {
      const props = { url: environment.exchangeFeeInfoPage, onClose: () => dispatch(popPage()) };
      dispatch(pushPage({ name: 'EXCHANGE_FEES_INFO', props }));
    },
    onTradingWalletBannerClick: () => dispatch(pushPage({ name: 'EXCHANGE_MAIN', props: { active: 1 } })),
    onBack: () => dispatch(pushPage({ name: 'EXCHANGE_MAIN' })),
    // Writes to whichever page is current, so it must be called while this one is.
    keepSeen: () => dispatch(updateCurrentPage({ isSeen: true })),
    fetchBundles: () => dispatch(fetchBundlesRequest()),
    makeExchangeUpdate: exchangeUpdateFactory(dispatch),
    search: (text: string, type: MarketType) => dispatch(updatePairsSearchText(text, type)),
    filter: (filter: PairsFilter, type: MarketType) => dispatch(setPairsFilter(filter, type)),
  }),
  (
    { personalWalletAddress, tradingWalletAddress, exchangeAddress, exchangeUpdatePending, ...state },
    { makeExchangeUpdate, search, filter, ...handlers },
    { lastScrollTop, isSeen, isOwnPage }: ExchangePageProps,
  ) => ({
    ...state,
    ...handlers,
    lastScrollTop,
    isSeen,
    isOwnPage,
    // Markets passes only the text. With the type 'security', typing 'ab' calls search('ab',
    // 'security') and leaves the hybrid market's text alone.
    setSearchText: (text: string) => search(text, state.type),
    setPairsFilter: (chosen: PairsFilter) => filter(chosen, state.type),
    showExchangeUpdate: makeExchangeUpdate(
      personalWalletAddress,
      tradingWalletAddress,
      exchangeAddress,
      exchangeUpdatePending,
    ),
  }),
)(OpenedMarkets);
