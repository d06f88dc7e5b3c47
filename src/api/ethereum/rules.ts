import { INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { isAddress } from '~/lib/ethereumAddress';
import { toInternalAddress } from '~/lib/etherNames';
import { LONGEST, shortText } from '~/lib/quantityRules';
import { count, fail, type Rule, where } from '~/lib/schema';

/**
 * The kinds of values of which the Ethereum service's requests and answers are made.
 */

/** "0x" and digits, whose number may be bounded in bytes. */
export const hex0x =
  ({ minBytes = 0, maxBytes = Number.POSITIVE_INFINITY } = {}): Rule<string> =>
  (value) => {
    if (typeof value !== 'string' || !/^0x[\da-f]*$/i.test(value)) fail('needs to be "0x" and hex digits');
    if (value.length < 2 * minBytes + 2) fail('too short');
    if (value.length > 2 * maxBytes + 2) fail('too long');
    return value;
  };
export const exactBytes = (bytes: number): Rule<string> => hex0x({ minBytes: bytes, maxBytes: bytes });
export const bits128 = exactBytes(16);
export const bits256 = exactBytes(32);

/** Hands the address on in lower case: the wallet compares addresses letter by letter. */
export const ethAddress: Rule<string> = (value) =>
  typeof value === 'string' && value.startsWith('0x') && isAddress(value)
    ? value.toLowerCase()
    : fail('needs to be an ethereum address');

/** Of a token. Anybody can publish one that claims billions, and no amount of it could be written down. */
export const decimalPlaces: Rule<number> = where(
  count,
  (places) => places > 255 && 'needs to fit into a byte',
);

/** The address of an asset as the wallet names it: "ether", whatever name another service has for Ether. */
export const assetAddress: Rule<string> = (value) =>
  value === INTERNAL_ETHER_ADDRESS ? INTERNAL_ETHER_ADDRESS : toInternalAddress(ethAddress(value));

export function bigNumber(value: unknown): BigNumber | undefined {
  if (value === null || value === '') return undefined;
  if (value instanceof BigNumber) return value;
  try {
    const number = new BigNumber(typeof value === 'string' ? shortText(value) : (value as number));
    // A large exponent stands for as many digits.
    if (Math.abs(number.e ?? 0) < LONGEST) return number;
  } catch {
    // Told below.
  }
  return fail(
    typeof value === 'string'
      ? 'needs to be a numeric string'
      : 'needs to be a BigNumber instance or a numeric value allowed by the BigNumber constructor',
  );
}

export function integer(value: unknown): BigNumber | undefined {
  const number = bigNumber(value);
  return number === undefined || number.isInteger() ? number : fail('needs to be an integer');
}

/** A whole number, or a text that begins with one, hexadecimal behind "0x". Null and the empty text stay. */
export function hexInteger(value: unknown): number | null | '' {
  if (value === null || value === '') return value;
  if (typeof value === 'number') return count(value);
  if (typeof value !== 'string' || !/\d/.test(value)) fail('needs to be a number or an hex string');
  return count(Number.parseInt(value, value.startsWith('0x') ? 16 : 10));
}

/** Unix seconds, as a number or a text. */
export type Timestamp = number | string;

export function timestamp(value: unknown): Timestamp {
  const isNumeric = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
  const isTime = isNumeric && !Number.isNaN(new Date(Number(value) * 1000).getTime());
  return isTime ? (value as Timestamp) : fail('needs to be a time');
}
