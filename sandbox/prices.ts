import type { Service } from './http';

/** US dollars for one whole unit. A symbol that is not listed has no price, as most tokens have none. */
export const DOLLARS: Readonly<Record<string, number>> = {
  BTC: 64_250.5,
  ETH: 3_120.25,
  LTC: 81.4,
  QIR: 0.25,
  DAI: 1,
  USDC: 1,
  SUN: 3.12,
};

const PER_DOLLAR: Readonly<Record<string, number>> = {
  USD: 1,
  EUR: 0.92,
  CHF: 0.88,
  GBP: 0.79,
  JPY: 151.3,
  KRW: 1_345,
  RUB: 92.4,
};

/** Of one whole unit; nothing for what has no price. */
export const price = (symbol: string, fiat: string): number | undefined =>
  Object.hasOwn(DOLLARS, symbol) && Object.hasOwn(PER_DOLLAR, fiat)
    ? DOLLARS[symbol]! * PER_DOLLAR[fiat]!
    : undefined;

/** The public price service: current prices of many symbols or of one, and the price of one at a past hour. */
export const createPrices = (): Service => ({
  routes: [
    {
      method: 'GET',
      path: '/rates/data/pricemulti',
      answer: ({ query }) => {
        const fiat = query.get('tsyms') ?? '';
        const symbols = (query.get('fsyms') ?? '').split(',');
        const priced = symbols.flatMap((symbol) => {
          const value = price(symbol, fiat);
          return value === undefined ? [] : [[symbol, { [fiat]: value }] as const];
        });
        return { body: Object.fromEntries(priced) };
      },
    },
    {
      method: 'GET',
      path: '/rates/data/price',
      answer: ({ query }) => {
        const [symbol, fiat] = [query.get('fsym') ?? '', query.get('tsyms') ?? ''];
        const value = price(symbol, fiat);
        return { body: value === undefined ? { Response: 'Error' } : { [fiat]: value } };
      },
    },
    {
      method: 'GET',
      path: '/rates/data/histohour',
      answer: ({ query }) => {
        const value = price(query.get('fsym') ?? '', query.get('tsym') ?? '');
        // The further back, the cheaper: a history that shows today's price everywhere would hide a mistake.
        const hours = Math.max(0, Date.now() / 1000 - Number(query.get('toTs'))) / 3600;
        const then = value === undefined ? undefined : value / (1 + hours / 10_000);
        return { body: { Data: then === undefined ? [] : [{ open: then }] } };
      },
    },
  ],
});
