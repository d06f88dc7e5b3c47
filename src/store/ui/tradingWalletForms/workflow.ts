import { call, put, type SagaGenerator, select, take } from 'typed-redux-saga';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { type Asset, ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import { messageOf } from '~/lib/namedError';
import type { TxParams } from '~/lib/txParams';
import { translate } from '~/translations';
import { GENERIC_ERROR, INSUFFICIENT_FUNDS } from '~/wallet/errorCodes';
import { createCheckTokenAllowance, findApprovals } from '~/wallet/tokenAllowance';
import {
  createAddEthFunds,
  createAddTokenFunds,
  createApproveToken,
  createWithdrawFunds,
} from '~/wallet/tradingWalletCalls';
import { findNonces } from '../../etherPayments/findNonce';
import { prepareToSend } from '../../etherPayments/prepareToSend';
import { signAndSend } from '../../etherPayments/signAndSend';
import { resetPageStack } from '../../navigator/actions';
import { showDialog } from '../../notifications/actions';
import { insufficientFundsDialog } from '../../notifications/outcomes';
import { getBalanceValue } from '../../personalBalances/selectors';
import { report, takeLatest } from '../../shared/supervisor';
import { requirePassword } from '../../vault/requirePassword';
import { startLoading, stopLoading } from '../actions';
import { enoughFund, goToTransactionComplete, goToTransactionFail } from '../pageForm/workflow';
import {
  DEPOSIT_REQUEST,
  deposit,
  depositFailure,
  type depositRequest,
  depositSuccess,
  type Move,
  WITHDRAW,
  type withdraw,
  withdrawal,
} from './forms';

/** The gas limit of every transaction that a deposit sends. */
const FIXED_DEPOSIT_GAS = 400_000;
const FIXED_WITHDRAWAL_GAS = 1_000_000;

/** Moves funds into the trading wallet and out of it, once the user has confirmed what was prepared. */
export default function* tradingWalletForms(): SagaGenerator<void> {
  yield* takeLatest(DEPOSIT_REQUEST, onDeposit);
  yield* takeLatest(WITHDRAW, onWithdraw);
}

function* onDeposit({ payload, meta }: ReturnType<typeof depositRequest>): SagaGenerator<void> {
  yield* put(deposit.actions.validate());
  if (!(yield* select(deposit.selectors.isValid))) return;
  const outcome = yield* payload.asset.isToken ? depositToken(payload) : depositEther(payload);
  if (outcome === 'sent') yield* put(depositSuccess(payload.asset, meta.thunk));
  else if (outcome !== 'cancelled') yield* put(depositFailure({ message: outcome }, meta.thunk));
}

/** "cancelled" by the user, or an error code. */
type Outcome = 'sent' | 'cancelled' | string;

function* depositEther({
  personalWalletAddress,
  tradingWalletAddress,
  amount,
  asset,
}: Move): SagaGenerator<Outcome> {
  const value = toBaseUnits(amount, asset);
  const { nonce: _, ...request } = createAddEthFunds(personalWalletAddress, tradingWalletAddress, value);
  const prepared = yield* underLoading(() => prepareToSend(request));
  if ('failure' in prepared) return codeOf(prepared.failure);
  const { txParams, estimatedGas } = prepared.result;
  if (!(yield* coversFees(value, txParams, estimatedGas + FIXED_DEPOSIT_GAS, asset)))
    return INSUFFICIENT_FUNDS;
  yield* put(deposit.actions.openTransactionSummaryDialog(txParams, estimatedGas, asset));
  return yield* confirmAndSend(deposit, [{ ...txParams, gas: FIXED_DEPOSIT_GAS }], 'again');
}

/** The trading wallet must be allowed to take the token first: up to two approvals go before the deposit. */
function* depositToken({
  personalWalletAddress,
  tradingWalletAddress,
  amount,
  asset,
}: Move): SagaGenerator<Outcome> {
  const quantity = toBaseUnits(amount, asset).toFixed();
  const prepared = yield* underLoading(function* () {
    const question = createCheckTokenAllowance({
      personalWalletAddress,
      smartContractAddress: tradingWalletAddress,
      tokenAddress: asset.address,
    });
    const allowance = toBigNumber(yield* call(ethNetwork.callTransaction, question));
    const approvals = findApprovals(allowance, quantity).map((approved) =>
      createApproveToken(personalWalletAddress, tradingWalletAddress, approved, asset.address),
    );
    const call_ = createAddTokenFunds(personalWalletAddress, tradingWalletAddress, quantity, asset.address);
    const calls = [...approvals, call_];
    const { txParams } = yield* prepareToSend(calls[0]!);
    const nonces = yield* findNonces(calls.length);
    return calls.map(
      ({ priority: _, ...request }, index): TxParams => ({
        ...request,
        gasPrice: txParams.gasPrice,
        gas: FIXED_DEPOSIT_GAS,
        nonce: nonces[index],
      }),
    );
  });
  if ('failure' in prepared) return codeOf(prepared.failure);
  const series = prepared.result;
  const last = series.at(-1)!;
  const gas = FIXED_DEPOSIT_GAS * series.length;
  if (!(yield* coversFees(new BigNumber(0), last, gas, asset))) return INSUFFICIENT_FUNDS;
  yield* put(deposit.actions.openTransactionSummaryDialog(last, gas, asset));
  return yield* confirmAndSend(deposit, series, 'end');
}

function* onWithdraw({ payload }: ReturnType<typeof withdraw>): SagaGenerator<void> {
  const { personalWalletAddress, tradingWalletAddress, amount, asset } = payload;
  yield* put(withdrawal.actions.validate());
  if (!(yield* select(withdrawal.selectors.isValid))) return;
  const prepared = yield* underLoading(function* () {
    const token = asset.isToken ? asset.address : undefined;
    const quantity = toBaseUnits(amount, asset);
    const call_ = createWithdrawFunds(personalWalletAddress, tradingWalletAddress, quantity, 0, token);
    const { nonce: _, ...request } = call_;
    return yield* prepareToSend(request);
  });
  if ('failure' in prepared) {
    yield* goToTransactionFail(asset);
    return;
  }
  const { txParams, estimatedGas } = prepared.result;
  if (!(yield* coversFees(new BigNumber(0), txParams, FIXED_WITHDRAWAL_GAS, asset))) {
    yield* put(showDialog(makeAddFundsDialog()));
    return;
  }
  yield* put(withdrawal.actions.openTransactionSummaryDialog(txParams, estimatedGas, asset));
  const { priority: _, ...request } = txParams;
  const outcome = yield* confirmAndSend(withdrawal, [{ ...request, gas: FIXED_WITHDRAWAL_GAS }], 'again');
  if (outcome === 'sent') yield* goToTransactionComplete(asset);
  else if (outcome !== 'cancelled') yield* goToTransactionFail(asset);
}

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

type Form = typeof deposit | typeof withdrawal;

/**
 * Waits for the user's word, and sends the transactions, each after the network has taken the one before. A password that
 * the send refuses is asked for again, or ends it all.
 */
function* confirmAndSend(
  { types }: Form,
  series: readonly TxParams[],
  afterWrongPassword: 'again' | 'end',
): SagaGenerator<Outcome> {
  while (true) {
    const answer = yield* take<ReturnType<typeof deposit.actions.confirmTransactionSummaryDialog>>([
      types.confirm,
      types.cancel,
    ]);
    if (answer.type !== types.confirm) return 'cancelled';
    const { password } = answer.payload;
    const checked = yield* underLoading(() => requirePassword(password));
    if ('failure' in checked) {
      if (afterWrongPassword === 'end') return 'cancelled';
      continue;
    }
    const sent = yield* underLoading(function* () {
      for (const transaction of series) yield* signAndSend(transaction, password);
    });
    return 'failure' in sent ? GENERIC_ERROR : 'sent';
  }
}

type Attempt<Result> = { readonly result: Result } | { readonly failure: unknown };

/** Whatever happens, the page can be used again afterwards. */
function* underLoading<Result>(work: () => SagaGenerator<Result>): SagaGenerator<Attempt<Result>> {
  yield* put(startLoading());
  try {
    return { result: yield* work() };
  } catch (failure) {
    report(failure);
    return { failure };
  } finally {
    yield* put(stopLoading());
  }
}

function* coversFees(value: BigNumber, { gasPrice }: TxParams, gas: number, asset: Asset) {
  const balance = toBigNumber(yield* select(getBalanceValue(ETHEREUM, INTERNAL_ETHER_ADDRESS)));
  return yield* enoughFund(balance, value, toBigNumber(gasPrice), gas, asset);
}

const codeOf = (failure: unknown): string =>
  messageOf(failure) === INSUFFICIENT_FUNDS ? INSUFFICIENT_FUNDS : GENERIC_ERROR;

const toBaseUnits = (amount: BigNumber, { decimals }: Asset): BigNumber => amount.shiftedBy(decimals);
