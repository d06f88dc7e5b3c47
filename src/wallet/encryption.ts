/*
 * Encrypts texts with a secret that two key pairs share, so that opening one also shows which key
 * sealed it. Each exported function first obtains the own private key from the key store, then
 * combines it with the other side's public key. A message for several recipients is sealed once
 * under a random key, and that key is sealed for each recipient. Wrong use of the own key throws,
 * while a box that does not open gives false.
 */
import { hsalsa } from '@noble/ciphers/salsa.js';
import { x25519 } from '@noble/curves/ed25519.js';
import { hexToBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import type { KeyStore } from './keyStore';
import { open, seal } from './sealing';

/**
 * Texts for the holders of other key stores. Public keys are hexadecimal digits, made by `generateNewEncryptionKeys`;
 * whoever encrypts names the own key first, whoever decrypts the sender's.
 */

const ASYMMETRIC = 'curve25519-xsalsa20-poly1305';
const SYMMETRIC = 'xsalsa20-poly1305';

type Box = { readonly nonce: string; readonly ciphertext: string };
export type EncryptedMessage = { readonly alg: typeof ASYMMETRIC } & Box;
/**
 * For two recipients there is one `symEncMessage` and two boxes in `encryptedSymKey`. The boxes do
 * not say whom they are for, so a recipient has to try them.
 */
export type MultiEncryptedMessage = {
  readonly version: 1;
  readonly asymAlg: typeof ASYMMETRIC;
  readonly symAlg: typeof SYMMETRIC;
  readonly symNonce: string;
  readonly symEncMessage: string;
  /** The key of the message, for each recipient. */
  readonly encryptedSymKey: readonly Box[];
};

export const asymEncryptString = (
  keyStore: KeyStore,
  passwordKey: Uint8Array,
  message: string,
  ownPublicKey: string,
  recipient: string,
  hdPathString?: string,
): EncryptedMessage => {
  const privateKey = ownPrivateKey('_asymEncryptRaw', keyStore, passwordKey, ownPublicKey, hdPathString);
  return { alg: ASYMMETRIC, ...encryptFor(recipient, privateKey, utf8ToBytes(message)) };
};

/** False when the message is not from this sender to this key, or was altered. */
export function asymDecryptString(
  keyStore: KeyStore,
  passwordKey: Uint8Array,
  message: Box,
  sender: string,
  ownPublicKey: string,
  hdPathString?: string,
): string | false {
  // This stands outside the handling of failed boxes: a key that the store does not hold throws
  // and does not count as a message that cannot be opened.
  const privateKey = ownPrivateKey('_asymDecryptRaw', keyStore, passwordKey, ownPublicKey, hdPathString);
  return toText(decryptFrom(sender, privateKey, message));
}

export function multiEncryptString(
  keyStore: KeyStore,
  passwordKey: Uint8Array,
  message: string,
  ownPublicKey: string,
  recipients: readonly string[],
  hdPathString?: string,
): MultiEncryptedMessage {
  keyStore.checkKey(passwordKey);
  if (recipients.length === 0) throw new Error('Found no pubkeys to encrypt to.');
  const privateKey = ownPrivateKey('_asymEncryptRaw', keyStore, passwordKey, ownPublicKey, hdPathString);
  // Made anew for each message, since every recipient learns it. XSalsa20-Poly1305 takes a key of
  // 32 bytes.
  const messageKey = randomBytes(32);
  const { box, nonce } = seal(utf8ToBytes(message), messageKey);
  return {
    version: 1,
    asymAlg: ASYMMETRIC,
    symAlg: SYMMETRIC,
    symNonce: nonce,
    symEncMessage: box,
    encryptedSymKey: recipients.map((recipient) => encryptFor(recipient, privateKey, messageKey)),
  };
}

/** Opens the message for any of its recipients; false for everybody else. */
export function multiDecryptString(
  keyStore: KeyStore,
  passwordKey: Uint8Array,
  { encryptedSymKey, symEncMessage, symNonce }: MultiEncryptedMessage,
  sender: string,
  ownPublicKey: string,
  hdPathString?: string,
): string | false {
  const privateKey = ownPrivateKey('_asymDecryptRaw', keyStore, passwordKey, ownPublicKey, hdPathString);
  for (const sealedKey of encryptedSymKey) {
    // A box for somebody else fails its authentication and gives false, and the search goes on.
    const messageKey = decryptFrom(sender, privateKey, sealedKey);
    // The first key that opens decides. If the text itself does not open with it, the answer is
    // false and the remaining boxes are not tried.
    if (messageKey) return toText(openOrFalse(symEncMessage, symNonce, messageKey));
  }
  return false;
}

/**
 * The order of the checks decides which complaint a caller sees: password key, then purpose, then
 * whether the public key belongs to the path. `operation` only goes into the messages.
 */
function ownPrivateKey(
  operation: '_asymEncryptRaw' | '_asymDecryptRaw',
  keyStore: KeyStore,
  passwordKey: Uint8Array,
  publicKey: string,
  hdPathString?: string,
): Uint8Array {
  keyStore.checkKey(passwordKey);
  if (keyStore.getPurpose(hdPathString) !== 'asymEncrypt')
    throw new Error(`encryption.${operation}: Function not defined when purpose is not "asymEncrypt"`);
  if (!keyStore.getPubKeys(hdPathString).includes(publicKey))
    throw new Error(`encryption.${operation}: public key not found in KeyStore`);
  return hexToBytes(keyStore.exportPrivateKey(publicKey, passwordKey, hdPathString));
}

/**
 * The shared key is the same for every message between two parties, so the nonce from `seal` must
 * travel with the box.
 */
function encryptFor(recipient: string, privateKey: Uint8Array, secret: Uint8Array): Box {
  const { box, nonce } = seal(secret, sharedKey(privateKey, recipient));
  return { nonce, ciphertext: box };
}

const decryptFrom = (
  sender: string,
  privateKey: Uint8Array,
  { ciphertext, nonce }: Box,
): Uint8Array | false => openOrFalse(ciphertext, nonce, sharedKey(privateKey, sender));

/**
 * Damaged input and a wrong key look alike to the caller. The key is computed before this call, so
 * a malformed public key still throws.
 */
function openOrFalse(box: string, nonce: string, key: Uint8Array): Uint8Array | false {
  try {
    return open(box, nonce, key);
  } catch {
    return false;
  }
}

/**
 * An empty array is truthy, so an empty text comes out as '' and not as false. Callers must
 * compare with false, as '' is falsy too.
 */
const toText = (bytes: Uint8Array | false): string | false => bytes && new TextDecoder().decode(bytes);

const SIGMA = toWords(utf8ToBytes('expand 32-byte k'));

/** Both sides reach the same key, each from its own private key and the other's public one. */
function sharedKey(privateKey: Uint8Array, publicKey: string): Uint8Array {
  // Eight words of four bytes give the 32 bytes of the key.
  const key = new Uint32Array(8);
  const point = x25519.getSharedSecret(privateKey, hexToBytes(publicKey));
  // NaCl's box derives its key in the same way, by HSalsa20 over the shared point with 16 zero
  // bytes as input. Another derivation would no longer open messages from code that follows it.
  hsalsa(SIGMA, toWords(point), new Uint32Array(4), key);
  return new Uint8Array(key.buffer);
}

function toWords(bytes: Uint8Array): Uint32Array {
  // The copy has a buffer of exactly its own bytes, whereas the given array may be a view into a
  // larger one. The length must be a multiple of four: 16 bytes become 4 words.
  return new Uint32Array(Uint8Array.from(bytes).buffer);
}
