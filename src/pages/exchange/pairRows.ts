import { ETHEREUM, getAssetId } from '~/lib/asset';
import { formatLastPrice } from '~/lib/marketFormats';
import type { ListedPair } from '~/store/exchange/selectors';

/** A pair as the list shows it, its price with so many significant digits. */
export function formatPair(pair: ListedPair, precision?: number) {
  const { id, base, quote, lastPrice, priceChanges, volume, favourite, isUpcoming, isInPresale } = pair;
  const quoteVolume = volume?.['1d']?.quote ?? '0';
  return {
    id,
    baseId: getAssetId(ETHEREUM, base.address),
    quoteId: getAssetId(ETHEREUM, quote.address),
    baseSymbol: base.symbol,
    quoteSymbol: quote.symbol,
    icon: base.img,
    // Of a pair that was never traded the exchange may also tell 0.
    lastPrice: Number(lastPrice) ? formatLastPrice(lastPrice!, precision) : '',
    // Nobody reads decimals behind six digits, and a narrow screen has no room for them.
    volume: Number.parseFloat(quoteVolume) === 0 ? '0' : quoteVolume.replace(/^(\d{6,})\..*/, '$1'),
    priceChange: priceChanges?.['1d']?.perc ?? 0,
    favourite: favourite ?? false,
    isUpcoming: isUpcoming ?? false,
    isInPresale: isInPresale ?? false,
  };
}

export type PairRow = ReturnType<typeof formatPair>;
