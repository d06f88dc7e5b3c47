import type { Asset } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import { requestTriple } from '../shared/requests';
import type { SwapSimulation } from '../tokenSwap/actions';
import type { Pair } from '../tokenSwap/pair';

export const NAMESPACE = 'NEW_TOKEN_SWAP';

/** A swap at a quoted rate. The amounts are decimal texts in base units, as the price service computed them. */
export type QuotedSwap = {
  /** The contract of the pair. */
  readonly smartContractAddress: string;
  /** The asset that is given, as the quote names it, and how much of it. */
  readonly src: string;
  readonly srcAmount: string;
  /** The address of the asset that is received; Ether is "ether". */
  readonly dst: string;
  readonly dstAmount?: string;
  readonly maxDestAmount: string;
  readonly minConversionRate: string;
  /** The record of the asset that is given. */
  readonly asset: Asset;
  readonly pair: Pair;
};

export const {
  key: SWAP,
  REQUEST: SWAP_REQUEST,
  SUCCESS: SWAP_SUCCESS,
  FAILURE: SWAP_FAILURE,
  request: requestTokenSwap,
  success: requestTokenSwapSuccess,
  failure: requestTokenSwapFailure,
} = requestTriple('newer', NAMESPACE, 'SWAP', {
  /** Without the gas price of the simulation the present one counts. */
  request: (swap: QuotedSwap & { readonly password: string; readonly gasPrice?: BigNumber }) => swap,
});

export const {
  key: SWAP_SIMULATION,
  REQUEST: SWAP_SIMULATION_REQUEST,
  SUCCESS: SWAP_SIMULATION_SUCCESS,
  FAILURE: SWAP_SIMULATION_FAILURE,
  request: requestTokenSwapSimulation,
  success: requestTokenSwapSimulationSuccess,
  failure: requestTokenSwapSimulationFailure,
} = requestTriple('newer', NAMESPACE, 'SWAP/SIMULATION', {
  request: (swap: QuotedSwap) => swap,
  success: (simulation: SwapSimulation) => simulation,
});
