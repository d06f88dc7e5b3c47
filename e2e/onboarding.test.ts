/*
 * Walks a browser through making, backing up, restoring and unlocking a wallet, and through what
 * can go wrong on the way. The tests find elements by their data-hook attribute and act on them
 * with the small helpers below, while the store and the local storage are read inside the page.
 * Where a journey starts from nothing it loads store.html; where a wallet must exist already,
 * enterWallet supplies it. Several steps wait for the state to be stored before a reload, because
 * a reload starts from what was stored.
 */
import type { Page } from 'playwright-core';
import { afterEach, expect, test } from 'vitest';
import { pushPage } from '~/store/navigator/actions';
import { setBiometricUnlockPreference } from '~/store/preferences/actions';
import { formError } from '~/store/ui/restorePhrase/actions';
import type { installPhone } from '../sandbox/devices/phone';
import { openBrowser, order, PAGES, watchOutside } from './browser';
import { surround } from './device';
import { enterWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();
// Without this, a fault ordered by a test that failed halfway would still be in force for the next
// one.
afterEach(() => order('DELETE', '/faults'));

/**
 * This lives in the page, not in the process of the tests, so it can be used only within functions
 * that run there.
 */
declare const controls: ReturnType<typeof installPhone>;

const hook = (page: Page, name: string) => page.locator(`[data-hook="${name}"]`);
const press = (page: Page, name: string) => hook(page, name).click();
const fill = (page: Page, field: string, text: string) => hook(page, field).locator('input').fill(text);
const expectPage = (page: Page, name: string) => hook(page, `${name}-page-wrapper`).waitFor();
/**
 * The addresses come in the order of the account's blockchains, so a comparison of two wallets
 * covers that order too. Without a first account the read throws.
 */
const addressesOf = (page: Page) =>
  page.evaluate(() =>
    Object.values(store.getState().wallets.accounts[0]!.blockchains).map(({ address }) => address),
  );

/** Moves the focus to an element, as only a keyboard can. */
async function tabTo(page: Page, name: string): Promise<void> {
  await hook(page, name).waitFor();
  // The hook may sit on a wrapper while its input has the focus, hence the search upwards from the
  // focused element.
  const isThere = () =>
    page.evaluate((name) => Boolean(document.activeElement?.closest(`[data-hook="${name}"]`)), name);
  for (let steps = 0; !(await isThere()); steps += 1) {
    // An element that has the focus already takes no key. Otherwise 21 presses are allowed: the
    // last is made at steps = 20, and if that does not lead there either, the next round throws
    // instead of circling the page for ever.
    if (steps > 20) throw new Error(`The Tab key does not lead to ${name}`);
    await page.keyboard.press('Tab');
  }
}

test('a newcomer gets in by keyboard alone, and the same words lead to the same wallet elsewhere', async () => {
  const page = await newPage();
  // The words of a French phone have accents, which the word list writes as characters of their own.
  await page.addInitScript(() => Object.defineProperty(navigator, 'language', { value: 'fr-FR' }));
  const readOutside = watchOutside(page);
  const password = 'sésame ouvre-toi';
  const pressEnterOn = async (name: string) => {
    await tabTo(page, name);
    await page.keyboard.press('Enter');
  };

  await page.goto(`${PAGES}/store.html`);
  await pressEnterOn('create-new-wallet-button');
  await pressEnterOn('agree-go-next-button');
  for (const field of ['create-password-field', 'confirm-password-field']) {
    // The spaces around the password must not count, since it is typed without them at both later
    // prompts.
    await tabTo(page, field);
    await page.keyboard.type(` ${password} `);
  }
  await pressEnterOn('create-button');
  for (const _step of [1, 2, 3]) await pressEnterOn('backup-next-btn');
  await tabTo(page, 'password-input');
  await page.keyboard.type(password);
  await page.keyboard.press('Enter');
  await hook(page, 'show-backup-page').waitFor();
  // Composes the accents, so that the words typed below differ in form from those on the page and
  // must be accepted all the same. The outside text is composed too before the search, or a leaked
  // word could go unnoticed.
  const words = (await hook(page, 'show-backup-page-word').allInnerTexts()).map((word) => word.normalize());
  await pressEnterOn('show-backup-page-cta');
  for (const [index, word] of words.entries()) {
    // Nothing is clicked or tabbed to here: each field has to take the focus by itself, or the
    // typed word goes nowhere.
    await hook(page, `verify-word-${index}`).waitFor();
    await page.keyboard.type(word.toUpperCase());
    await page.keyboard.press('Enter');
  }
  await expectPage(page, 'verify-backup-complete');
  // One Tab has to be enough to reach the button that leads on.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expectPage(page, 'your-assets');
  const addresses = await addressesOf(page);

  await page.reload();
  await tabTo(page, 'password-field');
  await page.keyboard.type(password);
  await page.keyboard.press('Enter');
  await expectPage(page, 'your-assets');
  const outside = (await readOutside()).normalize();
  // The address is known to go outside. Finding it shows that the record is not empty, without
  // which the search for secrets would prove nothing.
  expect(outside).toContain(addresses[0]);
  // Three words in a row are searched for, as a single one may turn up by chance, both as a phrase
  // and as they would stand in a JSON array. The filter leaves the secrets that were found, so a
  // failure names them.
  expect(
    [password, words.slice(0, 3).join(' '), words.slice(0, 3).join('","')].filter((secret) =>
      outside.includes(secret),
    ),
  ).toEqual([]);

  // The French setting belongs to the first page alone, so the words have to be recognised here
  // without it.
  const other = await newPage();
  await other.goto(`${PAGES}/store.html`);
  await press(other, 'restore-button');
  await press(other, 'agree-go-next-button');
  // What an attempt has left behind goes with the next word, and so does what the page itself finds.
  await other.evaluate((failure) => store.dispatch(failure), formError('There is no room'));
  const failure = other.getByText('There is no room');
  const refusal = other.getByText('The phrase is incorrect');
  await failure.waitFor();
  // Of the own words in another order, every sixteenth is another wallet's phrase.
  const wrong = Array(12).fill('zoo').join(' ');
  // Twelve words from the English list, whose checksum does not fit.
  await hook(other, 'word-list-input').fill(wrong);
  await failure.waitFor({ state: 'hidden' });
  await press(other, 'app-bar-right-button-0');
  await refusal.waitFor();
  // A refused phrase stays in the field, so that it can be corrected.
  expect(await hook(other, 'word-list-input').inputValue()).toBe(wrong);
  // People keep them with a word on each line.
  await hook(other, 'word-list-input').fill(` ${words.join('\n\n').toUpperCase()}\n`);
  await refusal.waitFor({ state: 'hidden' });
  await press(other, 'app-bar-right-button-0');
  await fill(other, 'enter-password-field', PASSWORD);
  await fill(other, 'repeat-enter-password-field', PASSWORD);
  await press(other, 'next-button');
  await expectPage(other, 'restore-complete');
  expect(await addressesOf(other)).toEqual(addresses);
});

// Each row gives the title, the query that picks the platform, the biometric service, the
// operation which that service is asked for, and the label of the button. The two rows run at the
// same time, on separate pages.
test.concurrent.each([
  ['an iPhone', 'platform=iOS', 'touchId', 'verifyWithPasswordFallback', 'Unlock with Face ID'],
  ['an Android phone', 'platform=Android', 'fingerprint', 'encrypt', 'Unlock with fingerprint'],
] as const)('%s opens the wallet to its owner', async (_, platform, service, prompt, label) => {
  const page = await newPage();
  await surround(page);
  const { dispatch, leaveFor } = await enterWallet(page, `?device=phone&${platform}`);
  await dispatch(setBiometricUnlockPreference(true));
  await page.clock.fastForward(10_000);
  // The next visit starts from the stored state, so the preference must have arrived there before
  // the page is loaded again.
  await page.waitForFunction(() =>
    localStorage.getItem('phone/files/store-persistance')?.includes('"isFingerprintEnabled":true'),
  );
  const prompts = () =>
    page.evaluate(
      (name) => controls.asked.filter(([operation]) => operation === name).length,
      `${service}.${prompt}`,
    );
  const start = (outcome: string) =>
    page.goto(`${PAGES}/store.html?device=phone&${platform}&${service}=${outcome}`);

  // Without the service, the password is the way in.
  await start('missing');
  await hook(page, 'unlock-with-password-button').waitFor();

  await start('cancel');
  // The prompt comes unasked when the page opens. Once it is cancelled, the button offers it
  // again.
  await expect.poll(prompts).toBe(1);
  await page.getByText(label).waitFor();
  // Text in the field brings the password button, and an empty field brings back the one for
  // biometrics.
  await fill(page, 'password-field', 'x');
  await hook(page, 'unlock-with-password-button').waitFor();
  await fill(page, 'password-field', '');
  // The query sets the outcome on loading, so in a running page it is changed directly.
  await page.evaluate((service) => Object.assign(controls.outcomes, { [service]: 'accept' }), service);
  await press(page, 'unlock-with-biometrics-button');
  await expectPage(page, 'your-assets');

  // Leaving from another page means that the assets seen afterwards cannot be the ones that were
  // open before.
  await press(page, 'bottom-navigation-contacts');
  await leaveFor(91);
  await expectPage(page, 'your-assets');
  // One prompt was cancelled at the start, one came from the button and one followed the absence.
  expect(await prompts()).toBe(3);
});

test('nobody takes a picture of the words, and a lock gives them back', async () => {
  const page = await newPage();
  await surround(page);
  const { dispatch, leaveFor } = await enterWallet(page, '?device=phone');
  // Looks at the latest request about screenshots alone, so earlier ones do not matter, and polls
  // because it may come a little after the page.
  const expectBlocked = (isBlocked: boolean) =>
    expect
      .poll(() =>
        page.evaluate(() =>
          controls.asked.findLast(([operation]) => String(operation).startsWith('screenshots')),
        ),
      )
      .toEqual([isBlocked ? 'screenshots.disable' : 'screenshots.enable']);

  await dispatch(pushPage({ name: 'BACKUP_PROMPT' }));
  // A double tap skips no step.
  for (const _step of [1, 2]) await hook(page, 'backup-next-btn').dblclick();
  // There are three steps. Had the double taps counted as four, this button would be gone.
  await press(page, 'backup-next-btn');
  await fill(page, 'password-input', PASSWORD);
  await press(page, 'password-prompt-unlock-button');
  const words = hook(page, 'show-backup-page-word');
  await words.first().waitFor();
  await expectBlocked(true);
  // Nor does a browser send them to a service that translates pages.
  expect(await words.first().evaluate((word: HTMLElement) => word.translate)).toBe(false);
  const shown = await words.allInnerTexts();

  await leaveFor(91);
  await fill(page, 'password-field', PASSWORD);
  // The lock screen shows no words, so pictures are allowed again even before the password is
  // sent.
  await expectBlocked(false);
  await page.keyboard.press('Enter');
  // The words return after the unlock without the prompt of the backup being answered again.
  await words.first().waitFor();
  expect(await words.allInnerTexts()).toEqual(shown);

  await press(page, 'show-backup-page-cta');
  await fill(page, 'verify-word-0', shown[0]!);
  await hook(page, 'next-button-backup-verification').dblclick();
  // The second tap must not count as an empty answer to the next word: its field has the focus and
  // no error.
  await hook(page, 'verify-word-1').locator('[aria-invalid="false"]:focus').waitFor();
  await expectBlocked(true);
  await press(page, 'app-bar-right-button-0');
  await expectPage(page, 'your-assets');
  await expectBlocked(false);
  // One confirmed word is not a backup, so leaving in the middle records none.
  expect(await page.evaluate(() => store.getState().vault.backupDone)).toBe(false);
});

test('words that come after the user has turned away are dropped', async () => {
  const { page, dispatch } = await enterWallet(await newPage());
  await dispatch(pushPage({ name: 'BACKUP_PROMPT' }));
  for (const _step of [1, 2, 3]) await press(page, 'backup-next-btn');
  await fill(page, 'password-input', PASSWORD);
  // The field is emptied when the password is accepted. Then the words are read, which takes no longer than a blink.
  const turningAway = page.evaluate(async () => {
    const field = document.querySelector<HTMLInputElement>('[data-hook="password-input"] input');
    // The wait runs inside the page, because a question from the test for each look could miss the
    // short moment between the accepted password and the words.
    while (field?.value) await new Promise((resolve) => setTimeout(resolve));
    document.querySelector<HTMLElement>('[data-hook="sheet-close-button"]')!.click();
  });
  // Pressed while the loop above is already waiting; awaiting turningAway first would never end,
  // as the field would stay filled.
  await press(page, 'password-prompt-unlock-button');
  await turningAway;
  // Gives late words the time to arrive. Checked at once, the page would look right even if they
  // opened over it afterwards.
  await page.waitForTimeout(2000);
  await expectPage(page, 'backup-prompt');
});

test('changed terms wait behind the next unlock, until they are agreed to', async () => {
  const { page } = await enterWallet(await newPage());
  const unlock = async () => {
    await fill(page, 'password-field', PASSWORD);
    await press(page, 'unlock-with-password-button');
  };
  await order('PUT', '/settings/tosConfig', { version: '2' });
  await page.reload();
  // The new version has to be noticed before the unlock, since that is the moment at which the
  // terms are shown.
  await page.waitForFunction(() => localStorage.getItem('tos-updated') === 'true');
  await unlock();
  await expectPage(page, 'terms');
  // There is no button to get round the terms. The count does not wait, so it is taken once the
  // page is there.
  expect(await hook(page, 'app-bar-right-button-0').count()).toBe(0);
  await press(page, 'agree-go-next-button');
  await expectPage(page, 'your-assets');
  await expect.poll(() => page.evaluate(() => store.getState().termsOfService.app.latest)).toBe('2');
  // The agreement must outlast a reload: this unlock leads straight to the assets.
  await page.reload();
  await unlock();
  await expectPage(page, 'your-assets');
});

test('a wallet that cannot be stored is not made, and one that has gone is not offered', async () => {
  const page = await newPage();
  // Installed before the page loads, so that its timers follow the clock that runFor moves.
  await page.clock.install();
  await page.goto(`${PAGES}/store.html`);
  // The wait is set up before the press, as the request could otherwise be over before anybody
  // listens. The clock moves on only once it has been made.
  const terms = page.waitForRequest(/\/pages\/terms/);
  await order('POST', '/faults', { kind: 'silence', path: '/pages/terms' });
  await press(page, 'create-new-wallet-button');
  await terms;
  await page.clock.runFor(15_000);
  await page.getByText('The terms could not be loaded').waitFor();
  await order('DELETE', '/faults');
  await press(page, 'app-bar-right-button-0');
  await page.context().setOffline(true);
  await press(page, 'create-new-wallet-button');
  await page.getByText('The terms could not be loaded').waitFor();
  // Nothing is pressed after the connection returns, so the terms must load by themselves.
  await page.context().setOffline(false);
  await page.frameLocator('iframe').getByText('Your keys are yours alone').waitFor();
  await press(page, 'agree-go-next-button');
  await fill(page, 'create-password-field', 'abc');
  // Forced, as the tap is to be made without Playwright waiting for the button to be ready.
  await hook(page, 'create-button').tap({ force: true });
  // The error of the field, which pushes the button down, and the answer to the tap.
  const countComplaints = () => page.getByText('at least 4 characters').count();
  await expect.poll(countComplaints).toBe(2);
  await fill(page, 'create-password-field', PASSWORD);
  // Both go with what they were about, and not in their own time.
  await expect.poll(countComplaints, { timeout: 1500 }).toBe(0);
  await fill(page, 'confirm-password-field', PASSWORD);
  // All but the key store finds room.
  await page.evaluate(() => {
    const { setItem } = Storage.prototype;
    // An ordinary function, because this has to be the storage on which the call was made.
    Storage.prototype.setItem = function (name, text) {
      if (!name.startsWith('vault')) return setItem.call(this, name, text);
      Object.assign(window, { isFull: true });
      throw new Error('There is no room');
    };
    Object.assign(window, { makeRoom: () => Object.assign(Storage.prototype, { setItem }) });
  });
  await press(page, 'create-button');
  // The overlay is hidden before the attempt as well, so the test first makes sure that the write
  // was tried and refused.
  await page.waitForFunction(() => 'isFull' in window);
  await hook(page, 'loading-overlay').waitFor({ state: 'hidden' });
  expect(await page.evaluate(() => store.getState().vault.initialized)).toBe(false);
  await page.evaluate('makeRoom()');
  await press(page, 'create-button');
  await expectPage(page, 'backup-prompt');

  // Were the wallet not yet in the stored state, the reload would show a newcomer's page and prove
  // nothing.
  await page.waitForFunction(() =>
    localStorage.getItem('store-persistance')?.includes('"vault":{"initialized":true'),
  );
  // Runs before the scripts of the page on each load. Now the state still speaks of a wallet whose
  // keys are gone, so the unlock button is there at first and its press has to lead back to making
  // one.
  await page.addInitScript(() => {
    for (const name of Object.keys(localStorage)) if (name.startsWith('vault')) localStorage.removeItem(name);
  });
  await page.reload();
  await press(page, 'unlock_your_wallet-button');
  await hook(page, 'create-new-wallet-button').waitFor();
});
