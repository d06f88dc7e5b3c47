/*
 * Draws the panel that invites the user to make a trading wallet, or shows that one is being made.
 * A single flag switches the look, the label and the enabled state of the button together.
 */
import { Body } from '~/components/atoms/Body';
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { Heading } from '~/components/atoms/Heading';
import { styled } from '~/components/styled';
import { translate } from '~/translations';

const Panel = styled(Flex)`
  padding: 24px 16px;
  text-align: center;
`;

type TradingWalletActivationProps = {
  /**
   * When true, the button turns white, is disabled and takes its label from the key ending in
   * pending; otherwise it is primary and the key ends in inactive. The heading and the body text
   * are the same in both cases.
   */
  readonly isPending?: boolean;
  readonly onCreateClick?: () => void;
};

/** Stands in the place of the balances until there is a trading wallet. */
export const TradingWalletActivation = ({
  isPending = false,
  onCreateClick,
}: TradingWalletActivationProps) => (
  <Panel flex="1 0 auto" justifyContent="center" alignItems="center" data-hook="trading-wallet-activation">
    <Heading level={5}>{translate('exchange.trading_wallet.activate.title')}</Heading>
    <Body color="ink600" mt="0" mb={24} style={{ maxWidth: 280 }}>
      {translate('exchange.trading_wallet.activate.body')}
    </Body>
    <Button
      variant={isPending ? 'white' : 'primary'}
      disabled={isPending}
      onClick={onCreateClick}
      data-hook="create-trading-wallet-button"
    >
      {translate(`exchange.trading_wallet.activate.button.${isPending ? 'pending' : 'inactive'}`)}
    </Button>
  </Panel>
);
