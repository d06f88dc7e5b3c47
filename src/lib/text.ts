/** Composed and decomposed letters become the same text, so that typed words match those of a list. */
export const normalizeUnicode = (text: string): string => text.normalize('NFKD');
