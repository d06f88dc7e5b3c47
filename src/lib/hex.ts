import { BigNumber, isBigNumber } from './bigNumber';

/** Puts "0x" in front of text that lacks it; whatever is not text passes unchanged. */
export const add0x = <T>(input: T): T | string =>
  typeof input === 'string' && !input.startsWith('0x') ? `0x${input}` : input;

/** Takes a leading "0x" away; everything else passes unchanged. */
export const strip0x = <T>(input: T): T | string =>
  typeof input === 'string' && input.startsWith('0x') ? input.slice(2) : input;

export const stripHexPrefix = (text: string): string => (text.startsWith('0x') ? text.slice(2) : text);

/** The digits of `hex`, padded on the left to `bits` bits; longer input keeps all its digits. */
export const packHex = (hex: string, bits: number): string => stripHexPrefix(hex).padStart(bits / 4, '0');

export const toHexString = (number: BigNumber | number, chars: number): string =>
  packHex(number.toString(16), chars * 4);

export const isHex = (value: unknown): boolean => /^(0x)?[0-9a-f]+$/.test(String(value).toLowerCase());

/** "0x" and the shortest hexadecimal form of a whole quantity. */
export const toHex = (value: BigNumber | number | string): string =>
  `0x${(isBigNumber(value) ? value : new BigNumber(value)).toString(16)}`;
