/*
 * Starts the whole store on simulated devices, with preferences stored beforehand, and checks what
 * the choices do outside the state: the language of the texts and the password in secure storage.
 * In the second test one phone outlives several starts, so a later boot meets what an earlier run
 * has left there.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { inBrowser, onPhone } from '../../../sandbox/devices/inNode';
import { setLanguage, setRememberPasswordPreference } from './actions';

beforeEach(() => {
  // Keeps the output quiet, and lets the second test look for the report of a failed change.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

/** A start of the application on a device that has stored these preferences. */
async function start(preferences: object = {}, others: object = {}) {
  // The reducer reads the device's language while it loads, so each start needs fresh modules.
  // They are imported only after this, and storage is filled before the store is configured.
  vi.resetModules();
  const { storage } = await import('~/native/storage');
  await storage.setItem('store-persistance', { preferences, ...others });
  const { configureStore } = await import('../configure');
  const { dispatch, getState } = configureStore();
  await vi.waitFor(() => expect(getState().support.ready).toBe(true));
  return {
    dispatch,
    preferences: () => getState().preferences,
    secureStorage: await import('~/native/secureStorage'),
    translations: await import('~/translations'),
  };
}

test('the texts are in the device’s language until the user chooses another one, at every start', async () => {
  inBrowser();
  // Has to come before the start, which loads the reducer.
  Object.assign(navigator, { language: 'it-IT' });
  const first = await start();
  expect([first.preferences().language, first.translations.translate('shared.cancel')]).toEqual([
    'it',
    'Annulla',
  ]);
  first.dispatch(setLanguage('ru'));
  expect(first.translations.translate('shared.cancel')).toBe('Отмена');

  const second = await start({ language: 'kr' });
  expect(second.translations.translate('shared.cancel')).toBe('취소');
  // A choice that did not exist when the others were stored.
  expect(second.preferences().usedSwipeToBuy).toBe(false);
});

test('the device holds the password exactly while the user wants it to', async () => {
  const phone = await onPhone();
  const { dispatch, preferences, secureStorage } = await start();
  const remember = (enable: boolean, password?: string) =>
    dispatch(setRememberPasswordPreference({ enable, password }));
  const expectSoon = (password: string) =>
    vi.waitFor(async () => expect(await secureStorage.get('password', '')).toBe(password));

  // Taken before the spy is set, so that the delayed version can still call the real one.
  const { set } = secureStorage;
  // Only the first write is slow. Side by side with the others, it would land last and leave
  // "slow" behind; in turn, it is removed and then overwritten.
  vi.spyOn(secureStorage, 'set').mockImplementationOnce(async (...values) => {
    await new Promise((resolve) => setTimeout(resolve, 50));
    return set(...values);
  });
  remember(true, 'slow');
  remember(false);
  remember(true, 'correct horse');
  // Without a password this must not touch the stored one.
  remember(true);
  await expectSoon('correct horse');
  expect(JSON.stringify(preferences())).not.toContain('horse');

  phone.outcomes.secureStorage = 'refuse';
  // The removal is refused, so the choice is now off while the password is still there.
  remember(false);
  const failure = ['The remembered password was not changed', expect.any(Error)];
  await vi.waitFor(() => expect(console.error).toHaveBeenCalledWith(...failure));
  phone.outcomes.secureStorage = 'accept';
  await expectSoon('correct horse');

  await start({ isRememberPasswordEnabled: true });
  // Data that cannot be read makes the choice unknown, and a boot must not take that for a "no"
  // and remove the password.
  const unreadable = { assets: { byId: { a: null } } };
  await start({ isRememberPasswordEnabled: true }, unreadable);
  // expectSoon is content with the first match, so a wrong removal gets time to happen before it
  // looks.
  await new Promise((resolve) => setTimeout(resolve, 50));
  await expectSoon('correct horse');
  // These are the first store's choices, with remembering off: this boot makes up for the refused
  // removal.
  await start(preferences());
  await expectSoon('');
});
