/*
 * Runs listing and search together: XAU is listed only while in force, hence 123 against 122, and
 * the space in " euro" is not trimmed, so nothing matches.
 */
import { expect, test } from 'vitest';
import { listCurrencies, searchCurrencies } from './currencyChoice';

test.each([
  ['USD', '', 122, ['USD', 'AED']],
  ['XAU', '', 123, ['XAU', 'AED']],
  ['USD', 'us', 5, ['USD', 'AUD', 'BYN', 'MUR', 'RUB']],
  ['USD', 'EUR', 1, ['EUR']],
  ['USD', 'dollar', 14, ['USD']],
  ['USD', ' euro', 0, []],
])('with %s in force, "%s" finds %i currencies', (active, query, count, first) => {
  const codes = searchCurrencies(listCurrencies(active), query).map(({ code }) => code);
  expect(codes).toHaveLength(count);
  expect(codes.slice(0, first.length)).toEqual(first);
});
