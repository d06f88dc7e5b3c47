import { cbc } from '@noble/ciphers/aes.js';
import { md5, sha1 } from '@noble/hashes/legacy.js';
import { pbkdf2 } from '@noble/hashes/pbkdf2.js';
import { keccak_512 } from '@noble/hashes/sha3.js';
import { bytesToHex, concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { KeyStore } from './keyStore';
import { DEFAULT_SALT, deriveKeyFromPassword } from './passwordKey';

const DEFAULT_PATH = "m/0'/0'/0'";

type FirstVersion = {
  readonly version?: number;
  readonly salt: string;
  readonly keyHash: string;
  readonly encSeed: { readonly encStr: string };
  /** How many addresses there were. */
  readonly hdIndex?: number;
};

/** Gives the serialized key store that takes the place of one of the first version. It is not stored. */
export async function upgradeOldSerialized(text: string, password: string): Promise<string> {
  const old = JSON.parse(text) as FirstVersion;
  if (old.version !== undefined && old.version !== 1) throw new Error('Keystore is not of correct version.');
  const oldKey = bytesToHex(pbkdf2(sha1, password, old.salt, { c: 150, dkLen: 64 }));
  if (bytesToHex(keccak_512(utf8ToBytes(oldKey))) !== old.keyHash) throw new Error('Invalid Password');
  const mnemonic = decryptSeed(old.encSeed.encStr, oldKey);

  const passwordKey = await deriveKeyFromPassword(password, DEFAULT_SALT);
  const keyStore = await KeyStore.init(mnemonic, passwordKey, DEFAULT_PATH, DEFAULT_SALT);
  keyStore.generateNewAddress(passwordKey, old.hdIndex);
  return keyStore.serialize();
}

/** The text is "Salted__", 8 bytes of salt and what AES-256 made of the seed, with key and vector from a passphrase. */
function decryptSeed(encStr: string, passphrase: string): string {
  const bytes = base64.decode(encStr);
  const salted = concatBytes(utf8ToBytes(passphrase), bytes.slice(8, 16));
  let block = md5(salted);
  let derived = block;
  while (derived.length < 48) {
    block = md5(concatBytes(block, salted));
    derived = concatBytes(derived, block);
  }
  const seed = cbc(derived.slice(0, 32), derived.slice(32)).decrypt(bytes.slice(16));
  return String.fromCharCode(...seed);
}
