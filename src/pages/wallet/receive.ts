import { pushPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { type Dialog, showDialog } from '~/store/notifications/actions';
import { translate } from '~/translations';

/** What the user wants to receive. */
export type Receivable = PageProps<'NO_BACKUP'>;

/**
 * The action that leads to the address for something. While the user could still lose what arrives there, a warning comes
 * before it: a page, or a dialog over an asset's own page.
 */
export function receive(wanted: Receivable, backupDone: boolean, warning: 'page' | 'dialog') {
  const toAddress = pushPage({ name: 'RECEIVE', props: wanted });
  if (backupDone) return toAddress;
  return warning === 'page'
    ? pushPage({ name: 'NO_BACKUP', props: wanted })
    : showDialog(noBackupDialog(toAddress));
}

const noBackupDialog = (skip: ReturnType<typeof pushPage>): Dialog => ({
  variant: 'info',
  icon: 'warning',
  iconProps: { color: 'danger' },
  title: translate('nobackup.title'),
  text: translate('nobackup.description'),
  primaryButton: { text: translate('nobackup.main_cta'), action: pushPage({ name: 'BACKUP_PROMPT' }) },
  safeButton: { text: translate('nobackup.secondary_cta'), action: skip },
});
