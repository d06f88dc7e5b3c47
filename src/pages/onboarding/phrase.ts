const WORDS_IN_PHRASE = 12;

/** In lower case. Pasted line breaks and the blank of a Japanese keyboard are blanks like any other. */
export const tidyPhrase = (typed: string): string => typed.toLowerCase().replace(/\s/g, ' ');

/** Only blanks separate words. */
export const extractWords = (phrase: string): readonly string[] => phrase.trim().split(' ').filter(Boolean);

export const isPhraseComplete = (phrase: string): boolean => extractWords(phrase).length === WORDS_IN_PHRASE;

export const extractLastWordFromPhrase = (phrase: string): string => extractWords(phrase).at(-1) ?? '';

/** The chosen word takes the place of what was typed of it. Behind a blank it is one more word. */
export const addTip = (phrase: string, word: string): string =>
  [...phrase.split(' ').slice(0, -1), word, ''].join(' ');
