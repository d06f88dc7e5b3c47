/*
 * Gives tests a funded wallet together with the steps of sending from it: open the form, paste an
 * address, type an amount, confirm and wait for the end. The steps act on the page through its
 * hooks, and the state is read to learn when balances and pages have arrived. They are meant to be
 * called in that order, as each one expects the page that the step before has left.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Asset } from '~/lib/asset';
import { resetPageStack } from '~/store/navigator/actions';
import { getPageStack } from '~/store/navigator/selectors';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import type { RootState } from '~/store/reducer';
import { openWallet, PASSWORD } from './wallet';

/** The element of the page that is on top. */
export const hook = (page: Page, name: string) => page.locator(`[data-hook="${name}"]`).last();
export const pages = (state: RootState) => getPageStack(state).map(({ name }) => name);

/** A wallet with 5 of each of these assets, and what its owner does on the pages. The query may name the device. */
export async function openSender(page: Page, assets: readonly Asset[], query = '') {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const wallet = await openWallet(page, query);
  const { dispatch, expectSoon } = wallet;
  for (const { blockchain, isToken, symbol } of assets)
    await wallet.fund(blockchain, '5', isToken ? symbol : undefined);
  // Starts after all the funding and waits for the application itself to see the balances, as the
  // form works with what the state holds.
  for (const { blockchain, address } of assets)
    await expectSoon((state) => getBalanceValue(blockchain, address)(state) !== '0', true);

  return {
    ...wallet,
    press: (name: string) => hook(page, name).click(),
    // The stack is replaced, so a form left open by an earlier step does not matter. The assets
    // lie beneath, as they would on the usual way there.
    async openForm({ address, blockchain }: Asset) {
      await dispatch(
        resetPageStack([{ name: 'YOUR_ASSETS' }, { name: 'ASSET_DETAILS', props: { address, blockchain } }]),
      );
      await hook(page, 'transfer-button').click();
    },
    async paste(address: string) {
      await page.evaluate((text) => navigator.clipboard.writeText(text), address);
      await hook(page, 'transaction-address-input').click();
      await page.getByText('Paste from clipboard').click();
    },
    async type(amount: string) {
      // The field shows a point for a comma, so "0,5" has to read "0.5". It is filled again on
      // each poll until that holds.
      const field = hook(page, 'transaction-amount-input').locator('input');
      // While the form works out what is available, the field takes nothing.
      await expect
        .poll(async () => {
          await field.fill(amount);
          return field.inputValue();
        })
        .toBe(amount.replace(',', '.'));
    },
    async confirm(password = PASSWORD) {
      const sheet = hook(page, 'password-input').locator('input');
      // After a wrong password the sheet is still open and covers the button, so the next attempt
      // goes straight to the field.
      if (!(await sheet.isVisible())) await hook(page, 'confirm-with-password-button').click();
      await sheet.fill(password);
      await hook(page, 'password-prompt-unlock-button').click();
      // Waits until a wrong password is marked as such, so that another attempt can follow. The
      // right one is not awaited here but with completed.
      if (password !== PASSWORD) await expect.poll(() => sheet.getAttribute('aria-invalid')).toBe('true');
    },
    completed: () => expectSoon((state) => pages(state).at(-1), 'TRANSACTION_COMPLETE'),
  };
}
