import { toBigNumber } from '~/lib/bigNumber';
import { getDustThreshold } from '~/lib/currency';
import type { BalanceRow } from './formatBalances';

export const VALUE_WITH_DUST = '~0';
/** In whole units. */
const DEFAULT_DUST_THRESHOLD = '0.000001';

/** Shows a tiny balance that is worth next to nothing as such, in place of all its zeros. */
export function removeDust(
  value: string,
  fiatValue: string | null | undefined,
  currencyCode: string,
): string {
  const units = toBigNumber(value);
  if (units.lte(0)) return '0';
  const isDust =
    units.lt(DEFAULT_DUST_THRESHOLD) && toBigNumber(fiatValue ?? '').lt(getDustThreshold(currencyCode));
  return isDust ? VALUE_WITH_DUST : value;
}

type WithBalance = {
  readonly balance: Pick<BalanceRow, 'value' | 'convertedValue'>;
  readonly currency: string;
};

/** The same for the properties of a card: everything else in them stays. */
export const removeDustFromBalance = <Props extends WithBalance>(props: Props): Props => ({
  ...props,
  balance: {
    ...props.balance,
    value: removeDust(props.balance.value, props.balance.convertedValue, props.currency),
  },
});
