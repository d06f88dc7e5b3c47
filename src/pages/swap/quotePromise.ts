import type { Quote } from '~/api/tokenSwap';
import type { Asset } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';

/** What the user reads of a quote, in whole units, and what is signed for it, in base units. */
type Promised = {
  readonly offerAmount: string;
  readonly wantAmount: string;
  readonly tx: Omit<NonNullable<Quote['tx']>, 'src'>;
};

/** The contract may give a little less than was quoted: prices move until the call is in a block. */
const LEAST_SHARE = 0.9;

/**
 * Whether the contract is told to take and to give what the user reads. Nobody signs the answers of the price service, and
 * a call that promises less would be paid all the same.
 */
export function isKept({ offerAmount, wantAmount, tx }: Promised, sent: Asset, received: Asset): boolean {
  const offer = toBigNumber(offerAmount).shiftedBy(sent.decimals);
  const want = toBigNumber(wantAmount).shiftedBy(received.decimals);
  const [given, most] = [toBigNumber(tx.srcAmount), toBigNumber(tx.maxDestAmount)];
  const least = toBigNumber(tx.minConversionRate).shiftedBy(-18).times(given);
  // Contracts differ in whether their rates are between base units or whole ones.
  const readings = [least, least.shiftedBy(received.decimals - sent.decimals)];
  return (
    isAbout(given, offer) &&
    (most.gte(want) || isAbout(most, want)) &&
    readings.some((reading) => reading.gte(want.times(LEAST_SHARE)))
  );
}

/**
 * What is given, in base units, when the service answers to a typed amount. It may ask for less. What it has merely rounded
 * stays as it was typed, or it would grow a little with each quote.
 */
export function settleGiven(given: string, typed: string, asset: Asset): string {
  const own = toBigNumber(typed).shiftedBy(asset.decimals).integerValue(BigNumber.ROUND_DOWN);
  if (isAbout(toBigNumber(given), own)) return own.toFixed();
  if (toBigNumber(given).lt(own)) return given;
  throw new Error('The price service asks for more than was offered');
}

/** One base unit or a thousandth is no difference. */
const isAbout = (one: BigNumber, other: BigNumber): boolean =>
  one
    .minus(other)
    .abs()
    .lte(BigNumber.max(1, other.div(1000)));
