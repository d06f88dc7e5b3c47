import { BigNumber, fromHexString, isBigNumber } from '~/lib/bigNumber';
import { isAddress, toChecksumAddress } from '~/lib/ethereumAddress';
import { add0x, stripHexPrefix, toHexString } from '~/lib/hex';
import type { TxParams } from '~/lib/txParams';

/**
 * The call data of a token transfer: "0x", the function's selector, the recipient and the quantity, the last two as
 * words of 64 digits.
 */
const SELECTOR = 'a9059cbb';
const WORD = 64;
const HEAD = `0x${SELECTOR}${'0'.repeat(24)}`;

/** Takes the quantity in base units; what is smaller than one of them is cut off. */
export function encodeTransfer(recipient: string, quantity: BigNumber): string {
  if (!isAddress(recipient)) throw new Error('Invalid eth address');
  const digits = toHexString(quantity.integerValue(BigNumber.ROUND_DOWN), WORD);
  // A sign or one digit more would shift the recipient.
  if (!/^[\da-f]{64}$/.test(digits)) throw new Error('Invalid quantity number');
  return HEAD + stripHexPrefix(recipient) + digits;
}

export const isTransfer = (data = ''): boolean => String(add0x(data)).startsWith(HEAD);

export type TransferCall = { readonly recipient: string; readonly qty: BigNumber };

/** Reads call data that is known to be a transfer. */
export function extractFromTokenTransferData(data: string): TransferCall {
  const recipient = `0x${data.slice('0x'.length + 32, -WORD)}`;
  if (!isAddress(recipient)) throw new Error('Invalid data, unable to extract valid address');
  return { recipient, qty: fromHexString(data.slice(-WORD)) };
}

/** Reads the transfer that a transaction may have called; nothing when it did something else. */
export function tokenTransferFromTxInput(
  input = '',
): { readonly to: string; readonly value: BigNumber } | undefined {
  const digits = stripHexPrefix(input);
  if (!/^a9059cbb[\da-f]{128}$/i.test(digits)) return undefined;
  return { to: toChecksumAddress(`0x${digits.slice(32, 72)}`), value: fromHexString(digits.slice(72)) };
}

/** The transaction that sends a quantity (in base units) of a token. */
export function tokenTransferTransaction(
  token: string,
  from: string,
  to: string,
  qty: BigNumber | number,
): TxParams {
  if (![token, from, to].every(isAddress)) throw new Error('Invalid eth address');
  if (!isBigNumber(qty) && !(Number.isSafeInteger(qty) && qty >= 0))
    throw new Error('Invalid quantity number');
  return { from, to: token, data: encodeTransfer(to, new BigNumber(qty)) };
}
