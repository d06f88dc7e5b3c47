/** Composed and decomposed letters become the same text, so that typed words match those of a list. */
export const normalizeUnicode = (text: string): string => text.normalize('NFKD');

/** The text without white space around it, cut after so many characters. */
export function truncate(text: string, length: number): string {
  const characters = [...text.trim()];
  return characters.length > length ? `${characters.slice(0, length).join('')}...` : characters.join('');
}

/** What an amount may be written with. A comma that stands for a point has to be one before. */
export const digitsOnly = (text: string): string => text.replace(/[^0-9.]/g, '');

/**
 * Puts a point for the comma of an amount, which half of the world writes in its place. A comma that came alone is always
 * one. In a pasted text it may also part thousands, as in "1,234": then it stays.
 *
 * @param before what stood there before it was changed; nothing when this was pasted.
 */
export function pointForComma(text: string, before: string): string {
  const [whole = '', fraction, ...others] = text.split(',');
  if (fraction === undefined || others.length > 0 || text.includes('.')) return text;
  const cameAlone =
    before.startsWith(whole) && before.endsWith(fraction) && before.length >= whole.length + fraction.length;
  const partsThousands = /^[1-9]\d{0,2},\d{3}$/.test(text.replace(/[^\d,]/g, ''));
  return cameAlone || !partsThousands ? `${whole}.${fraction}` : text;
}

/** The first and the last five characters of an address, by which people know it again. */
export const shortenAddress = (address: string): string => `${address.slice(0, 5)}...${address.slice(-5)}`;
