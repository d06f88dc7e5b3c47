import { type FocusEventHandler, useState } from 'react';

type FocusHandlers = {
  readonly onFocus?: FocusEventHandler<HTMLInputElement>;
  readonly onBlur?: FocusEventHandler<HTMLInputElement>;
};

/** Whether an input has the focus. The input takes `focusHandlers` in place of the caller's own, which come after. */
export function useFieldFocus({ onFocus, onBlur }: FocusHandlers) {
  const [isActive, setIsActive] = useState(false);
  const focusHandlers: Required<FocusHandlers> = {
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
