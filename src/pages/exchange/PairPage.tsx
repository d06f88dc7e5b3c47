/*
 * Lays out the page of one pair: a bar with its name, three tabs, the list of the open tab, and a
 * footer with the buttons to buy and sell. The parent holds the open tab and acts on presses
 * through the callbacks, while the page keeps only passing state: whether the book scrolls, an
 * order is being cancelled or the password sheet is open. Until the pair is known, bar, tabs and
 * footer are drawn without a list.
 */
import { useEffect, useRef, useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { AppBar } from '~/components/molecules/AppBar';
import { Tabs } from '~/components/molecules/Tabs';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { styled } from '~/components/styled';
import { PageTemplate } from '~/components/templates/PageTemplate';
import { colors } from '~/components/theme/colors';
import { lookUp } from '~/lib/ownKey';
import { translate } from '~/translations';
import { UnreachableBanner } from './ExchangeBanner';
import { toMarkedSymbol } from './markedSymbol';
import { TYPES } from './marketTypes';
import { OrderBook } from './OrderBook';
import { OwnOrders } from './OwnOrders';
import { PairFooter } from './PairFooter';
import { Trades } from './Trades';
import type { OpenedPair } from './useOpenedPair';

/** In milliseconds after the last movement. */
const SCROLL_PAUSE = 250;

/**
 * The footer is placed against this box, and is cut off by it once it has slid below the edge.
 * Without the zero minimum, a long list would stretch the box instead of scrolling inside it.
 */
const Content = styled(Flex)`
  position: relative;
  min-height: 0;
  overflow: hidden;
  background-color: ${colors.white};
`;

export type PairPageProps = {
  /** 0 the order book, 1 the trades, 2 the user's orders. */
  readonly active?: number;
  /** Missing until the exchange has told of it. */
  readonly pair?: OpenedPair;
  readonly activeOrdersCount?: number;
  /** May sell when others cannot, and shows by the password who they are. */
  readonly isPairOwner?: boolean;
  readonly offline?: boolean;
  readonly onTabClick: (active: number) => void;
  readonly onBackClick: () => void;
  readonly onInfo: () => void;
  readonly onBuyClick: () => void;
  /**
   * Not called for the owner of the pair, whose press opens the password sheet and goes on through
   * onUnlock.
   */
  readonly onSellClick: () => void;
  /**
   * For presses while the button is disabled, which it is in a presale for everyone but the owner.
   */
  readonly onDisabledSellClick: () => void;
  readonly onUnlock: (password: string) => void;
};

/** What is offered and traded in a pair, and the way to an order. */
export function PairPage({
  active = 0,
  pair,
  activeOrdersCount = 0,
  isPairOwner = false,
  offline = false,
  onTabClick,
  onBackClick,
  onInfo,
  onBuyClick,
  onSellClick,
  onDisabledSellClick,
  onUnlock,
}: PairPageProps) {
  const [isPasswordSheetVisible, setIsPasswordSheetVisible] = useState(false);
  const [isCancelling, setIsCancelling] = useState(false);
  const { isScrolling, onScroll } = useScrolling();
  // The order book gets the same flag as the footer, so both change together. Cancelling is
  // reported by OwnOrders through onCancellingOrder.
  const hideBars = isScrolling || isCancelling;
  // Where this is empty, the bar falls back to its secondary variant and has no picture behind it.
  const header = lookUp(TYPES, pair?.listing.family)?.header;
  // Three active orders give "(3)". With none the text is empty, and the trim at the tab removes a
  // space that would be left at the end.
  const orders = activeOrdersCount > 0 ? `(${activeOrdersCount})` : '';
  return (
    <PageTemplate
      withFlex
      appBar={
        <>
          <AppBar
            variant={header ? 'transparentOnDark' : 'secondary'}
            style={{ backgroundImage: header, backgroundSize: 'cover' }}
            leftIcons={[{ icon: 'chevron_left', iconColor: 'white', onClick: onBackClick }]}
            rightIcons={[{ icon: 'info', iconColor: 'white', onClick: onInfo }]}
            title={pair && [pair.base, pair.quote].map(toMarkedSymbol).join(' / ')}
          />
          <Tabs
            active={active}
            fontSize="sizeBody2"
            tabs={[
              { text: translate('exchange.orderbook.orderbook') },
              { text: translate('exchange.trades.trades') },
              // With a text, the tab would be another one after each order.
              { children: translate('exchange.orderbook.your_orders', { orders }).trim() },
            ]}
            onTabClick={(_text, index) => onTabClick(index)}
          />
        </>
      }
    >
      <Content flex="1 1 0">
        {offline && <UnreachableBanner />}
        {pair && active === 0 && <OrderBook pair={pair} hideBars={hideBars} onScroll={onScroll} />}
        {pair && active === 1 && <Trades pair={pair} />}
        {pair && active === 2 && <OwnOrders pair={pair} onCancellingOrder={setIsCancelling} />}
        <PairFooter direction="row" isHidden={hideBars}>
          <Button block data-hook="exchange-buy-button" onClick={onBuyClick}>
            {translate('exchange.shared.buy')}
          </Button>
          <Button
            block
            variant="danger"
            data-hook="exchange-sell-button"
            disabled={!isPairOwner && pair?.listing.isInPresale}
            onClick={isPairOwner ? () => setIsPasswordSheetVisible(true) : onSellClick}
            onDisabledClick={onDisabledSellClick}
          >
            {translate('exchange.shared.sell')}
          </Button>
        </PairFooter>
      </Content>
      {isPairOwner && (
        <UnlockSheetContainer
          show={isPasswordSheetVisible}
          title="Insert your password"
          buttonText="Proceed"
          onClose={() => setIsPasswordSheetVisible(false)}
          onUnlock={onUnlock}
        />
      )}
    </PageTemplate>
  );
}

/** Whether something moves under the user's finger, until it has rested for a moment. */
function useScrolling() {
  const [isScrolling, setIsScrolling] = useState(false);
  // Kept in a ref, as the timer must outlast renders and a new one is no reason to draw again.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A timer still running when the page goes away would otherwise set the state of a component
  // that is gone.
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    isScrolling,
    // Each movement puts the end off. With calls at 0 and 200 ms the first timer is cleared, and
    // the flag falls at 450 ms, not at 250.
    onScroll() {
      setIsScrolling(true);
      clearTimeout(timer.current);
      timer.current = setTimeout(() => setIsScrolling(false), SCROLL_PAUSE);
    },
  };
}
