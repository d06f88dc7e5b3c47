import { call, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import type { FailedResponse } from '~/api/http';
import {
  type ListedOrder,
  orderList,
  cancelOrder as postCancellation,
  createOrder as postOrder,
} from '~/api/orders';
import { ETHEREUM } from '~/lib/asset';
import { toContractAddress } from '~/lib/etherNames';
import { messageOf } from '~/lib/namedError';
import { get } from '~/lib/path';
import { getAdapters } from '~/wallet/adapters';
import {
  CANCEL_REQUEST,
  createOrder as createOrderRecord,
  hashCancellation,
  hashOrder,
  toEcSignature,
} from '~/wallet/order';
import { getExchangeAddress } from '../remoteConfig/selectors';
import { outcomeOf } from '../shared/outcome';
import { tradingWalletAddress } from '../tradingWallets/selectors';
import { requirePassword } from '../vault/requirePassword';
import { requireAddress } from '../wallets/requireAddress';
import {
  type cancelOrderRequest,
  cancelOrderSuccess,
  type createOrderRequest,
  createOrderSuccess,
  GET_ORDER_LIST_SUCCESS,
  getOrderListRequest,
  getOrderListSuccess,
} from './actions';
import type { Order } from './markets';
import { getOrder } from './selectors';

/** Signs an order and places it. The exchange's refusal comes with its own message. */
export function* createOrder({ payload }: ReturnType<typeof createOrderRequest>) {
  const { password, offerAddress, offerValue, wantAddress, wantValue } = payload;
  yield* requirePassword(password);
  const exchangeAddress = yield* select(getExchangeAddress);
  if (!exchangeAddress) throw new Error('The exchange has no address.');
  // Without its address a token would count as Ether.
  if (!offerAddress || !wantAddress) throw new Error('An order names what is offered and what is wanted.');
  if (![offerValue, wantValue].every((value) => /^0*[1-9]\d*$/.test(value)))
    throw new Error('An order offers and wants at least one base unit.');

  const personalWalletAddress = yield* requireAddress(ETHEREUM);
  const order = createOrderRecord({
    exchangeAddress,
    personalWalletAddress,
    offerAddress: toContractAddress(offerAddress),
    offerValue,
    wantAddress: toContractAddress(wantAddress),
    wantValue,
  });
  const ecSignature = yield* sign(hashOrder(order), password, personalWalletAddress);
  const answer = yield* call(postOrder, { ...order, ecSignature });
  const id = get<string | undefined>(answer, 'result.id');
  // Without its id nobody knows whether the order stands, as if there were no answer.
  if (!id) throw undefined satisfies FailedResponse;
  return createOrderSuccess({ ...order, id });
}

/**
 * Whether an order may stand although placing it has failed: nothing answered, or a server that had broken down. What else
 * fails was refused, by the exchange or before it left.
 */
export const mayStand = (failure: unknown): boolean => !failure || get(failure, 'status', 0) >= 500;

export function* cancelOrder({ payload }: ReturnType<typeof cancelOrderRequest>) {
  const { orderId, password, personalWalletAddress } = payload;
  yield* requirePassword(password);
  try {
    const ecSignature = yield* sign(hashCancellation(orderId), password, personalWalletAddress);
    const cancellation = { id: orderId, confirmation: CANCEL_REQUEST, ecSignature };
    yield* race({
      isAnswered: call(postCancellation, cancellation),
      isSeen: call(waitUntilCancelled, orderId),
    });
  } catch (error) {
    // The answer may have been lost, and every further cancellation is refused.
    const { type } = yield* outcomeOf(getOrderListRequest());
    if (type !== GET_ORDER_LIST_SUCCESS || !(yield* select(isCancelled(orderId)))) throw messageOf(error);
  }
  return cancelOrderSuccess(orderId);
}

/** Each block brings the orders anew, which may tell of it long before a slow answer. */
function* waitUntilCancelled(orderId: string): SagaGenerator<void> {
  do yield* take(GET_ORDER_LIST_SUCCESS);
  while (!(yield* select(isCancelled(orderId))));
}

const isCancelled = (orderId: string) => (state: Parameters<ReturnType<typeof getOrder>>[0]) => {
  const order = getOrder(orderId)(state);
  return !order || order.status === 'cancelled';
};

function* sign(hash: Uint8Array, password: string, address: string) {
  return toEcSignature(yield* call(getAdapters(ETHEREUM).signMessage, hash, password, address));
}

/** Reads the user's orders. Of the cancelled ones only those remain of which something came. */
export function* fetchOrderList(): SagaGenerator<ReturnType<typeof getOrderListSuccess>> {
  const tradingWallet = yield* select(tradingWalletAddress);
  if (!tradingWallet) return getOrderListSuccess([]);
  try {
    const orders = yield* call(orderList, tradingWallet);
    if (!orders) throw new Error('The exchange tells of no orders.');
    return getOrderListSuccess(orders.filter(isOfUse).map(toOrder));
  } catch (error) {
    throw messageOf(error);
  }
}

const isOfUse = ({ status, amountLocked, wantTokenAmountExpectedToBeFilled }: ListedOrder): boolean =>
  status !== 'cancelled' || amountLocked !== '0' || wantTokenAmountExpectedToBeFilled !== '0';

const toOrder = (order: ListedOrder): Order => ({
  id: order.id,
  added: order.added,
  orderType: order.type === 'buy' ? 'BUY' : 'SELL',
  offerTokenAddress: order.offerTokenAddress,
  offerTokenAmount: order.offerTokenAmount,
  wantTokenAddress: order.wantTokenAddress,
  wantTokenAmount: order.wantTokenAmount,
  wantTokenAmountFilled: order.wantTokenAmountFilled,
  amountFilled: order.amountFilled,
  amountLocked: order.amountLocked,
  ethTokenRatio: order.ethTokenRatio,
  status: order.status,
  wantTokenAmountExpectedToBeFilled: order.wantTokenAmountExpectedToBeFilled,
});
