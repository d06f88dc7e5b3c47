/*
 * Describes what stored exchange state has to look like before the reducer takes it back, built on
 * the same field rules as the API modules.
 */
import { marketPairFields, readBundles, readTrades } from '~/api/exchange';
import { orderFields } from '~/api/orders';
import { decimal } from '~/lib/quantityRules';
import { boolean, count, number, oneOf, open, required, sifted, siftedMap, text } from '~/lib/schema';
import { ORDER_TYPES } from './markets';

/**
 * Of these fields, defaultOrder and favourite are set by the reducer with each pair list.
 */
const pair = open({
  ...marketPairFields,
  fee: number,
  minOrder: decimal,
  minTier: required(count),
  defaultOrder: count,
  favourite: boolean,
});

const order = open({ ...orderFields, orderType: required(oneOf(Object.values(ORDER_TYPES))) });

/** What an earlier version wrote, which may have stored whatever the exchange had sent. */
export const readStored = open({
  pairs: siftedMap(pair),
  trades: siftedMap(open({ trades: required(readTrades), lastUpdated: required(number) })),
  orders: sifted(order),
  bundles: readBundles,
  quickQirPurchaseAddress: text,
});
