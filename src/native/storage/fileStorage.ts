/*
 * Stores each text in a file named after its key, in the phone's data folder. The operations share
 * the folder, once found, and a set of locked keys that keeps writes and removals of one key
 * apart. Reads do not look at that lock. Errors from the device are passed on or reworded, except
 * that reading a missing file gives `undefined`.
 */
import { type PhoneFiles, type PhoneFolder, phone, phoneReady } from '../bridge';
import { wait } from '../clock';
import type { Backend } from './backend';

const NOT_FOUND = 1;
const RETRY_DELAY_MS = 100;

/** The phone's storage: a file for each key, in the folder that only the application reads. */
export function fileStorageFactory(): Backend {
  let found: PhoneFolder | undefined;
  /** The keys that are being written or removed. */
  const writelock = new Set<string>();

  /** Until it was found once, every operation looks for it. */
  const dataFolder = async (): Promise<PhoneFolder> => {
    // Assigned only on success, so a failed search is not remembered and the next operation starts
    // another.
    found ??= await init();
    return found;
  };

  return {
    writesWhole: false,

    async get(key) {
      const folder = await dataFolder();
      // Only here does "not found" mean that nothing is stored.
      const file = await folder.getFile(key, { create: false }).catch((error) => {
        // For a missing file the handler returns nothing, so `file` is undefined and the read
        // below is skipped.
        if (codeOf(error) !== NOT_FOUND) throw error;
      });
      return file?.read();
    },

    async set(key, text) {
      // Each wait is 100 ms longer than the last: 100, 200, 300, thus 600 ms after three rounds.
      // Nothing is awaited between the last look at the lock and taking it, so two waiting writers
      // cannot both get through.
      for (let delay = RETRY_DELAY_MS; writelock.has(key); delay += RETRY_DELAY_MS) {
        await wait(delay);
        console.log(`## Writelock for:${key} Retrying in ${delay}`);
      }
      writelock.add(key);
      try {
        const folder = await dataFolder();
        const file = await folder.getFile(key, { create: true });
        const writer = await file.createWriter();
        await writer.write(text).catch(failWriting);
        console.log(`Write completed:${key}`);
      } finally {
        // Released after a failure too; otherwise later writes of this key would wait forever.
        writelock.delete(key);
      }
    },

    async remove(key) {
      const folder = await dataFolder();
      // Rejects when there is no such file, so removing a key that was never stored fails.
      let file = await folder.getFile(key, { create: false });
      while (writelock.has(key)) {
        await wait(RETRY_DELAY_MS);
        console.log(`## Writelock for:${key} Retrying`);
        // Looked up again, since whoever held the lock may have removed the file meanwhile; then
        // this rejects.
        file = await folder.getFile(key, { create: false });
      }
      writelock.add(key);
      try {
        await file.remove();
        console.log(`File ${key} removed.`);
      } finally {
        writelock.delete(key);
      }
    },
  };
}

async function init(): Promise<PhoneFolder> {
  await phoneReady();
  const files = phone()?.files;
  if (!files) throw new Error('Could not write on device storage');
  const fileSystem = await files.requestFileSystem(0).catch((error) => {
    const message = `Could not init file system: ${codeOf(error)}`;
    console.error(message);
    throw new Error(message);
  });
  console.log(`File system started: ${fileSystem.name} ${fileSystem.root.name}`);
  return getDir(files);
}

async function getDir(files: PhoneFiles): Promise<PhoneFolder> {
  // The device's own error goes on unchanged; the new one stands in only for a rejection with null
  // or undefined.
  const folder = await files.resolve(files.dataDirectory).catch((error) => {
    throw error ?? new Error(`Could not resolve filesystem:${files.dataDirectory}`);
  });
  if (!folder.nativeURL) throw new Error('The data folder has no location.');
  return folder;
}

function failWriting(error: unknown): never {
  // An error that is a plain object is written out as JSON, so `{ code: 9 }` reads as {"code":9}
  // in the message.
  const reason = error instanceof Error ? error.message : JSON.stringify(error);
  console.error(`Write failed: ${reason}`);
  throw new Error(`Fail to write:${reason}`);
}

const codeOf = (error: unknown): unknown => (error as { code?: unknown } | undefined)?.code;
