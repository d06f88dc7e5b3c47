import { namedError, nameOf } from '~/lib/namedError';
import { reload } from '~/native/application';
import { type JsonStorage, storage } from '~/native/storage';
import { translate } from '~/translations';
import { deriveFirstAddress, KeyStore } from './keyStore';
import { backupTipsFor, findDictionaries, type SeedLanguage, toSeedLanguage } from './mnemonic';
import { deriveKeyFromPassword, generateSalt } from './passwordKey';
import { storedKeyStore } from './storedKeyStore';

export { findWords, isMnemonicValid, prepare, toMnemonic } from './mnemonic';

const WALLET_PATH = "m/44'/60'/0";
const IDENTITY_PATH = "m/0'/0'/0'";

/** "No Password" or "Invalid Password". */
export const InvalidPasswordError = namedError('InvalidPasswordError');

export type Vault = ReturnType<typeof factory>;

type Device = { readonly storage: JsonStorage; readonly startOver?: () => void };

/**
 * Owns the application's one key store: all that needs the mnemonic or a key goes through here.
 *
 * A key store is held only once it is stored, and what is stored gives way only to another complete one.
 */
export function factory({ storage, startOver = reload }: Device) {
  const stored = storedKeyStore(storage);
  let held: KeyStore | undefined;
  let loading: Promise<KeyStore> | undefined;
  let last: Promise<unknown> = Promise.resolve();

  function getKeystore(): KeyStore {
    if (!held) throw new Error('No key store is loaded.');
    return held;
  }

  /** What reads, writes or replaces the key store: in the order of the calls, each with what the one before has left. */
  function inTurn<Result>(change: () => Promise<Result>): Promise<Result> {
    const result = last.then(change, change);
    last = result;
    return result;
  }

  /** The last call counts, however long each key store takes to make. */
  function replaceWith(coming: Promise<KeyStore>): Promise<KeyStore> {
    // A failure is told when its turn comes.
    coming.catch(() => {});
    return inTurn(async () => {
      const next = await coming;
      await write(next);
      held = next;
      return next;
    });
  }

  async function read(): Promise<KeyStore> {
    held = await stored.read().catch((cause) => {
      if (nameOf(cause) === 'NoKeyStoreError') throw cause;
      throw new Error(String(cause), { cause });
    });
    return held;
  }

  /** A window that would write over the wallet of another starts over, with that one. */
  async function write(keyStore: KeyStore): Promise<void> {
    try {
      await stored.write(keyStore);
    } catch (error) {
      if (nameOf(error) === 'OtherKeyStoreError') startOver();
      throw error;
    }
  }

  async function password2key(password: string): Promise<Uint8Array> {
    requirePassword(password);
    return getKeystore().keyFromPassword(password);
  }

  async function getMnemonicBackup(password: string): Promise<string> {
    const keyStore = getKeystore();
    const passwordKey = await password2key(password);
    if (!keyStore.isDerivedKeyCorrect(passwordKey)) throw new InvalidPasswordError('Invalid Password');
    return keyStore.getSeed(passwordKey);
  }

  /** The same mnemonic under another password. The first address comes along, so that signing works. */
  async function reseal(oldPassword: string, newPassword: string): Promise<KeyStore> {
    requirePassword(newPassword);
    const mnemonic = await getMnemonicBackup(oldPassword);
    const salt = generateSalt();
    const passwordKey = await deriveKeyFromPassword(newPassword, salt);
    const next = await KeyStore.init(mnemonic, passwordKey, WALLET_PATH, salt);
    next.generateNewAddress(passwordKey);
    return next;
  }

  return {
    isInitialized: () => held !== undefined,
    getKeystore,
    getSerialized: () => getKeystore().serialize(),

    /** Fails with a `NoKeyStoreError` when there is nothing to load. */
    load(): Promise<KeyStore> {
      // Who asks meanwhile gets the same key store: an address added to a second one would be lost.
      loading ??= inTurn(read).finally(() => {
        loading = undefined;
      });
      return loading;
    },

    /** Makes a key store of the mnemonic, or of a new one in `seedLanguage`. */
    async create(
      password: string,
      mnemonic?: string,
      seedLanguage: SeedLanguage = 'ENGLISH',
    ): Promise<KeyStore> {
      requirePassword(password);
      const seedPhrase = mnemonic || undefined;
      return replaceWith(
        KeyStore.createVault({ password, seedPhrase, seedLanguage, hdPathString: WALLET_PATH }),
      );
    },

    async changePassword(oldPassword: string, newPassword: string): Promise<void> {
      await replaceWith(reseal(oldPassword, newPassword));
    },

    /** Writes what has changed in the held key store. `written` tells how it went. */
    save(): KeyStore {
      const keyStore = getKeystore();
      inTurn(() => write(getKeystore())).catch(console.error);
      return keyStore;
    },

    /** Settles with the last write. */
    get written(): Promise<unknown> {
      return last;
    },

    restore: async (text: string): Promise<KeyStore> =>
      replaceWith(Promise.resolve(KeyStore.deserialize(text))),

    /** Forgets the key store and removes it with all copies. It is forgotten even when it cannot be removed. */
    clear: (): Promise<void> =>
      inTurn(async () => {
        await stored.clear().catch(console.error);
        held = undefined;
      }),

    password2key,
    isPasswordValid: async (password: string): Promise<boolean> => {
      const keyStore = getKeystore();
      return keyStore.isDerivedKeyCorrect(await password2key(password));
    },
    getMnemonicBackup,

    /** The wallet's internal identity: an address that no payment uses, the same whatever the password is. */
    generateIdentity: (_password: string, mnemonic: string): Promise<string> =>
      deriveFirstAddress(mnemonic, IDENTITY_PATH),

    backupTipsFor,
    findDictionaries,
    toSeedLanguage,
  };
}

export const vault = factory({ storage });

/** Checks a password field. Fails with the field's message, as forms expect it. */
export async function passwordValidator({ password }: { readonly password: string }): Promise<void> {
  if (!password) return Promise.reject({ password: translate('validators.required_field') });
  const isValid = await vault.isPasswordValid(password).catch((error) => {
    console.error(error);
    return Promise.reject({ password: translate('error_pages.something_went_wrong') });
  });
  if (!isValid) return Promise.reject({ password: translate('wrong_password_dialog.title') });
}

/** What was sealed with an empty password could never be opened again: no operation takes one. */
function requirePassword(password: string): void {
  if (!password) throw new InvalidPasswordError('No Password');
}
