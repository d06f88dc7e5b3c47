import { mapBalances } from './slices';

/** Balances and catalogue are compared letter by letter. */
export const lowerCaseBalances = mapBalances((rows) =>
  rows.map((row) => ({
    ...row,
    address: row.address.toLowerCase(),
    assetId: row.assetId.toLowerCase(),
  })),
);
