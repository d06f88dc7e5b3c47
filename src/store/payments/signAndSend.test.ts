/*
 * Sends ether payments from a store to the sandbox's node, and asks that node what became of them.
 * Preparing a payment fixes its nonce, sending signs it, and a test orders a block where it needs
 * one. The tests share one store, address and fund, so notes and nonces of earlier payments are
 * still there in later ones.
 */
import { NODE, order } from '../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { afterEach, beforeAll, expect, test } from 'vitest';
import { ETHEREUM, etherAsset, qirTokenAsset } from '~/lib/asset';
import { DAY } from '~/lib/durations';
import type { TxParams } from '~/lib/txParams';
import { setClock } from '~/native/clock';
import { getAdapters } from '~/wallet/adapters';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import { tokenTransferTransaction } from '~/wallet/transferData';
import { PASSWORD, startStore } from '../forTests';
import { updateTransactions } from '../readings/actions';
import readings from '../readings/workflow';
import type { Action } from '../shared/actions';
import { takeEvery } from '../shared/supervisor';
import { requirePassword } from '../vault/requirePassword';
import { pauseWallet, updateData } from '../wallets/actions';
import { prepareTransaction } from './actions';
import { findNonce } from './prepareToSend';
import { signAndSend } from './signAndSend';
import payments from './workflow';

const RECIPIENT = '0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed';

/** Runs a workflow's step as a screen's request would. */
const steps = () => takeEvery('STEP', ({ payload }: Action) => (payload as () => unknown)());
const store = startStore(readings, payments, steps);

/**
 * The action carries the generator itself, and `steps` runs it inside the store. An error is
 * caught in here and rejects the promise, so it reaches the test instead of the supervisor.
 */
const run = <Value>(step: () => Generator<unknown, Value>): Promise<Value> =>
  new Promise((resolve, reject) => {
    function* payload() {
      try {
        resolve((yield* step()) as Value);
      } catch (error) {
        reject(error);
      }
    }
    store.dispatch({ type: 'STEP', payload });
  });

async function prepare(amount = '1'): Promise<TxParams> {
  const answer = await store.dispatch(prepareTransaction(etherAsset, RECIPIENT, amount));
  return (answer.transaction as PreparedTransaction).txParams;
}
const send = (payment: TxParams) =>
  run(function* () {
    return yield* signAndSend(payment, yield* requirePassword(PASSWORD));
  });
const pay = async () => send(await prepare());

async function node<Answer>(method: string, ...params: unknown[]): Promise<Answer> {
  const answer = await fetch(NODE, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ jsonrpc: '2.0', id: 1, method, params }),
  });
  return (await answer.json()).result;
}
const mine = () => order('POST', '/mine', { chain: ETHEREUM });
/**
 * The node answers null until a block has the transaction. One that its block has rejected has a
 * receipt too, so this does not tell of success.
 */
const isMined = async ({ hash }: { hash: string }) =>
  (await node('eth_getTransactionReceipt', hash)) !== null;

let address: string;
beforeAll(async () => {
  await store.open();
  store.dispatch(pauseWallet());
  address = getAdapters(ETHEREUM).getAddress();
  await order('POST', '/fund', { chain: ETHEREUM, address, amount: '5' });
});
afterEach(() => setClock());

test('a payment that no block takes makes room after a day, for one that offers more', async () => {
  const waiting = await pay();
  // If the waiting payment has nonce 4, this one is prepared with 5. Once the first is given up,
  // the next payment gets 4 again, and a block can take just one of the two.
  expect((await prepare()).nonce).toBe(waiting.nonce! + 1);
  store.letPass(DAY + 1, ETHEREUM);
  await store.dispatch(updateTransactions(ETHEREUM));
  const next = await pay();
  expect(next.nonce).toBe(waiting.nonce);
  await mine();
  expect(await Promise.all([waiting, next].map(isMined))).toEqual([false, true]);
});

test('what a block takes after a day is not paid again', async () => {
  const waiting = await send(await prepare('3'));
  store.letPass(DAY + 1, ETHEREUM);
  // The network lists it all the time, though nobody expects it any more.
  for (let times = 0; times < 2; times += 1) await store.dispatch(updateTransactions(ETHEREUM));
  store.letPass(1000, ETHEREUM);
  // Prepared before the block comes, so `signAndSend` has to find out that the first has arrived.
  const again = await prepare('3');
  await mine();
  expect((await send(again)).hash).toBe(waiting.hash);
});

test('a wrong answer of a gateway is forgotten with the next one', async () => {
  const path = `/api/v1/account/${address}/nonce`;
  await order('POST', '/faults', { kind: 'fail', status: 200, path, times: 1, body: { nonce: 1000 } });
  expect((await pay()).nonce).toBe(1000);
  // The wallet's data has the wrong count now as well. The next payment must still go by the
  // gateway's new answer.
  store.dispatch(updateData(ETHEREUM, { nonce: 1000 }));
  const payment = await pay();
  await mine();
  expect(await isMined(payment)).toBe(true);
});

test('a payment from another device keeps its place', async () => {
  const [prepared, other] = [await prepare('1'), await prepare('2')];
  const { hash } = await getAdapters(ETHEREUM).sendTransaction(other, PASSWORD);
  // Both were prepared before either was sent, so they share a nonce. A node may drop a waiting
  // transaction for one that pays clearly more, and the triple price would push out the other
  // device's payment.
  const better = { ...prepared, gasPrice: prepared.gasPrice?.times(3) };
  await expect(send(better)).rejects.toThrow('Another transaction');

  const sent = [{ hash }, await pay()];
  await mine();
  expect(await Promise.all(sent.map(isMined))).toEqual([true, true]);
});

test('of two payments that were prepared side by side one is sent, as often as asked', async () => {
  const [first, second] = [await prepare('1'), await prepare('2')];
  const outcomes = await Promise.allSettled([send(first), send(second), send(first)]);
  // Which one wins is left open. If the first does, the outcomes are true, false, true: its own
  // note does not stand in the way of its repetition.
  const [isFirstSent, isSecondSent, isSentAgain] = outcomes.map(({ status }) => status === 'fulfilled');
  expect([isSecondSent, isSentAgain]).toEqual([!isFirstSent, isFirstSent]);
  // The network's next gateway has not heard of it.
  const path = `/api/v1/account/${address}/nonce`;
  await order('POST', '/faults', { kind: 'fail', status: 200, path, times: 1, body: { nonce: first.nonce } });
  // The loser has the nonce that the winner's note holds, and `findGap` goes by the notes,
  // whatever a gateway counts.
  await expect(send(isFirstSent ? second : first)).rejects.toThrow('Another transaction');
  expect(await run(() => findNonce())).toMatchObject({ nonce: first.nonce! + 1 });
});

test('what its block has rejected is not told as sent when it is confirmed again', async () => {
  const { to, data } = tokenTransferTransaction(qirTokenAsset.address, address, RECIPIENT, 1);
  // Keeps the nonce and gas price of an ether payment, but calls for a token that `beforeAll` has
  // not funded, so the block takes it and its execution fails.
  const rejected = { ...(await prepare()), value: '0', gas: 100_000, to, data };
  await send(rejected);
  await mine();
  await store.dispatch(updateTransactions(ETHEREUM));
  await expect(send(rejected)).rejects.toThrow('rejected');
});
