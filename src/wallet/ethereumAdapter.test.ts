/*
 * Takes the Ethereum adapter through funding, preparing, signing, sending and reading back,
 * against a sandbox chain that is steered with `order`. The tests share one vault, one adapter and
 * one funded address, so they run in their order: the nonce test counts on payments made before
 * it, and the last test replaces what the vault stores. `prepare` and `pay` stand in for the
 * store, which would otherwise supply the nonce. Where a test needs a failing network, it puts its
 * own `fetch` in place of the global one.
 */
import { order } from '../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { ETHEREUM, INTERNAL_ETHER_ADDRESS, qirTokenAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { toWei } from '~/lib/ethereumUnits';
import type { TransferRequest } from './adapter';
import { type EthereumAdapter, factory } from './ethereumAdapter';
import { recoverAddress } from './signing';
import { tokenTransferTransaction } from './transferData';
import { vault } from './vault';

const PASSWORD = 'correct horse';
const RECIPIENT = '0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed';
const TOKEN = qirTokenAsset.address;
const ether = (amount: string): BigNumber => toWei(new BigNumber(amount));

let adapter: EthereumAdapter;
let address: string;

// The vault must exist before an address can be derived, and `init` must open the wallet before
// balances, nonces or payments can be asked for. The key store is new and has no address yet, so
// `generatePublicKey` makes the first one.
beforeAll(async () => {
  await vault.create(PASSWORD);
  adapter = factory(vault);
  address = await adapter.generatePublicKey(PASSWORD);
  await adapter.init(address);
  await order('POST', '/fund', { chain: ETHEREUM, address, amount: '5' });
  await order('POST', '/fund', { chain: ETHEREUM, address, amount: '100', token: 'QIR' });
});
afterEach(() => vi.unstubAllGlobals());

/**
 * `prepareTransaction` leaves the nonce out, so it is added here from `getData`. Each successful
 * `sendTransaction` raises the adapter's nonce past the one it used, which lets two payments
 * follow each other before a block is mined.
 */
async function prepare(request: TransferRequest) {
  const { txParams } = await adapter.prepareTransaction(request);
  return { ...txParams, nonce: (await adapter.getData({})).nonce };
}
const pay = async (request: TransferRequest) => adapter.sendTransaction(await prepare(request), PASSWORD);

const balances = () =>
  Promise.all([adapter.getAssetBalance(INTERNAL_ETHER_ADDRESS), adapter.getAssetBalance(TOKEN)]);

test('Ether and a token are sent, and both payments read back', async () => {
  const before = await balances();
  const { id: block } = (await adapter.getLatestBlock())!;
  const payment = await pay({ to: RECIPIENT, amount: ether('1.5') });
  const transfer = await pay(tokenTransferTransaction(TOKEN, address, RECIPIENT, ether('40')));
  // A token transfer goes to the contract, not to the recipient, who stands only in the call data.
  // 0xa9059cbb is the selector of the ERC-20 `transfer`.
  expect(transfer).toMatchObject({
    nonce: payment.nonce! + 1,
    to: TOKEN,
    input: expect.stringMatching(/^0xa9059cbb/),
  });

  const sent = async () =>
    (await adapter.getTransactions(block + 1)).filter(({ direction }) => direction === 'out');
  expect((await sent()).map(({ id, status }) => [id, status])).toEqual([
    [payment.hash, 'pending'],
    [transfer.hash, 'pending'],
  ]);

  await order('POST', '/mine', { chain: ETHEREUM });
  const records = await sent();
  // Records count Ether alone, so the 40 tokens show up as a payment of 0 to the contract.
  expect(records.map(({ status, to, amount }) => [status, to, amount.string])).toEqual([
    ['confirmed', RECIPIENT, '1.5'],
    ['confirmed', TOKEN, '0'],
  ]);
  // The record's own fee is counted from the gas limit and would be too high here. For an estimate
  // of 21,000 the limit is 41,000, but the balance falls only by the gas that the receipt names.
  const fees = records.map(({ raw }) => {
    const { transaction, transactionReceipt } = raw as {
      transaction: typeof payment;
      transactionReceipt: { gasUsed: number };
    };
    return transaction.gasPrice!.times(transactionReceipt.gasUsed);
  });
  expect(await balances()).toEqual([
    BigNumber.sum(before[0], ether('-1.5'), ...fees.map((fee) => fee.negated())),
    BigNumber.sum(before[1], ether('-40')),
  ]);
});

// A fresh adapter starts at nonce 0, so only the network can tell it of the earlier payments. If
// that gives 2, naming 7 raises it to 7, and the next call, which names none, still gets 7 because
// the adapter remembers it.
test('the nonce of the data is the highest that anybody knows', async () => {
  const fresh = factory(vault);
  await fresh.init(address);
  const { nonce: known } = await fresh.getData({ nonce: 0 });
  expect(known).toBeGreaterThan(0);
  expect(await fresh.getData({ nonce: known! + 5 })).toEqual({ address, nonce: known! + 5 });
  expect(await fresh.getData({})).toEqual({ address, nonce: known! + 5 });
});

test('one gateway that takes a payment is enough, and only reasons of all refuse it', async () => {
  const payment = await prepare({ to: RECIPIENT, amount: '1' });
  const signed = adapter.signTransaction(await vault.password2key(PASSWORD), payment);
  // Kept before the first stub: a stub that called the global `fetch` would call itself.
  const answer = globalThis.fetch;
  let status = 400;
  /** What the two gateways say; where they say nothing, the real one answers. */
  const broadcast = async (...reasons: readonly (string | undefined)[]) => {
    const left = [...reasons];
    vi.stubGlobal('fetch', async (url: string, request: RequestInit) => {
      // Only posts of the raw transaction use up a reason. An empty string still counts as one and
      // gives a refusal without a body, while `undefined` lets the request through.
      const reason = url.endsWith('/transaction/raw') ? left.shift() : undefined;
      return reason === undefined
        ? answer(url, request)
        : new Response(reason && JSON.stringify({ message: reason }), { status });
    });
    return adapter.broadcast(signed);
  };
  // A rejection means that the payment surely failed, `false` that its fate is open. So one silent
  // gateway, or reasons such as "already known", which can mean that it arrived earlier, must not
  // reject. `sendTransaction` turns `false` into CONNECTION_ERROR.
  await expect(broadcast('insufficient funds', 'out of gas')).rejects.toThrow('insufficient funds');
  expect(await broadcast('insufficient funds', '')).toBe(false);
  expect(await broadcast('already known', 'nonce too low')).toBe(false);
  expect(await broadcast('insufficient funds', undefined)).toBe(true);
  // A gateway in trouble may have passed it on.
  status = 500;
  expect(await broadcast('out of gas', 'out of gas')).toBe(false);
});

// The first request asks for more than the 5 Ether that were funded. The others fail with errors
// that ERROR_CODES does not list, and these all become GENERIC_ERROR.
test.each<[string, TransferRequest]>([
  ['INSUFFICIENT_FUNDS', { to: RECIPIENT, amount: ether('1000') }],
  ['GENERIC_ERROR', { to: RECIPIENT, amount: 5 as never }],
  ['GENERIC_ERROR', { to: RECIPIENT, amount: '5', priority: 1 }],
  ['GENERIC_ERROR', { to: 'nobody', amount: '5' }],
])('%s: %o is not prepared', async (code, request) => {
  await expect(adapter.prepareTransaction(request)).rejects.toThrow(code);
});

test('a token that names no decimals is counted in whole ones, and no answer stands for another token', async () => {
  // Names no decimals and carries a different address from the one asked for. `getAsset` sets the
  // asked address over the answered one and puts 0 for the decimals.
  const body = { address: RECIPIENT, symbol: 'KITTY', totalSupply: '7' };
  await order('POST', '/faults', { kind: 'fail', status: 200, path: '/api/v2/token', times: 1, body });
  const kitty = { address: TOKEN, symbol: 'KITTY', decimals: 0, unknown: true };
  expect(await adapter.getAsset(TOKEN)).toMatchObject(kitty);
});

test('without a connection, nobody knows', async () => {
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('fetch failed')));
  await expect(adapter.prepareTransaction({ to: RECIPIENT, amount: '5' })).rejects.toThrow(
    'CONNECTION_ERROR',
  );
  // A balance that cannot be read is the plain number 0, not a BigNumber. Ether itself is
  // described without asking the network, so `getAsset()` still answers below.
  expect(await balances()).toEqual([0, 0]);
  expect(await adapter.getLatestBlock()).toBeNull();
  await expect(adapter.getAsset(TOKEN)).rejects.toThrow('CONNECTION_ERROR');
  expect(await adapter.getAsset()).toMatchObject({ symbol: 'ETH' });
});

test('a wrong password signs nothing', async () => {
  const payment = await prepare({ to: RECIPIENT, amount: '5' });
  // The messages differ because `signMessage` tests the key itself and throws its own error,
  // whereas sending runs into the check of the key store.
  await expect(adapter.sendTransaction(payment, 'wrong')).rejects.toThrow('Incorrect derived key!');
  await expect(adapter.signMessage(utf8ToBytes('hi'), 'wrong', address)).rejects.toThrow('Invalid Password');
  await expect(adapter.signMessage(utf8ToBytes('hi'), '', address)).rejects.toThrow('No Password');
});

test('a payment to nobody is not signed', async () => {
  const payment = await prepare({ to: RECIPIENT, amount: '5' });
  // The second address lacks its last digit. Signing comes before broadcasting, so neither request
  // reaches a gateway.
  for (const to of [undefined, RECIPIENT.slice(0, -1)])
    await expect(adapter.sendTransaction({ ...payment, to }, PASSWORD)).rejects.toThrow(
      'Invalid eth address',
    );
});

test('messages are signed with or without the prefix of texts', async () => {
  const message = utf8ToBytes('hello');
  // The 5 is the length of the message in bytes, written as decimal text.
  const prefixed = utf8ToBytes('\x19Ethereum Signed Message:\n5hello');
  const plain = await adapter.signMessage(message, PASSWORD, address, { hashingFunction: 'keccak256' });
  // Upper case shows that `signMessage` lowers the address before it looks for the key, which is
  // filed in lower case.
  const personal = await adapter.signMessage(message, PASSWORD, address.toUpperCase().replace('0X', '0x'));
  const signers = [
    recoverAddress(message, plain.v, plain.r, plain.s),
    recoverAddress(prefixed, personal.v, personal.r, personal.s),
  ];
  expect(signers.map((signer) => `0x${bytesToHex(signer)}`)).toEqual([address, address]);
});

test('the address follows from what is sealed, whatever the list beside it says', async () => {
  const own = vault.getKeystore();
  own.generateNewAddress(await vault.password2key(PASSWORD));
  const text = own.serialize();
  const stranger = RECIPIENT.slice(2);
  // The untouched text keeps both addresses. In the second only the list is changed, in the third
  // also the name under which the key is filed; either way the path is rebuilt from its sealed key
  // with one address.
  for (const [stored, count] of [
    // Older versions added an address at each unlock.
    [text, 2],
    [text.replace(`"addresses":["${address.slice(2)}"`, `"addresses":["${stranger}"`), 1],
    [text.replaceAll(address.slice(2), stranger), 1],
  ] as const) {
    await vault.restore(stored);
    expect(await adapter.generatePublicKey(PASSWORD)).toBe(address);
    // Loads the store again, so the count shows what was saved and not just what was mended in
    // memory.
    expect((await vault.load()).getAddresses()).toHaveLength(count);
    await adapter.signMessage(utf8ToBytes('hello'), PASSWORD, address);
  }
});
