import { existsSync, linkSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { keccak_256 } from '@noble/hashes/sha3.js';

type KeyPair = { readonly publicKey: string; readonly privateKey: string };
type SignatureKeys = { readonly general: KeyPair; readonly exchange: KeyPair };

const FILE = join(import.meta.dirname, '../.sandbox/keys.json');

/**
 * The keys that the maker's settings are signed with on this machine. They are made once, by whoever asks first: the
 * application is built with their public halves.
 */
export function signatureKeys(): SignatureKeys {
  if (!existsSync(FILE)) makeKeys();
  return JSON.parse(readFileSync(FILE, 'utf8'));
}

/** Their public halves, as the application's environment reads them. */
export function publicKeys(): string {
  const { general, exchange } = signatureKeys();
  return [general.publicKey, exchange.publicKey].join(',');
}

function makeKeys(): void {
  const draft = `${FILE}.${process.pid}`;
  mkdirSync(dirname(FILE), { recursive: true });
  writeFileSync(draft, JSON.stringify({ general: makePair(), exchange: makePair() }));
  try {
    // Of several that start at the same moment only one gives the file its name.
    linkSync(draft, FILE);
  } catch (error) {
    if (!existsSync(FILE)) throw error;
  } finally {
    rmSync(draft);
  }
}

function makePair(): KeyPair {
  const { publicKey, secretKey } = secp256k1.keygen();
  return {
    publicKey: Buffer.from(publicKey).toString('hex'),
    privateKey: Buffer.from(secretKey).toString('hex'),
  };
}

/** An entry with the signature of its canonical JSON. */
export const sign = <Entry extends object>(entry: Entry, key: KeyPair): Entry & { signature: string } => ({
  ...entry,
  signature: signText(canonical(entry), key),
});

/** r and s over the hash of the text, wrapped as Ethereum wraps bytes. */
export function signText(text: string, { privateKey }: KeyPair): string {
  const hash = keccak_256(wrap(Buffer.from(text)));
  const signature = secp256k1.sign(hash, Buffer.from(privateKey, 'hex'), { prehash: false });
  return Buffer.from(signature).toString('hex');
}

function canonical(value: unknown): string {
  if (typeof value !== 'object' || value === null) return JSON.stringify(value);
  if (Array.isArray(value)) return `[${value.map(canonical)}]`;
  const members = Object.entries(value).sort(([first], [second]) => (first < second ? -1 : 1));
  return `{${members.map(([key, member]) => `${JSON.stringify(key)}:${canonical(member)}`)}}`;
}

/** The length goes before the bytes, and before a long length its own. */
function wrap(bytes: Buffer): Buffer {
  if (bytes.length < 56) return Buffer.concat([Buffer.of(0x80 + bytes.length), bytes]);
  const digits = bytes.length.toString(16);
  const length = Buffer.from(digits.length % 2 ? `0${digits}` : digits, 'hex');
  return Buffer.concat([Buffer.of(0xb7 + length.length), length, bytes]);
}
