import type { BigNumber } from '~/lib/bigNumber';
import type { AssetConfiguration } from './actions';

/** The text that warns of a balance below the asset's threshold; false when there is no reason to. */
export function findLowBalanceMessage(
  balance: BigNumber,
  { lowBalance }: AssetConfiguration = {},
): string | false {
  if (!lowBalance || balance.gte(lowBalance.threshold ?? 0)) return false;
  return lowBalance.message ?? '';
}
