/*
 * Checks that key paths lead from a fixed mnemonic to known addresses, and that an extended key is
 * refused under another coin's version bytes.
 */
import { expect, test } from 'vitest';
import { bitcoin, litecoin } from './coin';
import { BIP49Public, getBasepath, getMasterKey } from './keys';

const MNEMONIC =
  'abandon abandon abandon abandon abandon abandon abandon abandon abandon abandon abandon about';

// The first two are the vectors that the standards publish.
test.each([
  ["m/49'/1'/0'/0/0", 'testnet', 'base58', bitcoin, '2Mww8dCYPUpKHofjgcXcBCEGmniw9CoaiD2'],
  ["m/84'/0'/0'/0/0", 'mainnet', 'bech32', bitcoin, 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu'],
  ["m/49'/0'/0'/0/0", 'mainnet', 'base58', bitcoin, '37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf'],
  ["m/44'/2'/0'/0/0", 'mainnet', 'base58', litecoin, 'LUWPbpM43E2p7ZSh8cyTBEkvpHmr3cB8Ez'],
  ["m/44'/1'/0'/0/0", 'testnet', 'base58', litecoin, 'mkpZhYtJu2r87Js3pDiWJDmPte2NRZ8bJV'],
] as const)('%s on the %s, in %s', (path, network, kind, coin, address) => {
  // One account node serves both kinds, because its path already holds the purpose of the kind
  // under test and the other is never asked for.
  const node = getMasterKey(coin, MNEMONIC, network).derive(getBasepath(coin, 0, network, kind));
  const keys = new BIP49Public(coin, 0, network, { base58: node, bech32: node });
  expect(keys.deriveAddress('receive', 0, kind)).toBe(address);
  // The lookup knows only what has been derived, so it must follow `deriveAddress`.
  expect(keys.findIndexMatch(address)?.path).toBe(path);
});

test('an extended key of another network is refused', () => {
  const { publicExtendedKey } = getMasterKey(litecoin, MNEMONIC, 'mainnet');
  // Bitcoin expects the version 0x0488b21e, but this key carries 0x019da462, so parsing throws.
  expect(() => BIP49Public.getFromMasterpub(bitcoin, publicExtendedKey, 0, 'mainnet')).toThrow();
  expect(BIP49Public.getFromMasterpub(litecoin, publicExtendedKey, 0, 'mainnet')).toBeDefined();
});
