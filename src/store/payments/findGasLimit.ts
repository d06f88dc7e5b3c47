import { type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import { getSpendable } from '../outbox/selectors';

type Limits = {
  /** What each transaction gets where there is enough Ether. */
  readonly most: number;
  /** What it needs in any case. */
  readonly least: number;
  /** How many are to be sent. */
  readonly count?: number;
};

/**
 * The gas limit of calls that use far less than it: as high as the wallet can pay beside their value. Whoever has only some
 * Ether would otherwise have to hold a fee that nobody takes.
 *
 * @example
 * const gas = yield* findGasLimit(txParams, { most: 400_000, least: 2 * estimatedGas });
 */
export function* findGasLimit(
  { gasPrice, value }: Pick<TxParams, 'gasPrice' | 'value'>,
  { most, least, count = 1 }: Limits,
): SagaGenerator<number> {
  const left = toBigNumber(yield* select(getSpendable(ETHEREUM, INTERNAL_ETHER_ADDRESS))).minus(
    toBigNumber(value),
  );
  const affordable = left.div(toBigNumber(gasPrice).times(count)).integerValue(BigNumber.ROUND_DOWN);
  // Without a price every limit is affordable.
  return Math.min(most, Math.max(least, affordable.isNaN() ? most : affordable.toNumber()));
}
