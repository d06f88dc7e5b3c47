/*
 * Plays the burning of QIR for a card level through the wallet's own pages, and checks the dialogs
 * against the amount that the chain has on record. Both tests start from openCard, which funds a
 * wallet, waits until the store knows the balances and the upgrade options, and returns the steps
 * of a burn. These go in a fixed order: ask for the level, confirm with the password, mine, then
 * move the page's clock until the success is noticed. One test breaks in with a lock after the
 * confirmation, the other with a reload.
 */
import type { Page } from 'playwright-core';
import { type Address, formatEther, parseAbi } from 'viem';
import { expect, test } from 'vitest';
import { ETHEREUM, qirTokenAsset } from '~/lib/asset';
import { getPreOrderCard } from '~/store/cards/selectors';
import { popPage, pushPage } from '~/store/navigator/actions';
import { isLocked } from '~/store/navigator/selectors';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import { getAddress, isInitialized } from '~/store/wallets/selectors';
import { openBrowser, order } from './browser';
import { chain, mine } from './trader';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();

const ABI = parseAbi(['function burned(address) view returns (uint256)']);

/** A wallet with so many QIR, on the page of the card. */
async function openCard(page: Page, qir: string) {
  const wallet = await openWallet(page);
  await wallet.fund(ETHEREUM, '1');
  await wallet.fund(ETHEREUM, qir, 'QIR');
  // Amounts are text here, so a balance counts as arrived once it differs from the string '0'.
  // Both have to be there, one for the fees and one for the burn.
  await wallet.expectSoon(
    (state) => ['ether', qirTokenAsset.address].every((a) => getBalanceValue(ETHEREUM, a)(state) !== '0'),
    true,
  );
  await wallet.dispatch(pushPage({ name: 'CARD' }));
  await wallet.expectSoon((state) => getPreOrderCard(state).upgradeOptions?.length, 3);
  const state = await wallet.getState();
  const me = getAddress(ETHEREUM)(state) as Address;
  // The contract is taken from the option's own transaction, so countBurnt asks the address that
  // this transaction goes to.
  const { to } = getPreOrderCard(state).upgradeOptions![0]!.tx;
  const press = (hook: string) => page.locator(`[data-hook="${hook}"]`).click();
  const type = (hook: string) => page.locator(`[data-hook="${hook}"] input`).fill(PASSWORD);
  return {
    ...wallet,
    press,
    /** Asks for the level that takes a burn of 250 QIR, as far as the review. */
    async askForVip() {
      await press('tab-button-1');
      await press('card-button');
      await page.getByText('250 QIR').waitFor();
      await page.getByText('Burn your QIR').click();
    },
    // Takes over where askForVip ends, and returns while the burn is still waiting to be mined.
    async confirm() {
      await page.getByText('Review burn').waitFor();
      await type('token-swap-page-unlock-sheet');
      await press('password-prompt-unlock-button');
      await page.getByText('Burn in progress').waitFor();
    },
    async unlock() {
      await type('password-field');
      await press('unlock-with-password-button');
      await wallet.expectSoon((state) => isInitialized(state) && !isLocked(state), true);
    },
    /** What the chain says. */
    async countBurnt() {
      const args = [me] as const;
      // The contract counts in the smallest unit: 250 followed by 18 zeros becomes '250'.
      return formatEther(
        await chain.readContract({ address: to as Address, abi: ABI, functionName: 'burned', args }),
      );
    },
  };
}

test('a burn is followed through a lock of the wallet, and brings the level', async () => {
  const page = await newPage();
  const card = await openCard(page, '249.99');
  const { askForVip, confirm, unlock, leaveFor, press, countBurnt } = card;
  await askForVip();
  await page.getByText("You don't have enought QIR tokens").waitFor();
  await page.getByText('249.99 QIR').waitFor();
  await card.fund(ETHEREUM, '0.01', 'QIR');
  // 249.99 and 0.01 make exactly 250, so the second attempt has not a fraction to spare.
  await card.expectSoon(getBalanceValue(ETHEREUM, qirTokenAsset.address), `250${'0'.repeat(18)}`);
  await card.dispatch(popPage());
  await askForVip();
  await confirm();
  await leaveFor(100);
  await unlock();
  await mine();
  // The block comes first, so that whatever the page's timers ask for finds the burn mined.
  await page.clock.fastForward(10_000);
  await page.getByText('you successfully burned QIR').waitFor();
  expect(await countBurnt()).toBe('250');
  await press('dialog-primary-button');
});

test('whoever ends the application meanwhile burns nothing twice', async () => {
  const page = await newPage();
  const { askForVip, confirm, unlock, dispatch, press, countBurnt } = await openCard(page, '600');
  await askForVip();
  await confirm();
  await page.reload();
  await unlock();
  await dispatch(pushPage({ name: 'CARD' }));
  await askForVip();
  await page.getByText('Burn in progress').waitFor();
  await page.getByRole('dialog').getByLabel('Close').click();

  // Nobody can tell what has become of the first burn.
  await order('POST', '/faults', { kind: 'fail', status: 500, path: '/transactions' });
  // With the transactions out of reach, this press has to end in an error and not in another
  // review.
  await page.getByText('Burn your QIR').click();
  await page.getByText('An error occurred').waitFor();
  await order('DELETE', '/faults');
  await press('dialog-primary-button');

  await mine();
  await page.clock.fastForward(10_000);
  await page.getByText('you successfully burned QIR').waitFor();
  await press('dialog-primary-button');
  await page.getByText('VIP card reserved').waitFor();
  // 600 QIR would pay for two burns, so 250 proves that there was just one.
  expect(await countBurnt()).toBe('250');
});
