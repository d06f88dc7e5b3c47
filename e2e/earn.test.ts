/*
 * Plays a user's way through the earning pages: staking QIR, buying into a sale, buying a bundle
 * of QIR, and taking back what was lent. A test opens a funded wallet, jumps to a page by
 * dispatching show(), and presses elements by their data-hook. Results are read from the page
 * stack, the state or the texts, and from the holdings once mine() has been called. Orders change
 * prices, faults and admission behind the page's back, so a test that alters a price also puts it
 * back.
 */
import type { Page } from 'playwright-core';
import type { Address } from 'viem';
import { expect, onTestFinished, test } from 'vitest';
import { ETHEREUM, getAssetId, qirTokenAsset } from '~/lib/asset';
import { resetPageStack } from '~/store/navigator/actions';
import type { Page as Entry } from '~/store/navigator/pageProps';
import { getPageStack } from '~/store/navigator/selectors';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import type { RootState } from '~/store/reducer';
import { getStakingData } from '~/store/staking/selectors';
import { getAddress } from '~/store/wallets/selectors';
import { openBrowser, order } from './browser';
import { holdingOf, mine, openActiveTrader } from './trader';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();

const QIR = qirTokenAsset.address as Address;
const SUN = '0x2279b7a0a67db372996a5fab50d91eaa73d2ebe6';

/** A sale that is about to go. */
const WIND = {
  offeringBase: { assetAddress: SUN, decimals: 6, name: 'Wind', symbol: 'WIND' },
  offeringQuotes: [
    { rate: '0.001', offeringAddress: '0xbc9129dc0487fc2e169941c75aabc539f208fb01', assetAddress: 'ether' },
  ],
};

const pages = (state: RootState) => getPageStack(state).map(({ name }) => name);
/**
 * Replaces the whole stack, so a test can jump to a page from wherever the last step ended.
 */
const show = (...entries: readonly Entry[]) => resetPageStack([{ name: 'YOUR_ASSETS' }, ...entries]);

/** What a user does on these pages. */
function handsOn(page: Page) {
  // More than one element can carry the same hook, and Playwright refuses to click an ambiguous
  // locator, so the last in document order is taken.
  const hook = (name: string) => page.locator(`[data-hook="${name}"]`).last();
  const press = (name: string) => hook(name).click();
  return {
    hook,
    press,
    async confirm(password = PASSWORD) {
      await hook('password-input').locator('input').fill(password);
      await press('password-prompt-unlock-button');
    },
  };
}

async function openEarner(ether: string, qir: string) {
  const page = await newPage();
  const wallet = await openWallet(page);
  await wallet.fund(ETHEREUM, ether);
  await wallet.fund(ETHEREUM, qir, 'QIR');
  // Without this wait a test could press the balance selector while the QIR balance still reads 0.
  await wallet.expectSoon((state) => getBalanceValue(ETHEREUM, QIR)(state) !== '0', true);
  const me = getAddress(ETHEREUM)(await wallet.getState()) as Address;
  return { ...wallet, ...handsOn(page), me };
}

test('all that can be staked is staked, earns, and its earnings are withdrawn', async () => {
  // To two decimals this balance would round up to 1234.56, which is 10^-18 more than there is.
  // The stake is cut to 1234.55 instead, and about 0.01 QIR stays behind.
  const { page, me, dispatch, hook, press, confirm, expectSoon } = await openEarner(
    '1',
    '1234.559999999999999999',
  );
  // Without a trading wallet the card leads to EXCHANGE_MAIN and a bundle to
  // TRADING_WALLET_REQUIRED. The bundle test below makes the same presses with an active trader
  // and gets a pop-up and a password prompt.
  await dispatch(show({ name: 'QIR_OVERVIEW_PAGE' }));
  await press('trading-wallet-card');
  await expectSoon(pages, ['YOUR_ASSETS', 'QIR_OVERVIEW_PAGE', 'EXCHANGE_MAIN']);
  await dispatch(show({ name: 'QUICK_QIR_PURCHASE' }));
  await press('item-0');
  await expectSoon(pages, ['YOUR_ASSETS', 'QUICK_QIR_PURCHASE', 'TRADING_WALLET_REQUIRED']);

  await dispatch(show({ name: 'QIR_OVERVIEW_PAGE', props: { activeTab: 1 } }));
  await page.getByText('Stake QIR', { exact: true }).click();
  await page.keyboard.type('1234.56');
  // More than there is.
  await expect.poll(() => hook('stake-button').getAttribute('aria-disabled')).toBe('true');
  await press('balance-selector');
  await press('stake-button');
  await confirm('wrong');
  await page.locator('[aria-invalid="true"]').waitFor();
  await confirm();
  await press('dialog-primary-button');
  await mine();
  expect(await holdingOf(me, QIR)).toBeCloseTo(0.01, 9);

  await expectSoon((state) => getStakingData(state).stakedAmount, '1234.55');
  // Ten blocks bring 2 % of the stake: 1234.55 × 0.02 = 24.691.
  await order('POST', '/mine', { chain: ETHEREUM, blocks: 10 });
  await expectSoon((state) => getStakingData(state).availableToWithdraw, '24.691');
  await press('withdraw-button');
  await confirm();
  await press('dialog-primary-button');
  await dispatch(show({ name: 'QIR_OVERVIEW_PAGE', props: { activeTab: 1 } }));
  // Both checks stand before mine(), so the page has to count the withdrawal while it is pending.
  // count() does not wait, hence it follows the text.
  await page.getByText('Earned 24.691 QIR').waitFor();
  expect(await hook('withdraw-button').count()).toBe(0);
  await mine();
  expect(await holdingOf(me, QIR)).toBeCloseTo(24.701, 9);

  const release = page.getByText('Redeem 24.691 QIR');
  await release.waitFor();
  await page.clock.fastForward(20 * 86_400_000);
  await release.waitFor({ state: 'detached' });
});

test('a sale is picked on its web page and bought; another site moves nothing', async () => {
  const { page, me, dispatch, hook, press, confirm, expectSoon, getState } = await openEarner('3', '1');
  const frame = page.frameLocator('iframe');
  const pick = (text: string) => frame.getByText(text, { exact: true }).click();
  const crowd = show({ name: 'CROWD' });

  await dispatch(crowd);
  // None of these clicks may change the stack. Alpine Solar is pressed after Our partner, and yet
  // the same name opens the sale further down, once CROWD has been opened afresh.
  for (const nonsense of ['Nothing', 'A text', 'Our partner', 'Alpine Solar']) await pick(nonsense);
  // Where nothing should happen there is nothing to wait for; without the pause the check could
  // pass before a late navigation.
  await page.waitForTimeout(500);
  expect(pages(await getState())).toEqual(['YOUR_ASSETS', 'CROWD']);

  // One that nobody knows, and one that cannot be shown.
  await order('PUT', '/documents/offerings/without-quotes', { offeringBase: { symbol: 'SUN' } });
  await dispatch(show(), crowd);
  await pick('A sale that is over');
  await press('dialog-primary-button');
  await expectSoon(pages, ['YOUR_ASSETS']);
  // A link may open it over another one.
  await dispatch(show({ name: 'OFFERING_TRANSACTION', props: { offeringId: 'alpine-solar' } }));
  await hook('review-button').waitFor();
  // Same page, other props: the sale shown before must give way to the dialog.
  await dispatch(show({ name: 'OFFERING_TRANSACTION', props: { offeringId: 'without-quotes' } }));
  await press('dialog-primary-button');
  await expectSoon(pages, ['CROWD']);

  // Two clicks in a row must put one OFFERING_TRANSACTION on the stack, not two.
  await frame.getByText('Alpine Solar', { exact: true }).dblclick();
  await expectSoon(pages, ['CROWD', 'OFFERING_TRANSACTION']);
  await hook('review-button').waitFor();
  await press('balance-selector');
  // Admission counts at the moment of review: refused, it brings up the dialog; granted, the same
  // button goes on to the password.
  await order('PUT', `/admission/${me}`, false);
  await press('review-button');
  await page.getByText('Identity Verification Required').waitFor();
  await press('dialog-safe-button');
  await order('PUT', `/admission/${me}`, true);
  await press('review-button');
  await expect.poll(() => hook('password-input').isVisible()).toBe(true);
  const ether = await holdingOf(me);
  const readOffered = async () => Number.parseFloat(await page.getByText(/^\d+\.\d+ SUN$/).innerText());
  const promised = await readOffered();
  // Registered before the price changes, so that 0.001 returns even if the test fails halfway.
  onTestFinished(() => order('PUT', '/sale-price', '0.001'));
  // The price doubles between review and password, so the same Ether buys half as much. The first
  // confirm() must send nothing: after a block the Ether is exactly what it was, with no fee gone.
  // The second one, given with the new amount in view, buys.
  await order('PUT', '/sale-price', '0.002');
  await confirm();
  await page.getByText('The sale has changed').waitFor();
  const offered = await readOffered();
  expect(offered).toBeCloseTo(promised / 2, 5);
  await mine();
  expect(await holdingOf(me)).toBe(ether);
  await confirm();
  await press('dialog-primary-button');
  await mine();
  const bought = await holdingOf(me, SUN, 6);
  expect(bought).toBeCloseTo(offered, 5);
  // At 0.002 Ether apiece, one Ether buys 500 SUN, so nearly 3 Ether bring just under 1500.
  // Dividing by 500 gives back the Ether spent; what is left for fees stays below 0.005.
  expect(ether - bought / 500).toBeCloseTo(0, 2);
  await expectSoon(pages, ['CROWD']);
});

test.each([
  ['reviewed', false],
  ['confirmed', true],
])('a sale that has gone when it is %s leads back', async (_, isReviewed) => {
  const { page, dispatch, press, confirm, expectSoon } = await openEarner('3', '1');
  const sale = { name: 'OFFERING_TRANSACTION', props: { offeringId: 'wind' } } as const;
  await order('PUT', '/documents/offerings/wind', WIND);
  await dispatch(show(sale));
  await press('numeric-keyboard-btn-1');
  // 1 Ether at a rate of 0.001 makes 1000 WIND. Waiting for that text ensures that the review is
  // done before the sale is deleted.
  if (isReviewed) await press('review-button');
  if (isReviewed) await page.getByText('1000 WIND').last().waitFor();
  await order('DELETE', '/documents/offerings/wind');
  await (isReviewed ? confirm() : press('review-button'));
  await page.getByText("retrieving offering's details").waitFor();
  await press('dialog-primary-button');
  await expectSoon(pages, ['CROWD']);
});

test('a bundle of QIR is bought once, and is then moved between the wallets', async () => {
  const page = await newPage();
  const { me, tradingWallet, dispatch } = await openActiveTrader(page);
  const { press, confirm } = handsOn(page);
  await dispatch(show({ name: 'QUICK_QIR_PURCHASE' }));
  await press('item-0');
  await page.getByText('Enter your password').waitFor();
  // The price and the fee are the last ones on the page.
  const amounts = (await page.getByText(/^[\d.]+ ETH$/).allInnerTexts()).slice(-2).map(Number.parseFloat);
  // Read before the gas price goes up, like the two amounts above. The purchase has to cost what
  // the prompt showed, so confirming may not work out a new fee.
  const ether = await holdingOf(me);
  // It costs what was said all the same.
  await order('PUT', '/gas-price', 90);
  onTestFinished(() => order('PUT', '/gas-price', 10));
  await confirm();
  await page.getByText('Purchase successful').waitFor();
  await page.getByLabel('Close').last().click();
  // Nothing asks again.
  await page.locator('[data-hook="password-input"]').waitFor({ state: 'hidden' });
  await mine();
  expect(await holdingOf(tradingWallet, QIR)).toBeCloseTo(1000, 6);
  expect(ether - (await holdingOf(me))).toBeCloseTo(amounts[0]! + amounts[1]!, 4);

  await dispatch(show({ name: 'QIR_OVERVIEW_PAGE' }));
  await press('trading-wallet-card');
  // No expectation follows: the click itself fails if the pop-up does not open.
  await page.locator('[data-hook="transfer-eth-pop-up"]').getByText('Withdraw').click();
});

test('what is lent leads to the swap that takes it back, and a link from there to another one', async () => {
  const { page, dispatch, fund, press, expectSoon } = await openEarner('1', '1');
  // While /loans answers with 500, the page must still list Fulcrum. The cDAI card is looked for
  // once the fault is lifted.
  await order('POST', '/faults', { kind: 'fail', status: 500, path: '/loans' });
  await fund(ETHEREUM, '5000', 'cDAI');
  await dispatch(show({ name: 'DEFI_EXCHANGE' }));
  await page.getByText('Fulcrum').waitFor();
  await order('DELETE', '/faults');
  await mine();
  const card = page.locator('[data-hook="asset-loan-list-card-cDAI"]');
  await card.locator('[data-hook="sell"]').click();
  await expectSoon((state) => getPageStack(state).at(-1), {
    name: 'TOKEN_SWAP',
    props: {
      baseAssetId: 'ethereum__0x5fc8d32690cc91d4c39d9d3abcbd16989f875707',
      quoteAssetId: 'ethereum__0xe7f1725e7734ce288f8367e1bb143e90bb3f0512',
      isBuyingAsset: false,
    },
  });
  // Leaves an entry on the swap page before it is opened again; SUN must still replace the asset
  // that came from the card.
  await press('numeric-keyboard-btn-9');
  await dispatch(show({ name: 'TOKEN_SWAP', props: { baseAssetId: getAssetId(ETHEREUM, SUN) } }));
  await page.getByText('SUN', { exact: true }).waitFor();
});
