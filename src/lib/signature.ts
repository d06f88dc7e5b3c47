import { secp256k1 } from '@noble/curves/secp256k1.js';
import { keccak_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { toRlp } from 'viem/utils';
import { packHex } from './hex';

export type EthereumSignature = { readonly v: number; readonly r: Uint8Array; readonly s: Uint8Array };

export const keccak256 = (data: Uint8Array | string): Uint8Array =>
  keccak_256(typeof data === 'string' ? utf8ToBytes(data) : data);

/** The hash that a wallet signs for a text, so that no signed text can be passed off as a transaction. */
export function hashPersonalMessage(message: Uint8Array | string): Uint8Array {
  const bytes = typeof message === 'string' ? utf8ToBytes(message) : message;
  return keccak256(concatBytes(utf8ToBytes(`\x19Ethereum Signed Message:\n${bytes.length}`), bytes));
}

/** Signs a 32-byte hash; `v` is 27 or 28. */
export function ecSign(hash: Uint8Array, privateKey: Uint8Array): EthereumSignature {
  // The hash is signed as it is: by default the curve library would hash it once more.
  const signature = secp256k1.sign(hash, privateKey, { prehash: false, format: 'recovered' });
  return { v: 27 + signature[0]!, r: signature.slice(1, 33), s: signature.slice(33) };
}

/** r, s and one last byte `v` - 27 (00 or 01), as the services that check our signatures read them. */
export function toRpcSig(v: number, r: Uint8Array, s: Uint8Array): string {
  if (v !== 27 && v !== 28) throw new Error(`Invalid signature v value: ${v}`);
  return `0x${packHex(bytesToHex(r), 256)}${packHex(bytesToHex(s), 256)}${packHex((v - 27).toString(16), 8)}`;
}

/**
 * Checks a text signed with a secp256k1 key.
 *
 * @param signature r and s, 128 hexadecimal digits without a prefix
 * @param publicKey hexadecimal digits, compressed or not
 */
export function verifySignedMessage(message: string, signature: string, publicKey: string): boolean {
  const hash = keccak256(toRlp(utf8ToBytes(message), 'bytes'));
  // A key that is no point of the curve fails here; `verify` would call the signature wrong.
  const key = secp256k1.Point.fromHex(publicKey).toBytes();
  // `lowS: false`: a peer's signing library may leave `s` in the upper half.
  return secp256k1.verify(hexToBytes(signature), hash, key, {
    prehash: false,
    lowS: false,
  });
}
