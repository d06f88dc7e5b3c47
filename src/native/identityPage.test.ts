/*
 * Drives `openWebsite` against a simulated phone whose page lives in memory. `visit` opens the
 * site, loads it once and hands back the controls: `wish` stores what the page wants and moves the
 * faked intervals on, `load` moves to another address. What the application did is read from
 * `told`, `photos` and `asked`, and what it left in the page's storage from `left`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { onPhone } from '../../sandbox/devices/inNode';
import type { PageEvents } from '../../sandbox/devices/openedPage';
import { openWebsite } from './identityPage';

const HOME = 'https://identity.example/0x5a';

beforeEach(() => {
  // `settled` waits on a real setTimeout, so that one is left out of the faked timers; faked, it
  // would not fire by itself.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** A page that keeps its wishes as the identity service's does, and answers the scripts when it is told to. */
async function visit() {
  const wishes = new Map<string, string>();
  const photos: string[] = [];
  const answers: (() => void)[] = [];
  let session = '';
  let isSlow = false;
  let events!: PageEvents;
  const KycHandler = {
    clearStorage: () => wishes.clear(),
    setSessionId(id: string) {
      session = id;
    },
    // Keys carry the session id in front: 'link' in session 's1' is handed out as 's1-link'.
    getAllKeys: (id: string) =>
      JSON.stringify(Object.fromEntries([...wishes].map(([name, value]) => [`${id}-${name}`, value]))),
    getPicture: (photo: string) => void photos.push(atob(photo)),
  };
  const phone = await onPhone({
    openPage: (_url, given) => {
      events = given;
      return {
        run: async (script) => {
          const result = new Function('window', `return ${script}`)({ KycHandler });
          // The script has already run here, so its effect on the storage is immediate; a slow
          // page holds back the answer alone.
          if (isSlow) await new Promise<void>((resolve) => answers.push(resolve));
          return result;
        },
        close: () => events.closed(),
      };
    },
  });
  const told: unknown[] = [];
  openWebsite(HOME, {
    transaction: (text) => told.push(text),
    closed: () => told.push('closed'),
  });
  const settled = () => new Promise((resolve) => setTimeout(resolve, 5));
  const load = async (url: string) => {
    events.started();
    events.loaded(url);
    await settled();
  };
  await load(HOME);
  return {
    told,
    photos,
    load,
    outcomes: phone.outcomes,
    session: () => session,
    asked: () => phone.asked.flatMap(([name, value]) => (name === 'links.open' ? [value] : [])),
    /** The page wants something, and the application looks so many times. */
    async wish(given: Readonly<Record<string, string>>, looks = 1) {
      for (const [name, value] of Object.entries(given)) wishes.set(name, value);
      vi.advanceTimersByTime(500 * looks);
      await settled();
    },
    left: () => [...wishes.keys()],
    setSlow(slow: boolean) {
      isSlow = slow;
      for (const answer of answers.splice(0)) answer();
      return settled();
    },
  };
}

const LINK = 'https://help.example/?b=1';

// The last column names what differs from nothing at all. Three looks follow each set of wishes,
// so a wish met twice would show as a second entry.
test.each<[string, Record<string, string>, { told?: unknown[]; photos?: string[]; asked?: string[] }]>([
  ['a text to sign', { tier1_next_step: 'sign me' }, { told: ['sign me'] }],
  ['the end of tier 1', { tier1_next_step: 'stop' }, {}],
  ['a link beside tier 2', { tier2: 'success', link: LINK }, { asked: [LINK] }],
  ['to close before all else', { close_session: '1', link: LINK }, { told: ['closed'] }],
  [
    'a photo, and loses the rest',
    { camera_call: 'front', tier1_next_step: 'sign me' },
    { photos: ['front'] },
  ],
  ['an application', { specific_app_call: 'otpauth://totp/a' }, { asked: ['otpauth://totp/a'] }],
  ['what no address may do', { link: 'javascript:alert(1)' }, {}],
])('the page wants %s', async (_, wishes, expected) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const page = await visit();
  await page.wish(wishes, 3);
  const { told, photos } = page;
  await vi.waitFor(() =>
    expect({ told, photos, asked: page.asked() }).toEqual({ told: [], photos: [], asked: [], ...expected }),
  );
  // Closing leaves the storage untouched; otherwise it is emptied, also of wishes that were not
  // met, like the text beside the photo.
  expect(page.left()).toEqual(wishes.close_session ? Object.keys(wishes) : []);
});

test('on a slow page a wish is met once, and the next one too', async () => {
  const page = await visit();
  await page.setSlow(true);
  await page.wish({ link: LINK }, 3);
  await page.setSlow(false);
  expect(page.asked()).toEqual([LINK]);
  await page.wish({ link: LINK }, 3);
  expect(page.asked()).toEqual([LINK, LINK]);
});

test('only the identity service is heard', async () => {
  const page = await visit();
  const session = page.session();
  // The service's name stands in the path of the first address and at the start of the third's
  // host, but neither host belongs to it.
  for (const url of [
    'https://evil.example/@identity.example/',
    'about:blank',
    'https://identity.example.evil/',
  ]) {
    await page.load(url);
    await page.wish({ link: LINK, camera_call: 'back', tier1_next_step: 'an order' }, 3);
  }
  expect([page.told, page.photos, page.asked()]).toEqual([[], [], []]);
  // A subdomain is heard, and the '@' in the query does not change the host. Wishes stored under
  // the other addresses are gone by now, and none of them was met.
  await page.load('https://www.identity.example/next?mail=a@b.example');
  expect([page.left(), page.session()]).toEqual([[], session]);
  await page.wish({ link: LINK });
  expect(page.asked()).toEqual([LINK]);
});

test('a photo that is not taken can be asked for again', async () => {
  const page = await visit();
  // Two attempts without a photo must not block the third, and the list ends with one entry
  // because they deliver nothing.
  for (const outcome of ['cancel', 'refuse', 'accept'] as const) {
    page.outcomes.camera = outcome;
    await page.wish({ camera_call: 'back' });
  }
  await vi.waitFor(() => expect(page.photos).toEqual(['back']));
});
