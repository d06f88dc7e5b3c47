/*
 * Swaps Ether for tokens through the page and compares three accounts of each swap: the amounts on
 * the page, the figures on the confirmation sheet and the balances on the chain. openSwap funds a
 * wallet and returns the steps that the tests combine, from typing to review and confirm. Later
 * tests change the pair or the quoted price between those steps and check that nothing is swapped
 * on outdated terms. Pairs and faults live on the server, so each change to them is undone
 * afterwards.
 */
import type { Page } from 'playwright-core';
import type { Address } from 'viem';
import { afterEach, expect, onTestFinished, test } from 'vitest';
import { ETHEREUM, getAssetId, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { pushPage } from '~/store/navigator/actions';
import { getPageStack } from '~/store/navigator/selectors';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import { getPairs } from '~/store/tokenSwap/selectors';
import { getAddress } from '~/store/wallets/selectors';
import { openBrowser, order } from './browser';
import { holdingOf, mine } from './trader';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();

/**
 * QIR is swapped at the rate of its pair, SUN at a price from the service behind PRICES. SUN
 * balances are read with 6 decimals, the others with 18.
 */
const QIR = '0x5fbdb2315678afecb367f032d93f642f64180aa3';
const SUN = '0x2279b7a0a67db372996a5fab50d91eaa73d2ebe6';
const PRICES = '/swaps/api/v1/price';

// Faults are held by the server and would otherwise reach into the next test.
afterEach(() => order('DELETE', '/faults'));

/** A wallet with Ether and QIR, on the page where they are swapped. */
async function openSwap(page: Page, token: string, ether: string) {
  const wallet = await openWallet(page);
  await wallet.fund(ETHEREUM, ether);
  await wallet.fund(ETHEREUM, '5000', 'QIR');
  await wallet.expectSoon((state) => getBalanceValue(ETHEREUM, QIR)(state) !== '0', true);
  const me = getAddress(ETHEREUM)(await wallet.getState()) as Address;
  // Also called between swaps. It waits until the balance in the state, kept in wei, agrees with
  // the chain to within 0.0000005 Ether, so that the page does not start from the balance before
  // the last swap.
  const open = async () => {
    // What the last swap has left.
    const ether = expect.closeTo(await holdingOf(me), 6);
    await wallet.expectSoon(
      (state) => Number(getBalanceValue(ETHEREUM, INTERNAL_ETHER_ADDRESS)(state)) / 1e18,
      ether,
    );
    await wallet.dispatch(
      pushPage({ name: 'TOKEN_SWAP', props: { baseAssetId: getAssetId(ETHEREUM, token) } }),
    );
  };
  await open();

  const hook = (name: string) => page.locator(`[data-hook="${name}"]`).first();
  const sheet = page.locator('[data-hook="token-swap-page-unlock-sheet"]');
  // Picks each number that stands before a token symbol, so "0.1 ETH" gives 0.1. Callers rely on
  // the order in the text: index 0 is what is sent, 3 what is received and 4 the fees.
  const readSheet = async () => (await sheet.innerText()).match(/[\d.]+ (?=ETH|QIR|SUN)/g)!.map(Number);
  return {
    ...wallet,
    open,
    press: (name: string) => hook(name).click(),
    // Presses one key per character, so 0.1 becomes 0, dot, 1. The field only has to end with the
    // amount: type('0') after type('10') finds 100.
    async type(amount: string) {
      for (const key of amount) await hook(`numeric-keyboard-btn-${key === '.' ? 'dot' : key}`).click();
      // Whoever does not see it hears which of the two amounts it is.
      await page.locator('[aria-current="true"]', { hasText: new RegExp(`${amount}$`) }).waitFor();
    },
    /** The amounts on the page: what is given, and what comes. */
    readAmounts: () => page.locator('[data-hook="amount-field"]').allTextContents(),
    /** The figures on the sheet. */
    readSheet,
    async review() {
      await hook('token-swap-page-submit-btn').click();
      await sheet.getByText('Confirm Swap').waitFor();
      return readSheet();
    },
    async confirm(password = PASSWORD) {
      await sheet.locator('input').fill(password);
      await hook('password-prompt-unlock-button').click();
    },
    /** What the chain says that the user has. */
    holds: async () => ({
      ether: await holdingOf(me),
      qir: await holdingOf(me, QIR),
      sun: await holdingOf(me, SUN, 6),
    }),
  };
}

test.each([
  ['at the rate of the pair', QIR, 'qir'],
  ['at a price that is quoted for it', SUN, 'sun'],
] as const)('what was reviewed is what leaves and what arrives, %s', async (_, token, name) => {
  const page = await newPage();
  const { type, press, review, confirm, holds, readAmounts, expectSoon, open } = await openSwap(
    page,
    token,
    '1',
  );
  const entries = {
    received: () => type('100'),
    sent: async () => {
      await press('amount-field');
      await type('0.1');
    },
    // Less the fee, which the rest of the balance could not pay.
    all: () => press('balance-selector'),
  };
  // One wallet goes through the three entries in the order written. The one for the whole balance
  // has to be last, since it leaves less than two fees' worth of Ether.
  for (const [entry, enter] of Object.entries(entries)) {
    const before = await holds();
    await enter();
    // Nobody waits for a price.
    const [sent, , , received, fees] = await review();
    if (entry === 'received') expect(received).toBe(100);
    if (entry === 'sent') expect(sent).toBe(0.1);
    if (entry === 'all') expect(sent).toBeGreaterThan(before.ether - 2 * fees!);
    // The page shows rounded amounts, hence the tolerance of 0.0005 for what is sent and 0.5 for
    // what is received.
    expect((await readAmounts()).map(Number)).toEqual([
      expect.closeTo(sent!, 3),
      expect.closeTo(received!, 0),
    ]);
    if (entry === 'received') {
      // A wrong password must leave the sheet open, so that the right one can be entered in the
      // same place.
      await confirm('wrong');
      await page.locator('[aria-invalid="true"]').waitFor();
    }
    await confirm();
    await page.getByText('Swap successful').waitFor();
    // Takes the swap into a block, so that the balances read next include it.
    await mine();
    const after = await holds();
    // The sheet rounds to five digits, and the quoted contract may give a little less.
    const arrived = after[name] - before[name];
    // For 100 reviewed, more than 99.99 QIR or 97 SUN must arrive, and in both cases less than
    // 100.01.
    expect(arrived / received!).toBeGreaterThan(name === 'qir' ? 0.9999 : 0.97);
    expect(arrived / received!).toBeLessThan(1.0001);
    // The Ether that left includes the network fee. With 0.1 sent and fees of 0.002, it must lie
    // between 0.09999 and 0.102.
    const left = before.ether - after.ether;
    expect(left).toBeGreaterThan(sent! * 0.9999);
    expect(left).toBeLessThan(sent! + fees!);
    await press('dialog-primary-button');
    await expectSoon(
      (state) => getPageStack(state).map(({ name }) => name),
      ['YOUR_ASSETS', 'GLOBAL_HISTORY'],
    );
    await open();
  }
});

/** Lets the service quote so much of the price, and have the contract keep so much of that. */
const quote = (page: Page, share: number, kept = 1) =>
  page.route(`**${PRICES}*`, async (route) => {
    // Asks the real service, past other handlers, and Playwright prefers the handler registered
    // last. A second call to quote therefore replaces the first share and does not multiply with
    // it.
    const response = await route.fetch();
    const { data } = await response.json();
    const wantAmount = String(Number((data.wantAmount * share).toFixed(6)));
    // BigInt throws on fractions, so share times kept may have three decimals at most: 0.98
    // becomes 980, then the division by 1000 follows.
    const minConversionRate = (BigInt(data.tx.minConversionRate) * BigInt(share * kept * 1000)) / 1000n;
    const tx = { ...data.tx, minConversionRate: String(minConversionRate) };
    await route.fulfill({ response, json: { data: { ...data, wantAmount, tx } } });
  });

const QIR_PAIR = '/documents/swapPairs/qir-eth';

test.each([
  ['at the rate of the pair', QIR],
  ['at a quoted price', SUN],
])('what has become worse under the sheet is confirmed anew, %s', async (_, token) => {
  const page = await newPage();
  const { type, press, review, confirm, readSheet, holds, getState, expectSoon } = await openSwap(
    page,
    token,
    '1',
  );
  const pair = getPairs(await getState())[0]!;
  // Returns only once the new rate is in the wallet's state; confirming earlier could still go by
  // the old one.
  const setRate = async (buyRate: string) => {
    await order('PUT', QIR_PAIR, { ...pair, buyRate });
    await expectSoon((state) => getPairs(state)[0]?.buyRate, buyRate);
  };
  // Registered before any change, so the shared pair is restored even if the test fails.
  onTestFinished(() => order('PUT', QIR_PAIR, pair));
  const lower = () => (token === QIR ? setRate('6000') : quote(page, 0.5));

  await press('amount-field');
  await type('0.1');
  const [sent, , , received] = await review();
  const before = await holds();
  await lower();
  await confirm();
  await page.getByText('The exchange rate has fallen').waitFor();
  const now = await readSheet();
  expect([now[0], now[3]]).toEqual([sent, expect.closeTo(received! / 2, 1)]);
  // If the first confirm had sent a transaction, this block would take it in and the balances
  // would differ.
  await mine();
  expect(await holds()).toEqual(before);

  // A quote differs a little each time.
  if (token === SUN) await quote(page, 0.497);
  // From 0.5 to 0.497 the quote falls by another 0.6 percent, which is small enough to go through
  // without a further review.
  await confirm();
  await page.getByText('Swap successful').waitFor();
});

test('a pair that goes leaves its page until it is back, though others have the asset', async () => {
  const page = await newPage();
  const { type, press, review, confirm, getState } = await openSwap(page, INTERNAL_ETHER_ADDRESS, '1');
  const pair = getPairs(await getState())[0]!;
  onTestFinished(() => order('PUT', QIR_PAIR, pair));
  await press('amount-field');
  await type('0.1');
  const reviewed = await review();
  await order('PUT', QIR_PAIR, { ...pair, isActive: false });
  await page.getByText('This swap is not offered at present').waitFor();
  await order('PUT', QIR_PAIR, pair);
  // Nothing is typed again, so equal figures show that the entered amount survived the absence of
  // the pair.
  expect(await review()).toEqual(reviewed);
  await confirm();
  await page.getByText('Swap successful').waitFor();
});

test('an old price is never confirmed, and without one nothing is', async () => {
  const page = await newPage();
  const { type, press, review, confirm, readAmounts, open } = await openSwap(page, SUN, '1');
  await type('10');
  // Moves the page's timers on by 1.6 seconds, so the price for 10 arrives without a real wait.
  await page.clock.fastForward(1600);
  await expect.poll(async () => Number((await readAmounts())[0])).toBeGreaterThan(0);
  const ten = Number((await readAmounts())[0]);
  await type('0');
  const [sent, , , received] = await review();
  // The review follows the last key at once. A ratio of 10 shows that it waited for the price of
  // 100 and did not reuse the one for 10.
  expect([sent! / ten, received]).toEqual([expect.closeTo(10, 1), 100]);
  await page.keyboard.press('Escape');
  await quote(page, 0.98);
  expect((await review())[3]).toBe(98);

  // The quoted amount is complete again, but the minimum rate in the transaction is halved, so
  // confirming must end in an error.
  await quote(page, 1, 0.5);
  await confirm();
  await page.getByText('Connection issue').waitFor();
  await press('dialog-primary-button');

  await page.unroute(`**${PRICES}*`);
  await order('POST', '/faults', { kind: 'fail', status: 500, path: PRICES });
  await open();
  await type('1');
  await press('token-swap-page-submit-btn');
  await page.getByText('Connection issue').waitFor();
});
