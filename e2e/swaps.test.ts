import type { Page } from 'playwright-core';
import type { Address } from 'viem';
import { afterEach, expect, test } from 'vitest';
import { ETHEREUM, getAssetId, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { pushPage } from '~/store/navigator/actions';
import { getPageStack } from '~/store/navigator/selectors';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import { getAddress } from '~/store/wallets/selectors';
import { openBrowser, order } from './browser';
import { holdingOf, mine } from './trader';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();

const QIR = '0x5fbdb2315678afecb367f032d93f642f64180aa3';
const SUN = '0x2279b7a0a67db372996a5fab50d91eaa73d2ebe6';
const PRICES = '/swaps/api/v1/price';

afterEach(() => order('DELETE', '/faults'));

/** A wallet with Ether and QIR, on the page where they are swapped. */
async function openSwap(page: Page, token: string, ether: string) {
  const wallet = await openWallet(page);
  await wallet.fund(ETHEREUM, ether);
  await wallet.fund(ETHEREUM, '5000', 'QIR');
  await wallet.expectSoon((state) => getBalanceValue(ETHEREUM, QIR)(state) !== '0', true);
  await wallet.expectSoon((state) => getBalanceValue(ETHEREUM, INTERNAL_ETHER_ADDRESS)(state) !== '0', true);
  const me = getAddress(ETHEREUM)(await wallet.getState()) as Address;
  await wallet.dispatch(
    pushPage({ name: 'TOKEN_SWAP', props: { baseAssetId: getAssetId(ETHEREUM, token) } }),
  );

  const hook = (name: string) => page.locator(`[data-hook="${name}"]`).first();
  const sheet = page.locator('[data-hook="token-swap-page-unlock-sheet"]');
  return {
    ...wallet,
    press: (name: string) => hook(name).click(),
    async type(amount: string) {
      for (const key of amount) await hook(`numeric-keyboard-btn-${key === '.' ? 'dot' : key}`).click();
    },
    /** The amounts on the page: what is given, and what comes. */
    readAmounts: () => page.locator('[data-hook="amount-field"]').allTextContents(),
    /** The figures on the sheet. */
    async review() {
      await hook('token-swap-page-submit-btn').click();
      await sheet.getByText('Confirm Swap').waitFor();
      return (await sheet.innerText()).match(/[\d.]+ (?=ETH|QIR|SUN)/g)!.map(Number);
    },
    async confirm(password = PASSWORD) {
      await sheet.locator('input').fill(password);
      await hook('password-prompt-unlock-button').click();
    },
    /** What the chain says that the user has. */
    holds: async () => ({
      ether: await holdingOf(me),
      qir: await holdingOf(me, QIR),
      sun: await holdingOf(me, SUN, 6),
    }),
  };
}

test('what was reviewed is what leaves and what arrives', async () => {
  const page = await newPage();
  const { type, press, review, confirm, holds, expectSoon } = await openSwap(page, QIR, '1');
  const before = await holds();
  await type('1000');
  const [sent, , , received, fees] = await review();
  expect(received).toBe(1000);
  await confirm('wrong');
  await page.locator('[aria-invalid="true"]').waitFor();
  await confirm();
  await page.getByText('Swap successful').waitFor();
  await mine();
  const after = await holds();
  expect(after.qir - before.qir).toBeCloseTo(1000, 6);
  expect(before.ether - after.ether).toBeGreaterThan(sent! - 1e-6);
  expect(before.ether - after.ether).toBeLessThan(sent! + fees!);
  await press('dialog-primary-button');
  await expectSoon((state) => getPageStack(state).map(({ name }) => name), ['YOUR_ASSETS', 'GLOBAL_HISTORY']);
});

test('the whole of the Ether can be given, less the fee, at a price that is quoted for just that', async () => {
  const page = await newPage();
  const { press, review, confirm, holds, readAmounts } = await openSwap(page, SUN, '0.75');
  const before = await holds();
  await press('balance-selector');
  // Nobody has waited for a price.
  const [sent, , , received, fees] = await review();
  expect(sent! + fees!).toBeLessThanOrEqual(before.ether + 1e-5);
  expect(sent).toBeGreaterThan(before.ether - 2 * fees!);
  expect(Number((await readAmounts())[1])).toBeCloseTo(received!, 0);
  await confirm();
  await page.getByText('Swap successful').waitFor();
  await mine();
  const after = await holds();
  expect(after.sun - before.sun).toBeGreaterThanOrEqual(received! * 0.97);
  expect(after.ether).toBeLessThan(fees! + 1e-5);
});

test('an old price is never confirmed, and without one nothing is', async () => {
  const page = await newPage();
  const { type, review, readAmounts } = await openSwap(page, SUN, '1');
  await type('10');
  await page.clock.fastForward(1600);
  await expect.poll(async () => Number((await readAmounts())[0])).toBeGreaterThan(0);
  const ten = Number((await readAmounts())[0]);
  await type('0');
  const [sent, , , received] = await review();
  expect([sent! / ten, received]).toEqual([expect.closeTo(10, 1), 100]);
  await page.keyboard.press('Escape');

  await order('POST', '/faults', { kind: 'fail', status: 500, path: PRICES });
  await type('0');
  await page.locator('[data-hook="token-swap-page-submit-btn"]').click();
  await page.getByText('Connection issue').waitFor();
});
