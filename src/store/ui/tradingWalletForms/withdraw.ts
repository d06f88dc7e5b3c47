/*
 * Carries out a withdrawal from the trading wallet. The form is checked, the call is prepared, and
 * its summary is opened for the user to confirm. A call that cannot be prepared ends in a dialog
 * or on the failure page; a confirmed one ends on the page of its outcome. Unlike a deposit, it
 * settles no request, so pages and dialogs are the only answer.
 */
import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { type Asset, ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { translate } from '~/translations';
import { ARRIVED_ALREADY, INSUFFICIENT_FUNDS } from '~/wallet/errorCodes';
import { createWithdrawFunds } from '~/wallet/tradingWalletCalls';
import { resetPageStack } from '../../navigator/actions';
import { showDialog } from '../../notifications/actions';
import { arrivedAlreadyDialog, insufficientFundsDialog } from '../../notifications/outcomes';
import { goToTransactionComplete, goToTransactionFail } from '../pageForm/workflow';
import { sendWhenConfirmed } from './confirm';
import { type withdraw, withdrawal } from './forms';
import { type ErrorCode, prepareCall, toBaseUnits } from './prepare';

/**
 * The most gas that a withdrawal asks for. prepareCall may settle for less when the wallet cannot
 * pay for it.
 */
const FIXED_WITHDRAWAL_GAS = 1_000_000;

export function* onWithdraw({ payload }: ReturnType<typeof withdraw>): SagaGenerator<void> {
  const { personalWalletAddress, tradingWalletAddress, amount, asset } = payload;
  yield* put(withdrawal.actions.validate());
  if (!(yield* select(withdrawal.selectors.isValid))) return;
  // Left undefined for Ether, which has no token contract to name.
  const token = asset.isToken ? asset.address : undefined;
  const quantity = toBaseUnits(amount, asset);
  const call = createWithdrawFunds(personalWalletAddress, tradingWalletAddress, quantity, 0, token);
  const prepared = yield* prepareCall(call, asset, FIXED_WITHDRAWAL_GAS);
  // A string is an error code, and no summary has been opened yet, so there is nothing to cancel.
  if (typeof prepared === 'string') {
    yield* tellUnprepared(prepared, asset);
    return;
  }
  const { txParams, estimatedGas } = prepared;
  yield* put(withdrawal.actions.openTransactionSummaryDialog(txParams, estimatedGas, asset));
  // Its page comes before the loader goes: links wait for both.
  yield* sendWhenConfirmed(withdrawal, [txParams], {
    // Called once at most: neither a refused password nor a cancelled summary gets here.
    tell: (outcome) => (outcome === 'sent' ? goToTransactionComplete(asset) : goToTransactionFail(asset)),
  });
}

function* tellUnprepared(code: ErrorCode, asset: Asset): SagaGenerator<void> {
  // These two codes leave the user on the form with a dialog on top. Any other code leads to the
  // failure page.
  if (code === INSUFFICIENT_FUNDS) yield* put(showDialog(makeAddFundsDialog()));
  else if (code === ARRIVED_ALREADY) yield* put(showDialog(arrivedAlreadyDialog()));
  else yield* goToTransactionFail(asset);
}

/**
 * Going back from the receiving page leads through the details of Ether to the assets, since the
 * button puts all three on the stack.
 */
const makeAddFundsDialog = () =>
  insufficientFundsDialog({
    primaryButton: {
      text: translate('exchange.insufficient_fund.action'),
      action: resetPageStack([
        { name: 'YOUR_ASSETS' },
        { name: 'ASSET_DETAILS', props: { address: INTERNAL_ETHER_ADDRESS, blockchain: ETHEREUM } },
        { name: 'RECEIVE', props: { blockchain: ETHEREUM, isToken: false } },
      ]),
    },
    safeButton: { text: translate('shared.not_now') },
  });
