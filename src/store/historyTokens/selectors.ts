/*
 * Reads the token history slice, either a whole index or one entry of it. A plain string names the
 * index, and a function builds the path to the entry.
 */
import { initSelectors } from '../shared/selectors';
import type { TokenTransfer } from './actions';
import { type HistoryTokensState, STATE_KEY } from './reducer';

type Read<Value> = (state: { readonly [STATE_KEY]: HistoryTokensState }) => Value;

/**
 * The types behind `as` are asserted, not derived from the paths, so a path and its type have to
 * be changed together. An unknown key gives undefined, not an empty list.
 */
export const { allTransfers, byTransaction, byToken, detailsFor, idsForToken, idsForTransaction } =
  initSelectors(
    {
      allTransfers: 'byId',
      byTransaction: 'byTransaction',
      byToken: 'byToken',
      detailsFor: (transferId: string) => `byId.${transferId}`,
      idsForToken: (token: string) => `byToken.${token}`,
      idsForTransaction: (txHash: string) => `byTransaction.${txHash}`,
    },
    STATE_KEY,
  ) as {
    /** By their ids. */
    allTransfers: Read<HistoryTokensState['byId']>;
    byTransaction: Read<HistoryTokensState['byTransaction']>;
    byToken: Read<HistoryTokensState['byToken']>;
    detailsFor: (transferId: string) => Read<TokenTransfer | undefined>;
    idsForToken: (token: string) => Read<readonly string[] | undefined>;
    idsForTransaction: (txHash: string) => Read<readonly string[] | undefined>;
  };
