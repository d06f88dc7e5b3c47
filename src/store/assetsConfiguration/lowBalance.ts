import { BigNumber } from '~/lib/bigNumber';
import type { AssetConfiguration } from './actions';

/** The text that warns of a balance below the asset's threshold; false when there is no reason to. */
export function findLowBalanceMessage(
  balance: BigNumber,
  configuration: AssetConfiguration = {},
): string | false {
  const { lowBalance } = configuration;
  if (!lowBalance || balance.gte(toThreshold(lowBalance.threshold))) return false;
  return typeof lowBalance.message === 'string' ? lowBalance.message : '';
}

/** A threshold that is no number must not cost a balance its place on the screen. */
function toThreshold(value: unknown): BigNumber {
  try {
    return new BigNumber((value as string | number) || 0);
  } catch {
    return new BigNumber(0);
  }
}
