import { toPretty } from '~/lib/amount';
import { BigNumber } from '~/lib/bigNumber';
import type { Order } from '~/store/exchange/markets';

type Side = { readonly symbol: string; readonly decimals: number };

/** How much of an order has been matched, in whole percent. */
export function orderFillPercentage(order: Order): number {
  const { total, filled } = baseSideOf(order);
  const part = new BigNumber(filled);
  return part.isZero() ? 0 : part.times(100).div(total).integerValue(BigNumber.ROUND_HALF_UP).toNumber();
}

/** What is bought or sold, in base units. */
export const baseSideOf = (order: Order) =>
  order.orderType === 'BUY'
    ? { total: order.wantTokenAmount, filled: order.wantTokenAmountExpectedToBeFilled }
    : { total: order.offerTokenAmount, filled: order.amountLocked };

/** An order as its own page shows it: nothing is rounded up. */
export function formatOrder(order: Order, base: Side, quote: Side, precision: number) {
  const { total, filled } = baseSideOf(order);
  const quoteSide = order.orderType === 'BUY' ? order.offerTokenAmount : order.wantTokenAmount;
  return {
    id: order.id,
    orderType: order.orderType,
    baseAmount: toPretty(total, base.decimals),
    filledAmount: toPretty(filled, base.decimals),
    quoteAmount: toPretty(quoteSide, quote.decimals),
    baseSymbol: base.symbol,
    quoteSymbol: quote.symbol,
    price: toPretty(order.ethTokenRatio, 0, precision),
    creationDate: formatCreation(order.added),
    isActive: order.status === 'active' || order.status === 'pending',
    isUnfillable: order.status === 'unfillable',
    percentage: orderFillPercentage(order),
  };
}
export type ShownOrder = ReturnType<typeof formatOrder>;

/** In the device's time zone, as "1/1/2020 0:00:00". */
function formatCreation(unixSeconds: number): string {
  const date = new Date(unixSeconds * 1000);
  const [minutes, seconds] = [date.getMinutes(), date.getSeconds()].map((part) =>
    String(part).padStart(2, '0'),
  );
  return `${date.getDate()}/${date.getMonth() + 1}/${date.getFullYear()} ${date.getHours()}:${minutes}:${seconds}`;
}
