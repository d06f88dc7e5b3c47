/*
 * Follows mnemonics from the choice of a word list through generation and validation to
 * suggestions while typing. Generated phrases are random, so the tests check their properties, not
 * their words.
 */
import { expect, test, vi } from 'vitest';
import {
  backupTipsFor,
  findDictionaries,
  findWords,
  generateRandomSeed,
  isSeedValid,
  prepare,
  toSeedLanguage,
} from './mnemonic';

// Just the first two letters count, in lower case: "ZH_TW" becomes "zh". No list exists for "ko",
// which falls back to English.
test.each([
  ['it-IT', 'ITALIAN'],
  ['ja', 'JAPANESE'],
  ['ZH_TW', 'CHINESE'],
  ['ko-KR', 'ENGLISH'],
])('a device that speaks %s gets words in %s', (tag, language) => {
  const seedLanguage = toSeedLanguage(tag);
  expect(seedLanguage).toBe(language);
  const mnemonic = generateRandomSeed('dice: 3 1 6', seedLanguage);
  expect(isSeedValid(mnemonic)).toBe(true);
  expect(isSeedValid(mnemonic, seedLanguage)).toBe(true);
  expect(isSeedValid(mnemonic, 'SPANISH')).toBe(false);
  expect(prepare(`  ${mnemonic} `)).toHaveLength(12);
});

test('unusable phrases and languages', () => {
  // Thirteen words pass the minimum of twelve but are not a multiple of three.
  expect(() => prepare('legal '.repeat(13))).toThrow('mnemonic words generation failed');
  expect(() => generateRandomSeed(undefined, 'RUSSIAN')).toThrow('Unsupported dictionary language');
});

test('words are suggested in the order of the lists, each once, however their accents were typed', () => {
  // "cab" merely contains the text, the second "abc" is dropped by the set, and the limit of 2
  // ends the search before "abe".
  expect(findWords('ab', ['cab', 'abc', 'abc', 'abd', 'abe'], 2)).toEqual(['abc', 'abd']);
  expect(backupTipsFor('élé', undefined, 3)).toEqual(
    ['élégant', 'éléphant'].map((word) => word.normalize('NFKD')),
  );
  // Both the English and the French list have it.
  expect(backupTipsFor('accident', undefined, 3)).toEqual(['accident']);
  expect(findDictionaries('wrong')).toEqual(['ENGLISH']);
  // The text is compared literally, so pattern characters are harmless.
  expect(findDictionaries('([')).toEqual([]);
  expect(findDictionaries('')).toHaveLength(6);

  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(backupTipsFor('', 'ITALIAN')).toHaveLength(2048);
  expect(warn).toHaveBeenCalledOnce();
  warn.mockRestore();
});
