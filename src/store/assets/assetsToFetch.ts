import { createSelector } from 'reselect';
import { ETHEREUM, getAssetId } from '~/lib/asset';
import { ETH_ZERO_ADDRESS } from '~/lib/ethereumAddress';
import { getAddresses } from '../exchange/selectors';
import { INITIAL_ASSETS } from '../personalBalances/reducer';
import { getAllBalances as getPersonalBalances } from '../personalBalances/selectors';
import { getDefaultAssets } from '../remoteConfig/selectors';
import { getSupportedAssets } from '../tokenSwap/selectors';
import { getAllBalances as getTradingBalances } from '../tradingBalances/selectors';
import { getAssetIds, getFullScan } from './selectors';

type Candidate = { readonly blockchain: string; readonly address: string };

/** Nobody is asked for these. Swap pairs call Ether by the zero address. */
const KNOWN_ADDRESSES = [ETH_ZERO_ADDRESS, ...INITIAL_ASSETS.map(({ address }) => address)];

/**
 * Every asset that something in the application mentions, by the id under which its record is to be stored; without
 * a full scan only those that the catalogue lacks.
 */
export function getAssetsToFetchCallback(
  personalBalances: readonly Candidate[],
  tradingBalances: readonly Candidate[],
  pairAddresses: readonly string[],
  catalogueIds: readonly string[],
  defaultAssets: readonly string[],
  swapAssets: readonly Candidate[],
  fullScan: boolean,
): Readonly<Record<string, Candidate>> {
  const known = new Set(fullScan ? [] : catalogueIds);
  const candidates = [
    ...personalBalances,
    ...tradingBalances,
    ...pairAddresses.map((address) => ({ blockchain: ETHEREUM, address })),
    ...defaultAssets.map((id) => {
      const [blockchain = '', address = ''] = id.split('__');
      return { blockchain, address };
    }),
    ...swapAssets,
  ];
  const wanted = candidates
    .filter(({ address }) => address && !KNOWN_ADDRESSES.includes(address))
    .map(({ blockchain, address }) => [getAssetId(blockchain, address), { blockchain, address }] as const)
    .filter(([id]) => !known.has(id));
  return Object.fromEntries(wanted);
}

export const getAssetsToFetch = createSelector(
  [
    getPersonalBalances,
    getTradingBalances,
    getAddresses,
    getAssetIds,
    getDefaultAssets,
    getSupportedAssets,
    getFullScan,
  ],
  getAssetsToFetchCallback,
);
