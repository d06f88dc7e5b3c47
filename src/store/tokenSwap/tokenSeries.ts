import { type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { type BigNumber, toBigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import { createCheckTokenAllowance, createTokenApproveData } from '~/wallet/tokenAllowance';
import { findAllowance } from '../payments/approvals';
import { findGasLimit } from '../payments/findGasLimit';
import { prepareToSend } from '../payments/prepareToSend';
import { inTime } from '../shared/inTime';
import { getAddress } from '../wallets/selectors';
import type { Pair } from './pair';
import { getPairGasLimit } from './selectors';

/** The call of a contract that takes a token out of the wallet. */
export type TokenSpending = {
  readonly tokenAddress: string;
  readonly smartContractAddress: string;
  /** Whose gas limit each transaction has. */
  readonly pair: Pair;
  /** The value is in base units. */
  readonly createCall: (owner: string, value: BigNumber) => TxParams;
  /** Makes what is asked for the gas price when the token may be taken already. Without it, it is the call itself. */
  readonly createProbe?: TokenSpending['createCall'];
};

/** Only a nonce is missing to each. `estimatedFees` is the most that they can cost together, in wei. */
type TokenSeries = {
  readonly txSeries: readonly TxParams[];
  readonly estimatedFees: BigNumber;
  readonly gasPrice: BigNumber;
};

/**
 * Prepares such a call with the approvals that it needs before it. Nobody can estimate the gas of the call as long as
 * these are not in a block, so that all have the pair's limit.
 */
export function* prepareTokenSeries(
  { tokenAddress, smartContractAddress, pair, createCall, createProbe = createCall }: TokenSpending,
  value: BigNumber,
  agreedGasPrice?: BigNumber,
): SagaGenerator<TokenSeries> {
  const owner = (yield* select(getAddress(ETHEREUM))) ?? '';
  const permission = { personalWalletAddress: owner, smartContractAddress, tokenAddress };
  const question = createCheckTokenAllowance(permission);
  const allowance = yield* inTime(() => findAllowance(question, smartContractAddress));
  const approvals = createTokenApproveData({ ...permission, allowance, value });
  const spending = createCall(owner, value);

  const probe = approvals[0] ?? createProbe(owner, value);
  const { txParams, estimatedGas } = yield* prepareToSend({ ...probe, extra: { agreedGasPrice } });
  const gasPrice = toBigNumber(txParams.gasPrice);
  const most = yield* select(getPairGasLimit(pair.baseSymbol, pair.quoteSymbol));
  const isEstimated = approvals.length === 0 && createProbe === createCall;
  const gas = isEstimated ? yield* findGasLimit({ gasPrice }, { most, least: 2 * estimatedGas }) : most;
  const txSeries = [...approvals, spending].map((request) => ({ ...request, gasPrice, gas }));
  return { txSeries, estimatedFees: gasPrice.times(gas).times(txSeries.length), gasPrice };
}
