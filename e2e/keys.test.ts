/*
 * Looks after the secrets of the wallet in two situations. One test locks the wallet and searches
 * a snapshot of the page's whole heap for passwords and the phrase. The other lets two windows of
 * one browser context, which share their storage, both try to make a vault, and expects the first
 * to win.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { setRememberPasswordPreference } from '~/store/preferences/actions';
import { changeVaultPassword, createVault, restoreVault } from '~/store/vault/actions';
import { initWallet, pauseWallet, resumeWallet } from '~/store/wallets/actions';
import { openBrowser, PAGES } from './browser';
import { enterWallet, openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();
const MNEMONIC = 'legal winner thank year wave sausage worth useful legal winner thank yellow';

/** Everything that the page remembers, as text. */
async function readMemory(page: Page): Promise<string> {
  const session = await page.context().newCDPSession(page);
  let snapshot = '';
  // The snapshot comes in pieces, so the listener has to be there before it is asked for.
  session.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => {
    snapshot += chunk;
  });
  await session.send('HeapProfiler.takeHeapSnapshot');
  return snapshot;
}

test('a locked wallet has forgotten its passwords and its phrase', async () => {
  const { page, dispatch } = await enterWallet(await newPage());
  const changed = 'battery staple';
  // The vault is restored under the first password and then moved to the second, so both passwords
  // and the phrase have passed through the store.
  await dispatch(restoreVault(PASSWORD, MNEMONIC), changeVaultPassword(PASSWORD, changed));
  await dispatch(initWallet(changed), setRememberPasswordPreference({ enable: true, password: changed }));
  await dispatch(pauseWallet());
  await page.clock.fastForward(100_000);
  await dispatch(resumeWallet());
  // The journeys' own notes.
  await page.evaluate(() => dispatched.splice(0));

  const memory = await readMemory(page);
  // Proves that the snapshot holds readable text. An empty one would pass the next check without
  // showing anything.
  expect(memory).toContain('WALLETS/INIT_WALLET');
  expect([PASSWORD, changed, MNEMONIC].filter((secret) => memory.includes(secret))).toEqual([]);
});

test('a second window takes the wallet that the first has made', async () => {
  const first = await newPage();
  const second = await first.context().newPage();
  // Some browsers do not let it hear of the first.
  await second.addInitScript(() => Reflect.deleteProperty(globalThis, 'BroadcastChannel'));
  // Loaded while no vault exists, so this window still offers to create one.
  await second.goto(`${PAGES}/store.html`);
  await second.locator('[data-hook="create-or-restore-page-wrapper"]').waitFor();
  await openWallet(first);
  const stored = () => first.evaluate(() => localStorage.getItem('vault'));
  const wallet = await stored();

  // It starts over before anybody hears of the outcome.
  await second.evaluate((request) => void store.dispatch(request), createVault('another', 'en-US'));
  await second.locator('[data-hook="unlock-wallet-page-wrapper"]').waitFor();
  // The request to create must not have replaced the stored vault.
  expect(await stored()).toBe(wallet);
});
