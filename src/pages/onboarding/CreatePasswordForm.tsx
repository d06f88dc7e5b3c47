/*
 * Collects a new password and its repetition, and hands the password to createWallet. The errors
 * are worked out afresh from the values at each render, and the touched fields decide which of
 * them are displayed. Each field trims its text before the form sees it, so checks and submission
 * work on the same trimmed values.
 */
import { type ChangeEvent, type ComponentProps, type KeyboardEvent, useRef, useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { useFormInView } from '~/components/hooks/useFormInView';
import { useFormNotice } from '~/components/hooks/useFormNotice';
import { PasswordField } from '~/components/organisms/PasswordField';
import { rewriteInput } from '~/components/rewriteInput';
import { trimTyped } from '~/lib/typedText';
import { WARNING } from '~/store/notifications/actions';
import { translate } from '~/translations';
import { findLengthError, findMatchError } from './newPassword';

/**
 * The names serve as keys of the values, the errors and the touched marks alike, so a field added
 * here needs a rule in validate and a starting value too.
 */
const FIELDS = [
  { name: 'password', label: 'password_form.enter_password', hook: 'create-password-field' },
  { name: 'confirm-password', label: 'password_form.repeat_password', hook: 'confirm-password-field' },
] as const;

type Values = Readonly<Record<(typeof FIELDS)[number]['name'], string>>;

/** What is wrong, the first field first. A missing confirmation does not match, whatever the password is. */
const validate = ({ password, 'confirm-password': confirmation }: Values) => ({
  password: findLengthError(password),
  'confirm-password': findMatchError(confirmation, password || undefined),
});

type CreatePasswordFormProps = { readonly createWallet: (password: string) => void };

/** Takes a new password twice, and complains about a field once the user has left it. */
export function CreatePasswordForm({ createWallet }: CreatePasswordFormProps) {
  const form = useFormInView<HTMLDivElement>();
  const [values, setValues] = useState<Values>({ password: '', 'confirm-password': '' });
  // Filled on leaving a field, never emptied. Until the first entry the button counts as disabled
  // even with two good values; its disabled press then finds no error and creates the wallet all
  // the same.
  const [touched, setTouched] = useState<Partial<Record<keyof Values, true>>>({});
  // Set by the first text that is not empty and never taken back, so the button does not vanish
  // again when the fields are cleared.
  const [isDirty, setIsDirty] = useState(false);
  const notify = useFormNotice(values);
  const errors = validate(values);
  // The password's error comes before that of the confirmation, so a press on the disabled button
  // names one problem at a time.
  const error = errors.password ?? errors['confirm-password'];

  return (
    <Flex ref={form}>
      <Flex data-hook="create-password-form">
        {FIELDS.map(({ name, label, hook }) => (
          <NewPasswordField
            key={name}
            name={name}
            label={translate(label)}
            value={values[name]}
            error={touched[name] && errors[name]}
            onType={(text) => {
              setValues({ ...values, [name]: text });
              if (text) setIsDirty(true);
            }}
            onBlur={() => setTouched({ ...touched, [name]: true })}
            onKeyDown={leaveWithEnter}
            data-hook={hook}
          />
        ))}
      </Flex>
      {isDirty && (
        <Button
          fullWidth
          disabled={Boolean(error) || Object.keys(touched).length === 0}
          onClick={() => createWallet(values.password)}
          onDisabledClick={() => (error ? notify(error, WARNING) : createWallet(values.password))}
          data-hook="create-button"
        >
          {translate('password_form.cta_text')}
        </Button>
      )}
    </Flex>
  );
}

type NewPasswordFieldProps = Omit<ComponentProps<typeof PasswordField>, 'value' | 'onChange' | 'onBlur'> & {
  readonly value: string;
  readonly onType: (text: string) => void;
  readonly onBlur: () => void;
};

/** No password begins or ends with a blank, which nobody could see. */
function NewPasswordField({ value, onType, onBlur, ...others }: NewPasswordFieldProps) {
  // Carries what trimTyped held back from one change to the next. A ref is enough, as nothing
  // drawn depends on it.
  const heldBack = useRef('');
  const trim = ({ target }: ChangeEvent<HTMLInputElement>) => {
    // Text held back belongs at the end. With the caret at 2 in a text of 5 characters the user is
    // typing in the middle, so nothing is carried over; with the caret at 5 it is.
    const isTypedBehind = target.selectionEnd === target.value.length;
    const before = { text: value, heldBack: isTypedBehind ? heldBack.current : '' };
    // Has to read the input before rewriteInput changes it. Both calls of trimTyped get the same
    // earlier state, so the input and the form agree.
    const typed = trimTyped(target.value, before);
    rewriteInput(target, (text) => trimTyped(text, before).text);
    heldBack.current = typed.heldBack;
    onType(typed.text);
  };
  const leave = () => {
    // What was held back ends with the visit to the field and is not joined to text typed on a
    // later one.
    heldBack.current = '';
    onBlur();
  };
  return <PasswordField {...others} value={value} onChange={trim} onBlur={leave} />;
}

/** Closes the phone's keyboard, which may cover the other field and the button. */
function leaveWithEnter({ key, target }: KeyboardEvent): void {
  // Losing focus also runs the field's onBlur, so Enter marks it as touched and brings out its
  // error. It does not submit.
  if (key === 'Enter') (target as HTMLElement).blur();
}
