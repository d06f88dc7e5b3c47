/*
 * Checks in a browser how the wallet's history tells of payments that come in and go out. Money,
 * blocks and faults are ordered from the sandbox, payments are prepared and sent by the store in
 * the page, and the outcome is read back through the history selector as rows of value, unit and
 * status. The wallet hears of a payment some time after it is made, so expectations wait for the
 * state to get there before the next step builds on it.
 */
import { afterEach, expect, test } from 'vitest';
import { type Asset, bitcoinAsset, createEthTokenAsset, etherAsset, litecoinAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { updateAsset } from '~/store/assets/actions';
import { getOrderedTransactions } from '~/store/history/selectors';
import { resetPageStack } from '~/store/navigator/actions';
import { prepareTransaction, sendTransaction } from '~/store/payments/actions';
import type { RootState } from '~/store/reducer';
import { initWallet, pauseWallet } from '~/store/wallets/actions';
import type { PreparedPayment } from '~/wallet/coinAdapter';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import { encodeTransfer } from '~/wallet/transferData';
import { countLines, openBrowser, order } from './browser';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();
const DAI = '0xe7f1725e7734ce288f8367e1bb143e90bb3f0512';
const NAMELESS = '0xdc64a140aa3e981100a9beca4e685f962f0cf6c9';
const FRIEND = '0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed';
const FRIENDS_COINS = 'mipcBbFg9gMiCh81Kj8tqqdgoZub1ZJRfn';

// The sandbox keeps its faults when a page is gone, so one left over would spoil the requests of
// the next test.
afterEach(() => order('DELETE', '/faults'));

/** What the history page shows, the newest first. */
const rows = (state: RootState) =>
  getOrderedTransactions(state).map(({ formattedValue, unitLabel, status }) =>
    [formattedValue, unitLabel, status].join(' '),
  );
/**
 * Outgoing rows are told by their leading minus. Sorting makes the result independent of the order
 * in which the payments were listed.
 */
const sent = (state: RootState) =>
  rows(state)
    .filter((row) => row.startsWith('-'))
    .sort();
const count = (state: RootState) => rows(state).length;

test('what is sent shows at once, and settles as the blocks come', async () => {
  const { page, fund, expectSoon } = await openWallet(await newPage());
  await fund('bitcoin', '1');
  await fund('ethereum', '2');
  await fund('ethereum', '10', 'DAI');
  await fund('litecoin', '5');
  // Sorted as text, not by amount: 1 btc comes before 10 DAI because a space sorts before a digit.
  await expectSoon(
    (state) => rows(state).sort(),
    ['1 btc confirmed', '10 DAI confirmed', '2 eth confirmed', '5 ltc confirmed'],
  );

  // The prepared payments stay in the page: a coin's has methods.
  const payEther = (to: string, wei: string, data?: string) =>
    page.evaluate(
      async ([prepare, password]) => {
        const { transaction } = (await store.dispatch(prepare)) as { transaction: PreparedTransaction };
        const payload = { txParams: transaction.txParams, password, intent: 'transfer' };
        const type = 'WALLETS/SEND_TRANSACTION';
        await store.dispatch({ type, payload, meta: { thunk: type } });
      },
      [prepareTransaction(etherAsset, to, wei, undefined, data), PASSWORD] as const,
    );
  const payCoins = (asset: Asset, baseUnits: string) =>
    page.evaluate(
      async ([prepare, send]) => {
        const { transaction } = (await store.dispatch(prepare)) as { transaction: PreparedPayment };
        // The send action is made outside the page with an empty payment. Here the prepared one
        // takes its place, while the rest of the payload, with the password, is kept.
        await store.dispatch({ ...send, payload: { ...send.payload, transaction } });
      },
      [
        prepareTransaction(asset, FRIENDS_COINS, baseUnits),
        sendTransaction({} as PreparedPayment, PASSWORD),
      ] as const,
    );

  await payEther(FRIEND, '500000000000000000');
  await expectSoon(sent, ['-0.5 eth pending']);
  // A token transfer goes to the token's contract and moves no ether. The receiver and the amount
  // are in the data: 4e18 units at 18 decimals are the 4 DAI that the row shows.
  await payEther(DAI, '0', encodeTransfer(FRIEND, new BigNumber('4e18')));
  // Coins are counted in units of 1e-8, so 20000000 makes 0.2 btc, and 100000000 below makes 1
  // ltc.
  await payCoins(bitcoinAsset, '20000000');
  await payCoins(litecoinAsset, '100000000');
  await expectSoon(sent, ['-0.2 btc pending', '-0.5 eth pending', '-1 ltc pending', '-4 DAI pending']);
  await order('POST', '/mine');
  await expectSoon(sent, [
    '-0.2 btc confirmed',
    '-0.5 eth confirmed',
    '-1 ltc confirmed',
    '-4 DAI confirmed',
  ]);
  // The same number of blocks does not settle every chain alike: ether and DAI become stable,
  // while both coins stay confirmed.
  await order('POST', '/mine', { blocks: 21 });
  await expectSoon(sent, ['-0.2 btc confirmed', '-0.5 eth stable', '-1 ltc confirmed', '-4 DAI stable']);
});

test('payments that come while a chain is away, or the application, are found afterwards', async () => {
  const { page, dispatch, fund, expectSoon, getState } = await openWallet(await newPage());
  await fund('ethereum', '1');
  await fund('bitcoin', '1');
  await expectSoon(count, 2);

  await order('POST', '/faults', { kind: 'fail', status: 500, path: '/api/v1' });
  await order('POST', '/faults', { kind: 'fail', status: 500, path: '/api/btc-explorer' });
  await fund('ethereum', '2');
  await fund('bitcoin', '2');
  await fund('litecoin', '2');
  // Two payments were known before, and only the litecoin one gets through now. The new ether and
  // bitcoin payments are held back by the faults.
  await expectSoon(count, 3);
  await page.clock.fastForward(60_000);
  await order('DELETE', '/faults');
  await order('POST', '/mine', { blocks: 3 });
  // The three known rows and the two that were missed.
  await expectSoon(count, 5);

  await dispatch(pauseWallet());
  await page.clock.fastForward(5000);
  // Taken before the next payment is made, to show that the reloaded page has the old history by
  // itself, and the new payment only after the wallet is started again.
  const before = rows(await getState());
  await fund('ethereum', '3');
  await page.reload();
  await page.waitForFunction(() => store.getState().support.ready);
  expect(rows(await getState())).toEqual(before);
  await dispatch(initWallet());
  await expectSoon(count, 6);
});

test('on the smallest phones too, tiny amounts stay in one piece, and long symbols on the screen', async () => {
  const amount = '0.000000000000012345';
  const { page, fund, dispatch, expectSoon } = await openWallet(await newPage());
  await page.setViewportSize({ width: 320, height: 568 });
  await fund('ethereum', amount);
  await fund('ethereum', '5', NAMELESS);
  await expectSoon(count, 2);
  // 56 letters without a space, so there is no natural place to break the line.
  const symbol = 'NAMEDBYTHEUSER'.repeat(4);
  await dispatch(
    updateAsset(createEthTokenAsset({ address: NAMELESS, symbol, decimals: 18, userCertified: true })),
  );

  await dispatch(resetPageStack([{ name: 'GLOBAL_HISTORY' }]));
  // One number for each place that shows the amount, telling how many lines it takes there.
  await expect.poll(() => countLines(page, amount)).toEqual([1]);
  // Text that is too wide and aligned to the right would grow out of the left edge, where x is
  // negative.
  expect((await page.getByText(symbol).boundingBox())!.x).toBeGreaterThan(0);
  // The balance, and what has made it.
  await dispatch(
    resetPageStack([{ name: 'ASSET_DETAILS', props: { address: 'ether', blockchain: 'ethereum' } }]),
  );
  await expect.poll(() => countLines(page, amount)).toEqual([1, 1]);
});
