/*
 * Checks when a link to the card may take the user there: after an unlock, and after the outcome
 * of a payment has been read, but not by way of an unlock that a long absence has overtaken. In
 * each test followLink lets the surrounding phone open the link, and the names on the page stack
 * show whether it waits or has been followed. A followed link leaves the card directly on top of
 * the first page, whatever else was open. The first test drives the store by actions alone, the
 * others press their way through the pages.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { etherAsset } from '~/lib/asset';
import { leaveUnlock, pushPage } from '~/store/navigator/actions';
import { startLoader, stopLoader } from '~/store/notifications/actions';
import type { Action } from '~/store/shared/actions';
import { pauseDevice, resumeDevice } from '~/store/ui/actions';
import { createVault } from '~/store/vault/actions';
import { initWallet, pauseWallet, resumeWallet } from '~/store/wallets/actions';
import { openBrowser, order, PAGES } from './browser';
import { surround } from './device';
import { openSender } from './sender';
import { enterWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();
const FRIEND = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';

/** The phone around the page, as its user handles it. */
declare const controls: { openLink(link: { deepLink: string }): void };

/**
 * The actions travel into the page as plain data and are awaited one by one, so each finds the
 * state that the one before has left.
 */
const dispatch = (page: Page, ...actions: Action[]) =>
  page.evaluate(async (actions) => {
    for (const action of actions) await store.dispatch(action);
  }, actions);
const pageNames = (page: Page) =>
  page.evaluate(() => store.getState().navigator.pageStack.map(({ name }) => name));
const followLink = (page: Page) =>
  page.evaluate(() => controls.openLink({ deepLink: 'https://www.zorva.example/deeplink/card' }));
/**
 * Seconds by the page's clock, which the first test moves. The clock of the test process would not
 * show the time that was skipped.
 */
const now = (page: Page) => page.evaluate(() => Math.floor(Date.now() / 1000));

test('a link that finds the wallet locked over its pages opens after the unlock', async () => {
  const page = await newPage();
  await surround(page);
  // Installed before the page loads, so that the application's timers and dates follow this clock
  // from the start.
  await page.clock.install();
  await page.goto(`${PAGES}/store.html?device=phone`);
  await page.waitForFunction(() => store.getState().support.ready);
  await dispatch(page, createVault('correct horse', 'en-US'), initWallet('correct horse'));
  await dispatch(page, leaveUnlock([{ name: 'YOUR_ASSETS' }]), pushPage({ name: 'CONTACTS' }));

  // The absence is measured between the two times handed over: 91 seconds later the unlock page
  // lies on top of the others.
  await dispatch(page, pauseDevice(await now(page)), pauseWallet());
  await page.clock.fastForward(91_000);
  await dispatch(page, resumeDevice(await now(page)), resumeWallet());
  expect(await pageNames(page)).toEqual(['YOUR_ASSETS', 'CONTACTS', 'UNLOCK_WALLET']);

  await followLink(page);
  await dispatch(page, startLoader(), initWallet('correct horse'));
  // The wallet is open again, but its unlock page is still on the stack, and until that is left
  // the link has to wait.
  expect(await pageNames(page)).toEqual(['YOUR_ASSETS', 'CONTACTS', 'UNLOCK_WALLET']);
  await dispatch(page, leaveUnlock(), stopLoader());
  await page.waitForFunction(() => store.getState().navigator.pageStack.at(-1)?.name === 'CARD');
  // The contacts are gone: the link does not simply push the card onto the pages that were open.
  expect(await pageNames(page)).toEqual(['YOUR_ASSETS', 'CARD']);
  await page.waitForFunction(() => !store.getState().notifications.loader);
});

test('a link that is opened while a payment leaves waits until the user has read what has come of it', async () => {
  const page = await newPage();
  await surround(page);
  const { dispatch, type, press, confirm } = await openSender(page, [etherAsset], '?device=phone');
  const path = '/api/v1/transaction/raw';
  // The payment ends once well and once badly. The delay keeps the first one under way while the
  // link arrives.
  for (const [fault, told, button] of [
    [{ kind: 'delay', milliseconds: 1000 }, 'Successful', 'Go to transaction list'],
    [{ kind: 'fail', status: 500 }, 'Network error', 'Go ahead'],
  ] as const) {
    await order('POST', '/faults', { ...fault, path });
    await dispatch(pushPage({ name: 'CREATE_TRANSACTION', props: { asset: etherAsset, recipient: FRIEND } }));
    await type('1');
    await press('proceed-button');
    // The wait for the request starts together with the confirmation, as a request sent before
    // anybody listens would be missed.
    await Promise.all([page.waitForRequest(/transaction\/raw/), confirm()]);
    await followLink(page);
    await page.getByText(told, { exact: true }).waitFor();
    // Gives a link that opens too early the time to show itself, since the next check looks only
    // once.
    await page.waitForTimeout(300);
    expect(await pageNames(page)).not.toContain('CARD');
    await page.getByText(button, { exact: true }).click();
    await expect.poll(() => pageNames(page)).toEqual(['YOUR_ASSETS', 'CARD']);
    await order('DELETE', '/faults');
  }
});

test('an unlock that was pressed before a long pause opens nothing, for a link neither', async () => {
  const page = await newPage();
  await surround(page);
  const { getState, leaveFor } = await enterWallet(page, '?device=phone');
  await page.reload();
  const field = page.locator('[data-hook="password-field"] input');
  const press = () => page.locator('[data-hook="unlock-with-password-button"]').click();
  // Returns right after the press, so a caller can leave while the wallet is still opening.
  const unlock = async () => {
    await field.fill(PASSWORD);
    await press();
  };
  const expectLocked = async () => {
    // An emptied field is the sign that the earlier attempt has been dropped. The press that
    // follows has no password and must not revive it.
    await expect.poll(() => field.inputValue()).toBe('');
    await press();
    await followLink(page);
    // Long enough for what may still be under way.
    await page.waitForTimeout(1500);
    const { wallets, notifications } = await getState();
    expect([wallets.initialized, notifications.loader]).toEqual([false, false]);
    expect((await pageNames(page)).at(-1)).toBe('UNLOCK_WALLET');
  };

  await unlock();
  await leaveFor(3600, true);
  await expectLocked();
  // While an explorer is silent, the wallet goes on opening for some seconds.
  await order('POST', '/faults', { kind: 'silence', path: '/api/btc-explorer' });
  for (const isAsleep of [true, false]) {
    await unlock();
    // The loader proves that the unlock is under way before the user leaves.
    await page.locator('[data-hook="loader"]').waitFor();
    await leaveFor(3600, isAsleep);
    await expectLocked();
  }
  await order('DELETE', '/faults');

  await unlock();
  // Three links were opened while the wallet was locked, yet the card lies on the stack only once.
  await expect.poll(() => pageNames(page)).toEqual(['YOUR_ASSETS', 'CARD']);
});
