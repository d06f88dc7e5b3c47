import { createSelector, weakMapMemoize } from 'reselect';
import type { Asset } from '~/lib/asset';
import { getPaymentTransactions, type PaymentTransaction } from '../fiatPurchase/selectors';
import type { HistoryRow } from './rows';
import { getOrderedTransactionsByAsset, newestFirst } from './selectors';

/** A movement of an asset: on its blockchain, or a purchase by card. */
export type Movement = HistoryRow | PaymentTransaction;

/** Everything that has moved an asset, the newest first. */
export const getAssetHistory = weakMapMemoize((asset: Asset) =>
  createSelector(
    [getOrderedTransactionsByAsset(asset), getPaymentTransactions(asset)],
    (transactions, payments): readonly Movement[] => [...transactions, ...payments].sort(newestFirst),
  ),
);
