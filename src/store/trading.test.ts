/*
 * Runs the trading workflows in one store against the sandbox, which plays the chain, the exchange
 * and the published settings. The setup funds a wallet, activates its trading wallet and moves 2
 * Ether into it, and the tests build on that in their order. Faults ordered from the sandbox make
 * services fail, fall silent or lose their answers. What the store says is compared with what the
 * exchange or the chain really holds.
 */
import { drop, order } from '../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { type Address, getAddress as inMixedCase } from 'viem';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { ETHEREUM, etherAsset, qirTokenAsset } from '~/lib/asset';
import { toWei } from '~/lib/ethereumUnits';
import type { TxParams } from '~/lib/txParams';
import { setClock } from '~/native/clock';
import { getAdapters } from '~/wallet/adapters';
import { INSUFFICIENT_FUNDS, WRONG_PASSWORD } from '~/wallet/errorCodes';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import {
  createAddEthFunds,
  createUpdateExchangeTransaction,
  createUpdateLogicTransaction,
  txBuilderFactory,
} from '~/wallet/tradingWalletCalls';
import { appReady } from './core/actions';
import {
  cancelOrderRequest,
  createOrderRequest,
  fetchBundlesRequest,
  getOrderListRequest,
  getPairsRequest,
  isPairOwnerRequest,
  quickQirPurchaseRequest,
} from './exchange/actions';
import { getOrdersByPair, getPairs } from './exchange/selectors';
import exchange from './exchange/workflow';
import { PASSWORD, startStore } from './forTests';
import { getDialog, isDialogShowing } from './notifications/selectors';
import { prepareTransaction } from './payments/actions';
import { SEND_TRANSACTION_SUCCESS, sendTransaction } from './payments/etherActions';
import payments from './payments/workflow';
import { updateBalancesSuccess } from './personalBalances/actions';
import { updateTransactions } from './readings/actions';
import readings from './readings/workflow';
import { getExchangeAddress } from './remoteConfig/selectors';
import remoteConfig from './remoteConfig/workflow';
import { updateBalancesRequest } from './tradingBalances/actions';
import { getAvailableBalanceValue, getBalances } from './tradingBalances/selectors';
import tradingBalances from './tradingBalances/workflow';
import { type ContractKey, updateTradingWalletRequest } from './tradingWallets/actions';
import {
  activationStatus,
  latestTradingWalletVersion,
  tradingWalletAddress,
  tradingWalletMustBeUpdated,
  tradingWalletUpdatePending,
} from './tradingWallets/selectors';
import { exchangeUpdateFactory } from './tradingWallets/updateDialogs';
import tradingWallets from './tradingWallets/workflow';
import { pauseWallet, walletReplaced } from './wallets/actions';

const DAI = '0xe7f1725e7734ce288f8367e1bb143e90bb3f0512';

const store = startStore(remoteConfig, readings, payments, exchange, tradingBalances, tradingWallets);
const { dispatch, read } = store;
let me: string;

// What fails here is told, and at the end that the sandbox has gone.
vi.spyOn(console, 'error').mockReturnValue();
vi.spyOn(console, 'warn').mockReturnValue();

/**
 * Announces the app as ready once more, so that the workflows that wait for this read their data
 * again.
 */
const restart = () => dispatch(appReady({ current: '2.9.1', previous: '2.9.1' }));
/**
 * Puts what was sent into a block and waits until the store has read the transactions, so that the
 * next line sees the outcome.
 */
const mine = async () => {
  await order('POST', '/mine', { chain: ETHEREUM });
  await dispatch(updateTransactions(ETHEREUM));
};

async function prepare({ to, value, data }: TxParams) {
  const request = prepareTransaction(etherAsset, to, String(value), undefined, data);
  return ((await dispatch(request)).transaction as PreparedTransaction).txParams;
}

/** Has a call taken into a block. */
async function send(txParams: TxParams, intent?: string): Promise<void> {
  // The store's record of actions tells when a payment has left. The count is taken before the
  // dispatch, since earlier payments are in the record too.
  const countSent = () => store.types().filter((type) => type === SEND_TRANSACTION_SUCCESS).length;
  const sent = countSent();
  dispatch(sendTransaction(txParams, PASSWORD, intent));
  await vi.waitFor(() => expect(countSent()).toBe(sent + 1), { timeout: 10_000 });
  await mine();
}

beforeAll(async () => {
  await store.open();
  me = getAdapters(ETHEREUM).getAddress();
  await order('POST', '/fund', { chain: ETHEREUM, address: me, amount: '20' });
  // No workflow for the personal balances is started here, so the store is told by hand what the
  // chain has just been given.
  dispatch(updateBalancesSuccess(0, ETHEREUM, { ether: { total: toWei('20') } }));
  dispatch(pauseWallet());
  restart();
  await vi.waitFor(() => expect(read(getExchangeAddress)).toBeDefined(), { timeout: 10_000 });

  const activation = await prepare(txBuilderFactory(read(getExchangeAddress)!).createNewWallet(me));
  // The exchange knows no such function.
  await send({ ...activation, data: '0xdeadbeef' }, 'trading-wallet-activation');
  // An activation that was reverted leaves no status behind, and another one can follow.
  await vi.waitFor(() => expect(read(activationStatus)).toBeUndefined());
  // The reverted call has used up its nonce although it achieved nothing, so the second attempt
  // takes the next one.
  await send({ ...activation, nonce: activation.nonce! + 1 }, 'trading-wallet-activation');
  await vi.waitFor(() => expect(read(activationStatus)).toBe('confirmed'));
  // The first test counts on exactly these 2 Ether.
  await send(await prepare(createAddEthFunds(me, read(tradingWalletAddress)!, toWei('2') as never)));
}, 60_000);
// A fault or a faked timer that stayed would reach into the next test.
afterEach(async () => {
  vi.useRealTimers();
  setClock();
  await order('DELETE', '/faults');
});

/**
 * Offers 0.32 Ether for 1000 DAI unless `terms` say otherwise. A term that is given as undefined
 * replaces the usual one as well, which the case without an address relies on.
 */
const buy = (terms: object = {}) =>
  dispatch(
    createOrderRequest({
      offerAddress: 'ether',
      offerValue: toWei('0.32'),
      wantAddress: DAI,
      wantValue: toWei('1000'),
      password: PASSWORD,
      ...terms,
    }),
  );
/**
 * Asks the exchange itself and not the store, which may not know of an order yet.
 */
const countOrders = async () => (await order<unknown[]>('GET', '/exchange/orders')).length;

test('a service that fails takes nothing away, and the next question brings what is new', async () => {
  await dispatch(getPairsRequest());
  await dispatch(updateBalancesRequest(0));
  const known = [read(getPairs), read(getBalances)] as const;
  expect(known[0]['QIR-ETH']).toMatchObject({ quote: { address: 'ether' }, defaultOrder: 0 });
  expect(known[1]).toContainEqual(expect.objectContaining({ address: 'ether', available: toWei('2') }));

  // This path covers the pairs and the balances alike, so both requests below fail.
  await order('POST', '/faults', { kind: 'fail', status: 500, path: '/api/trading-wallet' });
  await expect(dispatch(getPairsRequest())).rejects.toMatchObject({ status: 500 });
  await expect(dispatch(updateBalancesRequest(0))).rejects.toMatchObject({ status: 500 });
  expect([read(getPairs), read(getBalances)]).toEqual(known);

  await order('DELETE', '/faults');
  await buy();
  await dispatch(updateBalancesRequest(0));
  // Of the 2 Ether the order has bound 0.32, which leaves 1.68.
  expect(read(getAvailableBalanceValue('ether'))).toBe(toWei('1.68'));
});

test.each([
  ['a wrong password', { password: 'wrong' }, { message: WRONG_PASSWORD }],
  [
    'more than there is',
    { offerValue: toWei('3') },
    { data: { message: expect.stringContaining('so much') } },
  ],
  // It would offer Ether.
  ['nothing that has an address', { offerAddress: undefined }, { message: expect.any(String) }],
  ['a token for nothing', { wantValue: '0' }, { message: expect.any(String) }],
  ['a part of a base unit', { offerValue: '0.5' }, { message: expect.any(String) }],
])('an order with %s is not placed, and says why', async (_, terms, reason) => {
  const placed = await countOrders();
  await expect(buy(terms)).rejects.toMatchObject(reason);
  expect(await countOrders()).toBe(placed);
});

test('an order whose answer is lost is found in the list', async () => {
  const listed = read(getOrdersByPair(DAI, 'ether')).length;
  await order('POST', '/faults', { kind: 'lostAnswer', path: '/api/exchange-core' });
  // Only the timeouts are faked, so that the wait for the lost answer need not last in real time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const placed = await countOrders();
  // The expectation is attached before the request can fail, so the rejection is handled from the
  // start. A rejection with undefined stands for an outcome that is not known.
  const answer = expect(buy({ offerValue: toWei('0.1') })).rejects.toBeUndefined();
  // The order has to be with the exchange before the time is moved on, or the test would show
  // nothing about a lost answer.
  await vi.waitFor(async () => expect(await countOrders()).toBe(placed + 1), { timeout: 20_000 });
  vi.advanceTimersByTime(60_000);
  await answer;
  await vi.waitFor(() => expect(read(getOrdersByPair(DAI, 'ether')).length).toBeGreaterThan(listed));
  // There is still just one more than before: the order was not placed a second time.
  expect(await countOrders()).toBe(placed + 1);
});

test('an order that is answered without its id counts as one without an answer', async () => {
  // The status is 200, so the empty body alone makes this a failure.
  await order('POST', '/faults', { kind: 'fail', status: 200, body: {}, path: '/api/exchange-core' });
  await expect(buy()).rejects.toBeUndefined();
});

test('a cancellation has failed only when the order still stands', async () => {
  const isListed = (id: string) => read(getOrdersByPair(DAI, 'ether')).some((listed) => listed.id === id);
  const { id } = (await buy({ offerValue: toWei('0.1') })).order;
  const cancel = () => dispatch(cancelOrderRequest(id, PASSWORD, me));
  // The fault strikes once, so that the cancellation further down gets through.
  await order('POST', '/faults', { kind: 'fail', status: 500, path: '/api/exchange-core', times: 1 });
  await expect(cancel()).rejects.toBeUndefined();
  expect(isListed(id)).toBe(true);

  await cancel();
  // The exchange refuses the second one.
  expect([await cancel(), isListed(id)]).toEqual([{ orderId: id }, false]);
});

test('a cancellation without an answer has succeeded as soon as the list tells so', async () => {
  const { id } = (await buy({ offerValue: toWei('0.1') })).order;
  await order('POST', '/faults', { kind: 'lostAnswer', path: '/api/exchange-core' });
  // This is not awaited yet, since its answer is lost. The list that is requested below settles
  // it.
  const cancelled = dispatch(cancelOrderRequest(id, PASSWORD, me));
  await vi.waitFor(async () => {
    const placed = await order<{ id: string; status: string }[]>('GET', '/exchange/orders');
    expect(placed.find((one) => one.id === id)?.status).toBe('cancelled');
  });
  // By now the exchange has the order as cancelled, so this list no longer shows it as standing,
  // and the request above can succeed.
  await dispatch(getOrderListRequest());
  expect(await cancelled).toEqual({ orderId: id });
});

test('only the owner of a pair may sell, and proves it with a signature', async () => {
  // Names this wallet as an owner of SUN-DAI alone, so SUN-ETH shows that the right does not
  // spread to other pairs.
  await order('PUT', '/settings/exchangeSpecialSells', { 'SUN-DAI': { owners: [me] } });
  const { pairs } = await dispatch(isPairOwnerRequest({ password: PASSWORD }));
  expect([pairs['SUN-DAI']?.sellEnabled, pairs['SUN-ETH']?.sellEnabled]).toEqual([true, false]);
  // The ordinary request carries no password and so no proof, and the pair is closed for selling
  // again.
  await dispatch(getPairsRequest());
  expect(read(getPairs)['SUN-DAI']?.sellEnabled).toBe(false);
});

test('a bundle is bought once, and with money that is there', async () => {
  const purchase = (ether: string, password = PASSWORD) =>
    dispatch(quickQirPurchaseRequest(toWei(ether), '1', password));
  // Without the bundles the store does not know yet which contract to pay.
  await expect(purchase('1')).rejects.toContain('contract address');
  await dispatch(fetchBundlesRequest());
  await expect(purchase('1', 'wrong')).rejects.toThrow(WRONG_PASSWORD);
  // The wallet began with 20 Ether and has paid out some since, so it cannot have as many.
  await expect(purchase('20')).rejects.toThrow(INSUFFICIENT_FUNDS);
  // Left unawaited, so that the second purchase meets the first while it is being sent.
  const first = purchase('1');
  await expect(purchase('1')).rejects.toThrow('still being sent');
  await first;
  await mine();
  await dispatch(updateBalancesRequest(0));
  expect(read(getAvailableBalanceValue(qirTokenAsset.address))).toBe(toWei('12000'));
});

test('an upgrade that was reverted can be made again, and one that the network drops arrives', async () => {
  const tradingWallet = read(tradingWalletAddress)!;
  // Whether an upgrade is needed, and whether one is under way.
  const isDue = (key: ContractKey) => [
    read(tradingWalletMustBeUpdated(key)),
    read(tradingWalletUpdatePending(key)),
  ];
  const upgrade = (key: ContractKey, txParams: TxParams) =>
    dispatch(updateTradingWalletRequest(key, txParams, PASSWORD));

  await order('POST', '/exchange/logic');
  restart();
  await vi.waitFor(() => expect(isDue('logic')).toEqual([true, false]));
  const version = read(latestTradingWalletVersion('logic'));
  // Prepared while the exchange still takes upgrades, so that the refusal meets the call only when
  // it is carried out.
  const toLogic = await prepare(createUpdateLogicTransaction(me, tradingWallet, version));
  await order('PUT', '/exchange/refuse-upgrades', true);
  await upgrade('logic', toLogic);
  expect(isDue('logic')).toEqual([true, true]);
  await mine();
  // The upgrade is still needed but no longer under way, which lets the user try again.
  expect(isDue('logic')).toEqual([true, false]);
  expect(read(getDialog)).toMatchObject({ variant: 'danger' });
  await order('PUT', '/exchange/refuse-upgrades', false);

  const { address } = await order<{ address: Address }>('POST', '/exchange/exchange');
  await order('PUT', '/settings/exchangeConfig', { address: inMixedCase(address), enabled: true });
  // Unlike the new logic, this needs no restart, as the changed settings reach the store by
  // themselves.
  await vi.waitFor(() => expect(isDue('exchange')).toEqual([true, false]));
  // The address is read from the store at the call, when it is that of the new exchange.
  const toExchange = () =>
    prepare(createUpdateExchangeTransaction(me, tradingWallet, read(getExchangeAddress)!));
  const { hash } = await upgrade('exchange', await toExchange());
  // Takes the transaction away from the network after its hash has been returned, so the next
  // block comes without it.
  await drop(hash);
  // The next reading misses it, and hands it to the network again.
  await mine();
  expect(isDue('exchange')).toEqual([true, true]);
  // Offers the upgrade while one is still pending. No dialog may be showing at the end.
  exchangeUpdateFactory(dispatch)(me, tradingWallet, address, true)();
  // One block may come too early for a transaction that has just been handed in again, so blocks
  // are mined until it is in one.
  await vi.waitFor(async () => {
    await mine();
    expect(isDue('exchange')).toEqual([false, false]);
  });
  expect(read(isDialogShowing)).toBe(false);
});

// Has to come last, since it takes the trading wallet away from the store that all the tests
// share.
test('another wallet inherits neither the trading wallet nor its orders', async () => {
  // A silent service keeps the request open, so that the wallet is replaced while it still waits.
  // An answer for the old wallet must not be counted for the new one.
  await order('POST', '/faults', { kind: 'silence', path: '/api/trading-wallet' });
  const late = dispatch(updateBalancesRequest(0));
  dispatch(walletReplaced());
  await expect(late).rejects.toThrow('Another wallet');
  expect([
    read(tradingWalletAddress),
    read(activationStatus),
    read(getBalances),
    read(getOrdersByPair(DAI, 'ether')),
  ]).toEqual([undefined, undefined, [], []]);
});
