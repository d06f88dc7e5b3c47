import { BLOCKCHAIN_SYNC_STATUS, type Blockchain, ETHEREUM } from '~/lib/asset';
import { get } from '~/lib/path';
import type { Transaction } from '~/wallet/transaction';
import { getAssets } from '../assets/selectors';
import { getBalancesByActiveStatus } from '../personalBalances/selectors';
import { getBalances } from '../tradingBalances/selectors';
import type { Sync } from '../wallets/actions';

/** Where the raw record of each chain holds the height of the transaction's block. */
const getBlockNumberPath = (blockchain: Blockchain): string =>
  blockchain === ETHEREUM ? 'raw.transaction.blockNumber' : 'raw.height';

/**
 * How far the search for a chain's transactions has come after a reading: it ends with the first one that brings nothing
 * from a later block than the reading before.
 */
export function getDiscovery(
  blockchain: Blockchain,
  transactions: readonly Transaction[],
  { latestProcessedBlock: previous = 0 }: Partial<Sync>,
): Pick<Sync, 'latestProcessedBlock' | 'txDiscoveryStatus'> {
  const path = getBlockNumberPath(blockchain);
  const latest = transactions.reduce(
    (highest, transaction) => Math.max(highest, get<number | null>(transaction, path) ?? 0),
    0,
  );
  const { complete, inProgress } = BLOCKCHAIN_SYNC_STATUS;
  return {
    latestProcessedBlock: latest || previous,
    txDiscoveryStatus: latest === 0 || latest === previous ? complete : inProgress,
  };
}

const getShownBalances = getBalancesByActiveStatus(true);

type Store = Parameters<typeof getShownBalances>[0] &
  Parameters<typeof getBalances>[0] &
  Parameters<typeof getAssets>[0];

/** Whether the catalogue has a record of everything that the user holds and sees. */
export const areAssetsComplete = (state: Store): boolean =>
  [...getShownBalances(state), ...getBalances(state)].every(
    ({ assetId, total }) => total === '0' || Object.hasOwn(getAssets(state), assetId),
  );
