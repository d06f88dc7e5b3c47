import type { SyntheticEvent } from 'react';
import { digitsOnly } from '~/lib/text';
import { rewriteInput } from '../rewriteInput';
import { TextField, type TextFieldProps } from './TextField';

export type NumericFieldProps = Omit<TextFieldProps, 'type' | 'ref'>;

/**
 * A text of digits and points. Whether it is a number, the caller decides, who also holds it as text: "10." would lose
 * its point otherwise.
 */
// A keyboard of numbers is not asked for: in many languages its only sign is a comma, which is dropped.
export const NumericField = ({ onChange, onFocus, onBlur, ...others }: NumericFieldProps) => (
  <TextField
    {...others}
    type="text"
    onChange={withDigitsOnly(onChange)}
    onFocus={withDigitsOnly(onFocus)}
    onBlur={withDigitsOnly(onBlur)}
  />
);

/** The handler finds in the input what is left of the text. */
const withDigitsOnly =
  <Event extends SyntheticEvent<HTMLInputElement>>(handler?: (event: Event) => void) =>
  (event: Event): void => {
    rewriteInput(event.currentTarget, digitsOnly);
    handler?.(event);
  };
