/*
 * Checks what the pages offer to people who listen to them or use the keyboard. One reader works
 * on the browser's accessibility tree, finding elements by role and name, while the other tests
 * look at the focused element and at alerts. The pages are brought up by dispatching to the store,
 * and the checks poll, since the focus and the tree follow the state with a delay.
 */
import type { Page } from 'playwright-core';
import { afterEach, expect, test } from 'vitest';
import { INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { pushPage, resetPageStack } from '~/store/navigator/actions';
import { closeDialog, showDialog, startLoader, stopLoader } from '~/store/notifications/actions';
import { setLanguage } from '~/store/preferences/actions';
import { openBrowser, order } from './browser';
import { holdingOf, mine, openActiveTrader } from './trader';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();
afterEach(() => order('DELETE', '/faults'));

/** How long a payment is under way, in milliseconds. */
const DELAY = 2000;
/**
 * Serves both as the path that is slowed down and as the end of the address that the test waits
 * for.
 */
const SENDING = '/api/v1/transaction/raw';

/** Somebody who has the pages read aloud: they press what is offered there, whatever lies over it on the screen. */
async function openReader(page: Page) {
  // The tree is read over the DevTools protocol, so this needs a Chromium browser.
  const session = await page.context().newCDPSession(page);
  // Reads the whole tree anew for each call, as the page may have changed since. Ignored and
  // disabled nodes do not count as offered, and the case of the name does not matter.
  async function find(role: string, name: string) {
    const { nodes } = await session.send('Accessibility.getFullAXTree');
    const found = nodes.filter(
      (node) =>
        !node.ignored &&
        node.role?.value === role &&
        node.name?.value.toLowerCase() === name.toLowerCase() &&
        !node.properties?.some((property) => property.name === 'disabled' && property.value.value),
    );
    // Of several matches the last one in the tree is taken. Without a match the result is
    // undefined, which callers read as not offered.
    const backendNodeId = found.at(-1)?.backendDOMNodeId;
    return backendNodeId && (await session.send('DOM.resolveNode', { backendNodeId })).object.objectId;
  }
  // Does nothing when the element is not there and tells so by false, which lets the payment test
  // try again and again without failing.
  const call = async (functionDeclaration: string, role: string, name: string) => {
    const objectId = await find(role, name);
    if (objectId) await session.send('Runtime.callFunctionOn', { objectId, functionDeclaration });
    return Boolean(objectId);
  };
  return {
    isOffered: async (role: string, name: string) => Boolean(await find(role, name)),
    // Clicks the element itself and not a point on the screen, so an overlay does not stop it as
    // it would stop a click by Playwright.
    press: (name: string) => call('function () { this.click(); }', 'button', name),
    async type(name: string, text: string) {
      // The old text is selected so that the new one replaces it. If there is no such field,
      // nothing is typed, as it would land wherever the focus is.
      const isReady = await call('function () { this.focus(); this.select(); }', 'textbox', name);
      if (isReady) await page.keyboard.insertText(text);
    },
  };
}

test('a payment leaves once, however often its buttons are looked for', async () => {
  const page = await newPage();
  const { dispatch, tradingWallet } = await openActiveTrader(page);
  const { isOffered, press, type } = await openReader(page);
  await dispatch(pushPage({ name: 'DEPOSIT', props: { address: INTERNAL_ETHER_ADDRESS } }));
  const hear = (role: string, name: string) => expect.poll(() => isOffered(role, name)).toBe(true);
  await hear('textbox', 'Amount');
  await type('Amount', '0.25');
  await hear('button', 'Proceed');
  await press('Proceed');
  await hear('textbox', 'Password');
  // The sheet lies over them.
  expect(await isOffered('textbox', 'Amount')).toBe(false);
  await type('Password', PASSWORD);
  // Both gateways take their time for the first one.
  await order('POST', '/faults', {
    kind: 'delay',
    milliseconds: DELAY,
    path: SENDING,
    times: 2,
  });
  // Set up before the press, so that the request cannot slip by.
  const leaving = page.waitForRequest(`**${SENDING}`);
  await press('Confirm Transaction');
  await leaving;

  // From here the first payment is still under way. The sheet is closed and opened again, as by
  // somebody who thinks that nothing has happened.
  await press('Close');
  await press('Proceed');
  // Keeps trying for 4 seconds, twice the delay, so that attempts fall both during the first
  // payment and after it. Steps that are not offered are passed over.
  for (const start = Date.now(); Date.now() < start + 2 * DELAY; ) {
    await type('Password', PASSWORD);
    await press('Confirm Transaction');
  }
  await mine();
  // A second payment would make this 0.5.
  expect(await holdingOf(tradingWallet)).toBe(0.25);
});

test('the focus is within what lies on top, and says what it is', async () => {
  const page = await newPage();
  const { dispatch } = await openWallet(page);
  const { isOffered } = await openReader(page);
  const expectHeard = (text: string) =>
    expect
      .poll(() =>
        page.evaluate(() => {
          // The label comes first, as a screen reader would prefer it, and the text stands in only
          // where there is no label.
          const { ariaLabel, textContent } = document.activeElement!;
          return ariaLabel ?? textContent;
        }),
      )
      .toBe(text);
  const words = page.locator('[data-hook="word-list-input"]:focus');

  await dispatch(resetPageStack([{ name: 'LANGUAGE' }]));
  await expectHeard('Choose Language');
  // The loader lies over the dialog, so it has the focus, and the dialog is not even in the tree
  // until the loader stops.
  await dispatch(startLoader(), showDialog({ title: 'Really?' }));
  await expectHeard('Please wait');
  expect(await isOffered('dialog', 'Really?')).toBe(false);
  await dispatch(stopLoader());
  await expectHeard('Really?');
  await dispatch(showDialog({ title: 'Done' }));
  await expectHeard('Done');
  // With nothing on top any more, the focus goes back to the page.
  await dispatch(closeDialog());
  await expectHeard('Choose Language');

  // Nobody has seen the field before, so that it is what the page is for.
  await dispatch(startLoader(), resetPageStack([{ name: 'RESTORE_PHRASE' }]));
  await expectHeard('Please wait');
  await dispatch(stopLoader());
  await words.waitFor();
  await dispatch(showDialog({ title: 'Really?' }));
  await expectHeard('Really?');
  // Now it would open a phone's keyboard, which nobody has asked for.
  await dispatch(closeDialog());
  await expectHeard('Restore');
});

test('whoever uses the Tab key sees where they are, above the bar at the foot of the page', async () => {
  const page = await newPage();
  // Nothing glides.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const { dispatch } = await openWallet(page);
  const readFocus = () =>
    page.evaluate(() => {
      const focused = document.activeElement!;
      const { outlineStyle, boxShadow } = getComputedStyle(focused);
      const bar = document.querySelector('footer')!;
      return {
        name: focused.ariaLabel ?? focused.textContent,
        // A field has its cursor, and a switch shows the focus on its thumb.
        isShown: focused.matches('input') || outlineStyle !== 'none' || boxShadow !== 'none',
        isClear: focused.getBoundingClientRect().bottom <= bar.getBoundingClientRect().top,
        isInBar: bar.contains(focused),
      };
    });
  // Each page comes with an element to wait for, so that the Tab key does not set out before the
  // content is there.
  for (const [name, last] of [
    ['PREFERENCES', 'preference-instance-id'],
    ['EXCHANGE_MAIN', 'list-row-iDAI-DAI'],
  ] as const) {
    await dispatch(resetPageStack([{ name }]));
    await page.locator(`[data-hook="${last}"]`).waitFor();
    const passed = [];
    // Ends when the focus reaches the bar. There is no limit of its own: if the bar is never
    // reached, the time limit of the test ends it.
    for (;;) {
      await page.keyboard.press('Tab');
      const focus = await readFocus();
      if (focus.isInBar) break;
      passed.push(focus);
    }
    // An empty list would pass the next check, so a fair number of stops is required first.
    expect(passed.length).toBeGreaterThan(10);
    // Compares the offending stops with none, so that a failure shows their names.
    expect(passed.filter(({ isShown, isClear }) => !isShown || !isClear)).toEqual([]);
  }
});

test('what is wrong with a password is said where only a colour shows it, in the language of the user', async () => {
  const page = await newPage();
  const { dispatch } = await openWallet(page);
  await dispatch(setLanguage('it'), pushPage({ name: 'UNLOCK_WALLET', props: { goBack: true } }));
  const field = page.getByLabel('Password', { exact: true });
  // The empty password is refused as missing, the other as wrong. Both messages must stand in an
  // alert, which is what gets them read aloud.
  for (const [password, alert] of [
    ['', 'Campo obbligatorio'],
    ['wrong horse', 'Password errata'],
  ] as const) {
    await field.fill(password);
    await field.press('Enter');
    await page.getByRole('alert').getByText(alert).waitFor();
  }
});
