import { useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { ETHEREUM } from '~/lib/asset';
import { getAssetById } from '~/store/assets/selectors';
import { cancelOrderRequest } from '~/store/exchange/actions';
import { getOrder, getOrderbookPrecision, getPairByAddresses } from '~/store/exchange/selectors';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { addSnackbar, showDialog } from '~/store/notifications/actions';
import { underLoader } from '~/store/notifications/outcomes';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { getAddress } from '~/store/wallets/selectors';
import { translate } from '~/translations';
import { OrderDetail } from './OrderDetail';
import { formatOrder, type ShownOrder } from './orderView';

type OrderDetailPageProps = {
  /** Absent once the exchange tells of it no more. */
  readonly order?: ShownOrder;
  readonly onBackClick: () => void;
  readonly onCancelOrder: (password: string) => void;
};

/** One of the user's orders, as it is being filled. */
export function OrderDetailPage({ order, onBackClick, onCancelOrder }: OrderDetailPageProps) {
  const [confirming, setConfirming] = useState(false);
  const isCancellable = order?.isActive && order.filledAmount !== order.baseAmount;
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

export const OrderDetailPageContainer = connect(
  (state: RootState, { orderId, baseId, quoteId }: PageProps<'ORDER_DETAIL_PAGE'>) => ({
    order: readOrder(state, orderId, baseId, quoteId),
    personalWalletAddress: getAddress(ETHEREUM)(state) ?? '',
  }),
  (dispatch: Dispatch) => ({
    onBackClick: () => dispatch(popPage()),
    cancel: (orderId: string, password: string, address: string) =>
      cancelOrder(dispatch, orderId, password, address),
  }),
  ({ order, personalWalletAddress }, { onBackClick, cancel }, { orderId }) => ({
    order,
    onBackClick,
    onCancelOrder: (password: string) => cancel(orderId, password, personalWalletAddress),
  }),
)(OrderDetailPage);

function readOrder(
  state: RootState,
  orderId: string,
  baseId: string,
  quoteId: string,
): ShownOrder | undefined {
  const order = getOrder(orderId)(state);
  const [base, quote] = [baseId, quoteId].map((id) => getAssetById(id)(state));
  if (!order || !base?.isAsset || !quote?.isAsset) return undefined;
  const pair = getPairByAddresses(base.address, quote.address)(state);
  const precision = getOrderbookPrecision(pair?.base.symbol ?? '', pair?.quote.symbol ?? '')(state);
  return formatOrder(order, base, quote, precision);
}

async function cancelOrder(
  dispatch: Dispatch,
  orderId: string,
  password: string,
  address: string,
): Promise<void> {
  try {
    await underLoader(dispatch, async () => {
      await dispatch(cancelOrderRequest(orderId, password, address));
      dispatch(popPage());
    });
    dispatch(addSnackbar(translate('exchange.cancel_order.snackbar_text')));
  } catch {
    dispatch(
      showDialog({
        variant: 'danger',
        title: translate('exchange.cancel_order.error_title'),
        text: translate('exchange.cancel_order.error_message'),
        primaryButton: { text: translate('shared.ok') },
      }),
    );
  }
}
