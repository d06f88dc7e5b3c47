import { namedError } from '~/lib/namedError';
import type { JsonStorage } from '~/native/storage';
import { KeyStore } from './keyStore';

/** Where the key store is kept, apart from the rest of the state. */
export const STORAGE_KEY = 'vault';
/** Where the one lies that the last start has read. */
const BESIDE = 'vault.before';

/** Nothing is stored, which is how a new device looks. Every other failure to load leaves the stored text alone. */
export const NoKeyStoreError = namedError('NoKeyStoreError');
/** Another window has stored a key store since this one has read or written its own. */
export const OtherKeyStoreError = namedError('OtherKeyStoreError');

/**
 * Keeps the key store on the device, in two places: a device may say "written" and have an empty file after its battery
 * has died. A change leaves the second place alone, and the next start that reads the change brings it up to date.
 */
export function storedKeyStore(storage: JsonStorage) {
  /** What this run has read or written last. */
  let own: string | undefined;

  /** Fails when the device does. A text that is no key store comes with its damage. */
  async function find(key: string) {
    const text = await storage.getText(key);
    if (text === undefined) return undefined;
    try {
      return { text, keyStore: KeyStore.deserialize(JSON.parse(text)) };
    } catch (damage) {
      return { text, damage };
    }
  }

  return {
    async read(): Promise<KeyStore> {
      const stored = await find(STORAGE_KEY);
      const found = stored?.keyStore ? stored : await find(BESIDE);
      if (found?.keyStore) {
        own = found.text;
        // The user need not wait for it.
        if (found === stored) storage.setText(BESIDE, found.text).catch(console.warn);
        return found.keyStore;
      }
      throw stored ? stored.damage : new NoKeyStoreError('No key store is stored.');
    },

    async write(keyStore: KeyStore): Promise<void> {
      const stored = await find(STORAGE_KEY);
      if (stored?.keyStore && stored.text !== own)
        throw new OtherKeyStoreError('Another window has stored a wallet.');
      // What nobody could read may be somebody's only copy.
      if (!stored?.keyStore) await storage.keepItem(STORAGE_KEY);
      // No start has read the wallet that was made in this run.
      else if (!(await find(BESIDE))) await storage.setText(BESIDE, stored.text);
      const text = JSON.stringify(keyStore.serialize());
      await storage.setText(STORAGE_KEY, text);
      if ((await storage.getText(STORAGE_KEY)) !== text)
        throw new Error('The device did not keep the wallet.');
      own = text;
    },

    /** Removes every copy. The one that counts goes last. */
    async clear(): Promise<void> {
      await storage.eraseItem(BESIDE);
      await storage.eraseItem(STORAGE_KEY);
    },
  };
}
