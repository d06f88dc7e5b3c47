/*
 * Appends an active Litecoin row with a zero total to the first account, unless its asset id is
 * there.
 */
import { LITECOIN, litecoinAsset } from '~/lib/asset';
import { mapBalances } from './slices';

const litecoinInitialBalance = {
  active: true,
  address: litecoinAsset.address,
  assetId: litecoinAsset.id,
  blockchain: LITECOIN,
  total: '0',
};

export const addLitecoinBalance = mapBalances((rows) =>
  rows.some(({ assetId }) => assetId === litecoinAsset.id) ? rows : [...rows, litecoinInitialBalance],
);
