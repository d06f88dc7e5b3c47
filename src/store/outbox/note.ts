import type { UnspentOutput } from '~/api/coinExplorer';
import type { Blockchain } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import { DAY } from '~/lib/durations';

/**
 * "leaving": offered to the network at this moment; "on its way": somebody there has it; "given up": told as failed, though
 * some node may still have it; "expired": given up because no block took it in time; "arrived": in a block; "replaced":
 * another transaction is in a block with its nonce or one of its coins, so that it will never arrive.
 */
export type Standing = 'leaving' | 'on its way' | 'given up' | 'expired' | 'arrived' | 'replaced';

/** A transaction that was signed on this device, or one of this wallet's that the network tells of. */
export type Note = {
  readonly hash: string;
  readonly blockchain: Blockchain;
  /** What is handed to the network. Absent when another device has signed it. */
  readonly signed?: string;
  /** The same for whoever pays the same again. */
  readonly purpose: string;
  /** What somebody in the application waits for, as "trading-wallet-activation". */
  readonly intent?: string;
  /** What the wallet has less at the most, by the ids of the assets, in base units. */
  readonly costs: Readonly<Record<string, BigNumber>>;
  /** Unix seconds, behind which nobody waits for it any more. */
  readonly expiresAt: number;
  readonly standing: Standing;
  /** The height of the block that has decided: its own, or that of the transaction in its place. */
  readonly block?: number;
  /** Its block has undone what it did. */
  readonly isRejected?: boolean;
  /** It failed for the user, who may pay the same again. */
  readonly isDoubted?: boolean;
  /** When the history first had it, since it was last given up (Unix seconds). */
  readonly seenAt?: number;

  // On Ethereum:
  readonly nonce?: number;
  /** The recipient or the contract, in lower case. */
  readonly to?: string;
  /** In wei. Absent when no node can have it. */
  readonly gasPrice?: BigNumber;

  // On the other chains:
  readonly coins?: readonly UnspentOutput[];
};

/** Seconds after which nobody expects a payment any more that is in no block. */
export const LOST_AFTER = DAY;

/** Blocks on top of a transaction's own, behind which it stays. */
export const DEPTH = 20;

/** It holds its nonce or its coins, and what it costs, until it is in a block. */
export const isUnderWay = ({ standing }: Note): boolean =>
  standing === 'leaving' || standing === 'on its way';

/** What the history says of a payment that is in no block. */
export type Fate = 'pending' | 'lost';

/** By transaction hash. */
export type Fates = Readonly<Record<string, Fate>>;

export const fateOf = (note: Note): Fate => (isUnderWay(note) ? 'pending' : 'lost');

/** The next payment is to take its place. */
export const isGivenUp = ({ standing }: Note): boolean => standing === 'given up' || standing === 'expired';

/** Who has seen it before does not expect it any more. */
export const giveUp = (note: Note): Note => ({
  ...note,
  standing: 'given up',
  isDoubted: true,
  seenAt: undefined,
});

export const isWithNetwork = ({ standing }: Note): boolean =>
  standing === 'on its way' || standing === 'arrived';
