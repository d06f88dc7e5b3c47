/*
 * Rebuilds the asset catalogue from the stored one, three built-in assets and the assets inside
 * the older balances. Without the older map the state stays as it is.
 */
import { type Asset, bitcoinAsset, etherAsset, getAssetId, qirTokenAsset } from '~/lib/asset';
import { get, set } from '~/lib/path';
import type { Migration } from './migrate';

type OlderBalance = { readonly amount?: { readonly asset?: Asset } };
type Catalogue = Readonly<Record<string, Asset>>;

const idOf = ({ blockchain, address }: Asset) => getAssetId(blockchain, address);

/** The asset catalogue starts with what everybody holds and with the tokens that the user described. */
export const createCatalogue: Migration = (state) => {
  const older = get<Record<string, OlderBalance> | undefined>(state, 'bitcoinBalances.byAddress');
  if (!older) return state;
  const stored = get<Catalogue>(state, 'assets.byId', {});
  const described = Object.values(older).flatMap((balance) => {
    const asset = balance?.amount?.asset;
    return asset?.userCertified ? [asset] : [];
  });
  // A stored entry with either flag outranks what an older balance says of the same id.
  const isVouchedFor = (asset: Asset) => stored[idOf(asset)]?.userCertified || stored[idOf(asset)]?.verified;
  const added = [
    bitcoinAsset,
    etherAsset,
    qirTokenAsset,
    ...described.filter((asset) => !isVouchedFor(asset)),
  ];
  // Later spreads win: the three built-in assets replace stored entries of their ids even when
  // those carry a flag.
  return set(state, 'assets.byId', {
    ...stored,
    ...Object.fromEntries(added.map((asset) => [idOf(asset), asset])),
  });
};
