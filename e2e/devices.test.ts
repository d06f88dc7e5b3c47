/*
 * Runs the application inside a simulated phone or desktop shell, and checks how it copes with
 * what that offers, refuses, lacks or leaves unanswered. openInside puts the device and any stored
 * texts in place before the page loads, and the query of the address chooses the device and its
 * behaviour. The simulated shells keep their files in localStorage under a prefix of their own, so
 * the tests read there what the application has saved. The push registration and the error reports
 * are fetched from servers outside the page.
 */
import { expect, test, vi } from 'vitest';
import { KeyStore } from '~/wallet/keyStore';
import type { installDesktop } from '../sandbox/devices/desktop';
import type { installPhone } from '../sandbox/devices/phone';
import { APP, at, openBrowser, order, PAGES } from './browser';
import { surround } from './device';

const { newPage } = openBrowser();
const soon = { timeout: 10_000, interval: 100 };

declare global {
  // Only var declares a property of globalThis. The type joins both shells, though a page has just
  // one around it.
  var controls: ReturnType<typeof installPhone> & ReturnType<typeof installDesktop>;
}

async function openInside(address: string, stored: Readonly<Record<string, string>> = {}) {
  const page = await newPage();
  await surround(page);
  await page.addInitScript((texts) => {
    // The script runs at every load, but the mark survives a reload in the same tab. Without it
    // the stored texts would return after a reset, and a deleted vault would seem to have been
    // kept.
    if (sessionStorage.getItem('seeded')) return;
    sessionStorage.setItem('seeded', 'true');
    for (const [name, text] of Object.entries(texts)) localStorage.setItem(name, text);
  }, stored);
  await page.goto(address);
  return page;
}

test('the application uses what the phone offers, and follows it', async () => {
  const page = await openInside(`${APP}?device=phone&platform=iOS`);
  const device = async () => {
    const snapshot = await page.evaluate(() => localStorage.getItem('phone/files/store-persistance'));
    // Before the first save there is no file, so the result is undefined and the caller's waitFor
    // tries again.
    return JSON.parse(snapshot ?? '{}').device;
  };
  const biometric = { available: true, type: 'faceid' };
  await vi.waitFor(
    async () => expect(await device()).toMatchObject({ biometric, network: { online: true } }),
    soon,
  );
  const asked = await page.evaluate(() => controls.asked.map(([operation]) => operation));
  // Other requests may come between or around these, and their order is left open.
  expect(asked).toEqual(expect.arrayContaining(['push.start', 'screenshots.enable', 'splashScreen.hide']));

  await page.context().setOffline(true);
  await vi.waitFor(async () => expect(await device()).toMatchObject({ network: { online: false } }), soon);
});

// Side by side, since silence takes its time.
test.concurrent.each([
  ['refuses', 'refuse', ['push', 'screenshots', 'secureStorage', 'rootDetection']],
  ['never answers', 'silence', ['push', 'screenshots', 'secureStorage', 'touchId', 'rootDetection']],
  ['lacks', 'missing', ['push', 'screenshots', 'secureStorage', 'touchId', 'rootDetection', 'dynamicLinks']],
])('the application starts on a phone that %s what it asks for', async (_, outcome, services) => {
  // For the first row this gives '&push=refuse&screenshots=refuse' and so on, one parameter for
  // each service.
  const outcomes = services.map((service) => `&${service}=${outcome}`).join('');
  const page = await openInside(`${APP}?device=phone${outcomes}`);
  // A saved state that names the first page shows that the start has got past the failing
  // services.
  await page.waitForFunction(() =>
    localStorage.getItem('phone/files/store-persistance')?.includes('CREATE_OR_RESTORE'),
  );
});

test('the desktop shell is registered for notifications', async () => {
  const page = await openInside(`${APP}?device=desktop&system=Darwin`);
  const id = await page.waitForFunction(() => localStorage.getItem('desktop/device-id'));
  // The id is stored as JSON, so it is parsed to lose its quotes before it goes into the address.
  const record = `${at(3)}/push/api/v1/players/${JSON.parse(String(await id.jsonValue()))}?app_id=sandbox`;
  expect(await (await fetch(record)).json()).toMatchObject({ device_type: 9, language: 'en' });
});

test.each([
  ['phone', 'phone/files/'],
  ['desktop', 'desktop/'],
])('whoever deletes everything leaves nothing behind on the %s', async (device, folder) => {
  const keyStore = await KeyStore.createVault({ password: 'p', hdPathString: "m/44'/60'/0" });
  const stored = { [`${folder}vault`]: JSON.stringify(keyStore.serialize()) };
  const address = `${PAGES}/store.html?device=${device}`;
  const page = await openInside(address, stored);
  // Seeing the unlock page first proves that the vault was found. Otherwise its absence at the end
  // would say nothing.
  await page.waitForFunction(
    () => globalThis.store?.getState().navigator.pageStack[0]?.name === 'UNLOCK_WALLET',
  );

  await page.evaluate(() =>
    store.dispatch({ type: 'UI/RESET_APPLICATION', payload: { cleanAllData: true } }),
  );
  // The shell ends the application; a phone starts it over.
  if (device === 'desktop') {
    // The desktop page ends up blank, so the test has to load the application again to see how it
    // starts.
    await page.waitForURL('about:blank');
    await page.goto(address);
  }
  await page.waitForFunction(
    () => globalThis.store?.getState().navigator.pageStack[0]?.name === 'CREATE_OR_RESTORE',
  );
  expect(await page.evaluate((name) => localStorage.getItem(name), `${folder}vault`)).toBeNull();
});

test('an error that nobody catches is reported with what led to it', async () => {
  const page = await openInside(APP);
  // Waits for the first page, so that the start of the application is already part of the trace.
  await page.locator('[data-hook="create-new-wallet-button"]').waitFor();
  await page.evaluate(() => {
    // Thrown from a timer, the error reaches the page's own handlers. Thrown directly, it would
    // only reject the evaluate call in the test.
    setTimeout(() => {
      throw new Error('sudden');
    });
  });
  await vi.waitFor(async () => {
    const reports = await order<{ report: { error?: { message: string } } }[]>('GET', '/reports');
    // Other reports may be there too, some without an error, so the right one is found by its
    // message. As long as there is none, the match fails and the wait goes on.
    const report = reports.map(({ report }) => report).find(({ error }) => error?.message.includes('sudden'));
    expect(report).toMatchObject({ release: '2.9.1', trace: expect.arrayContaining(['CORE/REHYDRATE']) });
  }, soon);
});
