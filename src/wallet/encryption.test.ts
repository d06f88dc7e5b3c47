/*
 * Checks encryption between key stores: a stored message opens with a known key, and a message for
 * several recipients opens for them alone. Each holder is a key store with one encryption key.
 * Failures come in two forms, false for a message that does not open and an exception for wrong
 * use of the own key or an empty list of recipients.
 */
import { expect, test } from 'vitest';
import { asymDecryptString, asymEncryptString, multiDecryptString, multiEncryptString } from './encryption';
import { KeyStore } from './keyStore';

const PASSWORD = 'correct horse';
const MNEMONIC = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
const PATH = "m/1'";

/**
 * The path needs the purpose "asymEncrypt", or the functions under test refuse its keys.
 */
async function createHolder(seedPhrase?: string) {
  const keyStore = await KeyStore.createVault({ password: PASSWORD, seedPhrase });
  const passwordKey = await keyStore.keyFromPassword(PASSWORD);
  keyStore.addHdDerivationPath(PATH, passwordKey, { curve: 'curve25519', purpose: 'asymEncrypt' });
  keyStore.generateNewEncryptionKeys(passwordKey, 1, PATH);
  return { keyStore, passwordKey, publicKey: keyStore.getPubKeys(PATH)[0]! };
}

test('a text that other code has encrypted for a key opens, unless it was altered', async () => {
  // The message was sealed for one particular key, which only this phrase brings back.
  const { keyStore, passwordKey, publicKey } = await createHolder(MNEMONIC);
  const sender = '8f40c5adb68f25624ae5b214ea767a6ec94d829d3d7b5e1ad1ba6f3e2138285f';
  const message = {
    nonce: 'AAECAwQFBgcICQoLDA0ODxAREhMUFRYX',
    ciphertext: '/85gDmuaMbhCqHI8ByuHn29JBvY4+gY=',
  };
  expect(asymDecryptString(keyStore, passwordKey, message, sender, publicKey, PATH)).toBe('Grüße');
  // Only the first "5" is replaced, and the text keeps its length and alphabet. A single changed
  // character must be enough to fail.
  const altered = { ...message, ciphertext: message.ciphertext.replace('5', '6') };
  expect(asymDecryptString(keyStore, passwordKey, altered, sender, publicKey, PATH)).toBe(false);
});

test('a text for several opens for each of them and for nobody else', async () => {
  const [sender, first, second, other] = await Promise.all([1, 2, 3, 4].map(() => createHolder()));
  const { keyStore, passwordKey, publicKey } = sender!;
  const recipients = [first!.publicKey, second!.publicKey];
  const message = multiEncryptString(keyStore, passwordKey, 'Grüße', publicKey, recipients, PATH);
  const opened = [first!, second!, other!].map((holder) =>
    multiDecryptString(holder.keyStore, holder.passwordKey, message, publicKey, holder.publicKey, PATH),
  );
  // The last holder asks with a valid key of its own, so it gets false and no exception.
  expect(opened).toEqual(['Grüße', 'Grüße', false]);
  expect(() => multiEncryptString(keyStore, passwordKey, '', publicKey, [], PATH)).toThrow(
    'Found no pubkeys to encrypt to.',
  );
  // Without a path the purpose is checked before the key is looked up, hence this complaint.
  expect(() => asymEncryptString(keyStore, passwordKey, '', publicKey, publicKey)).toThrow(
    'encryption._asymEncryptRaw: Function not defined when purpose is not "asymEncrypt"',
  );
  expect(() => asymEncryptString(keyStore, passwordKey, '', recipients[0]!, publicKey, PATH)).toThrow(
    'encryption._asymEncryptRaw: public key not found in KeyStore',
  );
});
