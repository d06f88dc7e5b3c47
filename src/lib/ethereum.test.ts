/*
 * Exercises the Ethereum helpers together: big numbers from text, addresses, hexadecimal texts,
 * units and signatures. The two signature tests share one key. The first goes through ecSign,
 * while the second signs with the curve library directly, so verification is tested apart from it.
 */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { expect, test } from 'vitest';
import { generate256bitSalt, toBigNumber } from './bigNumber';
import { isAddress, isZeroAddress, toChecksumAddress, unpackAddress } from './ethereumAddress';
import { fromWei, toWei } from './ethereumUnits';
import { add0x, isHex, packHex, toHex, toHexString } from './hex';
import { ecSign, hashPersonalMessage, keccak256, toRpcSig, verifySignedMessage } from './signature';

test.each([
  ['0x1f', '31'],
  ['31', '31'],
  ['1e+21', '1000000000000000000000'],
  ['', '0'],
  [undefined, '0'],
])('%s becomes the big number %s', (text, value) => expect(toBigNumber(text).toFixed()).toBe(value));

// The message carries the result of typeof, hence "object" for null.
test.each([
  [31, 'number'],
  [null, 'object'],
  [true, 'boolean'],
])('%s is refused', (value, type) =>
  expect(() => toBigNumber(value)).toThrow(`big number should be created only with strings, ${type} found.`),
);

test('a salt fits the word that takes it', () => {
  const salts = Array.from({ length: 200 }, generate256bitSalt);
  // 77 digits stay below 10^77, and 2^256 is about 1.16 × 10^77, so such a number fits into 256
  // bits.
  expect(salts.every((salt) => /^\d{1,77}$/.test(salt))).toBe(true);
  expect(new Set(salts).size).toBe(200);
});

const CHECKSUMMED = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';

test('addresses', () => {
  expect(toChecksumAddress(CHECKSUMMED.toLowerCase())).toBe(CHECKSUMMED);
  expect(toChecksumAddress('bitcoin')).toBe('bitcoin');
  // Digits in one case need no checksum, and "0x" may be absent.
  const accepted = [CHECKSUMMED, CHECKSUMMED.toLowerCase(), CHECKSUMMED.slice(2).toUpperCase()];
  // Swapping "aA" keeps the digits in mixed case but spoils the checksum; the next one has 41
  // digits.
  const refused = [CHECKSUMMED.replace('aA', 'Aa'), `${CHECKSUMMED}0`, 'ether', undefined];
  expect(accepted.map(isAddress)).toEqual([true, true, true]);
  expect(refused.map(isAddress)).toEqual([false, false, false, false]);
  expect(() => isZeroAddress('abc')).toThrow('invalid address: abc');
  // The comparison is with the prefixed constant, so forty bare zeros are a valid address and
  // still give false.
  expect(isZeroAddress('0'.repeat(40))).toBe(false);
  expect(unpackAddress(`0x${'0'.repeat(24)}${'a'.repeat(40)}`)).toBe(`0x${'a'.repeat(40)}`);
  // 64 digits without "0x" miss the expected 66 characters, so nothing is unpacked.
  expect(unpackAddress('a'.repeat(64))).toBeNull();
});

test('hexadecimal texts and units', () => {
  // Only a lower-case "0x" counts as a prefix, and the number 7 comes back as a number.
  expect([add0x(''), add0x('0'), add0x('0x12'), add0x('0X12'), add0x(7)]).toEqual([
    '0x',
    '0x0',
    '0x12',
    '0x0X12',
    7,
  ]);
  // 256 bits make 64 digits, four bits to each.
  expect(packHex('0x1', 256)).toBe('1'.padStart(64, '0'));
  expect(toHexString(255, 4)).toBe('00ff');
  expect([isHex('0xfF'), isHex('0x'), isHex('0xg')]).toEqual([true, false, false]);
  expect([toHex('1000000000'), toHex(0)]).toEqual(['0x3b9aca00', '0x0']);
  expect(toWei('1.5')).toBe('1500000000000000000');
  expect(fromWei(toBigNumber('2000000000'), 'gwei').toFixed()).toBe('2');
});

const key = hexToBytes('4c0883a69102937d6231471b5dbb6204fe5129617082792ae468d01a3f362318');

test('a personal message is signed as other wallets sign it', () => {
  const { v, r, s } = ecSign(hashPersonalMessage('Some data'), key);
  expect(`${bytesToHex(r)}${bytesToHex(s)}`).toBe(
    'b91467e570a6466aa9e9876cbcd013baba02900b8979d43fe208a4a4f339f5fd6007e74cd82e037b800186422fc2da167c747ef045e5d18a5f5d4300f8e1a029',
  );
  // 28 is 27 plus the recovery bit 1, which toRpcSig writes as the last byte, 01.
  expect(v).toBe(28);
  expect(toRpcSig(v, r, s)).toMatch(/^0x[0-9a-f]{128}01$/);
  expect(() => toRpcSig(0, r, s)).toThrow();
});

test('a signed message is verified, also with a high s', () => {
  const publicKey = bytesToHex(secp256k1.getPublicKey(key));
  const hash = keccak256(Uint8Array.from([0x83, 0x64, 0x6f, 0x67])); // the RLP form of "dog"
  // The hash is ready made; without this option the library would hash it once more.
  const signature = secp256k1.sign(hash, key, { prehash: false });
  const { r, s } = secp256k1.Signature.fromBytes(signature);
  // Order minus s is the other valid half of the same signature. The library signs with the low
  // one, so this one is high.
  const high = new secp256k1.Signature(r, secp256k1.Point.Fn.ORDER - s).toHex();
  expect(verifySignedMessage('dog', bytesToHex(signature), publicKey)).toBe(true);
  expect(verifySignedMessage('dog', high, publicKey)).toBe(true);
  expect(verifySignedMessage('dig', high, publicKey)).toBe(false);
  // Two hexadecimal digits less leave 63 bytes in place of 64, which throws rather than giving
  // false.
  expect(() => verifySignedMessage('dog', high.slice(2), publicKey)).toThrow();
  // 33 bytes is the length of a compressed key, but ff is no prefix of one.
  expect(() => verifySignedMessage('dog', high, 'ff'.repeat(33))).toThrow();
});
