/**
 * What a coin's explorer answers, always as the `data` member of the body. Values are numbers of base units, hashes are
 * in the usual display order, times are Unix seconds. Lists run from the newest entry to the oldest, pending ones first.
 */

/** An output that no transaction spends, pending ones included. */
export type UnspentOutput = {
  readonly hash: string;
  readonly index: number;
  readonly value: number;
  /** The address that owns it. */
  readonly spendableby: string;
  /** Absent while the transaction that made it is pending. */
  readonly height?: number;
};

export type CoinTransaction = {
  readonly hash: string;
  /** The hash, height and time of its block: all three are absent while it is pending. */
  readonly block?: string;
  readonly height?: number;
  readonly timestamp?: number;
  readonly fee: number;
  /** Whose outputs it spends; empty for a block's reward. */
  readonly inputs: readonly Share[];
  readonly outputs: readonly Share[];
};

export type Share = { readonly address: string; readonly value: number };

export type CoinBlock = { readonly height: number; readonly hash: string; readonly time: number };

export type SyncStatus = { readonly lastblock: CoinBlock };

/** The fee rate, in base units for 1024 bytes, that brings a payment into one of the next `blocks` blocks. */
export type FeeRate = { readonly blocks: number; readonly feerate: number };

export type CoinBalance = { readonly confirmed: number; readonly unconfirmed: number };

export type AddressSummary = CoinBalance & { readonly address: string; readonly transactions: number };
