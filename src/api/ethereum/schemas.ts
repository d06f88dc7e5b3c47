/*
 * Checks what the Ethereum service answers about transactions, receipts, tokens and gas prices,
 * and derives the static types from the same rules through `Checked`. The plain field maps in
 * `literalSchemas` become rules through `record`, and `where` adds the conditions that must hold
 * between fields. A history entry is built on the transaction and receipt rules and is read as
 * pending or mined, depending on its receipt. A field changed in a map therefore reaches the rule,
 * the type and the list of names together.
 */
import {
  anything,
  type Checked,
  count,
  ignoring,
  list,
  matching,
  nullable,
  type Rule,
  record,
  required,
  text,
  where,
} from '~/lib/schema';
import { bits256, decimalPlaces, ethAddress, hex0x, hexInteger, integer, timestamp } from './rules';

/**
 * Both receipt forms are made from this map, so a field added here enters the two of them and
 * their lists in `fields`. They differ in `status` alone.
 */
const receiptWithoutStatus = {
  transactionHash: required(bits256),
  blockNumber: required(count),
  blockHash: required(bits256),
  transactionIndex: required(count),
  cumulativeGasUsed: required(count),
  gasUsed: required(count),
  contractAddress: nullable(ethAddress),
  logs: required(list(anything)),
};

/** The fields of each record alone, without what must hold between them. */
export const literalSchemas = {
  ethTransaction: {
    hash: required(bits256),
    blockHash: bits256,
    blockNumber: count,
    nonce: count,
    transactionIndex: count,
    from: required(ethAddress),
    to: ignoring(null, ethAddress),
    value: integer,
    gasPrice: integer,
    gas: count,
    input: hex0x(),
  },
  ethTransactionReceipt: { ...receiptWithoutStatus, status: hexInteger },
  ethTransactionReceiptV1: receiptWithoutStatus,
  tokenSchema: {
    address: required(ethAddress),
    totalSupply: required(matching(/\d/)),
    decimals: required(decimalPlaces),
    symbol: required(text),
    name: required(text),
    standard: text,
    img: ignoring('', text),
    verified: text,
    cryptoCompareSymbol: ignoring('', text),
  },
};

/** The names of their fields. */
export const fields: Readonly<Record<keyof typeof literalSchemas, readonly string[]>> = {
  ethTransaction: Object.keys(literalSchemas.ethTransaction),
  ethTransactionReceipt: Object.keys(literalSchemas.ethTransactionReceipt),
  ethTransactionReceiptV1: Object.keys(literalSchemas.ethTransactionReceiptV1),
  tokenSchema: Object.keys(literalSchemas.tokenSchema),
};

export type EthereumTransaction = Checked<typeof ethTransaction>;
const ethTransaction = where(record(literalSchemas.ethTransaction), (transaction) => {
  const { blockHash, blockNumber, transactionIndex, nonce, gasPrice, gas, to, input } = transaction;
  const isMined = blockHash !== undefined;
  // The tests are against undefined because index 0 is the first place in a block and must count
  // as present. With only blockNumber 5 given, `isMined` is false while the first comparison finds
  // a number, so the transaction is refused.
  if ((blockNumber !== undefined) !== isMined || (transactionIndex !== undefined) !== isMined)
    return 'needs all or none of blockHash, blockNumber and transactionIndex';
  // A transaction that creates a contract has no recipient and carries its code in `input`, so
  // either may be missing but not both.
  if (to === undefined && input === undefined) return 'needs at least one of to and input';
  // False means no objection: a pending transaction passes without these three, and a nonce of 0
  // counts as given.
  return (
    isMined &&
    [nonce, gasPrice, gas].includes(undefined) &&
    'needs nonce, gasPrice and gas together with blockHash'
  );
});

export type EthereumReceipt = Checked<typeof ethTransactionReceipt>;
/**
 * `status` may be missing, null or empty; a text such as "0x1" becomes the number 1.
 */
const ethTransactionReceipt = record(literalSchemas.ethTransactionReceipt);

/** A transaction of an account's history; the receipt and the time are there once it is in a block. */
export type HistoryEntry = {
  readonly transaction: EthereumTransaction;
  readonly transactionReceipt?: EthereumReceipt;
  /**
   * Stays a number or a text, just as it came, since `timestamp` checks without converting.
   */
  readonly blockTimestamp?: Checked<typeof timestamp>;
};

const pendingEntry = record({ transaction: required(ethTransaction) });
/**
 * The receipt must have its block fields, so these comparisons also demand them of the
 * transaction: one without blockHash differs from any receipt. The hashes are compared letter by
 * letter, in the case in which they came.
 */
const minedEntry = where(
  record({
    transaction: required(ethTransaction),
    transactionReceipt: required(ethTransactionReceipt),
    blockTimestamp: required(timestamp),
  }),
  ({ transaction, transactionReceipt: receipt }) =>
    (transaction.hash !== receipt.transactionHash ||
      transaction.blockHash !== receipt.blockHash ||
      transaction.blockNumber !== receipt.blockNumber ||
      transaction.transactionIndex !== receipt.transactionIndex) &&
    'needs a receipt that belongs to its transaction',
);

// Trying one form after the other would raise an error for every mined transaction, thousands in a long history.
const txDataSchema: Rule<HistoryEntry> = (value) =>
  (value as HistoryEntry | null)?.transactionReceipt === undefined ? pendingEntry(value) : minedEntry(value);

export const schemas = {
  basePositiveInteger: count,
  ethBlockNumber: count,
  ethTransactionIndex: count,
  ethNonce: count,
  ethGas: count,
  ethBlockHash: bits256,
  ethTransactionHash: bits256,
  ethValue: integer,
  ethTimestamp: timestamp,
  ethTransaction,
  ethTransactionReceipt,
  tokenSchema: record(literalSchemas.tokenSchema),
  txDataSchema,
  ethSendTransactionObjectSchema: record({
    from: required(ethAddress),
    to: ethAddress,
    value: integer,
    gas: count,
    gasPrice: integer,
    data: hex0x(),
    nonce: count,
  }),
  gasPriceClasses: record({ high: required(integer), medium: required(integer), low: required(integer) }),
};
