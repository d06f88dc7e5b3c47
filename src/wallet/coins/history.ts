import type { CoinShare, CoinTransaction } from '~/api/coinExplorer';
import type { BIP49Public } from './keys';

type Party = { readonly address: string };

/** A transaction as the account sees it. */
export type TransactionItem = {
  readonly hash: string;
  /** The hash of its block; absent while it is pending, as `height`. */
  readonly block?: string;
  readonly height?: number;
  readonly timestamp?: number;
  readonly confirmed: boolean;
  readonly direction: 'in' | 'out';
  /** What the account received, or what others received from it: without change and fee. */
  readonly value: number;
  readonly fee: number;
  readonly from: readonly Party[];
  readonly to: readonly Party[];
};

export type HistoryEntry = {
  readonly item: TransactionItem;
  /** Of all who take part in it. */
  readonly addresses: readonly string[];
  /** What it spends. */
  readonly inputs: readonly CoinShare[];
  /** Whether the account alone pays, so that its change can be relied on before it is in a block. */
  readonly isOwn: boolean;
};

export function toHistoryEntry(
  { hash, block, height, timestamp, fee, inputs, outputs }: CoinTransaction,
  keys: BIP49Public,
): HistoryEntry {
  const confirmed = Boolean(block);
  const flow = flowOf(inputs, outputs, keys);
  return {
    item: { hash, block, height, timestamp, confirmed, fee, from: partiesOf(inputs), ...flow },
    addresses: [...inputs, ...outputs].map(({ address }) => address),
    inputs,
    isOwn: inputs.length > 0 && inputs.every(({ address }) => keys.findIndexMatch(address)),
  };
}

function flowOf(
  inputs: readonly CoinShare[],
  outputs: readonly CoinShare[],
  keys: BIP49Public,
): Pick<TransactionItem, 'direction' | 'value' | 'to'> {
  const chainOf = ({ address }: CoinShare) => keys.findIndexMatch(address)?.chain;
  const mine = outputs.filter(chainOf);
  const gained = total(mine) - total(inputs.filter(chainOf));
  if (gained >= 0) return { direction: 'in', value: gained, to: partiesOf(mine) };

  const others = outputs.filter((output) => !chainOf(output));
  // Where others pay along, they may have paid for a part of it.
  if (others.length > 0)
    return { direction: 'out', value: Math.min(total(others), -gained), to: partiesOf(others) };
  const received = outputs.filter((output) => chainOf(output) === 'receive');
  const kept = received.length > 0 ? received : outputs;
  return { direction: 'out', value: total(kept), to: partiesOf(kept) };
}

const total = (shares: readonly CoinShare[]): number => shares.reduce((sum, { value }) => sum + value, 0);

/** Each address once. An output that nobody owns has none. */
const partiesOf = (shares: readonly CoinShare[]): Party[] =>
  [...new Set(shares.map(({ address }) => address))].filter(Boolean).map((address) => ({ address }));
