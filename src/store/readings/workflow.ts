import { call, delay, fork, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { fetchHistoricCurrencyRate } from '~/api/currencyRates';
import { type Blockchain, ETHEREUM } from '~/lib/asset';
import type { Transaction } from '~/wallet/transaction';
import { start, supervised, takeEvery } from '../shared/supervisor';
import {
  connectionError,
  INIT_WALLET_SUCCESS,
  type initWalletSuccess,
  NEW_BLOCK,
  type newBlock,
  updateSyncData,
  WALLET_REPLACED,
} from '../wallets/actions';
import { getBlockhainSyncData } from '../wallets/selectors';
import {
  LOAD_TRANSACTION_RATE,
  type loadTransactionRate,
  setTransactionRate,
  UPDATE_TRANSACTIONS_REQUEST,
  updateTransactions,
  updateTransactionsFailure,
} from './actions';
import { readSince } from './read';
import { areAssetsComplete, getDiscovery } from './sync';

/** Milliseconds in which the tokens that a reading has brought become known. */
const SYNC_DELAY = 3000;

/** Reads what the blockchains tell of the wallet, and what its assets were worth. */
export default function* readings(): SagaGenerator<void> {
  yield* start([keepReading]);
  yield* takeEvery(LOAD_TRANSACTION_RATE, loadRate);
}

/** Reads the history of each blockchain: all of it when the wallet opens, and what is new with every block. */
function* keepReading(): SagaGenerator<never> {
  // What is still under way for a former wallet ends with it: it would write into the new one.
  while (true) yield* race({ readings: call(readWallet), replaced: take(WALLET_REPLACED) });
}

function* readWallet(): SagaGenerator<void> {
  yield* takeEvery(INIT_WALLET_SUCCESS, watchForWalletInit);
  yield* takeEvery(NEW_BLOCK, watchForNewBlock);

  /** For each blockchain the block from which on nothing could be read. */
  const gaps = new Map<Blockchain, { readonly fromBlock: number }>();

  yield* takeEvery(UPDATE_TRANSACTIONS_REQUEST, function* (request: ReturnType<typeof updateTransactions>) {
    const { blockchain, lastSeenBlock } = request.payload;
    const { thunk } = request.meta;
    const gap = gaps.get(blockchain);
    const fromBlock = lower(lastSeenBlock ? lastSeenBlock.id : 0, gap?.fromBlock);
    try {
      const { transactions } = yield* readSince(blockchain, fromBlock, thunk);
      // What has failed since this reading began is not made good by it.
      if (gaps.get(blockchain) === gap) gaps.delete(blockchain);
      yield* fork(supervised(processBlockchainSync), blockchain, transactions);
    } catch (error) {
      gaps.set(blockchain, { fromBlock: lower(fromBlock, gaps.get(blockchain)?.fromBlock) });
      yield* put(connectionError(blockchain));
      yield* put(updateTransactionsFailure(error, thunk));
    }
  });
}

function* watchForWalletInit({ payload }: ReturnType<typeof initWalletSuccess>): SagaGenerator<void> {
  for (const { name } of payload.adapters) yield* put(updateTransactions(name));
}

function* watchForNewBlock({ payload }: ReturnType<typeof newBlock>): SagaGenerator<void> {
  yield* put(updateTransactions(payload.blockchain, payload.lastSeenBlock));
}

const lower = (block: number, other = block): number => Math.min(block, other);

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

function* loadRate({ payload }: ReturnType<typeof loadTransactionRate>): SagaGenerator<void> {
  const { transaction, currencySymbol } = payload;
  const { id, timestamp, amount, blockchain } = transaction;
  if (!id || !timestamp) return;
  const rate = yield* call(fetchHistoricCurrencyRate, amount.asset.symbol, currencySymbol, timestamp);
  if (rate) yield* put(setTransactionRate(blockchain, id, rate, currencySymbol));
}
