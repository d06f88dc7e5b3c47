/*
 * Runs the assets workflow in a store against a sandbox, which `order` tells to delay, fail or
 * fund. Most tests share one store and build on what it has gathered, so their order counts. They
 * dispatch requests, wait for the answers and read the outcome through the selectors, and some
 * also count the calls that went out.
 */
import { order } from '../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { createEthTokenAsset, ETHEREUM } from '~/lib/asset';
import { ethereumAdapter } from '~/wallet/ethereumAdapter';
import { startStore } from '../forTests';
import { updateLoans } from '../loans/actions';
import { addBalances, updateBalancesSuccess } from '../personalBalances/actions';
import { pauseWallet, walletReplaced } from '../wallets/actions';
import { getAddress } from '../wallets/selectors';
import {
  getAssetsRequest,
  getAssetsSuccess,
  getLoansRequest,
  getRatesRequest,
  getRatesSuccess,
  updateCurrency,
} from './actions';
import { getAssetById, getLoanAssetsPresence, getLoans, getRates } from './selectors';
import assets from './workflow';

const { dispatch, read, open, types } = startStore(assets);
const DAI = '0xe7f1725e7734ce288f8367e1bb143e90bb3f0512';
const C_DAI = '0x5fc8d32690cc91d4c39d9d3abcbd16989f875707';
const idOf = (address: string) => `ethereum__${address}`;

beforeAll(async () => {
  await open();
  // A paused wallet brings no requests of its own, as the last test shows, so the tests before it
  // count only what they dispatch.
  dispatch(pauseWallet());
});
// Faults live in the sandbox, not in the store; one left by a failed test would spoil the next.
afterEach(() => order('DELETE', '/faults'));

test('a large wallet gets all its records, however often they are asked for meanwhile', async () => {
  // Padding with 'a' gives 20 different addresses of 40 digits that no service can name.
  const strangers = Array.from({ length: 20 }, (_, index) => `0x${String(index).padStart(40, 'a')}`);
  const lookUp = vi.spyOn(ethereumAdapter, 'getAsset');
  dispatch(addBalances(0, ETHEREUM, [...strangers, DAI]));
  const answers = Array.from({ length: 5 }, async (_, index) => {
    await new Promise((resolve) => setTimeout(resolve, index * 5));
    return dispatch(getAssetsRequest());
  });
  await Promise.all(answers);
  const asked = lookUp.mock.calls.map(([address]) => address);
  // As many calls as distinct addresses means that none was looked up twice: a newer request picks
  // up the promises that an earlier one has started.
  expect(asked).toHaveLength(new Set(asked).size);
  expect(asked).toEqual(expect.arrayContaining([...strangers, DAI]));
  expect(asked).not.toContain('ether');
  expect(read(getAssetById(idOf(DAI)))).toMatchObject({ symbol: 'DAI', verified: '0x01' });
  // A look-up that finds nothing stores nothing, so the selector gives its empty record.
  expect(read(getAssetById(idOf(strangers[0]!)))).toEqual({});

  lookUp.mockClear();
  // The first answer has ended the full scan. DAI is now in the catalogue and is skipped, while
  // the strangers are still missing and are asked for again.
  await dispatch(getAssetsRequest());
  expect(lookUp.mock.calls.map(([address]) => address)).toEqual(strangers);
});

test('a price service that is slower than the requests still gets to answer', async () => {
  await order('POST', '/faults', { kind: 'delay', milliseconds: 60, path: '/rates' });
  const requests = vi.spyOn(globalThis, 'fetch');
  const answers = Array.from({ length: 5 }, async (_, index) => {
    await new Promise((resolve) => setTimeout(resolve, index * 10));
    return dispatch(getRatesRequest());
  });
  await Promise.all(answers);
  // The requests start at about 0, 10, 20, 30 and 40 ms, all within the delay of 60. Symbols and
  // currency are the same, so they share one running call.
  expect(requests).toHaveBeenCalledTimes(1);
});

test('no rate outlives its currency', async () => {
  // In a store of its own the next answer is the first one in its currency, which the shared store
  // has already had.
  const { dispatch, read } = startStore(assets);
  const [dai, twin] = [DAI, '0xd'].map((address) =>
    createEthTokenAsset({ address, decimals: 18, cryptoCompareSymbol: 'DAI' }),
  );
  // Nothing in the catalogue has the id 0xgone, so no answer can renew its rate.
  const left = { [idOf(DAI)]: '0.9', [idOf('0xgone')]: '7' };
  dispatch(getAssetsSuccess({ [dai!.id]: dai!, [twin!.id]: twin! }));
  dispatch(getRatesSuccess(left));
  await dispatch(getRatesRequest());
  const rates = read(getRates);
  const rateOf = (id: string) => Number(read(getRates)[id]);
  // The first answer blanks each old rate that it does not renew, and the reducer drops the
  // blanks: 0xgone reads as NaN. DAI and its twin share a symbol and so get the same price.
  expect([twin!.id, dai!.id, idOf('0xgone')].map(rateOf)).toEqual([1, 1, Number.NaN]);
  expect(rates[idOf(`0x${'0'.repeat(40)}`)]).toBe(rates.ethereum__ether);
  expect(rates[idOf('0x5228a22e72ccc52d415ecfd199f99d0665e7733b')]).toBe(rates.bitcoin__bitcoin);

  // Later on a rate that the service leaves out for once stays.
  dispatch(getRatesSuccess(left));
  // This is the second answer in the same currency, so it is merged without blanks: 0.9 becomes 1,
  // and the 7 stays.
  await dispatch(getRatesRequest());
  expect([idOf(DAI), idOf('0xgone')].map(rateOf)).toEqual([1, 7]);

  await order('POST', '/faults', { kind: 'fail', status: 500, path: '/rates' });
  dispatch(updateCurrency('JPY'));
  await expect(dispatch(getRatesRequest())).rejects.toThrow();
  // The old rates went before the request did, so its failure leaves no dollar price under the new
  // currency.
  expect(read(getRates)).toEqual({});
  await order('DELETE', '/faults');
  await dispatch(getRatesRequest());
  expect(rateOf(idOf(DAI))).toBe(151.3);
});

test('positions come from the services whose tokens the wallet holds, all or none', async () => {
  const address = read(getAddress(ETHEREUM));
  for (const token of ['cDAI', 'CHAI'])
    await order('POST', '/fund', { chain: ETHEREUM, address, amount: '100', token });
  // The id is given in capitals, yet it must match the balance below, whose address is in lower
  // case.
  dispatch(updateLoans({ compound: { assets: [idOf(C_DAI).toUpperCase()] }, fulcrum: {} }));
  dispatch(addBalances(0, ETHEREUM, [C_DAI]));
  const none = { isCompoundPresent: false, isFulcrumPresent: false, isChaiPresent: false };
  // The token is listed but has no amount yet, and a total of '0' does not count as held.
  expect(read(getLoanAssetsPresence)).toEqual(none);
  dispatch(updateBalancesSuccess(0, ETHEREUM, { [C_DAI]: { total: '10000000000' } }));
  expect(read(getLoanAssetsPresence)).toEqual({ ...none, isCompoundPresent: true });

  // The fault strikes once, so the same service can answer further down.
  await order('POST', '/faults', { kind: 'fail', status: 500, path: '/loans/api/v1/chai', times: 1 });
  const all = { isCompoundPresent: true, isFulcrumPresent: true, isChaiPresent: true };
  await expect(dispatch(getLoansRequest(all))).rejects.toMatchObject({ status: 500 });
  // Two of the three services were free to answer, but their positions are not stored without the
  // third.
  expect(read(getLoans)).toEqual({});
  // Two screens may ask for different services at once.
  await Promise.all([
    dispatch(getLoansRequest(read(getLoanAssetsPresence))),
    dispatch(getLoansRequest({ ...none, isChaiPresent: true })),
  ]);
  // The reducer merges each answer into the loans it has, so cDAI from one request and CHAI from
  // the other stand side by side.
  const loans = read(getLoans);
  expect(loans[idOf(C_DAI)]).toMatchObject({
    isCompound: true,
    assetAddress: C_DAI,
    underlyingAssetAddress: DAI,
    supplyBalance: '2.04',
  });
  expect(
    Object.values(loans)
      .map(({ assetTicker }) => assetTicker)
      .sort(),
  ).toEqual(['CHAI', 'cDAI']);
  dispatch(walletReplaced());
  expect(read(getLoans)).toEqual({});
});

test('while the wallet is in use, balances and time bring new requests', async () => {
  // Only these two timers are faked, so the test can move the clock by whole minutes without
  // waiting.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const requests = () => types().filter((type) => type === 'ASSETS/GET_RATES/REQUEST').length;
  const before = requests();
  const asked = () => requests() - before;
  // The success action is dispatched by hand, so no real unlocking is needed. The counts are taken
  // relative to `before`, since earlier tests have left requests in the list.
  dispatch({ type: 'WALLETS/RESUME_WALLET/SUCCESS' });
  expect(asked()).toBe(1);
  dispatch(updateBalancesSuccess(0, ETHEREUM, {}));
  expect(asked()).toBe(2);
  // One minute after the last request the timer brings the third.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(asked()).toBe(3);
  dispatch(pauseWallet());
  // Two minutes would be time for two more requests, and new balances for another; the pause holds
  // back all of them.
  await vi.advanceTimersByTimeAsync(120_000);
  dispatch(updateBalancesSuccess(0, ETHEREUM, {}));
  expect(asked()).toBe(3);
  vi.useRealTimers();
});
