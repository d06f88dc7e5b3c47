import type { Amount } from '~/lib/amount';
import type { Blockchain } from '~/lib/asset';

/** "unsigned": prepared for review; "pending": sent, in no block yet; "confirmed": in a block; "lost": given up. */
export type TransactionStatus = 'unsigned' | 'pending' | 'confirmed' | 'lost';
export type TransactionDirection = 'in' | 'out';

export type TransactionFields<Raw = unknown> = {
  /** The hash on its blockchain; absent while the transaction is only prepared. */
  readonly id?: string;
  readonly blockId?: string;
  /** Unix seconds, as the other times. */
  readonly blockTimestamp?: number;
  readonly timestamp?: number;
  /** The first one, when there are several senders; `to` likewise. */
  readonly from: string;
  readonly to: string;
  readonly fee: Amount;
  readonly amount: Amount;
  readonly blockchain: Blockchain;
  /** What the chain's own adapter made the record from. Nobody else looks inside. */
  readonly raw?: Raw;
  readonly multipleSenders: boolean;
  readonly multipleRecipients: boolean;
  readonly status: TransactionStatus;
  readonly direction: TransactionDirection;
};

/** A transaction of any blockchain. */
export type Transaction<Raw = unknown> = TransactionFields<Raw> & {
  /** Always `timestamp`. */
  readonly firstSeenTimestamp?: number;
  /** Always `blockchain`: the sending workflows know it under this name. */
  readonly network: Blockchain;
  /** By which a stored copy is recognised. */
  readonly __TYPE__: 'transaction';
};

const isString = (value: unknown): boolean => typeof value === 'string';
const isBoolean = (value: unknown): boolean => typeof value === 'boolean';
const isAmount = (value: unknown): boolean =>
  (value as { isAmount?: unknown } | null | undefined)?.isAmount === true;

// In this order: the first one that fails names the error.
const CHECKS: readonly (readonly [keyof TransactionFields, (value: unknown) => boolean, string])[] = [
  ['from', isString, 'a string'],
  ['to', isString, 'a string'],
  ['fee', isAmount, 'an amount object'],
  ['amount', isAmount, 'an amount object'],
  ['blockchain', isString, 'a string'],
  ['multipleRecipients', isBoolean, 'a boolean'],
  ['multipleSenders', isBoolean, 'a boolean'],
  ['status', isString, 'a string'],
  ['direction', (value) => value === 'in' || value === 'out', '`in` or `out`'],
];

/**
 * Builds the record from whatever holds its fields: a chain's answer may lack some, a stored copy brings more.
 *
 * @throws with a message such as "to must be a string", which a contract creation meets.
 */
export function createTransaction<Raw = unknown>(fields: TransactionFields<Raw>): Transaction<Raw> {
  for (const [field, isValid, kind] of CHECKS)
    if (!isValid(fields[field])) throw new Error(`${field} must be ${kind}`);
  const { id, blockId, blockTimestamp, timestamp, from, to, fee, amount, blockchain, raw } = fields;
  const { multipleRecipients, multipleSenders, status, direction } = fields;
  return Object.freeze({
    id,
    blockId,
    blockTimestamp,
    timestamp,
    firstSeenTimestamp: timestamp,
    from,
    to,
    fee,
    amount,
    blockchain,
    network: blockchain,
    raw,
    multipleRecipients,
    multipleSenders,
    status,
    direction,
    __TYPE__: 'transaction',
  });
}
