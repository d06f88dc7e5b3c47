/*
 * Prepares calls for deposits and withdrawals before the user sees them. prepare runs any work
 * under the loader and turns what it throws into an error code; prepareOnce adds the question
 * whether the same call has arrived already; prepareCall builds on both to estimate a single call,
 * choose its gas limit and check the funds. Callers tell failure from success by the type of the
 * result.
 */
import { type SagaGenerator, select } from 'typed-redux-saga';
import { type Asset, ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { type BigNumber, toBigNumber } from '~/lib/bigNumber';
import { messageOf } from '~/lib/namedError';
import type { TxParams } from '~/lib/txParams';
import {
  ARRIVED_ALREADY,
  CONNECTION_ERROR,
  GENERIC_ERROR,
  INSUFFICIENT_FUNDS,
  TRADING_WALLET_REQUIRED,
} from '~/wallet/errorCodes';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import { purposeOf } from '../../outbox/etherNote';
import { getSpendable } from '../../outbox/selectors';
import { unlessArrived } from '../../payments/doubts';
import { findGasLimit } from '../../payments/findGasLimit';
import { prepareToSend } from '../../payments/prepareToSend';
import { report } from '../../shared/supervisor';
import { enoughFund } from '../pageForm/workflow';
import { underLoading } from '../underLoading';

// What deposits and withdrawals do alike before the user is asked to confirm them.

const ERROR_CODES = [
  INSUFFICIENT_FUNDS,
  ARRIVED_ALREADY,
  CONNECTION_ERROR,
  TRADING_WALLET_REQUIRED,
  GENERIC_ERROR,
] as const;
export type ErrorCode = (typeof ERROR_CODES)[number];

/**
 * A message that is none of the listed codes becomes GENERIC_ERROR, so callers have no other
 * strings to deal with.
 */
export const codeOf = (error: unknown): ErrorCode =>
  ERROR_CODES.find((code) => code === messageOf(error)) ?? GENERIC_ERROR;

/**
 * The error is returned and not thrown, so the work's own result must not be a string: callers
 * would take it for a code.
 */
export const prepare = <Prepared>(work: () => SagaGenerator<Prepared>): SagaGenerator<Prepared | ErrorCode> =>
  underLoading(function* () {
    try {
      return yield* work();
    } catch (error) {
      report(error);
      return codeOf(error);
    }
  });

/** What takes money may have taken it before. */
export const prepareOnce = <Prepared>(call: TxParams, work: () => SagaGenerator<Prepared>) =>
  prepare(() => unlessArrived({ blockchain: ETHEREUM, purpose: purposeOf(call) }, work));

/** Prepares a single call. Its gas limit is `mostGas`, or as much of that as the wallet can pay. */
export const prepareCall = (call: TxParams, asset: Asset, mostGas: number) =>
  prepareOnce(call, function* (): SagaGenerator<PreparedTransaction> {
    const { txParams, estimatedGas } = yield* prepareToSend(call);
    // An estimate of 50,000 sets the least limit at 100,000. The estimate itself is returned
    // unchanged, for the fee in the summary.
    const gas = yield* findGasLimit(txParams, { most: mostGas, least: 2 * estimatedGas });
    yield* requireFees(txParams, gas, asset);
    return { txParams: { ...txParams, gas }, estimatedGas };
  });

export function* requireFees({ value, gasPrice }: TxParams, gas: number, asset: Asset): SagaGenerator<void> {
  // Fees are paid in Ether whatever the asset is, so it is the Ether balance that counts, even for
  // a token.
  const balance = toBigNumber(yield* select(getSpendable(ETHEREUM, INTERNAL_ETHER_ADDRESS)));
  if (!(yield* enoughFund(balance, toBigNumber(value), toBigNumber(gasPrice), gas, asset)))
    throw new Error(INSUFFICIENT_FUNDS);
}

/**
 * Moves the decimal point: 0.5 with 18 decimals becomes 5 followed by 17 zeros.
 */
export const toBaseUnits = (amount: BigNumber, { decimals }: Asset): BigNumber => amount.shiftedBy(decimals);
