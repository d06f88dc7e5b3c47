/*
 * Checks the selectors on hand-made states that hold only the slices they read, with no store
 * behind them. Time comes from a replaced clock, so the end of an advertisement can be tested to
 * the second.
 */
import { afterEach, expect, test } from 'vitest';
import { setClock } from '~/native/clock';
import { getAssetBuySetting, getFeatureFlag, getValidAds, isPairOwner, mayTakeMoney } from './selectors';
import type { RemoteConfig, RemoteSettings } from './settings';

// The replaced clock outlives a test unless it is put back.
afterEach(() => {
  setClock();
});

const stateWith = (data: Partial<RemoteSettings>) => ({
  remoteConfig: Object.fromEntries(
    Object.entries(data).map(([key, value]) => [key, { data: value }]),
  ) as RemoteConfig,
});

test('an advertisement shows to those it is for, until it has ended or was seen', () => {
  // The clock's 100900 milliseconds count as second 100: an end at 100 still shows, one at 99 is
  // over.
  setClock(() => 100_900);
  const ads = [
    { id: 'ends-now', configuration: { visibleUntilUnixTimestamp: 100 } },
    { id: 'over', configuration: { visibleUntilUnixTimestamp: 99 } },
    { id: 'old', configuration: { appVersionSemVer: '<2' } },
    { id: 'seen' },
    {},
  ];
  const valid = getValidAds({
    ...stateWith({ ads }),
    support: { appVersion: '2.9.1' } as never,
    notifications: {
      seenDialogs: [{ dialogId: 'seen', seenAt: 0, seenAtHuman: '' }],
      snackbars: [],
      loader: false,
    },
  });
  expect(valid).toEqual([ads[0], {}]);
});

test('nothing is on, for sale or owned that the maker does not say', () => {
  const state = stateWith({ exchangeSpecialSells: { 'QIR-ETH': { owners: ['0xAB'] } } });
  const owns = (base: string, personalWalletAddress?: string) =>
    isPairOwner(state)({ pair: { base: { symbol: base }, quote: { symbol: 'ETH' } }, personalWalletAddress });
  // Case does not matter, so '0xab' matches the owner '0xAB'; without a wallet address, or for the
  // unlisted DAI-ETH, nobody is owner.
  expect([owns('QIR', '0xab'), owns('QIR', '0xcd'), owns('QIR'), owns('DAI', '0xab')]).toEqual([
    true,
    false,
    false,
    false,
  ]);
  expect([getFeatureFlag('isTokenSwapEnabled')({}), mayTakeMoney('0xab')({})]).toEqual([false, false]);
  // Plain objects inherit a 'constructor', which must not pass for a setting.
  expect(getAssetBuySetting('constructor')(stateWith({ assets: { buyConfiguration: {} } }))).toEqual({});
});
