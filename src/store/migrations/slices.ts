import type { Asset } from '~/lib/asset';
import { get, set } from '~/lib/path';
import type { Migration } from './migrate';

type Entry = readonly [id: string, asset: Asset];
type Row = {
  readonly active: boolean;
  readonly address: string;
  readonly assetId: string;
  readonly blockchain: string;
  readonly total: string;
};

/** A migration of the asset catalogue, whose entries come in stored order. Of two with one id the later wins. */
export const mapCatalogue =
  (change: (entries: readonly Entry[]) => readonly Entry[]): Migration =>
  (state) => {
    const byId = get<Record<string, Asset> | undefined>(state, 'assets.byId');
    return byId ? set(state, 'assets.byId', Object.fromEntries(change(Object.entries(byId)))) : state;
  };

/** A migration of the balance rows of the first account, the only one that there has ever been. */
export const mapBalances =
  (change: (rows: readonly Row[]) => readonly Row[]): Migration =>
  (state) => {
    const rows = get<readonly Row[] | undefined>(state, 'personalBalances.byAccount.0');
    return rows ? set(state, 'personalBalances.byAccount.0', change(rows)) : state;
  };
