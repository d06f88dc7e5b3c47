import type { Asset, FiatAsset } from './asset';
import { BigNumber, isBigNumber, type Quantity, readQuantity, toBigNumber } from './bigNumber';

export const SIGNIFICANT_DIGITS = 5;
export const DEFAULT_ROUNDING_MODE = BigNumber.ROUND_DOWN;

type Rounding = BigNumber.RoundingMode;

/** A quantity of one asset, with the forms in which it is shown. */
export type Amount<A extends Asset | FiatAsset = Asset> = {
  readonly asset: A;
  readonly isAmount: true;
  /** In base units. */
  readonly value: BigNumber;
  /** In whole units, exact. */
  readonly unit: BigNumber;
  readonly string: string;
  readonly significant: string;
  readonly pretty: string;
};

export type AmountOptions<A> = {
  /** In base units. */
  readonly value?: BigNumber | string;
  readonly asset: A;
  /** Some callers say `false` here; base units are taken in every case. */
  readonly convertToBaseUnit?: boolean;
};

export function createAmount<A extends Asset | FiatAsset>({
  value = '0',
  asset,
}: AmountOptions<A>): Amount<A> {
  if (typeof value !== 'string' && !isBigNumber(value))
    throw new Error('`value` param must be a string or a BigNumber');
  if (!asset) throw new Error('`asset` param missing');
  if (!asset.isAsset) throw new Error('`asset` param must be an asset');
  const quantity = toBigNumber(value);
  const { decimals } = asset;
  const significant = toSignificant(quantity, decimals);
  return {
    asset,
    isAmount: true,
    value: quantity,
    unit: toUnit(quantity, decimals),
    string: toDecimalText(quantity, decimals),
    significant,
    pretty: significant,
  };
}

/** The same for a quantity in whole units, as a user types it. */
export const createAmountFromFloat = <A extends Asset | FiatAsset>(value: Quantity, asset: A): Amount<A> =>
  createAmount({ value: readQuantity(value).shiftedBy(asset.decimals), asset });

// Shifting the point is exact; a division would stop at 20 decimals.
export const toUnit = (value: Quantity, decimals: number): BigNumber =>
  readQuantity(value).shiftedBy(-decimals);

const toDecimalText = (value: Quantity, decimals: number): string => toUnit(value, decimals).toFixed();

export { toDecimalText as toString };

/** From 10^digits whole units up the whole part alone, below that so many significant digits. */
export function toSignificant(
  value: Quantity,
  decimals: number,
  digits: number = SIGNIFICANT_DIGITS,
  mode: Rounding = DEFAULT_ROUNDING_MODE,
): string {
  const unit = toUnit(value, decimals);
  const whole = unit.integerValue(BigNumber.ROUND_DOWN);
  return (whole.gte(new BigNumber(10).pow(digits)) ? whole : unit.precision(digits, mode)).toFixed();
}

/** The text that screens show: 1234.56789 reads "1234.5", 123456.7 reads "123456". */
export const toPretty = (
  value: Quantity,
  decimals = 0,
  digits: number = SIGNIFICANT_DIGITS,
  mode: Rounding = DEFAULT_ROUNDING_MODE,
): string => toSignificant(value, decimals, digits, mode);

/** A token that nobody has described may be without a symbol. It then has no unit. */
export const withUnit = (amount: string, symbol?: string): string =>
  symbol ? `${amount} ${symbol}` : amount;

/** What has left the wallet has a minus sign, a zero has none. */
export const withSign = (amount: string, hasLeft: boolean): string =>
  hasLeft && /[1-9]/.test(amount) ? `-${amount}` : amount;

/** How many decimals show the reference with so many significant digits. */
export function countDecimals(reference: Quantity, digits: number = SIGNIFICANT_DIGITS): number {
  if (reference === '0') return 5;
  const rounded = readQuantity(reference).precision(digits);
  return Math.max((rounded.decimalPlaces() ?? 0) - rounded.precision(true) + digits, 0);
}

/** A formatter that gives every value the decimals that suit the reference. */
export function makeRoundSimilarlyTo(reference: Quantity, digits: number = SIGNIFICANT_DIGITS) {
  const decimals = countDecimals(reference, digits);
  return (value?: Quantity, mode: Rounding = DEFAULT_ROUNDING_MODE): string =>
    readQuantity(value).decimalPlaces(decimals, mode).toFixed();
}

export const truncateDecimals = (amount: BigNumber | string, decimals: number): BigNumber =>
  toBigNumber(amount).decimalPlaces(decimals, BigNumber.ROUND_DOWN);
