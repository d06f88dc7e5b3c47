/*
 * Carries out a deposit into the trading wallet, from the request to its success or failure. The
 * trading wallet is looked up anew, then Ether goes as one call and a token as a series: the
 * approvals it needs, then the deposit. Each path prepares its calls, opens the summary and leaves
 * the confirming and sending to sendWhenConfirmed. Problems travel as error code strings, not as
 * exceptions, up to onDeposit, which settles the request.
 */
import { put, type SagaGenerator, select } from 'typed-redux-saga';
import type { TxParams } from '~/lib/txParams';
import { createCheckTokenAllowance, findApprovals } from '~/wallet/tokenAllowance';
import { createAddEthFunds, createAddTokenFunds, createApproveToken } from '~/wallet/tradingWalletCalls';
import { findAllowance } from '../../payments/approvals';
import { findGasLimit } from '../../payments/findGasLimit';
import { prepareToSend } from '../../payments/prepareToSend';
import { requireTradingWallet } from '../../tradingWallets/find';
import { type Outcome, sendWhenConfirmed } from './confirm';
import { deposit, depositFailure, type depositRequest, depositSuccess, type Move } from './forms';
import { prepare, prepareCall, prepareOnce, requireFees, toBaseUnits } from './prepare';

/** The gas limit of every transaction that a deposit sends. */
const FIXED_DEPOSIT_GAS = 400_000;

export function* onDeposit({ payload, meta }: ReturnType<typeof depositRequest>): SagaGenerator<void> {
  // isValid reads what this check writes, so the order matters. An invalid form ends the work with
  // neither success nor failure.
  yield* put(deposit.actions.validate());
  if (!(yield* select(deposit.selectors.isValid))) return;
  const outcome = yield* sendDeposit(payload);
  if (outcome === 'sent') yield* put(depositSuccess(payload.asset, meta.thunk));
  else if (outcome !== 'cancelled') yield* put(depositFailure({ message: outcome }, meta.thunk));
}

/** The address that the page has is a stored one, which may be anybody's by now. */
function* sendDeposit(move: Move): SagaGenerator<Outcome> {
  const found = yield* prepare(function* () {
    return { tradingWalletAddress: yield* requireTradingWallet() };
  });
  // A string is an error code; a prepared result is an object or an array. The same test follows
  // every preparation here.
  if (typeof found === 'string') return found;
  // What was found is spread last, so that its address replaces the one that came with the
  // request.
  return yield* move.asset.isToken
    ? depositToken({ ...move, ...found })
    : depositEther({ ...move, ...found });
}

function* depositEther(move: Move): SagaGenerator<Outcome> {
  const { personalWalletAddress, tradingWalletAddress, amount, asset } = move;
  const call = createAddEthFunds(personalWalletAddress, tradingWalletAddress, toBaseUnits(amount, asset));
  const prepared = yield* prepareCall(call, asset, FIXED_DEPOSIT_GAS);
  if (typeof prepared === 'string') return prepared;
  const { txParams, estimatedGas } = prepared;
  yield* put(deposit.actions.openTransactionSummaryDialog(txParams, estimatedGas, asset));
  return yield* sendWhenConfirmed(deposit, [txParams]);
}

function* depositToken(move: Move): SagaGenerator<Outcome> {
  const { personalWalletAddress, tradingWalletAddress, amount, asset } = move;
  // With 18 decimals, 250 tokens become 250 followed by 18 zeros. toFixed writes such a number out
  // in digits, without an exponent.
  const quantity = toBaseUnits(amount, asset);
  const call = createAddTokenFunds(
    personalWalletAddress,
    tradingWalletAddress,
    quantity.toFixed(),
    asset.address,
  );
  const series = yield* prepareOnce(call, function* () {
    // The deposit stays last: it can take the token only after the approvals before it.
    const calls = [...(yield* listApprovals(move)), call];
    // Only the first call is prepared against the chain, and its gas price then serves the whole
    // series.
    const { txParams, estimatedGas } = yield* prepareToSend(calls[0]!);
    const { gasPrice } = txParams;
    // Behind an approval nobody can estimate the deposit.
    const gas =
      calls.length > 1
        ? FIXED_DEPOSIT_GAS
        : yield* findGasLimit(txParams, { most: FIXED_DEPOSIT_GAS, least: 2 * estimatedGas });
    // The wallet must be able to pay for the series as a whole: two approvals and a deposit need 3
    // × 400,000 = 1,200,000 gas.
    yield* requireFees(txParams, gas * calls.length, asset);
    return calls.map(({ priority: _, ...call }) => ({ ...call, gasPrice, gas }));
  });
  if (typeof series === 'string') return series;
  // The user confirms the series once and sees the deposit itself, with the gas limits of all its
  // calls added up as the estimate.
  const last = series.at(-1)!;
  yield* put(deposit.actions.openTransactionSummaryDialog(last, last.gas * series.length, asset));
  const errand = { takes: { token: asset.address, quantity } };
  return yield* sendWhenConfirmed(deposit, series, { errand });
}

/** The trading wallet must be allowed to take the token first: up to two approvals go before the deposit. */
function* listApprovals(move: Move): SagaGenerator<readonly TxParams[]> {
  const { personalWalletAddress, tradingWalletAddress, amount, asset } = move;
  const question = createCheckTokenAllowance({
    personalWalletAddress,
    smartContractAddress: tradingWalletAddress,
    tokenAddress: asset.address,
  });
  const allowance = yield* findAllowance(question, tradingWalletAddress);
  // Each amount becomes one approval, in the order given. When there is none, the deposit goes
  // alone and its gas is estimated.
  return findApprovals(allowance, toBaseUnits(amount, asset).toFixed()).map((approved) =>
    createApproveToken(personalWalletAddress, tradingWalletAddress, approved, asset.address),
  );
}
