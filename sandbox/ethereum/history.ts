import { type Address, formatTransaction, type Hash, type RpcTransaction } from 'viem';
import type { Node } from './node';
import { type TransactionRecord, toReceipt, toTransaction } from './records';

export type HistoryEntry = {
  readonly transaction: TransactionRecord;
  /** Both are absent while the transaction is pending. */
  readonly transactionReceipt?: ReturnType<typeof toReceipt>;
  readonly blockTimestamp?: number;
};

export type HistoryPage = {
  readonly transactions: readonly HistoryEntry[];
  /** More mined transactions follow. The pending ones come with the last page. */
  readonly partialResult: boolean;
};

export type History = ReturnType<typeof createHistory>;
type Log = { readonly topics: readonly string[] };

const PAGE_SIZE = 50;
/** A log names an address in a word of 32 bytes, whose last 20 it fills. */
const WORD_START = `0x${'0'.repeat(24)}`;

/**
 * Tells which transactions concern an address: those that it sent or received, and those whose logs name it, as a token's
 * transfer does. Each block is read once.
 */
export function createHistory(node: Node) {
  const entries = new Map<string, HistoryEntry[]>();
  const mined = new Set<Hash>();
  let nextBlock = 0n;
  let reading: Promise<void> = Promise.resolve();

  async function readNewBlocks(): Promise<void> {
    const latest = await node.getBlockNumber();
    for (; nextBlock <= latest; nextBlock += 1n) await readBlock(nextBlock);
  }

  async function readBlock(blockNumber: bigint): Promise<void> {
    const block = await node.getBlock({ blockNumber, includeTransactions: true });
    if (!block.transactions.length) return;
    const receipts = await node.getBlockReceipts({ blockNumber });
    for (const [index, transaction] of block.transactions.entries()) {
      const receipt = toReceipt(receipts[index]!);
      const entry = {
        transaction: toTransaction(transaction),
        transactionReceipt: receipt,
        blockTimestamp: Number(block.timestamp),
      };
      mined.add(transaction.hash);
      const concerned = [transaction.from, transaction.to ?? '', ...receipt.logs.flatMap(addressesIn)];
      for (const address of new Set(concerned)) {
        const known = entries.get(address);
        if (known) known.push(entry);
        else entries.set(address, [entry]);
      }
    }
  }

  /** One reader at a time, or a block would be entered twice. */
  function update(): Promise<void> {
    reading = reading.catch(() => undefined).then(readNewBlocks);
    return reading;
  }

  /** What happened behind a block has not happened. */
  function forget(lastBlock: number): void {
    nextBlock = BigInt(lastBlock + 1);
    const isGone = ({ transaction: { blockNumber = 0 } }: HistoryEntry) => blockNumber > lastBlock;
    for (const [address, known] of entries) {
      for (const { transaction } of known.filter(isGone)) mined.delete(transaction.hash);
      entries.set(
        address,
        known.filter((entry) => !isGone(entry)),
      );
    }
  }

  async function minedOf(address: Address): Promise<readonly HistoryEntry[]> {
    await update();
    return entries.get(address) ?? [];
  }

  async function pendingOf(address: Address): Promise<HistoryEntry[]> {
    const { pending, queued } = await node.getTxpoolContent();
    return [pending, queued]
      .flatMap((senders) => Object.values(senders))
      .flatMap((byNonce): RpcTransaction[] => Object.values(byNonce))
      .filter(({ from, to }) => from === address || to === address)
      .map((transaction) => ({ transaction: toTransaction(formatTransaction(transaction)) }));
  }

  return {
    /** Reads the blocks that have come since: done as they come, no question has to wait for many. */
    update,
    forget,
    minedOf,
    /** From a block, and a transaction's place in it, on. */
    async page(address: Address, block: number, index: number): Promise<HistoryPage> {
      // The pool first: what is mined between the two questions would else be in neither answer.
      const pending = await pendingOf(address);
      const all = await minedOf(address);
      const following = all.filter(
        ({ transaction: { blockNumber = 0, transactionIndex = 0 } }) =>
          blockNumber > block || (blockNumber === block && transactionIndex >= index),
      );
      if (following.length > PAGE_SIZE)
        return { transactions: following.slice(0, PAGE_SIZE), partialResult: true };
      const waiting = pending.filter(({ transaction }) => !mined.has(transaction.hash));
      return { transactions: [...following, ...waiting], partialResult: false };
    },
  };
}

const addressesIn = ({ topics }: Log): string[] =>
  topics.filter((topic) => topic.startsWith(WORD_START)).map((topic) => `0x${topic.slice(-40)}`);

export const isNamedIn = (log: Log, address: Address): boolean => addressesIn(log).includes(address);
