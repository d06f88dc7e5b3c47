/*
 * Shows the form for moving Ether or a token back to the personal wallet, and starts the
 * withdrawal when the user proceeds. It is built like the deposit page: the container derives a
 * balance from the address, and the merging step adds the wallets and the asset to the entered
 * amount. The balance is the one available in the trading wallet, and there is no warning about
 * Ether.
 */
import { connect } from '~/components/connect';
import { type Amount, createAmount } from '~/lib/amount';
import { type Asset, ETHEREUM } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import { getAsset } from '~/store/assets/selectors';
import type { PageProps } from '~/store/navigator/pageProps';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { getAvailableBalanceValue } from '~/store/tradingBalances/selectors';
import { withdraw, withdrawal } from '~/store/ui/tradingWalletForms/forms';
import { translate } from '~/translations';
import { UnknownAsset } from '../errors/UnknownAsset';
import { AmountFormPage, type AmountFormPageProps } from './AmountFormPage';
import { bindForm, readForm } from './bindForm';

type WithdrawFundsProps = Omit<
  AmountFormPageProps,
  'balance' | 'title' | 'recipient' | 'data-hook' | 'buttonHook'
> & { readonly balance?: Amount };

/** Moves Ether or a token back from the trading wallet. */
export const WithdrawFunds = ({ balance, ...others }: WithdrawFundsProps) =>
  balance ? (
    <AmountFormPage
      {...others}
      balance={balance}
      title={translate('exchange.withdraw_funds.title', { symbol: balance.asset.symbol })}
      recipient={translate('exchange.trading_wallet.your_personal_wallet')}
      data-hook="withdraw-eth-page"
      buttonHook="next-button"
    />
  ) : (
    <UnknownAsset />
  );

export const WithdrawFundsContainer = connect(
  (state: RootState, { address }: PageProps<'WITHDRAW_FUNDS'>) => {
    // The address comes from the props of the page and may match no asset. The balance is then
    // undefined and the component shows the unknown-asset page.
    const asset = getAsset(ETHEREUM, address)(state);
    const value = getAvailableBalanceValue(address)(state);
    return {
      ...readForm(withdrawal)(state),
      balance: asset.isAsset ? createAmount({ value, asset }) : undefined,
    };
  },
  (dispatch: Dispatch) => ({
    ...bindForm(withdrawal, dispatch),
    // The personal wallet is passed as from and the trading wallet as to, the same order as for a
    // deposit, although the funds move the other way.
    onWithdraw: (from: string, to: string, amount: BigNumber, asset: Asset) =>
      dispatch(withdraw(from, to, amount, asset)),
  }),
  ({ personalWallet, tradingWallet, ...state }, { onWithdraw, ...handlers }) => ({
    ...state,
    ...handlers,
    onProceed: (amount: BigNumber) => {
      // The check also narrows the type, as the asset is read from the balance.
      if (state.balance) onWithdraw(personalWallet, tradingWallet, amount, state.balance.asset);
    },
  }),
)(WithdrawFunds);
