import { path, query } from '~/lib/url';
import { http } from './http';

/** One of the two sides of a pair. */
export type PairAsset = {
  /** A token's contract; the zero address stands for Ether. */
  readonly address: string;
  readonly symbol: string;
  readonly name?: string;
  readonly img?: string;
  readonly type?: string;
};

/** Under "1h", "1d" and "1w". */
type ByInterval<Value> = Readonly<Record<string, Value | undefined>>;
export type PriceChanges = ByInterval<{ readonly perc?: number | string }>;

/** What is traded for what. The price is given in the quote asset. */
export type MarketPair = {
  readonly base: PairAsset;
  readonly quote: PairAsset;
  readonly family?: string;
  readonly lastPrice?: string;
  readonly priceChanges?: PriceChanges;
  readonly volume?: ByInterval<{ readonly quote?: string }>;
  readonly sellEnabled?: boolean;
  readonly isUpcoming?: boolean;
  readonly isInPresale?: boolean;
};

export type ListedMarketPair = MarketPair & {
  /** As a fraction of the total. */
  readonly fee?: string;
  /** In base units of the quote asset. */
  readonly minQuoteAmountAllowed?: string;
  readonly minTier?: number | '';
};

/** Volume and total are in base units of the base asset. */
export type OrderbookRow = { readonly price: string; readonly volume: string; readonly total: string };
export type Orderbook = {
  readonly buy?: {
    readonly results?: readonly OrderbookRow[];
    /** In significant digits. */
    readonly meta?: { readonly precision?: number };
  };
  readonly sell?: { readonly results?: readonly OrderbookRow[] };
};

export type Trade = {
  readonly id: string | number;
  readonly price: string;
  readonly size: string;
  /** In UTC. */
  readonly lastUpdatedAt: string;
};

/** So much QIR for so much Ether, both in base units. */
export type Bundle = { readonly price: string; readonly quantity: string };

/** What a trading wallet holds of an asset, in base units. */
export type Holding = {
  readonly asset: { readonly address: string };
  readonly available?: string;
  readonly total?: string;
};

const basePath = '/api/trading-wallet';
/** Whoever owns a pair signs this path to be told of more. */
export const pairsPath = '/v3/pairs';

type Body<Data> = { readonly data?: Data };
type List<Item> = Body<{ readonly results?: readonly Item[] }>;

/** The token says who asks. */
export const fetchPairs = (token?: string): Promise<List<ListedMarketPair>> =>
  http.get(`${basePath}${pairsPath}`, token ? { headers: { Authorization: `Bearer ${token}` } } : undefined);

/** The price comes multiplied by 10^18. */
export const fetchPrice = (
  base: string,
  quote: string,
): Promise<Body<{ readonly last?: string; readonly change?: PriceChanges }>> =>
  http.get(`${basePath}${path`/v1/pairs/base/${base}/quote/${quote}/price/`}`);

export const fetchOrderbook = (base: string, quote: string, precision = 3): Promise<Body<Orderbook>> =>
  http.get(`${basePath}${path`/v1/pairs/base/${base}/quote/${quote}/book/`}${query({ precision })}`);

/** Those between two times, the newest first. */
export async function fetchTrades(
  base: string,
  quote: string,
  from: string,
  to: string,
): Promise<{ readonly data?: readonly Trade[] }> {
  const address = `${basePath}${path`/v1/pairs/base/${base}/quote/${quote}/trades`}${query({ from, to })}`;
  const { data } = await http.get<{ readonly data: { readonly items?: readonly Trade[] } }>(address);
  return { data: data.items };
}

export const fetchTradingWalletBalances = (tradingWallet: string): Promise<List<Holding>> =>
  http.get(`${basePath}${path`/v1/trading-wallets/${tradingWallet}/assets`}`);

export const fetchBundles = (): Promise<List<Bundle>> => http.get(`${basePath}/v2/quick-purchases/bundles`);

export const fetchQuickQirPurchaseAddress = (): Promise<Body<{ readonly address?: string }>> =>
  http.get(`${basePath}/v2/quick-purchases/contract`);
