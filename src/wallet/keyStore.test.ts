/*
 * Opens a key store that was serialized elsewhere, extends it, and checks that wrong keys, altered
 * data, bad mnemonics and unusable texts are refused. The fixed text, its password and the
 * expected addresses belong together: a change to key derivation, sealing or the serialized form
 * that broke stored wallets would show here.
 */
import { expect, test } from 'vitest';
import { KeyStore } from './keyStore';

const PASSWORD = 'correct horse';
const MNEMONIC = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
const PATH = "m/44'/60'/0";
const ADDRESSES = [
  '330e82db418980628b1a6035dcdf81a6952e9e39',
  'ae3843b633001e048059e961964c5cc9b010a554',
  '4de5c434bb05e100c791da5cb6b1bab386f60734',
];
/** Written by other code, with other libraries. */
const SERIALIZED = `{"encSeed":{"encStr":"KQ4+Eda2tuLwje/ME7QjJUW0dxdzpsiUCEFHKYBlF+Cft5D16MJqDj/PalB+jDAZ0IF7ypiP7BfkRjqckftFFQQXH7zhAoe8EueWb8nxhYWa9xuTUsCQ7yzWe7pDCqbI3ugjhtJOrTZz+KCJAWaoPl1tYKqmMdNJpseBHTBjTxNBAavdwuii/g==","nonce":"CngAlZFyLMhIJcqV7n/6UkKAR+0SyQdg"},"ksData":{"m/44'/60'/0":{"info":{"curve":"secp256k1","purpose":"sign"},"encHdPathPriv":{"encStr":"FX/C4qlZ9b/Y1595sPH/ImcO1rKYxrz0HCy9bkXgkXIFIS3BOxApwl0pXrHgBz9RKyR6vsToIVexRlDsPNSBEGUCyrqnfsjhng+sISjEga22i+uGiLwsp3r306zECpDszEndyB/448x31Wvaan4xWDWwd52dwEJ9OcsocCJNHg==","nonce":"Ym4eO2k1xmosirnIT8PdVSJTCQxukfWU"},"hdIndex":1,"encPrivKeys":{"330e82db418980628b1a6035dcdf81a6952e9e39":{"key":"IGJFWN0jbuREKIINIr96KuYBeAx7YsQUfJlbBYzz35r6+O+g3xJKMas0kiaCZYjm","nonce":"D1+SRQCk1wO5pIAwbi+qbLqQApXloRRL"}},"addresses":["330e82db418980628b1a6035dcdf81a6952e9e39"]}},"encHdRootPriv":{"encStr":"ktAwVIlIwK3Oyolk1xq8vU35MrLHZzOuOT5gzvh2WFjih48SNNqAS+3JsDfb6FwTdo2GG8LcvKgoCC/thAy+7C2ljJ65DH+qd6Eg1/V+a6PKVtwOhz3cmvEgysxJdzVhqbLYD+AWQcXdOKQ43Z3D1iEZRzF72M2bqywePrNydQ==","nonce":"aXAEE4EGm/6wWYQhWNW3eURYFrtuuQpf"},"salt":"c2FsdHNhbHRzYWx0c2FsdHNhbHRzYWx0c2FsdHNhbHQ=","version":2}`;

test('a key store from elsewhere opens, and what it adds follows', async () => {
  const keyStore = KeyStore.deserialize(SERIALIZED);
  // The texts must match to the letter, so the order of the fields counts too.
  expect(keyStore.serialize()).toBe(SERIALIZED);
  const passwordKey = await keyStore.keyFromPassword(PASSWORD);
  expect(keyStore.getSeed(passwordKey)).toBe(MNEMONIC);
  expect(keyStore.exportPrivateKey(`0x${ADDRESSES[0]}`, passwordKey)).toBe(
    '24a3bce95dd85901c79a1fc9a587c64662bd3c7aeee6c4e58bde17af7a5f63e6',
  );
  // The stored path has `hdIndex` 1, so the two new addresses come from children 1 and 2 and
  // follow the first one in the list.
  keyStore.generateNewAddress(passwordKey, 2);
  expect(keyStore.getAddresses()).toEqual(ADDRESSES);
  expect(await keyStore.hasAddress(ADDRESSES[2]!)).toBe(true);
  await expect(keyStore.hasAddress(PATH)).rejects.toThrow('Address not found!');
});

test('a wrong password key opens nothing, and an altered key is no key', async () => {
  // Changes one character in the sealed private key of the first address. The seed stays intact,
  // so the right password key still passes `checkKey`, and the last line fails only when that
  // private key is opened.
  const keyStore = KeyStore.deserialize(SERIALIZED.replace('IGJFWN0j', 'IGJFWN0k'));
  const wrong = await keyStore.keyFromPassword('correct horse ');
  expect(() => keyStore.getSeed(wrong)).toThrow('Incorrect derived key!');
  expect(() => keyStore.generateNewAddress(wrong)).toThrow('Incorrect derived key!');
  expect(() => keyStore.exportPrivateKey(ADDRESSES[0]!, wrong)).toThrow('Incorrect derived key!');
  // The key is checked before any child is derived, so the refused call has not moved the index.
  // Otherwise the next address would skip one.
  expect(keyStore.serialize()).toContain('"hdIndex":1');
  const passwordKey = await keyStore.keyFromPassword(PASSWORD);
  expect(() => keyStore.exportPrivateKey(ADDRESSES[0]!, passwordKey)).toThrow();
});

// The words must be exact: a doubled space is not tidied up, and a last word from the list still
// fails when the checksum does not fit.
test.each([
  ['eleven words', MNEMONIC.replace(/ \w+$/, '')],
  ['a space too many', MNEMONIC.replace(' ', '  ')],
  ['a wrong last word', MNEMONIC.replace(/\w+$/, 'year')],
])('a mnemonic with %s is refused', (_, seedPhrase) =>
  expect(KeyStore.createVault({ password: PASSWORD, seedPhrase })).rejects.toThrow(
    'KeyStore: Invalid mnemonic',
  ),
);

// Mnemonics are padded at the front to 120 characters before they are sealed, and trimmed when
// read. NFKD splits each accented letter into two characters, which makes this one longer than
// that; it must be sealed whole, not cut to the length.
test('a long mnemonic keeps its first letters', async () => {
  const seedPhrase =
    'bénéfice cérébral désobéir éléphant énumérer épidémie frénésie géomètre pénétrer réitérer scélérat éléphant'.normalize(
      'NFKD',
    );
  expect(seedPhrase.length).toBeGreaterThan(120);
  const keyStore = await KeyStore.createVault({ password: PASSWORD, seedPhrase });
  expect(keyStore.getSeed(await keyStore.keyFromPassword(PASSWORD))).toBe(seedPhrase);
});

// The version is looked at first, so a text without one is called old, however complete the rest
// is.
test.each([
  [SERIALIZED.replace(',"version":2', ''), 'Old version of serialized keystore.'],
  [SERIALIZED.replace('"encSeed"', '"seed"'), 'The serialized keystore is incomplete.'],
])('a serialized text that cannot be used is refused', (text, message) =>
  expect(() => KeyStore.deserialize(text)).toThrow(message),
);
