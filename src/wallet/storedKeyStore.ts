import { namedError } from '~/lib/namedError';
import type { JsonStorage } from '~/native/storage';
import { KeyStore } from './keyStore';

/** Where the key store is kept, apart from the rest of the state. */
export const STORAGE_KEY = 'vault';

/** Nothing is stored, which is how a new device looks. Every other failure to load leaves the stored text alone. */
export const NoKeyStoreError = namedError('NoKeyStoreError');
/** Another window has stored a key store since this one has read or written its own. */
export const OtherKeyStoreError = namedError('OtherKeyStoreError');

/** The key store on the device, which may be shared with other windows. */
export function storedKeyStore(storage: JsonStorage) {
  /** What this run has read or written last. */
  let own: string | undefined;

  return {
    async read(): Promise<KeyStore> {
      const text = await storage.getText(STORAGE_KEY);
      if (text === undefined) throw new NoKeyStoreError('No key store is stored.');
      const keyStore = parse(text);
      own = text;
      return keyStore;
    },

    async write(keyStore: KeyStore): Promise<void> {
      const stored = await storage.getText(STORAGE_KEY);
      if (stored !== undefined && stored !== own) {
        if (isKeyStore(stored)) throw new OtherKeyStoreError('Another window has stored a wallet.');
        // What nobody could read may be somebody's only copy.
        await storage.keepItem(STORAGE_KEY);
      }
      const text = JSON.stringify(keyStore.serialize());
      await storage.setText(STORAGE_KEY, text);
      if ((await storage.getText(STORAGE_KEY)) !== text)
        throw new Error('The device did not keep the wallet.');
      own = text;
    },

    clear: (): Promise<void> => storage.eraseItem(STORAGE_KEY),
  };
}

/** An empty text is a damaged one. */
const parse = (text: string): KeyStore => KeyStore.deserialize(JSON.parse(text));

function isKeyStore(text: string): boolean {
  try {
    parse(text);
    return true;
  } catch {
    return false;
  }
}
