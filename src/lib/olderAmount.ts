import { BigNumber, type Quantity, readQuantity, toBigNumber } from './bigNumber';

/**
 * The conversions of the older screens. Two of them share a name with those of the amount value and mean something
 * else, which is why they live apart.
 */

const SIGNIFICANT_DIGITS = 5;
const WHOLE_PART_LIMIT = 99999;

type Conversion = { readonly value?: BigNumber | string; readonly decimals: number };

export const subUnitToUnit = ({ value, decimals }: Conversion): BigNumber =>
  toBigNumber(value).shiftedBy(-decimals);

export const unitToSubUnit = ({ value, decimals }: Conversion): BigNumber =>
  toBigNumber(value).shiftedBy(decimals).integerValue(BigNumber.ROUND_FLOOR);

/** From whole units to base units, cut to a whole number when there are decimals to cut. */
export function toUnit(amount: Quantity, decimals: number): BigNumber {
  const shifted = readQuantity(amount).shiftedBy(decimals);
  return decimals > 0 ? shifted.integerValue(BigNumber.ROUND_FLOOR) : shifted;
}

/** From base units to a number for display: the whole part alone when it is long, else five digits. */
export function toPretty(amount?: Quantity | null | false, decimals = 18): BigNumber {
  const unit = readQuantity(amount).shiftedBy(-decimals);
  const whole = unit.integerValue(BigNumber.ROUND_DOWN);
  return whole.gt(WHOLE_PART_LIMIT) ? whole : unit.precision(SIGNIFICANT_DIGITS, BigNumber.ROUND_DOWN);
}
