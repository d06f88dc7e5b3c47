/*
 * Turns viem's transactions and receipts into plain records for the API. JSON has no form for a
 * bigint, so small ones become numbers and amounts of wei become texts.
 */
import type { Address, Hash, Hex, Transaction, TransactionReceipt } from 'viem';

/** A transaction as the backend tells it: without the three block fields while it is pending. */
export type TransactionRecord = {
  readonly hash: Hash;
  readonly blockHash?: Hash;
  readonly blockNumber?: number;
  readonly transactionIndex?: number;
  readonly nonce: number;
  readonly from: Address;
  /** Null when the transaction makes a contract. */
  readonly to: Address | null;
  /**
   * In wei, as decimal text: one Ether is already 10^18, beyond what a number holds exactly.
   */
  readonly value: string;
  readonly gasPrice: string;
  readonly gas: number;
  readonly input: Hex;
};

export function toTransaction(transaction: Transaction): TransactionRecord {
  const { hash, blockHash, blockNumber, transactionIndex, nonce, from, to, value, gas, input } = transaction;
  // Spreading the null `blockHash` of a pending transaction adds no fields at all. A transaction
  // without a `gasPrice` shows the highest fee it offers instead.
  return {
    hash,
    ...(blockHash && {
      blockHash,
      blockNumber: Number(blockNumber),
      transactionIndex: Number(transactionIndex),
    }),
    nonce,
    from,
    to,
    value: String(value),
    gasPrice: String(transaction.gasPrice ?? transaction.maxFeePerGas),
    gas: Number(gas),
    input,
  };
}

export const toReceipt = (receipt: TransactionReceipt) => ({
  transactionHash: receipt.transactionHash,
  blockNumber: Number(receipt.blockNumber),
  blockHash: receipt.blockHash,
  transactionIndex: receipt.transactionIndex,
  cumulativeGasUsed: Number(receipt.cumulativeGasUsed),
  gasUsed: Number(receipt.gasUsed),
  contractAddress: receipt.contractAddress ?? null,
  logs: receipt.logs.map(({ address, topics, data }) => ({ address, topics, data })),
  status: receipt.status === 'success' ? '0x1' : '0x0',
});
