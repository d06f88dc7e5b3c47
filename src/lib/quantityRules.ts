import { BigNumber } from './bigNumber';
import { utcToTimestamp } from './dateTime';
import { fail, type Rule, text, where } from './schema';

// What others call an amount or a time, in the one form that can be calculated with and shown.

/** In characters. The largest amount of a contract has 78 digits; to calculate with a much longer one takes minutes. */
export const LONGEST = 120;

/** Text of others that is short enough to be worked on. */
export const shortText: Rule<string> = where(text, ({ length }) => length > LONGEST && 'needs to be shorter');

/** An exponent of three digits would make a text that only blocks the application. */
const NUMBER = /^-?(\d+(\.\d+)?|\.\d+)(e[+-]?\d{1,2})?$/i;

/** Decimal text without an exponent. A number is taken too, and gets all its digits. */
export const decimal: Rule<string> = (value) => {
  const digits = shortText(typeof value === 'number' ? String(value) : value);
  if (!NUMBER.test(digits)) fail('needs to be a quantity');
  return /^-?\d[\d.]*$/.test(digits) ? digits : new BigNumber(digits).toFixed();
};

/** The same for whole numbers of at least 0, of which contracts are told: an amount in base units, a rate. */
export const baseUnits: Rule<string> = (value) => {
  const number = new BigNumber(decimal(value));
  return number.isInteger() && number.gte(0)
    ? number.toFixed()
    : fail('needs to be a whole number of at least 0');
};

/** The last one that the platform knows, in seconds. It fails to write a later one. */
const END_OF_TIME = 8.64e12;

/** Unix seconds. Times of the hosted store are records that hold them. */
export const unixTime: Rule<number> = (value) => {
  const given = typeof value === 'object' ? (value as { readonly seconds?: unknown } | null)?.seconds : value;
  const time = Number(decimal(given));
  return Math.abs(time) <= END_OF_TIME ? Math.floor(time) : fail('needs to be a time');
};

/** A date and time as text, which `utcToTimestamp` reads. */
export const dateText: Rule<string> = where(
  shortText,
  (date) => Number.isNaN(utcToTimestamp(date)) && 'needs to be a date',
);
