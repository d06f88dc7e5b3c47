import type { Trade } from '~/api/exchange';
import { utcToTimestamp } from '~/lib/dateTime';

type Priced = Pick<Trade, 'price'>;

/** What only the whole list tells of its trades: how long their prices are, and which way each moved the price. */
export function compareTrades(trades: readonly Priced[]) {
  let digits = 0;
  let before = 0;
  let isUp = true;
  // The newest come first.
  const directions = trades.reduceRight<boolean[]>((found, { price }) => {
    digits = Math.max(digits, countDigits(removeTrailingZeros(price)));
    const now = Number(price);
    if (now !== before) isUp = now > before;
    before = now;
    found.push(isUp);
    return found;
  }, []);
  return { digits, directions: directions.reverse() };
}

export const formatTrade = ({ price, size, lastUpdatedAt }: Trade, digits: number) => ({
  price: padPrice(removeTrailingZeros(price), digits),
  size,
  timestamp: utcToTimestamp(lastUpdatedAt),
});

/** Zeros make all prices equally long, so that they can be compared at a glance. */
function padPrice(price: string, digits: number): string {
  const missing = digits - countDigits(price);
  return missing > 0 ? `${price}${price.includes('.') ? '' : '.'}${'0'.repeat(missing)}` : price;
}

const removeTrailingZeros = (price: string): string =>
  price.includes('.') ? price.replace(/\.?0+$/, '') : price;

const countDigits = (price: string): number => price.length - (price.includes('.') ? 1 : 0);
