/*
 * Runs the readings and payments workflows in one store against the sandbox's chains, and checks
 * what the histories show after new blocks, failures and payments. The order of the tests matters.
 * The first leaves a stable transaction that the second expects, the third brings the bitcoin that
 * the fourth spends, and the last one discards the wallet.
 */
import { order } from '../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { createAmountFromFloat } from '~/lib/amount';
import { BITCOIN, type Blockchain, bitcoinAsset, ETHEREUM } from '~/lib/asset';
import { getUnixTimestamp } from '~/native/clock';
import { getAdapters } from '~/wallet/adapters';
import type { PreparedPayment } from '~/wallet/coinAdapter';
import { ethereumAdapter } from '~/wallet/ethereumAdapter';
import type { Transaction } from '~/wallet/transaction';
import { PASSWORD, startStore } from '../forTests';
import { etherTransaction } from '../history/forTests';
import { allTransactions } from '../history/selectors';
import { getOrderedTransactions } from '../historyBtc/selectors';
import { setTransactions, updateTransactions } from '../readings/actions';
import readings from '../readings/workflow';
import { newBlock, pauseWallet, walletReplaced } from '../wallets/actions';
import { getAddress, getBlockhainSyncData, getLatestBlock } from '../wallets/selectors';
import { prepareTransaction, sendTransaction } from './actions';
import payments from './workflow';

const { dispatch, read, types, open } = startStore(readings, payments);
const STRANGER = 'mipcBbFg9gMiCh81Kj8tqqdgoZub1ZJRfn';

beforeAll(async () => {
  await open();
  // From here on only the tests see blocks.
  dispatch(pauseWallet());
  // Opening the wallet leads to three readings. One that ended later would be counted by
  // `seeBlock` as its own.
  await vi.waitFor(() => expect(ended()).toBe(3));
});
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
});
// This also takes the spies off the adapter, so the next test reads from the sandbox again.
afterEach(() => {
  vi.restoreAllMocks();
});

/**
 * Failures count as well as successes, and the prefix is ignored, since a reading of Ethereum ends
 * with a type that starts with BTC too.
 */
const ended = () => types().filter((type) => /UPDATE_TRANSACTIONS_(SUCCESS|FAILURE)$/.test(type)).length;
const fund = async (blockchain: Blockchain, amount: string): Promise<string> => {
  const address = read(getAddress(blockchain));
  return (await order<{ id: string }>('POST', '/fund', { chain: blockchain, address, amount })).id;
};

/** What the monitor does when the chain has a new block. */
async function seeBlock(blockchain: Blockchain): Promise<void> {
  // Counted before the dispatch, so that exactly one more end means this block's reading is over.
  // Two readings at a time would break that.
  const before = ended();
  const block = await getAdapters(blockchain).getLatestBlock();
  dispatch(newBlock(blockchain, block!, read(getLatestBlock(blockchain))!));
  await vi.waitFor(() => expect(ended()).toBe(before + 1));
}

const prepared = async (bitcoins: string): Promise<PreparedPayment> => {
  const request = prepareTransaction(
    bitcoinAsset,
    STRANGER,
    createAmountFromFloat(bitcoins, bitcoinAsset).value,
    1,
  );
  const { transaction } = (await dispatch(request)) as { transaction: PreparedPayment };
  return transaction;
};

test('what a failed reading has missed comes with the next one that succeeds', async () => {
  await seeBlock(ETHEREUM);
  const missed = await fund(ETHEREUM, '1');
  await order('POST', '/mine', { chain: ETHEREUM });
  vi.spyOn(ethereumAdapter, 'getTransactions').mockRejectedValueOnce(new Error('away'));
  await seeBlock(ETHEREUM);
  expect(types().slice(-2)).toEqual(['WALLETS/CONNECTION_ERROR', 'BTC/HISTORY/UPDATE_TRANSACTIONS_FAILURE']);
  await order('POST', '/mine', { chain: ETHEREUM, blocks: 2 });
  await seeBlock(ETHEREUM);
  // The transaction is in a block below the two newest, which the failed reading should have
  // covered. Looking only at blocks since that failure would miss it.
  expect(Object.keys(read(allTransactions))).toEqual([missed]);
  expect(read(allTransactions)[missed]?.status).toBe('confirmed');

  // Nothing tells of it any more: blocks alone make it stable.
  await order('POST', '/mine', { chain: ETHEREUM, blocks: 18 });
  await seeBlock(ETHEREUM);
  expect(read(allTransactions)[missed]?.status).toBe('stable');
});

test('a reading of the whole history finds what the chain has taken back', async () => {
  const stable = Object.keys(read(allTransactions));
  const { id: latest } = read(getLatestBlock(ETHEREUM))!;
  // Made up here, so the chain does not know it, though the store is told that it is in the latest
  // block. The full reading turns it back to pending and does not remove it.
  const takenBack = etherTransaction(7, { block: latest, from: read(getAddress(ETHEREUM)) });
  dispatch(setTransactions([takenBack], getUnixTimestamp(), latest));
  expect(read(allTransactions)[takenBack.id!]?.status).toBe('confirmed');
  await dispatch(updateTransactions(ETHEREUM));
  expect(Object.values(read(allTransactions)).map(({ status }) => status)).toEqual([
    ...stable.map(() => 'stable'),
    'pending',
  ]);
});

test('payments that are prepared at once reach those who asked for them', async () => {
  await fund(BITCOIN, '1');
  await seeBlock(BITCOIN);
  // Of the one bitcoin, 0.1 and 0.3 can be paid and 2 cannot. The amounts show that no answer went
  // to the wrong caller, and that the failure in the middle stops neither neighbour.
  const outcomes = await Promise.allSettled([prepared('0.1'), prepared('2'), prepared('0.3')]);
  expect(outcomes).toMatchObject([
    { value: { amount: { string: '0.1' } } },
    { reason: { message: 'Insufficient funds' } },
    { value: { amount: { string: '0.3' } } },
  ]);
});

test('a payment is sent once, and never behind another', async () => {
  const [payment, other] = [await prepared('0.1'), await prepared('0.2')];
  const send = (transaction: PreparedPayment, password = PASSWORD) =>
    dispatch(sendTransaction(transaction, password)) as Promise<{ transaction: Transaction }>;

  await expect(send(payment, 'wrong')).rejects.toBeDefined();
  expect(types().at(-1)).toBe('WALLETS/INVALID_PASSWORD_ERROR');
  expect(read(getOrderedTransactions)).toHaveLength(1);

  // Not awaited yet, so that the other payment is asked for while these two are under way.
  const asked = [send(payment), send(payment)];
  await expect(send(other)).rejects.toThrow('Another payment');
  const [first, second] = await Promise.all(asked);
  // The very same object, not just an equal one: both requests share one sending.
  expect(second).toBe(first);
  // A function, because the row has to be read afresh after the block.
  const row = () => read(getOrderedTransactions).find(({ id }) => id === first!.transaction.id);
  expect(row()).toMatchObject({ status: 'pending', formattedValue: '-0.1', address: STRANGER });

  await order('POST', '/mine', { chain: BITCOIN });
  await seeBlock(BITCOIN);
  expect(row()?.status).toBe('confirmed');
  // The funding and the one payment. The refused 0.2 has left no row.
  expect(read(getOrderedTransactions)).toHaveLength(2);
});

test('a reading that ends behind its wallet tells the next one nothing', async () => {
  const answered = vi.spyOn(ethereumAdapter, 'getTransactions');
  // Not awaited, because the wallet has to be replaced while the answer is still on its way. The
  // spy has no answer of its own and lets the call through.
  dispatch(updateTransactions(ETHEREUM));
  await vi.waitFor(() => expect(answered).toHaveBeenCalled());
  dispatch(walletReplaced());
  // The late answer does hold a transaction, so the empty histories below show that it was
  // dropped. The empty sync data lets the next wallet's reading start without a trace of this one.
  expect(await answered.mock.results[0]!.value).toHaveLength(1);
  expect(read(allTransactions)).toEqual({});
  expect(read(getOrderedTransactions)).toEqual([]);
  expect(read(getBlockhainSyncData(ETHEREUM))).toEqual({});
});
