import { vault } from '~/wallet/vault';

const CHIPS_TO_SHOW = 3;

/**
 * The first words that begin with what the user has typed. While only one language has such words, they all come from
 * that one.
 */
export function suggestWords(typed: string): readonly string[] {
  if (!typed) return [];
  const dictionaries = vault.findDictionaries(typed);
  return vault.backupTipsFor(typed, dictionaries.length === 1 ? dictionaries[0] : undefined, CHIPS_TO_SHOW);
}
