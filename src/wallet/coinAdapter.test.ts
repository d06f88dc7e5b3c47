/*
 * Drives the Bitcoin and Litecoin adapters through whole payments on a simulated chain. Each test
 * gets a fresh chain behind two local gateways, which an adapter reaches through `transport`;
 * tests replace that to lose or spoil answers. The usual path is to fund a wallet, prepare, send
 * and mine a block, after which `getLatestBlock` brings the wallet up to date. The chain takes
 * amounts in whole coins as text, the adapter in base units: '0.5' there is 50,000,000 here.
 */
import type { Server } from 'node:http';
import { hex } from '@scure/base';
import { Transaction as NativeTransaction } from '@scure/btc-signer';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { factory as createHttp } from '~/api/http';
import { send, TransportError, type TransportRequest } from '~/api/transport';
import { BigNumber } from '~/lib/bigNumber';
import { createCoin } from '../../sandbox/coins';
import * as networks from '../../sandbox/coins/coin';
import { serve } from '../../sandbox/http';
import { findFreeBase } from '../../scripts/ports';
import { bitcoinSettings, factory, litecoinSettings } from './coinAdapter';
import { BIP49Public } from './coins/keys';
import { coinIdOf } from './coins/transaction';
import { Wallet } from './coins/wallet';
import { COIN_AMOUNT_TOO_SMALL, CONNECTION_ERROR } from './errorCodes';
import { type Vault, vault } from './vault';

const PASSWORD = 'correct horse';
/**
 * Fixed words give the same addresses in each run, so tests can work them out with `keysOf` and
 * compare.
 */
const MNEMONIC = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
/** A friend's address of each kind. Each costs differently to spend from. */
const KEY_HASH = 'mipcBbFg9gMiCh81Kj8tqqdgoZub1ZJRfn';
const SCRIPT_HASH = '2N1LGaGg836mqSQqiuUBLfcyGBhyZbremDX';
const WITNESS_KEY = 'tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx';
const TAPROOT = 'tb1pqqqqp399et2xygdj5xreqhjjvcmzhxw4aywxecjdzew6hylgvsesf3hn0c';
const OTHERS = 'letter advice cage absurd amount doctor acoustic avoid letter advice cage above';

/** Gives the words without the work that guards them. */
const openVault = (mnemonic: string): Vault => ({
  ...vault,
  isInitialized: () => true,
  // Ignores the password, so a wrong one can only be refused in the test that uses the real vault.
  getMnemonicBackup: async () => mnemonic,
});

// `leastFee` serves both as the least fee of a payment and as the least price of 1000 virtual
// bytes. `leastAmounts` gives the smallest payment to each kind of address; only the kinds listed
// are tried.
describe.each([
  {
    settings: bitcoinSettings,
    network: networks.bitcoin,
    leastFee: 1000,
    leastAmounts: { [KEY_HASH]: 546, [SCRIPT_HASH]: 540, [WITNESS_KEY]: 294, [TAPROOT]: 330 },
  },
  {
    settings: litecoinSettings,
    network: networks.litecoin,
    leastFee: 10_000,
    leastAmounts: { [KEY_HASH]: 5460, [SCRIPT_HASH]: 5400 },
  },
])('$network.name', ({ settings, network, leastFee, leastAmounts }) => {
  const masterpub = (mnemonic: string) =>
    Wallet.getMasterPubFromMnemonic(settings.coin, mnemonic, 0, settings.network);
  const keysOf = (mnemonic: string) =>
    BIP49Public.getFromMasterpub(settings.coin, masterpub(mnemonic), 0, settings.network);
  // Belongs to a wallet with other words, so what is paid to it really leaves the wallet under
  // test.
  const stranger = keysOf(OTHERS).deriveAddress('receive', 0);

  let chain: ReturnType<typeof createCoin>;
  let servers: Server[];
  let gateways: string[];
  let requests: string[];
  /** What lies between the application and the gateways. */
  let transport: typeof send;

  beforeEach(async () => {
    const port = await findFreeBase();
    // Reads `requests` at each call, so a test can start counting afresh by assigning a new array.
    // Without the base path, both coins note the same names.
    const note = (path: string) => void requests.push(path.replace(settings.basePath, ''));
    chain = createCoin(network, false);
    // Both gateways stand before the same chain, so a payment handed to one is known to the other.
    // They take the found port and the one after it.
    servers = await Promise.all([0, 1].map((door) => serve(port + door, chain.routes, note)));
    gateways = [0, 1].map((door) => `http://127.0.0.1:${port + door}`);
    requests = [];
    transport = send;
    vi.spyOn(console, 'error').mockReturnValue();
  });

  afterEach(() => {
    // `close` only stops new connections. Those that are kept alive have to be cut, or they would
    // hold the server open.
    for (const server of servers) server.close().closeAllConnections();
    vi.restoreAllMocks();
  });

  function createAdapter(vault: Vault) {
    // Looks `transport` up at each request, so replacing it also affects adapters that exist
    // already.
    const client = (request: TransportRequest) => transport(request);
    return factory(settings, vault, createHttp({ makeAppHeader: () => ({}), client, gateways }));
  }

  /** A wallet in which these amounts have arrived. */
  async function open(...amounts: readonly string[]) {
    const adapter = createAdapter(openVault(MNEMONIC));
    await adapter.init(masterpub(MNEMONIC));
    for (const amount of amounts) await chain.fund(adapter.getAddress(), amount);
    // Money from others can be spent only once it is in a block.
    await chain.mine(1);
    // Lets the wallet take notice of the block and the money in it before the test begins.
    await adapter.getLatestBlock();
    return adapter;
  }

  test('money comes, goes, and is found again by a wallet restored from the same words', async () => {
    await vault.create(PASSWORD, MNEMONIC);
    const adapter = createAdapter(vault);
    const publicKey = await adapter.generatePublicKey(PASSWORD);
    await adapter.init(publicKey);
    for (const amount of ['0.5', '0.25']) await chain.fund(adapter.getAddress(), amount);
    await chain.mine(1);

    const prepared = await adapter.prepareTransaction({ to: stranger, amount: new BigNumber(30_000_000) });
    // A refused password leaves the prepared payment usable: the next line sends the same one.
    await expect(adapter.sendTransaction(prepared, 'wrong')).rejects.toThrow('Invalid Password');
    const { id } = await adapter.sendTransaction(prepared, PASSWORD);
    await chain.mine(1);

    const { to, amount, fee } = prepared;
    // Has nothing but the public key, so its whole history must come from the explorer.
    const restored = createAdapter(vault);
    await restored.init(publicKey);
    for (const wallet of [adapter, restored]) {
      const block = await wallet.getLatestBlock();
      const history = await wallet.getTransactions();
      // Two deposits and one payment; the change is not a record of its own.
      expect(history).toHaveLength(3);
      expect(history.find((record) => record.id === id)).toMatchObject({
        ...{ to, amount, fee, direction: 'out', status: 'confirmed', multipleRecipients: false },
        ...{ blockId: block?.hash, blockTimestamp: block?.timestamp, raw: { height: block?.id } },
      });
      // 0.5 and 0.25 coins make 75,000,000. Only the 30,000,000 paid and the fee are gone, as the
      // change has come back.
      const balance = new BigNumber(75_000_000).minus(amount.value).minus(fee.value);
      expect(await wallet.getAssetBalance('')).toEqual(balance);
    }
    // The address at index 0 has been used, so the next one is offered.
    expect(restored.getAddress()).toBe(keysOf(MNEMONIC).deriveAddress('receive', 1));
  });

  test('many small coins pay the chosen fee, and all of them can be spent', async () => {
    const adapter = await open(...Array<string>(100).fill('0.01'));
    const funds = new BigNumber(100_000_000);

    // What the send form offers when everything shall go.
    const margin = adapter.MIN_RELAY_TX_FEE;
    // The fee is estimated for everything but the margin and then taken off as well. When there is
    // no estimate, 0 is taken off.
    const estimate = await adapter.estimateFees({ to: stranger, amount: funds.minus(margin), priority: 0 });
    const most = funds.minus(margin).minus(estimate || 0);
    const prepared = await adapter.prepareTransaction({ to: stranger, amount: most, priority: 0 });
    // The size is read from the signed bytes, so the fee is measured against what would really be
    // sent.
    const { vsize } = NativeTransaction.fromRaw(hex.decode(prepared.raw!.sign(MNEMONIC).hex));
    // Priority 0 is the cheapest tier, which is the rate with the longest wait in blocks.
    const slowest = network.feeRates.reduce((a, b) => (a.blocks > b.blocks ? a : b));
    // The two count in different units, 1024 and 1000 bytes. Brought to a single byte, the higher
    // one applies.
    const price = Math.max(slowest.feerate / 1024, leastFee / 1000);
    expect(prepared.fee.value).toEqual(new BigNumber(estimate || 0));
    // One digit of precision allows the price to be off by less than 0.05, that is five percent.
    expect(prepared.fee.value.toNumber() / vsize / price).toBeCloseTo(1, 1);

    // Beyond that, what is left of them is the fee.
    const fee = Math.round((1.1 * vsize * leastFee) / 1000);
    // Only `fee` is left over and no change comes back, so it is the whole fee, whatever the
    // priority would ask for.
    const last = await adapter.prepareTransaction({ to: stranger, amount: funds.minus(fee), priority: 2 });
    await adapter.sendTransaction(last, PASSWORD);
    await chain.mine(1);
    await adapter.getLatestBlock();
    expect(last.fee.value).toEqual(new BigNumber(fee));
    expect(await adapter.getAssetBalance('')).toEqual(new BigNumber(0));
  });

  test('while no gateway answers, only the history knows what has arrived', async () => {
    const adapter = await open('1');
    const prepared = await adapter.prepareTransaction({ to: stranger, amount: new BigNumber(1_000_000) });
    // The wallet has a single coin and neither payment is sent yet, so both spend the same one.
    const rival = await adapter.prepareTransaction({ to: stranger, amount: new BigNumber(2_000_000) });
    const [payment, other] = [prepared, rival].map((one) => one.raw!.sign(MNEMONIC));
    // The gateway does get the request; only its answer is lost.
    transport = async (request) => {
      await send(request);
      throw new TransportError('No answer in time');
    };
    expect(await adapter.broadcast(payment!.hex)).toBe(false);
    transport = send;
    // Its coin is spent, though nobody names who has done so.
    expect(await adapter.broadcast(other!.hex)).toBe(false);
    await adapter.refresh();
    expect((await adapter.getTransactions())[0]).toMatchObject({ id: payment!.hash, status: 'pending' });
    // Asking for the spender of the rival's coin finds the payment, though its own broadcast was
    // never confirmed.
    expect(adapter.findSpender(other!.inputs[0]!, new Set())?.hash).toBe(payment!.hash);
  });

  test('what no node passes on is not prepared', async () => {
    const adapter = await open('1');
    for (const [to, least] of Object.entries(leastAmounts)) {
      const prepare = (amount: number) => adapter.prepareTransaction({ to, amount: new BigNumber(amount) });
      for (const amount of [0, least - 1])
        await expect(prepare(amount)).rejects.toThrow(COIN_AMOUNT_TOO_SMALL);
      // Sending shows that the node accepts the least amount too. No block is mined in between, so
      // each further round spends pending change.
      await adapter.sendTransaction(await prepare(least), PASSWORD);
    }
  });

  test('an answer that makes no sense is not believed', async () => {
    const adapter = await open('1');
    // Asks the real gateway, then rewrites its answer as JSON text, so a pattern reaches a field
    // at any depth.
    const spoil = (pattern: RegExp, text: string) => async (request: TransportRequest) => {
      const answer = await send(request);
      return { ...answer, data: JSON.parse(JSON.stringify(answer.data).replace(pattern, text)) };
    };
    await chain.mine(1);
    transport = spoil(/"confirmed":\d+/g, '"confirmed":null');
    await expect(adapter.getLatestBlock()).rejects.toThrow();
    // The refused answer has left the earlier balance untouched.
    expect(await adapter.getAssetBalance('')).toEqual(new BigNumber(100_000_000));

    // Nobody can name a fee rate.
    transport = spoil(/"feerate":\d+/g, '"feerate":-1');
    const payment = { to: stranger, amount: new BigNumber(1_000_000) };
    const prepared = await adapter.prepareTransaction(payment);
    expect(await adapter.estimateFees(payment)).toBe(prepared.fee.value.toNumber());
    // With negative rates only, the fee falls back to no less than the least one.
    expect(prepared.fee.value.toNumber()).toBeGreaterThanOrEqual(leastFee);

    // After a new block the adapter asks for the rates again; otherwise the spoilt ones would not
    // reach it.
    await chain.mine(1);
    // 10,001 × 1024 for 1024 bytes is 10,001 for each byte, too much to be believed.
    transport = spoil(/"feerate":\d+/g, `"feerate":${10_001 * 1024}`);
    await expect(adapter.prepareTransaction(payment)).rejects.toThrow('GENERIC_ERROR');

    // The page of a network that wants to be paid first.
    transport = async (request) =>
      request.url.endsWith('/broadcast') ? { status: 200, data: '<html>', headers: {} } : send(request);
    // Status 200 is not enough: the body must be an answer that makes sense, or the payment would
    // seem sent.
    await expect(adapter.sendTransaction(prepared, PASSWORD)).rejects.toThrow();
  });

  test('a payment leaves alone what others hold, and spends what is contested', async () => {
    const adapter = await open('0.1', '1', '1');
    const payment = { to: stranger, amount: new BigNumber(1_000_000) };
    // Prepares without sending, so each call chooses among the same three coins.
    const choose = async (held: string[], contested: string[][]) => {
      const { raw } = await adapter.prepareTransaction({ ...payment, choice: { held, contested } });
      return raw!.inputs.map(coinIdOf);
    };
    const [small] = await choose([], []);
    // With the first choice held, one of the coins left has to pay.
    const [large] = await choose([small!], []);
    expect(large).not.toBe(small);
    expect(await choose([], [[large!]])).toEqual([large]);
    // The first 64 characters are the hash without ":index", which names all coins of that
    // transaction. The list with an unknown coin demands nothing, since no such coin is there.
    expect(await choose([], [[large!.slice(0, 64)], ['unknown:0']])).toEqual([large]);
    // Held wins over contested: a coin in both lists is left alone.
    expect(await choose([large!], [[large!]])).toEqual([small]);
  });

  test('own change can be spent while it is pending, money from others cannot', async () => {
    const adapter = await open('1');
    const pay = async (amount: number) => {
      const prepared = await adapter.prepareTransaction({ to: stranger, amount: new BigNumber(amount) });
      await adapter.sendTransaction(prepared, PASSWORD);
    };
    // No block is mined after this, so the 5 coins stay pending through both payments.
    await chain.fund(adapter.getAddress(), '5');
    await pay(30_000_000);
    await pay(30_000_000);
    // 1 coin less two payments of 0.3 leaves under 0.4 in change, and the pending 5 do not help.
    await expect(pay(60_000_000)).rejects.toThrow('Insufficient funds');
    // The balance follows the blocks: it shows neither the payments nor the deposit yet.
    expect(await adapter.getAssetBalance('')).toEqual(new BigNumber(100_000_000));
    await chain.mine(1);
    await pay(60_000_000);
  });

  test('money is found behind unused addresses', async () => {
    const keys = keysOf(MNEMONIC);
    // Nineteen unused addresses lie before each used one, 0 to 18 and then 20 to 38. A search that
    // stopped sooner would miss money.
    for (const index of [19, 39]) await chain.fund(keys.deriveAddress('receive', index), '1');
    await chain.fund(keys.deriveAddress('change', 19), '1');
    const adapter = await open();
    expect(await adapter.getAssetBalance('')).toEqual(new BigNumber(300_000_000));
    // Receiving goes on behind the last used index, 39, and does not fill the gaps.
    expect(adapter.getAddress()).toBe(keys.deriveAddress('receive', 40));
  });

  test('the explorer is asked once a block, and only for what has changed', async () => {
    const adapter = await open('1', '2');
    const ask = async () => {
      requests = [];
      // Both calls run at once and must share one request for the state of the chain.
      await Promise.all([adapter.getLatestBlock(), adapter.getTransactions()]);
      // Sorted, because requests that run side by side may arrive in any order.
      return requests.sort();
    };
    expect(await ask()).toEqual(['']);
    await chain.mine(1);
    expect(await ask()).toEqual(['', 'addresses', 'smartfees']);
  });

  test('offline, the wallet knows its address and no balance', async () => {
    transport = () => Promise.reject(new TransportError('offline'));
    const adapter = createAdapter(openVault(MNEMONIC));
    const isOpened = await adapter.init(masterpub(MNEMONIC)).then(
      () => true,
      () => false,
    );
    // Only an adapter that refreshes while it is initialised notices here that nobody answers.
    expect(isOpened).toBe(!settings.refreshesAtInit);
    // The address is derived from the public key alone and needs no gateway, even after a failed
    // `init`.
    expect(adapter.getAddress()).toBe(keysOf(MNEMONIC).deriveAddress('receive', 0));
    // The plain number says that the balance is unknown; an empty wallet would give a BigNumber.
    expect(await adapter.getAssetBalance('')).toBe(0);
    const payment = { to: stranger, amount: new BigNumber(1_000_000) };
    await expect(adapter.prepareTransaction(payment)).rejects.toThrow(CONNECTION_ERROR);
  });
});
