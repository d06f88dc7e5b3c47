import { BigNumber } from '~/lib/bigNumber';
import { formatListedAmount, formatOrderAmount, formatOrderPrice } from '~/lib/marketFormats';
import type { Order } from '~/store/exchange/markets';

type Side = { readonly symbol: string; readonly decimals: number };

/** How much of an order has been matched, in percent. */
export function orderFillPercentage(order: Order): number {
  const { total, filled } = baseSideOf(order);
  const part = new BigNumber(filled);
  return part.isZero() ? 0 : part.times(100).div(total).toNumber();
}

/** What is bought or sold, in base units. */
const baseSideOf = (order: Order) =>
  order.orderType === 'BUY'
    ? { total: order.wantTokenAmount, filled: order.wantTokenAmountExpectedToBeFilled }
    : { total: order.offerTokenAmount, filled: order.amountLocked };

/**
 * The price that the user has entered for a sale: it was signed a ten-millionth lower, and would be cut to the next digit
 * below.
 */
const enteredPriceOf = ({ orderType, ethTokenRatio }: Order): string =>
  orderType === 'SELL' ? new BigNumber(ethTokenRatio).times('1.0000002').toFixed() : ethTokenRatio;

/** However few digits the book has, its owner wants to see the price that they have entered. */
const PRICE_DIGITS = 6;
const formatEnteredPrice = (order: Order): string => formatOrderPrice(enteredPriceOf(order), PRICE_DIGITS);

/** An order as its own page shows it: nothing is rounded up. */
export function formatOrder(order: Order, base: Side, quote: Side) {
  const { total, filled } = baseSideOf(order);
  const quoteSide = order.orderType === 'BUY' ? order.offerTokenAmount : order.wantTokenAmount;
  return {
    id: order.id,
    orderType: order.orderType,
    baseAmount: formatOrderAmount(total, base.decimals),
    filledAmount: formatOrderAmount(filled, base.decimals),
    quoteAmount: formatOrderAmount(quoteSide, quote.decimals),
    baseSymbol: base.symbol,
    quoteSymbol: quote.symbol,
    price: formatEnteredPrice(order),
    creationDate: formatCreation(order.added),
    isActive: order.status === 'active' || order.status === 'pending',
    isUnfillable: order.status === 'unfillable',
    percentage: Math.round(orderFillPercentage(order)),
  };
}
export type ShownOrder = ReturnType<typeof formatOrder>;

/** An order as a line of a list. */
export function formatOrderRow(order: Order, base: Side, quote: Side) {
  const { total, filled } = baseSideOf(order);
  return {
    id: order.id,
    type: order.orderType,
    amountText: formatListedAmount(total, base.decimals),
    filledText: formatListedAmount(filled, base.decimals),
    baseSymbol: base.symbol,
    quoteSymbol: quote.symbol,
    priceText: formatEnteredPrice(order),
    percentage: orderFillPercentage(order),
  };
}
export type OrderRow = ReturnType<typeof formatOrderRow>;

/** In the device's time zone, as "1/1/2020 0:00:00". */
function formatCreation(unixSeconds: number): string {
  const date = new Date(unixSeconds * 1000);
  const [minutes, seconds] = [date.getMinutes(), date.getSeconds()].map((part) =>
    String(part).padStart(2, '0'),
  );
  return `${date.getDate()}/${date.getMonth() + 1}/${date.getFullYear()} ${date.getHours()}:${minutes}:${seconds}`;
}
