/*
 * Drives the gateway over HTTP against a real node, as a wallet would. All tests share one chain,
 * one server and one sender, and run in order: nonces and balances of earlier tests are the ground
 * for later ones. Blocks come only when a test mines them, which lets it look at a transaction
 * while it is pending. The last test ends the node, so nothing that needs the chain can follow it.
 */
import type { Server } from 'node:http';
import { encodeFunctionData, erc20Abi, type Hex, parseEther, toHex } from 'viem';
import { privateKeyToAccount } from 'viem/accounts';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { findFreeBase } from '../../scripts/ports';
import { serve } from '../http';
import { startEthereum } from '.';
import type { HistoryPage } from './history';

const QIR = '0x5fbdb2315678afecb367f032d93f642f64180aa3';
const RECIPIENT = '0x00000000000000000000000000000000000000aa';
const sender = privateKeyToAccount(toHex(7, { size: 32 }));
/**
 * The gateway reports addresses in lower case, whereas the account holds a checksummed one;
 * comparing with that would fail.
 */
const from = sender.address.toLowerCase();

let ethereum: Awaited<ReturnType<typeof startEthereum>>;
let server: Server;
let address: string;

beforeAll(async () => {
  // The node takes the base port, the gateway the one after it.
  const port = await findFreeBase();
  ethereum = await startEthereum(port, false);
  server = await serve(port + 1, ethereum.routes);
  address = `http://127.0.0.1:${port + 1}/api`;
  await ethereum.fund(from, '5');
  await ethereum.fund(from, '100', 'QIR');
  await ethereum.mine(1);
});

afterAll(async () => {
  server.close();
  await ethereum.close?.();
});

/**
 * With a body it posts, without one it gets. Refusals are JSON as well, so status and body can be
 * compared together.
 */
async function ask(path: string, body?: unknown) {
  const response = await fetch(address + path, body ? { method: 'POST', body: JSON.stringify(body) } : {});
  return { status: response.status, body: await response.json() };
}

const historyOf = async (account: string, block = 0, index = 0): Promise<HistoryPage> =>
  (await ask(`/v4/account/${account}/txs/details/from/${block}/${index}`)).body;

/** Sends what the wallet sends: a transaction of the old kind, without the number of the chain. */
async function send(nonce: number, to: Hex, value: bigint, data?: Hex): Promise<string> {
  const rawTx = await sender.signTransaction({
    type: 'legacy',
    nonce,
    to,
    value,
    data,
    gas: 100_000n,
    gasPrice: 10_000_000_000n,
  });
  return (await ask('/v1/transaction/raw', { rawTx })).body.hash;
}

test('a signed payment is pending, then mined', async () => {
  const hash = await send(0, RECIPIENT, parseEther('1.5'));
  const transaction = {
    hash,
    nonce: 0,
    from,
    to: RECIPIENT,
    value: '1500000000000000000',
    gasPrice: '10000000000',
    gas: 100_000,
    input: '0x',
  };
  // The payments that funded the sender do not concern the recipient, so this is its whole
  // history. A pending entry has neither receipt nor timestamp.
  expect(await historyOf(RECIPIENT)).toEqual({ transactions: [{ transaction }], partialResult: false });

  await ethereum.mine(1);
  const { body: latest } = await ask('/v1/block/latest');
  const place = { blockHash: latest.hash, blockNumber: latest.number, transactionIndex: 0 };
  const receipt = { ...place, transactionHash: hash, gasUsed: 21_000, status: '0x1', logs: [] };
  expect(await historyOf(RECIPIENT)).toMatchObject({
    transactions: [
      {
        transaction: { ...transaction, ...place },
        transactionReceipt: receipt,
        blockTimestamp: latest.timestamp,
      },
    ],
  });
  expect((await ask(`/v1/account/${RECIPIENT}/balance`)).body).toEqual({ balance: '1500000000000000000' });
});

test('a token transfer is in the history of both sides', async () => {
  // The transaction goes to the token contract, so the recipient stands only in the call data and
  // in the log of the transfer. Finding it there shows that logs are searched.
  const data = encodeFunctionData({ abi: erc20Abi, functionName: 'transfer', args: [RECIPIENT, 3n] });
  const hash = await send(1, QIR, 0n, data);
  await ethereum.mine(1);
  for (const account of [from, RECIPIENT])
    expect((await historyOf(account)).transactions.at(-1)?.transaction.hash).toBe(hash);
  expect((await ask(`/v1/account/${RECIPIENT}/tokens`)).body.tokens).toEqual({
    [QIR]: { balance: '3', name: 'Zorva Token', symbol: 'QIR', decimals: 18 },
  });
});

test('a long history comes in pages, what is pending with the last one', async () => {
  const account = '0x00000000000000000000000000000000000000bb';
  const hashes: string[] = [];
  // Blocks are mined after the 31st and the 120th payment: 31 transactions in the first, 89 in the
  // second, and the last one stays pending. The pages then hold 50, 50 and 20 + 1, and the first
  // one ends in the middle of a block.
  for (let sent = 0; sent < 121; sent += 1) {
    hashes.push(await ethereum.fund(account, '0.01'));
    if (sent === 30 || sent === 119) await ethereum.mine(1);
  }
  const found: string[] = [];
  let page = await historyOf(account);
  for (;;) {
    found.push(...page.transactions.map(({ transaction }) => transaction.hash));
    if (!page.partialResult) break;
    // A partial page holds mined transactions only, so its last one has a block and a place. The
    // next page starts at the place after it, since the start is inclusive; without the + 1 that
    // transaction would come twice.
    const { blockNumber, transactionIndex } = page.transactions.at(-1)!.transaction;
    page = await historyOf(account, blockNumber, transactionIndex! + 1);
  }
  expect(found).toEqual(hashes);
});

// The sender got 5 ether: 1e+21 wei is 1000 ether and too much, 1e+17 is 0.1 ether and can be
// paid. The prices are the lowest one of 10 gwei, its double and its fourfold.
test.each([
  [
    'more than the sender has',
    { from, to: RECIPIENT, value: '1e+21' },
    { status: 400, body: { message: 'Error: base fee exceeds gas limit' } },
  ],
  [
    'a field that is none',
    { from, to: RECIPIENT, priority: 'LOW' },
    { status: 400, body: { message: '"priority" is not allowed' } },
  ],
  [
    'a payment',
    { from, to: RECIPIENT, value: '1e+17' },
    {
      status: 200,
      body: { gas: 21_000, gasPrices: { low: '10000000000', medium: '20000000000', high: '40000000000' } },
    },
  ],
])('the estimate for %s', async (_, transactionObject, answer) => {
  expect(await ask('/v1/transaction/estimategas', { transactionObject })).toEqual(answer);
});

test('what the blocks held that are taken back is pending again, and can be dropped', async () => {
  // Looks at the two latest payments to the recipient: true for one in a block, false for a
  // pending one, which has no block number.
  const heights = async () => {
    const { transactions } = await historyOf(RECIPIENT);
    return transactions.slice(-2).map(({ transaction }) => Boolean(transaction.blockNumber));
  };
  // Asked for instead of written down, so that the test does not depend on how many transactions
  // went before.
  const { nonce } = (await ask(`/v1/account/${from}/nonce`)).body;
  const hash = await send(nonce, RECIPIENT, 1n);
  await ethereum.mine(1);
  await send(nonce + 1, RECIPIENT, 2n);
  await ethereum.mine(1);
  await ethereum.takeBack(2);
  expect(await heights()).toEqual([false, false]);
  await ethereum.mine(1);
  expect(await heights()).toEqual([true, true]);

  await ethereum.takeBack(1);
  await ethereum.drop(hash);
  await ethereum.mine(1);
  // With the first payment dropped, the second one has a nonce too high to be mined. The count
  // therefore falls back to where it stood before both.
  expect((await ask(`/v1/account/${from}/nonce`)).body).toEqual({ nonce });
});

test('a node that has ended is told apart', async () => {
  // Must stay the last test. The server still runs, so it is the gateway that answers for the
  // missing node.
  await ethereum.close?.();
  const answer = { status: 503, body: { message: 'All requests failed. No servers available' } };
  expect(await ask(`/v1/account/${from}/balance`)).toEqual(answer);
});
