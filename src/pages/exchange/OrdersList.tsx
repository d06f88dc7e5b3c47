/*
 * Lists active and finished orders in two sections and asks for the password before one is
 * cancelled. The id of the chosen order is the state behind the sheet, which is open only while
 * that id is among the active orders. The parent hears when the question begins and ends, and gets
 * the id with the password once the user unlocks.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Body } from '~/components/atoms/Body';
import { Flex } from '~/components/atoms/Flex';
import { Heading } from '~/components/atoms/Heading';
import { useStill } from '~/components/hooks/useStill';
import { clearOfSafeArea } from '~/components/mixins';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { translate } from '~/translations';
import { CancellableOrderRow, OrderRow } from './OrderRow';
import type { OrderRow as OrderRecord } from './orderView';

const Scroller = styled(Flex)`
  min-height: 0;
  overflow: hidden auto;
  ${clearOfSafeArea('78px')}
`;

const Empty = styled(Flex)`
  padding: 0 24px;
  background-color: ${colors.ink100};
  text-align: center;
`;

type OrdersListProps = {
  readonly activeOrders?: readonly OrderRecord[];
  readonly filledOrders?: readonly OrderRecord[];
  readonly goToOrderDetail: (orderId: string) => void;
  readonly onCancelOrder: (orderId: string, password: string) => void;
  /** Whether the user is being asked for the password. */
  readonly onCancellingOrder: (isCancelling: boolean) => void;
};

/** The user's orders: those that can still be cancelled, and below them what the others have come to. */
export function OrdersList({
  activeOrders = [],
  filledOrders = [],
  goToOrderDetail,
  onCancelOrder,
  onCancellingOrder,
}: OrdersListProps) {
  // The rows come from what useStill returns, but the sheet below is decided by the props
  // themselves, so it follows the latest list even if the rows on screen differ from it.
  const shown = useStill({ activeOrders, filledOrders });
  // Holds the id of the order to cancel, empty for none. With "a" chosen and "a" and "b" active
  // the sheet is open; once the list is just "b" it closes and the effect clears the id.
  const [cancelled, setCancelled] = useState('');
  // An order that is active no more takes its sheet with it.
  const isCancelling = activeOrders.some(({ id }) => id === cancelled);
  // Calls the newest callback without making it a dependency. As a dependency, a callback created
  // anew at each render would rerun the effect and report false and true again each time.
  const tell = useEffectEvent(onCancellingOrder);
  useEffect(() => {
    // The exchange may list an order as active once more before it forgets it: nobody is asked again.
    if (!isCancelling) return setCancelled('');
    tell(true);
    // The cleanup also runs on unmount, so a parent that was told true hears false even when the
    // list disappears with its sheet open.
    return () => tell(false);
  }, [isCancelling]);

  // This return must stay below the hooks, which have to run on an empty list too.
  if (shown.activeOrders.length + shown.filledOrders.length === 0)
    return (
      <Empty flex="1 1 0" alignItems="center" justifyContent="center">
        <Heading level={5}>{translate('exchange.orderbook.empty_orders.line1')}</Heading>
        <Body level={2}>{translate('exchange.orderbook.empty_orders.line2')}</Body>
      </Empty>
    );
  // The sheet stands beside the scroller, not in it, so it does not move with the rows. It stays
  // mounted and is switched by show.
  return (
    <>
      <Scroller flex="1 1 0">
        {shown.activeOrders.length > 0 && (
          <Section title={translate('exchange.orders.active')}>
            {shown.activeOrders.map((order) => (
              <CancellableOrderRow
                key={order.id}
                order={order}
                onClick={() => goToOrderDetail(order.id)}
                onCancelClick={() => setCancelled(order.id)}
              />
            ))}
            <Flex flex="none" style={{ height: 24 }} />
          </Section>
        )}
        {shown.filledOrders.length > 0 && (
          <Section title={translate('exchange.orders.completed')}>
            {shown.filledOrders.map((order) => (
              <OrderRow key={order.id} filled order={order} onClick={() => goToOrderDetail(order.id)} />
            ))}
          </Section>
        )}
      </Scroller>
      <UnlockSheetContainer
        show={isCancelling}
        title={translate('exchange.cancel_order.title')}
        actionText={translate('exchange.cancel_order.action_text')}
        buttonText={translate('exchange.cancel_order.button_text')}
        buttonVariant="danger"
        onClose={() => setCancelled('')}
        onUnlock={(password) => onCancelOrder(cancelled, password)}
      />
    </>
  );
}

/**
 * Sections do not shrink, so a long list overflows and scrolls instead of being squeezed into the
 * screen.
 */
const Section = ({ title, children }: { readonly title: string; readonly children: ReactNode }) => (
  <Flex flex="none">
    <Body level={2} color="ink500" fontWeight="weightLight" style={{ marginLeft: 12 }}>
      {title}
    </Body>
    {children}
  </Flex>
);
