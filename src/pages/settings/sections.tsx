/*
 * Turns a flat record of settings and callbacks into titled sections of list rows. Rows and whole
 * sections that do not apply are written as false and filtered out, which keeps the order readable
 * in one place. A row either opens a page through onOpen, calls a handler of its own, or carries a
 * switch that reports the wanted state. Nothing is stored here: the caller must build the sections
 * again when a setting or the language changes.
 */
import type { ReactNode } from 'react';
import { Caption } from '~/components/atoms/Caption';
import type { IconName } from '~/components/atoms/Icon/Icon';
import { Switch } from '~/components/atoms/Switch';
import { getBiometricsIcon } from '~/components/biometricsIcons';
import type { Item } from '~/components/molecules/List';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import type { BiometricType } from '~/native/biometrics';
import type { KycStatusId } from '~/store/kyc/status';
import type { Page } from '~/store/navigator/pageProps';
import type { EthereumNotifications } from '~/store/preferences/actions';
import { type TranslationKey, translate } from '~/translations';

/**
 * Values to show come first, then the callbacks that change them. The builder only reads the
 * values, so a switch moves once the caller passes a new record.
 */
export type Settings = {
  readonly kycStatus: KycStatusId;
  readonly biometricType: BiometricType;
  readonly isFingerprintEnabled: boolean;
  readonly isRememberPasswordEnabled: boolean;
  /**
   * Counts only together with biometrics: with a biometricType of 'none' the row is left out even
   * if this is true.
   */
  readonly isRememberPasswordAvailable: boolean;
  readonly contactCount: number;
  /**
   * At 0 the row has no badge, whereas a contactCount of 0 is shown as a badge with 0.
   */
  readonly hiddenAssetCount: number;
  readonly language: string;
  readonly currency: string;
  readonly isUsageShared: boolean;
  readonly isOfferingNotificationsEnabled: boolean;
  readonly ethereumNotifications: EthereumNotifications;
  readonly isDesktop: boolean;

  readonly onOpen: (page: Page) => void;
  readonly onGoToKyc: () => void;
  // These are given the state that the user wants.
  readonly onBiometricUnlockClick: (enable: boolean) => void;
  readonly onRememberPasswordClick: (enable: boolean) => void;
  readonly onShareUsageClick: (enable: boolean) => void;
  readonly onNotificationsSwitchClick: (enable: boolean) => void;
  /**
   * Takes the whole record, not just the flag that changed. The row copies the present record and
   * replaces incomingTransactions, so other fields keep their values.
   */
  readonly onEthereumNotificationsSwitchClick: (notifications: EthereumNotifications) => void;
};

/**
 * The title is still a translation key here, while the titles of the items are already translated.
 */
type Section = { readonly title: TranslationKey; readonly items: readonly Item[] };

/** All that can be set, in its order. */
export function createSections(settings: Settings): readonly Section[] {
  // The type 'none' must not reach the biometric row, whose title key and icon are derived from
  // it. The check in hasBiometrics comes first in the row's condition, so neither is looked up on
  // a device without biometrics.
  const { biometricType, ethereumNotifications } = settings;
  const hasBiometrics = biometricType !== 'none';
  // For rows that lead to another page. The trailing node is optional, and may be false, as for
  // hidden assets, where the comparison with 0 yields a boolean and not a 0 that React would
  // print.
  const opens = (page: Page, trailingNode?: ReactNode): Partial<Item> => ({
    onClick: () => settings.onOpen(page),
    trailingNode,
  });
  // Filters the sections, as each section filters its rows. On a desktop the notifications are
  // false and drop out, which leaves five of six sections. Security has two rows without
  // biometrics, three with them, and four if the password can be remembered as well.
  return shown([
    section('preferences.kyc_status.title', [
      row('your-identity', `preferences.kyc_status.${settings.kycStatus}`, 'account_circle', {
        onClick: settings.onGoToKyc,
      }),
    ]),
    section('preferences.sections.security', [
      row('backup-wallet', 'preferences.backup.title', 'save', opens({ name: 'BACKUP_PROMPT' })),
      row('change-password', 'preferences.password.title', 'lock', opens({ name: 'CHANGE_PASSWORD' })),
      hasBiometrics &&
        row(
          'biometric-unlock',
          `preferences.${biometricType}.title`,
          getBiometricsIcon(biometricType),
          switches(settings.isFingerprintEnabled, settings.onBiometricUnlockClick),
        ),
      hasBiometrics &&
        settings.isRememberPasswordAvailable &&
        row(
          'remember-password',
          'preferences.remember-password.title',
          'lock',
          switches(settings.isRememberPasswordEnabled, settings.onRememberPasswordClick),
        ),
    ]),
    section('preferences.sections.preferences', [
      row(
        'address-book',
        'bottom_toolbar.address_book',
        'address_book',
        opens({ name: 'CONTACTS' }, <Badge>{settings.contactCount}</Badge>),
      ),
      row(
        'language',
        'preferences.language.description',
        'language',
        opens({ name: 'LANGUAGE' }, <Caption>{settings.language}</Caption>),
      ),
      row(
        'currency',
        'preferences.reference_currency.description',
        'public',
        opens({ name: 'REFERENCE_CURRENCY' }, <Caption>{settings.currency}</Caption>),
      ),
      row(
        'hidden-assets',
        'preferences.hidden_assets.title',
        'visibility_off',
        opens(
          { name: 'HIDDEN_ASSETS' },
          settings.hiddenAssetCount > 0 && <Badge>{settings.hiddenAssetCount}</Badge>,
        ),
      ),
      row(
        'force-token',
        'preferences.force_token_enrollment.title',
        'token',
        opens({ name: 'FORCE_ENROLL_TOKEN' }),
      ),
      row(
        'share-usage',
        'preferences.share_usage.title',
        'activity',
        switches(settings.isUsageShared, settings.onShareUsageClick),
      ),
    ]),
    !settings.isDesktop &&
      section('preferences.sections.notifications', [
        row(
          'notifications',
          'preferences.notifications.product',
          'notifications',
          switches(settings.isOfferingNotificationsEnabled, settings.onNotificationsSwitchClick),
        ),
        row(
          'ethereum-notifications',
          'preferences.notifications.incoming_txs',
          'notifications',
          switches(ethereumNotifications.incomingTransactions, (incomingTransactions) =>
            settings.onEthereumNotificationsSwitchClick({
              ...ethereumNotifications,
              incomingTransactions,
            }),
          ),
        ),
      ]),
    section('preferences.sections.app_maintenance', [
      row(
        'reset-application',
        'preferences.reset_application.title',
        'settings_backup_restore',
        opens({ name: 'RESET_APPLICATION_CONFIRM' }),
      ),
    ]),
    section('preferences.sections.support', [
      row('send-report', 'preferences.report.title', 'contact_support', opens({ name: 'SEND_US_A_REPORT' })),
    ]),
  ]);
}

/**
 * Accepts false among the items, so that a condition can stand right at its row. It would keep a
 * section whose rows have all gone, but each section above has at least one row without a
 * condition.
 */
const section = (title: TranslationKey, items: readonly (Item | false)[]): Section => ({
  title,
  items: shown(items),
});

/**
 * Drops exactly false and keeps the order; undefined or null would stay in. The type predicate
 * removes false from the element type, and the comma after Entry keeps the parser from reading a
 * JSX tag in a .tsx file.
 */
const shown = <Entry,>(entries: readonly (Entry | false)[]): readonly Entry[] =>
  entries.filter((entry): entry is Entry => entry !== false);

/**
 * The hook gets a prefix, so 'language' becomes 'preference-language' in data-hook. What stands in
 * more is spread last and would replace a title or icon given before. The title is translated at
 * this moment, not when the row is drawn.
 */
const row = (hook: string, title: TranslationKey, leadingIcon: IconName, more: Partial<Item>): Item => ({
  'data-hook': `preference-${hook}`,
  title: translate(title),
  leadingIcon,
  ...more,
});

/** Only the switch itself answers a press. */
const switches = (isOn: boolean, onClick: (enable: boolean) => void): Partial<Item> => ({
  trailingNode: <Switch isOn={isOn} onClick={onClick} />,
  noRipple: true,
  style: { cursor: 'default' },
});

const Badge = styled.span`
  min-width: 24px;
  padding: 4px 8px;
  border-radius: 12px;
  background-color: ${colors.ink200};
  color: ${colors.ink700};
  font-size: 12px;
  line-height: 16px;
  text-align: center;
`;
