/*
 * Feeds sample and hostile records to the readers that guard remote banners, pages and deep links.
 * A reader answers with a cleaned copy, or with undefined when the record is of no use, and never
 * throws for a bad one. The tests cover both answers, and that a cleaned record survives being
 * stored and read again.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import banners from '../../../sandbox/seeds/ads.json';
import links from '../../../sandbox/seeds/deeplinks.json';
import bannerTraps from '../../../sandbox/traps/ads.json';
import linkTraps from '../../../sandbox/traps/deeplinks.json';
import { readBanner, readDeepLinkDocument, readPage } from './gate';

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

/**
 * What the gate changes in each trap, laid over the trap's own fields. An undefined member stands
 * for one that was dropped, as toEqual does not tell the two apart. The overlay is shallow, so
 * `modal` is written out whole.
 */
const mended: Partial<Record<keyof typeof bannerTraps, object>> = {
  'broken-trailing-object': { trailingNode: undefined },
  // Drawn as an empty box: which icons there are, the components know.
  'broken-icon': { leadingIcon: 'constructor' },
  'hostile-style': { fromColor: undefined, toColor: '#4578bb' },
  'hostile-dialog': {
    modal: {
      title: 'Please confirm',
      iconProps: { color: 'danger' },
      primaryButton: { text: 'OK' },
      secondaryButton: { text: 'Show my words', action: 'page:SHOW_BACKUP' },
    },
  },
};

test('a sound banner passes whole, a broken one loses what cannot be drawn', () => {
  for (const [id, banner] of Object.entries(banners))
    expect(readBanner({ ...banner, id })).toEqual({ content: '', ...banner, id });
  for (const [id, changes] of Object.entries(mended)) {
    const trap = bannerTraps[id as keyof typeof bannerTraps];
    expect(readBanner(trap)).toEqual({ id: '', ...trap, ...changes });
  }
  expect(readBanner(bannerTraps['broken-countdown-without-end'])).toBeUndefined();
  // Only its depth rules this one out: 2000 levels make 12,001 characters, well below the limit of
  // 100,000, but far more than 20 records within one another. The long content fails the other
  // way, since its key and quotes bring it to 100,014.
  const endless = JSON.parse(`${'{"a":'.repeat(2000)}1${'}'.repeat(2000)}`);
  const useless = [null, 'banner', [], { actionProps: endless }, { content: 'x'.repeat(100_000) }];
  expect(useless.map(readBanner)).toEqual(useless.map(() => undefined));
});

test('what was let in once is let in again unchanged, as it comes back from the device', () => {
  for (const [id, fields] of Object.entries({ ...banners, ...bannerTraps })) {
    const banner = readBanner({ ...fields, id });
    // The round trip through JSON drops undefined members and must change nothing else, or stored
    // banners would differ from fresh ones.
    if (banner) expect(readBanner(JSON.parse(JSON.stringify(banner)))).toEqual(banner);
  }
});

test('a banner whose end cannot be read has ended', () => {
  const ends = [{ seconds: 5 }, {}, 'soon', null].map(
    (visibleUntil) => readBanner({ configuration: { visibleUntil } })?.configuration?.visibleUntil?.seconds,
  );
  // Without readable seconds, Number gives NaN and the end becomes 0, which is long past. Null is
  // expected to count as no end given, not as one of 0.
  expect(ends).toEqual([5, 0, 0, undefined]);
});

// A prop that is unknown, of the wrong kind or reserved for the application is dropped, and the
// page still opens. A required prop that fails refuses the whole page, as does a known page that
// is not open to content.
test.each([
  [
    'a page with what it knows, in the kinds that it expects',
    { name: 'IN_APP_WEB_PAGE', props: { url: 'https://a.example', title: { a: 1 }, onClose: 'x', more: 1 } },
    { name: 'IN_APP_WEB_PAGE', props: { url: 'https://a.example' } },
  ],
  ['a page without what it needs', { name: 'TOKEN_SWAP', props: { baseAssetId: 7 } }, undefined],
  ['a page without an exit', { name: 'LANDING' }, undefined],
  ['the lock', { name: 'UNLOCK_WALLET' }, undefined],
  ['an unknown page', { name: 'constructor' }, { name: 'constructor' }],
  ['a reminder to back up', { name: 'BACKUP_PROMPT' }, { name: 'BACKUP_PROMPT' }],
  ['a page of the key store', { name: 'RESTORE_PHRASE' }, undefined],
  ['an amount of whatever is said to be an asset', { name: 'CREATE_TRANSACTION', props: {} }, undefined],
  ['no page', { props: {} }, undefined],
])('%s, asked for from outside', (_, entry, expected) => expect(readPage(entry)).toEqual(expected));

test('a page stack opens whole or not at all', () => {
  expect(readDeepLinkDocument(links.card)?.pageStack).toEqual(links.card.pageStack);
  // One bad page makes the rule for the stack throw, so no shortened stack can come out.
  const refused = [...Object.values(linkTraps), undefined, {}, { pageStack: [] }];
  expect(refused.map((link) => readDeepLinkDocument(link)?.pageStack)).toEqual(refused.map(() => undefined));
});
