/*
 * Pins the texts that formatNumericString gives and the messages with which it refuses bad
 * options.
 */
import { expect, test } from 'vitest';
import { type FormattingOptions, formatNumericString } from './formatting';

// By default "0.00345" is cut at its first digit that is not zero, giving 0.003. With autoDecimals
// off, 19 decimals are cut to the default limit of 17. A limit of 2 would leave "0.0012" as zeros
// only, so the third decimal is shown as well.
test.each<[FormattingOptions, string]>([
  [{ value: '1234567.891', thousandsSeparator: ',' }, '1,234,567'],
  [{ value: '-1234567', thousandsSeparator: '.' }, '-1.234.567'],
  [{ value: '-123456', thousandsSeparator: '.' }, '-123.456'],
  [{ value: '0.00345' }, '0.003'],
  [{ value: '5.5' }, '5.5'],
  [{ value: '0.000' }, '0'],
  [{ value: '12.3', numberOfDecimals: 4 }, '12.3000'],
  [{ value: '1.239', numberOfDecimals: 2, decimalsSeparator: ',' }, '1,23'],
  [{ value: '7.5', numberOfDecimals: 0 }, '7'],
  [{ value: '0.000000000000000001', autoDecimals: false }, '0.000000000000000001'],
  [{ value: '0.1234567890123456789', autoDecimals: false }, '0.12345678901234567'],
  [{ value: '123', autoDecimals: false }, '123'],
  [{ value: '0.0012', numberOfDecimals: 4, autoDecimals: false, maxDecimals: 2 }, '0.001'],
])('%o', (options, text) => expect(formatNumericString(options)).toBe(text));

// The cast below lets wrong types through to the checks at run time.
test.each([
  [{ value: 5 }, '`value` param must be a string'],
  [{ value: '' }, '`value` cannot be empty'],
  [{ value: '1e-7' }, '`value` must contain only digits, dot and minus sign'],
  [{ value: '1.2.3' }, '`value` must contain one dot at most'],
  [{ value: '1', numberOfDecimals: '2' }, '`numberOfDecimals` param must be a number'],
])('%o is refused', (options, message) =>
  expect(() => formatNumericString(options as FormattingOptions)).toThrow(message),
);
