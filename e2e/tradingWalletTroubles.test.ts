/*
 * Checks that an address does not end up with two trading wallets, and that a lock clears a
 * half-finished deposit. The first test sends the creating transaction straight through the store,
 * so that the activation page meets a creation it did not start. The second works with a trader
 * who already has a trading wallet, and compares the number of transactions sent before and after.
 */
import { generateMnemonic } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { expect, test } from 'vitest';
import { ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { pushPage, resetPageStack } from '~/store/navigator/actions';
import { getCurrentPage } from '~/store/navigator/selectors';
import { sendTransaction } from '~/store/payments/etherActions';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import { getExchangeAddress } from '~/store/remoteConfig/selectors';
import { tradingWalletAddress } from '~/store/tradingWallets/selectors';
import { txBuilderFactory } from '~/wallet/tradingWalletCalls';
import { openBrowser } from './browser';
import { countSent, mine, openActiveTrader, openTrader } from './trader';
import { PASSWORD } from './wallet';

const { newPage } = openBrowser();

test('while another device makes the trading wallet nobody makes a second one, and it is found', async () => {
  // Random words give an address that differs from run to run, so no earlier trading wallet can
  // belong to it.
  const { page, me, prepare, ask, dispatch, expectSoon, fund, getState } = await openTrader(
    await newPage(),
    generateMnemonic(wordlist),
  );
  await fund(ETHEREUM, '1');
  await expectSoon((state) => getBalanceValue(ETHEREUM, INTERNAL_ETHER_ADDRESS)(state) !== '0', true);
  // The transaction is built for the exchange named in the remote configuration, which must have
  // been loaded by now.
  const { createNewWallet } = txBuilderFactory(getExchangeAddress(await getState())!);
  // Without its intent this device knows no more of it than if another one had sent it.
  await ask(sendTransaction(await prepare(createNewWallet(me)), PASSWORD));

  await dispatch(pushPage({ name: 'ACTIVATE_TRADING_WALLET' }));
  const press = (hook: string) => page.locator(`[data-hook="${hook}"]`).last().click();
  await press('proceed-button');
  await page.getByText('Activation temporarily not available').waitFor();
  await press('dialog-primary-button');
  // Mined only after the page has refused: until here the creation is pending, which is the state
  // under test. Afterwards the store finds the address without further help.
  await mine();
  await expectSoon(tradingWalletAddress, expect.any(String));
  await page.locator('[data-hook="trading-wallet-card-ETH"]').waitFor();
});

test('a lock empties what was about to be confirmed, and nobody gets a second trading wallet', async () => {
  const { page, me, dispatch, leaveFor, expectSoon } = await openActiveTrader(await newPage());
  const hook = (name: string) => page.locator(`[data-hook="${name}"]`).last();
  // Getting an active trader may already have sent transactions, so the end is compared with this
  // number and not with a fixed one.
  const sent = await countSent(me);

  await dispatch(resetPageStack([{ name: 'DEPOSIT', props: { address: 'ether' } }]));
  const amount = hook('transaction-amount-input').locator('input');
  await amount.fill('1');
  await hook('proceed-button').click();
  await hook('transaction-pop-up').waitFor();
  // The page's own clock jumps 91 seconds between pause and resume, which is enough for the wallet
  // to ask for the password again.
  await leaveFor(91);
  await hook('password-field').locator('input').fill(PASSWORD);
  await hook('unlock-with-password-button').click();
  await amount.waitFor();
  // The form itself comes back after unlocking, but with an empty amount and without the sheet
  // that was waiting for a confirmation.
  expect([await amount.inputValue(), await hook('transaction-pop-up').count()]).toEqual(['', 0]);

  // A banner may open this page for anybody.
  await dispatch(pushPage({ name: 'ACTIVATE_TRADING_WALLET' }));
  await hook('proceed-button').click();
  // Where a trading wallet exists, the button leads to the trading tab instead of making another.
  await expectSoon(getCurrentPage, expect.objectContaining({ name: 'EXCHANGE_MAIN', props: { active: 1 } }));
  expect(await countSent(me)).toBe(sent);
});
