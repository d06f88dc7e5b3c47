/*
 * Drives single components on the pages of a gallery and checks what a browser shows after clicks,
 * keys, touches and pastes. The function open loads one screen by its name, or the whole gallery
 * for an empty one, and the tests then find elements by their data-hook or by a button's exact
 * name. The password sheet has its own openWallet, which reads the list of accepted passwords from
 * the page, so that a test can tell how often a confirmation went through. The phone for the
 * fingerprint test has to be put around the page before open loads it.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import type { PhoneBridge } from '~/native/bridge';
import type { installPhone } from '../sandbox/devices/phone';
import { openBrowser, PAGES } from './browser';
import { surround } from './device';

const { newPage } = openBrowser();

/**
 * Exists inside the page, so it can be used only in functions that are handed to evaluate.
 */
declare const controls: ReturnType<typeof installPhone>;

const hook = (page: Page, name: string) => page.locator(`[data-hook="${name}"]`);
/**
 * Without exact, a name would also match as part of a longer one, and in any mix of upper and
 * lower case.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** A screen of the gallery, or the whole of it. */
async function open(screen = '', page?: Page): Promise<Page> {
  const opened = page ?? (await newPage());
  await opened.goto(`${PAGES}/gallery.html?template=${screen}`);
  // By default this would wait for the first hooked element to be visible, which not every screen
  // has to offer.
  await opened.waitForSelector('[data-hook]', { state: 'attached' });
  return opened;
}

test('a connected component renders when the content of its props changes, and only then', async () => {
  const page = await open();
  const texts = () => Promise.all(['bound', 'bound-once'].map((name) => hook(page, name).innerText()));
  await button(page, 'Change something else').click();
  expect(await texts()).toEqual(['off; rendered: 1', 'off, off; rendered: 1']);
  await button(page, 'Change it').click();
  // Both counters go from 1 to 2. In the second text the first word stays 'off', while the last
  // one follows the change.
  expect(await texts()).toEqual(['on; rendered: 2', 'off, on; rendered: 2']);
});

test('a password shows only while its eye is pressed, wherever the press ends', async () => {
  const page = await open();
  const field = hook(page, 'password-field');
  const eye = field.locator('svg');
  const isVisible = async () => (await field.locator('input').getAttribute('type')) === 'text';
  await eye.scrollIntoViewIfNeeded();

  await eye.hover();
  await page.mouse.down();
  expect(await isVisible()).toBe(true);
  // The button is released far from the eye, where a listener on the eye alone would miss it and
  // leave the password readable.
  await page.mouse.move(5, 5);
  await page.mouse.up();
  expect(await isVisible()).toBe(false);

  const { x, y } = (await eye.boundingBox())!;
  // Playwright's own touchscreen can only tap. A touch that starts and is then cancelled has to go
  // through the DevTools protocol, which ties this test to Chromium.
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchCancel', ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  // Raw touches take coordinates of the viewport, so the icon was scrolled into view before, and
  // the point lies a little inside its corner.
  await touch('touchStart', { x: x + 9, y: y + 9 });
  expect(await isVisible()).toBe(true);
  await touch('touchCancel');
  expect(await isVisible()).toBe(false);

  await field.getByRole('button').focus();
  await page.keyboard.down('Space');
  expect(await isVisible()).toBe(true);
  await page.keyboard.up('Space');
  expect(await isVisible()).toBe(false);

  await field.locator('input').fill('a secret of mine');
  // The serialized page contains attributes but not the live value of a field, so the text would
  // turn up here if it were written into the value attribute.
  expect((await page.content()).includes('a secret of mine')).toBe(false);
});

test('an amount takes a comma for a point, and leaves the cursor where it is edited', async () => {
  const page = await open();
  const input = hook(page, 'amount-field').locator('input');
  await input.fill('15');
  await input.press('ArrowLeft');
  // The cursor stands between 1 and 5. The 2 goes in, the x is dropped, the first comma becomes
  // the point, the second is dropped, and 3 and 4 follow: 12.34 before the 5.
  await page.keyboard.type('2x,3,4');
  expect(await input.inputValue()).toBe('12.345');

  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.evaluate(() => navigator.clipboard.writeText('1,234'));
  for (const time of ['once', 'over itself']) {
    await input.press('ControlOrMeta+A');
    await input.press('ControlOrMeta+V');
    // In a pasted '1,234' the comma separates thousands, unlike a typed one. The second round
    // replaces the value by the same value, which must not change the result.
    expect(await input.inputValue(), time).toBe('1234');
  }
});

test.each(['no-preference', 'reduce'] as const)(
  'a sheet closes by a tap beside its card and by keys, which never leave it (reduced motion: %s)',
  async (reducedMotion) => {
    const page = await newPage();
    await page.emulateMedia({ reducedMotion });
    await open('Sheet', page);
    const close = hook(page, 'sheet-close-button');
    // The screen starts with its sheet open, which has to go before the button that opens it can
    // be pressed.
    await close.click();
    // The second press lands beside the card, before anybody has seen it.
    await hook(page, 'open').dblclick();
    // Long enough for a closing that the second press might have set off. After it the dialog must
    // still be there and hold the focus itself.
    await page.waitForTimeout(600);
    await page.locator('[role="dialog"]:focus').getByText('Advanced settings').click();
    await page.touchscreen.tap(200, 20);
    await close.waitFor({ state: 'hidden' });

    for (const keys of [
      ['Escape'],
      // The close button, the field, the end of the card, and the close button again.
      ['Tab', 'Tab', 'Tab', 'Tab', 'Enter'],
      // The other way round.
      ['Shift+Tab', 'Shift+Tab', 'Shift+Tab', 'Enter'],
    ]) {
      // Each sequence of keys starts from a newly opened sheet, so the count of tabs begins at the
      // dialog and not where the last round ended.
      await hook(page, 'open').click();
      for (const key of keys) await page.keyboard.press(key);
      await close.waitFor({ state: 'hidden' });
    }
  },
);

test('a choice that was searched for does what it says and closes the sheet', async () => {
  const page = await open('SheetWithList');
  await page.getByLabel('Search').fill('ETH');
  const rows = page.locator('[data-hook^="list-item-"]');
  expect(await rows.allInnerTexts()).toEqual(['Ether', 'Wrapped Ether']);
  await hook(page, 'list-item-wrapped-ether').click();
  // A row that is removed from the document counts as hidden too.
  await rows.first().waitFor({ state: 'hidden' });
  expect(await hook(page, 'chosen').innerText()).toBe('Wrapped Ether');
});

const PASSWORD = 'correct horse';

async function openWallet(page?: Page) {
  // A page that is handed in gets the phone's query, and without one the sheet runs in a plain
  // browser.
  const opened = await open(`UnlockSheet${page ? '&device=phone' : ''}`, page);
  await opened.getByText('The password is').waitFor();
  const unlocks = hook(opened, 'unlocks');
  return {
    page: opened,
    pay: () => button(opened, 'Pay').click(),
    type: (password: string) => hook(opened, 'password-input').locator('input').fill(password),
    confirm: hook(opened, 'password-prompt-unlock-button'),
    // Compares the whole list, so one unlock too many fails as well as one too few: two of them
    // read 'Unlocked with: correct horse, correct horse'.
    waitFor: (...passwords: string[]) =>
      expect.poll(() => unlocks.innerText()).toBe(`Unlocked with: ${passwords.join(', ')}`),
  };
}

test('a double press confirms once, and a sheet that is closed during the check confirms nothing', async () => {
  const { page, pay, type, confirm, waitFor } = await openWallet();
  await pay();
  await type(PASSWORD);
  await confirm.dblclick();
  await waitFor(PASSWORD);

  // The sheet stays open after an unlock, so no new press on Pay is needed.
  await type(PASSWORD);
  // At once, or the check could be faster.
  await page.evaluate(() => {
    for (const name of ['password-prompt-unlock-button', 'sheet-close-button'])
      document.querySelector<HTMLElement>(`[data-hook="${name}"]`)!.click();
  });
  await pay();
  // The sheet that opens again holds no password, and takes a new one while the old check still runs.
  expect(await hook(page, 'password-input').locator('input').inputValue()).toBe('');
  await type('wrong');
  await page.keyboard.press('Enter');
  await page.locator('[aria-invalid="true"]').waitFor();
  // Still one entry: neither the check that was cut off nor the wrong password has added another.
  await waitFor(PASSWORD);
});

test('a finger stands for the remembered password, which can be typed where that fails', async () => {
  const phone = await newPage();
  await surround(phone);
  // Loading a page sets up the phone's controls anew, so the outcome has to be set after
  // openWallet and before the press that asks for the finger.
  const prompt = (outcome: string) =>
    phone.evaluate((outcome) => Object.assign(controls.outcomes, { fingerprint: outcome }), outcome);
  const unlockWithFinger = async (outcome = 'accept') => {
    const wallet = await openWallet(phone);
    await prompt(outcome);
    await button(phone, 'Remember the password').click();
    await wallet.pay();
    expect(await hook(phone, 'password-input').count()).toBe(0);
    await wallet.confirm.click();
    return wallet;
  };
  // Writes into the phone's secure storage through the bridge, which takes a page that is already
  // loaded. The entry has to outlast the next load in openWallet.
  const keep = (password: string) =>
    phone.evaluate(async (password) => {
      const { phoneBridge } = globalThis as unknown as { phoneBridge: Required<PhoneBridge> };
      await (await phoneBridge.secureStorage.open('Zorva')).set('password', password);
    }, password);

  // Nothing kept and an outdated password must end alike: the finger is accepted, yet the field
  // comes back and the typed password unlocks.
  for (const kept of [undefined, 'the former one']) {
    if (kept) await keep(kept);
    const { type, confirm, waitFor } = await unlockWithFinger();
    await hook(phone, 'password-input').waitFor();
    // There is nothing to ask the finger for.
    await confirm.click();
    await phone.locator('[aria-invalid="true"]').waitFor();
    await type(PASSWORD);
    await confirm.click();
    await waitFor(PASSWORD);
  }
  await keep(PASSWORD);
  const { type, confirm, waitFor } = await unlockWithFinger('cancel');
  await type(PASSWORD);
  await confirm.click();
  await waitFor(PASSWORD);
  // Now the finger is accepted and the kept password is right, so the next press confirms without
  // any typing and the list grows to two.
  await prompt('accept');
  await confirm.click();
  await waitFor(PASSWORD, PASSWORD);
});

test('a dialog that another one opens stays, and the lock hides it', async () => {
  const page = await open('Hosts');
  const dialog = page.getByRole('dialog');
  await button(page, 'Ask').click();
  await button(page, 'Delete').click();
  expect(await dialog.innerText()).toContain('Really?');
  await button(page, 'Yes').click();
  // The answer closes the second dialog, and the first does not come back from behind it.
  expect(await dialog.count()).toBe(0);

  await button(page, 'Ask').click();
  await button(page, 'Lock the wallet').click();
  expect(await dialog.count()).toBe(0);
  await button(page, 'Notify').click();
  // Pressing the notice would lead to another page, but while the wallet is locked it must lead
  // nowhere. The same notice works further down, after the unlock page is left.
  await page.getByText('Asset hidden').click();
  expect(await hook(page, 'page').innerText()).toBe('UNLOCK_WALLET');
  await button(page, 'Back').click();
  // The lock has only hidden the dialog: it returns with its question once the page beneath is
  // back.
  expect(await dialog.innerText()).toContain('Delete the contact?');

  // A store action as a button's action.
  await button(page, 'Go to the contacts').click();
  expect(await dialog.count()).toBe(0);
  expect(await hook(page, 'page').innerText()).toBe('CONTACTS');
  await page.getByText('Asset hidden').click();
  expect(await hook(page, 'page').innerText()).toBe('HIDDEN_ASSETS');
});
