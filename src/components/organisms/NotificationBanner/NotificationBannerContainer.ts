import type { RootState } from '~/store/reducer';
import { getBlockchainsWithConnectionErrors, isSynching } from '~/store/wallets/selectors';
import { connect } from '../../connect';
import { NotificationBanner } from './NotificationBanner';
import { formatNotifications } from './notifications';

/** Tells that a blockchain cannot be reached, or that balances are still being brought up to date. */
export const NotificationBannerContainer = connect((state: RootState) => ({
  notifications: formatNotifications(getBlockchainsWithConnectionErrors(state), isSynching(state)),
}))(NotificationBanner);
