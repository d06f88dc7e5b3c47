import { toBigNumber } from '~/lib/bigNumber';
import { createWithdrawStakingTx } from '~/wallet/stakingTransactions';
import { prepareAffordable } from '../etherPayments/prepareAffordable';
import { prepareToSend } from '../etherPayments/prepareToSend';
import { signAndSend } from '../etherPayments/signAndSend';
import { requirePassword } from '../vault/requirePassword';
import {
  type sendStakingWithdrawRequest,
  sendStakingWithdrawRequestSuccess,
  simulateStakingWithdrawRequestSuccess,
} from './actions';
import { findParties } from './parties';

/** Tells what a withdrawal can cost at the most. */
export function* simulateWithdrawTransaction() {
  const { txParams } = yield* prepareToSend(createWithdrawStakingTx(yield* findParties()));
  const estimatedFees = toBigNumber(txParams.gasPrice).times(txParams.gas ?? 0);
  return simulateStakingWithdrawRequestSuccess({ txSeries: [txParams], estimatedFees });
}

export function* sendWithdrawTransaction({ payload }: ReturnType<typeof sendStakingWithdrawRequest>) {
  yield* requirePassword(payload.password);
  const { txParams } = yield* prepareAffordable(createWithdrawStakingTx(yield* findParties()));
  yield* signAndSend(txParams, payload.password);
  return sendStakingWithdrawRequestSuccess();
}
