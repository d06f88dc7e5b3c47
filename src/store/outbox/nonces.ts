import { BigNumber } from '~/lib/bigNumber';
import { isGivenUp, type Note } from './note';

/** Which nonce the wallet's next Ethereum transaction takes. */
export type NonceChoice = {
  readonly nonce: number;
  /** Free ones below it: as long as nobody has them, no block takes what waits behind. */
  readonly gaps?: readonly number[];
  /** In wei: for less, nodes would not let it, or what fills the gaps, take the place of one that was given up. */
  readonly leastGasPrice?: BigNumber;
};

/** Nodes ask for a tenth more. */
const RAISE = 1.125;
/** What waits behind more of them is not going to arrive. */
const MOST_GAPS = 10;

/**
 * The lowest nonce that no other transaction holds. Those of payments that were given up are free: the chain can then take only
 * one of the two. So who pays the same again takes the nonce of the earlier one, which some node may have kept.
 *
 * @param next The one that the network counts next.
 */
export function chooseNonce(notes: readonly Note[], next: number, purpose?: string): NonceChoice {
  const held = new Set(notes.flatMap((note) => (isGivenUp(note) ? [] : (note.nonce ?? []))));
  const left = notes.filter((note) => isGivenUp(note) && note.nonce !== undefined && !held.has(note.nonce));
  const isFree = (nonce: number) =>
    !held.has(nonce) && (nonce >= next || left.some((note) => note.nonce === nonce));
  const earlier = left.filter((note) => note.purpose === purpose && note.gasPrice);
  const last = Math.max(...earlier.map(({ nonce }) => nonce!));

  const free: number[] = [];
  for (
    let nonce = Math.min(next, ...left.map(({ nonce }) => nonce!));
    !free.length || nonce <= last;
    nonce += 1
  )
    if (isFree(nonce) && free.push(nonce) > MOST_GAPS) return choose(left, free.slice(0, 1));
  return choose(left, free);
}

function choose(left: readonly Note[], free: readonly number[]): NonceChoice {
  const prices = left.flatMap(({ nonce, gasPrice }) => (free.includes(nonce!) ? (gasPrice ?? []) : []));
  return {
    nonce: free.at(-1)!,
    ...(free.length > 1 && { gaps: free.slice(0, -1) }),
    ...(prices.length > 0 && {
      leastGasPrice: BigNumber.max(...prices)
        .times(RAISE)
        .integerValue(BigNumber.ROUND_CEIL),
    }),
  };
}
