import { x25519 } from '@noble/curves/ed25519.js';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { HDKey } from '@scure/bip32';
import { mnemonicToSeed } from '@scure/bip39';
import { stripHexPrefix } from '~/lib/hex';
import { keccak256 } from '~/lib/signature';
import { generateRandomSeed, isMnemonicValid, type SeedLanguage } from './mnemonic';
import { DEFAULT_SALT, deriveKeyFromPassword, generateSalt } from './passwordKey';
import {
  decryptKey,
  decryptString,
  encryptKey,
  encryptString,
  type SealedKey,
  type SealedText,
} from './sealing';

const CURVES = ['secp256k1', 'curve25519'] as const;
const PURPOSES = ['sign', 'asymEncrypt'] as const;

export type PathInfo = {
  readonly curve: (typeof CURVES)[number];
  readonly purpose: (typeof PURPOSES)[number];
};

/** The keys below one derivation path. Each is filed under its address or public key, in lower case without "0x". */
type PathRecord = {
  readonly info: PathInfo;
  /** The path's extended private key. */
  readonly encHdPathPriv: SealedText;
  /** The number of the next child. */
  hdIndex: number;
  readonly encPrivKeys: Record<string, SealedKey>;
  /** In the order of their children: those of a path that signs, or those of a path that encrypts. */
  readonly addresses?: string[];
  readonly pubKeys?: string[];
};

type Contents = {
  readonly encSeed: SealedText;
  readonly ksData: Record<string, PathRecord>;
  /** The extended private key that all paths start from. */
  readonly encHdRootPriv: SealedText;
  readonly salt: string;
};

const VERSION = 2;

export type VaultOptions = {
  readonly password: string;
  /** Without one a new mnemonic is made, in `seedLanguage`. */
  readonly seedPhrase?: string;
  readonly seedLanguage?: SeedLanguage;
  readonly hdPathString?: string;
  readonly salt?: string;
};

/**
 * Holds a mnemonic and the keys that follow from it, all sealed under the key that the password gives. That key is
 * derived once and then opens everything: deriving it is the slow step.
 *
 * @example
 * const keyStore = await KeyStore.createVault({ password, hdPathString: "m/44'/60'/0" });
 * const passwordKey = await keyStore.keyFromPassword(password);
 * keyStore.generateNewAddress(passwordKey);
 * keyStore.getAddresses(); // ["5aeda56215b167893e80b4fe645ba6d5bab767de"]
 */
export class KeyStore {
  /** The path that counts where an operation is given none. */
  defaultHdPathString: string;

  private constructor(private readonly contents: Contents) {
    this.defaultHdPathString = Object.keys(contents.ksData)[0]!;
  }

  static async createVault({
    password,
    seedLanguage,
    seedPhrase = generateRandomSeed(undefined, seedLanguage),
    hdPathString = "m/0'/0'/0'",
    salt = generateSalt(),
  }: VaultOptions): Promise<KeyStore> {
    const passwordKey = await deriveKeyFromPassword(password, salt);
    return KeyStore.init(seedPhrase, passwordKey, hdPathString, salt);
  }

  /** Seals a mnemonic of 12 words, and the keys that its addresses on the path follow from. */
  static async init(
    mnemonic: string,
    passwordKey: Uint8Array,
    hdPathString: string,
    salt: string,
  ): Promise<KeyStore> {
    const root = await rootOf(mnemonic);
    const info = { curve: 'secp256k1', purpose: 'sign' } as const;
    return new KeyStore({
      // All have one length, which would tell something about the words.
      encSeed: encryptString(mnemonic.padStart(120), passwordKey),
      ksData: { [hdPathString]: createPath(root, hdPathString, passwordKey, info) },
      encHdRootPriv: encryptString(root.privateExtendedKey, passwordKey),
      salt,
    });
  }

  serialize(): string {
    const { encSeed, ksData, encHdRootPriv, salt } = this.contents;
    return JSON.stringify({ encSeed, ksData, encHdRootPriv, salt, version: VERSION });
  }

  static deserialize(text: string): KeyStore {
    const stored = JSON.parse(text) as (Partial<Contents> & { readonly version?: number }) | null;
    if (!stored?.version || stored.version === 1)
      throw new Error(
        'Old version of serialized keystore. Please use KeyStore.upgradeOldSerialized() to convert it to the latest version.',
      );
    const { encSeed, ksData = {}, encHdRootPriv, salt } = stored;
    if (!encSeed || !encHdRootPriv || Object.keys(ksData).length === 0)
      throw new Error('The serialized keystore is incomplete.');
    return new KeyStore({ encSeed, ksData, encHdRootPriv, salt: salt || DEFAULT_SALT });
  }

  keyFromPassword(password: string): Promise<Uint8Array> {
    return deriveKeyFromPassword(password, this.contents.salt);
  }

  isDerivedKeyCorrect(passwordKey: Uint8Array): boolean {
    return decryptString(this.contents.encSeed, passwordKey) !== '';
  }

  /** The mnemonic, as it was given. */
  getSeed(passwordKey: Uint8Array): string {
    this.checkKey(passwordKey);
    return decryptString(this.contents.encSeed, passwordKey).trim();
  }

  generateNewAddress(passwordKey: Uint8Array, count?: number, hdPathString?: string): void {
    this.checkKey(passwordKey);
    const { info, addresses, encPrivKeys } = this.pathOf(hdPathString);
    if (info.purpose !== 'sign' || !addresses)
      throw new Error('KeyStore.generateNewAddress: Address not defined when purpose is not "sign"');
    for (const { privKey, encPrivKey } of this.generatePrivKeys(passwordKey, count, hdPathString)) {
      const address = computeAddressFromPrivKey(privKey);
      encPrivKeys[address] = encPrivKey;
      addresses.push(address);
    }
  }

  /**
   * Sees to it that the addresses begin with the one that follows from the sealed key. Their list lies open: whoever had the
   * device for a moment can have written another one into it. Tells whether there was something to mend.
   */
  restoreFirstAddress(passwordKey: Uint8Array): boolean {
    this.checkKey(passwordKey);
    const path = this.pathOf();
    const { privateKey } = openPath(path, passwordKey).deriveChild(0);
    const first = computeAddressFromPrivKey(bytesToHex(privateKey!));
    if (path.addresses?.[0] === first && Object.hasOwn(path.encPrivKeys, first)) return false;
    this.contents.ksData[this.defaultHdPathString] = { ...path, hdIndex: 0, encPrivKeys: {}, addresses: [] };
    this.generateNewAddress(passwordKey);
    return true;
  }

  getAddresses(hdPathString?: string): readonly string[] {
    const { info, addresses } = this.pathOf(hdPathString);
    if (info.purpose !== 'sign' || !addresses)
      throw new Error('KeyStore.getAddresses: Addresses not defined when purpose is not "sign"');
    return addresses;
  }

  /** Tells those who ask before they let this key store sign. */
  async hasAddress(address: string): Promise<true> {
    if (!Object.hasOwn(this.pathOf().encPrivKeys, stripHexPrefix(address)))
      throw new Error('Address not found!');
    return true;
  }

  /** Gives 64 hexadecimal digits. The address must be in lower case. */
  exportPrivateKey(address: string, passwordKey: Uint8Array, hdPathString?: string): string {
    this.checkKey(passwordKey);
    const { encPrivKeys } = this.pathOf(hdPathString);
    const name = stripHexPrefix(address);
    if (!Object.hasOwn(encPrivKeys, name))
      throw new Error('KeyStore.exportPrivateKey: Address not found in KeyStore');
    return decryptKey(encPrivKeys[name]!, passwordKey);
  }

  /** A path that was there loses its keys. */
  addHdDerivationPath(hdPathString: string, passwordKey: Uint8Array, info: PathInfo): void {
    this.checkKey(passwordKey);
    if (!PURPOSES.includes(info.purpose))
      throw new Error(
        `KeyStore.addHdDerivationPath: info.purpose is '${info.purpose}' but must be either 'sign' or 'asymEncrypt'.`,
      );
    if (!CURVES.includes(info.curve))
      throw new Error(
        `KeyStore.addHdDerivationPath: info.curve is '${info.curve}' but must be either 'secp256k1' or 'curve25519'.`,
      );
    const root = HDKey.fromExtendedKey(decryptString(this.contents.encHdRootPriv, passwordKey));
    this.contents.ksData[hdPathString] = createPath(root, hdPathString, passwordKey, info);
  }

  setDefaultHdDerivationPath(hdPathString: string): void {
    if (!Object.hasOwn(this.contents.ksData, hdPathString))
      throw new Error('setDefaultHdDerivationPath: HD path does not exist. Cannot set default.');
    this.defaultHdPathString = hdPathString;
  }

  /** Adds keys that texts are encrypted for, on a path with that purpose. */
  generateNewEncryptionKeys(passwordKey: Uint8Array, count?: number, hdPathString?: string): void {
    this.checkKey(passwordKey);
    const { info, pubKeys, encPrivKeys } = this.pathOf(hdPathString);
    if (info.purpose !== 'asymEncrypt' || !pubKeys)
      throw new Error(
        'KeyStore.generateNewEncryptionKeys: Address not defined when purpose is not "asymEncrypt"',
      );
    if (info.curve !== 'curve25519')
      throw new Error('KeyStore._computePubkeyFromPrivKey: Only "curve25519" supported.');
    for (const { privKey, encPrivKey } of this.generatePrivKeys(passwordKey, count, hdPathString)) {
      const pubKey = bytesToHex(x25519.getPublicKey(hexToBytes(privKey)));
      encPrivKeys[pubKey] = encPrivKey;
      pubKeys.push(pubKey);
    }
  }

  getPubKeys(hdPathString?: string): readonly string[] {
    const { info, pubKeys } = this.pathOf(hdPathString);
    if (info.purpose !== 'asymEncrypt')
      throw new Error('KeyStore.getPubKeys: Not defined when purpose is not "asymEncrypt"');
    if (!pubKeys) throw new Error('KeyStore.getPubKeys: No pubKeys data found!');
    return pubKeys;
  }

  /** What the path is for. */
  getPurpose(hdPathString?: string): PathInfo['purpose'] {
    return this.pathOf(hdPathString).info.purpose;
  }

  /** Throws unless the key is the one that the password gives. */
  checkKey(passwordKey: Uint8Array): void {
    if (!this.isDerivedKeyCorrect(passwordKey)) throw new Error('Incorrect derived key!');
  }

  private pathOf(hdPathString = this.defaultHdPathString): PathRecord {
    const { ksData } = this.contents;
    if (!Object.hasOwn(ksData, hdPathString)) throw new Error(`KeyStore: No HD path ${hdPathString}.`);
    return ksData[hdPathString]!;
  }

  private generatePrivKeys(passwordKey: Uint8Array, count = 1, hdPathString?: string) {
    const path = this.pathOf(hdPathString);
    const parent = openPath(path, passwordKey);
    return Array.from({ length: count || 1 }, () => {
      const privKey = bytesToHex(parent.deriveChild(path.hdIndex++).privateKey!);
      if (privKey.startsWith('0'.repeat(34)))
        throw new Error('Private key suspiciously small: < 16 bytes. Aborting!');
      return { privKey, encPrivKey: encryptKey(privKey, passwordKey) };
    });
  }
}

/** The first address on a path, without a key store around it. */
export async function deriveFirstAddress(mnemonic: string, hdPathString: string): Promise<string> {
  const { privateKey } = (await rootOf(mnemonic)).derive(`${hdPathString}/0`);
  return computeAddressFromPrivKey(bytesToHex(privateKey!));
}

async function rootOf(mnemonic: string): Promise<HDKey> {
  if (!isMnemonicValid(mnemonic)) throw new Error('KeyStore: Invalid mnemonic');
  return HDKey.fromMasterSeed(await mnemonicToSeed(mnemonic));
}

const createPath = (
  root: HDKey,
  hdPathString: string,
  passwordKey: Uint8Array,
  info: PathInfo,
): PathRecord => ({
  info,
  encHdPathPriv: encryptString(root.derive(hdPathString).privateExtendedKey, passwordKey),
  hdIndex: 0,
  encPrivKeys: {},
  [info.purpose === 'sign' ? 'addresses' : 'pubKeys']: [],
});

/** The key that a path's own keys are children of. */
function openPath({ encHdPathPriv }: PathRecord, passwordKey: Uint8Array): HDKey {
  const extendedKey = decryptString(encHdPathPriv, passwordKey);
  if (!extendedKey) throw new Error('Provided password derived key is wrong');
  return HDKey.fromExtendedKey(extendedKey);
}

const computeAddressFromPrivKey = (privKey: string): string =>
  bytesToHex(addressOf(secp256k1.getPublicKey(hexToBytes(privKey), false)));

/** The 20 bytes of the Ethereum address that belongs to an uncompressed public key. */
export const addressOf = (publicKey: Uint8Array): Uint8Array => keccak256(publicKey.slice(1)).slice(-20);
