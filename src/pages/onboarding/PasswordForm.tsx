/*
 * Takes a password and its repetition and submits once both are valid and the owner agrees. The
 * errors are derived from the values at each render, while a single touched flag holds them back
 * on a fresh form. A press on the disabled button counts as well: it brings the errors out or
 * tells the owner.
 */
import { type ChangeEvent, useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { useFormInView } from '~/components/hooks/useFormInView';
import { PasswordField } from '~/components/organisms/PasswordField';
import { translate } from '~/translations';
import { findLengthError, findMatchError } from './newPassword';

type PasswordFormProps = {
  /** The owner's own condition. */
  readonly canSubmit?: boolean;
  readonly onSubmit: (password: string) => void;
  /** Nothing but the owner's condition has kept a press from submitting. */
  readonly onEarlySubmit?: (password: string) => void;
};

/** The older form for a new password. From the first key or press on it complains about both fields. */
export function PasswordForm({ canSubmit = true, onSubmit, onEarlySubmit }: PasswordFormProps) {
  const form = useFormInView<HTMLDivElement>();
  const [values, setValues] = useState({ password: '', repeatedPassword: '' });
  const [touched, setTouched] = useState(false);
  const { password, repeatedPassword } = values;
  const passwordError = findLengthError(password);
  // An empty repetition skips the comparison and gets the length error. With "abcd" above and
  // "abc" here the mismatch is reported first; the length is judged only once the two agree.
  const repeatedError =
    (repeatedPassword && findMatchError(repeatedPassword, password)) || findLengthError(repeatedPassword);

  const isComplete = !passwordError && !repeatedError;

  // Gives each field its own handler and copies the other field's value along, since setValues
  // replaces the whole object.
  const change =
    (name: keyof typeof values) =>
    ({ target }: ChangeEvent<HTMLInputElement>) => {
      setValues({ ...values, [name]: target.value });
      setTouched(true);
    };
  const submit = () => {
    // Takes the focus from whatever holds it before the owner acts, which also puts away a phone's
    // keyboard.
    (document.activeElement as HTMLElement | null)?.blur();
    onSubmit(password);
  };

  return (
    <Flex ref={form}>
      <PasswordField
        label={translate('password_form.enter_password')}
        value={password}
        error={touched ? passwordError : ''}
        onChange={change('password')}
        data-hook="enter-password-field"
      />
      <PasswordField
        label={translate('password_form.repeat_password')}
        value={repeatedPassword}
        error={touched ? repeatedError : ''}
        onChange={change('repeatedPassword')}
        data-hook="repeat-enter-password-field"
      />
      <Button
        fullWidth
        disabled={!canSubmit || !touched || !isComplete}
        onClick={submit}
        onDisabledClick={() => {
          // Makes the errors of an untouched form visible, so that the press is answered.
          setTouched(true);
          // With an error in either field the owner hears nothing, and without a handler the press
          // ends here.
          if (isComplete) onEarlySubmit?.(password);
        }}
        data-hook="next-button"
      >
        {translate('shared.next')}
      </Button>
    </Flex>
  );
}
