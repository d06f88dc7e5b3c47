/*
 * Runs the sagas for payments, swaps, stakes and sales against a sandbox of chain, gateway and
 * services, and compares what was sent and held before and after. One store and one account serve
 * all tests, so nonces, balances and blocks carry over from one to the next; tests therefore read
 * their starting values first. Faults are ordered from the sandbox and deleted after each test.
 * Stored balances, settings and the gas price stay changed unless a test puts them back.
 */
import { GATEWAY, NODE, order, SERVICES } from '../../sandbox/forTests';
import { signatureKeys, signText } from '../../sandbox/signatures';

// The sandbox stands before the application is loaded.

import { type Address, createTestClient, http, parseEther, publicActions } from 'viem';
import { afterEach, beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { getDepositAddress } from '~/api/peggedBitcoin';
import { getConversion } from '~/api/tokenSwap';
import { environment } from '~/environment';
import { type Amount, createAmount } from '~/lib/amount';
import { ETHEREUM, etherAsset, qirTokenAsset } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import { toChecksumAddress } from '~/lib/ethereumAddress';
import { fromWei, toWei } from '~/lib/ethereumUnits';
import { getAdapters } from '~/wallet/adapters';
import { encodeApprove } from '~/wallet/erc20';
import {
  CONNECTION_ERROR,
  GENERIC_ERROR,
  INSUFFICIENT_FUNDS,
  INSUFFICIENT_GAS_FUNDS,
  UNAUTHORIZED,
  WRONG_PASSWORD,
} from '~/wallet/errorCodes';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import { WITHDRAWAL_CALL } from '~/wallet/stakingTransactions';
import { fetchBundlesRequest, quickQirPurchaseRequest } from './exchange/actions';
import exchange from './exchange/workflow';
import { PASSWORD, startStore } from './forTests';
import { allTransactions } from './history/selectors';
import { requestTokenSwap, requestTokenSwapSimulation } from './newTokenSwap/actions';
import newTokenSwap from './newTokenSwap/workflow';
import {
  fetchOfferingRequest,
  prepareOfferingTransactionRequest,
  sendOfferingTransactionRequest,
} from './offerings/actions';
import offerings from './offerings/workflow';
import { prepareTransaction } from './payments/actions';
import { sendTransaction } from './payments/etherActions';
import payments from './payments/workflow';
import { addBalances, updateBalancesSuccess } from './personalBalances/actions';
import { updateTransactions } from './readings/actions';
import readings from './readings/workflow';
import { updateConfig } from './remoteConfig/actions';
import {
  fetchStakingDataRequest,
  prepareSubmitStakingRequest,
  sendStakingWithdrawRequest,
  simulateStakingWithdrawRequest,
  submitStakingRequest,
} from './staking/actions';
import { canWithdraw, getStakingData } from './staking/selectors';
import staking from './staking/workflow';
import { requestSwap, requestSwapSimulation } from './tokenSwap/actions';
import { getPairs, type SwapPair } from './tokenSwap/selectors';
import tokenSwap from './tokenSwap/workflow';
import { generateTradingWalletSuccess } from './tradingWallets/actions';
import { pauseWallet } from './wallets/actions';

const FRIEND = '0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed';
const STAKING = '0x8438ad1c834623cff278ab6829a248e37c2d7e3f';
const SALE = '0xbc9129dc0487fc2e169941c75aabc539f208fb01';
/**
 * The token that the sale gives out, and the one that the token swap asks for.
 */
const SUN = '0x2279b7a0a67db372996a5fab50d91eaa73d2ebe6';
const QIR = qirTokenAsset.address;

const store = startStore(readings, payments, tokenSwap, newTokenSwap, staking, offerings, exchange);
/**
 * Both are set in beforeAll, after the tables of test.each have been built. Rows that need them
 * therefore hold functions, which read them only when the test runs.
 */
let owner: string;
let pair: SwapPair;

beforeAll(async () => {
  await store.open();
  owner = getAdapters(ETHEREUM).getAddress();
  await order('POST', '/fund', { chain: ETHEREUM, address: owner, amount: '5' });
  await order('POST', '/fund', { chain: ETHEREUM, address: owner, amount: '5000', token: 'QIR' });
  store.dispatch(addBalances(0, ETHEREUM, [QIR]));
  // Tells the store what was just funded on the chain. The two are set separately, so a test can
  // make them differ.
  setBalances('5', '5000');
  publish();
  // One of the six that are published names no assets.
  await vi.waitFor(() => expect(store.read(getPairs)).toHaveLength(5), { timeout: 10_000 });
  pair = store.read(getPairs)[0]!;
  store.dispatch(pauseWallet());
});
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
});
// A fault without a count would go on into the next test, and the console spies are set anew
// before each one.
afterEach(async () => {
  vi.restoreAllMocks();
  await order('DELETE', '/faults');
});

/**
 * Speaks to the node directly and not through the gateway, which lets tests set balances and
 * replace the code of a contract.
 */
const node = createTestClient({ mode: 'anvil', transport: http(NODE) }).extend(publicActions);

/** Settings that name the contracts which may take money, or none at all. */
const publish = (contracts?: readonly string[]) =>
  store.dispatch(updateConfig({ assets: { data: { contracts } } }));

/**
 * Changes only what the store believes, in wei; the chain keeps its own balances.
 */
const setBalances = (ether: string, qir: string) =>
  store.dispatch(
    updateBalancesSuccess(0, ETHEREUM, { ether: { total: toWei(ether) }, [QIR]: { total: toWei(qir) } }),
  );

const gateway = async (path: string) => (await fetch(`${GATEWAY}/api/v1${path}`)).json();
/**
 * The nonce of the account serves as the number of transactions it has sent. `pay` relies on it to
 * rise without a call of `mine`.
 */
const countSent = async (): Promise<number> => (await gateway(`/account/${owner}/nonce`)).nonce;
/**
 * Converts the smallest units to whole QIR, so that 5000 × 10^18 reads as 5000 and tests can
 * subtract plain numbers.
 */
const countQir = async (): Promise<number> =>
  Number((await gateway(`/token/${QIR}/balanceof/${owner}`)).balance) / 1e18;
/** Makes blocks, and lets the wallet see them. */
const mine = async (blocks = 1) => {
  await order('POST', '/mine', { chain: ETHEREUM, blocks });
  await getAdapters(ETHEREUM).getLatestBlock();
  await store.dispatch(updateTransactions(ETHEREUM));
};
const countPending = async () =>
  (await order<{ ethereum: { pending: number } }>('GET', '/chains')).ethereum.pending;

/**
 * Sends no Ether, just the fee, so it serves as a plain payment and, with data, as an approval or
 * a contract call. It returns once the gateway counts the transaction, which may still be waiting
 * for a block.
 */
async function pay(to = FRIEND, data?: string): Promise<void> {
  const answer = await store.dispatch(prepareTransaction(etherAsset, to, '0', undefined, data));
  const { txParams } = answer.transaction as PreparedTransaction;
  const sent = await countSent();
  store.dispatch(sendTransaction(txParams, PASSWORD));
  await vi.waitFor(async () => expect(await countSent()).toBe(sent + 1), { timeout: 5000 });
}
const qir = (whole: string) => createAmount({ value: toWei(whole), asset: qirTokenAsset });
const sell = (whole: string, password = PASSWORD) =>
  store.dispatch(requestSwap(password, qir(whole), pair.smartContractAddress!, pair));
const prepareStake = () => store.dispatch(prepareSubmitStakingRequest(toWei('100'), STAKING));

test('a payment, two swaps and a stake shortly after one another all arrive', async () => {
  // Enough for the first swap, which leaves too little for the second.
  await pay(QIR, encodeApprove(pair.smartContractAddress!, toWei('1500')));
  await mine();
  // Read after the block, so that the approval counts as done and is not among the transactions
  // expected below.
  const [before, held] = [await countSent(), await countQir()];
  await pay();
  await sell('1000');
  await sell('1000');
  const { txSeries } = await prepareStake();
  await store.dispatch(submitStakingRequest(txSeries, PASSWORD));
  await mine();
  // The seven transactions include the approvals made on the way. None may be left pending, as one
  // behind a gap in the nonces would be. The payment moves no QIR, so 1000 + 1000 + 100 = 2100 are
  // gone.
  expect([await countSent(), await countPending(), await countQir()]).toEqual([before + 7, 0, held - 2100]);
});

/** Lets some transactions through, and refuses those that follow. */
async function refuseAfter(times: number): Promise<void> {
  const path = '/api/v1/transaction/raw';
  // A delay of 0 changes nothing but uses up the first requests, as many as `times` says. Only
  // then does the second fault apply, which has no count and refuses until it is deleted. The
  // order of the two matters: with refuseAfter(1) one transaction passes and the next is refused.
  await order('POST', '/faults', { kind: 'delay', milliseconds: 0, times, path });
  await order('POST', '/faults', { kind: 'fail', status: 400, body: { message: 'Refused' }, path });
}

test('what follows a refused transaction of a series is never sent', async () => {
  // An approval of 5 wei is far too small for the swap, so the sale of 1000 needs further
  // transactions before the swap itself.
  await pay(QIR, encodeApprove(pair.smartContractAddress!, '5'));
  await mine();
  const [before, held] = [await countSent(), await countQir()];
  const countKnown = () => Object.keys(store.read(allTransactions)).length;
  const known = countKnown();
  await refuseAfter(1);
  await expect(sell('1000')).rejects.toThrow('Refused');
  expect(await countSent()).toBe(before + 1);
  // The transaction that went through belongs in the history, although the series as a whole has
  // failed.
  expect(countKnown()).toBe(known + 1);

  await order('DELETE', '/faults');
  // Must take the nonce right after the one that passed. Had the refused transaction used one up,
  // this payment would stay pending behind the gap, and the count below would not be 0.
  await pay();
  await mine();
  expect([await countSent(), await countPending(), await countQir()]).toEqual([before + 2, 0, held]);
});

test('a stake whose second transaction was refused succeeds when it is confirmed again', async () => {
  const held = await countQir();
  const { txSeries } = await prepareStake();
  await refuseAfter(1);
  await expect(store.dispatch(submitStakingRequest(txSeries, PASSWORD))).rejects.toThrow('Refused');
  await order('DELETE', '/faults');
  // Brings the transaction that passed into a block before the same series is confirmed a second
  // time.
  await mine(5);
  const { txResponseData } = await store.dispatch(submitStakingRequest(txSeries, PASSWORD));
  await mine();
  expect(store.read(allTransactions)[txResponseData.hash]).toMatchObject({ status: 'confirmed' });
  // Two submissions of one series may take the stake of 100 only once.
  expect(await countQir()).toBe(held - 100);
});

test('while a swap is sent, another one fails at once', async () => {
  const held = await countQir();
  // Not awaited, so that the second request meets the first while it is still being sent. Only the
  // 100 of the first may leave the account.
  const first = sell('100');
  await expect(sell('200')).rejects.toThrow('still being sent');
  await first;
  await mine();
  expect(await countQir()).toBe(held - 100);
});

/**
 * Builds the request without dispatching it, so that tests can put it into a list or dispatch it
 * themselves. Ether pays unless another asset is named.
 */
const sale = (value: string, assetId = etherAsset.id) =>
  prepareOfferingTransactionRequest({ offeringAddress: SALE, assetId, value });
const ether = (whole: string) => createAmount({ value: toWei(whole), asset: etherAsset });
const simulate = (amount: Amount) => requestSwapSimulation(amount, pair.smartContractAddress!, pair);
const simulateEther = (whole: string) => simulate(ether(whole));
const NO_CONTRACT = 'No smart contract address provided, Aborting';

// Each row holds what to ask and the error it must end with. The amounts 5001 and 5.01 lie just
// above the 5000 QIR and 5 Ether set in beforeAll. The rows that expect NO_CONTRACT need settings
// without a staking contract, so they must run before the test that sets one.
test.each<[string, () => Promise<unknown>, string]>([
  ['a swap with a wrong password', () => sell('1', 'wrong'), WRONG_PASSWORD],
  [
    'a stake with a wrong password',
    async () => store.dispatch(submitStakingRequest((await prepareStake()).txSeries, 'wrong')),
    WRONG_PASSWORD,
  ],
  ['more tokens than there are', () => sell('5001'), INSUFFICIENT_FUNDS],
  [
    'a withdrawal without a contract',
    () => store.dispatch(sendStakingWithdrawRequest(PASSWORD)),
    NO_CONTRACT,
  ],
  ['its simulation', () => store.dispatch(simulateStakingWithdrawRequest()), NO_CONTRACT],
  ['a stake without a contract', () => store.dispatch(prepareSubmitStakingRequest('1')), NO_CONTRACT],
  [
    'a stake of nothing',
    () => store.dispatch(prepareSubmitStakingRequest('')),
    'No value provided, Aborting',
  ],
  ['a sale paid with a token', () => store.dispatch(sale('1', qirTokenAsset.id)), 'cannot be paid'],
  ['a sale for more than there is', () => store.dispatch(sale('5.01')), INSUFFICIENT_FUNDS],
])('%s ends with an error of its own, and nothing is sent', async (_, ask, message) => {
  const before = await countSent();
  await expect(ask()).rejects.toThrow(message);
  expect(await countSent()).toBe(before);
});

test('only where the balance is short, the fee comes out of the Ether that is offered', async () => {
  const offer = async (whole: string) => {
    const { maxGasAmount, netSendAmount } = await store.dispatch(simulateEther(whole));
    return [netSendAmount.string, maxGasAmount] as const;
  };
  const [net, fee] = await offer('0.000001');
  expect(net).toBe('0.000001');
  // Offering the whole balance of 5 leaves 5 minus the fee. It is written as fee minus 5, negated:
  // a fee of 0.01 gives -4.99 and then 4.99. For the tiny offer above, the full amount is sent
  // because the rest of the balance covers the fee.
  expect((await offer('5'))[0]).toBe(fee.unit.minus(5).negated().toFixed());
});

test('nothing is swapped without Ether for the fees', async () => {
  // Lowers the Ether in the store alone. The refusals have to come from that figure, as nothing is
  // taken from the account on the chain.
  setBalances('0.001', '5000');
  await expect(sell('1')).rejects.toThrow(INSUFFICIENT_GAS_FUNDS);
  // The user is told before the password is asked for.
  for (const amount of [qir('1'), ether('0.001')])
    await expect(store.dispatch(simulate(amount))).rejects.toThrow(INSUFFICIENT_FUNDS);
  setBalances('5', '5000');
});

test('what is being withdrawn is not offered again until the service has counted it', async () => {
  // Stays set after this test, and the withdrawals in the tests below rely on it.
  store.dispatch(updateConfig({ staking: { data: { contractAddress: STAKING } } } as never));
  // The second one as another device would send it.
  const withdrawals = [
    () => store.dispatch(sendStakingWithdrawRequest(PASSWORD)),
    () => pay(STAKING, WITHDRAWAL_CALL),
  ];
  for (const withdraw of withdrawals) {
    // Ten blocks go by before each round, after which a withdrawal is expected to be possible
    // again.
    await mine(10);
    await store.dispatch(fetchStakingDataRequest());
    expect(store.read(canWithdraw)).toBe(true);
    await withdraw();
    await store.dispatch(fetchStakingDataRequest());
    // The fresh data was fetched while the withdrawal still waits for a block, so the pending
    // transaction itself must hold back a second one.
    expect(store.read(canWithdraw)).toBe(false);

    // Slows the staking service down, which opens a gap between the block and the moment the
    // service has counted it. The check right after `mine` falls into that gap.
    await order('POST', '/faults', { kind: 'delay', milliseconds: 500, path: '/staking' });
    await mine();
    expect(store.read(canWithdraw)).toBe(false);
    await vi.waitFor(() => expect(store.read(canWithdraw)).toBe(true), { timeout: 5000 });
    // Withdrawing is possible again although the amount is '0', so canWithdraw alone does not
    // promise that there is anything to take.
    expect(store.read(getStakingData).availableToWithdraw).toBe('0');
    // The second round starts before afterEach runs, and its first fetch should not be delayed.
    await order('DELETE', '/faults');
  }
});

// Each row makes its review at the current gas price and returns a function that confirms it
// later. The price travels from the answer of the simulation into the request, which is what the
// test is about.
test.each<[string, () => Promise<() => Promise<unknown>>]>([
  [
    'a swap of Ether',
    async () => {
      const { gasPrice } = await store.dispatch(simulateEther('0.1'));
      const { smartContractAddress = '' } = pair;
      return () => store.dispatch(requestSwap(PASSWORD, ether('0.1'), smartContractAddress, pair, gasPrice));
    },
  ],
  [
    'a swap of tokens',
    async () => {
      const quoted = {
        smartContractAddress: pair.smartContractAddress!,
        pair,
        asset: qirTokenAsset,
        src: QIR,
        srcAmount: toWei('1'),
        dst: SUN,
        maxDestAmount: '1',
        minConversionRate: '0',
      };
      const { gasPrice } = await store.dispatch(requestTokenSwapSimulation(quoted));
      return () => store.dispatch(requestTokenSwap({ ...quoted, password: PASSWORD, gasPrice }));
    },
  ],
  [
    'a withdrawal',
    async () => {
      const { txSeries } = await store.dispatch(simulateStakingWithdrawRequest());
      return () => store.dispatch(sendStakingWithdrawRequest(PASSWORD, txSeries[0].gasPrice));
    },
  ],
])('%s leaves at the gas price of its review, though that has risen', async (_, review) => {
  await mine(10);
  const confirm = await review();
  // Raised between review and confirmation, then lowered again by hand, because the price is no
  // fault that afterEach would delete.
  await order('PUT', '/gas-price', 90);
  await confirm();
  await order('PUT', '/gas-price', 10);
  await mine();
  const { transactions } = await node.getBlock({ includeTransactions: true });
  const prices = transactions.filter(({ from }) => from === owner).map(({ gasPrice }) => gasPrice);
  // A set folds a series into one value: all transactions of the owner in this block must carry
  // the 20 gwei of the review. A single one at another price would add a second value, and a block
  // without any would leave the set empty.
  expect(new Set(prices)).toEqual(new Set([20_000_000_000n]));
});

test('who cannot pay the fees is told so before the password is asked for', async () => {
  await mine(10);
  const value = await node.getBalance({ address: owner as Address });
  // The chain and the store get the same small balance, so that neither can make up for the other.
  // Tried are nothing at all and an amount too small for the fees.
  for (const some of ['0', '0.0001']) {
    await node.setBalance({ address: owner as Address, value: parseEther(some) });
    setBalances(some, '5000');
    await expect(prepareStake()).rejects.toThrow(INSUFFICIENT_FUNDS);
    const withdrawal = store.dispatch(simulateStakingWithdrawRequest());
    await expect(withdrawal).rejects.toThrow(INSUFFICIENT_FUNDS);
  }
  // Later tests spend from this account, so the chain gets back exactly what was read at the
  // start.
  await node.setBalance({ address: owner as Address, value });
  setBalances('5', '5000');
});

test('a sale takes all Ether but the fee, and none once it has ended', async () => {
  const balance = String((await gateway(`/account/${owner}/balance`)).balance);
  setBalances(fromWei(balance), '5000');
  // Cuts the balance to six characters, which rounds down: 4.98712 becomes 4.9871. The amount
  // asked for thus never exceeds the balance, and with one digit before the point less than 0.0001
  // is lost.
  const { transaction } = await store.dispatch(sale(fromWei(balance).slice(0, 6)));
  const { value, gas = 0, gasPrice } = transaction;
  // What remains after the value and the highest possible fee, gas times price. It may not be
  // negative, or the transaction could not be paid, and must stay under 0.001 Ether, or the fee
  // was set aside too generously.
  const left = toBigNumber(balance).minus(toBigNumber(value)).minus(toBigNumber(gasPrice).times(gas));
  expect(left.isNegative()).toBe(false);
  expect(left.lt(toWei('0.001'))).toBe(true);

  const before = await countSent();
  const buy = () => store.dispatch(sendOfferingTransactionRequest(transaction, PASSWORD));
  const bytecode = (await node.getCode({ address: SALE }))!;
  // 0xfe is the invalid instruction of the EVM, so every call to the contract fails, as if the
  // sale had ended. The purchase must notice before it sends anything, and the nonce stays the
  // same.
  await node.setCode({ address: SALE, bytecode: '0xfe' });
  await expect(buy()).rejects.toThrow(GENERIC_ERROR);
  expect(await countSent()).toBe(before);

  await node.setCode({ address: SALE, bytecode });
  await buy();
  await mine();
  const bought = await gateway(`/token/${SUN}/balanceof/${owner}`);
  // One smallest unit of SUN is given for every 10^9 wei, rounded down: 2.5 × 10^9 wei would buy
  // 2.
  expect(Number(bought.balance)).toBe(Math.floor(Number(value) / 1e9));
});

test('a contract that a record names takes money only when the settings list it', async () => {
  // The sale in the test above took nearly all Ether, so the account is filled again.
  await order('POST', '/fund', { chain: ETHEREUM, address: owner, amount: '5' });
  const contract = pair.smartContractAddress!;
  const quoted = {
    smartContractAddress: contract,
    pair,
    asset: etherAsset,
    src: FRIEND,
    srcAmount: '1',
    dst: QIR,
    maxDestAmount: '1',
    minConversionRate: '0',
  };
  // The list is in checksum form while the requests use other spellings, so case must not matter.
  // What is prepared under this list is sent further down, once the list is empty.
  publish([contract, SALE, STAKING].map(toChecksumAddress));
  await store.dispatch(fetchBundlesRequest());
  const { txSeries } = await prepareStake();
  const { transaction } = await store.dispatch(sale('1'));
  await store.dispatch(simulateEther('1'));

  const before = await countSent();
  // An empty list admits no contract, unlike a missing one. Transactions that were prepared while
  // the list still named their contract must be refused too, so sending has to check again.
  publish([]);
  const requests = [
    simulateEther('1'),
    requestSwap(PASSWORD, qir('1'), contract, pair),
    requestTokenSwapSimulation(quoted),
    requestTokenSwap({ ...quoted, password: PASSWORD }),
    sale('1'),
    sendOfferingTransactionRequest(transaction, PASSWORD),
    prepareSubmitStakingRequest('1', STAKING),
    submitStakingRequest(txSeries, PASSWORD, 'stake'),
  ];
  for (const request of requests) {
    const answer: Promise<unknown> = store.dispatch(request);
    // Turns a rejection into text, and an answer that succeeds fails the comparison. The type
    // tells which request of the loop it was.
    expect(await answer.catch(String), request.type).toContain('may not take money');
  }
  // Rejects with a plain text and not an Error, which is why toContain is used here and not
  // toThrow.
  const purchase = store.dispatch(quickQirPurchaseRequest(toWei('1'), '1', PASSWORD));
  await expect(purchase).rejects.toContain('No contract address');
  expect(await countSent()).toBe(before);
  publish();
});

test('while no gateway answers, whatever is reviewed or confirmed soon ends', async () => {
  // Prepared while the gateway still answers, because the requests that send need a finished
  // transaction.
  const { txSeries } = await prepareStake();
  const { transaction } = await store.dispatch(sale('1'));
  const before = await countSent();
  await order('POST', '/faults', { kind: 'silence', path: '/api' });
  // The limits live in an object shared by the whole environment. They are copied and written back
  // when the test finishes, even if it fails, or later tests would give up too early.
  const patience = { ...environment.patience };
  onTestFinished(() => void Object.assign(environment.patience, patience));
  // Shortens the waits, so that more than a dozen requests to a silent gateway end in reasonable
  // time.
  Object.assign(environment.patience, { gateway: 400, preparation: 300, question: 50 });
  for (const request of [
    prepareTransaction(etherAsset, FRIEND, '1'),
    simulateEther('1'),
    simulate(qir('1')),
    requestSwap(PASSWORD, ether('1'), pair.smartContractAddress!, pair),
    requestSwap(PASSWORD, qir('1'), pair.smartContractAddress!, pair),
    sale('1'),
    sendOfferingTransactionRequest(transaction, PASSWORD),
    prepareSubmitStakingRequest('1', STAKING),
    submitStakingRequest(txSeries, PASSWORD),
    simulateStakingWithdrawRequest(),
    sendStakingWithdrawRequest(PASSWORD),
    quickQirPurchaseRequest(toWei('1'), '1', PASSWORD),
    fetchBundlesRequest(),
  ]) {
    const answer: Promise<unknown> = store.dispatch(request);
    expect(await answer.catch(String), request.type).toContain(CONNECTION_ERROR);
  }
  // Must come before the count, which asks the same gateway and would get no answer either.
  await order('DELETE', '/faults');
  expect(await countSent()).toBe(before);
});

// Runs once without a list and once with one that names all three addresses: being listed does not
// make a token or the trading wallet a contract for a card.
test.each([[undefined], [[QIR, SALE, FRIEND]]])(
  'no card calls a token or the trading wallet: %j',
  async (listed) => {
    publish(listed);
    // Makes FRIEND the trading wallet and, in the next line, SALE a known token, so that each
    // address has its own reason to be refused. Each is then tried in lower case, in checksum form
    // and without the leading 0x.
    store.dispatch(generateTradingWalletSuccess(0, FRIEND));
    store.dispatch(addBalances(0, ETHEREUM, [SALE]));
    for (const address of [QIR, SALE, FRIEND])
      for (const written of [address, toChecksumAddress(address), address.slice(2)])
        await expect(
          store.dispatch(prepareSubmitStakingRequest('1', written, '0x1')),
          written,
        ).rejects.toThrow('not for a card');
    publish();
  },
);

test('a sale says whom it does not take', async () => {
  // Not taken back here, so a test that buys from the sale belongs before this one.
  await order('PUT', `/admission/${owner}`, false);
  await expect(store.dispatch(sale('1'))).rejects.toThrow(UNAUTHORIZED);
});

test('an offering is one document of its collection', async () => {
  const fetchOffering = (id: string) => store.dispatch(fetchOfferingRequest(id));
  expect(await fetchOffering('alpine-solar')).toMatchObject({ offering: { requiredTier: 0 } });
  // An empty id, a step upwards and a path to a deeper document would each leave the collection,
  // so they have to fail and not fetch something else.
  for (const id of ['', '..', 'alpine-solar/buyers/7']) await expect(fetchOffering(id)).rejects.toBeDefined();
});

test('a price service that is silent can be given up', async () => {
  await order('POST', '/faults', { kind: 'silence', path: '/swaps' });
  const question = new AbortController();
  const quote = getConversion({
    tokenOfferAddress: QIR,
    tokenOfferQuantity: '1',
    tokenWantAddress: QIR,
    tokenWantQuantity: null,
    smartContractAddress: STAKING,
    currency: 'USD',
    cancelToken: question.signal,
  });
  question.abort();
  // Giving up rejects with undefined and not with an error, so whoever catches it must not expect
  // a message.
  await expect(quote).rejects.toBeUndefined();
});

test('Bitcoin goes only where the network has signed that it belongs to the user', async () => {
  const node = `${SERVICES}/pegged-bitcoin/deposit-addresses`;
  const read = async (of: string) => (await fetch(`${node}/${of}`)).json();
  const [own, other] = [await read(owner), await read(FRIEND)];
  // The whole address is put in upper case except for its prefix, which shows that the signature
  // is checked regardless of how the user's address is written.
  expect(await getDepositAddress(owner.toUpperCase().replace('0X', '0x'))).toBe(own.address);
  const address = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';
  const worthless = { address, signature: signText(`${owner} ${address}`, signatureKeys().general) };
  // Three answers that must be refused: one signed for another user, the user's own signature
  // beside another address, and the right text signed with a different key.
  for (const body of [other, { ...own, address: other.address }, worthless]) {
    // Status 200 makes the body look like a regular answer of the service, so the refusal can only
    // come from checking its content. Each fault serves one request, which leaves the next body to
    // the next round.
    await order('POST', '/faults', { kind: 'fail', status: 200, path: '/pegged-bitcoin', times: 1, body });
    await expect(getDepositAddress(owner)).rejects.toThrow();
  }
});
