/*
 * Binds the table of trades to the store for one pair, and polls for them meanwhile. The symbols
 * of the listing choose what is polled and read, so these two must agree, while the symbols of the
 * pair itself go to the table for its heads.
 */
import { createSelector } from 'reselect';
import { connect } from '~/components/connect';
import { startTradesUpdater, stopTradesUpdater } from '~/store/exchange/actions';
import { getTrades, isTradeListOutOfDate } from '~/store/exchange/selectors';
import type { RootState } from '~/store/reducer';
import { TradesTable } from './TradesTable';
import { compareTrades } from './tradeRows';
import type { OpenedPair } from './useOpenedPair';
import { usePolling } from './usePolling';

type TradesProps = { readonly pair: OpenedPair };

/** The trades of a pair, kept up to date while they are shown. */
export function Trades({ pair }: TradesProps) {
  const { base, quote } = pair.listing;
  usePolling(startTradesUpdater(base.symbol, quote.symbol), stopTradesUpdater(base.symbol, quote.symbol));
  return <BoundTable pair={pair} baseSymbol={pair.base.symbol} quoteSymbol={pair.quote.symbol} />;
}

const BoundTable = connect((_: RootState, { pair: { listing } }: TradesProps) => {
  const symbols = [listing.base.symbol, listing.quote.symbol] as const;
  const isOutOfDate = isTradeListOutOfDate(...symbols);
  // The trades are compared again only when they change. Whether they are out of date is read
  // outside this selector, so a change of that alone reuses the result.
  const read = createSelector([getTrades(...symbols)], (trades) => ({ trades, ...compareTrades(trades) }));
  return (state: RootState) => ({ ...read(state), isOutOfDate: isOutOfDate(state) });
})(TradesTable);
