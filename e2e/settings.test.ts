/*
 * Uses the settings as the owner of a wallet would, on simulated phones and a desktop: remembering
 * and changing the password, language and currency, a report to the support, and the reset.
 * openSettings enters a wallet, opts out of data collection and stops at the preferences, and from
 * there hook, press and fill do the work. Results are read from the screen and, through evaluate,
 * from the store, the local storage and controls, which exist only inside the page. The outcomes
 * in controls decide how the next biometric prompt ends, so they are set before the step that
 * opens it.
 */
import type { Page } from 'playwright-core';
import { afterEach, expect, test } from 'vitest';
import type { SupportReport } from '~/api/supportReport';
import { saveContact } from '~/store/addressBook/actions';
import { updateCurrency } from '~/store/assets/actions';
import { optOut } from '~/store/dataCollection/actions';
import { pushPage, resetPage } from '~/store/navigator/actions';
import { vaultBackupDone } from '~/store/vault/actions';
import type { installPhone } from '../sandbox/devices/phone';
import { openBrowser, order, watchOutside } from './browser';
import { surround } from './device';
import { enterWallet, openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();
// Catches a fault that the report test has planted but not removed because it failed in between.
afterEach(() => order('DELETE', '/faults'));

declare const controls: ReturnType<typeof installPhone>;

/** What is on the screen: a sheet that is closed keeps its fields. */
const hook = (page: Page, name: string) => page.locator(`[data-hook="${name}"]`).filter({ visible: true });
const press = (page: Page, name: string) => hook(page, name).click();
const fill = (page: Page, field: string, text: string) => hook(page, field).locator('input').fill(text);
const expectPage = (page: Page, name: string) => hook(page, `${name}-page-wrapper`).waitFor();

/** A wallet whose owner is at the settings. */
async function openSettings(query = '', enter: typeof openWallet = openWallet) {
  const page = await newPage();
  // Watching begins before the wallet is entered, so that what the page sends while it opens is
  // recorded as well.
  const readOutside = watchOutside(page);
  await surround(page);
  const wallet = await enter(page, query);
  await wallet.dispatch(optOut(), resetPage({ name: 'PREFERENCES' }));
  await expectPage(page, 'preferences');
  return { ...wallet, readOutside };
}

// The stages build on one another: the password is remembered, then changed, then used for a
// backup, and finally forgotten. None of them can be moved or run alone.
test('the device remembers the password that opens the wallet, for as long as the user wants', async () => {
  // Who has not seen the terms would meet them after the restart.
  const { page, readOutside } = await openSettings('?device=phone&platform=iOS', enterWallet);
  // Reads the phone's storage itself and not the switches. It is null as long as nothing is
  // remembered.
  const remembered = () => page.evaluate(() => localStorage.getItem('phone/secure/Zorva/password'));
  const prompt = (outcome: string) =>
    page.evaluate((outcome) => Object.assign(controls.outcomes, { touchId: outcome }), outcome);
  const toggle = (row: string) =>
    hook(page, `preference-${row}`).locator('[data-hook="switch-container"]').click();
  // Takes the two states in the order of the rows, biometric unlock first, and polls because the
  // switches follow only when the prompt has been answered.
  const expectOn = (...expected: boolean[]) =>
    expect
      .poll(() =>
        Promise.all(
          ['biometric-unlock', 'remember-password'].map((row) =>
            hook(page, `preference-${row}`).getByRole('switch').isChecked(),
          ),
        ),
      )
      .toEqual(expected);
  const unlock = async (password: string) => {
    await fill(page, 'password-field', password);
    await press(page, 'unlock-with-password-button');
  };

  // Who uses the keys goes on where the sheet has come from.
  await hook(page, 'preference-remember-password').getByRole('switch').press('Space');
  await hook(page, 'password-input').waitFor();
  await page.keyboard.press('Escape');
  // With the focus back on the switch, the address book is one Tab away. Had the focus been lost,
  // this key would lead elsewhere.
  await page.keyboard.press('Tab');
  await page.locator('[data-hook="preference-address-book"]:focus').waitFor();
  await toggle('remember-password');
  await fill(page, 'password-input', 'wrong horse');
  await press(page, 'password-prompt-unlock-button');
  await page.locator('[aria-invalid="true"]').waitFor();
  // The password is right now, but the finger is refused, and that must be enough to keep it from
  // being stored.
  await prompt('cancel');
  await fill(page, 'password-input', PASSWORD);
  await press(page, 'password-prompt-unlock-button');
  // The emptied field shows that the attempt is over. Only after that does the missing entry in
  // the storage prove anything.
  await expect.poll(() => hook(page, 'password-input').locator('input').inputValue()).toBe('');
  expect(await remembered()).toBeNull();
  await prompt('accept');
  await fill(page, 'password-input', PASSWORD);
  await press(page, 'password-prompt-unlock-button');
  // Remembering the password turns on the biometric unlock along with it.
  await expectOn(true, true);
  await expect.poll(remembered).toBe(PASSWORD);

  const changed = 'battery staple';
  await press(page, 'preference-change-password');
  await fill(page, 'old-password-field', 'wrong horse');
  await fill(page, 'enter-password-field', changed);
  await fill(page, 'repeat-enter-password-field', changed);
  const color = await page
    .getByText('Old password is not valid')
    .evaluate((element) => getComputedStyle(element).color);
  expect(color).toBe('rgb(242, 87, 87)');
  expect(await hook(page, 'next-button').getAttribute('aria-disabled')).toBe('true');
  await fill(page, 'old-password-field', PASSWORD);
  // While it is still checked.
  await hook(page, 'next-button').click({ force: true });
  await press(page, 'restart-application-button');
  // A refused finger leaves the typed password to decide: the old one has to fail and the new one
  // has to open the wallet.
  await prompt('cancel');
  await unlock(PASSWORD);
  await page.locator('[aria-invalid="true"]').waitFor();
  await unlock(changed);
  await expectPage(page, 'your-assets');

  await prompt('accept');
  await press(page, 'bottom-navigation-preferences');
  await press(page, 'preference-backup-wallet');
  for (const _step of [1, 2, 3]) await press(page, 'backup-next-btn');
  // Nothing is typed into the sheet, so the finger has to supply the password. That works only if
  // the phone's copy has followed the change.
  await press(page, 'password-prompt-unlock-button');
  await press(page, 'show-backup-page-cta');
  await press(page, 'app-bar-right-button-0');

  await prompt('cancel');
  await toggle('biometric-unlock');
  // The switches are expected to stay as they are, which would be true at once. The pause gives a
  // wrong change the time to show.
  await page.waitForTimeout(200);
  await expectOn(true, true);
  await prompt('accept');
  await toggle('biometric-unlock');
  // The two go off together as well, and the stored password goes with them.
  await expectOn(false, false);
  await expect.poll(remembered).toBeNull();
  const outside = await readOutside();
  // Filters for the passwords that were found in the outgoing traffic, so a failure names the one
  // that got out.
  expect([PASSWORD, changed].filter((password) => outside.includes(password))).toEqual([]);
});

test('texts and values follow the user’s choice at once', async () => {
  const { page, expectSoon } = await openSettings();
  // Each step picks a language other than the current one, and the title in the header shows that
  // the texts have changed without a restart.
  for (const [language, title] of [
    ['Italiano', 'Altro'],
    ['한국어', '더보기'],
    ['Pусский', 'Ещё'],
    ['English', 'More'],
  ] as const) {
    await press(page, 'preference-language');
    await page.getByText(language).click();
    await page.locator('header').getByText(title, { exact: true }).waitFor();
  }
  await press(page, 'preference-currency');
  await fill(page, 'reference-currency-search-field', 'eur');
  await press(page, 'list-item-euro');
  await hook(page, 'preference-currency').getByText('Euro').waitFor();
  // 64,250.5 times 0.92 is 59,110.46, the rate of bitcoin after the switch to euro.
  await expectSoon(({ assets }) => Number(assets.rates.bitcoin__bitcoin), 64_250.5 * 0.92);
});

test('a report reaches the support, after a failure too, and tells no secret', async () => {
  const { page } = await openSettings();
  // The second click falls when the next page may already be there, and must not select any of its
  // text.
  await hook(page, 'preference-send-report').dblclick();
  const description = hook(page, 'report-text');
  await description.waitFor();
  expect(await page.evaluate(() => String(getSelection()))).toBe('');
  // Matches the button only while it is enabled, so a click on it waits until the form can be
  // sent.
  const send = page.locator('[data-hook="app-bar-right-button-0"][aria-disabled="false"]');
  await description.fill('The balance of my wallet is missing.');
  await description.blur();
  await send.click();
  await page.getByText('Invalid Email').waitFor();
  await fill(page, 'email-input', 'ada@zorva.example');
  await page.keyboard.press('Tab');

  // A server that answers with an error and one that never answers have to lead to the same
  // message.
  for (const fault of [{ kind: 'fail', status: 500 }, { kind: 'silence' }]) {
    await order('POST', '/faults', { ...fault, path: '/report' });
    const request = page.waitForRequest(/\/report$/);
    await send.click();
    await request;
    if (fault.kind === 'silence') {
      // Both gateways have their time.
      const second = page.waitForRequest(/\/report$/);
      // The page's clock is moved by hand. Fifteen seconds end the first attempt and bring the
      // second request; that one has to be awaited before the clock moves on, or its own time
      // limit would not be running yet.
      await page.clock.runFor(15_000);
      await second;
      await page.clock.runFor(15_000);
    }
    await page.getByText('we had problems sending your report').waitFor();
    await order('DELETE', '/faults');
    await page.getByText('Go back').click();
  }
  // The fields have not been filled again, so the form has kept its contents through both
  // failures.
  await send.click();
  await hook(page, 'report-complete-page').waitFor();
  await page.getByText('Ok', { exact: true }).click();
  await expectPage(page, 'your-assets');

  const reports = await order<{ report: SupportReport }[]>('GET', '/reports');
  const own = reports.map(({ report }) => report).filter(({ from }) => from === 'ada@zorva.example');
  // The array has to match in length too: one report in all, none from the failed attempts.
  expect(own).toMatchObject([
    {
      description: 'The balance of my wallet is missing.',
      deviceInfo: { platformType: 'mock' },
      appVersion: '2.9.1',
      state: { vault: { initialized: true }, preferences: { language: 'en' } },
      errors: {},
    },
  ]);
  // Searches the whole report, including the parts of the state that the comparison above passes
  // over.
  expect(JSON.stringify(own)).not.toContain(PASSWORD);
});

test('a desktop has neither notifications nor biometrics, and ends with a reset', async () => {
  const { page, dispatch } = await openSettings('?device=desktop');
  const rows = await page
    .locator('[data-hook^="preference-"]')
    .evaluateAll((elements) => elements.map((element) => element.getAttribute('data-hook')!));
  expect(rows.filter((row) => /notifications|biometric|remember/.test(row))).toEqual([]);
  await press(page, 'preference-instance-id');
  await page.getByText('Instance ID copied').waitFor();
  // The comparison runs inside the page, where both the clipboard of the simulated device and the
  // store live.
  expect(await page.evaluate(() => controls.clipboard === store.getState().support.instanceId)).toBe(true);

  await dispatch(pushPage({ name: 'TOKVANE_SETTINGS' }));
  const sales = () => page.evaluate(() => Object.values(store.getState().preferences.offeringSettings));
  // The first switch stands for all the others: one click sets the three settings, the next clears
  // them.
  const [everything] = await hook(page, 'switch-container').all();
  await everything!.click();
  expect(await sales()).toEqual([true, true, true]);
  await everything!.click();
  expect(await sales()).toEqual([false, false, false]);
  await press(page, 'app-bar-left-button-0');

  await press(page, 'preference-reset-application');
  await page.getByText('The application will restart').waitFor();
  await page.getByText('Start reset').click();
  // Here the reset ends on an empty page, whereas the phone below starts again at its first page.
  await page.waitForURL('about:blank');
});

/**
 * What remains when the wallet is kept. The currency is USD even so, because the settings are lost
 * in each case, and the test has set EUR before.
 */
const KEPT = { first: 'unlock-wallet', contacts: 1, currency: 'USD' };
test.each([
  ['nothing more', [], KEPT],
  ['the contacts', ['Delete contacts'], { ...KEPT, contacts: 0 }],
  [
    'everything',
    ['Delete all application data'],
    { first: 'create-or-restore', contacts: 0, currency: 'USD' },
  ],
])('a reset takes the settings, and %s', async (_, choices, expected) => {
  const { page, dispatch } = await openSettings('?device=phone');
  await dispatch(saveContact({ name: 'Ada', addresses: [] }), updateCurrency('EUR'));
  // Taken before the reset, to be looked for in the storage afterwards.
  const identities = await page.evaluate(() => [
    localStorage.getItem('ga:clientId')!,
    store.getState().user.uid,
    store.getState().support.instanceId,
  ]);
  await press(page, 'preference-reset-application');
  // Deleting everything is closed to a wallet without a backup; the action that follows opens the
  // choice.
  expect(await page.getByLabel('Delete all application data').isDisabled()).toBe(true);
  await dispatch(vaultBackupDone());
  for (const choice of choices) await page.getByLabel(choice).check();
  await page.getByText('Start reset').click();

  await expectPage(page, expected.first);
  const { contacts, currency } = await page.evaluate(() => ({
    contacts: Object.keys(store.getState().addressBook.byId).length,
    currency: store.getState().assets.currency,
  }));
  expect({ first: expected.first, contacts, currency }).toEqual(expected);
  const stored = await page.evaluate(() => JSON.stringify(localStorage));
  const isKnown = expected.first === 'unlock-wallet';
  // The three identities share the fate of the wallet: all are still stored when it was kept, and
  // none when everything was deleted.
  expect(identities.map((identity) => stored.includes(identity))).toEqual([isKnown, isKnown, isKnown]);
});
