export type FormattingOptions = {
  /** A decimal number as text: digits, at most one ".", an optional minus sign. */
  readonly value: string;
  readonly decimalsSeparator?: string;
  readonly thousandsSeparator?: string;
  readonly numberOfDecimals?: number | 'auto';
  /** With "auto": as many decimals as the size of the number deserves, not as many as it has. */
  readonly autoDecimals?: boolean;
  readonly maxDecimals?: number;
};

const MOST_AUTOMATIC_DECIMALS = 17;

/**
 * Writes a numeric text with separators and a chosen number of decimals. Digits are cut, never rounded.
 *
 * @example
 * formatNumericString({ value: '1234567.891', thousandsSeparator: ',' }); // "1,234,567"
 */
export function formatNumericString(options: FormattingOptions): string {
  const {
    value,
    decimalsSeparator = '.',
    thousandsSeparator = '',
    numberOfDecimals = 'auto',
    autoDecimals = true,
    maxDecimals = 17,
  } = options;
  check(typeof value === 'string', '`value` param must be a string');
  check(value !== '', '`value` cannot be empty');
  check(/^[\d-][\d.-]*$/.test(value), '`value` must contain only digits, dot and minus sign');
  check(value.split('.').length <= 2, '`value` must contain one dot at most');
  check(
    typeof numberOfDecimals === 'number' || numberOfDecimals === 'auto',
    '`numberOfDecimals` param must be a number',
  );
  check(typeof decimalsSeparator === 'string', '`decimalsSeparator` param must be a string');
  check(typeof thousandsSeparator === 'string', '`thousandsSeparator` param must be a string');
  check(typeof autoDecimals === 'boolean', '`autoDecimals` param must be a boolean');

  const [units = '', decimals = ''] = value.split('.');
  const whole = units.replace(/\d(?=(\d{3})+$)/g, `$&${thousandsSeparator.replaceAll('$', '$$$$')}`);
  const count = countDecimals();
  return count >= 1 ? whole + decimalsSeparator + decimals.slice(0, count).padEnd(count, '0') : whole;

  function countDecimals(): number {
    if (numberOfDecimals === 'auto' && autoDecimals) return getAutomaticDecimals(value, units, decimals);
    const count = numberOfDecimals === 'auto' ? decimals.length : numberOfDecimals;
    if (autoDecimals || count <= maxDecimals) return count;
    // A tiny value is never written as zeros only.
    return /^0*$/.test(decimals.slice(0, maxDecimals)) ? firstDigitThatCounts(decimals) : maxDecimals;
  }
}

/** None from 10 up, else as many as it takes to reach the first digit that is not zero. */
export function getAutomaticDecimals(_value: string, units: string, decimals: string): number {
  if (units.replace('-', '').length > 1) return 0;
  const count = firstDigitThatCounts(decimals);
  return count <= MOST_AUTOMATIC_DECIMALS ? count : 0;
}

/** Counted from 1; 0 when all are zeros. */
const firstDigitThatCounts = (decimals: string): number => decimals.search(/[1-9]/) + 1;

function check(holds: boolean, message: string): asserts holds {
  if (!holds) throw new Error(message);
}
