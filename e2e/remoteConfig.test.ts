/*
 * Changes the published settings while the application runs and checks what it accepts and what it
 * then refuses to do. Documents are written to the backend by order, and the page takes them in by
 * itself, so each change is awaited in the state before anything is concluded from it. The
 * settings are kept aside before each test and put back afterwards, because the backend is shared
 * by the tests.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ETHEREUM, qirTokenAsset } from '~/lib/asset';
import { fetchBundlesRequest } from '~/store/exchange/actions';
import { resetPageStack } from '~/store/navigator/actions';
import type { Page } from '~/store/navigator/pageProps';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import { mayTakeMoney } from '~/store/remoteConfig/selectors';
import type { RemoteConfig } from '~/store/remoteConfig/settings';
import { at, openBrowser, order, PAGES } from './browser';
import { countSent, openActiveTrader } from './trader';

const { newPage } = openBrowser();

const SETTINGS = 'settings/2';
let published: object;
beforeEach(async () => {
  const { fields } = await (await fetch(`${at(3)}/hosted/documents/${SETTINGS}`)).json();
  published = fields;
});
afterEach(() => order('PUT', `/documents/${SETTINGS}`, published));

test('the built application takes what the maker has signed, and nothing else', async () => {
  const page = await newPage();
  const config = () => page.evaluate(() => store.getState().remoteConfig);
  // Compares just the fields that are given, so an empty data object asks for no more than that
  // the entry has arrived.
  const expectSoon = (expected: object) =>
    vi.waitFor(async () => expect(await config()).toMatchObject(expected), { timeout: 10_000, interval: 50 });

  await order('PUT', '/settings/featureFlags', { isZorvaCrowdActive: false });
  await page.goto(`${PAGES}/store.html`);
  await expectSoon({
    featureFlags: { data: { isZorvaCrowdActive: false } },
    staking: { data: {} },
  });
  const { staking, ...others } = (await config()) as Required<RemoteConfig>;
  // Everything but the data stays as it was signed, so the signature no longer fits the content.
  const forged = { ...staking, data: { contractAddress: '0xbad' } };
  await order('PUT', `/documents/${SETTINGS}`, { ...others, staking: forged });
  // The document arrives once more, with the forged value still in it.
  await order('PUT', '/settings/featureFlags', { isZorvaCrowdActive: true });
  await expectSoon({ featureFlags: { data: { isZorvaCrowdActive: true } } });
  // The new flag shows that the document with the forged entry has been taken in. Checked before
  // that, an unchanged entry would prove nothing.
  expect((await config()).staking).toEqual(staking);
});

test('a contract that the settings do not list gets nothing, and each page says that it failed', async () => {
  const page = await newPage();
  const { me, ask, dispatch, expectSoon, fund } = await openActiveTrader(page);
  await fund(ETHEREUM, '5000', 'QIR');
  // The purchase pages need a balance to spend, so it must be in the state before the settings
  // change.
  await expectSoon((state) => getBalanceValue(ETHEREUM, qirTokenAsset.address)(state) !== '0', true);
  await ask(fetchBundlesRequest());
  const before = await countSent(me);
  await order('PUT', '/settings/assets', { contracts: [] });
  // The pages have to be tried under the new settings; with the old ones a press could still send
  // a transaction.
  await expectSoon(mayTakeMoney(me), false);

  const swap: Page = { name: 'TOKEN_SWAP', props: { baseAssetId: qirTokenAsset.id } };
  const sale: Page = { name: 'OFFERING_TRANSACTION', props: { offeringId: 'alpine-solar' } };
  const nine = 'numeric-keyboard-btn-9';
  // Each entry holds the page, the message it must show, and then the hooks to press in this
  // order. The swap, for example, gets a 9 as its amount and is then submitted.
  for (const [entry, failure, ...pressed] of [
    [swap, 'Connection issue', nine, 'token-swap-page-submit-btn'],
    [sale, 'Connection issue', nine, 'review-button'],
    [{ name: 'QUICK_QIR_PURCHASE' }, 'Something went wrong', 'item-0'],
    [{ name: 'CARD' }, 'An error occurred', 'tab-button-1', 'card-button', 'text'],
  ] as const) {
    await dispatch(resetPageStack([entry]));
    for (const hook of pressed) await page.locator(`[data-hook="${hook}"]`).first().click();
    await page.getByText(failure, { exact: true }).waitFor();
    // The dialog is closed so that it does not lie over the next page.
    await page.locator('[data-hook="dialog-primary-button"]').click();
  }
  expect(await countSent(me)).toBe(before);
});
