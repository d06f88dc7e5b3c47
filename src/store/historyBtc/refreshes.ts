import { call, delay, fork, join, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { environment } from '~/environment';
import { type BITCOIN, type Blockchain, ETHEREUM, type LITECOIN } from '~/lib/asset';
import { getUnixTimestamp } from '~/native/clock';
import { getAdapters } from '~/wallet/adapters';
import type { Transaction } from '~/wallet/transaction';
import { setLostTransactions, updateStatuses } from '../history/actions';
import { allTransactions } from '../history/selectors';
import { learn } from '../outbox/learn';
import { getNotesOf } from '../outbox/selectors';
import type { Thunk } from '../shared/actions';
import { inTime } from '../shared/inTime';
import { supervised, takeEvery } from '../shared/supervisor';
import {
  connectionError,
  INIT_WALLET_SUCCESS,
  type initWalletSuccess,
  NEW_BLOCK,
  type newBlock,
  updateSyncData,
  WALLET_REPLACED,
} from '../wallets/actions';
import { forThisWallet } from '../wallets/forThisWallet';
import { getAddress, getBlockhainSyncData, getLatestBlock } from '../wallets/selectors';
import {
  setLostTransactions as setLostCoins,
  UPDATE_TRANSACTIONS_REQUEST,
  updateTransactions,
  updateTransactionsFailure,
  updateTransactionsSuccess,
} from './actions';
import { areAssetsComplete, getDiscovery } from './sync';

/** Milliseconds in which the tokens that a refresh has brought become known. */
const SYNC_DELAY = 3000;

/** Reads the history of each blockchain: all of it when the wallet opens, and what is new with every block. */
export function* watchForRefreshes(): SagaGenerator<never> {
  // What is still under way for a former wallet ends with it: it would write into the new one.
  while (true) yield* race({ refreshes: call(refreshWallet), replaced: take(WALLET_REPLACED) });
}

function* refreshWallet(): SagaGenerator<void> {
  yield* takeEvery(INIT_WALLET_SUCCESS, watchForWalletInit);
  yield* takeEvery(NEW_BLOCK, watchForNewBlock);

  /** For each blockchain the block from which on a refresh has failed to read. */
  const gaps = new Map<Blockchain, { readonly fromBlock: number }>();

  yield* takeEvery(UPDATE_TRANSACTIONS_REQUEST, function* (request: ReturnType<typeof updateTransactions>) {
    const { blockchain, lastSeenBlock } = request.payload;
    const { thunk } = request.meta;
    const gap = gaps.get(blockchain);
    const fromBlock = lower(lastSeenBlock ? lastSeenBlock.id : 0, gap?.fromBlock);
    try {
      const { transactions } = yield* refresh(blockchain, fromBlock, thunk);
      // What has failed since this refresh began is not made good by it.
      if (gaps.get(blockchain) === gap) gaps.delete(blockchain);
      yield* fork(supervised(processBlockchainSync), blockchain, transactions);
    } catch (error) {
      gaps.set(blockchain, { fromBlock: lower(fromBlock, gaps.get(blockchain)?.fromBlock) });
      yield* put(connectionError(blockchain));
      yield* put(updateTransactionsFailure(error, thunk));
    }
  });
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
  return yield* refresh(blockchain, latestProcessedBlock);
});

/** Tells everybody what happened from a block on. The notes have the first and the last word. */
function* refresh(blockchain: Blockchain, fromBlock: number, thunk?: Thunk) {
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
    if (fromBlock === 0) yield* findTakenBack(transactions, now);
    yield* put(updateStatuses(now, latestBlock.id, fates));
  } else yield* put(setLostCoins(blockchain, idsOf(transactions), now, fates));
  return { transactions, sendingAgain };
}

function* watchForWalletInit({ payload }: ReturnType<typeof initWalletSuccess>): SagaGenerator<void> {
  for (const { name } of payload.adapters) yield* put(updateTransactions(name));
}

function* watchForNewBlock({ payload }: ReturnType<typeof newBlock>): SagaGenerator<void> {
  yield* put(updateTransactions(payload.blockchain, payload.lastSeenBlock));
}

const idsOf = (transactions: readonly Transaction[]): readonly string[] =>
  transactions.flatMap(({ id = [] }) => id);

const lower = (block: number, other = block): number => Math.min(block, other);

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

/**
 * What the chain has taken back is missing in a reading of the whole history. So may be what the answer has forgotten:
 * nothing is looked at that is older than the payments which can still be taken back.
 */
function* findTakenBack(transactions: readonly Transaction[], now: number): SagaGenerator<void> {
  const owner = yield* select(getAddress(ETHEREUM));
  const blocks = Object.values(yield* select(allTransactions)).flatMap(({ status, transactionReceipt }) =>
    status === 'confirmed' && transactionReceipt ? [transactionReceipt.blockNumber] : [],
  );
  if (!owner || blocks.length === 0) return;
  yield* put(setLostTransactions(owner, idsOf(transactions), Math.min(...blocks), now));
}

/** Notes how far the search for transactions has come, for the notice that the wallet is synchronising. */
function* processBlockchainSync(
  blockchain: Blockchain,
  transactions: readonly Transaction[],
): SagaGenerator<void> {
  const discovery = getDiscovery(blockchain, transactions, yield* select(getBlockhainSyncData(blockchain)));
  const assetsComplete = blockchain !== ETHEREUM || (yield* select(areAssetsComplete));
  if (blockchain === ETHEREUM) yield* delay(SYNC_DELAY);
  const complete = discovery.txDiscoveryStatus === 'complete' && assetsComplete;
  yield* put(updateSyncData(blockchain, { ...discovery, assetsComplete, complete }));
}
