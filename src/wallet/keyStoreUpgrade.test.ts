/*
 * Upgrades a serialized store of the first version, then opens the result with a key derived anew
 * from the same password. The fixture has no version field, which counts as version 1.
 */
import { expect, test } from 'vitest';
import { KeyStore } from './keyStore';
import { upgradeOldSerialized } from './keyStoreUpgrade';

test('a key store of the first version keeps its mnemonic and its addresses', async () => {
  // The seed was encrypted by OpenSSL.
  const old = {
    salt: '0123abcd',
    keyHash:
      '6f345987e2f1de0f034403463a026e807eda2ca6b61156dc672d84f848bb8e1e62bd2f1dc263808bdadc453f26bd096eb9ddf5ace8b2e875d8d564620c767472',
    encSeed: {
      encStr:
        'U2FsdGVkX18AESIzRFVmd1zkmwibAjvfbdHINoGMJ9DDhmPoDnxpddzPhH7kPVUWb5K+ZZ1SorMUGRx9UxOa94GkHK3MlS9I3R5fgllmnuv2mJaoLGKVmzI4fpHs2iN1',
    },
    hdIndex: 3,
  };
  const keyStore = KeyStore.deserialize(await upgradeOldSerialized(JSON.stringify(old), 'correct horse'));
  expect(keyStore.getSeed(await keyStore.keyFromPassword('correct horse'))).toBe(
    'legal winner thank year wave sausage worth useful legal winner thank yellow',
  );
  // The old hdIndex of 3 is passed on as the number of addresses to generate, hence three.
  expect(keyStore.getAddresses()).toEqual([
    'b8a3c597c8d52c4b77d3d9a194bd4c6f38ed74ad',
    'd72a0f1e7d7757a9ffedc98f5b9e3fe6495f2fb3',
    'e380bd27989d4b5867108eddcdca0abce796951e',
  ]);
  // One trailing blank changes the PBKDF2 key, so its hash no longer equals keyHash and nothing is
  // decrypted.
  await expect(upgradeOldSerialized(JSON.stringify(old), 'correct horse ')).rejects.toThrow(
    'Invalid Password',
  );
  // The version is checked first, so the missing salt and seed don't matter.
  await expect(upgradeOldSerialized('{"version":2}', '')).rejects.toThrow(
    'Keystore is not of correct version.',
  );
});
