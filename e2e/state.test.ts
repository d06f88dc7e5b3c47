/*
 * Seeds a page with the oldest stored state and a key store, then checks what the current code
 * makes of them. The first test reads the dispatched rehydrate action from the bare store page.
 * The others run the whole application on three kinds of device and follow the snapshot it writes
 * to localStorage, through a pause and a reload.
 */
import type { Page } from 'playwright-core';
import { beforeAll, expect, test, vi } from 'vitest';
import { KeyStore } from '~/wallet/keyStore';
import { APP, openBrowser, PAGES } from './browser';
import { surround } from './device';
import { oldestState, token } from './oldestState';

const { newPage } = openBrowser();
const SNAPSHOT = 'store-persistance';

let keyStore: string;
beforeAll(async () => {
  keyStore = (await KeyStore.createVault({ password: 'p', hdPathString: "m/44'/60'/0" })).serialize();
});

/** A page whose device holds the oldest state and a key store, under the names that the device gives them. */
async function openWithOldState(folder = ''): Promise<Page> {
  const page = await newPage();
  await surround(page);
  // keyStore is already a string, so the vault entry is encoded twice; the comparison after the
  // start uses the same encoding.
  const texts = { [SNAPSHOT]: JSON.stringify(oldestState), vault: JSON.stringify(keyStore) };
  await page.addInitScript(
    ([folder, texts]) => {
      // Init scripts run again on reload. Without this marker the second start would find the
      // oldest state again instead of what the first one wrote.
      if (localStorage.getItem('seeded')) return;
      localStorage.setItem('seeded', 'true');
      for (const [name, text] of Object.entries(texts)) localStorage.setItem(folder + name, text);
    },
    [folder, texts] as const,
  );
  return page;
}

test('the oldest state is taken back in today’s shape', async () => {
  const page = await openWithOldState();
  await page.goto(`${PAGES}/store.html`);
  await page.waitForFunction(() => store.getState().support.ready);
  const [rehydrate] = JSON.parse(await page.evaluate(() => JSON.stringify(dispatched)));
  expect(rehydrate).toMatchObject({
    type: 'CORE/REHYDRATE',
    payload: {
      appVersion: { current: '2.9.1', previous: '0.0.0' },
      state: {
        vault: { initialized: true, backupDone: true },
        addressBook: { byId: { 1: { name: 'Ada', addresses: [{ blockchain: 'ethereum' }] } } },
        preferences: { isFingerprintEnabled: true },
        assets: { currency: 'USD' },
        wallets: {
          initialized: true,
          activeAccount: 0,
          accounts: { 0: { blockchains: { ethereum: { nonce: 3 } } } },
        },
      },
    },
  });
  const { assets, personalBalances } = rehydrate.payload.state;
  const ids = personalBalances.byAccount[0].map(({ assetId }: { assetId: string }) => assetId);
  // Every asset has a balance entry and the reverse; both lists are sorted because only membership
  // counts here, while the next check does depend on order.
  expect(Object.keys(assets.byId).sort()).toEqual([...ids].sort());
  expect(ids.slice(-2)).toEqual([`ethereum__${token.toLowerCase()}`, 'litecoin__litecoin']);
  expect(await page.evaluate(() => store.getState().ui.shared)).toMatchObject({
    onboardingComplete: true,
    locale: 'en-US',
  });
});

// Side by side, since each waits for the writer.
test.concurrent.each([
  ['a browser', '', '', ['UNLOCK_WALLET'], 'mock'],
  ['a phone', '?device=phone&rooted=true', 'phone/files/', ['UNLOCK_WALLET', 'ROOTED_DEVICE'], 'mobile'],
  ['the desktop shell', '?device=desktop', 'desktop/', ['UNLOCK_WALLET'], 'desktop'],
])(
  'in %s the application starts, migrates, boots, signs in, writes, and starts again',
  async (_, query, folder, pages, platformType) => {
    const page = await openWithOldState(folder);
    // Before the first write this gives an empty object, which fails the match and so leads to
    // another try.
    const written = async () =>
      JSON.parse((await page.evaluate((name) => localStorage.getItem(name), folder + SNAPSHOT)) ?? '{}');
    // Each try reads the snapshot afresh, every 100 ms for up to 10 seconds.
    const expectWritten = (expected: object) =>
      vi.waitFor(async () => expect(await written()).toMatchObject(expected), {
        timeout: 10_000,
        interval: 100,
      });

    await page.goto(APP + query);
    await expectWritten({
      support: { ready: true, appVersion: '2.9.1', migrations: { '0014': {} } },
      navigator: { pageStack: pages.map((name) => ({ name })) },
      device: { info: { platformType } },
      user: { isAuthenticated: true, isAnonymous: true },
    });
    // Kept for comparison after the reload: the second start must retain the recorded migrations
    // and sign in under the same uid.
    const { support, user } = await written();
    expect(await page.evaluate((name) => localStorage.getItem(name), `${folder}vault`)).toBe(
      JSON.stringify(keyStore),
    );

    await page.evaluate(() => document.dispatchEvent(new Event('pause')));
    // Seeing false written first matters: the true expected after the reload can then come only
    // from the second start, not from an older snapshot.
    await expectWritten({ ui: { shared: { foreground: false, onboardingComplete: true } } });
    await page.reload();
    await expectWritten({
      ui: { shared: { foreground: true, onboardingComplete: true } },
      support,
      user: { uid: user.uid },
    });
  },
);
