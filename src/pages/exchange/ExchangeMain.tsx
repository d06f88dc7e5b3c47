/*
 * Lays out the exchange as two tabs, with the markets at index 0 and the trading wallet beside
 * them. The active tab and the wallet's scroll position are props of the current page in the
 * navigator, not local state: a click or a scroll dispatches a change, and the new value comes
 * back as a prop. A feature flag decides whether the markets open with a selection or directly
 * with the hybrid exchange.
 */
import { type ComponentProps, useEffect } from 'react';
import { Unseen } from '~/components/atoms/Unseen';
import { connect } from '~/components/connect';
import { useDebounced } from '~/components/hooks/useDebounced';
import { Tabs } from '~/components/molecules/Tabs';
import { NotificationBannerContainer } from '~/components/organisms/NotificationBanner/NotificationBannerContainer';
import { MainPageTemplate } from '~/components/templates/MainPageTemplate';
import { replacePage, updateCurrentPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import type { RootState } from '~/store/reducer';
import { getFeatureFlag } from '~/store/remoteConfig/selectors';
import { isConfirmed } from '~/store/tradingWallets/selectors';
import { translate } from '~/translations';
import { TradingWalletContainer } from '../tradingWallet/TradingWalletContainer';
import { ExchangePage } from './ExchangePage';
import { ExchangeSelectionPage } from './ExchangeSelectionPage';

/** In milliseconds, after the last movement. */
const SCROLL_SAVE_DELAY = 200;

/**
 * The template's onScroll is left out because this one has another signature: it takes the name of
 * a page prop and a position, not an event.
 */
type ExchangeMainPageProps = PageProps<'EXCHANGE_MAIN'> &
  Omit<ComponentProps<typeof MainPageTemplate>, 'onScroll'> & {
    readonly isTradingWalletActive: boolean;
    readonly isSecurityDexEnabled?: boolean;
    readonly onTabClick: (text: string | undefined, index: number) => void;
    readonly onScroll?: (key: 'tradingWalletScrollTop', scrollTop: number) => void;
  };

/** The home of the exchange: its markets, and beside them the trading wallet. */
export function ExchangeMainPage({
  active = 0,
  tradingWalletScrollTop = 0,
  isSeen,
  isTradingWalletActive,
  isSecurityDexEnabled = false,
  onTabClick,
  onScroll,
  ...others
}: ExchangeMainPageProps) {
  // Scrolling fires many events, and each save updates the store, so only the last position is
  // written. A save still waiting when the tab changes has to be cancelled, or it would be written
  // to the page after the switch.
  const saveScroll = useDebounced(
    (top: number) => onScroll?.('tradingWalletScrollTop', top),
    SCROLL_SAVE_DELAY,
  );
  // Another tab forgets the position.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it counts for the tab that is left.
  useEffect(() => saveScroll.cancel, [active]);

  // Every index but 0 counts as the trading wallet.
  const isTrading = active !== 0;
  const tabs = [
    { text: translate('exchange_tabbar.markets') },
    { text: translate('exchange_tabbar.trading'), icon: isTradingWalletActive ? '' : 'lock' },
  ] as const;
  // The key changes with the tab, and only the trading wallet starts from a saved position. The
  // remaining props are spread last, so they win over those set before them.
  return (
    <MainPageTemplate
      data-hook="exchange-main-page"
      appBar={
        <>
          <Unseen as="h1">{translate('exchange_tabbar.exchange')}</Unseen>
          <Tabs variant="secondary" active={active} tabs={tabs} onTabClick={onTabClick} data-hook="tabs" />
        </>
      }
      contentKey={active}
      initialScrollTop={isTrading ? tradingWalletScrollTop : 0}
      onScroll={({ currentTarget }) => isTrading && saveScroll(currentTarget.scrollTop)}
      {...others}
    >
      {isTrading ? (
        <TradingWalletContainer notificationBanner={<NotificationBannerContainer />} />
      ) : isSecurityDexEnabled ? (
        <ExchangeSelectionPage />
      ) : (
        <ExchangePage type="hybrid" isSeen={isSeen} />
      )}
    </MainPageTemplate>
  );
}

export const ExchangeMainPageContainer = connect(
  (state: RootState) => ({
    isTradingWalletActive: isConfirmed(state),
    isSecurityDexEnabled: getFeatureFlag('isSecurityDexEnabled')(state),
  }),
  (dispatch, { isSeen }: PageProps<'EXCHANGE_MAIN'>) => ({
    // Replacing keeps tab changes from piling up in the history. The props are set anew, so isSeen
    // has to be passed along, while the saved scroll position is dropped.
    onTabClick: (_text: string | undefined, active: number) =>
      dispatch(replacePage({ name: 'EXCHANGE_MAIN', props: { active, isSeen } })),
    // The key becomes the name of the prop: a position of 340 is stored as tradingWalletScrollTop:
    // 340.
    onScroll: (key: 'tradingWalletScrollTop', scrollTop: number) =>
      dispatch(updateCurrentPage({ [key]: scrollTop })),
  }),
)(ExchangeMainPage);
