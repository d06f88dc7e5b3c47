import { BigNumber } from 'bignumber.js';

export { BigNumber };

/**
 * Either an instance of the type, or one that was made by another copy of the library and says so. Data from outside may
 * say the same, but brings no methods.
 */
export function isBigNumber(value: unknown): value is BigNumber {
  if (value instanceof BigNumber) return true;
  const other = value as { readonly isBigNumber?: unknown; readonly eq?: unknown } | null | undefined;
  return Boolean(other?.isBigNumber) && typeof other?.eq === 'function';
}

/**
 * The one way to turn outside data into a big number. Plain numbers are refused: by the time a quantity has been a
 * float, its last digits are wrong.
 *
 * @example
 * toBigNumber('0x1f'); // 31
 * toBigNumber(''); // 0
 */
export function toBigNumber(value?: unknown): BigNumber {
  if (value === undefined || value === '') return new BigNumber(0);
  if (typeof value === 'string') return new BigNumber(value);
  if (isBigNumber(value)) return value;
  throw new Error(`big number should be created only with strings, ${typeof value} found.`);
}

/** What screens hand over. Plain numbers are welcome here: their digits are those that the user sees. */
export type Quantity = BigNumber | string | number;

/** An empty field, and a value that is not there yet, count as zero. */
export const readQuantity = (value?: Quantity | null | false): BigNumber => new BigNumber(value || 0);

/** Reads hexadecimal digits that carry no prefix. */
export const fromHexString = (hex: string): BigNumber => new BigNumber(hex, 16);

/** For the encoders of contract calls, which take the language's own integers. */
export const bigNumberToBN = (value: BigNumber): bigint => BigInt(value.toFixed());

const SALT_DIGITS = 77;
const SALT_LIMIT = 10n ** BigInt(SALT_DIGITS);

/** A uniformly drawn integer below 10^77, which always fits an unsigned 256-bit word, as decimal text. */
export function generate256bitSalt(): string {
  for (;;) {
    const bytes = crypto.getRandomValues(new Uint8Array(32));
    const drawn = bytes.reduce((number, byte) => (number << 8n) | BigInt(byte), 0n);
    // 2^256 is a little more than 10^77: what lies above is drawn again, or small salts would come more often.
    if (drawn < SALT_LIMIT) return drawn.toString();
  }
}
