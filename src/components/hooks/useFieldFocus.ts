import { type FocusEventHandler, useState } from 'react';

type Control = HTMLInputElement | HTMLTextAreaElement;

type FocusHandlers<Field> = {
  readonly onFocus?: FocusEventHandler<Field>;
  readonly onBlur?: FocusEventHandler<Field>;
};

/** Whether an input has the focus. The input takes `focusHandlers` in place of the caller's own, which come after. */
export function useFieldFocus<Field extends Control>({ onFocus, onBlur }: FocusHandlers<Field> = {}) {
  const [isActive, setIsActive] = useState(false);
  const focusHandlers: Required<FocusHandlers<Field>> = {
    onFocus: (event) => {
      setIsActive(true);
      onFocus?.(event);
    },
    onBlur: (event) => {
      // What is no number has no value, and would lie below the label.
      setIsActive(event.target.validity.badInput);
      onBlur?.(event);
    },
  };
  return { isActive, focusHandlers };
}
