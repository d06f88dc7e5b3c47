import type { UnspentOutput } from '~/api/coinExplorer';
import { coinIdOf } from '~/wallet/coins/transaction';
import { DEPTH, giveUp, isGivenUp, isUnderWay, type Note } from './note';

/** A transaction of the wallet as its network tells of it. */
export type Listed = {
  readonly hash: string;
  /** The height of its block; absent while it is pending. */
  readonly block?: number;
  readonly isRejected?: boolean;
  readonly nonce?: number;
};

/** What the network knows of the wallet at one time. */
export type Reading = {
  /** All that happened from this block on, and what is pending. */
  readonly fromBlock: number;
  readonly latestBlock: number;
  readonly transactions: readonly Listed[];
  /** The listed transaction that has spent a coin, of those without a note. */
  readonly findSpender?: (coin: UnspentOutput) => Listed | undefined;
  /** Unix seconds. */
  readonly now: number;
  /** Of the latest block. A clock alone may jump by days. */
  readonly blockTime: number;
};

/** Only the chain ends a note, here. Gives those of one blockchain as they stand after a reading. */
export function settle(notes: readonly Note[], reading: Reading): readonly Note[] {
  const listed = new Map(reading.transactions.map((transaction) => [transaction.hash, transaction]));
  const seen = notes.map((note) =>
    settleOne(note, listed.get(note.hash), findRival(note, notes, reading), reading),
  );
  const isListed = ({ hash }: Pick<Note, 'hash'>) => listed.has(hash);
  return endByTime(endWithParents(seen, isListed), isListed, Math.min(reading.now, reading.blockTime));
}

/** Nothing can change any more what became of it. */
export function isOver(note: Note, { latestBlock, now }: Reading): boolean {
  if (note.block !== undefined) return latestBlock - note.block > DEPTH;
  // An earlier version has noted no more than the hash.
  return note.nonce === undefined && note.coins === undefined && now >= note.expiresAt;
}

function settleOne(
  note: Note,
  listed: Listed | undefined,
  rival: Listed | undefined,
  reading: Reading,
): Note {
  if (listed) {
    const { block, nonce, isRejected = false } = listed;
    // Another payment may have its nonce already.
    if (block === undefined && note.standing === 'expired') return { ...note, nonce };
    const seen = { ...note, block, nonce, seenAt: note.seenAt ?? reading.now };
    return block === undefined
      ? { ...seen, standing: 'on its way' }
      : { ...seen, standing: 'arrived', isRejected, isDoubted: note.isDoubted && !isRejected };
  }
  if (rival?.block !== undefined) return { ...note, standing: 'replaced', block: rival.block };
  // The chain may take a block back. What is older than the reading stays as it was.
  if ((note.block ?? -1) >= reading.fromBlock)
    return { ...note, block: undefined, standing: note.standing === 'arrived' ? 'on its way' : 'given up' };
  // What another device has signed cannot be sent again here.
  return note.standing === 'on its way' && !note.signed ? giveUp(note) : note;
}

/** The transaction that is listed with the same nonce or one of the same coins. */
function findRival(note: Note, notes: readonly Note[], reading: Reading): Listed | undefined {
  const { hash, nonce, coins = [] } = note;
  if (nonce !== undefined)
    return reading.transactions.find((other) => other.nonce === nonce && other.hash !== hash);
  const ids = coins.map(coinIdOf);
  const rivals = notes.filter(
    (other) => other.hash !== hash && other.coins?.some((coin) => ids.includes(coinIdOf(coin))),
  );
  return (
    reading.transactions.find((other) => rivals.some((rival) => rival.hash === other.hash)) ??
    coins.flatMap((coin) => reading.findSpender?.(coin) ?? [])[0]
  );
}

/**
 * Who spends the change of a payment that does not arrive cannot arrive either. When another device has sent that one, the
 * network alone tells of it.
 */
function endWithParents(
  notes: readonly Note[],
  isListed: (payment: Pick<Note, 'hash'>) => boolean,
): readonly Note[] {
  const byHash = new Map(notes.map((note) => [note.hash, note]));
  const isGone = ({ hash, height }: UnspentOutput) => {
    const parent = byHash.get(hash);
    return parent
      ? isGivenUp(parent) || parent.standing === 'replaced'
      : height === undefined && !isListed({ hash });
  };
  const orphan = notes.find(
    (note) => note.standing === 'on its way' && !isListed(note) && note.coins?.some(isGone),
  );
  if (!orphan) return notes;
  return endWithParents(
    notes.map((note) => (note === orphan ? giveUp(note) : note)),
    isListed,
  );
}

/**
 * Time ends coins that are not listed. For Ether it ends the lowest nonce alone, even if it is listed: what waits behind
 * goes on as soon as the next payment has taken that one.
 */
function endByTime(notes: readonly Note[], isListed: (note: Note) => boolean, now: number): readonly Note[] {
  const open = notes.flatMap((note) =>
    (isUnderWay(note) || isGivenUp(note)) && note.nonce !== undefined ? [note.nonce] : [],
  );
  const lowest = Math.min(...open);
  return notes.map((note) => {
    if (note.standing !== 'on its way' || now < note.expiresAt) return note;
    if (note.nonce === undefined) return isListed(note) ? note : giveUp(note);
    return note.nonce === lowest ? { ...giveUp(note), standing: 'expired' } : note;
  });
}
