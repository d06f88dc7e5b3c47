/*
 * Prepares the withdrawal twice: once to show its cost, and once more to sign and send it. The
 * simulated transaction itself is not sent; only its gas price can come back, with the request to
 * send.
 */
import { toBigNumber } from '~/lib/bigNumber';
import { createWithdrawStakingTx } from '~/wallet/stakingTransactions';
import { prepareAffordable } from '../payments/prepareToSend';
import { signAndSend } from '../payments/signAndSend';
import { requirePassword } from '../vault/requirePassword';
import {
  type sendStakingWithdrawRequest,
  sendStakingWithdrawRequestSuccess,
  simulateStakingWithdrawRequestSuccess,
} from './actions';
import { findParties } from './parties';

/** Tells what a withdrawal can cost at the most. Fails when the wallet cannot pay it. */
export function* simulateWithdrawTransaction() {
  const { txParams } = yield* prepareAffordable(createWithdrawStakingTx(yield* findParties()));
  // The whole gas limit is counted, as if all were used: 100,000 gas at 20 gwei make 0.002 Ether.
  const estimatedFees = toBigNumber(txParams.gasPrice).times(txParams.gas ?? 0);
  return simulateStakingWithdrawRequestSuccess({ txSeries: [txParams], estimatedFees });
}

export function* sendWithdrawTransaction({ payload }: ReturnType<typeof sendStakingWithdrawRequest>) {
  const { password, gasPrice } = payload;
  const passwordKey = yield* requirePassword(password);
  const withdrawal = createWithdrawStakingTx(yield* findParties());
  // Without a simulation `gasPrice` is undefined, and no price is agreed.
  const { txParams } = yield* prepareAffordable({ ...withdrawal, extra: { agreedGasPrice: gasPrice } });
  yield* signAndSend(txParams, passwordKey);
  return sendStakingWithdrawRequestSuccess();
}
