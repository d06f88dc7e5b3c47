import type { Fates } from '../outbox/note';
import { decorateActionsWithType } from '../shared/actions';

export const { setLostTransactions, updateStatuses } = decorateActionsWithType({
  /** Tells which of an address's transactions the network still knows, of those in the block and behind it. */
  setLostTransactions: (
    address: string,
    knownTransactionsHashes: readonly string[],
    afterBlock: number,
    currentTime: number,
  ) =>
    ({
      type: 'HISTORY/SET_LOST_TRANSACTIONS',
      payload: { address, knownTransactionsHashes, afterBlock, currentTime },
    }) as const,
  /**
   * Tells what has become of own payments that are in no block. Of all others time says whether they are lost, and the blocks
   * on top of them whether they can still be taken back.
   */
  updateStatuses: (currentTime: number, latestBlockNumber?: number, fates: Fates = {}) =>
    ({ type: 'HISTORY/UPDATE_STATUSES', payload: { currentTime, latestBlockNumber, fates } }) as const,
});
