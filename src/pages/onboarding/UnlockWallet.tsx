/*
 * Asks for the password of an existing wallet, or offers biometrics in its place. UnlockWallet
 * brings the state and the handlers from the store, UnlockWalletForm keeps the password and its
 * errors through useSubmission, and UnlockWalletButton decides which of the two ways its single
 * button offers. A password is validated before it reaches onUnlock, which pauses and then
 * dispatches unlockWallet together with goBack. Biometrics skip the form and its validation and
 * are dispatched at once.
 */
import { type FormEvent, useEffect } from 'react';
import { Caption } from '~/components/atoms/Caption';
import { Unseen } from '~/components/atoms/Unseen';
import { getBiometricsIcon } from '~/components/biometricsIcons';
import { connect } from '~/components/connect';
import { useFormInView } from '~/components/hooks/useFormInView';
import { useSubmission } from '~/components/hooks/useSubmission';
import { IconButton } from '~/components/molecules/IconButton';
import { FormStatePasswordField } from '~/components/organisms/PasswordField';
import { styled } from '~/components/styled';
import { FullTemplate } from '~/components/templates/FullTemplate';
import type { BiometricType } from '~/native/biometrics';
import { wait } from '~/native/clock';
import { getBiometricType } from '~/store/device/selectors';
import type { PageProps } from '~/store/navigator/pageProps';
import { isFingerprintEnabled } from '~/store/preferences/selectors';
import type { RootState } from '~/store/reducer';
import { updateTos } from '~/store/termsOfService/updateTos';
import { lockedAt } from '~/store/ui/selectors';
import { biometricUnlock, unlockWallet } from '~/store/ui/unlockWallet/actions';
import { isGenerated } from '~/store/wallets/selectors';
import { translate } from '~/translations';
import { passwordValidator } from '~/wallet/vault';
import logo from './logo.svg';

/**
 * Takes its height from its contents and from the minimum set where it is used, so it may become
 * higher than the window and scroll.
 */
const Page = styled(FullTemplate)`
  flex: none;
  height: auto;
  justify-content: flex-start;
  padding-top: 4rem;
`;

/**
 * Measured by the shorter side of the window: 144px in one of 360 by 640.
 */
const Logo = styled.img`
  flex: none;
  width: 40vmin;
  margin-bottom: 8px;
`;

const Form = styled.form`
  width: 100%;
  padding: 32px 16px 0;
`;

type UnlockWalletProps = {
  /**
   * Needs both a generated wallet and the user's preference. Whether the device has a kind of
   * biometrics is a separate question, answered by biometricsType.
   */
  readonly biometricsAvailable: boolean;
  readonly biometricsType: BiometricType;
  /**
   * Serves as the key of the form. A new value makes React mount a fresh form, with an empty
   * password.
   */
  readonly lockedAt?: number;
  /**
   * The signal is looked at once, after the pause and before the dispatch.
   */
  readonly onUnlock: (password: string, signal: AbortSignal) => Promise<void>;
  readonly biometricUnlock: () => void;
};

/** Opens an existing wallet. */
export const UnlockWallet = connect(
  (state: RootState) => ({
    biometricsAvailable: isGenerated(state) && isFingerprintEnabled(state),
    biometricsType: getBiometricType(state),
    lockedAt: lockedAt(state),
  }),
  (dispatch, { goBack }: PageProps<'UNLOCK_WALLET'>) => ({
    biometricUnlock: () => void dispatch(biometricUnlock()),
    /** The loader comes when the phone's keyboard has gone, or the page would jump beneath it. */
    async onUnlock(password: string, signal: AbortSignal) {
      // Without the focus on a field, the phone puts its keyboard away; the pause that follows
      // gives it 300 milliseconds for that.
      (document.activeElement as HTMLElement | null)?.blur();
      await wait(300);
      // If the submission was aborted during the pause, the password goes nowhere. An abort after
      // this line no longer stops anything here.
      if (!signal.aborted) dispatch(unlockWallet(password, goBack));
    },
  }),
)(({ biometricsAvailable, biometricsType, lockedAt, onUnlock, biometricUnlock }: UnlockWalletProps) => {
  // At each look at the page, so that new terms wait for whoever comes in.
  useEffect(() => updateTos());
  // The larger of the two heights counts: with 100vh at 640px and an inner height of 400px, the
  // page remains at least 640px high.
  return (
    // The keyboard makes the window lower, and must not press the page together.
    <Page style={{ minHeight: `max(100vh, ${window.innerHeight}px)` }} data-hook="unlock-wallet-page">
      <Unseen as="h1">{translate('unlock.title')}</Unseen>
      <Logo src={logo} alt="logo" />
      <Caption color="ink300" fontSize="sizeBody1">
        {translate('shared.zorva_claim')}
      </Caption>
      <UnlockWalletForm
        // After a long pause it is another form: what was typed or pressed in the former one leads to nothing.
        key={lockedAt}
        biometricsAvailable={biometricsAvailable}
        biometricsType={biometricsType}
        biometricHandler={biometricUnlock}
        validator={passwordValidator}
        onSubmit={onUnlock}
      />
    </Page>
  );
});

/**
 * The form takes these as one rest object and hands them to the button without reading them.
 */
type BiometricsProps = {
  readonly biometricsAvailable: boolean;
  readonly biometricsType: BiometricType;
  readonly biometricHandler: () => void;
};

type UnlockWalletFormProps = BiometricsProps & {
  /** Fails with what is wrong, by field. */
  readonly validator: (values: { readonly password: string }) => Promise<void>;
  readonly onSubmit: UnlockWalletProps['onUnlock'];
};

function UnlockWalletForm({ validator, onSubmit, ...biometrics }: UnlockWalletFormProps) {
  const form = useFormInView<HTMLFormElement>();
  const { values, errors, fieldOf, submit } = useSubmission({
    initialValues: { password: '' },
    validate: validator,
    // The signal must be passed along, or onUnlock could not tell that the submission was given up
    // during its pause.
    onSubmit: ({ password }, signal) => onSubmit(password, signal),
    keepsValues: true,
  });
  // For the Enter key. Without preventDefault the browser would send the form itself and load the
  // page anew.
  const submitWithKey = (event: FormEvent) => {
    event.preventDefault();
    submit();
  };
  return (
    <Form ref={form} onSubmit={submitWithKey}>
      <FormStatePasswordField
        field={fieldOf('password')}
        label={translate('shared.password')}
        variant="onDarkBackground"
        error={errors.password}
        showError={false}
        data-hook="password-field"
      />
      <UnlockWalletButton passwordEmpty={!values.password} handleSubmit={submit} {...biometrics} />
    </Form>
  );
}

type UnlockWalletButtonProps = BiometricsProps & {
  readonly passwordEmpty: boolean;
  readonly handleSubmit: () => void;
};

/**
 * The first character typed turns the biometrics button into the one for the password, and
 * deleting it turns it back.
 */
function UnlockWalletButton({
  biometricsAvailable,
  biometricsType,
  passwordEmpty,
  handleSubmit,
  biometricHandler,
}: UnlockWalletButtonProps) {
  // All three conditions must hold. If biometrics are enabled but the type is "none", an empty
  // field still gets the password button, and a click on it submits the empty password to the
  // validator.
  if (passwordEmpty && biometricsAvailable && biometricsType !== 'none')
    return (
      <IconButton
        fullWidth
        icon={getBiometricsIcon(biometricsType)}
        onClick={biometricHandler}
        data-hook="unlock-with-biometrics-button"
      >
        {translate(`shared.unlock_with_${biometricsType}`)}
      </IconButton>
    );
  return (
    <IconButton
      fullWidth
      variant="transparent"
      icon="lock-open"
      onClick={handleSubmit}
      data-hook="unlock-with-password-button"
    >
      {translate('shared.unlock_with_password')}
    </IconButton>
  );
}
