/*
 * Looks for a payment's competitors among the outbox's own notes first; for Bitcoin and Litecoin
 * it turns to the chain's adapter when those notes name none.
 */
import { type BITCOIN, ETHEREUM, type LITECOIN } from '~/lib/asset';
import { getAdapters } from '~/wallet/adapters';
import { coinIdOf } from '~/wallet/coins/transaction';
import { isUnderWay, type Note } from './note';

/** The hashes of the transactions on their way that have taken its nonce, or one of its coins. */
export function findRivals(note: Note, notes: readonly Note[]): readonly string[] {
  const others = notes.filter((other) => other.hash !== note.hash && isUnderWay(other));
  if (note.blockchain === ETHEREUM)
    return others.flatMap(({ nonce, hash }) => (nonce === note.nonce ? hash : []));
  const ids = note.coins?.map(coinIdOf) ?? [];
  const own = others.filter(({ coins = [] }) => coins.some((coin) => ids.includes(coinIdOf(coin))));
  // One rival among the notes is enough: the adapter is then not asked about the other coins.
  if (own.length > 0) return own.map(({ hash }) => hash);
  const { findSpender } = getAdapters(note.blockchain as typeof BITCOIN | typeof LITECOIN);
  const known = new Set(notes.map(({ hash }) => hash));
  const spenders = note.coins?.flatMap((coin) => findSpender(coin, known) ?? []) ?? [];
  // A confirmed spender is left out, being in a block and no longer on its way.
  return spenders.flatMap(({ hash, confirmed }) => (confirmed ? [] : hash));
}
