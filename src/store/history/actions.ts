import { decorateActionsWithType } from '../shared/actions';

export const { setLostTransactions } = decorateActionsWithType({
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
});
