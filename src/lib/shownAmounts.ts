import { SIGNIFICANT_DIGITS } from './amount';
import { BigNumber, toBigNumber } from './bigNumber';

// How the pages where one kind of money is given for another write an amount: decimal texts in whole units. What is shown is
// never computed with again, for it is not exact.

/** What an empty field counts as. */
export const DEFAULT_VALUE = '0';

/** As many as a keypad writes into a field. */
const MAX_VALUE_CHARS = 12;

const round = (value: string, mode: BigNumber.RoundingMode): string =>
  toBigNumber(value).precision(SIGNIFICANT_DIGITS, mode).toFixed();

/** To five significant digits, in the whole part too: 1234567 reads "1234600". */
export const roundCeil = (value: string): string => round(value, BigNumber.ROUND_CEIL);
export const roundFloor = (value: string): string => round(value, BigNumber.ROUND_FLOOR);

/** The user gives no more than this. What is still being typed, as "12.", stays as it is. */
export const formatSendValue = (value: string): string => (value.endsWith('.') ? value : roundCeil(value));
/** The user gets no less than this. */
export const formatReceiveValue = (value: string): string =>
  value.endsWith('.') ? value : roundFloor(value);

/** What a field takes of a text: the rest is cut off, and nothing is rounded. */
export const normalize = (value?: string): string => (value || DEFAULT_VALUE).slice(0, MAX_VALUE_CHARS);
