/*
 * Shows the step before a trading wallet is created, or a page about missing funds when the
 * spendable Ether is zero. The container reads the balance, the addresses and the wallet's status
 * from the store, and its last function turns them into the three props the page takes. Pressing
 * proceed then leads to one of three ends: the exchange page, the creation of the wallet, or a
 * dialog saying that it is unavailable.
 */
import { Body } from '~/components/atoms/Body';
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { TranslatedMarkup } from '~/components/atoms/TranslatedMarkup';
import { connect } from '~/components/connect';
import { asTitle } from '~/components/focus';
import info from '~/components/organisms/info.svg';
import { styled } from '~/components/styled';
import { FullTemplate } from '~/components/templates/FullTemplate';
import { ETHEREUM, etherAsset, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { resetPage, resetPageStack } from '~/store/navigator/actions';
import { showDialog } from '~/store/notifications/actions';
import { getSpendable } from '~/store/outbox/selectors';
import type { RootState } from '~/store/reducer';
import { getExchangeAddress } from '~/store/remoteConfig/selectors';
import type { Dispatch } from '~/store/shared/requests';
import { isPending, tradingWalletAddress } from '~/store/tradingWallets/selectors';
import { activateTradingWallet } from '~/store/ui/activateTradingWallet/actions';
import { activationUnavailableDialog } from '~/store/ui/activateTradingWallet/unavailableDialog';
import { getAddress } from '~/store/wallets/selectors';
import { translate } from '~/translations';
import { txBuilderFactory } from '~/wallet/tradingWalletCalls';
import { InsufficientEthBalance } from '../errors/InsufficientEthBalance';

const Texts = styled(Flex)`
  max-width: 480px;
  padding: 0 16px;
`;

/**
 * Spans the whole width, unlike the texts with their limit, so that the fullWidth buttons have
 * that width to fill.
 */
const Buttons = styled(Flex)`
  width: 100%;
  padding: 0 16px;
`;

type ActivateTradingWalletProps = {
  /** In wei. */
  readonly ethBalance: string;
  /**
   * Neither this nor onBack is called when ethBalance is '0', as the page for missing funds is
   * handed no callbacks.
   */
  readonly onProceedToActivateTradingWallet: () => void;
  readonly onBack: () => void;
};

/** Explains the transaction that makes a trading wallet. Without any Ether it cannot be paid for. */
export const ActivateTradingWallet = ({
  ethBalance,
  onProceedToActivateTradingWallet,
  onBack,
}: ActivateTradingWalletProps) =>
  ethBalance === '0' ? (
    <InsufficientEthBalance
      text={translate('exchange.activate_trading.missing_funds')}
      secondaryText={translate('exchange.activate_trading.missing_funds_description')}
      mainCtaLabel={translate('exchange.activate_trading.missing_funds_cta')}
      secondaryCtaLabel={translate('exchange.activate_trading.missing_funds_secondary_cta')}
    />
  ) : (
    <FullTemplate color="white" data-hook="activate-trading-wallet-page">
      <img src={info} alt="" width={128} height={128} />
      <Texts>
        <Body color="white" {...asTitle}>
          <TranslatedMarkup text="exchange.activate_trading.description_line_1" />
        </Body>
        <Body color="white">
          <TranslatedMarkup text="exchange.activate_trading.description_line_2" />
        </Body>
      </Texts>
      <Buttons mt={24}>
        <Button fullWidth onClick={onProceedToActivateTradingWallet} data-hook="proceed-button">
          {translate('shared.proceed')}
        </Button>
        <Button fullWidth variant="transparent" onClick={onBack} data-hook="back-button">
          {translate('shared.not_now')}
        </Button>
      </Buttons>
    </FullTemplate>
  );

/**
 * hasTradingWallet is true as soon as a creation is pending, even while no address is known.
 * Testing the address alone would let another creation start in between.
 */
export const ActivateTradingWalletContainer = connect(
  (state: RootState) => ({
    myAddress: getAddress(ETHEREUM)(state),
    ethBalance: getSpendable(ETHEREUM, INTERNAL_ETHER_ADDRESS)(state),
    exchangeAddress: getExchangeAddress(state),
    hasTradingWallet: isPending(state) || tradingWalletAddress(state) !== undefined,
  }),
  (dispatch: Dispatch) => ({ dispatch }),
  ({ myAddress, ethBalance, exchangeAddress, hasTradingWallet }, { dispatch }) => ({
    ethBalance,
    onBack: () => dispatch(resetPage({ name: 'EXCHANGE_MAIN' })),
    // The order matters: an existing or pending wallet is ruled out first, whatever the addresses
    // are. Creation then needs both the exchange's address and the user's own; if either is
    // missing, nothing is built and the dialog appears instead.
    onProceedToActivateTradingWallet: () => {
      // A second one would take the place of the first, with all that lies in it.
      if (hasTradingWallet) dispatch(resetPageStack([{ name: 'EXCHANGE_MAIN', props: { active: 1 } }]));
      else if (exchangeAddress && myAddress) {
        // Everything but the nonce is passed on, so the action receives a call that does not fix
        // one. The rest pattern also carries along any field the builder may gain later.
        const { nonce: _, ...creation } = txBuilderFactory(exchangeAddress).createNewWallet(myAddress);
        dispatch(activateTradingWallet(creation, etherAsset));
      } else dispatch(showDialog(activationUnavailableDialog()));
    },
  }),
)(ActivateTradingWallet);
