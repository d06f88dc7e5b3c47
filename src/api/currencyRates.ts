import { environment } from '~/environment';
import { readQuantity } from '~/lib/bigNumber';
import { get } from '~/lib/path';
import { query } from '~/lib/url';
import { send } from './transport';

/** Decimal text with 18 decimals. */
export type Rate = string;

const LONGEST_SYMBOL_LIST = 300;

/**
 * The rates of many assets in one currency; assets that the service does not price are absent.
 *
 * @example
 * await fetchCurrentCurrencyRates(['ETH', 'BTC'], 'USD'); // { ETH: "1834.120000000000118234", ... }
 */
export async function fetchCurrentCurrencyRates(
  assetSymbols: readonly string[],
  fiatSymbol: string,
): Promise<Record<string, Rate>> {
  const answers = await Promise.all(
    inGroups(assetSymbols).map((symbols) => ask(getCurrentRateUrl(symbols, fiatSymbol))),
  );
  const rates = answers.flatMap(({ data }) =>
    assetSymbols.flatMap((symbol) => {
      const rate = get(data, [symbol, fiatSymbol]);
      return isPrice(rate) && rate !== 0 ? [[symbol, toRate(rate)] as const] : [];
    }),
  );
  return Object.fromEntries(rates);
}

/** The rate at a past time (Unix seconds), or null when nobody knows it. */
export async function fetchHistoricCurrencyRate(
  assetSymbol: string,
  fiatSymbol: string,
  timestamp: number,
): Promise<Rate | null> {
  try {
    const { data } = await ask(getHistoricRateUrl(assetSymbol, fiatSymbol, timestamp));
    const rate = get(data, 'Data.0.open');
    return isPrice(rate) ? toRate(rate) : null;
  } catch {
    return null;
  }
}

/** What a whole unit costs in euros now, in the service's own digits; empty when nobody knows. */
export async function fetchEuroPrice(assetSymbol: string): Promise<string> {
  const { data } = await ask(`${base()}/price${query({ fsym: assetSymbol, tsyms: 'EUR' })}`);
  const price = get(data, 'EUR');
  return isPrice(price) ? readQuantity(price).toFixed() : '';
}

export function getCurrentRateUrl(fromSymbols: readonly string[], toSymbol: string): string {
  if (!Array.isArray(fromSymbols)) throw new Error('fromSymbols must be an array');
  const symbols = fromSymbols.map(encodeURIComponent).join(',');
  return `${base()}/pricemulti?fsyms=${symbols}&tsyms=${encodeURIComponent(toSymbol)}`;
}

export const getHistoricRateUrl = (fromSymbol: string, toSymbol: string, timestamp: number): string =>
  `${base()}/histohour?fsym=${encodeURIComponent(fromSymbol)}&limit=1&tsym=${encodeURIComponent(toSymbol)}&toTs=${timestamp}`;

const ask = (url: string) => send({ url, timeout: environment.patience.gateway });

const base = (): string => `${environment.currencyRatesApiUrl}/data`;

/** A number too large for a float arrives as an infinite one. */
const isPrice = (rate: unknown): rate is number => Number.isFinite(rate) && (rate as number) >= 0;

// The service sends floats: all their digits are written out, none is rounded.
const toRate = (rate: number): Rate => rate.toFixed(18);

/** Lists of symbols that, joined by ",", stay short enough for an address. */
function inGroups(symbols: readonly string[]): string[][] {
  const groups: string[][] = [[]];
  for (const symbol of symbols) {
    const group = groups.at(-1)!;
    if (group.length > 0 && [...group, symbol].join(',').length > LONGEST_SYMBOL_LIST) groups.push([symbol]);
    else group.push(symbol);
  }
  return groups;
}
