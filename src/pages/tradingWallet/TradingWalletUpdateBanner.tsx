import { Banner } from '~/components/molecules/Banner';
import { translate } from '~/translations';

type TradingWalletUpdateBannerProps = {
  readonly mustUpdate: boolean;
  readonly startUpdate: () => void;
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
    <Banner
      content={text}
      icon="cached"
      iconProps={{ rotating: isUpdatePending }}
      depth={1}
      buttons={[{ text: translate('shared.learn_more'), onClick: startUpdate }]}
    />
  );
