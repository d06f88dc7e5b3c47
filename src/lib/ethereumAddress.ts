import { keccak_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { stripHexPrefix } from './hex';

export const ETH_ADDRESS_LENGTH = 40;
/** Characters of a "0x"-prefixed 32-byte word. */
export const ETH_ADDRESS_LENGTH_256B = 66;
export const ETH_ZERO_ADDRESS = `0x${'0'.repeat(40)}`;
export const ETH_ZERO_ADDRESS_256B = `0x${'0'.repeat(64)}`;

/**
 * Whether the text is an Ethereum address, with or without "0x". Digits in one case pass as they are, digits in
 * mixed case must carry a valid checksum.
 */
export function isAddress(text: unknown): text is string {
  if (typeof text !== 'string' || !/^(0x)?[0-9a-fA-F]{40}$/.test(text)) return false;
  const digits = stripHexPrefix(text);
  return (
    digits === digits.toLowerCase() || digits === digits.toUpperCase() || digits === withChecksum(digits)
  );
}

/**
 * The mixed-case form whose capitals are a checksum. The words that stand for coins in place of an address
 * ("bitcoin", "ether") and the addresses of other chains pass through unchanged.
 */
export const toChecksumAddress = (text: string): string =>
  /^(0x)?[0-9a-fA-F]{40}$/.test(text) ? `0x${withChecksum(stripHexPrefix(text))}` : text;

/** Neither letter case nor a leading "0x" makes a difference. */
export const isSameAddress = (first: string, second: string): boolean =>
  stripHexPrefix(first.toLowerCase()) === stripHexPrefix(second.toLowerCase());

export function isZeroAddress(address: string): boolean {
  if (!isAddress(address)) throw new Error(`invalid address: ${address}`);
  return address === ETH_ZERO_ADDRESS;
}

/** The address in the last 20 bytes of a 32-byte word, as event topics and contract answers hold it. */
export const unpackAddress = (word?: string | null): string | null =>
  word?.length === ETH_ADDRESS_LENGTH_256B ? `0x${word.slice(-ETH_ADDRESS_LENGTH)}` : null;

function withChecksum(digits: string): string {
  const lower = digits.toLowerCase();
  const hash = bytesToHex(keccak_256(utf8ToBytes(lower)));
  return lower.replace(/[a-f]/g, (letter, place: number) =>
    Number.parseInt(hash[place]!, 16) >= 8 ? letter.toUpperCase() : letter,
  );
}
