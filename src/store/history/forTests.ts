/*
 * Builds Ethereum transactions, token logs and call data for the history tests from small numbers.
 * Hash and block time follow from the numbers given, so a test can work out what to expect.
 */
import type { EthereumReceipt, EthereumTransaction } from '~/api/ethereum/schemas';
import { BigNumber } from '~/lib/bigNumber';
import { createEthTransaction } from '~/wallet/ethereumTransaction';
import type { Transaction } from '~/wallet/transaction';

export const OWN = `0x${'a'.repeat(40)}`;
export const OTHER = `0x${'b'.repeat(40)}`;
export const TOKEN = `0x${'c'.repeat(40)}`;

const TRANSFER = '0xddf252ad1be2c89b69c2b068fc378daa952ba7f163c4a11628f55a4df523b3ef';

/**
 * Pads to 64 hex digits, the 32 bytes of an ABI word: 255 becomes 62 zeros and `ff`. A string is
 * taken as hex already.
 */
export const word = (value: string | number): string =>
  (typeof value === 'number' ? value.toString(16) : value.replace('0x', '')).padStart(64, '0');

/** The number as a hash, whose first digits differ between neighbours. */
export const hashOf = (number: number): string => `0x${number.toString(16).padStart(4, '0').padEnd(64, '0')}`;

/**
 * Sender and recipient are topics, the amount is the data.
 */
export const transferLog = (from: string, to: string, value: number, address = TOKEN) => ({
  address,
  topics: [TRANSFER, `0x${word(from)}`, `0x${word(to)}`],
  data: `0x${word(value)}`,
});

export const transferCall = (to: string, value: number): string => `0xa9059cbb${word(to)}${word(value)}`;

type Details = Partial<EthereumTransaction> & {
  /** Its block, mined at ten times as many seconds; without one the transaction is pending. */
  readonly block?: number;
  /**
   * Replaces single fields of the receipt, and counts only together with `block`.
   */
  readonly receipt?: Partial<EthereumReceipt>;
};

/** A transaction of the own address as a reading brings it. */
export function etherTransaction(
  number: number,
  { block, receipt, ...transaction }: Details = {},
): Transaction {
  const hash = hashOf(number);
  // Later spreads win, so the caller's fields replace the defaults and those of the block. Block
  // 100 gives a `blockTimestamp` of 1000.
  const details = {
    transaction: {
      ...{ hash, from: OWN, to: OTHER, nonce: number, gas: 60_000 },
      ...{ value: new BigNumber(0), gasPrice: new BigNumber(2), input: '0x' },
      ...(block && { blockNumber: block, blockHash: hashOf(block), transactionIndex: 0 }),
      ...transaction,
    },
    ...(block && {
      transactionReceipt: {
        ...{ transactionHash: hash, blockNumber: block, blockHash: hashOf(block), transactionIndex: 0 },
        ...{ cumulativeGasUsed: 50_000, gasUsed: 50_000, contractAddress: null, logs: [], status: 1 },
        ...receipt,
      },
      blockTimestamp: block * 10,
    }),
  };
  // The reading is that of OWN even if `from` names somebody else.
  return createEthTransaction(details, OWN);
}
