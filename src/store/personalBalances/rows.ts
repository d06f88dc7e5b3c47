import { createSelector } from 'reselect';
import type { Blockchain } from '~/lib/asset';
import { getAssets, getCurrency, getLoans, getRates } from '../assets/selectors';
import { getAssetsConfigurations } from '../assetsConfiguration/selectors';
import { getAssetsBuySetting } from '../remoteConfig/selectors';
import { getSupportedAssetsIds } from '../tokenSwap/selectors';
import { type BalanceRow, formatBalances } from './formatBalances';
import { getAssetInitialState } from './reducer';
import { getBalance, getBalancesByActiveStatus } from './selectors';

const getSources = createSelector(
  [
    getAssets,
    getRates,
    getAssetsBuySetting,
    getSupportedAssetsIds,
    getCurrency,
    getAssetsConfigurations,
    getLoans,
  ],
  (...sources) => sources,
);

/** What the wallet page lists, and what all of it is worth. */
export const getPersonalWalletBalances = createSelector(
  [getBalancesByActiveStatus(true), getSources],
  (balances, sources) => formatBalances(balances, ...sources),
);

/** What the user has hidden from the wallet page, without anything to do with it there. */
export const getHiddenAssets = createSelector(
  [getBalancesByActiveStatus(false), getAssets, getRates],
  (...sources) => formatBalances(...sources).balances,
);

/** One asset's row, hidden or not. What the wallet does not hold has an empty one, what nobody knows has none. */
export const getBalanceRow =
  (blockchain: Blockchain, address: string) =>
  (state: Parameters<typeof getPersonalWalletBalances>[0]): BalanceRow | undefined => {
    const balance = getBalance(blockchain, address)(state) ?? getAssetInitialState({ address, blockchain });
    return formatBalances([balance], ...getSources(state)).balances[0];
  };
