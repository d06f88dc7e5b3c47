/*
 * Replaces a stored currency that `getCurrencyData` does not know, or a missing one, with USD.
 */
import { getCurrencyData } from '~/lib/currency';
import { get, set } from '~/lib/path';
import type { Migration } from './migrate';

const FALLBACK_CURRENCY_CODE = 'USD';

export const fixCurrency: Migration = (state) =>
  getCurrencyData(get<string | undefined>(state, 'assets.currency'))
    ? state
    : set(state, 'assets.currency', FALLBACK_CURRENCY_CODE);
