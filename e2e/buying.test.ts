/*
 * Buys coins with a card through the real pages, with a sandbox as backend and payment provider. A
 * buyer types an amount, waits for the quote, confirms with the password and goes on in the
 * provider's window, whose outcome the wallet then follows. Delays, silence and failures are
 * ordered for single paths, to check what the user sees when answers come late or not at all. The
 * helpers of `buyerOn` hold no state of their own; what was typed lives in the page, so steps
 * build on each other.
 */
import type { Page } from 'playwright-core';
import type { Address } from 'viem';
import { afterEach, expect, test } from 'vitest';
import { ETHEREUM, getAssetId, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { getPayments } from '~/store/fiatPurchase/selectors';
import { pushPage } from '~/store/navigator/actions';
import { getPageStack } from '~/store/navigator/selectors';
import { getAddress } from '~/store/wallets/selectors';
import { openBrowser, order } from './browser';
import { holdingOf } from './trader';
import { enterWallet, openWallet, PASSWORD } from './wallet';

/**
 * With windows blocked, the provider's window must open at the press itself; opened after a slow
 * answer, it would not appear.
 */
const { newPage } = openBrowser({ blocksWindows: true });

afterEach(() => order('DELETE', '/faults'));

const DAI = '0xe7f1725e7734ce288f8367e1bb143e90bb3f0512';
const QUOTES = '/hosted/functions/fiatPurchase-quote';
const ETHER = { name: 'FIAT_PURCHASE', props: { id: getAssetId(ETHEREUM, INTERNAL_ETHER_ADDRESS) } } as const;

/** What a buyer does on the pages. */
function buyerOn(page: Page) {
  const hook = (name: string) => page.locator(`[data-hook="${name}"]`);
  // Playwright refuses to click when a locator matches several elements, hence the first.
  const press = (name: string) => hook(name).first().click();
  return {
    hook,
    press,
    async type(amount: string) {
      // One key after the other, as the order makes the number: '0.10' presses 0, dot, 1 and 0.
      for (const key of amount) await press(`numeric-keyboard-btn-${key === '.' ? 'dot' : key}`);
    },
    /** The large amount, and the small one. */
    expectAmounts: (active: string, resting: string) =>
      expect
        .poll(() => hook('fiat-purchase-page-amounts').innerText(), { timeout: 10_000 })
        .toMatch(new RegExp(`^${active}\\s+${resting}\\s`)),
    /** Confirms, and gives the provider's page. */
    async pay() {
      await press('fiat-purchase-page-submit-btn');
      await hook('password-input').locator('input').fill(PASSWORD);
      // The wait starts before the press, or a window that opens at once could be missed.
      const windowOpens = page.waitForEvent('popup');
      await press('password-prompt-unlock-button');
      return windowOpens;
    },
  };
}

const namesOf = (stack: ReturnType<typeof getPageStack>) => stack.map(({ name }) => name);

test('a newcomer accepts the terms and buys for euros, however slow the backend is', async () => {
  await order('POST', '/faults', {
    kind: 'delay',
    milliseconds: 6000,
    path: '/hosted/functions/fiatPurchase-pay',
  });
  // Once only: the first visit to the terms stays without an answer, and the second one loads
  // them.
  await order('POST', '/faults', { kind: 'silence', path: '/pages/purchase-terms', times: 1 });
  const { page, getState } = await enterWallet(await newPage());
  const { hook, press, type, expectAmounts, pay } = buyerOn(page);
  const openTerms = async () => {
    await press('buy-button');
    await hook('buy-asset-sheet').getByText('Dai Stablecoin', { exact: true }).click();
    await page.getByText('Buy with credit card').click();
  };
  await openTerms();
  // Nobody answers at their address.
  await expect.poll(() => hook('accept-tos-button').getAttribute('aria-disabled')).toBe('true');
  await press('app-bar-left-button-0');
  await openTerms();
  await page.frameLocator('iframe').getByText('Who sells').waitFor();
  await press('accept-tos-button');

  await type('49.99');
  // Forcing skips Playwright's wait for an enabled button, so that a press below the minimum still
  // happens and brings the explanation.
  await hook('fiat-purchase-page-submit-btn').click({ force: true });
  await page.getByText('The minimum purchase required is €50').waitFor();
  // Five presses clear the five characters of '49.99'.
  for (let count = 0; count < 5; count += 1) await press('numeric-keyboard-btn-backspace');
  await type('100.05');
  await expectAmounts('€100.05EUR', '103.57 DAI');

  const provider = await pay();
  await provider.getByText('100.05 EUR for').waitFor();
  await page.getByText('Submitted').waitFor();
  await provider.getByRole('button', { name: 'Approve' }).click();
  await page.getByText('Approved').waitFor();
  const me = getAddress(ETHEREUM)(await getState()) as Address;
  // Compared with what the chain holds, to within 0.05, and not with what the wallet claims.
  expect(await holdingOf(me, DAI)).toBeCloseTo(103.57, 1);
  // The purchase page has left the stack, so going back from the details leads to the asset and
  // not to a form already paid.
  expect(namesOf(getPageStack(await getState()))).toEqual([
    'YOUR_ASSETS',
    'ASSET_DETAILS',
    'FIAT_PURCHASE_DETAILS_PAGE',
  ]);
});

test('a payment whose page never opened counts only once the user has opened it', async () => {
  await order('POST', '/faults', {
    kind: 'delay',
    milliseconds: 2000,
    path: '/hosted/functions/fiatPurchase-pay',
  });
  const { page, dispatch, getState } = await openWallet(await newPage());
  await dispatch(pushPage(ETHER));
  const { press, type, expectAmounts, pay } = buyerOn(page);
  // Closes the window while the backend still holds its answer back for 2 seconds. The wallet then
  // has nowhere to show the payment page, and must say so without listing a payment.
  const payTooHastily = async () => {
    await type('500');
    await expectAmounts('€500EUR', '0.16588 ETH');
    const early = await pay();
    await early.getByText('Your payment is being prepared').waitFor();
    await early.close();
    await page.getByText('The payment page could not open').waitFor();
    expect(getPayments(await getState())).toEqual([]);
  };
  await payTooHastily();
  // This button leads back to the form, with the amount still in place.
  await press('dialog-safe-button');
  await expectAmounts('€500EUR', '0.16588 ETH');
  // Back there, the user hears again that no price can be had.
  await order('POST', '/faults', { kind: 'fail', status: 500, path: QUOTES, times: 1 });
  // Enough time for the next quote, which is the one ordered to fail.
  await page.clock.fastForward(15_000);
  await page.getByText('Connection issue').waitFor();
  await press('dialog-primary-button');

  await dispatch(pushPage(ETHER));
  await payTooHastily();
  // The dialog's own press may open a window again, and this time it stays open, so the payment
  // gets listed.
  const windowOpens = page.waitForEvent('popup');
  await press('dialog-primary-button');
  await (await windowOpens).getByText('500 EUR for').waitFor();
  await page.getByText('Submitted').waitFor();
});

test('an amount of the coin is bought for dollars, and the payment is followed until it is gone', async () => {
  const { page, dispatch, getState } = await openWallet(await newPage());
  await dispatch(pushPage(ETHER));
  const { hook, press, type, expectAmounts, pay } = buyerOn(page);
  // A tap on the small amount makes it the one being typed, so the coin leads and the euros
  // follow.
  await press('amount-switcher-resting-amount');
  await type('0.10');
  await expectAmounts('0.10ETH', '€301.42 EUR');
  await hook('fiat-purchase-page-chip').getByText('USD').click();
  // The new currency keeps the 301.42 and recomputes the coin. The dollar sign is escaped because
  // the text becomes part of a regular expression.
  await expectAmounts('0.092001ETH', '\\$301.42 USD');
  await press('numeric-keyboard-btn-backspace');
  await expectAmounts('0.09200ETH', '\\$301.42 USD');

  const provider = await pay();
  await provider.getByText('0.092 ETH').waitFor();
  // Both outcomes come from the same provider page, one after the other: a declined payment must
  // still be followed, or the refund would go unnoticed.
  for (const [button, status] of [
    ['Decline', 'Declined'],
    ['Refund', 'Refunded'],
  ] as const) {
    await provider.getByRole('button', { name: button }).click();
    await page.getByText(status).waitFor();
  }
  // Read before the document is deleted, since the payment then vanishes from the state. The open
  // page goes on showing its amount.
  const { paymentId } = getPayments(await getState())[0]!;
  await order('DELETE', `/documents/payments/${paymentId}`);
  await expect.poll(async () => getPayments(await getState())).toEqual([]);
  await page.getByText('~0.092').waitFor();
});

test('quotes that come late say nothing, and only the first failure of a visit is told', async () => {
  const { page, dispatch, getState } = await openWallet(await newPage());
  // Gives the purchase page something to return to, so the checks below can tell one step back
  // from two.
  await dispatch(
    pushPage({ name: 'ASSET_DETAILS', props: { blockchain: ETHEREUM, address: INTERNAL_ETHER_ADDRESS } }),
  );
  const { press, type, expectAmounts } = buyerOn(page);

  await dispatch(pushPage(ETHER));
  // Holds back the first quote, asked while '500' is still being typed, until later ones have been
  // shown.
  await order('POST', '/faults', { kind: 'delay', milliseconds: 1500, path: QUOTES, times: 1 });
  await type('500');
  await expectAmounts('€500EUR', '0.16588 ETH');
  // Real time in the test process, longer than the delay of 1.5 seconds, so the late quote has
  // arrived before the amounts are checked again.
  await new Promise((resolve) => setTimeout(resolve, 2000));
  await expectAmounts('€500EUR', '0.16588 ETH');

  await page.context().setOffline(true);
  // Three more digits can make several quotes fail, yet one dialog closed must lead back exactly
  // one page.
  await page.keyboard.type('111');
  await page.getByText('Connection issue').waitFor();
  await press('dialog-primary-button');
  expect(namesOf(getPageStack(await getState())).at(-1)).toBe('ASSET_DETAILS');
  await page.context().setOffline(false);

  await order('POST', '/faults', { kind: 'delay', milliseconds: 1000, path: QUOTES });
  await dispatch(pushPage(ETHER));
  await type('5');
  // The page is left while its quote is still under way; then the connection goes, so the failure
  // has no page to be told on.
  await press('app-bar-left-button-0');
  await page.context().setOffline(true);
  await new Promise((resolve) => setTimeout(resolve, 1500));
  expect(namesOf(getPageStack(await getState())).at(-1)).toBe('ASSET_DETAILS');
  expect(await page.getByText('Connection issue').count()).toBe(0);
});

test('a payment that fails late leaves the page alone that has come on top', async () => {
  const { page, dispatch, getState } = await openWallet(await newPage());
  await dispatch(pushPage(ETHER));
  const { press, type, pay } = buyerOn(page);
  await type('60');
  // Another page is put on top before the request is broken off, which fixes the order that would
  // otherwise depend on timing.
  await page.route('**/fiatPurchase-paymentRequest', async (route) => {
    await dispatch(pushPage({ name: 'CONTACTS' }));
    await route.abort();
  });
  await pay();
  await page.getByText('Connection issue').waitFor();
  await press('dialog-primary-button');
  // Closing the dialog must remove neither page: a step back here would take CONTACTS, which has
  // nothing to do with the payment.
  expect(namesOf(getPageStack(await getState())).slice(-2)).toEqual(['FIAT_PURCHASE', 'CONTACTS']);
});
