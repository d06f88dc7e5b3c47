import type { Amount } from '~/lib/amount';
import type { BigNumber } from '~/lib/bigNumber';
import { requestTriple } from '../shared/requests';
import type { Pair } from './pair';

export const NAMESPACE = 'TOKEN_SWAP';

export const PAIRS_UPDATED = `${NAMESPACE}/PAIRS_UPDATED`;
/** Takes the hosted records as they came. */
export const updatedPairs = (pairs: readonly unknown[]) =>
  ({ type: PAIRS_UPDATED, payload: { pairs } }) as const;

/** What a swap will be like, for the user to review. */
export type SwapSimulation = {
  /** The most that all its transactions can cost, in Ether. */
  readonly maxGasAmount: Amount;
  /** At which they are to leave, in wei. */
  readonly gasPrice: BigNumber;
  /** What will be offered. The fees may have been taken out of it. */
  readonly netSendAmount: Amount;
};

/** Offers an amount of one of a pair's assets to its contract, which gives the other one at its own rate. */
export const {
  key: SWAP,
  REQUEST: SWAP_REQUEST,
  SUCCESS: SWAP_SUCCESS,
  FAILURE: SWAP_FAILURE,
  request: requestSwap,
  success: requestSwapSuccess,
  failure: requestSwapFailure,
} = requestTriple('newer', NAMESPACE, 'SWAP', {
  /** Without the gas price of the simulation the present one counts. */
  request: (
    password: string,
    amount: Amount,
    smartContractAddress: string,
    pair: Pair,
    gasPrice?: BigNumber,
  ) => ({ password, amount, smartContractAddress, pair, gasPrice }),
});

export const {
  key: SWAP_SIMULATION,
  REQUEST: SWAP_SIMULATION_REQUEST,
  SUCCESS: SWAP_SIMULATION_SUCCESS,
  FAILURE: SWAP_SIMULATION_FAILURE,
  request: requestSwapSimulation,
  success: requestSwapSimulationSuccess,
  failure: requestSwapSimulationFailure,
} = requestTriple('newer', NAMESPACE, 'SWAP/SIMULATION', {
  request: (amount: Amount, smartContractAddress: string, pair: Pair) => ({
    amount,
    smartContractAddress,
    pair,
  }),
  success: (simulation: SwapSimulation) => simulation,
});
