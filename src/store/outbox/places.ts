import { BigNumber } from '~/lib/bigNumber';
import { isGivenUp, type Note } from './note';

/** Where an Ethereum transaction belongs in the order of the wallet's. */
export type Place = {
  readonly nonce: number;
  /** In wei: for less, nodes would not let it take the place of one that was given up. */
  readonly leastGasPrice?: BigNumber;
};

/** Nodes ask for a tenth more. */
const RAISE = 1.125;

/**
 * The lowest nonces that no other transaction holds. Those of payments that were given up are among them: the chain can then
 * take only one of the two.
 *
 * @param next The one that the network counts next.
 */
export function findPlaces(notes: readonly Note[], next: number, count: number): readonly Place[] {
  const givenUp = notes.filter(isGivenUp);
  const held = new Set(notes.flatMap((note) => (isGivenUp(note) ? [] : (note.nonce ?? []))));
  const from = Math.min(next, ...givenUp.flatMap(({ nonce = next }) => (held.has(nonce) ? [] : nonce)));
  const isFree = (nonce: number) =>
    !held.has(nonce) && (nonce >= next || givenUp.some((note) => note.nonce === nonce));
  const places: Place[] = [];
  for (let nonce = from; places.length < count; nonce += 1)
    if (isFree(nonce)) places.push({ nonce, leastGasPrice: findLeastPrice(givenUp, nonce) });
  return places;
}

function findLeastPrice(givenUp: readonly Note[], nonce: number): BigNumber | undefined {
  const prices = givenUp.flatMap((note) => (note.nonce === nonce ? (note.gasPrice ?? []) : []));
  return prices.length === 0
    ? undefined
    : BigNumber.max(...prices)
        .times(RAISE)
        .integerValue(BigNumber.ROUND_CEIL);
}
