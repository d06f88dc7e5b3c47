import type { GasEstimate } from '~/api/ethereum/estimate';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import { toWei } from '~/lib/ethereumUnits';
import type { FeePriority } from '~/lib/feePriority';
import { lookUp } from '~/lib/ownKey';
import type { TxParams } from '~/lib/txParams';
import { GENERIC_ERROR } from './errorCodes';

/** The least gas that a limit leaves above the estimate: what a contract does may cost more when its turn comes. */
export const ESTIMATION_BUFFER = 20000;

/** In wei a unit of gas. No network has ever been as dear: whoever names more would have the user pay it in fees. */
const HIGHEST_PRICE = toWei(new BigNumber(5000), 'gwei');

/** What a payment of Ether uses that calls nobody. */
export const PLAIN_GAS = 21_000;

/** What leaves before a transaction, so that a block can take it. */
export const gasOfGaps = ({ gaps = [] }: Pick<TxParams, 'gaps'>): number => PLAIN_GAS * gaps.length;

export const calculateGasBuffer = (gas: number): number =>
  gas + Math.max(Math.floor(gas / 3), ESTIMATION_BUFFER);

/**
 * Fills in the gas limit and the gas price, where the request leaves them open. The balance is in wei.
 *
 * @throws GENERIC_ERROR when the price is absurd.
 */
export function prepareGasParams(
  request: TxParams,
  estimate: GasEstimate,
  balance: BigNumber,
  leastPrice = new BigNumber(0),
): TxParams {
  const price = priceOf(request, estimate);
  const priced = { ...request, gasPrice: price && BigNumber.max(price, leastPrice) };
  if (priced.gasPrice?.gt(HIGHEST_PRICE)) throw new Error(GENERIC_ERROR);
  return { ...priced, gas: request.gas || automaticGasLimit(priced, estimate, balance) };
}

/** The estimate and its buffer, but no more than the balance can pay. */
export function automaticGasLimit(request: TxParams, estimate: GasEstimate, balance: BigNumber): number {
  const proposed = calculateGasBuffer(estimate.gas);
  const price = priceOf(request, estimate);
  if (!price || price.isZero()) return proposed;
  const affordable = balance.minus(toBigNumber(request.value)).div(price).minus(gasOfGaps(request));
  return Math.min(affordable.integerValue(BigNumber.ROUND_FLOOR).toNumber(), proposed);
}

/** What a unit of gas costs in wei for a priority. */
export function priceFor(priority: FeePriority, { gasPrices }: GasEstimate): BigNumber {
  const price = lookUp(gasPrices, priority.toLowerCase());
  if (!price) throw new Error(`There is no gas price for the priority ${priority}`);
  return price;
}

const priceOf = ({ gasPrice, priority }: TxParams, estimate: GasEstimate): BigNumber | undefined =>
  gasPrice || (priority && priceFor(priority, estimate));
