/*
 * Copies a stored currency from `bitcoinBalances` into `assets`, over any that is there.
 */
import { get, set } from '~/lib/path';
import type { Migration } from './migrate';

export const moveCurrency: Migration = (state) => {
  const currency = get(state, 'bitcoinBalances.currency');
  return currency ? set(state, 'assets.currency', currency) : state;
};
