import { order } from '../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { afterEach, expect, test, vi } from 'vitest';
import { environment } from '~/environment';
import { BITCOIN, ETHEREUM } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { createTxParams } from '~/lib/txParams';
import { setClock } from '~/native/clock';
import { getAdapters } from '~/wallet/adapters';
import { encodeApprove } from '~/wallet/erc20';
import { PASSWORD, startStore } from '../forTests';
import { showDialog } from '../notifications/actions';
import { getDialog } from '../notifications/selectors';
import { prepareSubmitStakingRequest, submitStakingRequest } from '../staking/actions';
import staking from '../staking/workflow';
import { newBlock, pauseWallet, walletReplaced } from '../wallets/actions';
import { getAddress } from '../wallets/selectors';
import { findUpgrade, getPreOrderCardInfo, startTransactionStatusUpdater } from './actions';
import { getInfo, getPreOrderCard } from './selectors';
import workflow from './workflow';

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
  const send = (nonce: number, to: string, data: string) => {
    const gasPrice = new BigNumber('4e10');
    const transaction = createTxParams({ from, to, data, nonce, gas: 300_000, gasPrice, value: '0' });
    return getAdapters(ETHEREUM).sendTransaction(transaction, PASSWORD);
  };
  const title = () => read(getDialog).title;
  const waiting = { title: 'Wait', closeable: false };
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
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(title()).toBe('Wait');
  await order('POST', '/mine');
  dispatch(newBlock(BITCOIN, block, block));
  await vi.waitFor(() => expect(read(getDialog)).toMatchObject({ variant: 'danger', closeable: true }));

  await send(1, environment.qirTokenAddress, encodeApprove(tx.to, new BigNumber('1e21')));
  const { hash } = await send(2, tx.to, tx.data);
  await order('POST', '/mine');
  watch(hash);
  await vi.waitFor(() => expect(title()).toBe('Success'));
  expect(read(getPreOrderCard)).toMatchObject({ currentLevel: 'basic', currentStakedAmount: '1000' });

  // One lost answer says nothing, a service that stays away does.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  const failed = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const watchInVain = async (times?: number) => {
    await order('POST', '/faults', { kind: 'fail', status: 500, path: '/transactions', times });
    failed.mockClear();
    watch(hash);
    await vi.waitFor(() => expect(failed).toHaveBeenCalled());
    expect(title()).toBe('Wait');
  };
  await watchInVain(1);
  await vi.advanceTimersByTimeAsync(10_000);
  await vi.waitFor(() => expect(title()).toBe('Success'));
  await watchInVain();
  await vi.advanceTimersByTimeAsync(50_000);
  expect(title()).toBe('Wait');
  await vi.advanceTimersByTimeAsync(10_000);
  await vi.waitFor(() => expect(title()).toBe('An error occurred'));

  dispatch(walletReplaced());
  expect(read(getPreOrderCard)).toEqual({});
  expect(read(getInfo).manageCard).toBeDefined();
  dispatch(pauseWallet());
});

test('nothing is spent for a level before the last transaction has ended, nor for one that is not offered', async () => {
  const { dispatch, open } = startStore(workflow);
  await open();
  const answerWith = (path: string, body: object) =>
    order('POST', '/faults', { kind: 'fail', status: 200, path, body });
  const card = { currentLevel: 'none', currentStakedAmount: 0, currentBurnedAmount: 0 };
  const vip = { nextLevel: 'vip', requiredStakeAmount: 0, requiredBurnAmount: 250 };
  const next = { activationType: 'burn', requiredAmount: '250' };
  expect(await dispatch(findUpgrade('vip'))).toMatchObject({ next });

  const sent = { hash: `0x${'1'.repeat(64)}`, activationType: 'burn', sentAt: 1_800_000_000 } as const;
  setClock(() => 1000 * (sent.sentAt + 86_399));
  dispatch(startTransactionStatusUpdater(sent));
  expect(await dispatch(findUpgrade('black'))).toEqual({ underWay: sent });
  await order('POST', '/faults', { kind: 'fail', status: 500, path: '/transactions' });
  await expect(dispatch(findUpgrade('vip'))).rejects.toMatchObject({ status: 500 });
  await order('DELETE', '/faults');
  await answerWith('/transactions', { receipt: { result: { status: '0x1' } } });
  expect(await dispatch(findUpgrade('vip'))).toMatchObject({ next });
  await order('DELETE', '/faults');
  setClock(() => 1000 * (sent.sentAt + 86_400));
  expect(await dispatch(findUpgrade('vip'))).toMatchObject({ next });

  for (const upgradeOptions of [[], [vip], [{ ...vip, tx: { to: '', data: '0x1' } }]]) {
    await answerWith('/cards', { ...card, upgradeOptions });
    await expect(dispatch(findUpgrade('vip'))).rejects.toThrow('vip');
    await order('DELETE', '/faults');
  }
  dispatch(pauseWallet());
});

test.each([
  ['what the network has refused is not on its way', { message: 'insufficient funds' }, 'next'],
  ['a burn whose answer is lost may be, and is not asked for again', undefined, 'underWay'],
])('%s', async (_, body, expected) => {
  const { dispatch, read, open } = startStore(workflow, staking);
  await open();
  await order('POST', '/fund', { chain: ETHEREUM, address: read(getAddress(ETHEREUM))!, amount: '1' });
  const found = await dispatch(findUpgrade('vip'));
  const { to, data } = 'next' in found ? found.next.tx : expect.unreachable();
  const { txSeries } = await dispatch(prepareSubmitStakingRequest('250', to, data));
  const path = '/api/v1/transaction/raw';
  await order('POST', '/faults', { kind: 'delay', milliseconds: 0, times: 1, path });
  await order('POST', '/faults', { kind: 'fail', status: 500, body, path });
  await expect(dispatch(submitStakingRequest(txSeries, PASSWORD, 'burn'))).rejects.toMatchObject({
    status: 500,
  });
  await order('DELETE', '/faults');
  expect(Object.keys(await dispatch(findUpgrade('vip')))).toEqual([expected]);
  dispatch(pauseWallet());
});
