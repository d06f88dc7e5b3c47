/*
 * Takes one wallet through the whole course of a trading wallet: it is created, filled with Ether
 * and Dai, partly emptied, and finally moved to new contracts. `open` funds the user and returns
 * the helpers that the test works with. Nothing is mined by itself here, so a step that sends
 * waits for its transaction, calls `mine`, and then looks at the holdings or the store. The
 * numbers given to `countSent` are running totals for the same address: a step put in or taken out
 * shifts those after it.
 */
import type { Address } from 'viem';
import { expect, test } from 'vitest';
import { ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { resetPageStack } from '~/store/navigator/actions';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import { tradingWalletAddress, tradingWalletMustBeUpdated } from '~/store/tradingWallets/selectors';
import { getAddress } from '~/store/wallets/selectors';
import { openBrowser, order } from './browser';
import { countSent, DAI, holdingOf, mine } from './trader';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();

/** Somebody on the trading tab, with Ether and Dai of their own. */
async function open() {
  const page = await newPage();
  const wallet = await openWallet(page);
  const { dispatch, fund, expectSoon, getState } = wallet;
  await fund(ETHEREUM, '10');
  await fund(ETHEREUM, '1000', 'DAI');
  // Funding happens outside the application, so the store has to notice both balances before the
  // tab is opened.
  await expectSoon((state) => getBalanceValue(ETHEREUM, INTERNAL_ETHER_ADDRESS)(state) !== '0', true);
  await expectSoon((state) => getBalanceValue(ETHEREUM, DAI)(state) !== '0', true);
  const me = getAddress(ETHEREUM)(await getState()) as Address;
  const openTab = () => dispatch(resetPageStack([{ name: 'EXCHANGE_MAIN', props: { active: 1 } }]));
  await openTab();
  // Several elements may carry the same hook, and the last in the document is taken. Without
  // `last()`, Playwright refuses to click when more than one matches.
  const hook = (name: string) => page.locator(`[data-hook="${name}"]`).last();
  return {
    ...wallet,
    me,
    openTab,
    hook,
    press: (name: string) => hook(name).click(),
    async confirm(password = PASSWORD) {
      await hook('password-input').locator('input').fill(password);
      await hook('password-prompt-unlock-button').click();
    },
    /** Opens the sheet of an asset, and the form behind one of its rows. */
    async move(symbol: string, row: RegExp, amount: string) {
      await hook(`trading-wallet-card-${symbol}`).click();
      await hook('transfer-eth-pop-up').getByText(row).click();
      await hook('transaction-amount-input').locator('input').fill(amount);
      await page.getByText('Proceed', { exact: true }).click();
    },
  };
}

test('money goes into a new trading wallet and comes back, and its contracts are renewed', async () => {
  const { page, me, openTab, press, confirm, move, expectSoon, getState, hook, restart } = await open();
  await press('create-trading-wallet-button');
  await press('proceed-button');
  await press('confirm-with-password-button');
  await confirm();
  // Waits until the transaction has arrived. Mining any earlier could make a block without it, and
  // no later block would come to pick it up.
  await expect.poll(() => countSent(me)).toBe(1);
  await mine();
  await expectSoon((state) => tradingWalletAddress(state) !== undefined, true);
  const tradingWallet = tradingWalletAddress(await getState()) as Address;
  await openTab();

  await move('ETH', /^Import/, '2');
  // The prompt stays open after a wrong password, so the second `confirm` fills the same field
  // again. The total of 2 below also shows that the failed try sent nothing.
  await confirm('wrong');
  await page.locator('[aria-invalid="true"]').waitFor();
  await confirm();
  await expect.poll(() => countSent(me)).toBe(2);
  await mine();
  expect(await holdingOf(tradingWallet)).toBe(2);
  await press('dialog-primary-button');

  // The trading wallet must be allowed to take the token first.
  await openTab();
  await move('DAI', /^Import/, '250');
  await confirm();
  // From 2 to 4 under a single password: one transaction for the permission, one for the import
  // itself.
  await expect.poll(() => countSent(me)).toBe(4);
  await mine();
  expect(await holdingOf(tradingWallet, DAI)).toBe(250);
  await press('dialog-primary-button');

  await openTab();
  // The card must know of the 250 before some of it is withdrawn. Taking 100 out needs one
  // transaction, hence 5, and leaves 150.
  await expect.poll(() => hook('trading-wallet-card-DAI').innerText()).toContain('250');
  await move('DAI', /^Withdraw/, '100');
  await confirm();
  await expect.poll(() => countSent(me)).toBe(5);
  await mine();
  expect(await holdingOf(tradingWallet, DAI)).toBe(150);

  const { address: exchange } = await order<{ address: Address }>('POST', '/exchange/exchange');
  await order('PUT', '/settings/exchangeConfig', { address: exchange, enabled: true });
  await order('POST', '/exchange/logic');
  await restart();
  // `first()` below clicks the topmost offer, whichever contract it is for, so the keys must stand
  // in the order in which the page offers the renewals.
  for (const key of ['logic', 'exchange'] as const) {
    await openTab();
    await expectSoon(tradingWalletMustBeUpdated(key), true);
    await page.getByText('Learn more').first().click();
    await press('dialog-primary-button');
    await press('confirm-with-password-button');
    await confirm();
    await press('dialog-primary-button');
    await mine();
    await expectSoon(tradingWalletMustBeUpdated(key), false);
  }
});
