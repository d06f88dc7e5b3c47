import { countDecimals, makeRoundSimilarlyTo, toPretty } from './amount';
import { BigNumber } from './bigNumber';

// The arithmetic of an order: an amount of the base asset, its price, and their product, the total in the quote asset. All are
// texts in whole units, as the user types them; a value that cannot be worked out is missing.

export type OrderSide = 'BUY' | 'SELL';
type Value = string | undefined;
export type OrderValues = { readonly amount: Value; readonly price: Value; readonly total: Value };

/** "1." and "." are on their way to a number, and are none yet. */
export const isNumber = (value: Value): value is string => /^(\d*\.)?\d+$/.test(value ?? '');

const read = (value: Value): BigNumber | undefined => (isNumber(value) ? new BigNumber(value) : undefined);
const readOrZero = (value: Value): BigNumber => read(value) ?? new BigNumber(0);

/** The total that belongs to an amount. */
export const setAmount = (amount: Value, price: Value): OrderValues => {
  const [size, rate] = [read(amount), read(price)];
  return { amount, price, total: size && rate?.gt(0) ? size.times(rate).toFixed() : undefined };
};

/** The amount that belongs to a total, down to what the base asset can be divided into. */
export const setTotal = (total: Value, price: Value, baseDecimals: number): OrderValues => {
  const [sum, rate] = [read(total), read(price)];
  return { total, price, amount: sum && rate?.gt(0) ? divide(sum, rate, baseDecimals).toFixed() : undefined };
};

/** Cut off by the division itself: a quotient that was rounded up before could cost more than there is. */
function divide(total: BigNumber, price: BigNumber, decimals: number): BigNumber {
  const Cutting = BigNumber.clone({ DECIMAL_PLACES: decimals, ROUNDING_MODE: BigNumber.ROUND_DOWN });
  return new BigNumber(new Cutting(total).div(price));
}

/** The best price of the book, to its precision. It is a floating-point number, which may be written as "1e-7". */
export const toInitialPrice = (bestPrice: number | undefined, precision: number): string =>
  toPretty(new BigNumber(bestPrice ?? 0), 0, precision, BigNumber.ROUND_UP);

type Rounding = (value: Value, mode?: BigNumber.RoundingMode) => string;
type Formats = {
  readonly price: Rounding;
  readonly amount: Rounding;
  /** An amount that the user signs. */
  readonly signed: Rounding;
};

const SIGNED_DECIMALS = 8;

/** How prices and amounts are shown. At a high price an amount needs more decimals than the price has. */
export function makeFormats(initialPrice: string): Formats {
  const decimals = countDecimals(initialPrice);
  const price = makeRoundSimilarlyTo(initialPrice);
  const withAtLeast =
    (least: number): Rounding =>
    (value, mode = BigNumber.ROUND_DOWN) => {
      const amount = readOrZero(value);
      return amount.decimalPlaces(Math.max(least, countDecimals(amount)), mode).toFixed();
    };
  return {
    price: (value, mode) => price(read(value), mode),
    amount: withAtLeast(decimals),
    signed: withAtLeast(Math.max(decimals, SIGNED_DECIMALS)),
  };
}

type Divisible = { readonly decimals: number };

/**
 * What is signed. The price moves by a ten-millionth towards the other side of the book, so that the order meets what it
 * was made for; where the balance would not cover that, it stays.
 */
export function normalizeOrder(
  side: OrderSide,
  { amount, price, total }: OrderValues,
  maxAmount: string,
  { base, quote }: { readonly base: Divisible; readonly quote: Divisible },
): OrderValues {
  const withPrice = (rate: Value): OrderValues =>
    side === 'BUY'
      ? setAmount(cut(amount, base.decimals), rate)
      : askNoMore(setTotal(total, rate, base.decimals), price);
  const moved = withPrice(movePrice(side, price));
  const spentOf = (values: OrderValues) => readOrZero(side === 'BUY' ? values.total : values.amount);
  const isWhole = spentOf({ amount, price, total }).eq(maxAmount);
  const signed = isWhole || spentOf(moved).gt(maxAmount) ? withPrice(price) : moved;
  return { ...signed, total: cut(signed.total, quote.decimals) };
}

/** Of a token without decimals much of the amount may have been cut off: what remains is sold at the user's price. */
function askNoMore(values: OrderValues, price: Value): OrderValues {
  const [amount, rate, total] = [read(values.amount), read(price), read(values.total)];
  return amount && rate && total?.gt(amount.times(rate))
    ? { ...values, total: amount.times(rate).toFixed() }
    : values;
}

const movePrice = (side: OrderSide, price: Value): Value => {
  const rate = read(price);
  return rate?.times(side === 'BUY' ? '1.0000001' : '0.9999999').toFixed();
};

const cut = (value: Value, decimals: number): Value =>
  isNumber(value) ? new BigNumber(value).decimalPlaces(decimals, BigNumber.ROUND_DOWN).toFixed() : value;

/** In base units, without a fraction of one. */
export const toBaseUnits = (value: Value, decimals: number): string =>
  new BigNumber(value || 0).shiftedBy(decimals).integerValue(BigNumber.ROUND_DOWN).toFixed();
