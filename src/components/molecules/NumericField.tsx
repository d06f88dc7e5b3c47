import type { SyntheticEvent } from 'react';
import { digitsOnly, pointForComma } from '~/lib/text';
import { rewriteInput } from '../rewriteInput';
import { TextField, type TextFieldProps } from './TextField';

export type NumericFieldProps = Omit<TextFieldProps, 'type' | 'ref'>;

/**
 * A text of digits and points. Whether it is a number, the caller decides, who also holds it as text: "10." would lose
 * its point otherwise.
 */
export function NumericField({ value = '', onChange, onFocus, onBlur, ...others }: NumericFieldProps) {
  /** The handler finds in the input what is left of the text. */
  const withDigitsOnly =
    <Event extends SyntheticEvent<HTMLInputElement>>(handler?: (event: Event) => void) =>
    (event: Event): void => {
      const { inputType } = event.nativeEvent as Partial<InputEvent>;
      // "1,234" pasted over "1234" looks as if its comma were typed.
      const before = inputType === 'insertFromPaste' ? '' : value;
      rewriteInput(event.currentTarget, (text) => pointForComma(text, before));
      rewriteInput(event.currentTarget, digitsOnly);
      handler?.(event);
    };
  return (
    <TextField
      {...others}
      type="text"
      value={value}
      onChange={withDigitsOnly(onChange)}
      onFocus={withDigitsOnly(onFocus)}
      onBlur={withDigitsOnly(onBlur)}
    />
  );
}
