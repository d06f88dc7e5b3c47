/*
 * Buys ether by card and follows the payment from the request in the application, through the
 * provider's window, to the list of transactions. The action is built in the test and dispatched
 * in the page, and its outcome comes back as a plain status or message. What the owner sees is
 * then read from the state with the application's own selectors. Faults and payment documents are
 * written to the backend by order, so the tests also cover refused requests, incomplete records
 * and a change of wallet.
 */
import type { Page } from 'playwright-core';
import { afterEach, expect, test } from 'vitest';
import { type Asset, createFiatAsset, ETHEREUM, etherAsset } from '~/lib/asset';
import { requestPayment } from '~/store/fiatPurchase/actions';
import { getPayments, getPaymentTransactions } from '~/store/fiatPurchase/selectors';
import type { RootState } from '~/store/reducer';
import { setInternalIdentity, walletReplaced } from '~/store/wallets/actions';
import { getAddress, getInternalIdentity } from '~/store/wallets/selectors';
import { at, openBrowser, order } from './browser';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();

afterEach(() => order('DELETE', '/faults'));

/**
 * Asks for 0.08 while the expected lines say 0.082941: with fiat as the base, the 250 euros are
 * fixed and the amount of ether comes from the answer.
 */
const purchase = (password: string, asset: Asset) =>
  requestPayment({
    password,
    fiatAmount: { asset: createFiatAsset('EUR'), pretty: '250' },
    cryptoAmount: { asset, pretty: '0.08' },
    base: 'fiat',
  });

/** What becomes of a payment: its status, or why there is none. */
const pay = (page: Page, password = PASSWORD, asset = etherAsset) =>
  page.evaluate(
    (request) =>
      store.dispatch(request).then(
        ({ data }) => data.status,
        (error) => error?.message ?? error?.status,
      ),
    purchase(password, asset),
  );

/**
 * Turns each payment into one line, such as "approved 0.082941 250 EUR". A missing field would
 * leave a gap in it.
 */
const shown = (state: RootState) =>
  getPaymentTransactions(etherAsset)(state).map(({ status, amount, referenceAmount, currency }) =>
    [status, amount, referenceAmount, currency].join(' '),
  );

test('a card is charged outside the application, which learns of it', async () => {
  const { page, getState, expectSoon } = await openWallet(await newPage());
  const address = getAddress(ETHEREUM)(await getState());
  // Listens before the payment starts, as the window opens while pay is still running.
  const windowOpens = page.waitForEvent('popup');
  expect(await pay(page)).toBe('submitted');
  const provider = await windowOpens;
  await provider.getByText(`which goes to ${address}`).waitFor();
  await expectSoon(shown, ['submitted 0.082941 250 EUR']);

  // The order matters: a declined payment can still be approved, and an approved one refunded. The
  // history below has to keep all these steps.
  for (const [button, status] of [
    ['Decline', 'declined'],
    ['Approve', 'approved'],
    ['Refund', 'refunded'],
  ] as const) {
    await provider.getByRole('button', { name: button }).click();
    await expectSoon(shown, [`${status} 0.082941 250 EUR`]);
  }
  // Read after the refund, which gives back the money but leaves the ether at the address. The
  // balance is divided by 1e18 to get ether, and may be off by less than 0.000005.
  const { balance } = await (await fetch(`${at(1)}/api/v1/account/${address}/balance`)).json();
  expect(Number(balance) / 1e18).toBeCloseTo(0.082941, 5);
  const [payment] = getPayments(await getState());
  expect(payment!.history!.map(({ status }) => status)).toEqual([
    'submitted',
    'declined',
    'approved',
    'refunded',
  ]);
});

test('no page stays open for a payment that was not registered', async () => {
  const { page, getState } = await openWallet(await newPage());
  const windows: Page[] = [];
  page.on('popup', (opened) => windows.push(opened));
  expect(await pay(page, 'wrong')).toBe('WRONG_PASSWORD');
  // The cast is needed because the types know no such blockchain.
  const elsewhere = { ...etherAsset, blockchain: 'moon' } as unknown as Asset;
  expect(await pay(page, PASSWORD, elsewhere)).toBe('The wallet has no address on moon.');

  const fiat = { symbol: 'USD', value: 100 };
  const crypto = { symbol: 'ETH', value: 0.05 };
  const path = '/hosted/functions/fiatPurchase-paymentRequest';
  // The backend fails altogether, then leaves out the fiat amount, then the quoteId. An answer
  // with status 200 is thus not enough for a payment to count.
  for (const fault of [
    { status: 500 },
    { status: 200, body: { result: { paymentId: '1', quoteId: '1', crypto } } },
    { status: 200, body: { result: { paymentId: '1', crypto, fiat } } },
  ]) {
    await order('POST', '/faults', { kind: 'fail', path, ...fault });
    expect(await pay(page)).not.toBe('submitted');
    // Removed before the next round, so that one fault cannot answer in place of another.
    await order('DELETE', '/faults');
  }
  // Five attempts, five windows: the wrong password, the unknown blockchain and the three faults.
  // Each window opens before the failure is known and must be closed afterwards, which may take a
  // moment.
  await expect.poll(() => windows.map((opened) => opened.isClosed())).toEqual(Array(5).fill(true));
  expect(getPayments(await getState())).toEqual([]);
});

test('a payment that the backend writes badly keeps no other away, and each wallet has its own', async () => {
  const { page, dispatch, getState, expectSoon } = await openWallet(await newPage());
  const userId = getInternalIdentity(await getState());
  const fiat = { symbol: 'USD', value: 100 };
  const crypto = { symbol: 'ETH', value: 0.05 };
  // The given fields come last and win, which is how the third payment gets another userId.
  const write = (paymentId: string, fields: object) =>
    order('PUT', `/documents/payments/${paymentId}`, { userId, paymentId, fiat, ...fields });
  await write('without-crypto', { status: 'approved' });
  await write('without-times', { status: 'approved', crypto });
  await write('of-somebody-else', { status: 'declined', crypto, userId: 'somebody else' });
  // One line of three: the first lacks its crypto amount and the third belongs to another user.
  // Missing times do not keep the second away.
  await expectSoon(shown, ['approved 0.05 100 USD']);
  await page.clock.fastForward(2000);
  await page.reload();
  await page.waitForFunction(() => store.getState().support.ready);
  // Read once, without polling: the payment must be there as soon as support is ready.
  expect(shown(await getState())).toEqual(['approved 0.05 100 USD']);

  // Takes the payments of the former wallet away at once, before the new identity brings its own.
  await dispatch(walletReplaced());
  expect(shown(await getState())).toEqual([]);
  await dispatch(setInternalIdentity('somebody else'));
  await expectSoon(shown, ['declined 0.05 100 USD']);
});
