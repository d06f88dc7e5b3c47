/**
 * The words of a text in lower case, joined by "-". A word ends at a blank or a sign, and where small letters, capitals
 * and digits meet.
 *
 * @example
 * kebabCase('Insufficient funds'); // "insufficient-funds"
 */
export const kebabCase = (text: string): string =>
  withoutAccents(text).replace(/['’]/g, '').match(WORDS)?.join('-').toLowerCase() ?? '';

/** "HTML" in "HTMLParser", "Parser", a word of a script that knows no capitals, a number. */
const WORDS = /\p{Lu}+(?!\p{Ll})|\p{Lu}?[\p{Ll}\p{Lm}\p{Lo}\p{M}]+|\p{N}+/gu;

/** On Latin letters only: elsewhere a mark may make another letter. */
const withoutAccents = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/(\p{Script=Latin})\p{M}+/gu, '$1')
    .normalize('NFC');
