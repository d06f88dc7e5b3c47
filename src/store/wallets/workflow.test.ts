/*
 * Runs the wallet workflow in a started store with the real vault, and checks which keys an unlock
 * accepts, how nonces survive a poll and when polling stops. Each test opens a wallet, dispatches
 * the actions a user would cause and reads the outcome through the selectors or the list of
 * dispatched actions. The tests end with the monitors cancelled by a pause or a lock, so that no
 * poll runs on into the next one. The sandbox import has to stay first, because the modules after
 * it load the application.
 */
import '../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { afterEach, expect, test, vi } from 'vitest';
import { BITCOIN, BLOCKCHAINS, type Blockchain, ETHEREUM, LITECOIN } from '~/lib/asset';
import { toChecksumAddress } from '~/lib/ethereumAddress';
import type { PublicKey } from '~/wallet/adapter';
import { generatePublicKeys } from '~/wallet/adapters';
import { ethereumAdapter } from '~/wallet/ethereumAdapter';
import { vault } from '~/wallet/vault';
import { PASSWORD, startStore } from '../forTests';
import { toggleBalance } from '../personalBalances/actions';
import { getBalance } from '../personalBalances/selectors';
import { vaultBackupDone } from '../vault/actions';
import { isBackedUp } from '../vault/selectors';
import { initWallet, pauseWallet, resumeWallet, savePublicKeys, updateData } from './actions';
import {
  getAddress,
  getBlockchainNonce,
  getInternalIdentity,
  getPublicKeys,
  isInitialized,
} from './selectors';

// The clock and the adapter objects are shared between tests, so fake timers and spies would
// otherwise carry over.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('an unlock takes the stored keys, unless another wallet has moved in', async () => {
  const { dispatch, dispatched, read, types, open } = startStore();
  await open();
  const address = read(getAddress(ETHEREUM));
  const identity = read(getInternalIdentity);
  dispatch(toggleBalance(0, ETHEREUM, 'ether', false));
  dispatch(vaultBackupDone());
  // Emptied in place, since the store goes on recording into this same array; the checks below
  // then see the unlocks alone.
  dispatched.length = 0;
  // The first request gives way to the second, whose outcome is for both.
  await Promise.all([dispatch(initWallet()), dispatch(initWallet())]);
  expect(types().filter((type) => type === 'WALLETS/INIT_WALLET_SUCCESS')).toHaveLength(1);
  // The stored keys were complete and belonged to the key store, so they were returned before
  // anything was derived or saved.
  expect(types()).not.toContain('WALLETS/SAVE_PUBLIC_KEYS');

  await vault.create(PASSWORD);
  // The new vault no longer matches the stored keys, so they have to be derived, which takes a
  // password. The failure comes before the wallet counts as replaced, and so the old address is
  // still there.
  await expect(dispatch(initWallet())).rejects.toBe('No Password');
  expect(read(getAddress(ETHEREUM))).toBe(address);
  await dispatch(initWallet(PASSWORD));
  expect(read(getAddress(ETHEREUM))).toBe(`0x${vault.getKeystore().getAddresses()[0]}`);
  expect(read(getAddress(ETHEREUM))).not.toBe(address);
  // The balance was switched off above; the new wallet does not inherit that choice.
  expect(read(getBalance(ETHEREUM, 'ether'))?.active).toBe(true);
  expect(read(getInternalIdentity)).toMatch(/^[\da-f]{40}$/);
  expect(read(getInternalIdentity)).not.toBe(identity);
  expect(read(isBackedUp)).toBe(false);
  dispatch(pauseWallet());
});

/** Of a wallet whose owner had the device for a moment. */
const strange: PublicKey[] = [];
/**
 * The search runs only when a row is tested: `strange` is still empty while the table is built.
 */
const byStranger = (chain: Blockchain) => (own: PublicKey) =>
  own.name === chain ? strange.find(({ name }) => name === chain)! : own;

test.each<[string, (own: PublicKey) => PublicKey, isOther: boolean]>([
  ['the Bitcoin key of a stranger', byStranger(BITCOIN), true],
  ['the Litecoin key of a stranger', byStranger(LITECOIN), true],
  ['the Ether address of a stranger, in the key store too', byStranger(ETHEREUM), true],
  ['an address with capitals', (own) => ({ ...own, publicKey: toChecksumAddress(own.publicKey) }), false],
  [
    'what older versions kept',
    ({ name }) => ({ name, publicKey: name === BITCOIN ? 'of another kind' : '' }),
    false,
  ],
])('an unlock by password finds the own addresses where %s is stored', async (_, change, isOther) => {
  await vault.create(PASSWORD);
  strange.push(...(await generatePublicKeys(PASSWORD)));
  const { dispatch, read, open } = startStore();
  await open();
  dispatch(vaultBackupDone());
  const addresses = () => BLOCKCHAINS.map((chain) => read(getAddress(chain)));
  const own = addresses();
  const stored = read(getPublicKeys).map(change);
  dispatch(savePublicKeys(stored));
  const address = stored.find(({ name }) => name === ETHEREUM)!.publicKey.toLowerCase();
  // Writes the stored Ether address into the key store as well, so that the two agree and only
  // derivation can tell them apart. Rows that keep the own address replace it with itself, and the
  // row without one skips this.
  if (address) await vault.restore(vault.getSerialized().replaceAll(own[1]!.slice(2), address.slice(2)));

  await dispatch(initWallet(PASSWORD));
  // The own addresses come back in every row, but the backup mark survives only where the stored
  // keys did not point to another wallet.
  expect([addresses(), read(isBackedUp)]).toEqual([own, !isOther]);
  // A finger or a face opens the same.
  await dispatch(initWallet());
  expect(addresses()).toEqual(own);
  dispatch(pauseWallet());
});

test('a poll that began before a payment does not take its nonce back', async () => {
  const { dispatch, read, open } = startStore();
  await open();
  // Taken before the spy is set, so that the mock calls the real method and not itself.
  const { getData } = ethereumAdapter;
  const answered = vi.spyOn(ethereumAdapter, 'getData').mockImplementation(async (stored) => {
    const answer = await getData(stored);
    // Stands for a payment sent after the question was answered but before the workflow stores the
    // answer. The higher of the two nonces has to win.
    dispatch(updateData(ETHEREUM, { nonce: 5 }));
    return answer;
  });
  await vi.waitFor(() => expect(answered).toHaveResolved());
  expect(read(getBlockchainNonce(ETHEREUM))).toBe(5);
  dispatch(pauseWallet());
});

test('the chains are watched once, while the application is in use', async () => {
  const { dispatch, dispatched, read, types, open } = startStore();
  await open();
  // Without a block each poll ends as a connection error, yet the loop goes on, so the calls can
  // be counted.
  const poll = vi.spyOn(ethereumAdapter, 'getLatestBlock').mockResolvedValue(null);
  vi.useFakeTimers();
  // Clearing first leaves out the question asked at the start. At one every 10 seconds, 30 seconds
  // bring those at 10, 20 and 30, hence 3; a second monitor would double that.
  const pollsIn = async (seconds: number) => {
    poll.mockClear();
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    return poll.mock.calls.length;
  };
  // Opens again under the fake clock, which also cancels the monitors that wait on real timers.
  dispatch({ type: 'WALLETS/INIT_WALLET_SUCCESS', payload: { adapters: [] } });
  expect(await pollsIn(30)).toBe(3);
  dispatch(pauseWallet());
  expect(await pollsIn(90)).toBe(0);
  dispatch(resumeWallet());
  expect(await pollsIn(30)).toBe(3);

  dispatched.length = 0;
  dispatch(pauseWallet());
  // One second more than the pause above, which was still short: 90 seconds resume the polls, 91
  // lock the wallet.
  expect(await pollsIn(91)).toBe(0);
  dispatch(resumeWallet());
  expect(types().slice(-2)).toEqual(['WALLETS/RESET_WALLET', 'UI/UNLOCK_WALLET/START_BIOMETRIC_UNLOCK']);
  expect(read(isInitialized)).toBe(false);
  expect(await pollsIn(30)).toBe(0);
});
