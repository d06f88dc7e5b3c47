import { type FormEvent, type ReactNode, type RefObject, useRef } from 'react';
import type { ButtonVariant } from '~/lib/buttonVariants';
import { translate } from '~/translations';
import { passwordValidator } from '~/wallet/vault';
import { Body } from '../../atoms/Body';
import { Button } from '../../atoms/Button';
import { Flex } from '../../atoms/Flex';
import { useFormInView } from '../../hooks/useFormInView';
import { useSubmission } from '../../hooks/useSubmission';
import { Sheet, type SheetProps } from '../../molecules/Sheet';
import { styled } from '../../styled';
import { FormStatePasswordField } from '../PasswordField';

const Column = styled(Flex)`
  padding: 0 16px 16px;
`;

/** What the user has confirmed, and with what. */
export type Confirmation = {
  /** Checked. Empty when the device is to give the password that it remembers. */
  readonly password: string;
  readonly requiredBiometric: boolean;
  readonly onUnlock: (password: string) => void;
};

type UnlockFormProps = {
  readonly buttonText?: string;
  readonly buttonVariant?: ButtonVariant;
  /** A typed password must pass the device's biometric check too. */
  readonly requiredBiometric?: boolean;
  /** Who types no password is asked for the finger or the face in its place. */
  readonly rememberPasswordEnabled?: boolean;
  /** There is a field for the password all the same. */
  readonly canBeTyped?: boolean;
  /** Takes the password once it is checked. Nobody waits for what it returns. */
  readonly onUnlock?: (password: string) => unknown;
  /** Finds the password to unlock with, and hands it over. */
  readonly submitHandler?: (confirmation: Confirmation) => Promise<void> | void;
};

export type UnlockSheetProps = UnlockFormProps &
  Omit<SheetProps, 'title' | 'onClose' | 'children'> & {
    readonly title?: string;
    readonly actionText?: string;
    readonly onClose?: () => void;
    /** What is being confirmed. */
    readonly children?: ReactNode;
  };

/** Asks for the wallet's password before something is signed or shown. */
export function UnlockSheet({
  title,
  actionText,
  children,
  show,
  onClose = ignore,
  buttonText,
  buttonVariant,
  requiredBiometric,
  rememberPasswordEnabled,
  canBeTyped,
  onUnlock,
  submitHandler,
  ...others
}: UnlockSheetProps) {
  const field = useRef<HTMLInputElement>(null);
  return (
    <Sheet
      title={title || translate('unlock.title')}
      show={show}
      onClose={onClose}
      // A phone's keyboard would cover what is being confirmed.
      initialFocus={children ? undefined : field}
      {...others}
    >
      <Column>
        {actionText && (
          <Body color="ink500" fontWeight="weightLight" mt="0">
            {actionText}
          </Body>
        )}
        {children && <Flex mb={16}>{children}</Flex>}
        <UnlockForm
          // Each time the sheet opens or closes: a closed one holds no password, and what it was checking is forgotten.
          key={String(show)}
          buttonText={buttonText}
          buttonVariant={buttonVariant}
          requiredBiometric={requiredBiometric}
          rememberPasswordEnabled={rememberPasswordEnabled}
          canBeTyped={canBeTyped}
          fieldRef={field}
          onUnlock={onUnlock}
          submitHandler={submitHandler}
        />
      </Column>
    </Sheet>
  );
}

function UnlockForm({
  buttonText,
  buttonVariant = 'primary',
  requiredBiometric = false,
  rememberPasswordEnabled = false,
  canBeTyped = false,
  fieldRef,
  onUnlock = ignore,
  submitHandler = ignore,
}: UnlockFormProps & { readonly fieldRef: RefObject<HTMLInputElement | null> }) {
  const form = useFormInView<HTMLFormElement>();
  const { fieldOf, errors, submit } = useSubmission({
    initialValues: { password: '' },
    validate: async (values) => {
      if (values.password || !rememberPasswordEnabled) await passwordValidator(values);
    },
    onSubmit: ({ password }, signal) =>
      submitHandler({
        password,
        requiredBiometric,
        onUnlock: (confirmed) => {
          if (!signal.aborted) onUnlock(confirmed);
        },
      }),
  });
  const submitWithKey = (event: FormEvent) => {
    event.preventDefault();
    submit();
  };
  return (
    <form ref={form} onSubmit={submitWithKey}>
      {(canBeTyped || !rememberPasswordEnabled) && (
        <FormStatePasswordField
          ref={fieldRef}
          field={fieldOf('password')}
          label={translate('unlock.placeholder')}
          error={errors.password}
          showError={false}
          data-hook="password-input"
        />
      )}
      <Button block variant={buttonVariant} data-hook="password-prompt-unlock-button" onClick={submit}>
        {buttonText || translate('unlock.cta')}
      </Button>
    </form>
  );
}

const ignore = (): void => {};
