/*
 * Brings the noted payments into line with a fresh reading of the chain. `read` gives coins and
 * Ether one common shape, `settle` judges the notes by it, and `learn` stores the outcome and
 * announces what the network has newly taken. Payments that are missing from the reading go to
 * `sendAgain`, which runs on its own while the caller already gets the fates.
 */
import type { Task } from 'redux-saga';
import { call, put, type SagaGenerator, select, spawn } from 'typed-redux-saga';
import type { HistoryEntry } from '~/api/ethereum/schemas';
import { type BITCOIN, type Blockchain, ETHEREUM, type LITECOIN } from '~/lib/asset';
import { isEqual } from '~/lib/equality';
import { getUnixTimestamp } from '~/native/clock';
import type { WalletAdapter } from '~/wallet/adapter';
import { getAdapters } from '~/wallet/adapters';
import type { TransactionItem } from '~/wallet/coins/history';
import type { Transaction } from '~/wallet/transaction';
import { supervised } from '../shared/supervisor';
import { getAddress, getLatestTime } from '../wallets/selectors';
import { noteGivenUp, noteSettled, noteTaken } from './actions';
import { toForeignNote } from './etherNote';
import { type Fates, fateOf, isWithNetwork, type Note } from './note';
import { getNotesOf } from './selectors';
import { isOver, type Listed, type Reading, settle } from './settle';

type Told = Pick<Reading, 'fromBlock' | 'latestBlock' | 'blockTime'> & {
  readonly transactions: readonly Transaction[];
};

type Lesson = {
  /** Of the noted payments that are in no block. */
  readonly fates: Fates;
  /** Ends when the network was offered again what it had lost. */
  readonly sendingAgain?: Task;
};

/**
 * Compares the notes of a blockchain with a fresh reading of its history. What the network has lost is handed to it again:
 * it cannot be paid twice, and what waits behind it goes on.
 */
export function* learn(blockchain: Blockchain, told: Told): SagaGenerator<Lesson> {
  const known = yield* select(getNotesOf(blockchain));
  const reading = {
    ...told,
    now: getUnixTimestamp(),
    ...(yield* read(blockchain, told.transactions, known)),
  };
  const settled = settle([...known, ...reading.foreign], reading);
  // Notes that are over leave the store, but `settled` keeps them, so that their fate can still be
  // told below.
  const notes = settled.filter((note) => !isOver(note, reading));
  // A reading that changes nothing dispatches nothing.
  if (!isEqual(notes, known)) yield* put(noteSettled(blockchain, notes));
  for (const note of notes) {
    const before = known.find(({ hash }) => hash === note.hash);
    // Announced at the change only: a note that was with the network before is passed over. A
    // foreign one has no earlier note, so it counts as new.
    if (isWithNetwork(note) && !(before && isWithNetwork(before))) yield* put(noteTaken(note));
  }
  const listed = new Set(reading.transactions.map(({ hash }) => hash));
  const missing = notes.filter(({ standing, hash }) => standing === 'on its way' && !listed.has(hash));
  const outside = settled.filter(({ standing }) => standing !== 'arrived');
  // The spawned task is detached: `learn` returns without waiting for it, and cancelling the
  // caller does not stop it. Whoever needs the result can wait for the task.
  return {
    fates: Object.fromEntries(outside.map((note) => [note.hash, fateOf(note)])),
    sendingAgain:
      missing.length > 0
        ? yield* spawn(supervised(sendAgain), getAdapters(blockchain).broadcast, missing)
        : undefined,
  };
}

/** The lowest nonce first, which the others wait for; of coins the oldest, whose change the others may spend. */
function* sendAgain(broadcast: WalletAdapter['broadcast'], notes: readonly Note[]): SagaGenerator<void> {
  // Sorting works in place, hence the copy. Nonces 7, 5, 6 go out as 5, 6, 7. Coins have no nonce,
  // so they all compare as equal and keep the order of the notes.
  for (const note of [...notes].sort((a, b) => (a.nonce ?? 0) - (b.nonce ?? 0))) {
    try {
      yield* call(broadcast, note.signed!);
    } catch (refusal) {
      console.warn(`The network refuses ${note.hash} now.`, refusal);
      // One failure does not end the loop: this note is given up, and the next is still offered.
      yield* put(noteGivenUp(note));
    }
  }
}

type OwnReading = Pick<Reading, 'transactions' | 'findSpender'> & { readonly foreign: readonly Note[] };

function* read(
  blockchain: Blockchain,
  transactions: readonly Transaction[],
  known: readonly Note[],
): SagaGenerator<OwnReading> {
  if (blockchain !== ETHEREUM) {
    const { findSpender } = getAdapters(blockchain as typeof BITCOIN | typeof LITECOIN);
    const hashes = new Set(known.map(({ hash }) => hash));
    return {
      transactions: transactions.map(({ raw }) => toListedCoins(raw as TransactionItem)),
      // A spender is brought into the same shape as the listed transactions, and where there is
      // none, that result is passed on as it is.
      findSpender: (coin) => {
        const spender = findSpender(coin, hashes);
        return spender && toListedCoins(spender);
      },
      foreign: [],
    };
  }
  const owner = yield* select(getAddress(ETHEREUM));
  const time = yield* select(getLatestTime(ETHEREUM));
  // Incoming transactions carry the nonces of other senders, which say nothing about the nonces of
  // this wallet.
  const own = transactions
    .map(({ raw }) => raw as HistoryEntry)
    .filter(({ transaction }) => transaction.from === owner);
  const isKnown = ({ transaction }: HistoryEntry) => known.some(({ hash }) => hash === transaction.hash);
  // A foreign note is made only while a transaction has no receipt and no note of its own. With a
  // receipt it is already in a block, and there is nothing left to follow.
  return {
    transactions: own.map(toListedEther),
    foreign: own
      .filter((details) => !details.transactionReceipt && !isKnown(details))
      .map((details) => toForeignNote(details, time)),
  };
}

const toListedCoins = ({ hash, height }: TransactionItem): Listed => ({ hash, block: height });

/**
 * Without a receipt the block is undefined and `isRejected` is false, so a waiting transaction
 * does not pass for a failed one.
 */
const toListedEther = ({ transaction, transactionReceipt }: HistoryEntry): Listed => ({
  hash: transaction.hash,
  nonce: transaction.nonce,
  block: transactionReceipt?.blockNumber,
  isRejected: transactionReceipt?.status === 0,
});
