import { formatLastPrice } from '~/lib/marketFormats';
import type { ListedPair } from '~/store/exchange/selectors';

type Precisions = Readonly<Record<string, number | undefined>>;

/** The pairs as the list shows them, each price with the digits of its pair. */
export const formatPairs = (pairs: readonly ListedPair[], precisions: Precisions) =>
  pairs.map(({ id, base, quote, lastPrice, priceChanges, volume, favourite, isUpcoming, isInPresale }) => {
    const quoteVolume = volume?.['1d']?.quote ?? '0';
    return {
      id,
      baseId: base.id,
      quoteId: quote.id,
      baseSymbol: base.symbol,
      quoteSymbol: quote.symbol,
      icon: base.img,
      lastPrice: lastPrice ? formatLastPrice(lastPrice, precisions[id]) : '',
      volume: Number.parseFloat(quoteVolume) === 0 ? '0' : quoteVolume,
      priceChange: priceChanges?.['1d']?.perc ?? 0,
      favourite: favourite ?? false,
      isUpcoming: isUpcoming ?? false,
      isInPresale: isInPresale ?? false,
    };
  });

export type PairRow = ReturnType<typeof formatPairs>[number];
