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
  /** Nobody tells that a transaction is lost, or too deep in the chain to be taken back: time and blocks do. */
  updateStatuses: (currentTime: number, latestBlockNumber?: number) =>
    ({ type: 'HISTORY/UPDATE_STATUSES', payload: { currentTime, latestBlockNumber } }) as const,
});
