/*
 * Checks that a stored wallet survives stops, lost writes, a second window and a full device.
 * Files are simulated by a map that outlives the vault, so a restart is a new vault over the same
 * map. One helper repeats a change with the process stopped at each storage call in turn, and
 * another opens what is left and names the password that fits. The key stores used for this are
 * made once before the tests and copied for each run, because making one derives a key.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { nameOf } from '~/lib/namedError';
import { storageFactory } from '~/native/storage';
import type { Backend } from '~/native/storage/backend';
import { factory, passwordValidator, type Vault, vault } from './vault';

const MNEMONIC = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
/**
 * The beginning of a stored text, cut off inside its JSON string, so that parsing it fails.
 */
const DAMAGED = '"{\\"encSeed';

type Disk = Map<string, string>;
/** What a write has left when the process stops in it. */
const REMAINS = ['untouched', 'emptied', 'half'] as const;
type Remains = (typeof REMAINS)[number];

/** The files of a phone, whose process stops at the call with this number: nothing reaches them any more. */
function filesOf(disk: Disk, stopAt = Number.POSITIVE_INFINITY, remains: Remains = 'untouched') {
  const state = { calls: 0, hasStopped: false, stoppedInWrite: false };
  // The call at which the process stops does not throw itself: it returns true, and its caller
  // decides what is left on the disk. Later calls throw.
  const call = (): boolean => {
    state.calls += 1;
    if (state.hasStopped) throw new Error('The process has stopped');
    state.hasStopped = state.calls === stopAt;
    return state.hasStopped;
  };
  const backend: Backend = {
    writesWhole: false,
    async get(key) {
      call();
      return disk.get(key);
    },
    async set(key, text) {
      // Once the process has stopped, call throws before the assignment, so this keeps telling
      // whether the stop fell in a write.
      state.stoppedInWrite = call();
      if (!state.stoppedInWrite) disk.set(key, text);
      else if (remains !== 'untouched')
        disk.set(key, remains === 'half' ? text.slice(0, text.length / 2) : '');
    },
    async remove(key) {
      // A stop in a removal leaves the file in place.
      if (!call()) disk.delete(key);
    },
  };
  return { backend, state };
}

const start = (backend: Backend): Vault => factory({ storage: storageFactory(JSON, () => backend) });

async function open(disk: Disk): Promise<Vault> {
  const vault = start(filesOf(disk).backend);
  await vault.load();
  return vault;
}

/** The password of the key store that the next start finds, or what it finds instead. */
async function findOn(disk: Disk): Promise<string> {
  const next = start(filesOf(disk).backend);
  try {
    await next.load();
  } catch (error) {
    // Any failure other than a missing key store counts as damage.
    return nameOf(error) === 'NoKeyStoreError' ? 'none' : 'damaged';
  }
  // A wrong password is rejected and leads on to the second one. If neither fits, the rejection of
  // the second fails the test.
  const mnemonic = await next.getMnemonicBackup('old').catch(() => undefined);
  expect(mnemonic ?? (await next.getMnemonicBackup('new'))).toBe(MNEMONIC);
  return mnemonic ? 'old' : 'new';
}

/** Runs the change once for every moment at which the process can stop, then to its end. */
async function stopEverywhere(before: Disk, change: (vault: Vault) => Promise<unknown>) {
  const disks: Disk[] = [];
  // The loop needs no upper limit: it ends with the first run that finishes before its stop is
  // reached.
  for (let stopAt = 1; ; stopAt++)
    for (const remains of REMAINS) {
      // Each run changes a copy, so all of them begin with the same files.
      const disk = new Map(before);
      const { backend, state } = filesOf(disk, stopAt, remains);
      // The rejection that a stop causes is expected here; what counts is the disk it leaves.
      await change(start(backend)).catch(() => {});
      disks.push(disk);
      // The last disk in the list therefore comes from a run that was not interrupted.
      if (!state.hasStopped) return disks;
      // What remains of a file matters only for a write, so a stop in a read or a removal is tried
      // once and one in a write three times.
      if (!state.stoppedInWrite) break;
    }
}

/**
 * The tables below take hold of these maps before beforeAll runs. It must fill the old one in
 * place, since a new map would not reach them.
 */
const disks = { none: new Map(), old: new Map(), damaged: new Map([['vault', DAMAGED]]) } as const;
let newText: string;

beforeAll(async () => {
  await start(filesOf(disks.old).backend).create('old', MNEMONIC);
  const other = start(filesOf(new Map()).backend);
  await other.create('new', MNEMONIC);
  // Holds the same mnemonic under the other password, so findOn can tell by the password which key
  // store it has met.
  newText = other.getSerialized();
});
beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

test.each<[string, Disk, (vault: Vault) => Promise<unknown>, string[]]>([
  ['a first wallet is created', disks.none, (vault) => vault.create('new', MNEMONIC), ['none', 'new']],
  ['a first wallet is restored', disks.none, (vault) => vault.restore(newText), ['none', 'new']],
  [
    'another one is restored',
    disks.old,
    async (vault) => {
      await vault.load();
      await vault.restore(newText);
    },
    ['old', 'new'],
  ],
  [
    'the password is changed',
    disks.old,
    async (vault) => {
      // The change takes the mnemonic from the held key store, so it fails unless one has been
      // loaded.
      await vault.load();
      await vault.changePassword('old', 'new');
    },
    ['old', 'new'],
  ],
  [
    'an address is added',
    disks.old,
    async (vault) => {
      const keyStore = await vault.load();
      keyStore.generateNewAddress(await vault.password2key('old'));
      vault.save();
      // save returns before its write is done. Without this wait the disk would be judged too
      // early.
      await vault.written;
    },
    ['old'],
  ],
])(
  'whenever the process stops while %s, a complete key store is found',
  async (_, before, change, expected) => {
    const found = [];
    for (const disk of await stopEverywhere(before, change)) found.push(await findOn(disk));
    // A set keeps the order of first appearance, so this also checks that early stops leave the
    // former state and later ones the new.
    expect([...new Set(found)]).toEqual(expected);
    expect(found.at(-1)).toBe(expected.at(-1));
  },
  30_000,
);

// The device had said that it was written.
test.each<[string, (disk: Disk) => Promise<unknown>, string]>([
  ['a changed password', async (disk) => (await open(disk)).changePassword('old', 'new'), 'old'],
  [
    'a changed password that a start has read',
    async (disk) => {
      // Compare the row above: once a start has read the changed key store, losing the main file
      // no longer brings back the old password.
      await (await open(disk)).changePassword('old', 'new');
      await open(disk);
    },
    'new',
  ],
  [
    'a changed password of a wallet that was made in the same run',
    async (disk) => {
      // The disk comes with the old wallet, which must go so that this one is made from nothing.
      disk.clear();
      const vault = start(filesOf(disk).backend);
      await vault.create('old', MNEMONIC);
      await vault.changePassword('old', 'new');
    },
    'old',
  ],
  ['the only key store', async (disk) => disk.delete('vault.before'), 'damaged'],
  ['a wallet that was deleted', async (disk) => (await open(disk)).clear(), 'none'],
])(
  'the next start finds the right key store where a dead battery has left nothing of %s',
  async (_, change, found) => {
    for (const remains of ['', DAMAGED]) {
      const disk = new Map(disks.old);
      await change(disk);
      // A deleted wallet leaves no files, and putting one there would turn "none" into "damaged".
      if (disk.size > 0) disk.set('vault', remains);
      expect(await findOn(disk)).toBe(found);
    }
  },
);

test('of two windows, the second does not write over the wallet of the first', async () => {
  const disk: Disk = new Map();
  const startOver = vi.fn();
  // Each window has its own storage and vault; they share nothing but the disk.
  const storage = () => storageFactory(JSON, () => filesOf(disk).backend);
  const first = factory({ storage: storage() });
  // The default would reload the application, so a mock stands in and is counted.
  const second = factory({ storage: storage(), startOver });
  const isOther = { name: 'OtherKeyStoreError' };
  await expect(second.load()).rejects.toMatchObject({ name: 'NoKeyStoreError' });
  await first.create('old', MNEMONIC);
  // The second window last saw an empty disk, and the first has written since. The write is
  // refused, and the vault starts over before it passes the error on.
  await expect(second.create('new')).rejects.toMatchObject(isOther);
  expect(startOver).toHaveBeenCalledOnce();

  await second.load();
  await first.changePassword('old', 'new');
  second.save();
  // save itself only logs a failed write, so the refusal has to be read from written.
  await expect(second.written).rejects.toMatchObject(isOther);
  expect(await findOn(disk)).toBe('new');
  await first.clear();
  // With the first wallet removed there is nothing left to write over, and the second window may
  // create its own.
  await second.create('old', MNEMONIC);
  expect(await findOn(disk)).toBe('old');
});

test('a text that could not be read is still there after a new wallet has taken its place', async () => {
  const after = await stopEverywhere(disks.damaged, async (vault) => {
    // The vault wraps the cause in an error whose message begins with the cause's name.
    await expect(vault.load()).rejects.toThrow('SyntaxError');
    await vault.create('new');
  });
  // At each stop the unreadable text must be in its old place or in the kept copy.
  for (const disk of after) expect([disk.get('vault'), disk.get('vault.kept')]).toContain(DAMAGED);
  expect(after.at(-1)!.get('vault')).toContain('encSeed');
});

test('a key store that cannot be written does not take the place of the one that is held', async () => {
  const { backend } = filesOf(new Map(disks.old));
  const vault = start(backend);
  await vault.load();
  // Replaced after the load, so that reading works and just the writes fail.
  backend.set = () => Promise.reject(new Error('The device is full'));
  await expect(vault.create('new')).rejects.toThrow('The device is full');
  await expect(vault.changePassword('old', 'new')).rejects.toThrow('The device is full');
  vault.save();
  await expect(vault.written).rejects.toThrow('The device is full');
  // The vault takes over a new key store after its write, so the failed attempts leave the old
  // password valid.
  expect(await vault.isPasswordValid('old')).toBe(true);
});

test('whoever loads at the same time gets the same key store, and the last change counts', async () => {
  const vault = start(filesOf(new Map(disks.old)).backend);
  const [first, second] = await Promise.all([vault.load(), vault.load()]);
  // Compares identity, not content: both callers must hold one object.
  expect(first).toBe(second);
  // The first takes longer.
  await Promise.all([vault.changePassword('old', 'newer'), vault.restore(newText)]);
  // The turns are taken when the calls are made. The restored text is ready first but waits for
  // the password change, and so is written last.
  expect(vault.getSerialized()).toBe(newText);
});

test('passwords', async () => {
  // Nothing is loaded in the shared vault yet, so the check itself fails and the field gets the
  // general message.
  await expect(passwordValidator({ password: 'old' })).rejects.toEqual({ password: 'Something went wrong' });
  // The validator asks the exported vault, so the wallet has to be made there and not in one from
  // start.
  await vault.create('old', MNEMONIC);
  await passwordValidator({ password: 'old' });
  await expect(passwordValidator({ password: 'new' })).rejects.toEqual({ password: 'Wrong password' });
  await expect(passwordValidator({ password: '' })).rejects.toEqual({ password: 'Required field' });
  const wrong = { name: 'InvalidPasswordError', message: 'Invalid Password' };
  await expect(vault.getMnemonicBackup('new')).rejects.toMatchObject(wrong);
  await expect(vault.changePassword('new', 'newer')).rejects.toMatchObject(wrong);
  // An empty password is refused before a key store is made.
  await expect(vault.create('')).rejects.toMatchObject({ ...wrong, message: 'No Password' });
  await vault.clear();
  expect(vault.isInitialized()).toBe(false);
  await expect(vault.load()).rejects.toMatchObject({ name: 'NoKeyStoreError' });
});
