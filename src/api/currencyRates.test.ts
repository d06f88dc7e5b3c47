/*
 * Checks the rates with the global fetch replaced, so that the building of addresses, the grouping
 * of symbols and the reading of answers run without a network. `answerWith` answers from the
 * parsed query and returns a list that keeps growing as requests are made.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fetchCurrentCurrencyRates, fetchHistoricCurrencyRate } from './currencyRates';

afterEach(() => vi.unstubAllGlobals());

/** Answers each request with what `answer` makes of its query, and notes the queries. */
function answerWith(answer: (query: URLSearchParams) => unknown): URLSearchParams[] {
  const queries: URLSearchParams[] = [];
  vi.stubGlobal('fetch', async (url: string) => {
    const query = new URL(url).searchParams;
    queries.push(query);
    return new Response(JSON.stringify(answer(query)));
  });
  return queries;
}

test('a long list is asked for in parts, and read under the plain symbols', async () => {
  // Each of these symbols has three characters: 75 of them with 74 commas make 299, and one more
  // would make 303, above the limit of 300. The other 4 and "X&Y" form the second part.
  const symbols = Array.from({ length: 79 }, (_, index) => `A${String(index).padStart(2, '0')}`);
  const queries = answerWith((query) =>
    Object.fromEntries(
      query
        .get('fsyms')!
        .split(',')
        .map((symbol) => [symbol, { USD: 0.1 }]),
    ),
  );
  const rates = await fetchCurrentCurrencyRates([...symbols, 'X&Y'], 'USD');
  expect(queries.map((query) => query.get('fsyms')!.split(',').length)).toEqual([75, 5]);
  expect(Object.keys(rates)).toHaveLength(80);
  expect(rates['X&Y']).toBe('0.100000000000000006');
});

test('assets without a usable price are absent', async () => {
  // Each asset fails for a reason of its own. The text is written by hand because 1e999 is read as
  // Infinity, which JSON.stringify would turn into null.
  const answer = '{"ETH":{"USD":0},"BTC":{"EUR":1},"LTC":{"USD":"7"},"QIR":{"USD":-1},"DAI":{"USD":1e999}}';
  vi.stubGlobal('fetch', async () => new Response(answer));
  expect(await fetchCurrentCurrencyRates(['ETH', 'BTC', 'LTC', 'QIR', 'DAI'], 'USD')).toEqual({});
});

test('a past rate is a rate or null', async () => {
  answerWith(() => ({ Data: [{ open: 2 }] }));
  expect(await fetchHistoricCurrencyRate('ETH', 'USD', 1_600_000_000)).toBe('2.000000000000000000');
  answerWith(() => ({ Data: [{ open: -2 }] }));
  expect(await fetchHistoricCurrencyRate('ETH', 'USD', 1_600_000_000)).toBeNull();
  answerWith(() => ({ Response: 'Error' }));
  expect(await fetchHistoricCurrencyRate('NOPE', 'USD', 1)).toBeNull();
});
