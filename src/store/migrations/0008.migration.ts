import { ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { mapCatalogue } from './slices';

/** Some versions filed contracts that are no tokens. */
export const dropCorruptAssets = mapCatalogue((entries) =>
  entries.filter(
    ([, { isToken, blockchain, address }]) =>
      isToken || blockchain !== ETHEREUM || address === INTERNAL_ETHER_ADDRESS,
  ),
);
