/*
 * Shows one order with a button to cancel it, which must be confirmed with the password. The
 * container reads the order and its pair from the store, formats them and supplies the callbacks;
 * the page itself holds nothing but whether the password sheet is open. The password travels from
 * the sheet through onCancelOrder to cancelOrder and is not kept in state here.
 */
import { useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { Button } from '~/components/atoms/Button';
import { AppBar } from '~/components/molecules/AppBar';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { ETHEREUM } from '~/lib/asset';
import type { ApplicationStore } from '~/store/configure';
import { getOrder } from '~/store/exchange/selectors';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { getAddress } from '~/store/wallets/selectors';
import { translate } from '~/translations';
import { cancelOrder } from './cancelOrder';
import { OrderDetail } from './OrderDetail';
import { formatOrder, type ShownOrder } from './orderView';
import { useOpenedPair } from './useOpenedPair';

type OrderDetailPageProps = {
  /** Absent once the exchange tells of it no more. */
  readonly order?: ShownOrder;
  readonly onBackClick: () => void;
  readonly onCancelOrder: (password: string) => void;
};

/** One of the user's orders, as it is being filled. */
export function OrderDetailPage({ order, onBackClick, onCancelOrder }: OrderDetailPageProps) {
  // It is reset during rendering, not in an effect: React then discards that output and renders
  // again at once, so the sheet does not appear for an order that can no longer be cancelled.
  const [confirming, setConfirming] = useState(false);
  // An order can be listed as active when nothing is left to cancel. With "10" filled of "10"
  // there is no button; with "9.5" of "10" there is. A missing order is not cancellable either.
  const isCancellable = order?.isActive === true && order.filledAmount !== order.baseAmount;
  // The exchange may list it as active once more before it forgets it: nobody is asked again.
  if (confirming && !isCancellable) setConfirming(false);
  // Unlocking does not itself clear the flag. The sheet goes when it calls onClose or when the
  // order stops being cancellable.
  return (
    <FlexTemplate
      appBar={
        <AppBar
          variant="secondary"
          leftIcons={[{ icon: 'chevron_left', onClick: onBackClick }]}
          title={translate(titleOf(order))}
        />
      }
      callToAction={
        isCancellable && (
          <Button block variant="danger" onClick={() => setConfirming(true)}>
            {translate('exchange.cancel_order.button_text')}
          </Button>
        )
      }
      hasSheetOpen={confirming}
    >
      <OrderDetail order={order} flex="1 0 auto" />
      {confirming && (
        <UnlockSheetContainer
          show
          title={translate('exchange.cancel_order.title')}
          actionText={translate('exchange.cancel_order.action_text')}
          buttonText={translate('exchange.cancel_order.button_text')}
          buttonVariant="danger"
          onClose={() => setConfirming(false)}
          onUnlock={onCancelOrder}
        />
      )}
    </FlexTemplate>
  );
}

function titleOf(order: ShownOrder | undefined) {
  if (!order) return 'exchange.orders.details';
  return order.orderType === 'BUY' ? 'exchange.order_details.buy_order' : 'exchange.order_details.sell_order';
}

export function OrderDetailPageContainer({ orderId, baseId, quoteId }: PageProps<'ORDER_DETAIL_PAGE'>) {
  const { dispatch, getState } = useStore() as ApplicationStore;
  const pair = useOpenedPair(baseId, quoteId);
  // The order may vanish from the store while the page is open. Without it or without its pair,
  // the page gets undefined and falls back to a neutral title, an empty body and no button.
  const order = useSelector(getOrder(orderId));
  return (
    <OrderDetailPage
      order={order && pair && formatOrder(order, pair.base, pair.quote)}
      onBackClick={() => dispatch(popPage())}
      onCancelOrder={(password) => {
        // Read when the user unlocks, not when the page renders, so the address is that of the
        // wallet at that moment.
        const personalWalletAddress = getAddress(ETHEREUM)(getState()) ?? '';
        cancelOrder(dispatch, { orderId, password, personalWalletAddress, leavesPage: true });
      }}
    />
  );
}
