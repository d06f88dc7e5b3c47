import type { Page } from 'playwright-core';
import { type Address, parseEther } from 'viem';
import { expect, test } from 'vitest';
import { ETHEREUM } from '~/lib/asset';
import { getPairs } from '~/store/exchange/selectors';
import { resetPageStack } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { getAvailableBalanceValue } from '~/store/tradingBalances/selectors';
import { getAddress } from '~/store/wallets/selectors';
import { openBrowser, order, swipe } from './browser';
import { DAI, mine, openActiveTrader } from './trader';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();

type PlacedOrder = {
  readonly id: string;
  readonly type: string;
  readonly status: string;
  readonly offerTokenAmount: string;
  readonly wantTokenAmount: string;
};
const latestOrder = async () => (await order<PlacedOrder[]>('GET', '/exchange/orders')).at(-1)!;

/** How a journey works the pages of the exchange. */
function handsOn(page: Page) {
  const find = (hook: string) => page.locator(`[data-hook="${hook}"]`);
  const press = (hook: string) => find(hook).first().click();
  const sheet = () => page.getByRole('dialog').filter({ visible: true });
  return {
    find,
    press,
    sheet,
    type: (hook: string, text: string) => find(hook).locator('input').fill(text),
    /** Into the sheet that is open. */
    async confirm() {
      await sheet().locator('input').fill(PASSWORD);
      await sheet().locator('[data-hook="password-prompt-unlock-button"]').click();
    },
    listedPairs: () =>
      page
        .locator('[data-hook^="list-row-"]')
        .evaluateAll((rows) => rows.map((row) => row.getAttribute('data-hook')!.replace('list-row-', ''))),
  };
}

test('a trader finds a pair, buys and sells at the best price, and takes orders back', async () => {
  const { page, dispatch, deposit, expectSoon } = await openActiveTrader(await newPage());
  const { find, press, type, sheet, confirm, listedPairs } = handsOn(page);
  await deposit('5', '1000');
  await expectSoon(getAvailableBalanceValue(DAI), String(parseEther('1000')));

  await dispatch(resetPageStack([{ name: 'EXCHANGE_MAIN' }]));
  await find('search-tokens-input').fill('dai');
  await press('pairs-filter');
  await page.getByText('Any/ETH').click();
  await expect.poll(listedPairs).toEqual(['DAI-ETH']);
  await press('list-row-DAI-ETH');

  await page.getByText('0.000323', { exact: true }).waitFor();
  await press('exchange-buy-button');
  await page.getByRole('button', { name: '0.000323 ETH' }).click();
  await type('amount-field', '100');
  await page.keyboard.press('Tab');
  await press('review-order-button');
  await sheet().getByText('0.0323 ETH').waitFor();
  await confirm();
  await press('dialog-primary-button');
  const bought = await latestOrder();
  expect(bought).toMatchObject({ type: 'buy', status: 'active', wantTokenAmount: String(parseEther('100')) });

  await page.getByText('Your Orders (1)').click();
  await page.getByText('100 DAI').click();
  await order('POST', '/exchange/fill', { id: bought.id, part: 0.5 });
  await mine();
  await page.clock.runFor(11_000);
  await page.getByText('50 of 100 DAI').waitFor();
  await page.getByText('Cancel Order').first().click();
  await confirm();
  await expect.poll(async () => (await latestOrder()).status).toBe('cancelled');

  await press('exchange-sell-button');
  await page.getByRole('button', { name: '1050 DAI' }).click();
  await press('review-order-button');
  await confirm();
  await press('dialog-primary-button');
  const sold = await latestOrder();
  expect(sold).toMatchObject({ type: 'sell', status: 'active', offerTokenAmount: String(parseEther('1050')) });
  await swipe(page.getByText('1050 DAI'), -60);
  await page.locator('[data-action="cancel-order-open-unlock"]').click();
  await confirm();
  await expect.poll(async () => (await latestOrder()).status).toBe('cancelled');
});
