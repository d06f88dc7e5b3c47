/*
 * Keeps texts in the phone's secure store, with every operation waiting for one shared promise of
 * it, so that calls made at the same time open it only once.
 */
import { phone, phoneReady, type SecureStore } from './bridge';

const NAMESPACE = 'Zorva';
/** The entry that holds the wallet's password, when the user wants it remembered. */
export const PASSWORD = 'password';

/** Opened once, when it is first needed. */
let opening: Promise<SecureStore> | undefined;

function opened(): Promise<SecureStore> {
  // A failure is kept too: later calls get the same error without another attempt.
  opening ??= openStore().catch(() => {
    throw new Error('Secure Storage is not available');
  });
  return opening;
}

async function openStore(): Promise<SecureStore> {
  if (phone()) await phoneReady();
  // The `!` checks nothing: without a phone or its secure storage this throws a TypeError, which
  // `opened` replaces with its own error.
  return phone()!.secureStorage!.open(NAMESPACE);
}

export const isAvailable = (): Promise<boolean> =>
  opened().then(
    () => true,
    () => false,
  );

export const get = async (key: string, defaultValue?: string): Promise<string> =>
  (await opened()).get(key, defaultValue);
export const set = async (key: string, text: string): Promise<unknown> => (await opened()).set(key, text);
export const remove = async (key: string): Promise<unknown> => (await opened()).remove(key);
export const keys = async (): Promise<readonly string[]> => (await opened()).keys();
export const clear = async (): Promise<unknown> => (await opened()).clear();
