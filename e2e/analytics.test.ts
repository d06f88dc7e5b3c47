/*
 * Runs the built store in a browser page and checks which hits reach the analytics service of the
 * sandbox. Actions are dispatched inside the page, and the hits are read back from the service and
 * narrowed to this page's client id. The same id is used after a reload, which shows that it
 * outlives a restart. A recorder that appears only for that second start must be told about the
 * installation and the device.
 */
import { expect, test } from 'vitest';
import { trackUserEvent } from '~/store/analytics/actions';
import { popPage, pushPage, resetPageStack } from '~/store/navigator/actions';
import { addSnackbar, showDialog } from '~/store/notifications/actions';
import type { Action } from '~/store/shared/actions';
import { openBrowser, order, PAGES } from './browser';

const { newPage } = openBrowser();

declare global {
  interface Window {
    /** The usage recorder, and what it was told of the installation. */
    recorder: { identify(...about: unknown[]): void };
    about: unknown[];
  }
}

type Hit = {
  readonly clientId: string;
  readonly userId?: string;
  readonly path?: string;
  readonly name?: string;
  readonly action?: string;
};

test('the analytics service learns what is seen, from one client over a restart', async () => {
  const page = await newPage();
  // The clock is replaced before the page loads, so that timers set during its start can be moved
  // forward as well.
  await page.clock.install();
  await page.goto(`${PAGES}/store.html`);
  const stored = await page.waitForFunction(() => localStorage.getItem('ga:clientId'));
  const clientId = await stored.jsonValue();
  const dispatch = (...actions: Action[]) =>
    page.evaluate((actions) => {
      for (const action of actions) store.dispatch(action);
    }, actions);
  const hits = async () => (await order<Hit[]>('GET', '/hits')).filter((hit) => hit.clientId === clientId);
  // Hits may arrive in any order, so both sides are sorted. The lists must be equal, so one hit
  // too many fails as surely as a missing one.
  const expectSeen = (expected: readonly string[]) =>
    expect
      .poll(async () => (await hits()).map(({ path, name, action }) => path ?? name ?? action).sort())
      .toEqual([...expected].sort());

  await dispatch(
    pushPage({ name: 'EXCHANGE_MAIN', props: { active: 1 } }),
    pushPage({ name: 'EXCHANGE_MAIN' }),
    popPage(),
    showDialog({ title: 'Insufficient funds' }),
    addSnackbar('Address copied!'),
    trackUserEvent({ action: 'Buy Click' }),
    resetPageStack([{ name: 'UNLOCK_WALLET' }, { name: 'ROOTED_DEVICE' }]),
    resetPageStack([]),
  );
  // The two pushes of EXCHANGE_MAIN count as TRADING_WALLET and MARKETS, and going back adds
  // nothing. Of a stack that is set at once, the top page alone is seen, hence no UNLOCK_WALLET.
  const seen = [
    'CREATE_OR_RESTORE',
    'TRADING_WALLET',
    'MARKETS',
    'insufficient-funds',
    'address-copied',
    'Buy Click',
    'ROOTED_DEVICE',
    // In the place of no page at all.
    'YOUR_ASSETS',
  ];
  await expectSeen(seen);
  const event = (await hits()).find(({ action }) => action);
  expect(event).toMatchObject({ category: 'User', label: '', value: 0, nonInteraction: false });

  // No recorder comes that would have to be told first.
  await page.clock.runFor(61_000);
  await dispatch(pushPage({ name: 'CARD' }));
  await expectSeen([...seen, 'CARD']);
  const installation = await page.evaluate(() => store.getState().support.instanceId);
  // Exactly one hit may carry the user id, however many were sent.
  expect((await hits()).map(({ userId }) => userId).filter(Boolean)).toEqual([installation]);

  // An init script runs before the page's own scripts, but from the next load on, so the recorder
  // exists after the reload and not earlier.
  await page.addInitScript(() => {
    window.recorder = { identify: (...about) => Object.assign(window, { about }) };
  });
  await page.reload();
  await expectSeen([...seen, 'CARD', 'CREATE_OR_RESTORE']);
  expect(await page.evaluate(() => window.about)).toEqual([
    installation,
    {
      appVersion: '2.9.1',
      environment: 'production',
      platformType: 'mock',
      manufacturer: 'OnePlus',
      model: 'A0001',
      platform: 'Android',
      version: '7.1.2',
    },
  ]);
});
