/*
 * Polls the order book of a pair while it is mounted and feeds the table from the store. The
 * component hands the start and stop actions to usePolling, and the connected table reads through
 * selectors what the store holds for the same pair.
 */
import { createSelector } from 'reselect';
import { connect } from '~/components/connect';
import { formatLastPrice } from '~/lib/marketFormats';
import { startOrderbookUpdater, stopOrderbookUpdater } from '~/store/exchange/actions';
import type { OrderType } from '~/store/exchange/markets';
import {
  getActiveOrdersByPair,
  getOrderbookOrdersByType,
  getOrderbookPrecision,
  getPairLastPrice,
  getPairPriceChange,
} from '~/store/exchange/selectors';
import type { RootState } from '~/store/reducer';
import { readBook } from './bookRows';
import { OrderBookTable } from './OrderBookTable';
import type { OpenedPair } from './useOpenedPair';
import { usePolling } from './usePolling';

type OrderBookProps = {
  readonly pair: OpenedPair;
  readonly hideBars?: boolean;
  readonly onScroll?: () => void;
};

/** The order book of a pair, kept up to date while it is shown. */
export function OrderBook({ pair, ...others }: OrderBookProps) {
  const { base, quote, isInPresale } = pair.listing;
  // Requests go by the symbols of the listing, the column names by those of the pair, which may be
  // written differently.
  usePolling(
    startOrderbookUpdater(base.symbol, quote.symbol),
    stopOrderbookUpdater(base.symbol, quote.symbol),
  );
  return (
    <BoundTable
      pair={pair}
      baseSymbol={pair.base.symbol}
      quoteSymbol={pair.quote.symbol}
      presale={isInPresale}
      {...others}
    />
  );
}

/**
 * The outer function builds the selectors and returns the mapping that runs on the state. Building
 * them inside the mapping would throw away their memory at each store change.
 */
const BoundTable = connect(
  (_: RootState, { pair: { listing, base, quote } }: { readonly pair: OpenedPair }) => {
    const symbols = [listing.base.symbol, listing.quote.symbol] as const;
    const getPrecision = getOrderbookPrecision(...symbols);
    // Each side has a selector of its own, so new sell rows do not make the buy side run readBook
    // again. A change of precision or of the user's own orders recomputes both.
    const getSide = (side: OrderType) =>
      createSelector(
        [
          getOrderbookOrdersByType(...symbols, side),
          getPrecision,
          getActiveOrdersByPair(base.address, quote.address),
        ],
        (rows, precision, ownOrders) =>
          readBook(rows, { side, decimals: base.decimals, precision, ownOrders }),
      );
    const [getSellOrders, getBuyOrders] = [getSide('SELL'), getSide('BUY')];
    return (state: RootState) => ({
      sellOrders: getSellOrders(state),
      buyOrders: getBuyOrders(state),
      price: formatLastPrice(getPairLastPrice(...symbols)(state), getPrecision(state)),
      priceChange: getPairPriceChange(...symbols)(state),
    });
  },
)(OrderBookTable);
