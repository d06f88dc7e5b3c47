import { translate } from '~/translations';
import { resetPageStack } from '../../navigator/actions';
import type { Dialog } from '../../notifications/actions';

/** No trading wallet can be made at present. Its tab finds the one that another device has just made. */
export const activationUnavailableDialog = (): Dialog => ({
  variant: 'danger',
  title: translate('exchange.activate_trading.exchange_not_available_title'),
  text: translate('exchange.activate_trading.exchange_not_available_message'),
  primaryButton: {
    text: translate('shared.ok'),
    action: resetPageStack([{ name: 'EXCHANGE_MAIN', props: { active: 1 } }]),
  },
});
