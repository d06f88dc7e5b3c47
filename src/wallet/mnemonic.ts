import { sha256 } from '@noble/hashes/sha2.js';
import { concatBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { entropyToMnemonic, generateMnemonic, validateMnemonic } from '@scure/bip39';
import { wordlist as english } from '@scure/bip39/wordlists/english.js';
import { wordlist as french } from '@scure/bip39/wordlists/french.js';
import { wordlist as italian } from '@scure/bip39/wordlists/italian.js';
import { wordlist as japanese } from '@scure/bip39/wordlists/japanese.js';
import { wordlist as chinese } from '@scure/bip39/wordlists/simplified-chinese.js';
import { wordlist as spanish } from '@scure/bip39/wordlists/spanish.js';
import { normalizeUnicode } from '~/lib/text';

/** The words of every list are in Unicode NFKD. */
const WORD_LISTS = {
  CHINESE: chinese,
  ENGLISH: english,
  FRENCH: french,
  ITALIAN: italian,
  JAPANESE: japanese,
  SPANISH: spanish,
} as const;
export type SeedLanguage = keyof typeof WORD_LISTS;

const LANGUAGES = Object.keys(WORD_LISTS) as SeedLanguage[];
const ALL_WORDS = Object.values(WORD_LISTS).flat();

const LANGUAGE_OF_TAG: Readonly<Record<string, SeedLanguage>> = {
  zh: 'CHINESE',
  en: 'ENGLISH',
  fr: 'FRENCH',
  it: 'ITALIAN',
  ja: 'JAPANESE',
  es: 'SPANISH',
};

/** The word list for a device language ("it-IT"); English where there is none for it. */
export const toSeedLanguage = (languageTag: string): SeedLanguage =>
  LANGUAGE_OF_TAG[languageTag.slice(0, 2).toLowerCase()] ?? 'ENGLISH';

/** A new mnemonic of 12 words. What `extraEntropy` says is mixed into the random bytes. */
export function generateRandomSeed(extraEntropy?: string, seedLanguage?: string): string {
  const words = wordsOf(seedLanguage || 'ENGLISH');
  if (extraEntropy === undefined) return generateMnemonic(words, 128);
  if (typeof extraEntropy !== 'string')
    throw new Error('generateRandomSeed: extraEntropy is set but not a string.');
  const mixed = sha256(concatBytes(randomBytes(32), utf8ToBytes(extraEntropy)));
  return entropyToMnemonic(mixed.slice(0, 16), words);
}

/** Without a language any list may fit: some phrases consist of words that two lists share. */
export const isSeedValid = (mnemonic: string, seedLanguage?: string): boolean =>
  (seedLanguage ? [wordsOf(seedLanguage)] : Object.values(WORD_LISTS)).some((words) =>
    validateMnemonic(mnemonic, words),
  );

/** Whether a key store takes the mnemonic: twelve words of one list that belong together, with one blank between two. */
export const isMnemonicValid = (mnemonic: string): boolean =>
  mnemonic.split(/\s/).length === 12 && isSeedValid(mnemonic);

/** What a user has typed, as a key store takes it. */
export const toMnemonic = (phrase: string): string => phrase.trim().replace(/\s+/g, ' ');

/** The words of a mnemonic, as the backup pages show them. */
export function prepare(mnemonic: string): string[] {
  const words = mnemonic.trim().split(/\s+/);
  if (words.length < 12 || words.length % 3 !== 0) throw new Error('mnemonic words generation failed');
  return words;
}

/** The words of a list that begin with the text, in the list's order and each once; at most `limit`, if there is one. */
export function findWords(text: string, words: readonly string[], limit?: number): string[] {
  const beginning = normalizeUnicode(text);
  const found = new Set<string>();
  for (const word of words) {
    if (word.startsWith(beginning)) found.add(word);
    if (limit && found.size >= limit) break;
  }
  return [...found];
}

/** Suggests words while a mnemonic is typed, from the named list or from all. */
export function backupTipsFor(text: string, seedLanguage?: string, limit?: number): string[] {
  if (!limit)
    console.warn(
      '[backupTipsFor]: This method can be a performance bottleneck on some devices, use "limit" whenever possible',
    );
  return findWords(text, seedLanguage ? wordsOf(seedLanguage) : ALL_WORDS, limit);
}

/** The lists that hold a word beginning with the text. */
export const findDictionaries = (text: string): SeedLanguage[] =>
  LANGUAGES.filter((language) => WORD_LISTS[language].some((word) => word.startsWith(text)));

function wordsOf(seedLanguage: string): string[] {
  if (!Object.hasOwn(WORD_LISTS, seedLanguage)) throw new Error('Unsupported dictionary language');
  return WORD_LISTS[seedLanguage as SeedLanguage];
}
