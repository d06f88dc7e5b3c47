const WORDS_IN_PHRASE = 12;

/** What is typed becomes lower case. The blank of a Japanese keyboard is one like any other. */
export const tidyPhrase = (typed: string): string => typed.toLowerCase().replaceAll('\u3000', ' ');

/** Only blanks separate words. */
export const extractWords = (phrase: string): readonly string[] => phrase.trim().split(' ').filter(Boolean);

export const isPhraseComplete = (phrase: string): boolean => extractWords(phrase).length === WORDS_IN_PHRASE;

export const extractLastWordFromPhrase = (phrase: string): string => extractWords(phrase).at(-1) ?? '';

/** The chosen word takes the place of what was typed of it. Behind a blank it is one more word. */
export const addTip = (phrase: string, word: string): string =>
  [...phrase.split(' ').slice(0, -1), word, ''].join(' ');
