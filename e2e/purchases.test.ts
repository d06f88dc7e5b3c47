import type { Page } from 'playwright-core';
import { afterEach, expect, test } from 'vitest';
import { createFiatAsset, ETHEREUM, etherAsset } from '~/lib/asset';
import { requestPayment } from '~/store/fiatPurchase/actions';
import { getPayments, getPaymentTransactions } from '~/store/fiatPurchase/selectors';
import type { RootState } from '~/store/reducer';
import { getAddress, getInternalIdentity } from '~/store/wallets/selectors';
import { at, openBrowser, order } from './browser';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();

afterEach(() => order('DELETE', '/faults'));

const purchase = (password: string) =>
  requestPayment({
    password,
    fiatAmount: { asset: createFiatAsset('EUR'), pretty: '250' },
    cryptoAmount: { asset: etherAsset, pretty: '0.08' },
    base: 'fiat',
  });

/** What becomes of a payment: its status, or why there is none. */
const pay = (page: Page, password = PASSWORD) =>
  page.evaluate(
    (request) =>
      store.dispatch(request).then(
        ({ data }) => data.status,
        (error) => error?.message ?? error?.status,
      ),
    purchase(password),
  );

const shown = (state: RootState) =>
  getPaymentTransactions(etherAsset)(state).map(({ status, amount, referenceAmount, currency }) =>
    [status, amount, referenceAmount, currency].join(' '),
  );

test('a card is charged outside the application, which learns of it', async () => {
  const { page, getState, expectSoon } = await openWallet(await newPage());
  const address = getAddress(ETHEREUM)(await getState());
  const windowOpens = page.waitForEvent('popup');
  expect(await pay(page)).toBe('submitted');
  const provider = await windowOpens;
  await provider.getByText(`which goes to ${address}`).waitFor();
  await expectSoon(shown, ['submitted 0.082941 250 EUR']);

  for (const [button, status] of [
    ['Decline', 'declined'],
    ['Approve', 'approved'],
    ['Refund', 'refunded'],
  ] as const) {
    await provider.getByRole('button', { name: button }).click();
    await expectSoon(shown, [`${status} 0.082941 250 EUR`]);
  }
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

test('no page opens for a payment that was not registered', async () => {
  const { page, getState, expectSoon } = await openWallet(await newPage());
  const windows: Page[] = [];
  page.on('popup', (opened) => windows.push(opened));
  expect(await pay(page, 'wrong')).toBe('WRONG_PASSWORD');
  const path = '/hosted/functions/fiatPurchase-paymentRequest';
  for (const fault of [
    { status: 500 },
    {
      status: 200,
      body: { result: { paymentId: '1', quoteId: '1', crypto: { symbol: 'ETH', value: '1' } } },
    },
  ]) {
    await order('POST', '/faults', { kind: 'fail', path, ...fault });
    expect(await pay(page)).not.toBe('submitted');
    await order('DELETE', '/faults');
  }
  expect([windows.length, getPayments(await getState())]).toEqual([0, []]);

  // What the backend writes badly keeps nothing else away, also after a restart.
  const userId = getInternalIdentity(await getState());
  const fiat = { symbol: 'USD', value: 100 };
  await order('PUT', '/documents/payments/bad', { userId, paymentId: 'bad', fiat, status: 'approved' });
  await order('PUT', '/documents/payments/odd', {
    ...{ userId, paymentId: 'odd', fiat, status: 'approved' },
    crypto: { symbol: 'ETH', value: 0.05 },
  });
  await expectSoon(shown, ['approved 0.05 100 USD']);
  await page.clock.fastForward(2000);
  await page.reload();
  await page.waitForFunction(() => store.getState().support.ready);
  expect(shown(await getState())).toEqual(['approved 0.05 100 USD']);
});
