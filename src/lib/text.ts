/** Composed and decomposed letters become the same text, so that typed words match those of a list. */
export const normalizeUnicode = (text: string): string => text.normalize('NFKD');

/** The text without white space around it, cut after so many characters. */
export function truncate(text: string, length: number): string {
  const characters = [...text.trim()];
  return characters.length > length ? `${characters.slice(0, length).join('')}...` : characters.join('');
}

/** What an amount may be written with. A comma goes like any other sign: "1,5" becomes "15". */
export const digitsOnly = (text: string): string => text.replace(/[^0-9.]/g, '');

/** The first and the last five characters of an address, by which people know it again. */
export const shortenAddress = (address: string): string => `${address.slice(0, 5)}...${address.slice(-5)}`;
