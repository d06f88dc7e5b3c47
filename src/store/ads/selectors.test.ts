/*
 * Checks which banners show, by clock, app version, seen dialogs and the wish to be alone. Each
 * case puts its banners into a small state and compares the ids that come out, in order.
 */
import { afterEach, expect, test } from 'vitest';
import { setClock } from '~/native/clock';
import type { Banner } from '../remoteContent/gate';
import { getActiveBanners } from './selectors';

afterEach(() => {
  setClock();
});

const ordinary: Banner = { id: 'ordinary', content: '' };
const on = (configuration: Banner['configuration'], id = 'ordinary'): Banner => ({
  id,
  content: '',
  configuration,
});

// An empty id never counts as seen. A banner with a range stays hidden while the version is empty,
// even for `*`, and one that is hidden cannot claim to be alone.
test.each<[string, string, readonly Banner[], string[]]>([
  ['ends within this second', '2.9.1', [on({ visibleUntil: { seconds: 100 } })], ['ordinary']],
  ['ended a second ago', '2.9.1', [on({ visibleUntil: { seconds: 99 } })], []],
  ['was seen', '2.9.1', [on({}, 'seen'), on({}, '')], ['']],
  ['is for later versions', '2.9.1', [on({ appVersionSemVer: '>=2.10.0' })], []],
  ['is for this version', '2.9.1', [on({ appVersionSemVer: '^2.9.0 || 1.x' })], ['ordinary']],
  ['names no range', '2.9.1', [on({ appVersionSemVer: 'new ones' })], []],
  ['meets no version yet', '', [ordinary, on({ appVersionSemVer: '*' }, 'other')], ['ordinary']],
  ['is one of thousands', '2.9.1', Array(5000).fill(ordinary), Array(50).fill('ordinary')],
  ['is alone', '2.9.1', [ordinary, on({ isSolo: true }, 'first'), on({ isSolo: true }, 'second')], ['first']],
  [
    'would be alone if it showed',
    '2.9.1',
    [on({ isSolo: true }, 'seen'), on({ isSolo: true, appVersionSemVer: '1.x' }, 'old'), ordinary],
    ['ordinary'],
  ],
])('a banner that %s', (_, appVersion, banners, expected) => {
  // In milliseconds: second 100 has begun, so an end at 100 still shows and one at 99 does not.
  setClock(() => 100_900);
  const seenDialogs = [{ dialogId: 'seen', seenAt: 0, seenAtHuman: '' }];
  const active = getActiveBanners({
    ads: { banners },
    support: { appVersion } as never,
    notifications: { seenDialogs, snackbars: [], loader: false },
  });
  expect(active.map(({ id }) => id)).toEqual(expected);
});
