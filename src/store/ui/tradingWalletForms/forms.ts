import type { Asset } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import { requestTriple } from '../../shared/requests';
import { createAmountForm } from './form';

export const DEPOSIT_KEY = 'tradingWalletDeposit';
export const WITHDRAWAL_KEY = 'tradingWalletWithdrawFunds';

const DEPOSIT = 'UI/EXCHANGE/TRADING_WALLET/ADD_FUNDS';
const WITHDRAWAL = 'UI/EXCHANGE/TRADING_WALLET/WITHDRAW_FUNDS';

export const deposit = createAmountForm(DEPOSIT, DEPOSIT_KEY);
export const withdrawal = createAmountForm(WITHDRAWAL, WITHDRAWAL_KEY);

/** The amount is in whole units. */
const toMove = (
  personalWalletAddress: string,
  tradingWalletAddress: string,
  amount: BigNumber,
  asset: Asset,
) => ({ personalWalletAddress, tradingWalletAddress, amount, asset });
export type Move = ReturnType<typeof toMove>;

/** Settles once the deposit has left, or has failed with one of the error codes. Cancelled, it never does. */
export const {
  REQUEST: DEPOSIT_REQUEST,
  request: depositRequest,
  success: depositSuccess,
  failure: depositFailure,
} = requestTriple('newer', DEPOSIT, 'DEPOSIT', {
  request: toMove,
  success: (asset: Asset) => ({ asset }),
});

export const WITHDRAW = `${WITHDRAWAL}/WITHDRAW`;
export const withdraw = (...values: Parameters<typeof toMove>) =>
  ({ type: WITHDRAW, payload: toMove(...values) }) as const;
