/*
 * Checks the signing functions against viem's own account, which is built from the private key
 * that the key store exports, so both sides sign with the same key. One vault, its password key
 * and its first address are made before the tests and shared by them. Messages are checked the
 * other way round, by recovering the signer from the signature.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { privateKeyToAccount } from 'viem/accounts';
import { beforeAll, expect, test } from 'vitest';
import { toBigNumber } from '~/lib/bigNumber';
import { KeyStore } from './keyStore';
import { concatSig, recoverAddress, signMsg, signTransaction, signTx } from './signing';
import { serializeUnsigned } from './unsignedTransaction';

const PASSWORD = 'correct horse';
let keyStore: KeyStore;
let passwordKey: Uint8Array;
let address: string;

beforeAll(async () => {
  keyStore = await KeyStore.createVault({ password: PASSWORD });
  passwordKey = await keyStore.keyFromPassword(PASSWORD);
  keyStore.generateNewAddress(passwordKey);
  address = keyStore.getAddresses()[0]!;
});

test('transactions are signed as others sign them', async () => {
  const account = privateKeyToAccount(`0x${keyStore.exportPrivateKey(address, passwordKey)}`);
  const to = '0x330e82db418980628b1a6035dcdf81a6952e9e39';
  const request = { from: `0x${address}`, to, gas: 21_000, gasPrice: toBigNumber('2000000000'), value: '1' };
  const fields = { type: 'legacy', to, gas: 21_000n, gasPrice: 2_000_000_000n, value: 1n } as const;
  // Passing a provider keeps the native password prompt out of the test. It gives no salt, so the
  // key comes from the key store's own `keyFromPassword`.
  const signed = await signTransaction(keyStore, { ...request, nonce: 0 }, async () => ({
    password: PASSWORD,
  }));
  expect(signed).toBe(await account.signTransaction({ ...fields, nonce: 0 }));

  // About one signature in 128 has a number that begins with zeros, which must not be written.
  for (let nonce = 1; nonce < 500; nonce++) {
    // Each nonce changes the hash and so the signature; 499 of them should meet about four short
    // numbers.
    const unsigned = serializeUnsigned({ ...request, nonce });
    expect(`0x${signTx(keyStore, passwordKey, unsigned, address)}`).toBe(
      await account.signTransaction({ ...fields, nonce }),
    );
  }
});

test('the signer of a message can be told', () => {
  const signature = signMsg(keyStore, passwordKey, 'Some data', `0x${address}`);
  const { v, r, s } = signature;
  expect(bytesToHex(recoverAddress('Some data', v, r, s))).toBe(address);
  // A one-byte `r` must still fill 64 digits: 63 zeros, then 1.
  const short = { v, r: Uint8Array.of(1), s };
  expect(concatSig(short)).toBe(`0x${'1'.padStart(64, '0')}${bytesToHex(s)}${v.toString(16)}`);
});
