/*
 * Follows a wallet's balances from the sandbox chains through the page's store to the rows a user
 * would see. The tests send funds or cause faults from outside, move the page's clock, and poll
 * the state until it holds what is expected. The rows are computed here, with the application's
 * own selectors and formatter, from the state that the page hands over.
 */
import { afterEach, expect, test } from 'vitest';
import { BLOCKCHAINS, type Blockchain, ETHEREUM } from '~/lib/asset';
import { getAssets, getCurrency, getLoans, getRates } from '~/store/assets/selectors';
import { getAssetsConfigurations } from '~/store/assetsConfiguration/selectors';
import { addBalances } from '~/store/personalBalances/actions';
import { formatBalances } from '~/store/personalBalances/formatBalances';
import { getBalancesByActiveStatus } from '~/store/personalBalances/selectors';
import type { RootState } from '~/store/reducer';
import { initWallet, pauseWallet, resumeWallet } from '~/store/wallets/actions';
import { getBlockchainsWithConnectionErrors, isInitialized } from '~/store/wallets/selectors';
import { openBrowser, order } from './browser';
import { openWallet } from './wallet';

const { newPage } = openBrowser();
const DAI = '0xe7f1725e7734ce288f8367e1bb143e90bb3f0512';

const LOW_BALANCE = '/documents/assetsConfiguration/litecoin__litecoin';
const WITHOUT_LIST = '/documents/loans/without-list';

// Faults and documents live in the sandbox, not in the page, and would reach the next test, also
// when an assertion has stopped this one halfway.
afterEach(async () => {
  for (const path of ['/faults', LOW_BALANCE, WITHOUT_LIST]) await order('DELETE', path);
});

const format = (state: RootState) =>
  formatBalances(
    getBalancesByActiveStatus(true)(state),
    getAssets(state),
    getRates(state),
    {},
    new Set(),
    getCurrency(state),
    getAssetsConfigurations(state),
    getLoans(state),
  );

/** What the wallet page shows: the symbols with their balances and what these are worth. */
function rows(state: RootState) {
  const { balances, totalSum } = format(state);
  // The total goes last, so `at(-1)` finds it whatever the number of rows.
  return [...balances.map(({ symbol, value, convertedValue }) => [symbol, value, convertedValue]), totalSum];
}
/**
 * Takes the first entry of the chain in account 0. Tokens share the chain with ether, so this
 * relies on ether standing before them.
 */
const balance = (chain: Blockchain) => (state: RootState) =>
  state.personalBalances.byAccount[0]!.find(({ blockchain }) => blockchain === chain)!.total;

test('a new wallet shows what it receives, rests while it is away, and locks after a long time', async () => {
  const { page, dispatch, fund, expectSoon, getState } = await openWallet(await newPage());
  await dispatch(addBalances(0, ETHEREUM, [DAI]));
  await fund('bitcoin', '0.5');
  await fund('ethereum', '2');
  await fund('ethereum', '3', 'DAI');
  await fund('litecoin', '10');
  // The total is the sum of the rows: 32125.25 + 6240.50 + 814.00 + 3.00 = 39182.75.
  await expectSoon(rows, [
    ['BTC', '0.5', '32125.25'],
    ['ETH', '2', '6240.50'],
    ['LTC', '10', '814.00'],
    ['DAI', '3', '3.00'],
    ['QIR', '0', '0.00'],
    '39182.75',
  ]);

  await dispatch(pauseWallet());
  await fund('ethereum', '1');
  // After 89 seconds away the old balance still stands, although another ether has arrived;
  // resuming fetches it without a new unlock.
  await page.clock.fastForward(89_000);
  expect(balance(ETHEREUM)(await getState())).toBe('2000000000000000000');
  await dispatch(resumeWallet());
  await expectSoon(balance(ETHEREUM), '3000000000000000000');

  await dispatch(pauseWallet());
  // Three seconds more than before are enough to lock, so the limit lies between 89 and 92
  // seconds.
  await page.clock.fastForward(92_000);
  await dispatch(resumeWallet());
  const locked = await getState();
  expect([isInitialized(locked), locked.navigator.pageStack.at(-1)?.name]).toEqual([false, 'UNLOCK_WALLET']);
  await fund('ethereum', '1');
  await page.clock.fastForward(20_000);
  // The biometric unlock knows no password.
  await dispatch(initWallet());
  await expectSoon(balance(ETHEREUM), '4000000000000000000');
});

test('whatever fails around the wallet, nothing is lost and the rest goes on', async () => {
  const { page, fund, expectSoon, getState } = await openWallet(await newPage());
  for (const chain of BLOCKCHAINS) await fund(chain, '1');
  // Amounts in the smallest unit are built as text, since 18 zeros go beyond what a number holds
  // exactly.
  const ether = (amount: number) => `${amount}${'0'.repeat(18)}`;
  const coins = (amount: number) => `${amount}${'0'.repeat(8)}`;
  const balances = (state: RootState) => BLOCKCHAINS.map((chain) => balance(chain)(state));
  await expectSoon(balances, [coins(1), ether(1), coins(1)]);
  await expectSoon((state) => rows(state).at(-1), '67452.15');

  // The first gateway falls silent: the second one answers.
  await order('POST', '/faults', { kind: 'silence', door: 0 });
  for (const chain of BLOCKCHAINS) await fund(chain, '1');
  await expectSoon(balances, [coins(2), ether(2), coins(2)]);
  expect(getBlockchainsWithConnectionErrors(await getState())).toEqual([]);
  await order('DELETE', '/faults');

  // One chain answers with errors, then another one.
  for (const [broken, path] of [
    ['ethereum', '/api/v1'],
    ['bitcoin', '/api/btc-explorer'],
  ] as const) {
    // Taken before the fault and the new funds, as the measure for both chains below.
    const before = await getState();
    await order('POST', '/faults', { kind: 'fail', status: 500, path });
    await fund(broken, '1');
    await fund('litecoin', '1');
    await expectSoon(getBlockchainsWithConnectionErrors, [broken]);
    // One litecoin is 1e8 units: 200000000 becomes 300000000 in the first round. These numbers are
    // small enough to be exact and to print as plain digits.
    const litecoins = Number(balance('litecoin')(before)) + 1e8;
    await expectSoon(balance('litecoin'), String(litecoins));
    await page.clock.fastForward(60_000);
    // A minute of failed refreshes must leave the last known balance, neither zero nor the new
    // amount.
    expect(balance(broken)(await getState())).toBe(balance(broken)(before));
    await order('DELETE', '/faults');
    await expectSoon(getBlockchainsWithConnectionErrors, []);
  }
  // Litecoin received one in both rounds and stands at 4, the broken chains got one each and stand
  // at 3. What came during a fault has been caught up.
  await expectSoon(balances, [coins(3), ether(3), coins(4)]);

  // A document without its list, and a service that knows one price.
  await order('PUT', WITHOUT_LIST, {});
  await expectSoon((state) => state.loans.byService['without-list'], {});
  // The threshold is 5 litecoins in the smallest unit, and the wallet holds 4, so the message is
  // due.
  await order('PUT', LOW_BALANCE, { lowBalance: { threshold: '500000000', message: 'Low' } });
  await expectSoon((state) => format(state).balances[2]?.alertText, 'Low');
  // The answer succeeds but prices bitcoin alone, at 1 dollar. Bitcoin's worth drops to 3.00,
  // while the others keep their earlier rates: 3 × 3120.25 = 9360.75 and 4 × 81.40 = 325.60.
  await order('POST', '/faults', {
    kind: 'fail',
    status: 200,
    path: '/rates/data/pricemulti',
    body: { BTC: { USD: 1 } },
  });
  await expectSoon(
    (state) => rows(state).slice(0, 3),
    [
      ['BTC', '3', '3.00'],
      ['ETH', '3', '9360.75'],
      ['LTC', '4', '325.60'],
    ],
  );
});
