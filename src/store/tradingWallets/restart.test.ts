/*
 * Ends the application in the middle of sending, once for an activation and once for an upgrade,
 * and checks that a new store finds both again on a sandbox chain. The helper keeps what was
 * stored while the note was still leaving, and starts the next store from it. It replaces the
 * shared `store`, so each step has to read that variable afresh. Both cases are in one test
 * because the upgrade needs the wallet that the activation makes.
 */
import { order } from '../../../sandbox/forTests';
import { sign, signatureKeys } from '../../../sandbox/signatures';

// The sandbox stands before the application is loaded.

import { beforeAll, expect, test, vi } from 'vitest';
import { ETHEREUM, etherAsset } from '~/lib/asset';
import { toWei } from '~/lib/ethereumUnits';
import type { TxParams } from '~/lib/txParams';
import { getAdapters } from '~/wallet/adapters';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import { createUpdateLogicTransaction, txBuilderFactory } from '~/wallet/tradingWalletCalls';
import { appReady, rehydrate } from '../core/actions';
import { PASSWORD, startStore } from '../forTests';
import { isDialogShowing } from '../notifications/selectors';
import { getNotes } from '../outbox/selectors';
import { prepareTransaction } from '../payments/actions';
import { sendTransaction } from '../payments/etherActions';
import payments from '../payments/workflow';
import { updateBalancesSuccess } from '../personalBalances/actions';
import { updateTransactions } from '../readings/actions';
import readings from '../readings/workflow';
import { updateConfig } from '../remoteConfig/actions';
import { initWallet, pauseWallet } from '../wallets/actions';
import { ACTIVATION_INTENT, updateTradingWalletRequest } from './actions';
import {
  activationStatus,
  latestTradingWalletVersion,
  tradingWalletAddress,
  tradingWalletMustBeUpdated,
  tradingWalletUpdatePending,
} from './selectors';
import { exchangeUpdateFactory } from './updateDialogs';
import tradingWallets from './workflow';

/**
 * A restart is a second store with the same workflows, which gets what the first one had stored.
 */
const start = () => startStore(readings, payments, tradingWallets);
let store = start();
let me: string;

// At the end the sandbox has gone.
vi.spyOn(console, 'error').mockReturnValue();

// The address gets its ether on the chain, and the state is told of the same amount by hand.
beforeAll(async () => {
  await store.open();
  me = getAdapters(ETHEREUM).getAddress();
  await order('POST', '/fund', { chain: ETHEREUM, address: me, amount: '1' });
  store.dispatch(updateBalancesSuccess(0, ETHEREUM, { ether: { total: toWei('1') } }));
  store.dispatch(pauseWallet());
}, 60_000);

/** Has a call sent, and ends the application before it hears of it. */
async function endWhileSending({ to, data }: TxParams, send: (txParams: TxParams) => unknown): Promise<void> {
  const { transaction } = await store.dispatch(prepareTransaction(etherAsset, to, '0', undefined, data));
  const path = '/api/v1/transaction/raw';
  // The delay holds the note at 'leaving' long enough for the check below to see it. Without it
  // the answer could come first.
  await order('POST', '/faults', { kind: 'delay', milliseconds: 200, path, times: 2 });
  const sending = send((transaction as PreparedTransaction).txParams);
  await vi.waitFor(() => expect(store.read(getNotes).at(-1)).toMatchObject({ standing: 'leaving' }));
  // Taken before the answer is awaited, so that the next store knows of the sending but not of how
  // it ended.
  const stored = store.getStored();
  await sending;

  // The stored state has to be in the new store before the wallet is opened on it. The
  // transactions are read last, so that the outcome is looked up for notes that are already there.
  store = start();
  store.dispatch(rehydrate(stored, '2.9.1'));
  await store.dispatch(initWallet());
  store.dispatch(pauseWallet());
  await store.dispatch(updateTransactions(ETHEREUM));
}

/**
 * The new block is not enough: the workflow settles activations and upgrades when a reading of the
 * transactions has succeeded.
 */
async function mine(): Promise<void> {
  await order('POST', '/mine', { chain: ETHEREUM });
  await store.dispatch(updateTransactions(ETHEREUM));
}

test('an activation and an upgrade are found again when the application ends right after they left', async () => {
  const { exchange } = await order<{ exchange: string }>('GET', `/exchange/contracts/${me}`);
  // Without the exchange's address the search for the trading wallet fails, and the activation
  // would never become confirmed.
  const exchangeConfig = sign({ data: { address: exchange } }, signatureKeys().exchange);
  store.dispatch(updateConfig({ exchangeConfig }));
  await endWhileSending(txBuilderFactory(exchange).createNewWallet(me), (txParams) =>
    store.dispatch(sendTransaction(txParams, PASSWORD, ACTIVATION_INTENT)),
  );
  expect(store.read(activationStatus)).toBe('pending');
  await mine();
  await vi.waitFor(() => expect(store.read(activationStatus)).toBe('confirmed'));

  await order('POST', '/exchange/logic');
  // Makes the workflow read the logic again. The upgrade is due once the newest address differs
  // from the one in use.
  store.dispatch(appReady({ current: '2.9.1', previous: '2.9.1' }));
  await vi.waitFor(() => expect(store.read(tradingWalletMustBeUpdated('logic'))).toBe(true));
  const version = store.read(latestTradingWalletVersion('logic'));
  const upgrade = createUpdateLogicTransaction(me, store.read(tradingWalletAddress)!, version);
  await endWhileSending(upgrade, (txParams) =>
    store.dispatch(updateTradingWalletRequest('logic', txParams, PASSWORD)),
  );
  // True needs both a stored hash and an address in use that is not yet the newest.
  expect(store.read(tradingWalletUpdatePending('logic'))).toBe(true);
  // What is said of the other contract stays.
  exchangeUpdateFactory(store.dispatch)(me, me, exchange, true)();
  await mine();
  await vi.waitFor(() => expect(store.read(tradingWalletMustBeUpdated('logic'))).toBe(false));
  // The open dialog speaks of the exchange. The end of the logic upgrade closes a dialog just when
  // its text is that of the logic, so this one must still be there.
  expect(store.read(isDialogShowing)).toBe(true);
});
