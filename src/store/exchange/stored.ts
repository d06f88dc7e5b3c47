import type { ExchangeState } from './reducer';

const PAIRS_WITH_TRADES = 10;
const MOST_TRADES = 500;

/** What is stored of the slice. The exchange tells the rest anew: what busy pairs bring would fill the device. */
export const toStored = ({ orderbooks: _books, trades, ...others }: ExchangeState) => ({
  ...others,
  trades: Object.fromEntries(
    Object.entries(trades)
      .sort(([, one], [, other]) => other.lastUpdated - one.lastUpdated)
      .slice(0, PAIRS_WITH_TRADES)
      .filter(([, read]) => read.trades.length <= MOST_TRADES),
  ),
});

/** What is worth storing at once. Prices, books and trades never rest. */
export const newsOf = ({ orders, bundles, pairs }: ExchangeState) => ({
  orders,
  bundles,
  favourites: Object.keys(pairs).filter((key) => pairs[key]!.favourite),
});
