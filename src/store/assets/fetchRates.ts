import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { fetchCurrentCurrencyRates, type Rate } from '~/api/currencyRates';
import { bitcoinAsset, ETHEREUM, etherAsset, getAssetId } from '~/lib/asset';
import { ETH_ZERO_ADDRESS } from '~/lib/ethereumAddress';
import { lookUp } from '~/lib/ownKey';
import { getRatesSuccess, type Rates } from './actions';
import { getAssets, getCryptoCompareSymbols, getCurrency, getRates } from './selectors';

const PEGGED_BITCOIN_ID = getAssetId(ETHEREUM, '0x5228a22e72ccc52d415ecfd199f99d0665e7733b');
const ZERO_ADDRESS_ID = getAssetId(ETHEREUM, ETH_ZERO_ADDRESS);

/**
 * The handler of the request for rates. A rate that outlives its currency turns 100 dollars into 100 yen, so the old
 * ones go before the new ones are asked for, and none is kept that the first answer in a currency does not renew.
 */
export function createRatesFetcher() {
  /** The currency of the last request in this run, and of the last answer. */
  let askedIn: string | undefined;
  let pricedIn: string | undefined;

  return function* fetchRates(): SagaGenerator<ReturnType<typeof getRatesSuccess>> {
    const currency = yield* select(getCurrency);
    if (askedIn !== undefined && askedIn !== currency)
      yield* put(getRatesSuccess(withoutValues(Object.keys(yield* select(getRates)))));
    askedIn = currency;

    const symbols = yield* select(getCryptoCompareSymbols);
    const prices = yield* call(fetchCurrentCurrencyRates, Object.keys(symbols), currency);
    const rates = assignPrices(prices, symbols);
    const stored = Object.keys(yield* select(getRates)).filter((id) => !Object.hasOwn(rates, id));
    const assets = yield* select(getAssets);
    // Of several assets with one symbol only one was asked for, and its price is that of all.
    const shared = stored.flatMap((id) => {
      const price = lookUp(prices, assets[id]?.cryptoCompareSymbol);
      return price ? [[id, price]] : [];
    });
    const isFirst = pricedIn !== currency;
    pricedIn = currency;
    return getRatesSuccess({
      ...(isFirst && withoutValues(stored)),
      ...Object.fromEntries(shared),
      ...rates,
    });
  };
}

const withoutValues = (ids: readonly string[]): Rates => Object.fromEntries(ids.map((id) => [id, undefined]));

/** Files the prices of symbols under the assets that they were asked for, and under those that are worth the same. */
function assignPrices(
  prices: Readonly<Record<string, Rate>>,
  symbols: Readonly<Record<string, string>>,
): Rates {
  const priced = Object.entries(prices).map(([symbol, price]) => [
    symbol === bitcoinAsset.cryptoCompareSymbol ? bitcoinAsset.id : symbols[symbol],
    price,
  ]);
  const rates: Record<string, Rate> = Object.fromEntries(priced);
  const ether = rates[etherAsset.id] ?? rates[ZERO_ADDRESS_ID];
  return {
    ...rates,
    [PEGGED_BITCOIN_ID]: rates[bitcoinAsset.id],
    ...(ether && { [etherAsset.id]: ether, [ZERO_ADDRESS_ID]: ether }),
  };
}
