import BigNumber from 'bignumber.js';
import type { Market } from './markets';
import type { PlacedOrder } from './orders';

/** Price levels that the exchange offers by itself, on each side. */
const LEVELS = 12;

export type Trade = {
  readonly id: string;
  readonly price: string;
  readonly size: string;
  readonly lastUpdatedAt: string;
};

/**
 * The order book: what others offer around the price, and the user's own orders among it. The totals grow away from the
 * middle, the best prices stand next to it.
 */
export function readBook(market: Market, orders: readonly PlacedOrder[], precision: number) {
  const { base, price, hasNoAsks = false } = market;
  // With all its digits, zeros too: the users look for their own prices by their texts.
  const toText = (value: number) => {
    const rounded = new BigNumber(value.toPrecision(precision));
    return rounded.toFixed(Math.max(precision - 1 - (rounded.e ?? 0), 0));
  };

  function rowsOf(type: 'buy' | 'sell') {
    const volumes = new Map<string, BigNumber>();
    const add = (level: string, volume: BigNumber) =>
      volumes.set(level, volume.plus(volumes.get(level) ?? 0));
    const away = type === 'buy' ? -1 : 1;
    for (let level = 1; level <= LEVELS; level += 1) {
      if (type === 'sell' && hasNoAsks) break;
      // The further away, the more is offered; a token without decimals is offered in whole ones.
      const size = new BigNumber(level * 37).times(10).div(Math.max(price, 1)).precision(3);
      const volume = size.shiftedBy(base.decimals).integerValue(BigNumber.ROUND_CEIL);
      add(toText(price * (1 + away * level * 0.01)), volume);
    }
    for (const order of orders)
      if (order.market === market && order.type === type && order.status === 'active')
        add(toText(Number(order.price)), order.size.minus(order.matchedSize));
    let total = new BigNumber(0);
    return [...volumes]
      .sort(([one], [other]) => away * (Number(one) - Number(other)))
      .map(([level, volume]) => {
        total = total.plus(volume);
        return { price: level, volume: volume.toFixed(), total: total.toFixed() };
      });
  }

  return {
    buy: { results: rowsOf('buy'), meta: { precision } },
    sell: { results: rowsOf('sell').reverse() },
  };
}
