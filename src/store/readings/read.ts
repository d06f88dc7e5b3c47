import { call, join, put, type SagaGenerator, select } from 'typed-redux-saga';
import { environment } from '~/environment';
import { type BITCOIN, type Blockchain, ETHEREUM, type LITECOIN } from '~/lib/asset';
import { getUnixTimestamp } from '~/native/clock';
import { getAdapters } from '~/wallet/adapters';
import type { Transaction } from '~/wallet/transaction';
import { learn } from '../outbox/learn';
import { DEPTH } from '../outbox/note';
import { getNotesOf } from '../outbox/selectors';
import type { Thunk } from '../shared/actions';
import { inTime } from '../shared/inTime';
import { forThisWallet } from '../wallets/forThisWallet';
import { getAddress, getBlockhainSyncData, getLatestBlock } from '../wallets/selectors';
import { setLostCoins, setLostTransactions, updateStatuses, updateTransactionsSuccess } from './actions';

/** Tells everybody what happened since a block. The notes have the first and the last word. */
export function* readSince(blockchain: Blockchain, lastSeenBlock: number, thunk?: Thunk) {
  // What was pending then may be in an earlier block by now: the chain takes back the last ones.
  const fromBlock = Math.max(0, lastSeenBlock - DEPTH);
  const { transactions: told, latestBlock } = yield* readHistory(blockchain, fromBlock);
  const { fates, sendingAgain } = yield* learn(blockchain, {
    transactions: told,
    // An explorer tells the whole history each time.
    fromBlock: blockchain === ETHEREUM ? fromBlock : 0,
    latestBlock: latestBlock.id,
    blockTime: latestBlock.timestamp,
  });
  // A contract that the wallet has created takes a nonce, and no history shows it.
  const transactions = told.filter(({ to }) => blockchain !== ETHEREUM || to !== '');
  const now = getUnixTimestamp();
  yield* put(updateTransactionsSuccess(transactions, now, latestBlock.id, thunk));
  if (blockchain === ETHEREUM) {
    const owner = yield* select(getAddress(ETHEREUM));
    // What the chain has taken back is missing in a reading of the whole history.
    if (owner && fromBlock === 0) yield* put(setLostTransactions(owner, idsOf(transactions), 0, now));
    yield* put(updateStatuses(now, latestBlock.id, fates));
  } else yield* put(setLostCoins(blockchain, idsOf(transactions), now, fates));
  return { transactions, sendingAgain };
}

/**
 * Asks the network now what has become of the wallet's payments. False when nobody can tell.
 *
 * @param isPatient Also waits until what the network has dropped was offered to it again.
 */
export function* readAgain(blockchain: Blockchain, isPatient = false): SagaGenerator<boolean> {
  try {
    yield* inTime(function* () {
      const { sendingAgain } = yield* readNews(blockchain);
      if (isPatient && sendingAgain) yield* join(sendingAgain);
    }, environment.patience.question);
    return true;
  } catch (error) {
    console.warn(`Nobody tells what is new on ${blockchain}.`, error);
    return false;
  }
}

/** As long as any payment is in no block, what can be spent may be told wrongly. True when it was asked for anew. */
export function* readUnsettled(blockchain: Blockchain): SagaGenerator<boolean> {
  const notes = yield* select(getNotesOf(blockchain));
  return notes.some(({ block }) => block === undefined) && (yield* readAgain(blockchain, true));
}

const readNews = forThisWallet(function* (blockchain: Blockchain) {
  const { latestProcessedBlock = 0 } = yield* select(getBlockhainSyncData(blockchain));
  if (blockchain !== ETHEREUM)
    yield* call(getAdapters(blockchain as typeof BITCOIN | typeof LITECOIN).refresh);
  return yield* readSince(blockchain, latestProcessedBlock);
});

/** The latest block may be older than the records, which would then look less settled than they are. */
function* readHistory(blockchain: Blockchain, fromBlock: number) {
  const adapter = getAdapters(blockchain);
  const known = yield* select(getLatestBlock(blockchain));
  const latestBlock = known?.hash ? known : yield* call(adapter.getLatestBlock);
  if (!latestBlock) throw new Error(`The latest block of ${blockchain} is not known.`);
  const transactions = yield* call(adapter.getTransactions, fromBlock);
  const newest = (yield* select(getLatestBlock(blockchain))) ?? latestBlock;
  return { transactions, latestBlock: newest.id > latestBlock.id ? newest : latestBlock };
}

const idsOf = (transactions: readonly Transaction[]): readonly string[] =>
  transactions.flatMap(({ id = [] }) => id);
