import type { Asset, Blockchain } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import type { FeePriority } from '~/lib/feePriority';
import type { Transaction } from './transaction';

/**
 * What a blockchain's adapter is initialised from: the Ethereum address, or a coin's extended public key. It is
 * stored for unlocks that bring no password.
 */
export type PublicKey = { readonly name: Blockchain; readonly publicKey: string };

export type Initialization = {
  readonly name: Blockchain;
  readonly address: string;
  /** Only there when the adapter could not reach its service. */
  readonly isServerOffline?: true;
};

export type Block = {
  /** The height. */
  readonly id: number;
  readonly hash: string;
  /** Unix seconds. */
  readonly timestamp: number;
};

/** The fields of a blockchain's entry in the store that its adapter reads and renews. */
export type ChainData = { readonly address?: string; readonly nonce?: number };

/** What is to be sent, or which contract is to be called. */
export type TransferRequest = {
  readonly to?: string;
  /** In base units. */
  readonly amount?: BigNumber | string | 0;
  /** Counts where there is no amount, as in a prepared contract call. */
  readonly value?: BigNumber | string;
  /** Ethereum takes a name, a coin the place of one of its three fee tiers, the cheapest being 0. */
  readonly priority?: FeePriority | number;
  /** "0x" and hexadecimal digits; Ethereum only, as `extra`. */
  readonly data?: string;
  readonly extra?: {
    readonly gas?: number;
    readonly gasPrice?: BigNumber;
    /** The one that the user has confirmed. Nodes would estimate nothing for it once they ask for more. */
    readonly agreedGasPrice?: BigNumber;
    readonly gaps?: readonly number[];
    /** Of the balance, what other payments are going to take. In wei, as the others. */
    readonly held?: BigNumber;
    /** What is left by the last reading. The balance may lack by now what they have taken. */
    readonly spendable?: BigNumber;
    /** Without it, nodes would not let the transaction take the place of another. */
    readonly leastGasPrice?: BigNumber;
  };
  /** What other payments mean for this one; Bitcoin and Litecoin only. */
  readonly choice?: CoinChoice;
};

/** Which coins a payment may spend. A coin is named by the transaction that made it and its place there: "hash:index". */
export type CoinChoice = {
  /** Payments on their way have spent them. */
  readonly held: readonly string[];
  /**
   * Of each list one must be spent, as long as any is there: then the payment cannot be made beside an earlier one. A hash
   * alone names all coins that its transaction has made.
   */
  readonly contested: readonly (readonly string[])[];
};

/**
 * Reaches one blockchain for the one wallet that `init` named. The operations stand alone: they may be taken off the
 * adapter and called.
 */
export type WalletAdapter<Prepared = unknown, Sent = unknown, ToSend = Prepared> = {
  init(publicKey: string): Promise<void>;
  reset(): void;
  generatePublicKey(password: string): Promise<string>;
  /** Where the wallet receives. */
  getAddress(): string;
  /** In base units. The plain number 0 means that nobody could say, an empty account gives a big number. */
  getAssetBalance(assetAddress: string): Promise<BigNumber | 0>;
  /** Null when there is no such asset. Fails with CONNECTION_ERROR when nobody can be asked. */
  getAsset(address?: string): Promise<Asset | null>;
  /** At least the transactions from this block on. */
  getTransactions(fromBlock?: number): Promise<Transaction[]>;
  /** Null when the service does not answer. */
  getLatestBlock(): Promise<Block | null>;
  getData(stored: ChainData): Promise<ChainData>;
  prepareTransaction(request: TransferRequest): Promise<Prepared>;
  /** Leaves no note, so that the same may be paid twice. The store signs payments itself, and calls `broadcast`. */
  sendTransaction(transaction: ToSend, password: string): Promise<Sent>;
  /** Hands what was signed to the network. False when nobody can tell whether it has arrived there. */
  broadcast(signed: string): Promise<boolean>;
};
