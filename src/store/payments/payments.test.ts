/*
 * Pays with Ether, Bitcoin, Litecoin and a token swap through the store's real workflows, and asks
 * the sandbox's gateways how much has moved on the chain. In between, answers get lost,
 * transactions are dropped, blocks are taken back or the application restarts. The ways to pay
 * share one shape and count in units, so the same test can run for each of them. Amounts matter: a
 * repeated amount may stand for the same payment, another amount is another payment. Store and
 * chain live on from test to test, so the tests compare with a count taken at their start, and a
 * payment left unmined would spoil the next count.
 */
import { drop, GATEWAY, isBroadcast, order } from '../../../sandbox/forTests';
import { sign, signatureKeys } from '../../../sandbox/signatures';

// The sandbox stands before the application is loaded.

import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { createAmount } from '~/lib/amount';
import {
  type Asset,
  BITCOIN,
  type Blockchain,
  bitcoinAsset,
  ETHEREUM,
  etherAsset,
  litecoinAsset,
  qirTokenAsset,
} from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { DAY } from '~/lib/durations';
import { toWei } from '~/lib/ethereumUnits';
import { setClock } from '~/native/clock';
import { getAdapters } from '~/wallet/adapters';
import type { PreparedPayment } from '~/wallet/coinAdapter';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import { vault } from '~/wallet/vault';
import { rehydrate } from '../core/actions';
import { PASSWORD, startStore } from '../forTests';
import { allTransactions } from '../history/selectors';
import { detailsFor } from '../historyBtc/selectors';
import { getNotes } from '../outbox/selectors';
import { persistence } from '../persistence';
import { addBalances, updateBalancesSuccess } from '../personalBalances/actions';
import { updateTransactions } from '../readings/actions';
import readings from '../readings/workflow';
import type { RootState } from '../reducer';
import { updateConfig } from '../remoteConfig/actions';
import { prepareSubmitStakingRequest, submitStakingRequest } from '../staking/actions';
import staking from '../staking/workflow';
import { requestSwap } from '../tokenSwap/actions';
import { getPairs } from '../tokenSwap/selectors';
import tokenSwap from '../tokenSwap/workflow';
import { initWallet, pauseWallet } from '../wallets/actions';
import { getAddress } from '../wallets/selectors';
import { prepareTransaction, sendTransaction } from './actions';
import { sendTransaction as sendEther } from './etherActions';
import payments from './workflow';

const FRIEND = '0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed';
const FRIENDS_COINS = 'mipcBbFg9gMiCh81Kj8tqqdgoZub1ZJRfn';
const QIR = qirTokenAsset.address;
const STAKING = '0x8438ad1c834623cff278ab6829a248e37c2d7e3f';

const start = () => startStore(readings, payments, tokenSwap, staking);
/**
 * `restart` replaces this store, so the helpers read the variable at each call and must not keep
 * the store itself.
 */
let store = start();

/**
 * Uses the real `fetch`, so counting works even while a test has cut the application off.
 */
const gateway = async (path: string) => (await realFetch(`${GATEWAY}/api${path}`)).json();

/** A way to pay: each time one unit, or two of them as another payment. */
type Way = {
  readonly asset: Asset;
  readonly pay: (units: number) => Promise<unknown>;
  /** The units that have left the wallet, as the chain has it. */
  readonly countPaid: () => Promise<number>;
};

/**
 * One unit is 100,000 of the coin's smallest parts, both in paying and in counting.
 */
const coins = (asset: Asset, explorer: string): Way => ({
  asset,
  async pay(units) {
    const prepared = await store.dispatch(
      prepareTransaction(asset, FRIENDS_COINS, String(units * 100_000), 1),
    );
    await store.dispatch(sendTransaction(prepared.transaction as PreparedPayment, PASSWORD));
  },
  // Only confirmed coins count, so a block has to be mined before a payment shows.
  async countPaid() {
    const { data } = await gateway(`/${explorer}/address/${FRIENDS_COINS}/balance`);
    return data.confirmed / 100_000;
  },
});

const WAYS: Readonly<Record<string, Way>> = {
  Ether: {
    asset: etherAsset,
    // One unit is a hundredth of an Ether, which is 1e16 wei; `countPaid` divides by the same
    // number.
    async pay(units) {
      const prepared = await store.dispatch(
        prepareTransaction(etherAsset, FRIEND, toWei(String(units / 100))),
      );
      const { txParams } = prepared.transaction as PreparedTransaction;
      await store.dispatch(sendEther(txParams, PASSWORD));
    },
    countPaid: async () => Number((await gateway(`/v1/account/${FRIEND}/balance`)).balance) / 1e16,
  },
  Bitcoin: coins(bitcoinAsset, 'btc-explorer'),
  Litecoin: coins(litecoinAsset, 'ltc-explorer'),
  'a swap with its approvals': {
    asset: qirTokenAsset,
    async pay(units) {
      // Read anew each time, since the pairs belong to the present store. They have to be loaded
      // by then, which is why the setup and `restart` wait for them.
      const pair = store.read(getPairs)[0]!;
      const amount = createAmount({ value: toWei(String(100 * units)), asset: qirTokenAsset });
      await store.dispatch(requestSwap(PASSWORD, amount, pair.smartContractAddress!, pair));
    },
    // Counts what has left the wallet, not what somebody received. It starts with 5000 tokens, or
    // 50 units of 100 tokens (1e20 of the smallest parts): a balance of 4.7e21 means 50 - 47 = 3
    // units paid.
    async countPaid() {
      const { balance } = await gateway(`/v1/token/${QIR}/balanceof/${store.read(getAddress(ETHEREUM))}`);
      return 50 - Number(balance) / 1e20;
    },
  },
};
const names = Object.keys(WAYS);

const realFetch = globalThis.fetch;

/** From the payment's own broadcast on, no answer of a gateway gets through; the broadcast itself may. */
function cutOff(
  way: Way,
  isPassedOn: boolean,
  fail = () => Promise.reject(new TypeError('fetch failed')),
): void {
  // Both gateways hear of each approval.
  let approvals = way.asset === qirTokenAsset ? 2 : 0;
  let isCut = false;
  // Requests pass through until the first broadcast that is not one of the allowed approvals. For
  // a swap the counter lets two broadcasts go by, and the third one cuts the line. Since
  // `approvals` is lowered only for broadcasts, other requests do not use it up.
  vi.stubGlobal('fetch', async (url: string, request: RequestInit) => {
    // The sandbox lives in this process, and talks to its node.
    if (!url.includes('/api/') || (isBroadcast(url) && approvals-- > 0)) return realFetch(url, request);
    // Once set, this stays set: later lookups and repeated broadcasts fail as well until
    // `reconnect`.
    isCut ||= isBroadcast(url);
    if (!isCut || (isPassedOn && isBroadcast(url))) {
      const answer = await realFetch(url, request);
      // Past the cut the real answer is thrown away and the call fails nevertheless. With
      // `isPassedOn` the network therefore has the transaction while the application believes that
      // it failed.
      if (!isCut) return answer;
    }
    return fail();
  });
}
const reconnect = () => vi.stubGlobal('fetch', realFetch);

/**
 * Mines, and then lets the store read the transactions of each chain, so that statuses in the
 * store keep up with the blocks.
 */
async function mine(): Promise<void> {
  await order('POST', '/mine');
  for (const { blockchain } of [etherAsset, bitcoinAsset, litecoinAsset]) {
    await getAdapters(blockchain).getLatestBlock();
    await store.dispatch(updateTransactions(blockchain));
  }
}

/** The process ends, and the next one finds what was stored. */
async function restart(): Promise<void> {
  // Has to be read from the old store before the next line replaces it.
  const stored = store.getStored();
  store = start();
  store.dispatch(rehydrate(stored, '1.0.0'));
  await store.dispatch(initWallet());
  store.dispatch(pauseWallet());
  await vi.waitFor(() => expect(store.read(getPairs)).not.toHaveLength(0), { timeout: 10_000 });
}

const fund = (chain: Blockchain, amount: string, token?: string) =>
  order('POST', '/fund', { chain, address: store.read(getAddress(chain)), amount, token });

beforeAll(async () => {
  await store.open();
  store.dispatch(updateConfig({ assets: sign({ data: {} }, signatureKeys().general) }));
  // Funding three times leaves three separate coins to spend on the coin chains, and 3 Ether, the
  // total given to the store below.
  for (const { blockchain } of [etherAsset, bitcoinAsset, litecoinAsset])
    for (let times = 0; times < 3; times += 1) await fund(blockchain, '1');
  await fund(ETHEREUM, '5000', 'QIR');
  store.dispatch(addBalances(0, ETHEREUM, [QIR]));
  const balances = { ether: { total: toWei('3') }, [QIR]: { total: toWei('5000') } };
  store.dispatch(updateBalancesSuccess(0, ETHEREUM, balances));
  await vi.waitFor(() => expect(store.read(getPairs)).not.toHaveLength(0), { timeout: 10_000 });
  store.dispatch(pauseWallet());
  await mine();
}, 60_000);
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => {
  setClock();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test.each(names)(
  '%s: what seemed to fail and has arrived is not paid twice, nor in the way',
  async (name) => {
    const way = WAYS[name]!;
    const before = await way.countPaid();
    cutOff(way, true);
    await expect(way.pay(1)).rejects.toBeDefined();
    reconnect();
    await way.pay(2);
    // Repeats the payment that seemed to fail. It resolves without paying again, so the count
    // rises by 1 + 2 = 3 and not by 4.
    await way.pay(1);
    await mine();
    expect(await way.countPaid()).toBe(before + 3);

    // Now it is meant as another one.
    await way.pay(1);
    await mine();
    expect(await way.countPaid()).toBe(before + 4);
  },
);

test.each(names)('%s: what never left is paid once, though its bytes turn up later', async (name) => {
  const way = WAYS[name]!;
  const before = await way.countPaid();
  // In the first round the same payment is tried again, and one unit arrives. In the second round
  // another amount follows, and only its two units arrive: 1 + 2 = 3 since the start.
  for (const [again, paid] of [
    [1, 1],
    [2, 3],
  ] as const) {
    cutOff(way, false);
    await expect(way.pay(1)).rejects.toBeDefined();
    reconnect();
    // The signed bytes of the failed payment, taken now because the next payment may add a note of
    // its own.
    const { signed } = store.read(getNotes).at(-1)!;
    // Small coins are spent first.
    await fund(way.asset.blockchain, '0.01');
    await way.pay(again);
    // The old bytes reach the network after the new payment. Whether it takes or refuses them does
    // not matter here, only that the count stays right.
    await getAdapters(way.asset.blockchain)
      .broadcast(signed!)
      .catch(() => false);
    await mine();
    expect(await way.countPaid()).toBe(before + paid);
  }
});

test.each(names)('%s: what the network drops is handed to it again, and holds up nothing', async (name) => {
  const way = WAYS[name]!;
  const before = await way.countPaid();
  await way.pay(1);
  // The network forgets the payment before any block has taken it, so it can arrive only if the
  // application hands it over again.
  await drop(store.read(getNotes).at(-1)!.hash);
  await way.pay(2);
  // Handing it over again goes on in the background, so blocks are mined until both payments, 1 +
  // 2 units, have arrived.
  await vi.waitFor(async () => {
    await mine();
    expect(await way.countPaid()).toBe(before + 3);
  });
});

test.each(names)('%s: what was leaving when the application ended is not paid twice', async (name) => {
  const way = WAYS[name]!;
  const before = await way.countPaid();
  // The broadcast gets through, but its answer neither comes nor fails, as when a process ends in
  // the middle of a request.
  cutOff(way, true, () => new Promise(() => {}));
  // Not awaited, because it may never settle; the `catch` keeps a late rejection from failing the
  // run.
  way.pay(1).catch(() => undefined);
  // The note has to be in the store before the restart, as the next process knows of the payment
  // only through what was stored.
  await vi.waitFor(() => expect(store.read(getNotes).at(-1)).toMatchObject({ standing: 'leaving' }));
  // Gives the broadcast time to reach the node, since no answer will tell when it has.
  await new Promise((resolve) => setTimeout(resolve, 200));
  reconnect();
  await restart();
  await way.pay(1);
  await mine();
  expect(await way.countPaid()).toBe(before + 1);
});

test('a stake that had arrived already is told by its own hash', async () => {
  const { txSeries } = await store.dispatch(prepareSubmitStakingRequest(toWei('100'), STAKING));
  const submit = () => store.dispatch(submitStakingRequest(txSeries, PASSWORD));
  // The swap is named only for its asset, which makes `cutOff` let two approval broadcasts pass
  // before it cuts the line at the stake.
  cutOff(WAYS['a swap with its approvals']!, true);
  await expect(submit()).rejects.toBeDefined();
  const { hash } = store.read(getNotes).at(-1)!;
  reconnect();
  // The second attempt resolves with the hash of the first, so the caller can follow the
  // transaction that is really on the chain.
  expect(await submit()).toMatchObject({ txResponseData: { hash } });
});

test('a swap keeps its approval when that takes the place of one which no block has taken', async () => {
  const way = WAYS['a swap with its approvals']!;
  const before = await way.countPaid();
  await way.pay(1);
  // No block was mined since the first swap, so its approval is still waiting when the second swap
  // needs one.
  store.letPass(DAY + 1, ETHEREUM);
  await store.dispatch(updateTransactions(ETHEREUM));
  await way.pay(2);
  await mine();
  expect(await way.countPaid()).toBe(before + 3);
});

/**
 * Looks in the general history first and then in that of the coins; the result is undefined where
 * neither knows the hash.
 */
const statusOf = (hash: string) =>
  store.read(allTransactions)[hash]?.status ?? store.read(detailsFor(hash))?.transaction.status;
const lastHash = () => store.read(getNotes).at(-1)!.hash;

test('of two payments that no block takes for a day, only the first is told as lost', async () => {
  const way = WAYS.Ether!;
  const before = await way.countPaid();
  const hashes: string[] = [];
  for (const units of [1, 2]) {
    await way.pay(units);
    hashes.push(lastHash());
  }
  store.letPass(DAY + 1, ETHEREUM);
  await store.dispatch(updateTransactions(ETHEREUM));
  expect(hashes.map(statusOf)).toEqual(['lost', 'pending']);
  // Ethereum takes an account's nonces without a gap, so the second payment can be confirmed only
  // once something fills the place of the lost one. The 4 units do: 2 + 4 = 6 arrive, and the
  // first unit never does.
  await way.pay(4);
  await mine();
  expect(hashes.map(statusOf)).toEqual(['lost', 'confirmed']);
  expect(await way.countPaid()).toBe(before + 6);
});

test('of two payments that were given up the second one is paid once, whichever of its twins arrives', async () => {
  const way = WAYS.Ether!;
  const before = await way.countPaid();
  const nonces = () => store.read(getNotes).map(({ nonce }) => nonce);
  for (const units of [1, 2]) await way.pay(units);
  const notes = store.read(getNotes).slice(-2);
  const body = { message: 'rejected by policy' };
  // This fault has no limit of times and holds until it is deleted, so each attempt to hand the
  // dropped payments over again is refused.
  await order('POST', '/faults', { kind: 'fail', status: 400, body, path: '/api/v1/transaction/raw' });
  for (const { hash } of notes) await drop(hash);
  await store.dispatch(updateTransactions(ETHEREUM));
  await vi.waitFor(() => expect(notes.map(({ hash }) => statusOf(hash))).toEqual(['lost', 'lost']));
  await order('DELETE', '/faults');

  await way.pay(2);
  // The last two notes cover both nonces of the payments that were given up, in the same order.
  expect(nonces().slice(-2)).toEqual(notes.map(({ nonce }) => nonce));
  // A nonce is good for one transaction only, so the old bytes of the second payment and what now
  // holds its nonce cannot both arrive. Either way two units are paid.
  await getAdapters(ETHEREUM)
    .broadcast(notes[1]!.signed!)
    .catch(() => false);
  await mine();
  expect(await way.countPaid()).toBe(before + 2);
});

test('nothing is sent that cannot be noted', async () => {
  const way = WAYS.Ether!;
  const before = await way.countPaid();
  // With the storage closed the note of the payment cannot be written, and the payment has to fail
  // before anything leaves. The storage is opened again for the tests that follow.
  await persistence.close();
  await expect(way.pay(1)).rejects.toBeDefined();
  persistence.open();
  await mine();
  expect(await way.countPaid()).toBe(before);
});

test('what the network has taken is stored before the user is told', async () => {
  // This local `store` is a spy that still writes; `lastHash` goes on reading the store of the
  // module.
  const store = vi.spyOn(persistence, 'writeChanges');
  await WAYS.Ether!.pay(1);
  // The last write at the moment when `pay` has resolved: had the user been told first, it would
  // not yet hold the note and the pending transaction.
  const { outbox, history } = store.mock.lastCall![0] as Pick<RootState, 'outbox' | 'history'>;
  expect(outbox.notes.at(-1)).toMatchObject({ hash: lastHash(), standing: 'on its way' });
  expect(history.byId[lastHash()]).toMatchObject({ status: 'pending' });
  // Takes the payment into a block, so that it does not turn up in the count of a later test.
  await mine();
});

test('a contract that another application creates takes the nonce of what was given up', async () => {
  const way = WAYS.Ether!;
  const before = await way.countPaid();
  cutOff(way, false);
  await expect(way.pay(1)).rejects.toBeDefined();
  reconnect();
  const { nonce } = store.read(getNotes).at(-1)!;
  const { signTransaction, broadcast } = getAdapters(ETHEREUM);
  const from = store.read(getAddress(ETHEREUM))!;
  // Without a recipient this creates a contract. It uses the nonce noted for the payment that
  // never left, and it is signed and broadcast past the store, which therefore has no note of it.
  const creation = { from, nonce, data: '0x00', gas: 100_000, gasPrice: new BigNumber(2e11) };
  await broadcast(signTransaction(await vault.password2key(PASSWORD), creation));
  await mine();
  await way.pay(2);
  await mine();
  // The two units went out under a later nonce, and the first payment can no longer arrive, as its
  // nonce is spent.
  expect(await way.countPaid()).toBe(before + 2);
});

test.each(['Bitcoin', 'Litecoin'])(
  '%s: a payment whose block is taken back is pending again, and arrives though the network drops it',
  async (name) => {
    const way = WAYS[name]!;
    const before = await way.countPaid();
    await way.pay(1);
    const hash = lastHash();
    await mine();
    await mine();
    // The payment is in the first of the two blocks, so both have to go. Dropping it afterwards
    // leaves it neither in a block nor waiting.
    await order('POST', '/take-back', { chain: way.asset.blockchain, blocks: 2 });
    await drop(hash);
    await mine();
    // Pending and not lost: a payment that was confirmed once gets its chance again.
    expect(statusOf(hash)).toBe('pending');
    await vi.waitFor(async () => {
      await mine();
      expect(statusOf(hash)).toBe('confirmed');
    });
    expect(await way.countPaid()).toBe(before + 1);
  },
);

test('a payment of Ether is found in an earlier block than the last one that was seen', async () => {
  for (let blocks = 0; blocks < 2; blocks += 1) await mine();
  const seen = await getAdapters(ETHEREUM).getLatestBlock();
  await WAYS.Ether!.pay(1);
  await order('POST', '/take-back', { chain: ETHEREUM, blocks: 2 });
  // If the block seen last was 10, the chain falls back to 8 and grows to 11. The waiting payment
  // lands in block 9, below the height from which the update is asked to read.
  await order('POST', '/mine', { chain: ETHEREUM, blocks: 3 });
  await store.dispatch(updateTransactions(ETHEREUM, seen!));
  expect(statusOf(lastHash())).toBe('confirmed');
});

test('a coin that another payment has taken in a block leaves the first one lost', async () => {
  const way = WAYS.Bitcoin!;
  const before = await way.countPaid();
  await way.pay(1);
  const hash = lastHash();
  await drop(hash);
  const adapter = getAdapters(BITCOIN);
  // Made with the adapter itself, so the store has no note of it. Since the first payment was
  // dropped, its coin is free to be spent again; 200,000 are two units.
  const other = await adapter.prepareTransaction({ to: FRIENDS_COINS, amount: '200000' });
  await adapter.sendTransaction(other, PASSWORD);
  await mine();
  expect([statusOf(hash), await way.countPaid()]).toEqual(['lost', before + 2]);
});

test('what the network refuses after all is told as lost, and its place is free', async () => {
  const way = WAYS.Ether!;
  const before = await way.countPaid();
  await way.pay(1);
  const { hash } = store.read(getNotes).at(-1)!;
  await drop(hash);
  const body = { message: 'insufficient funds for gas * price + value' };
  // The dropped payment is refused for good when it is handed over again, which turns it into a
  // lost one.
  await order('POST', '/faults', { kind: 'fail', status: 400, body, path: '/api/v1/transaction/raw' });
  await store.dispatch(updateTransactions(ETHEREUM));
  await vi.waitFor(() => expect(store.read(allTransactions)[hash]?.status).toBe('lost'));
  await order('DELETE', '/faults');
  // Arrives only if it takes the nonce of the lost payment, since a gap before it would hold it
  // up.
  await way.pay(2);
  await mine();
  expect(await way.countPaid()).toBe(before + 2);
});

test('of two payments that exceed the balance together only one is prepared', async () => {
  const { balance } = await gateway(`/v1/account/${store.read(getAddress(ETHEREUM))}/balance`);
  // Sixty percent of the balance in units: 3 Ether give floor(60 * 3) = 180 units, or 1.8 Ether.
  // Two such payments would need 120 percent.
  const units = Math.floor((60 * Number(balance)) / 1e18);
  await WAYS.Ether!.pay(units);
  // The first payment is in no block yet, so the chain still shows the full balance; what is on
  // its way has to be counted as spent.
  await expect(WAYS.Ether!.pay(units)).rejects.toThrow('INSUFFICIENT_FUNDS');
  await mine();
});

test.each([
  ['Ether', 160, 160],
  // Less another fee.
  ['Ether', 200, 199],
  ['Bitcoin', 2600, 2600],
])(
  '%s: who pays more than half of the balance again learns that it had arrived, not that funds are missing',
  async (name, units, again) => {
    const way = WAYS[name]!;
    await fund(way.asset.blockchain, '2');
    const before = await way.countPaid();
    cutOff(way, true);
    await expect(way.pay(units)).rejects.toBeDefined();
    reconnect();
    // The rest of the balance could not pay for this again, yet the answer names the earlier
    // arrival. That holds for 199 units after 200 too, and nothing more is sent.
    await expect(way.pay(again)).rejects.toThrow('ARRIVED_ALREADY');
    await mine();
    expect(await way.countPaid()).toBe(before + units);
  },
);

test('who swaps more than half of a token again learns the same once the history has it', async () => {
  const way = WAYS['a swap with its approvals']!;
  const before = await way.countPaid();
  // `before` is what has left the wallet out of 50 units, so the difference is what it still
  // holds.
  const left = 50 - before;
  store.dispatch(updateBalancesSuccess(0, ETHEREUM, { [QIR]: { total: toWei(String(100 * left)) } }));
  // With 20 units left this is 12, and twice 12 is more than there is.
  const units = Math.ceil(0.6 * left);
  cutOff(way, true);
  await expect(way.pay(units)).rejects.toBeDefined();
  reconnect();
  // Here the history learns of the swap before it is tried again, so the answer has to be found
  // there as well.
  await store.dispatch(updateTransactions(ETHEREUM));
  await expect(way.pay(units)).rejects.toThrow('ARRIVED_ALREADY');
  await mine();
  expect(await way.countPaid()).toBe(before + units);
});

test('when the network drops a payment of coins, the next one waits until it has that again', async () => {
  const way = WAYS.Litecoin!;
  const before = await way.countPaid();
  await way.pay(2500);
  await drop(lastHash());
  // The first payment ties up most of the coins, so this one depends on its change, and the
  // network can take it only once it has the first one back. After that a single round of mining
  // confirms both.
  await way.pay(100);
  await mine();
  expect(await way.countPaid()).toBe(before + 2600);
});
