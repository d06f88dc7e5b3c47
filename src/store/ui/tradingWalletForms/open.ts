import { pushPage } from '../../navigator/actions';
import type { Dispatch } from '../../shared/requests';
import { deposit, withdrawal } from './forms';

// Both pages open with an empty form. The asset is known by its address, Ether as "ether".

export function openDeposit(dispatch: Dispatch, address: string): void {
  dispatch(deposit.actions.cleanup());
  dispatch(pushPage({ name: 'DEPOSIT', props: { address } }));
}

export function openWithdrawal(dispatch: Dispatch, address: string): void {
  dispatch(withdrawal.actions.cleanup());
  dispatch(pushPage({ name: 'WITHDRAW_FUNDS', props: { address } }));
}
