import { type Currency, getCurrencyData, getCurrencyDataList } from '~/lib/currency';

/** The active currency comes first. Of the others, only those that a country uses. */
export function listCurrencies(active: string): readonly Currency[] {
  const first = getCurrencyData(active);
  const others = getCurrencyDataList().filter(({ countries }) => countries.length > 0);
  return [...(first ? [first] : []), ...others.filter(({ code }) => code !== active)];
}

/** By a part of the name or of the code. */
export function searchCurrencies(currencies: readonly Currency[], query: string): readonly Currency[] {
  const wanted = query.toLowerCase();
  return currencies.filter(({ currency, code }) =>
    [currency, code].some((text) => text.toLowerCase().includes(wanted)),
  );
}
