/*
 * Shows the form for moving Ether or a token into the trading wallet, and sends the deposit when
 * the user proceeds. The container turns the address given to the page into a balance and joins it
 * with the state of the form; the component draws the form from that, or the unknown-asset page
 * when there is no balance. The two wallet addresses stay out of the component's props, as the
 * merging step keeps them for the moment of sending. How the request ends decides which dialog
 * follows.
 */
import { connect } from '~/components/connect';
import { Alert } from '~/components/molecules/Alert';
import { type Amount, createAmount } from '~/lib/amount';
import { type Asset, ETHEREUM, etherAsset } from '~/lib/asset';
import { type BigNumber, toBigNumber } from '~/lib/bigNumber';
import { getAsset } from '~/store/assets/selectors';
import { pushPage, resetPageStack } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { type Dialog, showDialog } from '~/store/notifications/actions';
import { insufficientFundsDialog, showFailure, transactionSentDialog } from '~/store/notifications/outcomes';
import { getSpendable } from '~/store/outbox/selectors';
import type { RootState } from '~/store/reducer';
import { getExchangeConfig } from '~/store/remoteConfig/selectors';
import type { Dispatch } from '~/store/shared/requests';
import { deposit, depositRequest } from '~/store/ui/tradingWalletForms/forms';
import { translate } from '~/translations';
import { INSUFFICIENT_FUNDS, TRADING_WALLET_REQUIRED } from '~/wallet/errorCodes';
import { UnknownAsset } from '../errors/UnknownAsset';
import { AmountFormPage, type AmountFormPageProps } from './AmountFormPage';
import { bindForm, readForm } from './bindForm';

/** In Ether, where the settings do not tell. */
const MIN_ETH_FOR_WITHDRAWAL = '0.01';

type DepositProps = Omit<
  AmountFormPageProps,
  'balance' | 'title' | 'recipient' | 'data-hook' | 'buttonHook'
> & {
  /**
   * Undefined when the address leads to no known asset. The form needs a balance, so the component
   * checks this before it draws one.
   */
  readonly balance?: Amount;
  readonly minEthForWithdrawal: string;
  /**
   * True for Ether when what would be left is at most the reserve. With a balance of 1 and a
   * reserve of 0.01, entering 0.99 leaves 0.01 and warns, while 0.98 leaves 0.02 and does not. No
   * amount counts as 0, so a balance of 0.005 warns at once.
   */
  readonly showEthAmountWarning: boolean;
};

/** Moves Ether or a token into the trading wallet. */
export const Deposit = ({ balance, minEthForWithdrawal, showEthAmountWarning, ...others }: DepositProps) =>
  balance ? (
    <AmountFormPage
      {...others}
      balance={balance}
      title={`${translate('exchange.add')} ${balance.asset.symbol}`}
      recipient={translate('exchange.trading_wallet.your_trading_wallet')}
      alert={
        showEthAmountWarning && (
          <Alert variant="warning" role="alert">
            {translate('exchange.trading_wallet.deposit_funds_eth_warning', { value: minEthForWithdrawal })}
          </Alert>
        )
      }
      data-hook="trading-wallet-deposit-page"
      buttonHook="proceed-button"
    />
  ) : (
    <UnknownAsset />
  );

/**
 * The dialog makers and the Ether check are constants set further down, so they can be called from
 * inside these callbacks, but not while connect itself is being called.
 */
export const DepositContainer = connect(
  (state: RootState, { address }: PageProps<'DEPOSIT'>) => {
    const asset = getAsset(ETHEREUM, address)(state);
    // An unknown asset makes this false instead of undefined, hence the conversion where the props
    // are put together.
    const balance = asset.isAsset && createAmount({ value: getSpendable(ETHEREUM, address)(state), asset });
    const form = readForm(deposit)(state);
    const { minEthForWithdrawal = MIN_ETH_FOR_WITHDRAWAL } = getExchangeConfig(state);
    return {
      ...form,
      balance: balance || undefined,
      minEthForWithdrawal,
      showEthAmountWarning: balance ? leavesTooLittleEther(balance, form.amount, minEthForWithdrawal) : false,
    };
  },
  (dispatch: Dispatch) => ({
    ...bindForm(deposit, dispatch),
    // Both outcomes are handled in one call of then, so an error thrown while the sent dialog is
    // being made is not mistaken for a failed deposit.
    onDeposit: (from: string, to: string, amount: BigNumber, asset: Asset) =>
      dispatch(depositRequest(from, to, amount, asset)).then(
        () => dispatch(showDialog(makeSentDialog(dispatch, asset))),
        (failure) =>
          showFailure(dispatch, failure, {
            [INSUFFICIENT_FUNDS]: makeAddFundsDialog(),
            [TRADING_WALLET_REQUIRED]: makeRequiredDialog(),
          }),
      ),
  }),
  ({ personalWallet, tradingWallet, ...state }, { onDeposit, ...handlers }) => ({
    ...state,
    ...handlers,
    // The form hands over a bare amount; the addresses and the asset are added here. Without a
    // balance there is no asset to send, and the call does nothing.
    onProceed: (amount: BigNumber) => {
      if (state.balance) onDeposit(personalWallet, tradingWallet, amount, state.balance.asset);
    },
  }),
)(Deposit);

/** The fees of the way back are paid from the user's own wallet. */
const leavesTooLittleEther = (balance: Amount, amount: BigNumber | undefined, reserve: string): boolean =>
  balance.asset.id === etherAsset.id && balance.unit.minus(amount ?? 0).lte(toBigNumber(reserve));

const makeSentDialog = (dispatch: Dispatch, { address, blockchain }: Asset) =>
  transactionSentDialog(dispatch, [
    { name: 'YOUR_ASSETS' },
    { name: 'ASSET_DETAILS', props: { address, blockchain } },
  ]);

/**
 * The button holds an action that has been made but not dispatched, so building this dialog does
 * not yet change the page.
 */
const makeAddFundsDialog = () =>
  insufficientFundsDialog({
    primaryButton: {
      text: translate('exchange.insufficient_fund.action'),
      variant: 'primary',
      action: pushPage({ name: 'RECEIVE', props: { blockchain: ETHEREUM, isToken: false } }),
    },
    safeButton: { text: translate('exchange.insufficient_fund.secondary_cta') },
  });

/** Its tab tells whether one has to be made, or is on its way. */
const makeRequiredDialog = (): Dialog => ({
  variant: 'info',
  title: translate('exchange.trading_wallet.required.title'),
  text: translate('exchange.trading_wallet.required.text'),
  primaryButton: {
    text: translate('shared.proceed'),
    action: resetPageStack([{ name: 'EXCHANGE_MAIN', props: { active: 1 } }]),
  },
  safeButton: { text: translate('shared.not_now') },
});
