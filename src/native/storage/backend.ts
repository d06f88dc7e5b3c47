import type { DesktopShell, StorageBackend } from '../bridge';

/** Texts by key, wherever a device keeps them. A key without a text reads as `undefined`. */
export type Backend = {
  get(key: string): Promise<string | undefined>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
  /** Whether a write that is cut off leaves the old text, and never a part of the new one. */
  readonly writesWhole: boolean;
};

export function localStorageFactory(): Backend {
  const texts = globalThis.localStorage;
  if (!texts) throw new Error('localstorage not available');
  return {
    get: async (key) => texts.getItem(key) ?? undefined,
    set: async (key, text) => texts.setItem(key, text),
    remove: async (key) => texts.removeItem(key),
    writesWhole: true,
  };
}

export function desktopStorageFactory({ Storage, desktopStoragePath }: DesktopShell): Backend {
  const storage: StorageBackend = new Storage({
    configStorageDir: desktopStoragePath,
    defaults: {},
    dummyLog: { debug() {}, warn() {} },
  });
  return {
    // Null would not be taken for nothing.
    get: async (key) => (await answered<string | undefined>((done) => storage.get(key, done))) ?? undefined,
    set: (key, text) => answered((done) => storage.set(key, text, done)),
    remove: (key) => answered((done) => storage.remove(key, done)),
    // How the shell writes is its own affair.
    writesWhole: false,
  };
}

/** Lives as long as the process. */
export function memoryStorageFactory(texts = new Map<string, string>()): Backend {
  return {
    get: async (key) => texts.get(key),
    set: async (key, text) => void texts.set(key, text),
    remove: async (key) => void texts.delete(key),
    writesWhole: true,
  };
}

const answered = <Result>(ask: (done: (error?: unknown, result?: Result) => void) => void): Promise<Result> =>
  new Promise((resolve, reject) => {
    ask((error, result) => (error ? reject(error) : resolve(result as Result)));
  });
