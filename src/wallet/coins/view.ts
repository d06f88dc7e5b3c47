import type { AddressSummary, CoinBlock, CoinExplorer, FeeRate, UnspentOutput } from '~/api/coinExplorer';
import { isEqual } from '~/lib/equality';
import { type HistoryEntry, toHistoryEntry } from './history';
import { type BIP49Public, CHAINS, type Chain } from './keys';

/** An account as its explorer saw it at one time. */
export type View = {
  /** Absent as long as nobody has asked. */
  readonly lastblock?: CoinBlock;
  /** Of all addresses that are watched. */
  readonly summaries: ReadonlyMap<string, AddressSummary>;
  /** The first index of each chain behind all used ones. */
  readonly unused: Readonly<Record<Chain, number>>;
  readonly history: readonly HistoryEntry[];
  readonly unspent: readonly UnspentOutput[];
  readonly smartfees: readonly FeeRate[];
};

export const NOTHING_SEEN: View = {
  summaries: new Map(),
  unused: { receive: 0, change: 0 },
  history: [],
  unspent: [],
  smartfees: [],
};

/** So many unused addresses in a row end the search for used ones, in every wallet that opens the same mnemonic. */
const GAP = 20;

/** Gives the next view; the last one itself when there is no new block, unless it is forced to look closer. */
export async function readView(
  explorer: CoinExplorer,
  keys: BIP49Public,
  last: View,
  force: boolean,
): Promise<View> {
  // Asked first: what happens behind this block is read now or with the next one.
  const { lastblock } = await explorer.syncStatus();
  if (!force && lastblock.hash === last.lastblock?.hash) return last;
  const [{ summaries, unused }, smartfees] = await Promise.all([
    readSummaries(explorer, keys, last.unused),
    explorer.smartfees(),
  ]);
  const changed = findChanges(last, summaries);
  if (changed.size === 0) return { ...last, lastblock, summaries, unused, smartfees };

  const [transactions, unspent] = await Promise.all([
    explorer.transactionsFromAddresses([...changed]),
    explorer.utxosFromAddresses([...changed]),
  ]);
  return {
    ...{ lastblock, summaries, unused, smartfees },
    history: [
      ...transactions.map((transaction) => toHistoryEntry(transaction, keys)),
      ...last.history.filter(({ addresses }) => !addresses.some((address) => changed.has(address))),
    ],
    unspent: [...unspent, ...last.unspent.filter(({ spendableby }) => !changed.has(spendableby))],
  };
}

/** Goes along both chains until only unused addresses follow. */
async function readSummaries(
  explorer: CoinExplorer,
  keys: BIP49Public,
  from: View['unused'],
): Promise<Pick<View, 'summaries' | 'unused'>> {
  const summaries = new Map<string, AddressSummary>();
  const unused = { ...from };
  for (;;) {
    const addresses = CHAINS.flatMap((chain) =>
      Array.from({ length: unused[chain] + GAP }, (_, index) => keys.deriveAddress(chain, index)),
    ).filter((address) => !summaries.has(address));
    if (addresses.length === 0) return { summaries, unused };

    const answers = new Map(
      (await explorer.summaries(addresses)).map((summary) => [summary.address, summary]),
    );
    for (const address of addresses) {
      const summary = answers.get(address);
      // Taken for unused, it would hide money.
      if (!summary) throw new Error(`The explorer says nothing about the address ${address}.`);
      summaries.set(address, summary);
      const { chain, index } = keys.findIndexMatch(address)!;
      if (summary.transactions > 0) unused[chain] = Math.max(unused[chain], index + 1);
    }
  }
}

/** The addresses where something has happened since. */
function findChanges(last: View, summaries: View['summaries']): Set<string> {
  // One pending transaction may take the place of another without a trace in the sums.
  const pending = new Set(
    last.history.filter(({ item }) => !item.confirmed).flatMap(({ addresses }) => addresses),
  );
  const changed = new Set<string>();
  for (const [address, summary] of summaries) {
    const before = last.summaries.get(address);
    if (pending.has(address) || (before ? !isEqual(before, summary) : summary.transactions > 0))
      changed.add(address);
  }
  return changed;
}
