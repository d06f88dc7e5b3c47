import { baseUnits, dateText, decimal } from '~/lib/quantityRules';
import { type Checked, count, open, type Rule, required, sifted, siftedMap, text, where } from '~/lib/schema';
import { path, query } from '~/lib/url';
import { assetAddress, ethAddress } from './ethereum/rules';
import { http } from './http';

// Nobody signs what the exchange says, and all of it is shown or stored. What cannot be read is left out row by row. What
// the application has stored passes the same rules again.

/** One of the two sides of a pair. */
export type PairAsset = Checked<typeof pairAsset>;
const pairAsset = open({
  /** A token's contract, or "ether". */
  address: required(assetAddress),
  symbol: required(text),
  name: text,
  img: text,
  type: text,
});

/** Under "1h", "1d" and "1w", in percent. */
export type PriceChanges = Checked<typeof priceChanges>;
const priceChanges = siftedMap(open({ perc: decimal }));

/** What is traded for what. The price is given in the quote asset. */
export type MarketPair = Checked<typeof marketPair>;
export const marketPairFields = {
  base: required(pairAsset),
  quote: required(pairAsset),
  family: text,
  lastPrice: decimal,
  priceChanges,
  volume: siftedMap(open({ quote: decimal })),
  sellEnabled: Boolean,
  isUpcoming: Boolean,
  isInPresale: Boolean,
};
const marketPair = open(marketPairFields);

export type ListedMarketPair = Checked<typeof listedMarketPair>;
const listedMarketPair = open({
  ...marketPairFields,
  /** As a fraction of the total. */
  fee: decimal,
  /** In base units of the quote asset. */
  minQuoteAmountAllowed: decimal,
  minTier: count,
});

/** Volume and total are in base units of the base asset. */
export type OrderbookRow = Checked<typeof orderbookRow>;
const orderbookRow = open({
  price: required(decimal),
  volume: required(decimal),
  total: required(decimal),
});

const significantDigits: Rule<number> = where(
  count,
  (digits) => (digits < 1 || digits > 100) && 'needs to be from 1 to 100',
);

export type Orderbook = Checked<typeof orderbook>;
const orderbook = open({
  buy: open({ results: sifted(orderbookRow), meta: open({ precision: significantDigits }) }),
  sell: open({ results: sifted(orderbookRow) }),
});

export type Trade = Checked<typeof trade>;
const trade = open({
  price: required(decimal),
  size: required(decimal),
  /** In UTC. */
  lastUpdatedAt: required(dateText),
});
export const readTrades = sifted(trade);

/** So much QIR for so much Ether, both in base units. */
export type Bundle = Checked<typeof bundle>;
const bundle = open({ price: required(baseUnits), quantity: required(baseUnits) });
export const readBundles = sifted(bundle);

/** What a trading wallet holds of an asset, in base units. */
export type Holding = Checked<typeof holding>;
const holding = open({
  asset: required(open({ address: required(assetAddress) })),
  available: baseUnits,
  total: baseUnits,
});

const basePath = '/api/trading-wallet';
/** Whoever owns a pair signs this path to be told of more. */
export const pairsPath = '/v3/pairs';

const body = <Data>(rule: Rule<Data>) => open({ data: rule });
const bodyWithList = <Item>(rule: Rule<Item>) => body(open({ results: sifted(rule) }));

const pairsBody = bodyWithList(listedMarketPair);
const priceBody = body(open({ last: decimal, change: priceChanges }));
const orderbookBody = body(orderbook);
const tradesBody = open({ data: required(open({ items: readTrades })) });
const holdingsBody = bodyWithList(holding);
const bundlesBody = bodyWithList(bundle);
const contractBody = body(open({ address: ethAddress }));

/** The token says who asks. */
export const fetchPairs = (token?: string) =>
  http
    .get(`${basePath}${pairsPath}`, token ? { headers: { Authorization: `Bearer ${token}` } } : undefined)
    .then(pairsBody);

/** The price comes multiplied by 10^18. */
export const fetchPrice = (base: string, quote: string) =>
  http.get(`${basePath}${path`/v1/pairs/base/${base}/quote/${quote}/price/`}`).then(priceBody);

export const fetchOrderbook = (base: string, quote: string, precision = 3) =>
  http
    .get(`${basePath}${path`/v1/pairs/base/${base}/quote/${quote}/book/`}${query({ precision })}`)
    .then(orderbookBody);

/** Those between two times, the newest first. */
export async function fetchTrades(base: string, quote: string, from: string, to: string) {
  const address = `${basePath}${path`/v1/pairs/base/${base}/quote/${quote}/trades`}${query({ from, to })}`;
  const { data } = await http.get(address).then(tradesBody);
  return { data: data.items };
}

export const fetchTradingWalletBalances = (tradingWallet: string) =>
  http.get(`${basePath}${path`/v1/trading-wallets/${tradingWallet}/assets`}`).then(holdingsBody);

export const fetchBundles = () => http.get(`${basePath}/v2/quick-purchases/bundles`).then(bundlesBody);

export const fetchQuickQirPurchaseAddress = () =>
  http.get(`${basePath}/v2/quick-purchases/contract`).then(contractBody);
