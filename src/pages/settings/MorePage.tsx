/*
 * Shows the settings in sections, with the app version and the instance ID below them. Most
 * settings go to createSections just as they come in. Biometric unlock and the remembered password
 * are different: turning one on only notes it in enabling, which shows the matching unlock sheet,
 * and the store hears of it after the sheet has been unlocked. Turning one off skips the sheet.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Caption } from '~/components/atoms/Caption';
import { Flex } from '~/components/atoms/Flex';
import { Subtitle } from '~/components/atoms/Subtitle';
import { focusRing, pressable } from '~/components/focus';
import { AppBar } from '~/components/molecules/AppBar';
import { List } from '~/components/molecules/List';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { styled } from '~/components/styled';
import { MainPageTemplate } from '~/components/templates/MainPageTemplate';
import { colors } from '~/components/theme/colors';
import type { BiometricType } from '~/native/biometrics';
import type { RememberPassword } from '~/store/preferences/actions';
import { translate } from '~/translations';
import { createSections, type Settings } from './sections';

const Page = styled(MainPageTemplate)`
  background-color: ${colors.white};
`;

const SectionTitle = styled(Subtitle)`
  margin: 24px 16px 8px;
`;

const Footer = styled(Flex)`
  align-items: center;
  padding: 24px 16px;
  text-align: center;
`;

const InstanceId = styled(Caption)`
  margin-top: 4px;
  padding: 4px 8px;
  border-radius: 4px;
  cursor: pointer;
  overflow-wrap: anywhere;
  &:focus-visible {
    ${focusRing}
  }
`;

/**
 * The two click handlers are left out because the page makes them itself, from the two dispatch
 * functions below.
 */
export type MorePageProps = Omit<Settings, 'onBiometricUnlockClick' | 'onRememberPasswordClick'> & {
  readonly appVersion: string;
  readonly instanceId: string;
  readonly dispatchBiometricUnlock: (enable: boolean) => void;
  /**
   * Turning on carries the password along, turning off carries none.
   */
  readonly dispatchRememberPassword: (choice: RememberPassword) => void;
  readonly onInstanceIdClick: (instanceId: string) => void;
  readonly onMount: (biometricType: BiometricType) => void;
};

/** The settings, and what the support asks for: the version and the name of this installation. */
export function MorePage({
  appVersion,
  instanceId,
  dispatchBiometricUnlock,
  dispatchRememberPassword,
  onInstanceIdClick,
  onMount,
  ...settings
}: MorePageProps) {
  /** What the user turns on asks for the password first. */
  const [enabling, setEnabling] = useState<'biometricUnlock' | 'rememberPassword'>();
  // Used for giving up as well as after success. As enabling holds one value at a time, the two
  // sheets are never shown together.
  const close = () => setEnabling(undefined);
  // Takes the biometric type as it is when the page mounts. A later change of it does not call
  // onMount again, since the effect has no dependencies.
  const mount = useEffectEvent(() => onMount(settings.biometricType));
  useEffect(() => {
    mount();
  }, []);

  // The two handlers come after the spread, which completes the settings that MorePageProps leaves
  // without them.
  const sections = createSections({
    ...settings,
    // Turning on changes nothing in the store yet. If the sheet is closed without unlocking, the
    // preference stays as it was.
    onBiometricUnlockClick: (enable) =>
      enable ? setEnabling('biometricUnlock') : dispatchBiometricUnlock(false),
    onRememberPasswordClick: (enable) =>
      enable ? setEnabling('rememberPassword') : dispatchRememberPassword({ enable: false }),
  });
  // Prefix of the sheet's texts. The type 'none', for instance, gives
  // 'preferences.password_for_none', to which '.title' or '.message' is added. The const assertion
  // keeps the literal type, so the compiler can match the result against the known keys.
  const biometrics = `preferences.password_for_${settings.biometricType}` as const;

  return (
    <Page appBar={<AppBar title={translate('preferences.title')} />} data-hook="preferences-page">
      {sections.map(({ title, items }) => (
        <section key={title}>
          <SectionTitle level={2}>{translate(title)}</SectionTitle>
          <List items={items} />
        </section>
      ))}
      <Footer>
        <Caption color="ink500" data-hook="preference-app-version">
          {`${translate('preferences.app_version')} ${appVersion}`}
        </Caption>
        <InstanceId
          color="primary"
          {...pressable(() => onInstanceIdClick(instanceId))}
          data-hook="preference-instance-id"
        >
          {instanceId}
        </InstanceId>
      </Footer>
      <UnlockSheetContainer
        show={enabling === 'biometricUnlock'}
        title={translate(`${biometrics}.title`)}
        actionText={translate(`${biometrics}.message`)}
        buttonText={translate(`${biometrics}.title`)}
        onClose={close}
        onUnlock={() => {
          // The sheet's password is not needed here: unlocking is itself the consent. The sheet is
          // hidden by clearing enabling.
          dispatchBiometricUnlock(true);
          close();
        }}
      />
      <UnlockSheetContainer
        show={enabling === 'rememberPassword'}
        title={translate('preferences.password_for_remember_password.title')}
        actionText={translate('preferences.password_for_remember_password.message')}
        buttonText={translate('preferences.password_for_remember_password.button')}
        requiredBiometric
        onClose={close}
        onUnlock={(password) => {
          // Here the password itself is passed on, as it is what will be remembered.
          dispatchRememberPassword({ enable: true, password });
          close();
        }}
      />
    </Page>
  );
}
