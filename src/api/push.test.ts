/*
 * Runs the push code against a sandbox push service on a local port, with the device simulated as
 * a desktop or a phone. The desktop tests drive `PushDesktop` directly, through real requests and
 * the stored device id; the phone test goes through `register` and the tag functions of `push`.
 */
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { environment } from '~/environment';
import { addOpenNotificationListener, getNotificationType, getOpeningAppNotification } from '~/native/push';
import { storage } from '~/native/storage';
import { onDesktop, onPhone } from '../../sandbox/devices/inNode';
import { serve } from '../../sandbox/http';
import { createPush } from '../../sandbox/push';
import { addTag, getUserId, register, removeTag } from './push';
import { getLocaleLanguage, PushDesktop, STORAGE_KEYS } from './pushDesktop';

let server: Awaited<ReturnType<typeof serve>>;
let pushApi: typeof environment.pushApi;

beforeAll(async () => {
  // Port 0 lets the system pick a free one, which is read back below.
  server = await serve(0, createPush().routes);
  const { port } = server.address() as AddressInfo;
  pushApi = { ...environment.pushApi, players: `http://127.0.0.1:${port}/push/api/v1/players` };
});
afterAll(() => server.close());
// Refused requests are reported on the console before they are thrown, and these tests provoke
// some.
beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

test('the desktop makes its record once, and keeps the tags over a restart', async () => {
  onDesktop({ system: 'Darwin' });
  const first = new PushDesktop('zorva', pushApi);
  await expect(first.listTags()).rejects.toThrow('deviceId not defined');
  await first.init();
  expect(await storage.getItem(STORAGE_KEYS.DEVICE_ID)).toBe(first.deviceId);
  // Side by side: neither may overwrite the other.
  await Promise.all([first.addTag('ico'), first.addTag('address', '0xab'), first.addTag('airdrop', false)]);
  await first.removeTag('airdrop');

  const second = new PushDesktop('zorva', pushApi);
  // Finds the stored id and so renews the record instead of making another. It sends an empty set
  // of tags, yet the earlier ones must still be there.
  await second.init();
  expect(second.deviceId).toBe(first.deviceId);
  expect(await second.viewDevice()).toMatchObject({
    device_type: 9,
    device_model: 'Darwin,x64',
    tags: { ico: true, address: '0xab' },
  });
});

test('a refusal of the service reaches the caller, and the changes after it still run', async () => {
  onDesktop();
  await expect(new PushDesktop('', pushApi).init()).rejects.toThrow('pushAppId not defined');
  const push = new PushDesktop('zorva', pushApi);
  push.deviceId = 'unknown';
  await expect(push.upsertDevice()).rejects.toThrow('No such player');
  expect(push.deviceId).toBe('unknown');
  // Queued before `init`, so it still asks for the record of 'unknown'. `addTag` handles the
  // rejection for its own queue, so it may wait here until it is checked.
  const refused = push.addTag('ico');
  // The stored id takes precedence over 'unknown'; without one, this renewal would be refused too.
  await push.init();
  // `viewDevice` throws the service's answer itself, not an `Error`, hence the match on `errors`.
  await expect(refused).rejects.toMatchObject({ errors: ['No such player'] });
  expect(await push.addTag('late')).toHaveProperty('late', true);
});

test.each([
  ['it-IT', 'it'],
  ['zh-tw', 'zh-Hant'],
  ['zh-TW', 'zh-Hans'],
  ['', 'en'],
])('the push service calls the language %j %s', (tag, language) => {
  expect(getLocaleLanguage(tag)).toBe(language);
});

test('a phone hands on what the user opens, and remembers what started it', async () => {
  const phone = await onPhone();
  const notification = (type: string) => ({ payload: { additionalData: { type } } });
  register();
  phone.openNotification(notification('ICO_STARTED'));
  const opened = vi.fn();
  const stop = addOpenNotificationListener(opened);
  phone.openNotification(notification('later'));
  // Stopping twice must do no harm.
  stop();
  stop();
  phone.openNotification(notification('unheard'));
  expect(opened.mock.calls).toEqual([[notification('later')]]);
  // Still the first notification, opened before there was a listener; the later two have not
  // replaced it.
  expect(getNotificationType(getOpeningAppNotification())).toBe('ICO_STARTED');

  expect(await getUserId()).toBe('sandbox-phone');
  expect(await addTag('airdrop')).toEqual({ airdrop: true });
  expect(await removeTag('airdrop')).toEqual({});
});
