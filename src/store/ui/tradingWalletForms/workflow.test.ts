/*
 * Runs deposits and withdrawals from the dispatched action to the mined block, with a real store
 * and a sandbox that plays the chain and its gateways. One account and one trading wallet serve
 * all the tests, so balances carry over from test to test and are mostly compared with what was
 * there before. Each test fills in a form, waits for the summary, confirms it, and then looks at
 * the count of sent transactions or at the trading balance. Faults are ordered from the sandbox
 * and must be taken away again.
 */
import { order } from '../../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { type Asset, createEthTokenAsset, ETHEREUM, etherAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { ETH_ZERO_ADDRESS } from '~/lib/ethereumAddress';
import { toWei } from '~/lib/ethereumUnits';
import { messageOf } from '~/lib/namedError';
import type { TxParams } from '~/lib/txParams';
import { getAdapters } from '~/wallet/adapters';
import { createApproveToken, txBuilderFactory } from '~/wallet/tradingWalletCalls';
import { appReady } from '../../core/actions';
import { PASSWORD, startStore } from '../../forTests';
import payments from '../../payments/workflow';
import { updateBalancesSuccess } from '../../personalBalances/actions';
import { updateTransactions } from '../../readings/actions';
import readings from '../../readings/workflow';
import { getExchangeAddress } from '../../remoteConfig/selectors';
import remoteConfig from '../../remoteConfig/workflow';
import { updateBalancesRequest } from '../../tradingBalances/actions';
import { getAvailableBalanceValue } from '../../tradingBalances/selectors';
import tradingBalances from '../../tradingBalances/workflow';
import { generateTradingWalletFailure, generateTradingWalletSuccess } from '../../tradingWallets/actions';
import { tradingWalletAddress } from '../../tradingWallets/selectors';
import { isLoading } from '../selectors';
import { deposit, depositRequest, withdraw, withdrawal } from './forms';
import tradingWalletForms from './workflow';

/**
 * With 18 decimals, as many as Ether has, toWei serves for amounts of this token too.
 */
const dai = createEthTokenAsset({
  address: '0xe7f1725e7734ce288f8367e1bb143e90bb3f0512',
  symbol: 'DAI',
  decimals: 18,
});

const { dispatch, read, open } = startStore(
  remoteConfig,
  readings,
  payments,
  tradingBalances,
  tradingWalletForms,
);
let me: string;
let tradingWallet: string;

type Contracts = { readonly exchange: string; readonly tradingWallet: string };
const findContracts = () => order<Contracts>('GET', `/exchange/contracts/${me}`);
/**
 * The count rises once a transaction is sent, before any block holds it, so tests can compare it
 * without mining.
 */
const countSent = () => ethNetwork.getNonce(me);
const mine = () => order('POST', '/mine', { chain: ETHEREUM });
/**
 * Leaves the transaction waiting for a block, which lets a test build on an approval that is still
 * on its way.
 */
async function sendPending(call: TxParams) {
  const { txParams } = await getAdapters(ETHEREUM).prepareTransaction(call);
  await getAdapters(ETHEREUM).sendTransaction({ ...txParams, nonce: await countSent() }, PASSWORD);
}
async function send(call: TxParams) {
  await sendPending(call);
  await mine();
}

beforeAll(async () => {
  await open();
  me = getAdapters(ETHEREUM).getAddress();
  await order('POST', '/fund', { chain: ETHEREUM, address: me, amount: '10' });
  await order('POST', '/fund', { chain: ETHEREUM, address: me, amount: '1000', token: 'DAI' });
  // The contracts are asked for twice: first for the exchange that makes the wallet, then, after a
  // block, for the trading wallet that it has made.
  await send(txBuilderFactory((await findContracts()).exchange).createNewWallet(me));
  ({ tradingWallet } = await findContracts());
  dispatch(appReady({ current: '2.9.1', previous: '2.9.1' }));
  await vi.waitFor(() => expect(read(getExchangeAddress)).toBeDefined(), 10_000);
  // The store is told of the trading wallet and of the Ether by hand, since the workflows that
  // would find them are not among those started above.
  dispatch(generateTradingWalletSuccess(0, tradingWallet));
  dispatch(updateBalancesSuccess(0, ETHEREUM, { ether: { total: toWei('10') } }));
}, 60_000);
// Keeps the errors that these tests provoke out of the output.
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
});

type Form = typeof deposit | typeof withdrawal;

/** Fills the form in as its page does. */
function enter({ actions }: Form, amount: number): void {
  dispatch(actions.cleanup());
  // The limit of 500 lies above every amount entered in these tests, so the check of the form
  // stops none of them.
  dispatch(actions.setMaxAmount(toWei('500'), 18));
  dispatch(actions.change('amount', new BigNumber(amount)));
}
const confirm = ({ actions }: Form, password = PASSWORD) =>
  dispatch(actions.confirmTransactionSummaryDialog(password));
/**
 * Both must hold at once: the summary is there to be answered, and the loader is gone, so that the
 * workflow is waiting for the answer.
 */
const isAsked = ({ selectors }: Form) =>
  vi.waitFor(() => expect([!!read(selectors.summary), read(isLoading)]).toEqual([true, false]), 10_000);

function startDeposit(amount: number, asset: Asset) {
  enter(deposit, amount);
  return dispatch(depositRequest(me, tradingWallet, new BigNumber(amount), asset));
}

async function depositDai(amount: number): Promise<void> {
  const outcome = startDeposit(amount, dai);
  await isAsked(deposit);
  confirm(deposit);
  await outcome;
}

/**
 * Mines first and then refreshes the store, so that the balance includes what was sent just
 * before.
 */
async function held(address: string): Promise<string | undefined> {
  await mine();
  await dispatch(updateTransactions(ETHEREUM));
  await dispatch(updateBalancesRequest(0));
  return read(getAvailableBalanceValue(address));
}

test('a token whose allowance is too small is approved anew and deposited, all confirmed once', async () => {
  await send(createApproveToken(me, tradingWallet, '1', dai.address));
  const sent = await countSent();

  // Only the first call to the network fails. The second deposit below meets the real answer.
  vi.spyOn(ethNetwork, 'callTransaction').mockRejectedValueOnce(new Error('No answer'));
  // The expectation is attached before the failure comes, so the rejection does not go unhandled.
  const failure = expect(startDeposit(250, dai)).rejects.toEqual({ message: 'GENERIC_ERROR' });
  // The loader is on as soon as the request has been dispatched, without waiting for any answer.
  expect(read(isLoading)).toBe(true);
  await failure;
  expect([read(isLoading), read(deposit.selectors.summary)]).toEqual([false, undefined]);

  const outcome = startDeposit(250, dai);
  await isAsked(deposit);
  confirm(deposit);
  await outcome;
  // Two approvals and the deposit itself: an allowance of 1 is too small for 250. The failed
  // attempt has sent nothing.
  expect(await countSent()).toBe(sent + 3);
  expect(await held(dai.address)).toBe(toWei('250'));
});

test('two token deposits before the block both arrive, though the first uses up what was allowed before', async () => {
  const before = new BigNumber((await held(dai.address))!);
  await send(createApproveToken(me, tradingWallet, toWei('100'), dai.address));
  await depositDai(100);
  // The chain still shows an allowance of 100 here, but the deposit before it will use that up, so
  // these 50 need an approval of their own. Together 150 must arrive.
  await depositDai(50);
  expect(await held(dai.address)).toBe(before.plus(toWei('150')).toFixed());
});

test('a token deposit arrives though an approval on its way takes back what was allowed', async () => {
  const before = new BigNumber((await held(dai.address))!);
  await send(createApproveToken(me, tradingWallet, toWei('100'), dai.address));
  // All that has left of a larger deposit.
  await sendPending(createApproveToken(me, tradingWallet, '0', dai.address));
  // The store has to learn of the waiting approval. By the last block alone 100 are allowed and 50
  // would seem to fit, but the approval of 0 comes first.
  await dispatch(updateTransactions(ETHEREUM));
  await depositDai(50);
  expect(await held(dai.address)).toBe(before.plus(toWei('50')).toFixed());
});

/**
 * Twenty bytes, the length of an address. Below, 24 zeros go before its 40 digits to fill the
 * 32-byte word in which a contract returns an address.
 */
const THIEF = `0x${'ee'.repeat(20)}`;
/** What a gateway may do when it is asked for the trading wallet. */
const name = (wallet: string) => ({
  kind: 'fail',
  status: 200,
  body: `0x${'0'.repeat(24)}${wallet.slice(2)}`,
});
const SILENCE = { kind: 'silence' };
const FAILURE = { kind: 'fail', status: 500 };

// Each row gives the faults by gateway, the first fault for the first gateway, and then two
// expectations: the outcome of the deposit, and the trading wallet that the store knows
// afterwards. Gateways without a fault answer truthfully.
test.each([
  ['one gateway names a thief', [name(THIEF)], ['CONNECTION_ERROR', THIEF]],
  ['no gateway can tell', [FAILURE, FAILURE], ['CONNECTION_ERROR', THIEF]],
  [
    'there is no trading wallet',
    [name(ETH_ZERO_ADDRESS), name(ETH_ZERO_ADDRESS)],
    ['TRADING_WALLET_REQUIRED', undefined],
  ],
  ['one gateway is silent', [SILENCE], ['mine', 'mine']],
  ['all gateways tell the truth', [], ['mine', 'mine']],
])('a stored address of a thief gets no deposit when %s', async (_, faults, expected) => {
  // The store starts with the wrong address, and the request below carries it too, so only a fresh
  // lookup can find the right one.
  dispatch(generateTradingWalletSuccess(0, THIEF));
  for (const [door, fault] of faults.entries())
    await order('POST', '/faults', { ...fault, path: '/api/v1/transaction/call', door });
  enter(deposit, 1);
  let failure: string | undefined;
  dispatch(depositRequest(me, THIEF, new BigNumber(1), etherAsset)).catch((error) => {
    failure = messageOf(error);
  });
  // Whichever comes first is the outcome: the code of a failure, or the address that the summary
  // would pay to.
  const outcome = await vi.waitUntil(() => failure ?? read(deposit.selectors.summary)?.to, 10_000);
  await order('DELETE', '/faults');
  const known = read(tradingWalletAddress);
  // The real address is known only at run time, so it is replaced by a word that the table can
  // name.
  expect([outcome, known].map((told) => (told === tradingWallet ? 'mine' : told))).toEqual(expected);
});

test('a deposit that was reviewed before its trading wallet was taken back does not leave', async () => {
  const sent = await countSent();
  const outcome = startDeposit(1, etherAsset);
  await isAsked(deposit);
  // The summary is already open when the address goes. The workflow reads it again after the
  // confirmation and finds that it no longer matches the prepared call.
  dispatch(generateTradingWalletFailure(0));
  confirm(deposit);
  await expect(outcome).rejects.toEqual({ message: 'CONNECTION_ERROR' });
  expect(await countSent()).toBe(sent);
});

test('after a wrong password the right one moves the money, once', async () => {
  const sent = await countSent();
  const outcome = startDeposit(2, etherAsset);
  await isAsked(deposit);
  confirm(deposit, 'wrong');
  // A refused password keeps the summary open. Waiting for the loader to go matters, because a
  // confirmation given during the first attempt would be missed.
  await isAsked(deposit);
  confirm(deposit);
  await outcome;
  expect(await countSent()).toBe(sent + 1);
  // Earlier tests have moved no Ether into the trading wallet, so the deposit of 2 is all of it.
  // The withdrawal of 0.5 then leaves 1.5.
  expect(await held('ether')).toBe(toWei('2'));

  enter(withdrawal, 0.5);
  dispatch(withdraw(me, tradingWallet, new BigNumber(0.5), etherAsset));
  await isAsked(withdrawal);
  confirm(withdrawal, 'wrong');
  await isAsked(withdrawal);
  confirm(withdrawal);
  // A withdrawal gives no promise to wait for, so the count is polled: one deposit and one
  // withdrawal make two.
  await vi.waitFor(async () => expect(await countSent()).toBe(sent + 2), 10_000);
  expect(await held('ether')).toBe(toWei('1.5'));
});

test('who keeps little Ether gets the rest back, and a failed deposit leaves the amount', async () => {
  const setEther = (ether: string) =>
    dispatch(updateBalancesSuccess(0, ETHEREUM, { ether: { total: toWei(ether) } }));
  const before = new BigNumber((await held('ether'))!);
  // Changes only what the store believes. The account on the chain keeps its Ether and can still
  // pay for the transaction.
  setEther('0.018');
  enter(withdrawal, 0.5);
  dispatch(withdraw(me, tradingWallet, new BigNumber(0.5), etherAsset));
  await isAsked(withdrawal);
  confirm(withdrawal);
  await vi.waitFor(
    async () => expect(await held('ether')).toBe(before.minus(toWei('0.5')).toFixed()),
    10_000,
  );

  // Not even twice the estimate.
  setEther('0.0001');
  // An amount of zero needs nothing but the fee, so it is the fee alone that cannot be paid.
  await expect(startDeposit(0, etherAsset)).rejects.toEqual({ message: 'INSUFFICIENT_FUNDS' });
  setEther('10');
  for (const [message, path, code] of [
    ['Refused', '/api/v1/transaction/raw', 'GENERIC_ERROR'],
    ['All requests failed. No servers available', '/api/v1/account', 'CONNECTION_ERROR'],
  ]) {
    const outcome = startDeposit(1, etherAsset);
    await isAsked(deposit);
    // The fault comes after the summary has opened, so the preparation succeeds and only the
    // sending fails.
    await order('POST', '/faults', { kind: 'fail', status: 400, body: { message }, path });
    confirm(deposit);
    await expect(outcome).rejects.toEqual({ message: code });
    await order('DELETE', '/faults');
    // The failure closes the summary but leaves the amount in the form, ready for another attempt.
    expect(read(deposit.selectors.summary)).toBeUndefined();
    expect(read(deposit.selectors.amountFieldValue)).toEqual(new BigNumber(1));
  }
});
