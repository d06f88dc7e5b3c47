import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { RemoteConfig } from '~/store/remoteConfig/settings';
import { at, openBrowser, order, PAGES } from './browser';

const { newPage } = openBrowser();

const SETTINGS = 'settings/2';
let published: object;
beforeEach(async () => {
  const { fields } = await (await fetch(`${at(3)}/hosted/documents/${SETTINGS}`)).json();
  published = fields;
});
afterEach(() => order('PUT', `/documents/${SETTINGS}`, published));

test('the built application takes what the maker has signed, and nothing else', async () => {
  const page = await newPage();
  const config = () => page.evaluate(() => store.getState().remoteConfig);
  const expectSoon = (expected: object) =>
    vi.waitFor(async () => expect(await config()).toMatchObject(expected), { timeout: 10_000, interval: 50 });

  await page.goto(`${PAGES}/store.html`);
  await expectSoon({
    featureFlags: { data: { isZorvaCrowdActive: false } },
    staking: { data: {} },
  });
  const { staking, ...others } = (await config()) as Required<RemoteConfig>;
  const forged = { ...staking, data: { contractAddress: '0xbad' } };
  await order('PUT', `/documents/${SETTINGS}`, { ...others, staking: forged });
  // The document arrives once more, with the forged value still in it.
  await order('PUT', '/settings/featureFlags', { isZorvaCrowdActive: true });
  await expectSoon({ featureFlags: { data: { isZorvaCrowdActive: true } } });
  expect((await config()).staking).toEqual(staking);
});
