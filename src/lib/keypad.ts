export const DIGITS = ['1', '2', '3', '4', '5', '6', '7', '8', '9'] as const;
/** How an amount below one starts. */
export const SUB_UNIT = '0.';

export type Key = (typeof DIGITS)[number] | '0' | '.' | 'backspace';

/**
 * The text of an amount after a press on the keypad. What is no number yet, a lone zero too, makes room for the key.
 *
 * @example
 * press('12', '.'); // "12."
 * press('0', '7'); // "7"
 */
export function press(value: string, key: Key): string {
  if (key === 'backspace') return value.slice(0, -1);
  if (isValidValue(value)) return value + key;
  return key === '.' ? SUB_UNIT : key;
}

const isValidValue = (value: string): boolean =>
  Boolean(Number.parseFloat(value)) || value.startsWith(SUB_UNIT);
