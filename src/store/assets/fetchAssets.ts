import { call, type SagaGenerator, select } from 'typed-redux-saga';
import type { Asset, Blockchain } from '~/lib/asset';
import { inTurn } from '~/lib/inTurn';
import { getAdapters } from '~/wallet/adapters';
import { getAssetsSuccess } from './actions';
import { getAssetsToFetch } from './assetsToFetch';

/** Anybody may send a wallet a thousand tokens, and each asks for its record. */
const LOOK_UPS_AT_ONCE = 6;

/**
 * The handler of the request for records. Requests come faster than a large wallet's records do, and a newer one
 * takes the place of the one before: it then goes on with the look-ups that run or have ended.
 */
export function createAssetsFetcher() {
  const fetchAsset = inTurn(LOOK_UPS_AT_ONCE, lookUpAsset);
  const records = new Map<string, Promise<Asset | null>>();

  return function* fetchAssets(): SagaGenerator<ReturnType<typeof getAssetsSuccess>> {
    const wanted = Object.entries(yield* select(getAssetsToFetch));
    for (const [id, { blockchain, address }] of wanted)
      if (!records.has(id)) records.set(id, fetchAsset(blockchain, address));
    const found = yield* call(() => Promise.all(wanted.map(([id]) => records.get(id)!)));
    records.clear();
    // The id that was asked for counts, whatever the record calls itself.
    const assets = wanted.flatMap(([id], index) => (found[index] ? [[id, found[index]]] : []));
    return getAssetsSuccess(Object.fromEntries(assets));
  };
}

/** Null when nobody can say what it is, as while the wallet is locked. It is asked for again. */
async function lookUpAsset(blockchain: string, address: string): Promise<Asset | null> {
  try {
    return await getAdapters(blockchain as Blockchain).getAsset(address);
  } catch {
    return null;
  }
}
