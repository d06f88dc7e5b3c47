import { xsalsa20poly1305 } from '@noble/ciphers/salsa.js';
import { bytesToHex, hexToBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';

/** A secret text, as the key store keeps it. Both members are base64 text. */
export type SealedText = { readonly encStr: string; readonly nonce: string };
/** A private key, likewise. */
export type SealedKey = { readonly key: string; readonly nonce: string };

/** Seals bytes under a 32-byte key, each time with a fresh nonce. */
export function seal(secret: Uint8Array, key: Uint8Array): { readonly box: string; readonly nonce: string } {
  const nonce = randomBytes(24);
  return {
    box: base64.encode(xsalsa20poly1305(key, nonce).encrypt(secret)),
    nonce: base64.encode(nonce),
  };
}

/** Fails for any other key, and when a single bit was altered. */
export const open = (box: string, nonce: string, key: Uint8Array): Uint8Array =>
  xsalsa20poly1305(key, base64.decode(nonce)).decrypt(base64.decode(box));

export function encryptString(text: string, passwordKey: Uint8Array): SealedText {
  const { box, nonce } = seal(utf8ToBytes(text), passwordKey);
  return { encStr: box, nonce };
}

/** The empty text says that the key is wrong. */
export function decryptString({ encStr, nonce }: SealedText, passwordKey: Uint8Array): string {
  try {
    return new TextDecoder().decode(open(encStr, nonce, passwordKey));
  } catch {
    return '';
  }
}

/** Takes a private key as 64 hexadecimal digits. */
export function encryptKey(privateKey: string, passwordKey: Uint8Array): SealedKey {
  const { box, nonce } = seal(hexToBytes(privateKey), passwordKey);
  return { key: box, nonce };
}

export const decryptKey = ({ key, nonce }: SealedKey, passwordKey: Uint8Array): string =>
  bytesToHex(open(key, nonce, passwordKey));
