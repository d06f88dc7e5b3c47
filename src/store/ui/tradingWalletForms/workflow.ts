import { call, put, type SagaGenerator, select, take } from 'typed-redux-saga';
import { type Asset, ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import { isSameAddress } from '~/lib/ethereumAddress';
import { messageOf } from '~/lib/namedError';
import type { TxParams } from '~/lib/txParams';
import { translate } from '~/translations';
import {
  ARRIVED_ALREADY,
  CONNECTION_ERROR,
  GENERIC_ERROR,
  INSUFFICIENT_FUNDS,
  TRADING_WALLET_REQUIRED,
} from '~/wallet/errorCodes';
import { createCheckTokenAllowance, findApprovals } from '~/wallet/tokenAllowance';
import {
  createAddEthFunds,
  createAddTokenFunds,
  createApproveToken,
  createWithdrawFunds,
} from '~/wallet/tradingWalletCalls';
import { vault } from '~/wallet/vault';
import { resetPageStack } from '../../navigator/actions';
import { showDialog } from '../../notifications/actions';
import { arrivedAlreadyDialog, insufficientFundsDialog } from '../../notifications/outcomes';
import { type Errand, purposeOf, purposeOfRequest } from '../../outbox/etherNote';
import { getSpendable } from '../../outbox/selectors';
import { findAllowance } from '../../payments/approvals';
import { unlessArrived } from '../../payments/doubts';
import { findGasLimit } from '../../payments/findGasLimit';
import { prepareToSend } from '../../payments/prepareToSend';
import { sendInOrder } from '../../payments/sendInOrder';
import { report, takeLatest } from '../../shared/supervisor';
import { requireTradingWallet } from '../../tradingWallets/find';
import { tradingWalletAddress } from '../../tradingWallets/selectors';
import { enoughFund, goToTransactionComplete, goToTransactionFail } from '../pageForm/workflow';
import { underLoading } from '../underLoading';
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
  const outcome = yield* sendDeposit(payload);
  if (outcome === 'sent') yield* put(depositSuccess(payload.asset, meta.thunk));
  else if (outcome !== 'cancelled') yield* put(depositFailure({ message: outcome }, meta.thunk));
}

const ERROR_CODES = [
  INSUFFICIENT_FUNDS,
  ARRIVED_ALREADY,
  CONNECTION_ERROR,
  TRADING_WALLET_REQUIRED,
  GENERIC_ERROR,
] as const;
type ErrorCode = (typeof ERROR_CODES)[number];
type Outcome = 'sent' | 'cancelled' | ErrorCode;

/** The address that the page has is a stored one, which may be anybody's by now. */
function* sendDeposit(move: Move): SagaGenerator<Outcome> {
  const found = yield* prepare(function* () {
    return { tradingWalletAddress: yield* requireTradingWallet() };
  });
  if (typeof found === 'string') return found;
  return yield* move.asset.isToken
    ? depositToken({ ...move, ...found })
    : depositEther({ ...move, ...found });
}

function* depositEther({
  personalWalletAddress,
  tradingWalletAddress,
  amount,
  asset,
}: Move): SagaGenerator<Outcome> {
  const value = toBaseUnits(amount, asset);
  const { nonce: _, ...request } = createAddEthFunds(personalWalletAddress, tradingWalletAddress, value);
  const prepared = yield* prepareOnce(purposeOfRequest(request), function* () {
    const { txParams, estimatedGas } = yield* prepareToSend(request);
    const gas = yield* findGasLimit(txParams, { most: FIXED_DEPOSIT_GAS, least: 2 * estimatedGas });
    yield* requireFees(value, txParams, gas, asset);
    return { txParams: { ...txParams, gas }, estimatedGas };
  });
  if (typeof prepared === 'string') return prepared;
  const { txParams, estimatedGas } = prepared;
  yield* put(deposit.actions.openTransactionSummaryDialog(txParams, estimatedGas, asset));
  return yield* sendWhenConfirmed(deposit, [txParams]);
}

function* depositToken(move: Move): SagaGenerator<Outcome> {
  const { personalWalletAddress, tradingWalletAddress, asset } = move;
  const quantity = toBaseUnits(move.amount, asset);
  const call = createAddTokenFunds(
    personalWalletAddress,
    tradingWalletAddress,
    quantity.toFixed(),
    asset.address,
  );
  const prepared = yield* prepareOnce(purposeOf(call), function* () {
    const calls = [...(yield* listApprovals(move)), call];
    const { txParams, estimatedGas } = yield* prepareToSend(calls[0]!);
    const { gasPrice } = txParams;
    // Behind an approval nobody can estimate the deposit.
    const gas =
      calls.length > 1
        ? FIXED_DEPOSIT_GAS
        : yield* findGasLimit({ gasPrice }, { most: FIXED_DEPOSIT_GAS, least: 2 * estimatedGas });
    const series = calls.map(({ priority: _, ...call }) => ({ ...call, gasPrice, gas }));
    yield* requireFees(new BigNumber(0), txParams, gas * series.length, asset);
    return series;
  });
  if (typeof prepared === 'string') return prepared;
  const last = prepared.at(-1)!;
  yield* put(deposit.actions.openTransactionSummaryDialog(last, last.gas * prepared.length, asset));
  return yield* sendWhenConfirmed(deposit, prepared, {
    errand: { takes: { token: asset.address, quantity } },
  });
}

/** The trading wallet must be allowed to take the token first: up to two approvals go before the deposit. */
function* listApprovals({
  personalWalletAddress,
  tradingWalletAddress,
  amount,
  asset,
}: Move): SagaGenerator<readonly TxParams[]> {
  const quantity = toBaseUnits(amount, asset).toFixed();
  const question = createCheckTokenAllowance({
    personalWalletAddress,
    smartContractAddress: tradingWalletAddress,
    tokenAddress: asset.address,
  });
  const allowance = yield* findAllowance(question, tradingWalletAddress);
  return findApprovals(allowance, quantity).map((approved) =>
    createApproveToken(personalWalletAddress, tradingWalletAddress, approved, asset.address),
  );
}

function* onWithdraw({ payload }: ReturnType<typeof withdraw>): SagaGenerator<void> {
  const { personalWalletAddress, tradingWalletAddress, amount, asset } = payload;
  yield* put(withdrawal.actions.validate());
  if (!(yield* select(withdrawal.selectors.isValid))) return;
  const token = asset.isToken ? asset.address : undefined;
  const quantity = toBaseUnits(amount, asset);
  const { nonce: _, ...request } = createWithdrawFunds(
    personalWalletAddress,
    tradingWalletAddress,
    quantity,
    0,
    token,
  );
  const prepared = yield* prepareOnce(purposeOfRequest(request), function* () {
    const { txParams, estimatedGas } = yield* prepareToSend(request);
    const gas = yield* findGasLimit(txParams, { most: FIXED_WITHDRAWAL_GAS, least: 2 * estimatedGas });
    yield* requireFees(new BigNumber(0), txParams, gas, asset);
    return { txParams: { ...txParams, gas }, estimatedGas };
  });
  if (typeof prepared === 'string') {
    yield* tellUnprepared(prepared, asset);
    return;
  }
  const { txParams, estimatedGas } = prepared;
  yield* put(withdrawal.actions.openTransactionSummaryDialog(txParams, estimatedGas, asset));
  // Its page comes before the loader goes: links wait for both.
  yield* sendWhenConfirmed(withdrawal, [txParams], {
    tell: (outcome) => (outcome === 'sent' ? goToTransactionComplete(asset) : goToTransactionFail(asset)),
  });
}

function* tellUnprepared(code: ErrorCode, asset: Asset): SagaGenerator<void> {
  if (code === INSUFFICIENT_FUNDS) yield* put(showDialog(makeAddFundsDialog()));
  else if (code === ARRIVED_ALREADY) yield* put(showDialog(arrivedAlreadyDialog()));
  else yield* goToTransactionFail(asset);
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

/** What takes money may have taken it before. */
const prepareOnce = <Prepared>(purpose: string, work: () => SagaGenerator<Prepared>) =>
  prepare(() => unlessArrived({ blockchain: ETHEREUM, purpose }, work));

const prepare = <Prepared>(work: () => SagaGenerator<Prepared>): SagaGenerator<Prepared | ErrorCode> =>
  underLoading(function* () {
    try {
      return yield* work();
    } catch (error) {
      report(error);
      return codeOf(error);
    }
  });

const codeOf = (error: unknown): ErrorCode =>
  ERROR_CODES.find((code) => code === messageOf(error)) ?? GENERIC_ERROR;

type Form = typeof deposit | typeof withdrawal;
type Sending = {
  readonly errand?: Errand;
  /** Shows what has come of it. */
  readonly tell?: (outcome: 'sent' | ErrorCode) => SagaGenerator<void>;
};

/** Asks again after a password that the key store refuses. Whatever else comes of it, nothing is left to confirm. */
function* sendWhenConfirmed(
  form: Form,
  series: readonly TxParams[],
  options: Sending = {},
): SagaGenerator<Outcome> {
  while (true) {
    const outcome = yield* sendOnce(form, series, options);
    if (outcome === 'password refused') continue;
    if (outcome !== 'cancelled') yield* put(form.actions.cancelTransactionSummaryDialog());
    return outcome;
  }
}

/** Waits for the user's word. The password is gone with this call. */
function* sendOnce(
  { actions }: Form,
  series: readonly TxParams[],
  { errand, tell }: Sending,
): SagaGenerator<Outcome | 'password refused'> {
  const { confirmTransactionSummaryDialog: confirm, cancelTransactionSummaryDialog: cancel } = actions;
  const answer = yield* take<ReturnType<typeof confirm>>([confirm.type, cancel.type]);
  if (answer.type !== confirm.type) return 'cancelled';
  const { password } = answer.payload;
  return yield* underLoading(function* () {
    if (!(yield* call(vault.isPasswordValid, password))) return 'password refused';
    const outcome = yield* send(series, password, errand);
    if (tell) yield* tell(outcome);
    return outcome;
  });
}

function* send(
  series: readonly TxParams[],
  password: string,
  errand?: Errand,
): SagaGenerator<'sent' | ErrorCode> {
  try {
    // A block that made the trading wallet may have been taken back under the sheet.
    const wallet = yield* select(tradingWalletAddress);
    if (!isSameAddress(wallet ?? '', series.at(-1)!.to ?? '')) throw new Error(CONNECTION_ERROR);
    yield* sendInOrder(series, password, errand);
    return 'sent';
  } catch (error) {
    report(error);
    return codeOf(error);
  }
}

function* requireFees(value: BigNumber, { gasPrice }: TxParams, gas: number, asset: Asset) {
  const balance = toBigNumber(yield* select(getSpendable(ETHEREUM, INTERNAL_ETHER_ADDRESS)));
  if (!(yield* enoughFund(balance, value, toBigNumber(gasPrice), gas, asset)))
    throw new Error(INSUFFICIENT_FUNDS);
}

const toBaseUnits = (amount: BigNumber, { decimals }: Asset): BigNumber => amount.shiftedBy(decimals);
