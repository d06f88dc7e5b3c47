/*
 * Follows an activation on a sandbox chain whose block is taken back. The state goes from
 * confirmed to pending with the same hash, and to confirmed again, after somebody else's
 * activation has received the first address. One store serves all steps, and each builds on the
 * one before. Blocks are announced to the store by hand, which makes the workflow ask the exchange
 * for the wallet.
 */
import { drop, NODE, order } from '../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { type Address, createWalletClient, http } from 'viem';
import { beforeAll, expect, test, vi } from 'vitest';
import { ETHEREUM, etherAsset } from '~/lib/asset';
import { toWei } from '~/lib/ethereumUnits';
import { getAdapters } from '~/wallet/adapters';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import { txBuilderFactory } from '~/wallet/tradingWalletCalls';
import { PASSWORD, startStore } from '../forTests';
import { prepareTransaction } from '../payments/actions';
import { sendTransaction } from '../payments/etherActions';
import payments from '../payments/workflow';
import { updateBalancesSuccess } from '../personalBalances/actions';
import readings from '../readings/workflow';
import { updateConfig } from '../remoteConfig/actions';
import { newBlock, pauseWallet } from '../wallets/actions';
import { ACTIVATION_INTENT } from './actions';
import { activationStatus, activationTransactionHash, tradingWalletAddress } from './selectors';
import tradingWallets from './workflow';

type Contracts = { readonly exchange: Address; readonly tradingWallet: Address };
const findContracts = (owner: string) => order<Contracts>('GET', `/exchange/contracts/${owner}`);

const { dispatch, read, open } = startStore(readings, payments, tradingWallets);
/**
 * The 'ab' twenty times gives 40 hex digits, the length of an address. It only has to own a
 * trading wallet and signs nothing.
 */
const somebody = `0x${'ab'.repeat(20)}`;
let me: string;

// At the end the sandbox has gone.
vi.spyOn(console, 'error').mockReturnValue();

beforeAll(async () => {
  await open();
  me = getAdapters(ETHEREUM).getAddress();
  await order('POST', '/fund', { chain: ETHEREUM, address: me, amount: '1' });
  dispatch(updateBalancesSuccess(0, ETHEREUM, { ether: { total: toWei('1') } }));
  dispatch(pauseWallet());
}, 60_000);

/**
 * The workflow reacts to this action by searching again, even with a known address, as long as an
 * activation is among the notes.
 */
async function tellOfBlock(): Promise<void> {
  const block = (await getAdapters(ETHEREUM).getLatestBlock())!;
  dispatch(newBlock(ETHEREUM, block, { ...block, id: 0 }));
}

async function mine(): Promise<void> {
  await order('POST', '/mine', { chain: ETHEREUM });
  await tellOfBlock();
}

test('an activation that the chain takes back is on its way again, and its address may become somebody else’s', async () => {
  const { exchange } = await findContracts(me);
  dispatch(updateConfig({ exchangeConfig: { data: { address: exchange } } } as never));
  const { createNewWallet } = txBuilderFactory(exchange);
  const activation = prepareTransaction(etherAsset, exchange, '0', undefined, createNewWallet(me).data);
  const { txParams } = (await dispatch(activation)).transaction as PreparedTransaction;
  // Not awaited: the pending status shows that it has left.
  dispatch(sendTransaction(txParams, PASSWORD, ACTIVATION_INTENT));
  await vi.waitFor(() => expect(read(activationStatus)).toBe('pending'));
  // Has to be read now, because the confirmation removes it from the state.
  const hash = read(activationTransactionHash)!;
  await mine();
  await vi.waitFor(() => expect(read(activationStatus)).toBe('confirmed'));
  const first = read(tradingWalletAddress);

  await order('POST', '/take-back', { chain: ETHEREUM, blocks: 1 });
  await tellOfBlock();
  // The exchange names no wallet any more, so the address is dropped. The hash comes back from the
  // note in the outbox, which is why it equals the earlier one.
  await vi.waitFor(() => expect(read(tradingWalletAddress)).toBeUndefined());
  expect([read(activationStatus), read(activationTransactionHash)]).toEqual(['pending', hash]);

  // Takes the user's own activation out of the way, so that somebody else's can come before it.
  // Otherwise it could be mined first and get its old address back.
  await drop(hash);
  const node = createWalletClient({ transport: http(NODE) });
  const [account] = await node.getAddresses();
  const data = createNewWallet(somebody).data as Address;
  // One of the node's own accounts pays and sends, while the data names the owner. With `chain:
  // null` viem does not compare the chain.
  await node.sendTransaction({ account: account!, chain: null, to: exchange, data });
  await mine();
  // The same address now belongs to another owner, so a wallet that kept it would send money to
  // the wrong place.
  expect((await findContracts(somebody)).tradingWallet).toBe(first);

  // The wallet has handed its own to the network again.
  await vi.waitFor(async () => {
    // Each attempt mines a block, since it is not known beforehand which one will hold the
    // activation that was sent again.
    await mine();
    expect(read(activationStatus)).toBe('confirmed');
  });
  // Compared with what the exchange says now, not with the first address, which has another owner.
  expect(read(tradingWalletAddress)).toBe((await findContracts(me)).tradingWallet);
});
