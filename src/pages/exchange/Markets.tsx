/*
 * Shows one market's pairs below a search bar and a banner. The content is built once and placed
 * in one of two layouts: with isSecurityDexEnabled, a page with an app bar that scrolls away
 * during a search; without it, the bare content, wrapped in a template only for a page of its own.
 * The search text comes from the parent, while focus and the requested scroll position are local.
 * Content puts an empty state in place of everything when the exchange cannot be used.
 */
import { memo, type ReactNode, useState } from 'react';
import { Unseen } from '~/components/atoms/Unseen';
import { AppBar } from '~/components/molecules/AppBar';
import { EmptyState } from '~/components/molecules/EmptyState';
import { LaxContainer } from '~/components/molecules/LaxContainer';
import { MainPageTemplate } from '~/components/templates/MainPageTemplate';
import type { PairsFilter } from '~/store/exchange/filters';
import type { MarketType } from '~/store/exchange/markets';
import { translate } from '~/translations';
import { ExchangeBanner } from './ExchangeBanner';
import { FilterSearchBar } from './FilterSearchBar';
import { TYPES } from './marketTypes';
import { PairsList } from './PairsList';

/** In pixels: what the search moves out of the way. */
const APP_BAR_HEIGHT = 56;

export type MarketsProps = {
  readonly type: MarketType;
  readonly isAppOffline: boolean;
  readonly isExchangeEnabled: boolean;
  readonly isExchangeUnreachable: boolean;
  readonly showGetQir: boolean;
  readonly showTradingWalletBanner: boolean;
  readonly isSecurityDexEnabled: boolean;
  /** A page of its own, and not a tab of another. */
  readonly isOwnPage?: boolean;
  readonly lastScrollTop?: number;
  /**
   * Empty means that no search is on, which also decides whether the page scrolls back when the
   * field loses focus.
   */
  readonly searchText: string;
  readonly activeFilter: PairsFilter;
  readonly pairsFilters: readonly PairsFilter[];
  readonly setSearchText: (text: string) => void;
  readonly setPairsFilter: (filter: PairsFilter) => void;
  readonly onGetQirClick: () => void;
  readonly onInfoClick: () => void;
  readonly onTradingWalletBannerClick: () => void;
  readonly onBack: () => void;
};

/** The pairs of one market, under a search field and one banner. */
export const Markets = memo(
  ({
    type,
    isSecurityDexEnabled,
    isOwnPage = false,
    lastScrollTop = 0,
    searchText,
    setSearchText,
    onBack,
    ...others
  }: MarketsProps) => {
    // Works together with the text: after the field is left with 'ab' in it, the bar still counts
    // as focused and offers to be emptied.
    const [isFocused, setIsFocused] = useState(false);
    // The position the template is asked to take, not a record of where the user has scrolled. It
    // changes on focus, blur and clearing only.
    const [scrollTop, setScrollTop] = useState(lastScrollTop);
    const { header } = TYPES[type];

    // The sticky bar repeats the header picture, shifted up by the 56 pixels that the app bar
    // covers, to continue it below the bar.
    const content = (
      <Content
        {...others}
        type={type}
        searchBar={
          <FilterSearchBar
            searchText={searchText}
            searchFocused={searchText !== '' || isFocused}
            filters={others.pairsFilters}
            activeFilter={others.activeFilter}
            onSearchChange={setSearchText}
            onSearchFocus={() => {
              // The other layout has no app bar to move away, so there the text alone decides what
              // the field offers.
              if (!isSecurityDexEnabled) return;
              // Scrolling by exactly the height of the app bar leaves the sticky search bar at the
              // top.
              setScrollTop(APP_BAR_HEIGHT);
              setIsFocused(true);
            }}
            onSearchBlur={() => {
              setIsFocused(false);
              // With a text still entered the position stays, so the results remain in view under
              // the field.
              if (searchText === '') setScrollTop(0);
            }}
            onCloseClick={() => {
              // Clearing must reset the scroll itself. If the tap takes the focus from the field,
              // the blur handler still sees the old text and leaves the position alone.
              setSearchText('');
              setScrollTop(0);
              setIsFocused(false);
            }}
            onFilterClick={others.setPairsFilter}
            {...(isSecurityDexEnabled && {
              style: {
                position: 'sticky',
                top: 0,
                backgroundImage: header,
                backgroundSize: 'cover',
                backgroundPositionY: -APP_BAR_HEIGHT,
              },
            })}
          />
        }
      />
    );
    // A tab gets the content alone, since the page around it brings the template. A page of its
    // own also gets a heading that is not visible.
    if (!isSecurityDexEnabled)
      return isOwnPage ? (
        <MainPageTemplate>
          <Unseen as="h1">{translate('exchange_tabbar.exchange')}</Unseen>
          {content}
        </MainPageTemplate>
      ) : (
        content
      );
    return (
      <MainPageTemplate navBar={null} initialScrollTop={lastScrollTop} scrollTop={scrollTop}>
        <AppBar
          variant="transparentOnDark"
          leftIcons={[{ icon: 'chevron_left', iconColor: 'white', onClick: onBack }]}
          style={{ backgroundImage: header, backgroundSize: 'cover' }}
        >
          <LaxContainer data-scroll-opacity="0 1, 23 0 | loop=200" data-scroll-scale="0 1, 23 0 | loop=200">
            {translate(`exchange.selection.${type}.title`)}
          </LaxContainer>
        </AppBar>
        {content}
      </MainPageTemplate>
    );
  },
);

type ContentProps = Omit<
  MarketsProps,
  'isSecurityDexEnabled' | 'searchText' | 'setSearchText' | 'onBack' | 'isOwnPage' | 'lastScrollTop'
> & { readonly searchBar: ReactNode };

function Content({ type, searchBar, isExchangeEnabled, isExchangeUnreachable, ...banner }: ContentProps) {
  // Returns before the search bar too, so nothing can be searched or filtered in this state.
  if (isExchangeUnreachable || !isExchangeEnabled) {
    // If the exchange is both unreachable and disabled, the texts for unreachable win.
    const texts = isExchangeUnreachable ? 'exchange.unreachable' : 'exchange.disabled';
    return <EmptyState title={translate(`${texts}.title`)} body={translate(`${texts}.body`)} />;
  }
  return (
    <>
      {searchBar}
      <ExchangeBanner {...banner} />
      <PairsList type={type} />
    </>
  );
}
