/*
 * Compares nested data by content. isEqual calls itself for list items and record values, and
 * isPlainRecord decides which objects are opened at all.
 */
import { isBigNumber } from './bigNumber';

export type PlainRecord = Record<string, unknown>;

export function isPlainRecord(value: unknown): value is PlainRecord {
  if (typeof value !== 'object' || value === null || isBigNumber(value)) return false;
  const prototype = Object.getPrototypeOf(value);
  // A literal's prototype ends the chain; instances of classes, dates and maps have a longer one
  // and are refused.
  return prototype === null || Object.getPrototypeOf(prototype) === null;
}

/** Deep structural equality: records by their keys, lists in order, big numbers by value, all else by identity. */
export function isEqual(first: unknown, second: unknown): boolean {
  // NaN equals itself here, while 0 and -0 differ.
  if (Object.is(first, second)) return true;
  if (isBigNumber(first)) return isBigNumber(second) && first.eq(second);
  if (Array.isArray(first))
    return (
      Array.isArray(second) &&
      first.length === second.length &&
      first.every((item, index) => isEqual(item, second[index]))
    );
  if (!isPlainRecord(first) || !isPlainRecord(second)) return false;
  const keys = Object.keys(first);
  // Equal counts alone would not do: { a: undefined } and { b: undefined } must differ.
  return (
    keys.length === Object.keys(second).length &&
    keys.every((key) => Object.hasOwn(second, key) && isEqual(first[key], second[key]))
  );
}
