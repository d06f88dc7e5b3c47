/*
 * Runs the balances workflow in a started store against the sandbox, which is ordered to fund
 * addresses and to fail requests. The tests share that store and build on one another: the second
 * relies on the tokens that the first has added, and the last expects them to be gone.
 */
import { order } from '../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { beforeAll, expect, test, vi } from 'vitest';
import { BITCOIN, ETHEREUM } from '~/lib/asset';
import { toWei } from '~/lib/ethereumUnits';
import { ethereumAdapter } from '~/wallet/ethereumAdapter';
import { startStore } from '../forTests';
import { pauseWallet, walletReplaced } from '../wallets/actions';
import { getAddress } from '../wallets/selectors';
import { addBalances, toggleBalance, updateBalancesRequest, updateBalancesSuccess } from './actions';
import { INITIAL_STATE } from './reducer';
import { getBalances, getBalanceValue } from './selectors';
import personalBalances from './workflow';

const { dispatch, read, open, getState } = startStore(personalBalances);
/**
 * The dispatch of a request gives a promise that settles with its answer, so a test can wait for
 * the refresh or leave it running.
 */
const refresh = () => dispatch(updateBalancesRequest(0, ETHEREUM));
const DAI = '0xe7f1725e7734ce288f8367e1bb143e90bb3f0512';
const USDC = '0x9fe46736679d2d9a65f0992f2272de9f3c7fa6e0';

beforeAll(async () => {
  await open();
  // From here on only the tests ask.
  dispatch(pauseWallet());
});

test('every balance of a chain is asked for, and one that nobody can tell stays', async () => {
  const address = read(getAddress(ETHEREUM));
  await order('POST', '/fund', { chain: ETHEREUM, address, amount: '2' });
  await order('POST', '/fund', { chain: ETHEREUM, address, amount: '3', token: 'DAI' });
  dispatch(addBalances(0, ETHEREUM, [DAI, USDC]));
  // A hidden token is refreshed too: DAI still gets its 3.
  dispatch(toggleBalance(0, ETHEREUM, DAI, false));
  // Nobody has funded USDC, so the refresh has to turn this 7 into 0. It shows that a balance of
  // zero is stored and not taken for a missing answer.
  dispatch(updateBalancesSuccess(0, ETHEREUM, { [USDC]: { total: '7' } }));
  const totals = () => ['ether', DAI, USDC].map((asset) => read(getBalanceValue(ETHEREUM, asset)));
  await refresh();
  expect(totals()).toEqual([toWei('2'), toWei('3'), '0']);

  await order('POST', '/fund', { chain: ETHEREUM, address, amount: '1' });
  // Only the look-up of DAI fails: it keeps its 3, while ether goes from 2 to 3.
  await order('POST', '/faults', { kind: 'fail', status: 500, path: `/api/v1/token/${DAI}` });
  await refresh();
  expect(totals()).toEqual([toWei('3'), toWei('3'), '0']);
  expect(read(getBalances)).toHaveLength(6);
});

test('a gateway that falls silent holds up no other chain', async () => {
  // These look-ups never end. Two refreshes ask for ether, DAI and USDC twice, which fills the six
  // places of the Ethereum queue; Bitcoin has a queue of its own.
  vi.spyOn(ethereumAdapter, 'getAssetBalance').mockReturnValue(new Promise(() => {}));
  refresh();
  refresh();
  await expect(dispatch(updateBalancesRequest(0, BITCOIN))).resolves.toMatchObject({
    balances: { bitcoin: { total: '0' } },
  });
});

test('what is found out for one wallet does not reach the next one', async () => {
  // Not awaited, so that the wallet is replaced while the look-ups are still under way.
  const refreshed = refresh();
  dispatch(walletReplaced());
  await expect(refreshed).rejects.toThrow('Another wallet');
  expect(getState().personalBalances).toEqual(INITIAL_STATE);
});
