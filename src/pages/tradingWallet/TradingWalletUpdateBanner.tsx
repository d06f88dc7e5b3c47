/*
 * Shows a notification with a button when an update is due, and nothing otherwise. The tab uses it
 * twice, for the logic and for the exchange.
 */
import { NotificationBanner } from '~/components/organisms/NotificationBanner/NotificationBanner';
import { translate } from '~/translations';

type TradingWalletUpdateBannerProps = {
  readonly mustUpdate: boolean;
  readonly startUpdate: () => void;
  /**
   * Sets the icon rotating and changes nothing else here: the button remains and still calls
   * startUpdate.
   */
  readonly isUpdatePending: boolean;
  readonly text: string;
};

/** Tells that one of the trading wallet's contracts has a successor. */
export const TradingWalletUpdateBanner = ({
  mustUpdate,
  startUpdate,
  isUpdatePending,
  text,
}: TradingWalletUpdateBannerProps) =>
  mustUpdate && (
    <NotificationBanner
      notifications={[
        {
          content: text,
          icon: 'cached',
          iconProps: { rotating: isUpdatePending },
          buttons: [{ text: translate('shared.learn_more'), onClick: startUpdate }],
        },
      ]}
    />
  );
