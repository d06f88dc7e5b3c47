import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { stripHexPrefix } from '~/lib/hex';
import { messageOf, nameOf } from '~/lib/namedError';
import { get } from '~/lib/path';
import { keccak256 } from '~/lib/signature';

/** By which the Ethereum network knows a signed transaction. */
export const hashTransaction = (rawTransaction: string): string =>
  `0x${bytesToHex(keccak256(hexToBytes(stripHexPrefix(rawTransaction))))}`;

/**
 * Waits for what the gateways say of a signed transaction that was handed to all of them. One that takes it is enough. When
 * each gives a reason against it, the first one is thrown.
 *
 * @returns false when nobody can tell. Then only the history knows whether it has arrived.
 */
export async function isTaken(answers: readonly Promise<unknown>[]): Promise<boolean> {
  try {
    await Promise.any(answers);
    return true;
  } catch (failure) {
    const { errors } = failure as AggregateError;
    if (errors.length > 0 && errors.every(isRefusal)) throw errors[0];
    return false;
  }
}

/**
 * Nodes say so of a transaction that they have already, or that has been in a block, as well as of one whose place another
 * has taken.
 */
const SAYS_NOTHING =
  /\balready\b|\bknown\b|nonce( is)? too low|missing[ -]?(inputs|orspent)|inputs-spent|mempool-conflict/i;

/**
 * Whoever refuses it gives a reason. A gateway that is in trouble, or says what nobody understands, may have passed it on.
 */
function isRefusal(failure: unknown): boolean {
  const { status = 0 } = (failure ?? {}) as { readonly status?: number };
  if (status >= 500) return false;
  if (['EthapiServerConnectionError', 'ValidationError'].includes(nameOf(failure) ?? '')) return false;
  const reason = get<unknown>(failure, 'data.message') ?? messageOf(failure);
  return typeof reason === 'string' && reason !== '' && !SAYS_NOTHING.test(reason);
}
