/*
 * Puts the top-up button under the total in the app's header. The total and the currency are
 * passed through as they come.
 */
import { Flex } from '~/components/atoms/Flex';
import { IconButton } from '~/components/molecules/IconButton';
import { AppHeader } from '~/components/organisms/AppHeader';
import { translate } from '~/translations';

type TradingWalletHeaderProps = {
  readonly totalSum: string;
  readonly currency: string;
  /**
   * False disables the button, so the top-up sheet cannot be opened from here before the wallet is
   * confirmed.
   */
  readonly isActive: boolean;
  /**
   * Opens the sheet for choosing an asset; no deposit begins until one is picked there.
   */
  readonly onTopUpClick: () => void;
};

/** What the trading wallet is worth, and the button that adds to it. */
export const TradingWalletHeader = ({
  totalSum,
  currency,
  isActive,
  onTopUpClick,
}: TradingWalletHeaderProps) => (
  <AppHeader totalSum={totalSum} currency={currency}>
    <Flex direction="row" justifyContent="center" mt={16}>
      <IconButton
        icon="add_circle"
        iconColor="secondary"
        variant="white"
        disabled={!isActive}
        onClick={onTopUpClick}
        data-hook="top-up-button"
      >
        {translate('exchange.trading_wallet.top_up')}
      </IconButton>
    </Flex>
  </AppHeader>
);
