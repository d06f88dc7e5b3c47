import type { MarketPair } from '~/api/exchange';
import type { ListedOrder } from '~/api/orders';

/** What the exchange and the wallet call the same things. */
export const ORDER_TYPES = { sell: 'SELL', buy: 'BUY' } as const;
export type OrderType = (typeof ORDER_TYPES)[keyof typeof ORDER_TYPES];

/** The keys of a pair's price changes and volumes. */
export const PRICE_TIME_INTERVALS = { hour: '1h', day: '1d', week: '1w' } as const;

export const ORDER_STATUS = {
  active: 'active',
  cancelled: 'cancelled',
  filled: 'filled',
  pending: 'pending',
  unfillable: 'unfillable',
} as const;

/** The family of a pair: each market lists its own. */
export const EXCHANGE_TYPES = { HYBRID: 'hybrid', SECURITIES: 'security', DEFI: 'defi' } as const;
/** The families that have a list. */
export type MarketType = 'hybrid' | 'security';

export const ASSET_TYPES = { UTILITY: 'utility', SECURITY: 'security' } as const;

/** A pair with its terms, as the slice holds it. "ether" stands for Ether. */
export type Pair = MarketPair & {
  /** As a fraction of the total. */
  readonly fee?: number;
  /** The least total, in base units of the quote asset. */
  readonly minOrder?: string;
  readonly minTier: number;
  /** The place that the exchange gives it. */
  readonly defaultOrder?: number;
  readonly favourite?: boolean;
};

/** An order of the user's. `amountLocked` is what has been matched and is not settled yet. */
export type Order = Omit<ListedOrder, 'type'> & { readonly orderType: OrderType };

/** By which the slice files what belongs to a pair. */
export const pairKey = (base: string, quote: string): string => `${base}-${quote}`;
