import type { Blockchain } from '~/lib/asset';

/** Someone the user sends to, with at most one address on each blockchain. */
export type Contact = {
  /** Counted from 1. */
  readonly id: number;
  readonly name: string;
  readonly addresses: readonly {
    readonly label?: string;
    readonly blockchain: Blockchain;
    readonly address: string;
  }[];
};
