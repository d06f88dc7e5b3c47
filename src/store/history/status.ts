import { DEPTH, LOST_AFTER } from '../outbox/note';
import type { EtherRecord, EtherStatus, StatusChange } from './record';

type WithoutStatus = Omit<EtherRecord, 'status' | 'statusChanges'> & Partial<EtherRecord>;

/**
 * The status at a block and a time (Unix seconds). Without a block, what is in one counts as "confirmed". What was lost
 * comes back in a block only.
 */
export function getTxStatus(
  { transactionReceipt, firstSeenTimestamp, status }: WithoutStatus,
  latestBlockNumber: number | undefined,
  now: number,
): EtherStatus {
  if (!transactionReceipt)
    return status === 'lost' || now - firstSeenTimestamp > LOST_AFTER ? 'lost' : 'pending';
  const confirmations = (latestBlockNumber ?? 0) - transactionReceipt.blockNumber;
  return confirmations > DEPTH ? 'stable' : 'confirmed';
}

/** The record with that status. */
export const immutableSetNewStatus = (
  txData: WithoutStatus,
  latestBlockNumber: number | undefined,
  now: number,
): EtherRecord => setStatus(txData, getTxStatus(txData, latestBlockNumber, now), now);

/** The record with a status, and the change in its log; the record itself when its status stays. */
export function setStatus(txData: WithoutStatus, current: EtherStatus, now: number): EtherRecord {
  const { status: previous, statusChanges = [], blockTimestamp } = txData;
  if (current === previous) return txData as EtherRecord;
  const timestamp = current === 'confirmed' && blockTimestamp ? blockTimestamp : now;
  const change: StatusChange = { current, ...(previous && { previous }), timestamp };
  return { ...txData, status: current, statusChanges: [...statusChanges, change] };
}

const SUSPICIOUS: readonly (readonly [previous: EtherStatus, current: EtherStatus])[] = [
  ['confirmed', 'pending'],
  ['confirmed', 'lost'],
  ['pending', 'lost'],
];

/** Tells a change that should not happen: who sees one should not rely on the transaction. */
export function statusChangeChecker(change?: StatusChange): {
  readonly invalid: boolean;
  readonly message?: string;
} {
  if (!change) return { invalid: false };
  const { previous, current } = change;
  if (previous === 'stable' || previous === 'lost') return { invalid: true };
  return SUSPICIOUS.some(([from, to]) => from === previous && to === current)
    ? { invalid: true, message: `Transaction state changed to ${current} from ${previous}` }
    : { invalid: false };
}
