/*
 * Gives the deposit and withdrawal pages their shared props: one function reads a form from the
 * store, the other binds its actions. Both take the form as an argument, so the pages differ in
 * the form they pass.
 */
import type { Amount } from '~/lib/amount';
import { ETHEREUM } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import { popPage } from '~/store/navigator/actions';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { tradingWalletAddress } from '~/store/tradingWallets/selectors';
import type { deposit, withdrawal } from '~/store/ui/tradingWalletForms/forms';
import { getAddress } from '~/store/wallets/selectors';

// Deposit and withdrawal read the same things of their forms, and do the same things with them.

type Form = typeof deposit | typeof withdrawal;

/**
 * Takes the form first and the state second, so it can be called inside a mapping. The fallbacks
 * make both addresses strings even while a wallet is not there.
 */
export const readForm =
  ({ selectors }: Form) =>
  (state: RootState) => ({
    amount: selectors.amountFieldValue(state),
    errors: selectors.amountFieldErrors(state),
    readyToSend: selectors.readyToSend(state),
    transactionSummary: selectors.summary(state),
    personalWallet: getAddress(ETHEREUM)(state) ?? '',
    tradingWallet: tradingWalletAddress(state) ?? '',
  });

export const bindForm = ({ actions }: Form, dispatch: Dispatch) => ({
  onBack: () => dispatch(popPage()),
  onInit: ({ value, asset }: Amount) => {
    // Cleaning up goes first; in the other order it could take away the maximum that is set next.
    dispatch(actions.cleanup());
    dispatch(actions.setMaxAmount(value, asset.decimals));
  },
  // An undefined amount is passed on too, together with the verdict on its validity.
  onAmountChange: (amount: BigNumber | undefined, isValid: boolean) =>
    dispatch(actions.change('amount', amount, isValid)),
  onValidate: () => dispatch(actions.validate()),
  onConfirm: (password: string) => dispatch(actions.confirmTransactionSummaryDialog(password)),
  onCancel: () => dispatch(actions.cancelTransactionSummaryDialog()),
});
