/*
 * Converts amounts between wei and larger units by moving the decimal point, and answers in the
 * kind that was given: text for text, a big number for a big number.
 */
import { type BigNumber, isBigNumber, toBigNumber } from './bigNumber';

const DECIMALS = { wei: 0, gwei: 9, ether: 18 } as const;
export type EthereumUnit = keyof typeof DECIMALS;

type Quantity = BigNumber | string;
/** A big number gives a big number, text gives decimal text. */
type SameKind<T extends Quantity> = T extends BigNumber ? BigNumber : string;

export const toWei = <T extends Quantity>(value: T, unit: EthereumUnit = 'ether'): SameKind<T> =>
  shift(value, DECIMALS[unit]);

export const fromWei = <T extends Quantity>(value: T, unit: EthereumUnit = 'ether'): SameKind<T> =>
  shift(value, -DECIMALS[unit]);

function shift<T extends Quantity>(value: T, places: number): SameKind<T> {
  const shifted = toBigNumber(value).shiftedBy(places);
  // toFixed writes all digits out, where toString may turn to an exponent for large amounts.
  return (isBigNumber(value) ? shifted : shifted.toFixed()) as SameKind<T>;
}
