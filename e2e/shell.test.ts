/*
 * Tests the frame around the pages: the back action, the layers of loader, dialog and lock, the
 * keyboard, scrolling, and pages that are framed, fetched, unknown or broken. Most tests start
 * with open, a phone without a wallet, and bring about a situation by dispatching actions straight
 * to the store in the page. They then act as a user would and compare the names on the navigator's
 * stack, or what is visible, with what should be there.
 */
import type { Route, Page as Tab } from 'playwright-core';
import { expect, test } from 'vitest';
import { optOut } from '~/store/dataCollection/actions';
import { leaveUnlock, popPage, pushPage, resetPageStack } from '~/store/navigator/actions';
import type { Page } from '~/store/navigator/pageProps';
import { showDialog, startLoader, stopLoader } from '~/store/notifications/actions';
import { setLanguage } from '~/store/preferences/actions';
import type { Action } from '~/store/shared/actions';
import { startBiometricUnlock } from '~/store/ui/unlockWallet/actions';
import { resetWallet } from '~/store/wallets/actions';
import { at, openBrowser, PAGES } from './browser';
import { surround } from './device';
import { openWallet } from './wallet';

const { newPage } = openBrowser();

const hook = (tab: Tab, name: string) => tab.locator(`[data-hook="${name}"]`);
/**
 * The actions travel into the page as plain data, so one that carries a function cannot be sent
 * this way and has to be built inside the page.
 */
const dispatch = (tab: Tab, ...actions: Action[]) =>
  tab.evaluate((actions) => {
    for (const action of actions) store.dispatch(action);
  }, actions);
/**
 * Names run from the bottom of the stack to the page on top. The check polls, so it also passes if
 * the names are right only for a moment.
 */
const expectStack = (tab: Tab, ...names: string[]) =>
  expect
    .poll(() => tab.evaluate(() => store.getState().navigator.pageStack.map(({ name }) => name)))
    .toEqual(names);

/** The application on a phone without a wallet. */
async function open(): Promise<Tab> {
  const tab = await newPage();
  await surround(tab);
  await tab.goto(`${PAGES}/store.html?device=phone`);
  // The start has to be over first, or its own navigation could change the stack that a test sets
  // up.
  await hook(tab, 'create-or-restore-page-wrapper').waitFor();
  return tab;
}

test('the device’s back action takes a page away only where there is one to go to', async () => {
  // Puts the given pages on the stack, goes back once and compares the whole stack. Where the
  // expected names repeat the given ones, the press must change nothing.
  const expectBack = async (tab: Tab, pages: readonly Page[], ...expected: string[]) => {
    await dispatch(tab, leaveUnlock(pages));
    // Going back takes effect later. A stack that should stay the same would pass at once, so the
    // event is awaited first, with its listener in place before the press.
    await tab.evaluate(
      () =>
        new Promise((resolve) => {
          addEventListener('popstate', resolve, { once: true });
          history.back();
        }),
    );
    await expectStack(tab, ...expected);
  };
  const assets: Page = { name: 'YOUR_ASSETS' };
  const details: Page = { name: 'ASSET_DETAILS', props: { address: 'bitcoin', blockchain: 'bitcoin' } };
  const unlock: Page = { name: 'UNLOCK_WALLET' };
  const lock: Page = { name: 'UNLOCK_WALLET', props: { goBack: true } };

  const { page: tab } = await openWallet(await newPage());
  await expectBack(tab, [{ name: 'EXCHANGE_MAIN' }], 'YOUR_ASSETS');
  await expectBack(tab, [assets], 'YOUR_ASSETS');
  await expectBack(tab, [{ name: 'CHANGE_PASSWORD_COMPLETE' }], 'CHANGE_PASSWORD_COMPLETE');
  await expectBack(tab, [assets, details], 'YOUR_ASSETS', 'ASSET_DETAILS');

  await dispatch(tab, resetWallet());
  // Going back must not take the lock away from the page it covers.
  await expectBack(tab, [assets, lock], 'YOUR_ASSETS', 'UNLOCK_WALLET');
  await expectBack(tab, [unlock], 'UNLOCK_WALLET');
  await expectBack(tab, [unlock, { name: 'ROOTED_DEVICE' }], 'UNLOCK_WALLET');
  await expectBack(tab, [{ name: 'GENERIC_ERROR' }], 'GENERIC_ERROR');

  const first: Page = { name: 'CREATE_OR_RESTORE' };
  await expectBack(await open(), [first, { name: 'TERMS' }], 'CREATE_OR_RESTORE', 'TERMS');
});

test('quick presses of the back button leave a busy page, and what was typed in it, where they are', async () => {
  const tab = await open();
  await dispatch(tab, pushPage({ name: 'CREATE_WALLET' }));
  const field = tab.getByLabel('Create a password');
  await field.fill('half a passw');
  // Makes all the presses in one go and then blocks the page, so that they are waiting when it
  // gets to them. The result is how much the history has grown.
  const press = (times: number) =>
    tab.evaluate(async (times) => {
      const { length } = history;
      let heard = 0;
      const all = new Promise<void>((resolve) => {
        // The promise is fulfilled at the last of the expected events. If a press had left the
        // application, it would never be.
        addEventListener('popstate', () => ++heard === times && resolve());
      });
      for (let press = 0; press < times; press += 1) history.back();
      const busyUntil = performance.now() + 300;
      // The empty loop is the busy page: no event can be handled until 300 milliseconds are over.
      while (performance.now() < busyUntil);
      await all;
      return history.length - length;
    }, times);
  // What the first presses have taken is there again for the next ones.
  expect([await press(9), await press(2), await press(9)]).toEqual([0, 0, 0]);
  expect(await field.inputValue()).toBe('half a passw');
});

test('the loader covers a dialog, the lock hides it, and each gives it back', async () => {
  const tab = await open();
  // Asks which element lies at a point of the screen, so a dialog that exists but is covered does
  // not count. The text may be in an attribute or in the content of the nearest element with a
  // hook or a role.
  const expectOnTop = (text: string) =>
    expect
      .poll(() =>
        tab.evaluate(() => document.elementFromPoint(195, 390)?.closest('[data-hook], [role]')?.outerHTML),
      )
      .toContain(text);
  await dispatch(tab, showDialog({ title: 'Delete the contact?' }), startLoader());
  await expectOnTop('data-hook="loader"');
  await dispatch(tab, stopLoader());
  await expectOnTop('Delete the contact?');
  await dispatch(tab, pushPage({ name: 'UNLOCK_WALLET', props: { goBack: true } }));
  // The open quotation mark is meant to match any hook whose name begins with unlock.
  await expectOnTop('data-hook="unlock');
  await dispatch(tab, leaveUnlock());
  await expectOnTop('Delete the contact?');
});

test('a double click on a dialog presses nothing that lies beneath it', async () => {
  const tab = await open();
  // No dialog is dispatched here: arriving at the wallet page brings one up. The test of the keys
  // below opts out first and so goes without it.
  await dispatch(tab, resetPageStack([{ name: 'YOUR_ASSETS' }]));
  // The first click closes the dialog, and the second falls on whatever lies in the same place.
  await hook(tab, 'dialog-safe-button').dblclick();
  await expectStack(tab, 'YOUR_ASSETS');
});

test('keys reach nothing that is covered', async () => {
  const tab = await open();
  await dispatch(tab, optOut(), resetPageStack([{ name: 'YOUR_ASSETS' }]));
  // This button would lead to another page on Enter, so the focus is left on it when the loader
  // comes up.
  await hook(tab, 'bottom-navigation-contacts').focus();
  await dispatch(tab, startLoader());
  for (const key of ['Enter', 'Tab', 'Enter']) await tab.keyboard.press(key);
  await dispatch(tab, stopLoader(), showDialog({ title: 'Delete the contact?', closeable: false }));
  // The dialog cannot be closed, so it stays in place for all four keys. A press that got through
  // would show as another page on the stack.
  for (const key of ['Tab', 'Enter', 'Tab', 'Enter']) await tab.keyboard.press(key);
  await expectStack(tab, 'YOUR_ASSETS');
});

test('a page that has gone, and a password in it, leaves the memory too', async () => {
  const tab = await open();
  await dispatch(tab, pushPage({ name: 'CREATE_WALLET' }));
  const field = tab.getByLabel('Create a password');
  await field.fill('correct horse');
  // It was pressed last, and has the focus.
  await field.click();
  // The handle holds a weak reference and not the field, so the test itself does not keep the
  // field alive.
  const memory = await field.evaluateHandle((input) => new WeakRef(input));
  await dispatch(tab, popPage());
  const session = await tab.context().newCDPSession(tab);
  // Each poll forces a collection through the browser's debugging protocol, then looks whether the
  // reference is empty. Repeating it allows for whatever lets go of the field a little later.
  const isGone = async () => {
    await session.send('HeapProfiler.collectGarbage');
    return memory.evaluate((field) => field.deref() === undefined);
  };
  await expect.poll(isGone).toBe(true);
});

test('the page tells in which language it speaks', async () => {
  const tab = await open();
  // The wallet calls the language kr, while the page has to carry the standard code ko.
  await dispatch(tab, setLanguage('kr'));
  await tab.locator('html[lang="ko"]').waitFor();
});

test('in a wide window, a wheel beside the page scrolls it', async () => {
  const tab = await open();
  // The window is so low that the page has something to scroll, and so wide that the pointer can
  // stand beside it.
  await tab.setViewportSize({ width: 1280, height: 240 });
  await dispatch(tab, pushPage({ name: 'CREATE_WALLET' }));
  const field = tab.getByLabel('Create a password');
  const top = async () => (await field.boundingBox())!.y;
  const before = await top();
  await tab.mouse.move(100, 150);
  await tab.mouse.wheel(0, 20);
  // Scrolling down by 20 moves the field up by 20, so the wheel has reached the page in full and
  // once.
  await expect.poll(top).toBe(before - 20);
});

test('a page that nobody knows, or none at all, is the wallet page', async () => {
  const tab = await open();
  // Every plain object inherits a property of this name, so a simple lookup in a table of pages
  // would find something that is no page.
  const inherited = { name: 'constructor' } as unknown as Page;
  await dispatch(tab, resetPageStack([{ name: 'CONTACTS' }, inherited]));
  await hook(tab, 'your-assets-page-wrapper').waitFor();
  await expectStack(tab, 'CONTACTS', 'YOUR_ASSETS');
  // Two pages are taken off a stack of two. The wallet page stands in for the empty stack.
  await dispatch(tab, popPage(), popPage());
  await expectStack(tab, 'YOUR_ASSETS');
});

test('a framed page cannot leave its frame, and the user can leave it', async () => {
  const tab = await open();
  const address = tab.url();
  // The second property is not one that the page declares, and the count of zero below shows that
  // it was not passed on to an element.
  const props = { url: `${at(4)}/pages/leave`, 'data-hook': 'not declared' };
  await dispatch(tab, resetPageStack([{ name: 'CONTACTS' }, { name: 'IN_APP_WEB_PAGE', props }]));
  const frame = tab.frameLocator('iframe');
  await frame.getByText('Take your prize').click();
  await frame.getByText('Claim it').click();
  expect(await hook(tab, 'not declared').count()).toBe(0);
  await hook(tab, 'app-bar-right-button-0').click();
  await expectStack(tab, 'CONTACTS');
  // Had a click in the frame led the whole window away, its address would be another one now.
  expect(tab.url()).toBe(address);
});

test('a fetched page runs no scripts, and its links to new windows leave the application', async () => {
  const tab = await open();
  const url = `${at(3)}/pages/info-asset/bitcoin-bitcoin`;
  await dispatch(tab, pushPage({ name: 'AJAX_WEB_PAGE', props: { url, title: 'Bitcoin' } }));
  const frame = tab.frameLocator('iframe');
  // The links are clicked one after another, so the page has to be still in its frame after each,
  // or the next could not be found.
  for (const link of ['a page of its own', 'what can go wrong', 'Fees', 'News', 'Terms'])
    await frame.getByText(link, { exact: true }).first().click();
  expect(await frame.locator('#scripts').innerText()).toBe('Scripts do not run.');
  // Of the five links only two appear here; the other three have not left the application.
  const opened = await tab.evaluate(() => controls.asked.filter(([operation]) => operation === 'links.open'));
  expect(opened).toEqual([
    ['links.open', 'https://news.example/assets', '_system'],
    ['links.open', 'https://news.example/risks', '_system'],
  ]);
});

test('a page that cannot be fetched says so once, and never after it was left', async () => {
  const tab = await open();
  const requests: Route[] = [];
  // The requests are kept without an answer, so the test decides when they fail.
  await tab.route('**/htmlProxy-getHtml', (request) => void requests.push(request));
  for (const count of [1, 2]) {
    // The page has a callback, which cannot be sent from outside, so the whole action is built
    // here and its types are written out.
    await tab.evaluate(() => {
      const onError = () => store.dispatch({ type: 'NAVIGATOR/POP_PAGE' });
      const page = { name: 'AJAX_WEB_PAGE', props: { url: 'https://a.example', onError } };
      store.dispatch({ type: 'NAVIGATOR/PUSH_PAGE', payload: { page } });
    });
    await expect.poll(() => requests.length).toBe(count);
    // The first page is left while its request is open; the second stays.
    if (count === 1) await hook(tab, 'app-bar-right-button-0').click();
  }
  // Both requests fail, but only the second page may report it and be taken away. A call too many
  // would remove the page beneath it as well.
  for (const request of requests) await request.abort();
  await expectStack(tab, 'CREATE_OR_RESTORE');
});

test('when a page cannot be drawn, a reload is offered', async () => {
  const tab = await open();
  // An object where text belongs makes the drawing fail.
  const props = { text: {} as string };
  await dispatch(tab, pushPage({ name: 'INSUFFICIENT_ETH_BALANCE', props }));
  await tab.getByText('Oops, we goofed!').waitFor();
  await hook(tab, 'dialog-primary-button').click();
  await hook(tab, 'create-or-restore-page-wrapper').waitFor();
});

test('a phone is asked for a biometric unlock and keeps the size of the texts', async () => {
  const tab = await open();
  // Both lists are read after the start alone, without any action by the test.
  const { asked, told } = await tab.evaluate(() => ({ asked: controls.asked, told: dispatched }));
  expect(asked).toContainEqual(['accessibility.usePreferredTextZoom', false]);
  // Exactly one, because a second request would put another prompt before the user.
  expect(told.filter(({ type }) => type === startBiometricUnlock.type)).toHaveLength(1);
});
