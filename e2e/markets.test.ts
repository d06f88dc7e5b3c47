/*
 * Plays a trader on the exchange, from the list of pairs through a pair's book to orders that are
 * placed, filled and taken back. The pages are worked through their hooks, while the sandbox acts
 * as the exchange: it fills orders, changes settings and makes chosen paths fail, stall or lose an
 * answer. What the wallet shows is compared with its store, and orders are read from the exchange
 * itself. Much of the wallet's work hangs on timers, so the page's clock is moved on before a
 * result is expected. Orders need a wallet from the trader helper with a deposit, while a plain
 * one is enough for looking at the markets.
 */
import type { Page } from 'playwright-core';
import { parseEther } from 'viem';
import { expect, onTestFinished, test } from 'vitest';
import { ETHEREUM, etherAsset, getAssetId } from '~/lib/asset';
import { getAsset } from '~/store/assets/selectors';
import { getOrderbookSuccess, getPairsSuccess, togglePairsOrdering } from '~/store/exchange/actions';
import { getPairs } from '~/store/exchange/selectors';
import { resetPageStack } from '~/store/navigator/actions';
import { getCurrentPage } from '~/store/navigator/selectors';
import { closeDialog } from '~/store/notifications/actions';
import { getSnackbars } from '~/store/notifications/selectors';
import type { RootState } from '~/store/reducer';
import { getFeatureFlag } from '~/store/remoteConfig/selectors';
import { getAvailableBalanceValue } from '~/store/tradingBalances/selectors';
import { tradingWalletMustBeUpdated } from '~/store/tradingWallets/selectors';
import { updateUserSpecificTier } from '~/store/userSpecificTiers/actions';
import { at, openBrowser, order, swipe } from './browser';
import { DAI, mine, openActiveTrader } from './trader';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();

/**
 * An order as the exchange reports it. Amounts are decimal text in the smallest unit, so 100 DAI
 * is 100 followed by 18 zeros. Buying puts the token into the wanted amount, selling into the
 * offered one.
 */
type PlacedOrder = {
  readonly id: string;
  readonly type: string;
  readonly status: string;
  readonly offerTokenAmount: string;
  readonly wantTokenAmount: string;
};
/** What opens a pair, by its key. */
function openPair(state: RootState, key: string) {
  // The key must be among the pairs that the store has already loaded, or this throws. Tests that
  // open a pair early wait for its key first.
  const [baseId, quoteId] = [getPairs(state)[key]!.base, getPairs(state)[key]!.quote].map(({ address }) =>
    getAssetId(ETHEREUM, address),
  );
  return resetPageStack([{ name: 'EXCHANGE_PAIR', props: { baseId: baseId!, quoteId: quoteId! } }]);
}

/** It does not even tell its symbol. */
const NAMELESS = '0xdc64a140aa3e981100a9beca4e685f962f0cf6c9';
const PLACING = '/api/exchange-core';
const BOOK = '/api/trading-wallet/v1/pairs/base/DAI/quote/ETH/book';
/**
 * Asks the exchange and not the wallet, and takes the last order of its list. Before any order is
 * placed there is none to return.
 */
const latestOrder = async () => (await order<PlacedOrder[]>('GET', '/exchange/orders')).at(-1)!;

/** How a journey works the pages of the exchange. */
function handsOn(page: Page) {
  const find = (hook: string) => page.locator(`[data-hook="${hook}"]`);
  const press = (hook: string) => find(hook).first().click();
  // Dialogs that are in the document but hidden are left out, so this stands for the sheet that
  // the user sees.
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
    // The keys in the order of the document, which is how the tests see sorting: list-row-DAI-ETH
    // becomes DAI-ETH.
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
  // The form can offer only what the store knows as available, so the deposit has to arrive there
  // first.
  await expectSoon(getAvailableBalanceValue(DAI), String(parseEther('1000')));

  await dispatch(resetPageStack([{ name: 'EXCHANGE_MAIN' }]));
  await page.getByRole('button', { name: 'Price', exact: true }).click();
  await expect.poll(async () => (await listedPairs())[0]).toBe('GOLD-DAI');
  await find('search-tokens-input').fill('dai');
  // The filter works together with the search: dai alone leaves several markets, and with Any/ETH
  // only one remains.
  await press('pairs-filter');
  await page.getByText('Any/ETH').click();
  await expect.poll(listedPairs).toEqual(['DAI-ETH']);
  const content = find('exchange-main-page').locator('> div');
  // A single row fits the page, so there must be nothing left to scroll.
  expect(await content.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight)).toBe(0);
  // However soon the form is opened, it has the best price.
  await order('POST', '/faults', { kind: 'delay', milliseconds: 500, path: BOOK, times: 2 });
  // The book is now late by half a second for two requests, while the form is opened at once.
  await press('list-row-DAI-ETH');
  await press('exchange-buy-button');
  // Takes over the best price. With the amount of 100 entered below, it gives the 0.0323 ETH that
  // the sheet shows.
  await page.getByRole('button', { name: '0.000323 ETH' }).click();
  await type('total-field', '0.032312345678');
  // Moving to another field must not round or recalculate the total that was typed.
  await find('price-field').locator('input').focus();
  expect(await find('total-field').locator('input').inputValue()).toBe('0.032312345678');
  await type('amount-field', '100');
  await page.setViewportSize({ width: 320, height: 568 });
  await press('review-order-button');
  await sheet().getByText('0.0323 ETH').waitFor();
  const end = () =>
    sheet()
      .getByText('Confirm Order')
      .evaluate((button) => button.getBoundingClientRect().bottom);
  // Asked repeatedly, since the sheet may still be moving. The button's lower edge has to be
  // inside the screen's height of 568.
  await expect.poll(end).toBeLessThan(568);
  await page.setViewportSize({ width: 390, height: 780 });
  // Used up by one request, so the first confirmation is refused with this message and the second,
  // from the same sheet, goes through.
  const refusal = { kind: 'fail', status: 400, body: { message: 'One order a second' }, times: 1 };
  await order('POST', '/faults', { ...refusal, path: PLACING });
  await confirm();
  await page.getByText('One order a second').waitFor();
  await press('dialog-primary-button');
  await confirm();
  await press('dialog-primary-button');
  const bought = await latestOrder();
  expect(bought).toMatchObject({ type: 'buy', status: 'active', wantTokenAmount: String(parseEther('100')) });

  await page.getByText('Your Orders (1)').click();
  await page.getByText('100 DAI').click();
  // Half of the order is filled: 50 of 100 DAI. The rest stays open and can still be cancelled.
  await order('POST', '/exchange/fill', { id: bought.id, part: 0.5 });
  await mine();
  // Time for the page to ask for its orders again.
  await page.clock.runFor(11_000);
  await page.getByText('50 of 100 DAI').waitFor();
  await page.getByText('Cancel Order').first().click();
  await confirm();
  await expect.poll(async () => (await latestOrder()).status).toBe('cancelled');

  await press('exchange-sell-button');
  // The 1000 DAI of the deposit and the 50 that were bought.
  await page.getByRole('button', { name: '1050 DAI' }).click();
  await press('review-order-button');
  // The order reaches the exchange, but the answer does not reach the wallet. So the order is
  // active while the wallet cannot be sure of it, and must say so instead of calling it failed.
  await order('POST', '/faults', { kind: 'lostAnswer', path: PLACING, times: 1 });
  await confirm();
  const sold = { type: 'sell', status: 'active', offerTokenAmount: String(parseEther('1050')) };
  await expect.poll(latestOrder).toMatchObject(sold);
  await page.clock.fastForward(60_000);
  await page.getByText('Your order may stand all the same').waitFor();
  await press('dialog-primary-button');
  // Nobody is asked to place it again.
  await expect.poll(() => sheet().count()).toBe(0);
  // Back from the form to the pair, where an order can also be cancelled by swiping its row to the
  // left.
  await press('app-bar-left-button-0');
  await swipe(page.getByText('1050 DAI'), -60);
  await page.locator('[data-action="cancel-order-open-unlock"]').click();
  await confirm();
  await expect.poll(async () => (await latestOrder()).status).toBe('cancelled');
});

test('an order waits for what it needs, and only an owner sells before the sale has ended', async () => {
  const wallet = await openActiveTrader(await newPage());
  const { page, me, dispatch, expectSoon, getState } = wallet;
  const { find, press, confirm } = handsOn(page);
  // Closes the dialog of the last obstacle first, as it would otherwise lie over the new pair. The
  // state is read at each call, so changed pairs are taken into account.
  const open = async (pair: string) => dispatch(closeDialog(), openPair(await getState(), pair));

  // Opens the pair anew for each side, so the text found for selling cannot be left over from
  // buying.
  const expectObstacle = async (pair: string, texts: readonly [buy: string, sell: string]) => {
    for (const [index, side] of ['buy', 'sell'].entries()) {
      await open(pair);
      await press(`exchange-${side}-button`);
      await page.getByText(texts[index]!).waitFor();
    }
  };
  const identity = (side: string) => `To ${side} TICKET you need to verify your identity (Tier 1)`;
  await expectObstacle('TICKET-DAI', [identity('buy'), identity('sell')]);
  // Set in the store directly. The lock is for one pair and has to stop both sides of it.
  await dispatch(updateUserSpecificTier({ key: 'dex', data: { 'DAI-ETH': 'blocked' } }));
  await expectObstacle('DAI-ETH', ['Active lock', 'Active lock']);

  // The exchange names another token for QIR, of which nobody knows anything.
  const { 'QIR-ETH': qir, ...others } = getPairs(await getState());
  // Only the address differs. The symbol remains QIR, so the wallet has to tell the tokens apart
  // by address.
  const base = { ...qir!.base, address: NAMELESS };
  await dispatch(getPairsSuccess({ ...others, 'QIR-ETH': { ...qir!, base } }));
  // The warning depends on the token being noted as unknown, which happens some time after the
  // pairs have come.
  await expectSoon((state) => getAsset(ETHEREUM, NAMELESS)(state).unknown, true);
  await expectObstacle('QIR-ETH', ['Not the QIR you know', 'Not the QIR you know']);

  await open('cDAI-DAI');
  // Skips Playwright's own checks of whether the button can be clicked, so that the press is made
  // while selling is closed.
  await find('exchange-sell-button').click({ force: true });
  await expectSoon((state) => getSnackbars(state).at(-1)?.text, 'Sell orders are not open yet');
  // The sale is still closed to others. Being named as an owner is what lets this wallet go on to
  // the password.
  await order('PUT', '/settings/exchangeSpecialSells', { 'cDAI-DAI': { owners: [me] } });
  await find('exchange-sell-button').click();
  await confirm();
  await page.getByText('Sell\u00a0cDAI').waitFor();

  const { address } = await order<{ address: string }>('POST', '/exchange/exchange');
  // The setting now points to a newly made exchange, which the trading wallet does not know yet.
  // Both sides wait until it is updated.
  await order('PUT', '/settings/exchangeConfig', { address, enabled: true });
  await expectSoon(tradingWalletMustBeUpdated('exchange'), true);
  await expectObstacle('DAI-ETH', ['Update required', 'Update required']);

  // The markets tell of it when they are opened, and not when the user comes back to them.
  await dispatch(closeDialog(), resetPageStack([{ name: 'EXCHANGE_MAIN' }]));
  await page.getByText('Update required').waitFor();
  await press('dialog-safe-button');
  await press('app-bar-right-button-0');
  // The list has to be there before the count below, or a page not yet drawn would also show no
  // dialog.
  await find('search-tokens-input').waitFor();
  expect(await page.getByText('Update required').count()).toBe(0);

  // Scrolls the markets down, so that the other tab is opened from a position where its head could
  // be out of sight.
  await find('list-row-iDAI-DAI').scrollIntoViewIfNeeded();
  await find('tabs').getByText('Trading Wallet').click();
  // Its head is what the other tab had scrolled away.
  await expect.poll(async () => (await page.getByText('Top Up').first().boundingBox())?.y).toBeGreaterThan(0);
  await find('tabs').getByText('Markets').click();
  await find('search-tokens-input').waitFor();
  expect(await page.getByText('Update required').count()).toBe(0);
});

test('a pair of which the exchange does not tell any more stays as it was, under a banner', async () => {
  const { page, dispatch, expectSoon, getState } = await openWallet(await newPage());
  const { press } = handsOn(page);
  // The pairs are loaded after the wallet is open, and opening one that is not there yet would
  // throw.
  await expectSoon((state) => Object.keys(getPairs(state)).includes('DAI-ETH'), true);
  await dispatch(openPair(await getState(), 'DAI-ETH'));
  const offer = page.getByText('0.000326', { exact: true });
  const banner = page.getByText('The exchange is unreachable');
  await offer.waitFor();

  // An answer with an error and no answer at all must look the same to the user. Silence shows
  // only after a time limit, which is why the clock runs for longer than it does for the recovery.
  for (const fault of [{ kind: 'fail', status: 500 }, { kind: 'silence' }]) {
    await order('POST', '/faults', { ...fault, path: '/api/trading-wallet' });
    await page.clock.runFor(16_000);
    await banner.waitFor();
    // The last known offer must stay on the page below the banner.
    expect(await offer.isVisible()).toBe(true);
    await order('DELETE', '/faults');
    await page.clock.runFor(6000);
    await banner.waitFor({ state: 'detached' });
  }

  const row = { price: '0.00032767', volume: '1', total: '1' };
  // The first row has a volume that is no number, and the sell side is missing. The good row must
  // be shown all the same.
  const body = { data: { buy: { results: [{ ...row, volume: 'x' }, row] } } };
  await order('POST', '/faults', {
    kind: 'fail',
    status: 200,
    body,
    path: BOOK,
  });
  await page.clock.runFor(6000);
  await page.getByText(row.price).waitFor();
  await order('DELETE', '/faults');

  // This wallet was opened without the trader's preparation, so it has no trading wallet to place
  // an order with.
  await press('exchange-buy-button');
  await page.getByText('To place an order you need to create the Trading Wallet').waitFor();
});

test('prices that come move no pair under a finger', async () => {
  const { page, dispatch, expectSoon, getState } = await openWallet(await newPage());
  const { find, listedPairs } = handsOn(page);
  await dispatch(resetPageStack([{ name: 'EXCHANGE_MAIN' }]), togglePairsOrdering('price', 'hybrid'));
  await expect.poll(async () => (await listedPairs())[0]).toBe('GOLD-DAI');
  // A click would press and release at once. Sending the touches through the browser's protocol
  // leaves room between them for a new price.
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  // Measured before the price changes, so the finger stays where the row was.
  const { x, y } = (await find('list-row-DAI-ETH').getByText('DAI').boundingBox())!;
  await touch('touchStart', { x: x + 4, y: y + 4 });
  const pairs = getPairs(await getState());
  // High enough to bring DAI-ETH to the top of a list sorted by price. If the rows moved now,
  // another pair would lie under the finger.
  await dispatch(getPairsSuccess({ ...pairs, 'DAI-ETH': { ...pairs['DAI-ETH']!, lastPrice: '99999' } }));
  // Longer than a row needs to its new place.
  await page.clock.runFor(500);
  // The end of a touch carries no points. It completes the tap, and the pair opened must be the
  // one first touched.
  await touch('touchEnd');
  await expectSoon((state) => getCurrentPage(state)?.props, {
    baseId: getAssetId(ETHEREUM, DAI),
    quoteId: etherAsset.id,
  });
});

test('when offers go, those that come into view are drawn', async () => {
  const { page, dispatch, expectSoon, getState } = await openWallet(await newPage());
  await expectSoon((state) => Object.keys(getPairs(state)).includes('DAI-ETH'), true);
  await dispatch(openPair(await getState(), 'DAI-ETH'));
  // The locator is looked up again at each use, so it stands for whichever buy offer comes first
  // at that moment.
  const best = page.locator('[data-order-type="buy"]').first();
  await best.waitFor();
  // Prices from 0.01000 to 0.01199, far more rows than the screen can hold.
  const results = Array.from({ length: 200 }, (_, place) => ({
    price: `0.0${1000 + place}`,
    volume: '1',
    total: '1',
  }));
  await dispatch(getOrderbookSuccess('DAI', 'ETH', { buy: { results }, sell: { results } }));
  // Rows out of view are not kept in the document, so with this many offers no buy offer is left
  // there.
  await best.waitFor({ state: 'detached' });
  // The exchange tells of the few that there are.
  await page.clock.runFor(6000);
  // The long list has shrunk to a few, and the rows now in view must be drawn without the user
  // scrolling.
  await best.waitFor();
});

test('with a choice of markets, the list comes back where it was left', async () => {
  const { page, dispatch, expectSoon } = await openWallet(await newPage());
  const { press, listedPairs, find } = handsOn(page);
  // A low screen, so that the wanted row can be reached only by scrolling.
  await page.setViewportSize({ width: 390, height: 400 });
  const { fields } = await (await fetch(`${at(3)}/hosted/documents/settings/2`)).json();
  // The settings are shared with later tests. They are put back even if this one fails, from the
  // copy read before the flag is changed.
  onTestFinished(() => order('PUT', '/documents/settings/2', fields));
  await order('PUT', '/settings/featureFlags', { isSecurityDexEnabled: true });
  await expectSoon(getFeatureFlag('isSecurityDexEnabled'), true);
  await dispatch(resetPageStack([{ name: 'EXCHANGE_MAIN' }]));
  await press('securities-card');
  await expect.poll(listedPairs).toEqual(['SUN-DAI', 'SUN-ETH']);
  await press('app-bar-left-button-0');
  await press('hybrid-card');

  const row = find('list-row-iDAI-DAI');
  await row.scrollIntoViewIfNeeded();
  // The list glides, and where it comes to rest is kept a moment later.
  await expectSoon((state) => {
    // Leaving earlier would keep an old position. On another page, or before a position is noted,
    // the comparison is false and the wait goes on.
    const shown = getCurrentPage(state);
    return shown?.name === 'EXCHANGE' && Number(shown.props?.lastScrollTop) > 0;
  }, true);
  const { y } = (await row.boundingBox())!;
  await row.getByText('iDAI').click();
  await press('app-bar-left-button-0');
  // The row has to return to the same height on the screen, not merely be visible.
  await expect.poll(async () => (await row.boundingBox())?.y).toBe(y);
});
