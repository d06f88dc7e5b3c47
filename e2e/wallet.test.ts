/*
 * Tries out the main page of a wallet and what is reached from it: hiding and opening cards,
 * receiving, buying, identity, banners and very long lists. `open` walks in as a newcomer and adds
 * helpers for cards and the page stack. A test typically changes something through the pages, the
 * store or an `order` to the services, and then polls until the page or the state has followed.
 * What is ordered outlives the page, so it has to be taken back.
 */
import type { Locator } from 'playwright-core';
import { afterEach, expect, test } from 'vitest';
import { createEthTokenAsset, ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { getAssetsSuccess } from '~/store/assets/actions';
import { updateKycStatus, updateVerificationData } from '~/store/kyc/actions';
import { popPage, updateCurrentPage } from '~/store/navigator/actions';
import { getPageStack } from '~/store/navigator/selectors';
import { addBalances } from '~/store/personalBalances/actions';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import { vaultBackupDone } from '~/store/vault/actions';
import { updateSyncData } from '~/store/wallets/actions';
import { getAddress, isSynching } from '~/store/wallets/selectors';
import { at, openBrowser, order, swipe } from './browser';
import { enterWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();

// Runs after a failed test too, so that a fault ordered halfway through does not reach the next
// one.
afterEach(() => order('DELETE', '/faults'));

async function open() {
  const wallet = await enterWallet(await newPage());
  const { page, getState } = wallet;
  // There is no `last()` here: a click through `press` fails if the hook is on more than one
  // element, so duplicates have to be told apart by the caller.
  const hook = (name: string) => page.locator(`[data-hook="${name}"]`);
  return {
    ...wallet,
    hook,
    press: (name: string) => hook(name).click(),
    /** Presses a button that a card has moved off. */
    pressBeneath: (card: string, name: string) =>
      page
        .locator('[data-row]', { has: hook(card) })
        .locator(hook(name))
        .click(),
    /** The cards of the page, from top to bottom. */
    expectCards: (...symbols: string[]) =>
      expect.poll(() => hook('card-symbol').allTextContents()).toEqual(symbols),
    // The bottom page comes first and the visible one last, and the whole stack must match.
    expectPages: (...names: string[]) =>
      expect.poll(async () => getPageStack(await getState()).map(({ name }) => name)).toEqual(names),
  };
}

/** Draws the mouse over the screen, from the middle of an element. */
async function drag(element: Locator, x: number) {
  // The box is measured against the viewport and is null for an element that is not shown, so the
  // element has to be on screen.
  const box = (await element.boundingBox())!;
  const { mouse } = element.page();
  const [left, top] = [box.x + box.width / 2, box.y + box.height / 2];
  await mouse.move(left, top);
  await mouse.down();
  // Four moves instead of one jump: for 150 the pointer passes 37.5, 75 and 112.5 on its way, as a
  // hand would.
  await mouse.move(left + x, top, { steps: 4 });
  await mouse.up();
}

test('assets that a finger or the mouse has drawn aside are hidden, and come back', async () => {
  const { page, hook, press, pressBeneath, expectCards, expectPages } = await open();
  await expectCards('BTC', 'ETH', 'LTC', 'QIR');
  await swipe(hook('card-BTC'), 150);
  await pressBeneath('card-BTC', 'card-hide-btn');
  await expectCards('ETH', 'LTC', 'QIR');
  await drag(hook('card-LTC'), 150);
  await pressBeneath('card-LTC', 'card-hide-btn');
  await expectCards('ETH', 'QIR');

  await page.getByText('Hidden assets are listed inside "More"').click();
  await expectPages('PREFERENCES', 'HIDDEN_ASSETS');
  await expectCards('BTC', 'LTC');
  // Two cards offer this button at first, hence `first()`. Once BTC is gone a single one is left,
  // and the plain `press` below will do.
  await hook('card-show-btn').first().click();
  await expectCards('LTC');
  await press('card-show-btn');
  await page.getByText('No hidden assets').waitFor();
  await page.getByText('Asset brought back to your wallet').click();
  // Both return to their old places, not to the end of the list.
  await expectCards('BTC', 'ETH', 'LTC', 'QIR');
});

test('no card moves while a finger is down', async () => {
  const { page, hook, dispatch, expectSoon, fund } = await open();
  // The first search shows a notice that shifts the cards, so it has to be over before a position
  // is taken.
  await expectSoon(isSynching, false);
  // Positions may be fractions of a pixel, while the comparisons below are exact.
  const findTop = async () => Math.round((await hook('card-LTC').boundingBox())!.y);
  // The notice of the first search goes softly too.
  let top = Number.NaN;
  // Waits for two equal readings in a row. NaN equals nothing, so the first round can't pass;
  // readings of 300, 290 and 290 would end the wait at the third and leave 290 in `top`.
  await expect
    .poll(async () => {
      const last = top;
      top = await findTop();
      return top === last;
    })
    .toBe(true);
  // Playwright's own touchscreen only taps. Holding a finger down takes the DevTools protocol,
  // which ties this test to Chromium.
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x: 60, y: 90 });
  await dispatch(updateSyncData('litecoin', { complete: false }));
  await page.getByText('We are updating your balances').waitFor();
  // With this much, the card of Ether needs no more room for a warning.
  await fund(ETHEREUM, '1');
  // The store keeps the balance as text in the smallest unit: one Ether is a 1 with eighteen
  // zeros.
  await expectSoon(getBalanceValue(ETHEREUM, INTERNAL_ETHER_ADDRESS), `1${'0'.repeat(18)}`);
  // Longer than the cards need to make room.
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(await findTop()).toBe(top);
  // The protocol wants an empty list of points when the finger is lifted.
  await touch('touchEnd');
  // Both held-back changes now take effect together: 76 down for the notice and 49 up for the
  // smaller Ether card, so 27 down in all. When the notice has gone at the end of the test, only
  // the 49 remain.
  await expect.poll(findTop).toBe(top + 76 - 49);

  // What the finger lies on may go.
  const notice = (await page.getByText('We are updating your balances').boundingBox())!;
  // The finger is put on the top left corner of the notice.
  await touch('touchStart', notice);
  await dispatch(updateSyncData('litecoin', { complete: true }));
  // Waited for while the finger is still down: the notice must not be held back as the cards are.
  await page.getByText('We are updating your balances').waitFor({ state: 'detached' });
  await touch('touchEnd');
  await expect.poll(findTop).toBe(top - 49);
});

test('a card opens its asset, unless it is being moved', async () => {
  const { page, hook, dispatch, expectPages } = await open();
  const card = hook('card-ETH');
  // Out, and back by a little: the ends of both are clicks too.
  for (const way of [150, -1, -150, 40]) await drag(card, way);
  await expectPages('YOUR_ASSETS');
  // Three pixels on a closed card still pass for a click. The single pixel above opened nothing,
  // because the card had been drawn aside by then.
  await drag(card, 3);
  await expectPages('YOUR_ASSETS', 'ASSET_DETAILS');
  await dispatch(popPage());

  // Beneath a closed card nobody hears of them.
  const offered = page.getByRole('button', { name: /^(Hide|Info)$/ });
  // Searching by role skips what is hidden from assistive technology, so zero means that the
  // buttons are really withheld, not just covered.
  expect(await offered.count()).toBe(0);
  await card.getByRole('button').focus();
  // Starting from the card's own button, the focus goes through Hide and Info to Swap, and one
  // step back to Info.
  for (const [key, label] of [
    ['Tab', 'Hide'],
    ['Tab', 'Info'],
    ['Tab', 'Swap'],
    ['Shift+Tab', 'Info'],
  ]) {
    await page.keyboard.press(key!);
    // Gives the text of the focused element only if that element, or something in it, lies
    // uppermost at its centre. If another element covers it, or the centre is off screen, the
    // answer is false, so one comparison checks both the focus and the visibility.
    const isOnTop = () =>
      page.evaluate(() => {
        const { x, y, width, height } = document.activeElement!.getBoundingClientRect();
        const top = document.elementFromPoint(x + width / 2, y + height / 2);
        return document.activeElement!.contains(top) && document.activeElement!.textContent;
      });
    await expect.poll(isOnTop).toBe(label);
    // Hide and Info stay on offer even while the focus is on Swap.
    expect(await offered.count()).toBe(2);
  }
});

test('an asset shows what it receives, and warns before it does without a backup', async () => {
  const { page, press, fund, dispatch, expectSoon, expectPages } = await open();
  await press('card-ETH');
  await press('transfer-button');
  await page.getByText("You don't have any funds to transfer").waitFor();
  const deposit = () => page.getByRole('button', { name: 'Deposit' }).click();
  await deposit();
  await page.getByText('You did not backup your wallet yet').waitFor();
  // The warning does not forbid anything: this button goes on to the address.
  await press('dialog-safe-button');
  await expectPages('YOUR_ASSETS', 'ASSET_DETAILS', 'RECEIVE');
  // With the backup marked as done, the same button has to lead there without a dialog.
  await dispatch(popPage(), vaultBackupDone());
  await deposit();
  await expectPages('YOUR_ASSETS', 'ASSET_DETAILS', 'RECEIVE');
  await dispatch(popPage());

  const findRow = (text: string | RegExp) =>
    page
      .getByRole('button', { name: /^Received/ })
      .filter({ hasText: text })
      .waitFor();
  // One Ether is worth 3120.25 here: two make 6240.50, and half of one is 1560.125, shown as
  // 1560.13. The total further down is 2.5 × 3120.25 = 7800.625, shown as 7800.63.
  for (const [amount, worth] of [
    ['2', '6240.50'],
    ['0.5', '1560.13'],
  ] as const) {
    await fund('ethereum', amount);
    await expectSoon((state) => Object.keys(state.history.byId).length, amount === '2' ? 1 : 2);
    await findRow(`${amount} ETH${worth} USD`);
  }
  await page.getByText('7800.63 USD').waitFor();
  // As a restored wallet finds it: long settled, and never seen before.
  await fund('ethereum', '0.25');
  await order('POST', '/mine', { chain: 'ethereum', blocks: 21 });
  await expectSoon((state) => Object.keys(state.history.byId).length, 3);
  // The row now carries a date such as "Jan 5, 2024", directly after the word "Received" because
  // the texts are joined without a space.
  await findRow(/^Received\w{3} \d+, \d{4}.*0\.25 ETH/);

  // Set up before the page is opened, so that its request fails and the details have to appear
  // without the answer.
  await page.route('**/htmlProxy-getHtml', (request) => request.abort());
  await press('app-bar-right-button-1');
  await page.getByText('Nr. decimals').waitFor();
  await expectPages('YOUR_ASSETS', 'ASSET_DETAILS', 'ASSET_INFO');
  await press('app-bar-left-button-0');
  // The same button as at the start, but now there are funds, and it opens the form.
  await press('transfer-button');
  await expectPages('YOUR_ASSETS', 'ASSET_DETAILS', 'CREATE_TRANSACTION');
});

test('how to buy depends on the asset, and on what is known of the user', async () => {
  const { page, press, ask, dispatch, getState, expectPages, expectSoon } = await open();
  const user = getAddress(ETHEREUM)(await getState())!;
  // This document is filed under the address in lower case, while the identity order below takes
  // the address as the store has it.
  const tiers = `/documents/userSpecificTiers/wireTransfer/users/${user.toLowerCase()}`;
  // The exact match matters: a search for "Ether" would otherwise also find longer texts that
  // contain it.
  const buy = async (asset: string, method: string) => {
    await press('buy-button');
    await page.locator('[data-hook="buy-asset-sheet"]').getByText(asset, { exact: true }).click();
    await page.getByText(method).click();
  };
  const expectDialog = async (text: string) => {
    await page.getByText(text).waitFor();
    await press('dialog-safe-button');
  };
  const [wire, card] = ['Buy with wire transfer', 'Buy with credit card'];
  await buy('Ether', wire);
  await expectDialog('you need to verify your identity (Tier 2)');
  await order('PUT', tiers, { defaultTier: 'blocked' });
  // The new tier reaches the store by itself, but not at once. Buying sooner would still bring up
  // the dialog about the identity.
  await expectSoon((state) => state.userSpecificTiers.wireTransfer, { defaultTier: 'blocked' });
  await buy('Ether', wire);
  await expectDialog('You are currently not allowed to buy the asset Ether.');
  // The block concerns wire transfers alone, so the card still leads on.
  await buy('Ether', card);
  await expectPages('YOUR_ASSETS', 'FIAT_PURCHASE');
  await dispatch(popPage());

  await order('PUT', tiers, { defaultTier: 'unset' });
  await order('PUT', `/identity/${user}`, 'tier_2');
  await ask(updateKycStatus());
  await expectSoon((state) => state.userSpecificTiers.wireTransfer, { defaultTier: 'unset' });
  // For this token the credit card opens no page, although the user has reached tier 2 by now. The
  // wire transfer does.
  await buy('Zorva Token', card);
  await expectPages('YOUR_ASSETS');
  await buy('Zorva Token', wire);
  await expectPages('YOUR_ASSETS', 'WIRE_TRANSFER');
});

test('the identity service learns whose the address is', async () => {
  const { page, hook, press, dispatch, getState } = await open();
  // Fetched by the test itself and not by the page: the text to be signed is put into the store,
  // and the property of the page brings up the password prompt.
  const text = await fetch(`${at(3)}/identity/text/${getAddress(ETHEREUM)(await getState())}`, {
    method: 'POST',
  });
  await dispatch(updateVerificationData(await text.text()), updateCurrentPage({ showUnlockSheet: true }));
  const confirm = async () => {
    await hook('password-input').locator('input').fill(PASSWORD);
    await press('password-prompt-unlock-button');
  };
  // The first attempt is made to fail, to show that the prompt can be used again once the dialog
  // is closed and the service is back.
  await order('POST', '/faults', { kind: 'fail', status: 500, path: '/identity/verify-address' });
  await confirm();
  await page.getByText('The address verification service is not available').waitFor();
  await order('DELETE', '/faults');
  await press('dialog-primary-button');
  await confirm();
  await page.getByText('Address verified').waitFor();
  await expect.poll(() => page.getByText('Verify your ETH address').isVisible()).toBe(false);
});

test('banners follow the tier of the user', async () => {
  const { page, press, ask, getState } = await open();
  // Being attached is enough for most checks here, since a banner in the carousel need not be in
  // view; the same text may also occur there more than once.
  const banner = (text: string) => page.locator('[data-hook="carousel"]').getByText(text).first();
  await banner('Verify your identity to buy with a card').waitFor({ state: 'attached' });
  await order('PUT', `/identity/${getAddress(ETHEREUM)(await getState())}`, 'tier_1');
  await ask(updateKycStatus());
  await banner('One more step, and you can buy by bank transfer').waitFor({ state: 'attached' });

  // The user has tier 1 and the banner asks for 2, so the click brings up the dialog about the
  // identity and not the modal "Welcome". Afterwards the banner disappears although its document
  // is still there.
  await order('PUT', '/documents/ads/solo', {
    content: 'For few',
    action: 'modal',
    modal: { title: 'Welcome' },
    requiredTier: 2,
    configuration: { isSolo: true, singleVisualization: true },
  });
  await banner('For few').click();
  await page.getByText('you need to verify your identity (Tier 2)').waitFor();
  await press('dialog-safe-button');
  await banner('For few').waitFor({ state: 'detached' });
  // Taken back here because `afterEach` clears nothing but faults.
  await order('DELETE', '/documents/ads/solo');
});

test('hundreds of tokens open at once, and where they were left', async () => {
  const { page, hook, press, dispatch, expectPages, expectSoon } = await open();
  // The addresses count from 1 to 500 in hexadecimal, padded to forty digits: the last one ends in
  // 1f4.
  const tokens = Array.from({ length: 500 }, (_, index) =>
    createEthTokenAsset({
      address: `0x${(index + 1).toString(16).padStart(40, '0')}`,
      symbol: `T${index}`,
      name: `Token ${index}`,
      decimals: 18,
      verified: true,
    }),
  );
  // The actions are dispatched one after the other, so the assets are known when their balances
  // arrive.
  await dispatch(
    getAssetsSuccess(Object.fromEntries(tokens.map((token) => [token.id, token]))),
    addBalances(
      0,
      ETHEREUM,
      tokens.map(({ address }) => address),
    ),
  );
  // Until then a banner stands above the cards.
  await expectSoon(isSynching, false);
  // Of more than five hundred assets only the cards near the visible part may be in the document.
  expect(await hook('card-symbol').count()).toBeLessThan(50);
  // The wheel turns whatever lies under the pointer, so the pointer has to be over the list.
  await hook('card-QIR').hover();
  await page.mouse.wheel(0, 20_000);
  // The list glides on for a while: only where it comes to rest is kept.
  const isPlaceKept = () =>
    page.evaluate(() => {
      // Compares the position stored with the page to that of every scrolled element. A missing
      // value or zero never counts, so this can't succeed before the list has moved.
      const { props } = store.getState().navigator.pageStack.at(-1)!;
      const kept = props && 'personalWalletScrollTop' in props && props.personalWalletScrollTop;
      return [...document.querySelectorAll('*')].some(({ scrollTop }) => scrollTop > 0 && scrollTop === kept);
    });
  await expect.poll(isPlaceKept).toBe(true);
  // Reads the row at the very point that is clicked below, so the row opened is the one that must
  // be there again on return.
  const inTheMiddle = () =>
    page.evaluate(() => document.elementFromPoint(195, 390)?.closest('[data-row]')?.textContent);
  const before = await inTheMiddle();
  expect(before).toContain('Token');
  await page.mouse.click(195, 390);
  await expectPages('YOUR_ASSETS', 'ASSET_DETAILS');
  await press('app-bar-left-button-0');
  await expect.poll(inTheMiddle).toBe(before);
});
