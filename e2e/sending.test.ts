/*
 * Drives the form for sending in a browser, from recipient and amount through the review to the
 * completed page, and holds the outcome against what the node, the explorers and the wallet's own
 * store report. A test gets its steps from openSender and reads the screen through hook and
 * readReview. The world around the wallet is steered with order, which mines blocks, sets the gas
 * price and plants faults. That world outlasts a single test, so faults are cleared after each one
 * and a changed gas price is put back through onTestFinished.
 */
import type { Page } from 'playwright-core';
import { afterEach, expect, onTestFinished, test } from 'vitest';
import { type Asset, bitcoinAsset, createEthTokenAsset, etherAsset, litecoinAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { getOrderedTransactions } from '~/store/history/selectors';
import { pushPage } from '~/store/navigator/actions';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import { setRememberPasswordPreference } from '~/store/preferences/actions';
import type { RootState } from '~/store/reducer';
import { getBlockchain } from '~/store/wallets/selectors';
import { at, openBrowser, order, PAGES } from './browser';
import { surround } from './device';
import { hook, openSender, pages } from './sender';
import { PASSWORD } from './wallet';

const { newPage } = openBrowser();
/**
 * The mix of upper and lower case is a checksum. A later test lowers one letter and expects the
 * address to be refused, so the case must be kept.
 */
const FRIEND = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
/**
 * Payments of both coins go to this one address; received tells them apart by the explorer it
 * asks.
 */
const FRIENDS_COINS = 'mipcBbFg9gMiCh81Kj8tqqdgoZub1ZJRfn';
const SALE = '0xbc9129dc0487fc2e169941c75aabc539f208fb01';
const dai = createEthTokenAsset({
  ...{ address: '0xe7f1725e7734ce288f8367e1bb143e90bb3f0512', symbol: 'DAI', name: 'Dai' },
  ...{ decimals: 18, verified: true },
});
/** Ether last: it pays the token's fee. */
const ASSETS = [dai, bitcoinAsset, litecoinAsset, etherAsset];

// Runs after a failed test too, so that a fault ordered halfway through does not hit the next one.
afterEach(() => order('DELETE', '/faults'));

/**
 * Makes one JSON-RPC call and hands back its result untouched. An error answer carries no result,
 * and the BigInt in received then throws instead of counting a zero.
 */
async function askNode(method: string, ...params: readonly unknown[]): Promise<string> {
  const body = JSON.stringify({ jsonrpc: '2.0', id: 1, method, params });
  const answer = await fetch(at(5), {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body,
  });
  return ((await answer.json()) as { result: string }).result;
}

/** What the friend has, in base units, as the chain tells it. */
async function received({ blockchain, isToken, address }: Asset): Promise<bigint> {
  // Coins are looked up at the explorer of their chain, which gives numbers; ether and tokens are
  // asked of the node, which gives hexadecimal text that BigInt reads as it is.
  if (blockchain !== 'ethereum') {
    const explorer = blockchain === 'bitcoin' ? 'btc-explorer' : 'ltc-explorer';
    const answer = await fetch(`${at(1)}/api/${explorer}/address/${FRIENDS_COINS}/balance`);
    const { data } = (await answer.json()) as { data: { confirmed: number; unconfirmed: number } };
    // The sum counts a payment whether or not a block has taken it. BigInt throws on a fraction,
    // so the figures have to be whole base units.
    return BigInt(data.confirmed + data.unconfirmed);
  }
  if (!isToken) return BigInt(await askNode('eth_getBalance', FRIEND, 'latest'));
  // The call data is a selector of four bytes and one argument of 32: 24 zeros and the 40 digits
  // of the address without its 0x make 64 hexadecimal digits.
  const data = `0x70a08231${'0'.repeat(24)}${FRIEND.slice(2)}`;
  return BigInt(await askNode('eth_call', { to: address, data }, 'latest'));
}

/** The figures under review. */
async function readReview(page: Page) {
  // A value is the line that follows its label, and runs of line breaks count as one so that empty
  // lines do not come between them. A label that is absent gives -1 + 1 = 0, the first line of the
  // page.
  const lines = (await hook(page, 'review-transaction-page').innerText()).split(/\n+/);
  return { recipient: lines[lines.indexOf('RECIPIENT') + 1], amount: lines[lines.indexOf('AMOUNT') + 1]! };
}

// Four assets with two payments each make eight rounds through the form, each with a block of its
// own, hence the long timeout.
test('what leaves is what was reviewed: some of each asset, then all of it', {
  timeout: 180_000,
}, async () => {
  const { page, openForm, paste, type, press, confirm, completed, expectSoon } = await openSender(
    await newPage(),
    ASSETS,
  );
  for (const asset of ASSETS) {
    const isCoin = asset.blockchain !== 'ethereum';
    const friend = isCoin ? FRIENDS_COINS : FRIEND;
    // The order matters: 'all' empties the balance, so the part has to leave first.
    for (const amount of ['0.25', 'all']) {
      // The friend keeps what came before, 0.25 from the first round for instance, so only the
      // difference to this figure tells what has arrived.
      const had = await received(asset);
      await openForm(asset);
      await paste(friend);
      // A click on the available balance enters all of it. The resulting figure is not known
      // beforehand, so it is checked only against what arrives.
      if (amount === 'all') await page.getByText(`${asset.symbol} Available`).click();
      else await type(amount);
      await press('proceed-button');
      const review = await readReview(page);
      expect(review.recipient).toBe(friend);
      if (amount !== 'all') expect(review.amount).toBe(`${amount} ${asset.symbol}`);
      await confirm();
      await completed();
      // Without a block the node's latest balance would not contain the payment, and its status
      // could not become confirmed.
      await order('POST', '/mine');
      // The subtraction is done in BigInt and the shift in BigNumber, so no digit is lost:
      // 250000000000000000 base units of ether become 0.25. toFixed writes it out without an
      // exponent.
      const arrived = new BigNumber(String((await received(asset)) - had)).shiftedBy(-asset.decimals);
      // The comparison is of texts, so the review has to show the amount in full, not rounded.
      expect(`${arrived.toFixed()} ${asset.symbol}`).toBe(review.amount);
      await expectSoon((state) => getOrderedTransactions(state)[0]?.status, 'confirmed');
    }
    // Of a coin a little stays, so that the fee may rise.
    const left = isCoin ? expect.stringMatching(/^\d{1,6}$/) : '0';
    // The balance is compared in base units. Up to six digits is at most 999999, which is
    // 0.00999999 of a coin with eight decimals.
    await expectSoon(getBalanceValue(asset.blockchain, asset.address), left);
  }
});

/**
 * Lists the signed values of the transfers and drops other entries. Tests compare the whole list,
 * so a payment that left twice shows up as a second entry.
 */
const outgoing = (state: RootState) =>
  getOrderedTransactions(state).flatMap(({ isTransfer, formattedValue }) =>
    isTransfer ? [formattedValue] : [],
  );

test('a payment that is corrected under review leaves once', async () => {
  const { page, openForm, paste, type, press, confirm, completed, getState } = await openSender(
    await newPage(),
    [etherAsset],
  );
  await openForm(etherAsset);
  await paste(FRIEND);
  await type('1');
  await press('proceed-button');
  await press('confirm-with-password-button');
  await press('sheet-close-button');
  await press('app-bar-left-button-0');
  // Going back from the review has to bring the form with its old amount, which the next step then
  // replaces.
  await expect.poll(() => hook(page, 'transaction-amount-input').locator('input').inputValue()).toBe('1');
  await type('2');
  await press('proceed-button');
  expect((await readReview(page)).amount).toBe('2 ETH');
  // The wrong password must leave the review usable for the right one, and the refused attempt
  // must not count as a payment in the list below.
  await confirm('wrong');
  await confirm();
  await completed();
  expect(outgoing(await getState())).toEqual(['-2']);
});

test('a token sale gets its authorization, or the user is told what is missing', async () => {
  const { page, openForm, paste, type, press, confirm, completed, getState } = await openSender(
    await newPage(),
    [etherAsset],
  );
  const { address } = getBlockchain('ethereum')(await getState())!;
  // Plays one attempt at the sale: admission is set for the wallet's own address before the form
  // is sent, then the button with exactly this text answers the question that follows.
  const answer = async (isAdmitted: boolean, button: string) => {
    await order('PUT', `/admission/${address}`, isAdmitted);
    await openForm(etherAsset);
    await paste(SALE);
    await type('0.01');
    await press('proceed-button');
    await page.getByText(button, { exact: true }).click();
  };
  const dialog = page.getByRole('dialog');

  // Both ways of going on without an authorization, as one who is not admitted and as one who
  // declines the filling, have to end in the same dialog.
  for (const [isAdmitted, skip] of [
    [false, 'Skip for now'],
    [true, "Don't fill the field"],
  ] as const) {
    await answer(isAdmitted, skip);
    await expect.poll(() => dialog.innerText()).toContain('Invalid transaction');
    await press('dialog-primary-button');
  }
  await answer(true, 'Fill it for me');
  await confirm();
  await completed();
  await order('POST', '/mine');
  // The two attempts that ended in the dialog have left no trace; only the authorized payment is
  // listed.
  expect(outgoing(await getState())).toEqual(['-0.01']);

  await answer(false, 'Proceed');
  await expect.poll(() => dialog.innerText()).toContain('Verify your identity');
  // The form has gone from the stack, and the user is back at the details of the asset.
  expect(pages(await getState())).toEqual(['YOUR_ASSETS', 'ASSET_DETAILS']);
});

test('what cannot be sent is refused where it is entered, and the rest stays', async () => {
  const { page, openForm, paste, type, press } = await openSender(await newPage(), [etherAsset]);
  const field = hook(page, 'transaction-address-input');
  const proceed = hook(page, 'proceed-button');
  // The attribute is text, so the tests compare with 'true' and 'false' and not with booleans.
  const isDisabled = () => proceed.getAttribute('aria-disabled');
  await openForm(etherAsset);
  await paste(FRIEND);
  // A number that ends in its point is a step on the way to 10.05 and has to be accepted as such.
  await type('10.');
  await type('10.05');
  await expect.poll(() => page.getByText('Insufficient funds').count()).toBe(1);
  await type('1.234.5');
  await expect.poll(() => page.getByText('Invalid Amount').count()).toBe(1);
  expect(await isDisabled()).toBe('true');
  // No number yet, or no longer one.
  for (const text of ['.', '']) {
    // Each round starts from a valid amount and waits for the button to be enabled. Otherwise the
    // 'true' of the round before would satisfy the last check at once.
    await type('1,05');
    await expect.poll(isDisabled).toBe('false');
    await type(text);
    await expect.poll(isDisabled).toBe('true');
  }
  await type('1,05');

  // One address has a broken checksum, one belongs to another chain, and the last is a payment
  // link with a req- parameter, which a wallet must refuse if it does not understand it.
  for (const address of [FRIEND.replace('5aAe', '5aae'), FRIENDS_COINS, 'bitcoin:x?req-y=1']) {
    await paste(address);
    await expect.poll(() => hook(page, 'invalid-address-error-page').innerText()).toContain(address);
    await press('backup-prompt-close-btn');
    // The refused address has not replaced the earlier recipient.
    await expect.poll(() => field.innerText()).toContain(FRIEND);
  }
  await paste('0x1');
  await press('edit-address-button');
  // The locator is looked up anew at each use, so this is the button of the page for editing, not
  // that of the form.
  expect(await isDisabled()).toBe('true');
  await hook(page, 'recipient-address-input').getByRole('textbox').fill(` ${SALE} `);
  await proceed.click();
  await expect.poll(() => field.innerText()).toContain(SALE);
  // The amount has outlived the detour, and its comma has become a point.
  expect(await hook(page, 'transaction-amount-input').locator('input').inputValue()).toBe('1.05');

  await press('app-bar-left-button-0');
  await page.getByLabel('Hexadecimal').fill('0xZZ');
  await expect.poll(() => page.getByText('Invalid Hex Data').count()).toBe(1);
  await press('sheet-close-button');
  // Closing the sheet leaves the invalid data behind; the payment itself can go on.
  await expect.poll(isDisabled).toBe('false');
});

test('a payment of coins is refused for what is wrong with it, and the form keeps it', async () => {
  const { page, openForm, paste, type, press, confirm, completed } = await openSender(await newPage(), [
    bitcoinAsset,
  ]);
  const amount = hook(page, 'transaction-amount-input');
  await openForm(bitcoinAsset);
  await paste(FRIENDS_COINS);
  // 545 base units are refused and 546 below are accepted, so the two amounts lie on either side
  // of the smallest payment that passes.
  await type('0.00000545');
  await press('proceed-button');
  await expect.poll(() => amount.innerText()).toContain('Invalid Amount');
  expect(await amount.locator('input').inputValue()).toBe('0.00000545');

  await type('0.00000546');
  await page.context().setOffline(true);
  await press('proceed-button');
  const dialog = page.getByRole('dialog');
  await expect.poll(() => dialog.innerText()).toContain('Network error');
  await press('dialog-primary-button');
  await page.context().setOffline(false);

  // Nothing is pasted or typed this time: recipient and amount have to come from the form as it
  // was before the network failed.
  await openForm(bitcoinAsset);
  await press('proceed-button');
  expect(await readReview(page)).toEqual({ recipient: FRIENDS_COINS, amount: '0.00000546 BTC' });
  await confirm();
  await completed();
});

test('a payment gets through while the world misbehaves', { timeout: 120_000 }, async () => {
  const { page, openForm, paste, type, press, confirm, completed, leaveFor, expectSoon } = await openSender(
    await newPage(),
    [etherAsset],
  );
  const dialog = page.getByRole('dialog');
  /** The gateway refuses something of Ethereum. All the time, the explorer of another coin is down. */
  const refuse = async (path?: string, status = 500) => {
    // Starting from an empty list keeps an earlier refusal from adding to the new one. Without a
    // path only the fault of the other coin remains.
    await order('DELETE', '/faults');
    await order('POST', '/faults', { kind: 'fail', status: 500, path: '/api/ltc-explorer' });
    if (path) await order('POST', '/faults', { kind: 'fail', status, path: `/api/v1/transaction/${path}` });
  };

  await openForm(etherAsset);
  await paste(FRIEND);
  await type('1');
  for (const [status, title] of [
    [400, 'Invalid transaction'],
    [500, 'Network error'],
  ] as const) {
    await refuse('estimategas', status);
    await press('proceed-button');
    await expect.poll(() => dialog.innerText()).toContain(title);
    await press('dialog-primary-button');
    await refuse();
    // The form is as it was.
    await openForm(etherAsset);
  }
  await press('proceed-button');
  // The estimate has worked by now, so the fault meets the sending of the signed payment instead.
  await refuse('raw');
  await confirm();
  await expectSoon((state) => pages(state), ['YOUR_ASSETS']);
  await expect.poll(() => dialog.innerText()).toContain('Network error');
  await press('dialog-primary-button');
  await refuse();

  // The price rises while the user looks at all that there is.
  await openForm(etherAsset);
  await paste(FRIEND);
  await page.getByText('ETH Available').click();
  // The amount was entered under the lower price. With the higher fee it no longer fits the
  // balance, and still the form has to lead to a review.
  await order('PUT', '/gas-price', 90);
  onTestFinished(() => order('PUT', '/gas-price', 10));
  await press('proceed-button');
  await expect.poll(async () => (await readReview(page)).recipient).toBe(FRIEND);
  // Both gateways take their time, and the phone does not wait for them while it is away.
  const path = '/api/v1/transaction/raw';
  await order('POST', '/faults', { kind: 'delay', milliseconds: 4000, times: 2, path });
  // The wait is set up before the confirmation so that the request cannot slip by, and the user
  // leaves only once it is on its way.
  await Promise.all([page.waitForRequest(/transaction\/raw/), confirm()]);
  await leaveFor(95);
  await hook(page, 'password-field').locator('input').fill(PASSWORD);
  await press('unlock-with-password-button');
  await completed();
  await order('POST', '/mine');
  // Nothing is left over, so the amount had been reduced by the risen fee and no more.
  await expectSoon(getBalanceValue('ethereum', 'ether'), '0');
});

test.each([
  [etherAsset, '/api/v1/transaction/raw'],
  [bitcoinAsset, '/api/btc-explorer/broadcast'],
])('who sends all of it again learns that it has arrived: $symbol', async (asset, path) => {
  const { page, openForm, paste, press, confirm, expectSoon, getState } = await openSender(await newPage(), [
    asset,
  ]);
  const dialog = page.getByRole('dialog');
  const enterAll = async () => {
    await openForm(asset);
    await paste(asset === etherAsset ? FRIEND : FRIENDS_COINS);
    await page.getByText(`${asset.symbol} Available`).click();
    await press('proceed-button');
  };
  await enterAll();
  // The review needs the gateway, so the faults may come only when it stands.
  await hook(page, 'confirm-with-password-button').waitFor();
  // The payment gets through, and nothing comes back.
  await order('POST', '/faults', { kind: 'lostAnswer', path });
  await order('POST', '/faults', { kind: 'fail', status: 503, path: '/api' });
  await confirm();
  await expectSoon((state) => pages(state).at(-1) === 'TRANSACTION_REVIEW', false);
  await expect.poll(() => dialog.innerText()).toContain('Network error');
  await press('dialog-primary-button');
  await order('DELETE', '/faults');

  // The block is not known here yet, and the fee is another one.
  await order('POST', '/mine');
  await order('PUT', '/gas-price', 30);
  onTestFinished(() => order('PUT', '/gas-price', 10));
  // The same steps as before, but this time they end in a dialog instead of a review.
  await enterAll();
  await expect.poll(() => dialog.innerText()).toContain('The earlier transaction had arrived');
  expect(outgoing(await getState())).toHaveLength(1);
});

// Each pair holds the text in the field and the value its owner has. 10.050 stays as typed while
// the owner gets 10.05, and a second point leaves the owner with nothing.
test('an amount stays as it is typed, and follows its owner', async () => {
  const page = await newPage();
  await page.goto(`${PAGES}/gallery.html`);
  const input = page.locator('[data-hook="transaction-amount-input"] input').first();
  const shown = async () => [await input.inputValue(), await hook(page, 'owned-amount').innerText()];
  await input.pressSequentially('10.050');
  expect(await shown()).toEqual(['10.050', '10.05']);
  await input.press('.');
  expect(await shown()).toEqual(['10.050.', '']);
  await page.getByText('All of it').click();
  expect(await shown()).toEqual(['0.12345678', '0.12345678']);
  await page.getByText('Nothing', { exact: true }).click();
  expect(await shown()).toEqual(['', '']);
});

test('a finger pays while the review is there, and the password when the phone has forgotten it', async () => {
  const page = await newPage();
  await surround(page);
  const { dispatch, type, press, confirm, completed, getState } = await openSender(
    page,
    [etherAsset],
    '?device=phone',
  );
  await dispatch(setRememberPasswordPreference({ enable: true, password: PASSWORD }));
  // Opens a new form with the recipient filled in and goes to its review. It returns a locator,
  // not an element, so the button from the first call serves for the later reviews too.
  const review = async () => {
    await dispatch(pushPage({ name: 'CREATE_TRANSACTION', props: { asset: etherAsset, recipient: FRIEND } }));
    await type('1');
    await press('proceed-button');
    return hook(page, 'confirm-with-fingerprint-button');
  };

  const button = await review();
  // The user leaves while the phone looks at the finger.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await button.click();
  await press('app-bar-left-button-0');
  await page.clock.resume();
  await press('proceed-button');
  await button.click();
  await completed();
  // The answer to the first finger came after its review was left and must not have paid: one
  // entry, not two.
  expect(outgoing(await getState())).toEqual(['-1']);

  // The sheet opens when the finger or the phone has refused.
  const sheet = hook(page, 'password-input').locator('input');
  const setOutcomes = (outcomes: typeof controls.outcomes) =>
    page.evaluate((outcomes) => Object.assign(controls.outcomes, outcomes), outcomes);
  await (await review()).waitFor();
  await setOutcomes({ fingerprint: 'cancel' });
  await button.click();
  await sheet.waitFor();
  expect(await sheet.evaluate((field) => field === document.activeElement)).toBe(true);
  await setOutcomes({ fingerprint: 'accept' });
  // No password is typed here. The button asks for the finger again, which is accepted now.
  await press('password-prompt-unlock-button');
  await completed();

  await (await review()).waitFor();
  await setOutcomes({ secureStorage: 'refuse' });
  await button.click();
  await sheet.waitFor();
  // The finger was accepted but the storage gives nothing out, so this round needs the typed
  // password.
  await confirm();
  await completed();
  expect(outgoing(await getState())).toEqual(['-1', '-1', '-1']);
});
