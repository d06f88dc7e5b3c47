/*
 * Follows the page for wire transfers on a phone, where the details are shared, and in a browser,
 * where they are copied. `readOff` puts the expected message together from the visible rows, so
 * what is passed on is checked against what the user sees. The services are told which tier the
 * user has and when to fail.
 */
import type { Page } from 'playwright-core';
import { afterEach, expect, test } from 'vitest';
import { ETHEREUM } from '~/lib/asset';
import { updateKycStatus } from '~/store/kyc/actions';
import { pushPage } from '~/store/navigator/actions';
import { getAddress } from '~/store/wallets/selectors';
import type { installPhone } from '../sandbox/devices/phone';
import { openBrowser, order } from './browser';
import { surround } from './device';
import { enterWallet, openWallet } from './wallet';

/**
 * Exists only inside the page, so it may be used in functions given to `evaluate` and nowhere
 * else.
 */
declare const controls: ReturnType<typeof installPhone>;

const { newPage } = openBrowser();

afterEach(() => order('DELETE', '/faults'));

const press = (page: Page, hook: string) => page.locator(`[data-hook="${hook}"]`).click();

/** The message as somebody would write it who reads it off the page. */
async function readOff(page: Page): Promise<string> {
  const rows = page.locator('[data-hook="wire-transfer-page"] [data-hook^="wire-"] pre');
  // The reference comes from a service and may be later than the other rows. Reading before its
  // twelve hexadecimal digits are there would give an incomplete message.
  await page.getByText(/^[\da-f]{12}$/).waitFor();
  // Relies on the order of the rows on the page.
  const [reference, beneficiary, iban, bic, bank] = await rows.allInnerTexts();
  // `join` without an argument puts commas between the lines: "Sandbox Bank", "Lakeside 1" and
  // "6300 Zug" become "Sandbox Bank,Lakeside 1,6300 Zug".
  const bankLines = bank!.split('\n').join();
  return `Reference number: ${reference}, bank: ${bankLines}, benificiary: ${beneficiary}, bic: ${bic}, iban: ${iban}`;
}

test('who is known well enough buys by wire, and shares what the page shows', async () => {
  const page = await newPage();
  await surround(page);
  const { ask, getState } = await enterWallet(page, '?device=phone');
  const buy = async () => {
    await press(page, 'buy-button');
    await page.locator('[data-hook="buy-asset-sheet"]').getByText('Ether', { exact: true }).click();
    await page.getByText('Buy with wire transfer').click();
  };
  await buy();
  await page.getByText('you need to verify your identity (Tier 2)').waitFor();
  await press(page, 'dialog-safe-button');
  await order('PUT', `/identity/${getAddress(ETHEREUM)(await getState())}`, 'tier_2');
  await ask(updateKycStatus());
  await buy();
  await page.getByText('1 ETH ≈ 2870.63 €').waitFor();

  const messages: string[] = [];
  for (const tab of ['SEPA', 'INSTANT SEPA']) {
    // Without the exact match, "SEPA" would also find the tab "INSTANT SEPA".
    await page.getByText(tab, { exact: true }).click();
    messages.push(await readOff(page));
    await press(page, 'share-button');
  }
  // Keeps the options of the share calls and drops other requests to the phone. Their order
  // remains, so the two tabs can be compared one by one.
  const shared = () =>
    page.evaluate(() =>
      controls.asked.flatMap(([operation, options]) => (operation === 'share.open' ? [options] : [])),
    );
  await expect.poll(shared).toEqual(messages.map((message) => ({ message, subject: 'Wire transfer info' })));
  expect(messages[1]).toContain('iban: DE89 3704 0044 0532 0130 00');
});

test('a browser copies, and says so only when it has', async () => {
  const page = await newPage();
  const { dispatch } = await openWallet(page);
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const paste = () => page.evaluate(() => navigator.clipboard.readText());
  const qir = {
    name: 'WIRE_TRANSFER',
    props: { id: 'ethereum__0x5fbdb2315678afecb367f032d93f642f64180aa3' },
  } as const;

  // Nobody could match a transfer without a reference.
  await order('POST', '/faults', {
    kind: 'fail',
    status: 500,
    path: '/hosted/functions/wirePurchase-getReference',
  });
  await dispatch(pushPage(qir));
  // Without a reference, sharing the whole stays disabled, but a single row such as the bank can
  // still be copied.
  await page.getByText('Loading...').waitFor();
  expect(await page.locator('[data-hook="share-button"]').getAttribute('aria-disabled')).toBe('true');
  await press(page, 'wire-bank');
  await page.getByText('Copied to the clipboard').waitFor();
  // A single row keeps its line breaks, unlike the bank within the message.
  expect(await paste()).toBe('Sandbox Bank\nLakeside 1\n6300 Zug');

  await order('DELETE', '/faults');
  // Goes elsewhere and comes back, now that the service answers.
  await dispatch(pushPage({ name: 'CONTACTS' }), pushPage(qir));
  const message = await readOff(page);
  await press(page, 'share-button');
  await expect.poll(paste).toBe(message);
  expect(message).toContain('iban: CH56 0483 5012 3456 7800 9');
  // Who reads it off the screen mistypes it.
  await page.locator('[data-hook="wire-reference"] pre').dblclick();
  // A double click has to select the whole reference. The text before it and the comma after it
  // pin down both ends, so a selection of one part would not match.
  expect(message).toContain(`number: ${await page.evaluate(() => String(getSelection()))},`);

  await dispatch(pushPage({ name: 'WIRE_TRANSFER', props: { id: 'ethereum__ether' } }));
  await page.getByText('INSTANT SEPA').click();
  await dispatch(pushPage(qir));
  // Neither the other asset nor the tab chosen there may leave a trace: the reference and the
  // account are the same as before.
  expect(await readOff(page)).toBe(message);

  // The earlier notice has to be gone first, so that it is not on the page together with the
  // failure.
  await page.getByText('Copied to the clipboard').waitFor({ state: 'hidden' });
  // Covers the browser's method with one that refuses, in this page only.
  await page.evaluate(() =>
    Object.assign(navigator.clipboard, { writeText: () => Promise.reject('refused') }),
  );
  await press(page, 'wire-iban');
  await page.getByText('Something went wrong').waitFor();
});
