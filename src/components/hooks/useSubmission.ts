import { type ChangeEvent, useEffect, useRef, useState } from 'react';
import { isPlainRecord } from '~/lib/equality';
import { report } from '~/store/shared/supervisor';

type Texts = Readonly<Record<string, string>>;

type SubmissionProps<Values extends Texts> = {
  readonly initialValues: Values;
  /** Fails with a record of what is wrong, by field. */
  readonly validate: (values: Values) => Promise<unknown>;
  /** The signal tells whether the form has left the screen, for what comes later. */
  readonly onSubmit: (values: Values, signal: AbortSignal) => unknown;
  /** The form is not emptied, since it leaves the screen as soon as it has done its work. */
  readonly keepsValues?: boolean;
};

/**
 * The values of a form that is checked when it is submitted, never while the user types. What passes the check is
 * submitted, and the form is empty again. It cannot be submitted twice at once, and when it leaves the screen, a check
 * that still runs leads to nothing.
 *
 * @example
 * const { fieldOf, errors, submit } = useSubmission({
 *   initialValues: { password: '' },
 *   validate: passwordValidator,
 *   onSubmit: ({ password }) => onUnlock(password),
 * });
 * return <FormStatePasswordField field={fieldOf('password')} error={errors.password} />;
 */
export function useSubmission<Values extends Texts>({
  initialValues,
  validate,
  onSubmit,
  keepsValues = false,
}: SubmissionProps<Values>) {
  const [values, setValues] = useState(initialValues);
  const [errors, setErrors] = useState<Partial<Texts>>({});
  const running = useRef<AbortController>(undefined);
  useEffect(() => () => running.current?.abort(), []);

  async function submit(): Promise<void> {
    if (running.current) return;
    running.current = new AbortController();
    const { signal } = running.current;
    setErrors({});
    try {
      await validate(values);
      if (signal.aborted) return;
      if (!keepsValues) setValues(initialValues);
      await onSubmit(values, signal);
    } catch (failure) {
      if (isPlainRecord(failure)) setErrors(failure as Texts);
      else report(failure);
    } finally {
      running.current = undefined;
    }
  }

  const fieldOf = (name: keyof Values & string) => ({
    name,
    value: values[name],
    onChange: ({ target }: ChangeEvent<HTMLInputElement>) =>
      setValues((others) => ({ ...others, [name]: target.value })),
  });

  return { values, errors, fieldOf, submit };
}
