import type { EthereumReceipt, EthereumTransaction } from '~/api/ethereum/schemas';
import type { ETHEREUM } from '~/lib/asset';
import { type BigNumber, toBigNumber } from '~/lib/bigNumber';

/**
 * "pending": in no block yet; "lost": given up; "confirmed": in a block; "stable": so deep that the network will not take it
 * back.
 */
export type EtherStatus = 'pending' | 'lost' | 'confirmed' | 'stable';

export type StatusChange = {
  readonly current: EtherStatus;
  /** Absent in the first change of a record. */
  readonly previous?: EtherStatus;
  /** Unix seconds: of the block for "confirmed", else of the update that brought the change. */
  readonly timestamp: number;
};

/** What the network tells of a transaction. One that was just sent has no more than was sent. */
export type EtherDetails = {
  readonly transaction: Partial<EthereumTransaction> & Pick<EthereumTransaction, 'hash' | 'from'>;
  /** Absent while the transaction is in no block, as its time. */
  readonly transactionReceipt?: EthereumReceipt;
  /** Unix seconds. */
  readonly blockTimestamp?: number;
};

/** A transaction of Ether, or a call of a contract, and what became of it. */
export type EtherRecord = EtherDetails & {
  readonly network: typeof ETHEREUM;
  /** When this device first heard of it (Unix seconds). */
  readonly firstSeenTimestamp: number;
  readonly status: EtherStatus;
  /** The oldest first. */
  readonly statusChanges: readonly StatusChange[];
  /** What one Ether was worth then, by currency. */
  readonly currencyRates?: Readonly<Record<string, string>>;
};

export type EtherRecords = Readonly<Record<string, EtherRecord>>;

/** In wei; false while nobody knows it. */
export function calculateFee(txData: EtherDetails | undefined): BigNumber | false {
  const { gasUsed } = txData?.transactionReceipt ?? {};
  return gasUsed ? toBigNumber(txData?.transaction.gasPrice).times(gasUsed) : false;
}

/** The owner of the wallet has sent it. */
export const isTransfer = ({ transaction }: EtherDetails, owner: string | undefined): boolean =>
  transaction.from === owner;

/** The other side. */
export const getAddress = (txData: EtherDetails, owner: string | undefined): string | undefined =>
  isTransfer(txData, owner) ? txData.transaction.to : txData.transaction.from;

export const isLost = (txData?: Pick<EtherRecord, 'status'>): boolean => txData?.status === 'lost';

/** In a block, whether it did what it should or was rejected. */
export const isConfirmed = (txData?: Pick<EtherRecord, 'status'>): boolean =>
  txData?.status === 'confirmed' || txData?.status === 'stable';
