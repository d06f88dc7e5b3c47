import type { OrderbookRow } from '~/api/exchange';
import { formatBookAmount, formatOrderPrice, toBookPrice } from '~/lib/marketFormats';
import type { Order, OrderType } from '~/store/exchange/markets';

type BookOptions = {
  readonly side: OrderType;
  /** In base units of the base asset. */
  readonly decimals: number;
  readonly precision: number;
  /** The user's own that are still open. */
  readonly ownOrders: readonly Pick<Order, 'orderType' | 'ethTokenRatio'>[];
};

/** One side of the order book: its offers, and what only the whole side tells of them. */
export function readBook(
  rows: readonly OrderbookRow[],
  { side, decimals, precision, ownOrders }: BookOptions,
) {
  // The exchange adds its totals up from the middle outwards.
  const farthest = side === 'BUY' ? rows.at(-1) : rows[0];
  return {
    offers: rows.filter(({ volume, total }) => volume !== '0' && total !== '0'),
    sum: Number(farthest?.total),
    ownPrices: ownOrders
      .filter(({ orderType }) => orderType === side)
      .map(({ ethTokenRatio }) => toBookPrice(ethTokenRatio, precision)),
    decimals,
    precision,
  };
}

export type BookSide = ReturnType<typeof readBook>;

/** An offer as it is shown. A book may hold thousands, of which few are. */
export const formatOffer = (
  { price, volume, total }: OrderbookRow,
  { sum, ownPrices, decimals, precision }: BookSide,
) => ({
  price: formatOrderPrice(price, precision),
  volume: formatBookAmount(volume, decimals),
  total: formatBookAmount(total, decimals),
  bar: `${((100 * Number(total)) / sum).toFixed(2)}%`,
  highlighted: ownPrices.includes(price),
});
