/*
 * Turns a fixed table of trading pairs into markets whose two sides carry the address, decimals
 * and picture of their token. The table names assets by symbol alone; createMarkets looks them up
 * among the tokens it is handed, with ether as the one built-in exception. The markets it returns
 * are shared, mutable objects: a price starts at the plan's figure and is overwritten when an
 * order is filled.
 */
import { type Address, zeroAddress } from 'viem';
import type { Ethereum } from '../ethereum';

type Plan = {
  readonly base: string;
  readonly quote: string;
  /** In whole units of the quote asset. */
  readonly price: number;
  readonly family?: 'hybrid' | 'security';
  readonly minTier?: number;
  readonly isUpcoming?: boolean;
  readonly isInPresale?: boolean;
  /** Nobody has ever traded it. */
  readonly isNew?: boolean;
  /** Nobody sells. */
  readonly hasNoAsks?: boolean;
};

export type Side = {
  readonly address: Address;
  readonly symbol: string;
  readonly name: string;
  readonly img: string;
  readonly type: string;
  readonly decimals: number;
};
export type Market = Omit<Plan, 'base' | 'quote' | 'price'> & {
  readonly base: Side;
  readonly quote: Side;
  /**
   * Writable, unlike in the plan: a fill puts its order's price here, and whoever holds this
   * market object sees it.
   */
  price: number;
};

const PLANS: readonly Plan[] = [
  { base: 'QIR', quote: 'ETH', price: 0.00008 },
  { base: 'DAI', quote: 'ETH', price: 0.00032 },
  { base: 'QIR', quote: 'DAI', price: 0.25 },
  { base: 'USDC', quote: 'DAI', price: 1.0012 },
  // Its base asset has no decimals.
  { base: 'TICKET', quote: 'DAI', price: 12.5, minTier: 1 },
  { base: 'GOLD', quote: 'DAI', price: 30_123.4 },
  { base: 'DUST', quote: 'ETH', price: 0.00000012345 },
  { base: 'SUN', quote: 'DAI', price: 3.12, family: 'security', minTier: 2 },
  { base: 'SUN', quote: 'ETH', price: 0.001, family: 'security', minTier: 2, isNew: true },
  { base: 'CHAI', quote: 'DAI', price: 1.02, isUpcoming: true, isNew: true },
  { base: 'cDAI', quote: 'DAI', price: 0.021, isInPresale: true },
  { base: 'iDAI', quote: 'DAI', price: 1.05, hasNoAsks: true },
];

/** What can be traded, with the tokens as the chain knows them. */
export function createMarkets({ tokens }: Ethereum): readonly Market[] {
  const toSide = (symbol: string): Side => {
    const type = symbol === 'SUN' ? 'security' : 'utility';
    // Ether has no contract to look up, so the zero address stands for it; orders test for that
    // same constant.
    if (symbol === 'ETH')
      return { address: zeroAddress, symbol, name: 'Ether', img: 'asset:ethereum.svg', type, decimals: 18 };
    // A symbol in the plans other than ETH must be among the tokens, or the destructuring below
    // throws while the markets are built.
    const token = tokens.find((known) => known.symbol === symbol)!;
    const { address, name = symbol, listing, decimals } = token;
    return { address, symbol, name, img: listing?.img ?? '', type, decimals };
  };
  return PLANS.map(({ base, quote, ...plan }) => ({ ...plan, base: toSide(base), quote: toSide(quote) }));
}
