import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { leaveUnlock, pushPage } from '~/store/navigator/actions';
import { startLoader, stopLoader } from '~/store/notifications/actions';
import type { Action } from '~/store/shared/actions';
import { pauseDevice, resumeDevice } from '~/store/ui/actions';
import { createVault } from '~/store/vault/actions';
import { initWallet, pauseWallet, resumeWallet } from '~/store/wallets/actions';
import { openBrowser, PAGES } from './browser';
import { surround } from './device';

const { newPage } = openBrowser();

/** The phone around the page, as its user handles it. */
declare const controls: { openLink(link: { deepLink: string }): void };

const dispatch = (page: Page, ...actions: Action[]) =>
  page.evaluate(async (actions) => {
    for (const action of actions) await store.dispatch(action);
  }, actions);
const pageNames = (page: Page) =>
  page.evaluate(() => store.getState().navigator.pageStack.map(({ name }) => name));
const now = (page: Page) => page.evaluate(() => Math.floor(Date.now() / 1000));

test('a link that finds the wallet locked over its pages opens after the unlock', async () => {
  const page = await newPage();
  await surround(page);
  await page.clock.install();
  await page.goto(`${PAGES}/store.html?device=phone`);
  await page.waitForFunction(() => store.getState().support.ready);
  await dispatch(page, createVault('correct horse', 'en-US'), initWallet('correct horse'));
  await dispatch(page, leaveUnlock([{ name: 'YOUR_ASSETS' }]), pushPage({ name: 'CONTACTS' }));

  await dispatch(page, pauseDevice(await now(page)), pauseWallet());
  await page.clock.fastForward(91_000);
  await dispatch(page, resumeDevice(await now(page)), resumeWallet());
  expect(await pageNames(page)).toEqual(['YOUR_ASSETS', 'CONTACTS', 'UNLOCK_WALLET']);

  await page.evaluate(() => controls.openLink({ deepLink: 'https://www.zorva.example/deeplink/card' }));
  await dispatch(page, startLoader(), initWallet('correct horse'));
  expect(await pageNames(page)).toEqual(['YOUR_ASSETS', 'CONTACTS', 'UNLOCK_WALLET']);
  await dispatch(page, leaveUnlock(), stopLoader());
  await page.waitForFunction(() => store.getState().navigator.pageStack.at(-1)?.name === 'CARD');
  expect(await pageNames(page)).toEqual(['YOUR_ASSETS', 'CARD']);
  await page.waitForFunction(() => !store.getState().notifications.loader);
});
