/*
 * Opens the same wallet in two windows of one browser and checks that only the later one goes on
 * writing and sending. The first window has to write what it still holds before the second starts,
 * and loses what it changes afterwards. Hidden state, focus and the clock are all set by hand, so
 * the order of the steps is the test itself.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { ETHEREUM, etherAsset } from '~/lib/asset';
import { saveContact } from '~/store/addressBook/actions';
import { prepareTransaction } from '~/store/payments/actions';
import { sendTransaction } from '~/store/payments/etherActions';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import { getAddress } from '~/store/wallets/selectors';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import { at, openBrowser, PAGES } from './browser';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();
const FRIEND = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';

/**
 * `void` keeps `evaluate` from waiting for the dispatch to finish.
 */
const save = (page: Page, name: string) =>
  page.evaluate((contact) => void store.dispatch(contact), saveContact({ name, addresses: [] }));
/**
 * Gives undefined until the page has made its store, and false while the store is there but not
 * ready.
 */
const isReady = () => globalThis.store?.getState().support.ready;
const contacts = async (page: Page) => {
  await page.waitForFunction(isReady);
  return page.evaluate(() => Object.values(store.getState().addressBook.byId).map(({ name }) => name));
};

test('the window that was opened last has the wallet: the other one stores and sends nothing any more', async () => {
  const { page: first, getState, fund, expectSoon, ask } = await openWallet(await newPage());
  const owner = getAddress(ETHEREUM)(await getState());
  await fund(ETHEREUM, '1');
  await expectSoon((state) => getBalanceValue(ETHEREUM, 'ether')(state) !== '0', true);
  const { transaction } = await ask<{ transaction: PreparedTransaction }>(
    prepareTransaction(etherAsset, FRIEND, '1'),
  );

  // Opened in the background, it waits until it is seen.
  const second = await first.context().newPage();
  // Runs before the page's own scripts. The property sits on the document object itself and is
  // configurable, so deleting it later brings the browser's real value back.
  await second.addInitScript(() =>
    Object.defineProperty(document, 'hidden', { value: true, configurable: true }),
  );
  await second.goto(`${PAGES}/store.html`);
  // The second change would be written some time after the first.
  await first.clock.pauseAt((await first.evaluate(() => Date.now())) + 5000);
  for (const name of ['Ada', 'Bob']) await save(first, name);
  // The clock stands still, so no timer can write Bob: leaving the window has to do it.
  await first.evaluate(() => window.dispatchEvent(new Event('blur')));
  await second.evaluate(() => {
    Reflect.deleteProperty(document, 'hidden');
    document.dispatchEvent(new Event('visibilitychange'));
  });
  // The first one may still have to write, and is given the time.
  await second.waitForTimeout(500);
  expect(await second.evaluate(isReady)).toBe(false);
  // The clock is shared by all windows of the context and still paused. The 500 milliseconds
  // before were real time and moved nothing; 100 of its own let the second window start.
  await second.clock.runFor(100);
  expect(await contacts(second)).toEqual(['Ada', 'Bob']);
  await save(second, 'Cyd');

  await first.clock.resume();
  await save(first, 'Dan');
  await first.clock.fastForward(5000);
  // The page starts over before it is answered.
  ask(sendTransaction(transaction.txParams, PASSWORD)).catch(() => {});
  // Another window that lay over it is moved aside.
  await first.evaluate(() => {
    document.hasFocus = () => false;
    document.dispatchEvent(new Event('visibilitychange'));
  });
  await first.waitForTimeout(1000);
  // Seen but without focus, the first window keeps its state, and Dan exists in its memory alone.
  expect(await contacts(first)).toEqual(['Ada', 'Bob', 'Dan']);

  await first.mouse.click(1, 1);
  await first.locator('[data-hook="unlock-wallet-page-wrapper"]').waitFor();
  // The click makes it start over from what is stored: Cyd from the second window is there, and
  // Dan was never written.
  expect(await contacts(first)).toEqual(['Ada', 'Bob', 'Cyd']);
  const account = await fetch(`${at(1)}/api/v1/account/${owner}/nonce`);
  // A first transaction would have raised the nonce to 1.
  expect(await account.json()).toMatchObject({ nonce: 0 });
});

test('a window that is alone waits for no other', async () => {
  const page = await newPage();
  await page.clock.install();
  // With the clock stopped before the page loads, any wait by timer would last for ever and this
  // test would run out of time.
  await page.clock.pauseAt(Date.now() + 1000);
  await page.goto(`${PAGES}/store.html`);
  await page.waitForFunction(isReady);
});
