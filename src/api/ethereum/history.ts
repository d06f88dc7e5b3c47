import { ethapiReq } from './callEndpoint';
import type { HistoryEntry } from './schemas';

/** Where reading begins: a block, and a place among its transactions. */
export type Position = { readonly block: number; readonly index: number };

export type Page = {
  readonly transactions: readonly HistoryEntry[];
  /** There is more than what the page holds. */
  readonly isPartial: boolean;
  /** Where the next page begins; absent behind the last one, and when this one led no further. */
  readonly next?: Position;
};

/** Reads an account's history page by page. Each transaction comes once, as the last page that held it tells it. */
export async function readHistory(
  read: (start: Position) => Promise<Page>,
  start: Position,
): Promise<HistoryEntry[]> {
  const entries = new Map<string, HistoryEntry>();
  for (let next: Position | undefined = start; next; ) {
    const page: Page = await read(next);
    for (const entry of page.transactions) entries.set(entry.transaction.hash, entry);
    next = page.next;
  }
  return [...entries.values()];
}

/** @param reached What the page must lead beyond, lest reading never end. */
export async function requestPage(address: string, start: Position, reached = start): Promise<Page> {
  const { transactions = [], partialResult: isPartial = false } = await ethapiReq(
    'getAccountTxsDetailsFromV4',
    { address, blockNum: start.block, transactionIndex: start.index },
  );
  return { transactions, isPartial, next: isPartial ? positionAfter(transactions, reached) : undefined };
}

function positionAfter(page: readonly HistoryEntry[], reached: Position): Position | undefined {
  const latest = getMostRecentPositionTransaction(page);
  if (!latest || !isBeyond(latest, { block: reached.block, index: reached.index - 1 })) return undefined;
  const { block, index } = positionOf(latest);
  return { block, index: index + 1 };
}

/** The mined transaction that stands last on the chain, wherever it stands on the page. */
export function getMostRecentPositionTransaction(page: readonly HistoryEntry[]): HistoryEntry | undefined {
  let latest: HistoryEntry | undefined;
  for (const entry of page)
    if (entry.transactionReceipt && (!latest || isBeyond(entry, positionOf(latest)))) latest = entry;
  return latest;
}

export const isTransactionInNewerBlock = (
  { transactionReceipt: receipt }: HistoryEntry,
  blockNumber: number,
): boolean => receipt !== undefined && receipt.blockNumber > blockNumber;

export const isTransactionInSameBlockButNewerIndex = (
  { transactionReceipt: receipt }: HistoryEntry,
  blockNumber: number,
  transactionIndex: number,
): boolean => receipt?.blockNumber === blockNumber && receipt.transactionIndex > transactionIndex;

const isBeyond = (entry: HistoryEntry, { block, index }: Position): boolean =>
  isTransactionInNewerBlock(entry, block) || isTransactionInSameBlockButNewerIndex(entry, block, index);

const positionOf = ({ transactionReceipt: receipt }: HistoryEntry): Position => ({
  block: receipt!.blockNumber,
  index: receipt!.transactionIndex,
});
