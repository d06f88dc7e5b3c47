import { createSelector, weakMapMemoize } from 'reselect';
import { ETHEREUM, etherAsset } from '~/lib/asset';
import { coins } from '~/lib/coins';
import { lookUp } from '~/lib/ownKey';
import { allContacts } from '../addressBook/selectors';
import { getAssets, type MaybeAsset } from '../assets/selectors';
import { getOrderedTransactions as getCoinRows } from '../historyBtc/selectors';
import { allTransfers, byTransaction } from '../historyTokens/selectors';
import { getAddress } from '../wallets/selectors';
import { isCredible, toMovedEther } from './credible';
import type { EtherDetails, EtherRecord, EtherRecords } from './record';
import type { HistoryState, STATE_KEY } from './reducer';
import {
  findTransferInCall,
  getEthTokenTxInfo,
  getEthTxInfo,
  type HistoryRow,
  isSimpleTokenTransfer,
  type Tokens,
  type Transfer,
} from './rows';

type Store = { readonly [STATE_KEY]: HistoryState };
type Everything = Store &
  Parameters<typeof getCoinRows>[0] &
  Parameters<typeof allTransfers>[0] &
  Parameters<typeof getAssets>[0] &
  Parameters<ReturnType<typeof getAddress>>[0];

/** The Ether records by transaction hash. */
export const allTransactions = (state: Store): EtherRecords => state.history.byId;

export const detailsFor =
  (txHash: string) =>
  (state: Store): EtherRecord | undefined =>
    lookUp(state.history.byId, txHash);

export const lastRefreshFor =
  (address: string) =>
  (state: Store): unknown =>
    state.history.lastRefresh[address];

/** What the network has told of each transaction, without what became of it here. */
export const rawTransactions = createSelector([allTransactions], (records): readonly EtherDetails[] =>
  Object.values(records).map(({ transaction, transactionReceipt, blockTimestamp }) => ({
    transaction,
    transactionReceipt,
    blockTimestamp,
  })),
);

/** Token records by the address of their contract. */
export const getTokens = createSelector([getAssets], (assets): Tokens => {
  const tokens = Object.values(assets).filter(({ isToken }) => isToken);
  return Object.fromEntries(tokens.map((token) => [token.address, token]));
});

const getOwner = getAddress(ETHEREUM);

/**
 * The history of all blockchains, the newest first. Each movement of value shows once, though the network may tell of it
 * as a transaction, as the transfers in it, and as a call that asks for a transfer.
 */
export const getOrderedTransactions = createSelector(
  [
    (state: Everything) => allTransactions(state),
    getCoinRows,
    allTransfers,
    byTransaction,
    getTokens,
    getOwner,
    allContacts,
  ],
  (
    allEthTransactions,
    coinRows,
    transfers,
    tokensTransfersByTx,
    knownTokens,
    owner,
    contacts,
  ): readonly HistoryRow[] => {
    const toTokenRows = (transfer: Transfer): readonly HistoryRow[] =>
      isCredible(transfer, lookUp(allEthTransactions, transfer.transactionHash), owner, knownTokens)
        ? [getEthTokenTxInfo({ transfer, allEthTransactions, knownTokens, owner, allContacts: contacts })]
        : [];
    const toRows = (txData: EtherRecord): readonly HistoryRow[] => {
      const transfer = findTransferInCall(txData);
      if (transfer) return toTokenRows(transfer);
      if (isSimpleTokenTransfer(txData, tokensTransfersByTx)) return [];
      if (!isCredible(toMovedEther(txData), txData, owner, knownTokens)) return [];
      return [getEthTxInfo({ txData, owner, allContacts: contacts, tokensById: knownTokens })];
    };
    try {
      return [
        ...Object.values(transfers).flatMap(toTokenRows),
        ...Object.values(allEthTransactions).flatMap(toRows),
        ...coinRows,
      ].sort(newestFirst);
    } catch (error) {
      console.error(error);
      return [];
    }
  },
);

type Timed = { readonly timestamp?: number };

/** The order of histories. What has no time yet comes first. */
export const newestFirst = (first: Timed, second: Timed): number =>
  (second.timestamp ?? Number.MAX_SAFE_INTEGER) - (first.timestamp ?? Number.MAX_SAFE_INTEGER);

/** The history of one asset. Of Ether it has only what the wallet itself sent or received. */
export const getOrderedTransactionsByAsset = weakMapMemoize((asset: MaybeAsset) =>
  createSelector([getOrderedTransactions, getOwner], (rows, owner): readonly HistoryRow[] => {
    const ofAsset = filterTransactionsByAsset(asset, rows);
    return asset.address === etherAsset.address
      ? ofAsset.filter((row) => '$from' in row && (row.$from === owner || row.$to === owner))
      : ofAsset;
  }),
);

/** The newest transaction of an asset that passes a test, or an empty record. */
export const getLastTxByCondition =
  (asset: MaybeAsset) =>
  (condition: (row: HistoryRow) => boolean) =>
  (state: Everything): HistoryRow | Partial<HistoryRow> =>
    getOrderedTransactionsByAsset(asset)(state).find(condition) ?? {};

/** Assets are told apart by their addresses: anybody may call a token "ETH". */
export const filterTransactionsByAsset = (
  asset: MaybeAsset,
  rows: readonly HistoryRow[],
): readonly HistoryRow[] =>
  rows.filter((row) =>
    'token' in row
      ? asset.isToken && row.token.address === asset.address
      : coins[row.blockchain].asset.address === asset.address,
  );
