import { translate } from '~/translations';
import { showDialog } from '../notifications/actions';

/**
 * Tells that the state is no longer stored: the device has no room for it, or withholds the stored one, which nothing may
 * be written over.
 */
export const notSaved = (reason: 'full' | 'withheld') =>
  showDialog({
    variant: 'danger',
    title: translate('persistence_error.not_saved'),
    text: translate(`persistence_error.${reason}`),
    primaryButton: { text: translate('shared.ok') },
  });
