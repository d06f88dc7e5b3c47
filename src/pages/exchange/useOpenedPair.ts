import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { Asset } from '~/lib/asset';
import { getAssetById } from '~/store/assets/selectors';
import { type Pair, pairKey } from '~/store/exchange/markets';
import { getOrderbookPrecision, getPairByAddresses } from '~/store/exchange/selectors';
import type { RootState } from '~/store/reducer';

export type OpenedPair = {
  /** The exchange files under it what belongs to the pair. It is made of the exchange's own symbols. */
  readonly key: string;
  /** As the exchange lists it. */
  readonly listing: Pair;
  /** As the wallet knows the two assets, which the user may have named. */
  readonly base: Asset;
  readonly quote: Asset;
  /** The significant digits of its prices. */
  readonly precision: number;
};

/**
 * The pair of two assets, by their ids: as it was when the component opened, or when the exchange first told of it. What the
 * user reads does not change its shape while they decide.
 */
export function useOpenedPair(baseId: string, quoteId: string): OpenedPair | undefined {
  const [readOnce] = useState(() => {
    let opened: OpenedPair | undefined;
    return (state: RootState) => {
      opened ??= readPair(state, baseId, quoteId);
      return opened;
    };
  });
  return useSelector(readOnce);
}

/** Missing as long as the exchange does not list the pair, or the wallet does not know how to count one of its assets. */
export function readPair(state: RootState, baseId: string, quoteId: string): OpenedPair | undefined {
  const [base, quote] = [getAssetById(baseId)(state), getAssetById(quoteId)(state)];
  if (base.decimals === undefined || quote.decimals === undefined) return undefined;
  const listing = getPairByAddresses(base.address, quote.address)(state);
  if (!listing) return undefined;
  const symbols = [listing.base.symbol, listing.quote.symbol] as const;
  return {
    key: pairKey(...symbols),
    listing,
    base: { ...base, symbol: base.symbol || listing.base.symbol },
    quote: { ...quote, symbol: quote.symbol || listing.quote.symbol },
    precision: getOrderbookPrecision(...symbols)(state),
  };
}
