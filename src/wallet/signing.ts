import { secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import type { Hex } from 'viem';
import { fromRlp, toRlp, trim } from 'viem/utils';
import { add0x, packHex, stripHexPrefix } from '~/lib/hex';
import { type EthereumSignature, ecSign, keccak256 } from '~/lib/signature';
import type { TxParams } from '~/lib/txParams';
import { promptPassword } from '~/native/passwordPrompt';
import { addressOf, type KeyStore } from './keyStore';
import { deriveKeyFromPassword } from './passwordKey';
import { serializeUnsigned } from './unsignedTransaction';

/**
 * Signs an Ethereum transaction of the oldest kind, which names no chain. Takes and gives hexadecimal digits; those of
 * the result have no "0x".
 */
export function signTx(
  keyStore: KeyStore,
  passwordKey: Uint8Array,
  unsigned: string,
  signingAddress: string,
  hdPathString?: string,
): string {
  const privateKey = hexToBytes(keyStore.exportPrivateKey(signingAddress, passwordKey, hdPathString));
  const fields = fromRlp(add0x(unsigned) as Hex, 'hex');
  if (!Array.isArray(fields) || fields.length !== 6)
    throw new Error('Only a transaction of six fields can be signed.');
  const { v, r, s } = ecSign(keccak256(toRlp(fields, 'bytes')), privateKey);
  // Numbers are written without leading zeros here: a node refuses others.
  const signature = [v.toString(16), bytesToHex(r), bytesToHex(s)].map((digits) => trim(`0x${digits}`));
  return stripHexPrefix(toRlp([...fields, ...signature]));
}

/** Signs the Keccak-256 hash of the message. */
export const signMsg = (
  keyStore: KeyStore,
  passwordKey: Uint8Array,
  message: Uint8Array | string,
  signingAddress: string,
  hdPathString?: string,
): EthereumSignature =>
  signMsgHash(keyStore, passwordKey, bytesToHex(keccak256(message)), signingAddress, hdPathString);

export function signMsgHash(
  keyStore: KeyStore,
  passwordKey: Uint8Array,
  hash: string,
  signingAddress: string,
  hdPathString?: string,
): EthereumSignature {
  const privateKey = keyStore.exportPrivateKey(signingAddress, passwordKey, hdPathString);
  return ecSign(hexToBytes(stripHexPrefix(hash)), hexToBytes(privateKey));
}

/** The 20 bytes of the address whose key made a signature of `signMsg`. */
export function recoverAddress(
  message: Uint8Array | string,
  v: number,
  r: Uint8Array,
  s: Uint8Array,
): Uint8Array {
  const signature = concatBytes(Uint8Array.of(v - 27), r, s);
  const publicKey = secp256k1.recoverPublicKey(signature, keccak256(message), { prehash: false });
  return addressOf(secp256k1.Point.fromBytes(publicKey).toBytes(false));
}

/** "0x", `r`, `s` and `v`, always 130 digits. */
export const concatSig = ({ v, r, s }: EthereumSignature): string =>
  `0x${packHex(bytesToHex(r), 256)}${packHex(bytesToHex(s), 256)}${v.toString(16)}`;

/** Gives the password that opens the key store, and the salt when it is not the key store's own. */
export type PasswordProvider = () => Promise<{ readonly password: string; readonly salt?: string }>;

/** Signs a prepared transaction, and asks for the password by itself. The result begins with "0x". */
export async function signTransaction(
  keyStore: KeyStore,
  transaction: TxParams,
  passwordProvider: PasswordProvider = promptPassword,
): Promise<string> {
  const unsigned = serializeUnsigned(transaction);
  const { password, salt } = await passwordProvider();
  const passwordKey = await (salt
    ? deriveKeyFromPassword(password, salt)
    : keyStore.keyFromPassword(password));
  return `0x${signTx(keyStore, passwordKey, unsigned, transaction.from)}`;
}
