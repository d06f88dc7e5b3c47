import { expect, test } from 'vitest';
import { pushPage, resetPageStack } from '~/store/navigator/actions';
import { getCurrentPage } from '~/store/navigator/selectors';
import { openBrowser } from './browser';
import { countSent, openActiveTrader } from './trader';
import { PASSWORD } from './wallet';

const { newPage } = openBrowser();

test('a lock empties what was about to be confirmed, and nobody gets a second trading wallet', async () => {
  const { page, me, dispatch, leaveFor, expectSoon } = await openActiveTrader(await newPage());
  const hook = (name: string) => page.locator(`[data-hook="${name}"]`).last();
  const sent = await countSent(me);

  await dispatch(resetPageStack([{ name: 'DEPOSIT', props: { address: 'ether' } }]));
  const amount = hook('transaction-amount-input').locator('input');
  await amount.fill('1');
  await hook('proceed-button').click();
  await hook('transaction-pop-up').waitFor();
  await leaveFor(91);
  await hook('password-field').locator('input').fill(PASSWORD);
  await hook('unlock-with-password-button').click();
  await amount.waitFor();
  expect([await amount.inputValue(), await hook('transaction-pop-up').count()]).toEqual(['', 0]);

  // A banner may open this page for anybody.
  await dispatch(pushPage({ name: 'ACTIVATE_TRADING_WALLET' }));
  await hook('proceed-button').click();
  await expectSoon(getCurrentPage, expect.objectContaining({ name: 'EXCHANGE_MAIN', props: { active: 1 } }));
  expect(await countSent(me)).toBe(sent);
});
