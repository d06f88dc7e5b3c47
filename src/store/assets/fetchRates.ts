import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { fetchCurrentCurrencyRates, type Rate } from '~/api/currencyRates';
import { bitcoinAsset, ETHEREUM, etherAsset, getAssetId } from '~/lib/asset';
import { ETH_ZERO_ADDRESS } from '~/lib/ethereumAddress';
import { lookUp } from '~/lib/ownKey';
import { type Assets, getRatesSuccess, type Rates } from './actions';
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
      yield* put(getRatesSuccess(withoutValues(yield* select(getRates))));
    askedIn = currency;

    const symbols = yield* select(getCryptoCompareSymbols);
    const prices = yield* call(fetchPrices, Object.keys(symbols), currency);
    const rates = assignPrices(prices, symbols, yield* select(getAssets));
    const isFirst = pricedIn !== currency;
    pricedIn = currency;
    return getRatesSuccess(isFirst ? { ...withoutValues(yield* select(getRates)), ...rates } : rates);
  };
}

const running = new Map<string, ReturnType<typeof fetchCurrentCurrencyRates>>();

/** Requests may come faster than the service answers: who asks for the same prices meanwhile gets the same answer. */
const fetchPrices: typeof fetchCurrentCurrencyRates = (symbols, currency) => {
  const question = JSON.stringify([symbols, currency]);
  const prices =
    running.get(question) ??
    fetchCurrentCurrencyRates(symbols, currency).finally(() => running.delete(question));
  running.set(question, prices);
  return prices;
};

const withoutValues = (rates: Rates): Rates =>
  Object.fromEntries(Object.keys(rates).map((id) => [id, undefined]));

/** Of several assets with one symbol only one was asked for, and its price is that of all. */
function assignPrices(
  prices: Readonly<Record<string, Rate>>,
  symbols: Readonly<Record<string, string>>,
  assets: Assets,
): Rates {
  const asked = Object.entries(symbols).map(([symbol, id]) => [id, symbol] as const);
  const others = Object.entries(assets).map(([id, asset]) => [id, asset.cryptoCompareSymbol] as const);
  const priced = [...asked, ...others].flatMap(([id, symbol]) => {
    const price = lookUp(prices, symbol);
    return price ? [[id, price]] : [];
  });
  const rates: Record<string, Rate> = Object.fromEntries(priced);
  const bitcoin = lookUp(prices, bitcoinAsset.cryptoCompareSymbol);
  const ether = rates[etherAsset.id] ?? rates[ZERO_ADDRESS_ID];
  return {
    ...rates,
    ...(bitcoin && { [bitcoinAsset.id]: bitcoin }),
    [PEGGED_BITCOIN_ID]: bitcoin,
    ...(ether && { [etherAsset.id]: ether, [ZERO_ADDRESS_ID]: ether }),
  };
}
