import { type ComponentProps, useState } from 'react';
import { WithNoAnalytics } from '../atoms/WithNoAnalytics';
import { TextField, type TextFieldProps } from '../molecules/TextField';

type PasswordFieldProps = Omit<
  TextFieldProps,
  'type' | 'trailingIcon' | 'trailing' | 'onMouseDownTrailingIcon' | 'onMouseUpTrailingIcon'
>;

/** Shows dots, and the password itself only while its eye is pressed. Usage recordings leave it out. */
export const PasswordField = WithNoAnalytics((props: PasswordFieldProps) => {
  const [visible, setVisible] = useState(false);
  const reveal = (event: Event) => {
    // The press is no business of the field around the eye: it neither gives nor takes the focus.
    event.preventDefault();
    event.stopPropagation();
    setVisible(true);
    onceAnyOf(PRESS_ENDS, () => setVisible(false));
  };
  return (
    <TextField
      {...props}
      type={visible ? 'text' : 'password'}
      trailingIcon="visibility"
      onMouseDownTrailingIcon={reveal}
    />
  );
});

/** The mouse may be released beside the eye, and another window or a call may take the release away. */
const PRESS_ENDS = ['mouseup', 'touchend', 'touchcancel', 'keyup', 'contextmenu', 'blur', 'visibilitychange'];

function onceAnyOf(types: readonly string[], listener: () => void): void {
  const listening = new AbortController();
  const hear = () => {
    listening.abort();
    listener();
  };
  for (const type of types) window.addEventListener(type, hear, { capture: true, signal: listening.signal });
}

type FormStatePasswordFieldProps = ComponentProps<typeof PasswordField> & {
  /** The form's binding. */
  readonly field: Pick<PasswordFieldProps, 'name' | 'value' | 'onChange' | 'onBlur'>;
};

/** A password field of a form that keeps its own values, as `useSubmission` does. */
export const FormStatePasswordField = ({ field, ...others }: FormStatePasswordFieldProps) => (
  <PasswordField {...others} {...field} />
);
