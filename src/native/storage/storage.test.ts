/*
 * Checks what the storage front keeps over the backends of a phone, the desktop shell, a browser
 * and plain memory. Calling storageFactory again over the same backend plays a restart, so only
 * what the backend holds carries over. Crashes are played by swapping the backend's set for one
 * that stores part of a text and throws, or by emptying entries of the shared Map.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { inBrowser, onDesktop, onPhone } from '../../../sandbox/devices/inNode';
import { desktop } from '../bridge';
import { storageFactory } from '.';
import { desktopStorageFactory, localStorageFactory, memoryStorageFactory } from './backend';
import { fileStorageFactory } from './fileStorage';

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

test.each([
  [
    'phone',
    async () => {
      await onPhone();
      return fileStorageFactory();
    },
  ],
  [
    'desktop shell',
    async () => {
      onDesktop();
      return desktopStorageFactory(desktop()!);
    },
  ],
  [
    'browser',
    async () => {
      inBrowser();
      return localStorageFactory();
    },
  ],
])('a %s keeps values until they are removed', async (_, start) => {
  const backend = await start();
  const storage = storageFactory(JSON, () => backend);
  expect(await storage.getItem('vault', 'nothing')).toBe('nothing');
  await storage.eraseItem('vault');
  await storage.setItem('vault', { a: [1, null] });
  expect(await storage.getItem('vault')).toEqual({ a: [1, null] });
  // Whether or not a backend needs a second copy while writing, none may be left once the write
  // has settled.
  expect(await backend.get('vault.next')).toBeUndefined();
  await storage.removeItem('vault');
  expect(await storage.getItem('vault')).toBeUndefined();
});

test('operations on a key keep their order, and of writes that wait only the newest is made', async () => {
  const backend = memoryStorageFactory();
  const set = vi.spyOn(backend, 'set');
  const storage = storageFactory(JSON, () => backend);
  const done = Promise.all([
    storage.setItem('state', 1),
    storage.setItem('state', 2),
    storage.getItem('state'),
    storage.setItem('state', 3),
    storage.removeItem('state'),
    storage.getItem('state', 'nothing'),
    storage.setItem('state', 4),
  ]);
  expect((await done).filter(Boolean)).toEqual([2, 'nothing']);
  // 2 takes the place of 1 before the first write starts. The read closes that wait, so 3 becomes
  // a write of its own, and the removal keeps 4 from replacing 3.
  expect(set.mock.calls.map(([, text]) => text)).toEqual(['2', '3', '4']);
});

test('damaged texts are neither taken for nothing nor lost', async () => {
  const texts = new Map<string, string>();
  const backend = memoryStorageFactory(texts);
  const storage = storageFactory(JSON, () => backend);
  const damaged = ['{"half', '{"another'];
  // The first damaged text comes round again, to show that keeping the same text twice adds no
  // second copy.
  for (const text of [...damaged, damaged[0]!]) {
    await backend.set('vault', text);
    await expect(storage.getItem('vault', 'nothing')).rejects.toThrow(SyntaxError);
    await storage.keepItem('vault');
    await storage.setItem('vault', 'new');
  }
  expect([...texts.values()]).toEqual(['"new"', ...damaged]);
  await storage.eraseItem('vault');
  expect([...texts]).toEqual([]);
});

// The columns after the name are what the failed write leaves under 'vault', what the next start
// reads, and how the promise ends. An intact "old" means the new value is lost, so the write must
// reject. A torn "ne is made good from the copy stored beforehand, so the write counts as done.
test.each([
  ['before it touched the old one', '"old"', 'old', 'rejected'],
  ['in the middle', '"ne', 'new', 'fulfilled'],
])('a write that fails %s is told as the next start finds it', async (_, left, found, outcome) => {
  const backend = { ...memoryStorageFactory(), writesWhole: false };
  const storage = storageFactory(JSON, () => backend);
  await storage.setItem('vault', 'old');
  const { set } = backend;
  backend.set = async (key, text) => {
    await set(key, key === 'vault' ? left : text);
    if (key === 'vault') throw new Error('The device is full');
  };
  const [written] = await Promise.allSettled([storage.setItem('vault', 'new')]);
  expect(written.status).toBe(outcome);
  expect(await storageFactory(JSON, () => backend).getItem('vault')).toBe(found);
});

test('a process that stops in one write after another leaves what the first had stored', async () => {
  const backend = { ...memoryStorageFactory(), writesWhole: false };
  await backend.set('vault', '"ne');
  await backend.set('vault.next', '"new"');
  const { set } = backend;
  backend.set = async (key, text) => {
    // The text "newer" with its quotes is cut to "ne. As 'vault' is torn too, 'new' survives only
    // if it is put back there before its copy is overwritten.
    await set(key, key === 'vault.next' ? text.slice(0, 3) : text);
    if (key === 'vault.next') throw new Error('The process has stopped');
  };
  await expect(storageFactory(JSON, () => backend).setItem('vault', 'newer')).rejects.toThrow('stopped');
  expect(await storageFactory(JSON, () => backend).getItem('vault')).toBe('new');
});

test('an empty file gives way to what the start had found, and a removed value stays away', async () => {
  const texts = new Map<string, string>();
  const backend = { ...memoryStorageFactory(texts), writesWhole: false };
  const open = () => storageFactory(JSON, () => backend);
  await open().setItem('state', 'old');
  const storage = open();
  await storage.getItem('state');
  for (const value of ['new', 'newer']) await storage.setItem('state', value);
  texts.set('state', '');
  // Not 'new', although that came just before 'newer': the copy holds what the run had found at
  // its start, not its own earlier writes.
  expect(await open().getItem('state')).toBe('old');

  // What a run writes, a dying battery takes: the copy must be older.
  const written = vi.spyOn(backend, 'set');
  const last = open();
  await last.getItem('state');
  await last.setItem('state', 'newest');
  // Empties each key that this run has set, so 'old' must stand under one it left alone.
  for (const [key] of written.mock.calls) texts.set(key, '');
  expect(await open().getItem('state')).toBe('old');

  // The removal is asked for while the read is still under way, and no copy may come back after
  // it.
  const later = open();
  await Promise.all([later.getItem('state'), later.removeItem('state')]);
  await later.settled('state');
  expect([...texts]).toEqual([]);
});

test('files of a phone: one write at a time, and every failure has its text', async () => {
  const phone = await onPhone({ outcomes: { files: 'missing' } });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const files = fileStorageFactory();
  await expect(files.get('vault')).rejects.toThrow('Could not write on device storage');
  phone.outcomes.files = 'refuse';
  await expect(files.get('vault')).rejects.toThrow('Could not init file system: 2');
  phone.outcomes.files = 'accept';
  expect(await files.get('vault')).toBeUndefined();
  await expect(files.remove('vault')).rejects.toMatchObject({ code: 1 });

  // Both start at once. The second meets the lock of the first and retries later, so its text is
  // the one that stays.
  await Promise.all([files.set('vault', 'the first text'), files.set('vault', 'the second')]);
  expect(console.log).toHaveBeenCalledWith('## Writelock for:vault Retrying in 100');
  expect(await files.get('vault')).toBe('the second');
  phone.outcomes.files = 'refuse';
  // Before the first success this outcome gave the init text; once the file system has been had,
  // the failure reads differently.
  await expect(files.get('vault')).rejects.toThrow('files: refuse');
});
