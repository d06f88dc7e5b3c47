import type { OrderbookRow } from '~/api/exchange';
import { formatBookAmount, formatOrderPrice, toBookPrice } from '~/lib/marketFormats';
import type { Order, OrderType } from '~/store/exchange/markets';

type BookOptions = {
  readonly side: OrderType;
  /** In base units of the base asset. */
  readonly decimals: number;
  readonly precision: number;
  /** The user's own that are still open. */
  readonly ownOrders: readonly Order[];
};

/** One side of the order book, as it is shown. The exchange adds its totals up from the middle outwards. */
export function formatBook(
  rows: readonly OrderbookRow[],
  { side, decimals, precision, ownOrders }: BookOptions,
) {
  const farthest = side === 'BUY' ? rows.at(-1) : rows[0];
  const ownPrices = new Set(
    ownOrders
      .filter(({ orderType }) => orderType === side)
      .map(({ ethTokenRatio }) => toBookPrice(ethTokenRatio, precision)),
  );
  return rows
    .filter(({ volume, total }) => volume !== '0' && total !== '0')
    .map(({ price, volume, total }) => ({
      price: formatOrderPrice(price, precision),
      volume: formatBookAmount(volume, decimals),
      total: formatBookAmount(total, decimals),
      bar: `${((100 * Number(total)) / Number(farthest?.total)).toFixed(2)}%`,
      highlighted: ownPrices.has(price),
    }));
}

export type BookRow = ReturnType<typeof formatBook>[number];
