/*
 * Runs the card workflow in a real store against the sandbox, which plays the chain and the card
 * service and can be ordered to fund, mine or fail. The tests follow a transaction to its outcome,
 * refuse a level that is not offered, and keep a burn with a lost answer from being spent twice.
 * Each test starts its own store, while the faults stay in the sandbox until they are used up or
 * deleted.
 */
import { order } from '../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { afterEach, expect, test, vi } from 'vitest';
import { environment } from '~/environment';
import { BITCOIN, ETHEREUM } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { toWei } from '~/lib/ethereumUnits';
import { createTxParams } from '~/lib/txParams';
import { setClock } from '~/native/clock';
import { getAdapters } from '~/wallet/adapters';
import { encodeApprove } from '~/wallet/erc20';
import { CONNECTION_ERROR } from '~/wallet/errorCodes';
import { PASSWORD, startStore } from '../forTests';
import { showDialog } from '../notifications/actions';
import { getDialog } from '../notifications/selectors';
import { updateBalancesSuccess } from '../personalBalances/actions';
import { updateConfig } from '../remoteConfig/actions';
import { prepareSubmitStakingRequest, submitStakingRequest } from '../staking/actions';
import staking from '../staking/workflow';
import { newBlock, pauseWallet, walletReplaced } from '../wallets/actions';
import { getAddress } from '../wallets/selectors';
import { findUpgrade, getPreOrderCardInfo, startTransactionStatusUpdater } from './actions';
import { getInfo, getPreOrderCard } from './selectors';
import workflow from './workflow';

// Faults, timers and the clock outlive a single test, so what one leaves behind would disturb the
// next.
afterEach(async () => {
  vi.useRealTimers();
  setClock();
  vi.restoreAllMocks();
  await order('DELETE', '/faults');
});

const block = { id: 1, hash: '0x1', timestamp: 1 };

test('a level is reached by its transaction, and the user learns how that ended', async () => {
  const { dispatch, read, open } = startStore(workflow);
  await open();
  const from = read(getAddress(ETHEREUM))!;
  await order('POST', '/fund', { chain: ETHEREUM, address: from, amount: '1' });
  await order('POST', '/fund', { chain: ETHEREUM, address: from, amount: '1000', token: 'QIR' });
  // The nonce is given by hand, so the calls must count up from 0 without a gap. At most 300,000
  // gas at 4e10 wei comes to 0.012 ether each, well within the 1 ether funded.
  const send = (nonce: number, to: string, data: string) => {
    const gasPrice = new BigNumber('4e10');
    const transaction = createTxParams({ from, to, data, nonce, gas: 300_000, gasPrice, value: '0' });
    return getAdapters(ETHEREUM).sendTransaction(transaction, PASSWORD);
  };
  const title = () => read(getDialog).title;
  const waiting = { title: 'Wait', closeable: false };
  // The waiting dialog comes first, so that a changed title proves that the watcher has replaced
  // it.
  const watch = (hash: string) => {
    dispatch(showDialog(waiting));
    dispatch(startTransactionStatusUpdater({ hash, activationType: 'stake' }));
  };

  await vi.waitFor(() => expect(read(getInfo).manageCard).toBeDefined());
  const { data: card } = await dispatch(getPreOrderCardInfo());
  const { tx } = card.upgradeOptions![0]!;
  // Nobody has let the contract take the tokens.
  const reverted = await send(0, tx.to, tx.data);
  watch(reverted.hash);
  // Leaves time for the first lookup. The transaction is not mined and has no result, so the
  // watcher waits for a block and the dialog stays.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(title()).toBe('Wait');
  await order('POST', '/mine');
  // Mining alone tells the store nothing; this action makes the watcher look again. A Bitcoin
  // block will do for an Ethereum transaction, since any NEW_BLOCK counts.
  dispatch(newBlock(BITCOIN, block, block));
  await vi.waitFor(() => expect(read(getDialog)).toMatchObject({ variant: 'danger', closeable: true }));

  // 1e21 of the smallest units are 1000 QIR at 18 decimals, the amount that the stake takes below.
  await send(1, environment.qirTokenAddress, encodeApprove(tx.to, new BigNumber('1e21')));
  const { hash } = await send(2, tx.to, tx.data);
  await order('POST', '/mine');
  // Already mined, so the first lookup finds the result and no block has to be announced.
  watch(hash);
  await vi.waitFor(() => expect(title()).toBe('Success'));
  expect(read(getPreOrderCard)).toMatchObject({ currentLevel: 'basic', currentStakedAmount: '1000' });

  // One lost answer says nothing, a service that stays away does.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  const failed = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Returns once the first lookup has failed, which is when the pause of 10 seconds begins.
  // Without a number of times the fault lasts until it is deleted.
  const watchInVain = async (times?: number) => {
    await order('POST', '/faults', { kind: 'fail', status: 500, path: '/transactions', times });
    failed.mockClear();
    watch(hash);
    await vi.waitFor(() => expect(failed).toHaveBeenCalled());
    expect(title()).toBe('Wait');
  };
  // Only the first lookup fails; the second, 10 seconds later, finds the successful result.
  await watchInVain(1);
  await vi.advanceTimersByTimeAsync(10_000);
  await vi.waitFor(() => expect(title()).toBe('Success'));
  await watchInVain();
  // The lookups now go on failing, but the patience is 60 seconds: after 50 the dialog still
  // waits, and the next 10 end it as a failure.
  await vi.advanceTimersByTimeAsync(50_000);
  expect(title()).toBe('Wait');
  await vi.advanceTimersByTimeAsync(10_000);
  await vi.waitFor(() => expect(title()).toBe('An error occurred'));

  dispatch(walletReplaced());
  expect(read(getPreOrderCard)).toEqual({});
  expect(read(getInfo).manageCard).toBeDefined();
  dispatch(pauseWallet());
});

test('nothing is spent for a level that is not offered', async () => {
  const { dispatch, open } = startStore(workflow);
  await open();
  const card = { currentLevel: 'none', currentStakedAmount: 0, currentBurnedAmount: 0 };
  const vip = { nextLevel: 'vip', requiredStakeAmount: 0, requiredBurnAmount: 250 };
  // No option at all, one without a transaction, and one whose transaction has no address. The
  // last two break the rule for options and are sifted out, so findUpgrade finds no vip in any of
  // the three.
  for (const upgradeOptions of [[], [vip], [{ ...vip, tx: { to: '', data: '0x1' } }]]) {
    const body = { ...card, upgradeOptions };
    // With status 200 the fault serves the given body as if the card service had answered.
    await order('POST', '/faults', { kind: 'fail', status: 200, path: '/cards', body });
    await expect(dispatch(findUpgrade('vip'))).rejects.toThrow('vip');
    await order('DELETE', '/faults');
  }
  dispatch(pauseWallet());
});

test('a burn whose answer is lost is not asked for again before it has ended', async () => {
  const { dispatch, read, open } = startStore(workflow, staking);
  await open();
  dispatch(updateConfig({ assets: { data: {} } }));
  const owner = read(getAddress(ETHEREUM))!;
  await order('POST', '/fund', { chain: ETHEREUM, address: owner, amount: '1' });
  await order('POST', '/fund', { chain: ETHEREUM, address: owner, amount: '1000', token: 'QIR' });
  dispatch(updateBalancesSuccess(0, ETHEREUM, { ether: { total: toWei('1') } }));
  const found = await dispatch(findUpgrade('vip'));
  // Nothing has been noted for this wallet yet, so the answer must be the next level and not an
  // upgrade under way.
  const { to, data } = 'next' in found ? found.next.tx : expect.unreachable();
  const { txSeries } = await dispatch(prepareSubmitStakingRequest(toWei('250'), to, data));

  // Both gateways take the approval.
  const path = '/api/v1/transaction/raw';
  // A delay of zero changes nothing but uses up the two posts of the approval, so that the lost
  // answer falls on the burn.
  await order('POST', '/faults', { kind: 'delay', milliseconds: 0, times: 2, path });
  await order('POST', '/faults', { kind: 'lostAnswer', path });
  await order('POST', '/faults', { kind: 'fail', status: 500, path: '/api/v4/account' });
  const burn = dispatch(submitStakingRequest(txSeries, PASSWORD, 'burn'));
  await expect(burn).rejects.toThrow(CONNECTION_ERROR);
  // The burn was noted before it left. While the account cannot be read again, nobody can tell
  // whether it arrived, so findUpgrade fails instead of offering the level a second time.
  await expect(dispatch(findUpgrade('vip'))).rejects.toThrow(CONNECTION_ERROR);
  await order('DELETE', '/faults');
  // With the faults gone the network is found to have the burn, still without a result, and its
  // hash is given back in place of a new offer.
  expect(await dispatch(findUpgrade('vip'))).toEqual({
    underWay: { hash: expect.stringMatching(/^0x/), activationType: 'burn' },
  });
  await order('POST', '/mine');
  // Once mined, the burn has ended and no longer counts as under way. The card is fetched anew,
  // and its options no longer hold the level that was just reached.
  await expect(dispatch(findUpgrade('vip'))).rejects.toThrow('not offered');
  dispatch(pauseWallet());
});
