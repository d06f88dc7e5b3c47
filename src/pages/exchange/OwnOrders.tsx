/*
 * Binds the list of orders to the store for one pair. The outer function over the state builds the
 * selectors and takes the wallet address, and the inner one it returns runs those selectors
 * against each state it is given, so memoized rows outlive a single read. The last function merges
 * both halves: it keeps the address back from the list and puts it into the cancelling call, so
 * the list supplies only an order id and a password.
 */
import { createSelector } from 'reselect';
import { connect } from '~/components/connect';
import { ETHEREUM } from '~/lib/asset';
import { getActiveOrdersByPair, getFilledOrdersByPair } from '~/store/exchange/selectors';
import { pushPage } from '~/store/navigator/actions';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { getAddress } from '~/store/wallets/selectors';
import { cancelOrder } from './cancelOrder';
import { OrdersList } from './OrdersList';
import { formatOrderRow } from './orderView';
import type { OpenedPair } from './useOpenedPair';

type OwnOrdersProps = {
  readonly pair: OpenedPair;
  readonly onCancellingOrder: (isCancelling: boolean) => void;
};

/** The user's orders in a pair. */
export const OwnOrders = connect(
  (initial: RootState, { pair: { base, quote } }: OwnOrdersProps) => {
    // The rows are formatted again only when the selected orders change; any other change of the
    // state gives back the same array.
    const rowsOf = (getOrders: ReturnType<typeof getActiveOrdersByPair>) =>
      createSelector([getOrders], (orders) => orders.map((order) => formatOrderRow(order, base, quote)));
    const getActive = rowsOf(getActiveOrdersByPair(base.address, quote.address));
    const getFilled = rowsOf(getFilledOrdersByPair(base.address, quote.address));
    const personalWalletAddress = getAddress(ETHEREUM)(initial) ?? '';
    return (state: RootState) => ({
      activeOrders: getActive(state),
      filledOrders: getFilled(state),
      personalWalletAddress,
    });
  },
  (dispatch: Dispatch, { pair: { base, quote } }: OwnOrdersProps) => ({
    goToOrderDetail: (orderId: string) =>
      dispatch(
        pushPage({ name: 'ORDER_DETAIL_PAGE', props: { orderId, baseId: base.id, quoteId: quote.id } }),
      ),
    cancel: (orderId: string, password: string, personalWalletAddress: string) =>
      cancelOrder(dispatch, { orderId, password, personalWalletAddress }),
  }),
  ({ personalWalletAddress, ...orders }, { goToOrderDetail, cancel }, { onCancellingOrder }) => ({
    ...orders,
    goToOrderDetail,
    onCancellingOrder,
    // The list gets no result to wait for, as void drops it.
    onCancelOrder: (orderId: string, password: string) =>
      void cancel(orderId, password, personalWalletAddress),
  }),
)(OrdersList);
