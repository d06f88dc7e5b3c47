/*
 * Takes the address book and the adding of an unlisted token through typing, pasting and failing
 * requests, and checks the results in the store and on the pages. The function open puts a device
 * around the page, allows the clipboard and enters the wallet, in this order, and adds helpers
 * that press and paste by data-hook. Tests jump to a page by dispatching a page stack and go on
 * from there as a user would. State that settles late is polled, while a refusal is checked
 * directly after the press.
 */
import { expect, test } from 'vitest';
import { ETHEREUM } from '~/lib/asset';
import { contactList } from '~/store/addressBook/selectors';
import { getAsset } from '~/store/assets/selectors';
import { pushPage, resetPageStack } from '~/store/navigator/actions';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import { openBrowser, order } from './browser';
import { surround } from './device';
import { pages } from './sender';
import { enterWallet } from './wallet';

const { newPage } = openBrowser();

/**
 * The mix of upper and lower case carries the checksum, so changing the case of one letter makes
 * the address invalid.
 */
const FRIEND = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
const COINS = 'mipcBbFg9gMiCh81Kj8tqqdgoZub1ZJRfn';
/** A token without a name, a symbol and anybody who vouches for it. */
const NAMELESS = '0xdc64a140aa3e981100a9beca4e685f962f0cf6c9';

async function open(query = '') {
  const page = await newPage();
  await surround(page);
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const wallet = await enterWallet(page, query);
  // The last match is taken because a hook can occur more than once in the document, and a click
  // on an ambiguous locator would throw.
  const hook = (name: string) => page.locator(`[data-hook="${name}"]`).last();
  return {
    ...wallet,
    hook,
    press: (name: string) => hook(name).click(),
    // The clipboard has to be filled before the field is pressed, since the choice to paste reads
    // from it.
    async paste(field: string, text: string) {
      await page.evaluate((text) => navigator.clipboard.writeText(text), text);
      await hook(field).click();
      await page.getByText('Paste from clipboard').click();
    },
  };
}

test('a contact survives a bad paste, and gets the corrected address', async () => {
  const { page, getState, dispatch, hook, press, paste } = await open();
  await dispatch(resetPageStack([{ name: 'CONTACTS' }]));
  await page.getByText('Create new').click();
  // The spaces around the name are there to be trimmed: the contact is saved as 'Zoë'.
  await hook('contact-detail-name').locator('input').fill('  Zoë ');
  await paste('contact-detail-btc-address', COINS);
  // One letter of the other case: its checksum tells.
  await paste('contact-detail-eth-address', FRIEND.replace('0x5aA', '0x5aa'));
  // The refused address leads to a page where it can be corrected, and the name and the other
  // address must survive that detour.
  await page.getByText('Edit address').click();
  await hook('recipient-address-input').getByRole('textbox').fill(FRIEND);
  await press('proceed-button');
  await press('save-contact-button');
  const saved = { id: 1, name: 'Zoë', addresses: [{ address: COINS }, { address: FRIEND }] };
  // The match ignores further fields of the contact but not further contacts, as the lengths of
  // the arrays have to agree.
  await expect.poll(async () => contactList(await getState())).toMatchObject([saved]);

  // What was entered for one contact is not there for the next.
  await press('app-bar-right-button-0');
  expect(await hook('contact-detail-name').locator('input').inputValue()).toBe('');
  await hook('contact-detail-name').locator('input').fill('Bob');
  // A contact without an address. The button takes the press all the same.
  await hook('save-contact-button').click({ force: true });
  // The forced click skips Playwright's wait for an enabled button, and the list must still hold
  // Zoë alone.
  expect(contactList(await getState())).toHaveLength(1);
  await press('app-bar-left-button-0');

  // The hook of a row is derived from the name, in lower case and without the dots: 'Zoë' gives
  // 'zoe'.
  await press('list-item-zoe');
  await press('contact-detail-btc-address');
  await page.getByText('Clear address').click();
  await press('save-contact-button');
  await expect
    .poll(async () => contactList(await getState())[0]?.addresses)
    .toMatchObject([{ address: FRIEND }]);
  await press('list-item-zoe');
  await press('delete-contact-button');
  await page.getByText('Empty Address Book').waitFor();
});

// Without a scanner the choice opens the page for typing on top of the contact. On the phone the
// scan is cancelled, which must leave the stack as it was.
test.each([
  ['', ['CONTACT_DETAIL', 'EDIT_ADDRESS']],
  ['?device=phone&scanner=cancel', ['CONTACT_DETAIL']],
])(
  'without a QR code an address is typed in a browser, and left alone on a phone: "%s"',
  async (query, expected) => {
    const { page, dispatch, getState, hook, press } = await open(query);
    await dispatch(resetPageStack([{ name: 'CONTACT_DETAIL' }]));
    await press('contact-detail-eth-address');
    await page.getByText('Scan a QR code').click();
    // The stack is read only once below, so the sheet has to be gone by then.
    await hook('sheet-with-list').waitFor({ state: 'hidden' });
    expect(pages(await getState())).toEqual(expected);
  },
);

test('a token that nobody lists is added by its address, described and held', async () => {
  const { page, fund, dispatch, getState, expectSoon, hook, press, paste } = await open();
  await dispatch(pushPage({ name: 'FORCE_ENROLL_TOKEN' }));
  // A valid address, but with no token behind it, which must be told apart from the failed request
  // further down.
  await paste('transaction-address-input', FRIEND);
  await press('app-bar-right-button-0');
  await page.getByText('Address is not a token').waitFor();

  await paste('transaction-address-input', NAMELESS);
  await order('POST', '/faults', { kind: 'fail', status: 503, path: '/api/v2/token' });
  await press('app-bar-right-button-0');
  await page.getByText('Network error').waitFor();
  await order('DELETE', '/faults');
  await press('dialog-primary-button');
  // The address is still there.
  await press('app-bar-right-button-0');
  await expectSoon((state) => getAsset(ETHEREUM, NAMELESS)(state).unknown, true);
  // The decimals come from the store, as the expected balance and the form below both depend on
  // them.
  const { decimals } = getAsset(ETHEREUM, NAMELESS)(await getState());
  await fund('ethereum', '12', NAMELESS);
  // With 6 decimals, for example, 12 tokens would be '12000000'.
  await expectSoon((state) => getBalanceValue(ETHEREUM, NAMELESS)(state), `12${'0'.repeat(decimals ?? 0)}`);
  await expectSoon(({ historyTokens }) => Object.keys(historyTokens.byId).length, 1);
  const props = { address: NAMELESS, blockchain: ETHEREUM } as const;
  await dispatch(pushPage({ name: 'ASSET_DETAILS', props }));
  // Without a symbol there is no unit, neither in the head nor in the history.
  await page.getByText('12', { exact: true }).nth(1).waitFor();

  await dispatch(pushPage({ name: 'EDITABLE_TOKENS_DETAILS', props }));
  await page.getByLabel('Name').fill('Mine');
  await press('app-bar-right-button-0');
  await page.getByText('Missing symbol').waitFor();
  await hook('symbol-input').locator('input').fill('MINE');
  const field = page.getByLabel('Nr. decimals');
  // Neither a negative number nor a lone minus may be saved as decimals. Typing key by key shows
  // the field each state in between, which fill would skip.
  for (const text of ['-3', '-']) {
    // Typed keys are added to what is there, so the field is emptied first.
    await field.fill('');
    await field.pressSequentially(text);
    await press('app-bar-right-button-0');
    expect(getAsset(ETHEREUM, NAMELESS)(await getState()).userCertified).toBe(false);
  }
  await field.fill(String(decimals));
  await press('app-bar-right-button-0');
  await page.getByText('MINE', { exact: true }).first().waitFor();
});
