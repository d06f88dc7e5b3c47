/*
 * Lists the migrations under the keys by which `migrate` orders them and notes them as done. A
 * migration must keep its key: under a new one it would run again on devices that have had it.
 */
import type { StoredState } from '../core/actions';
import { createVault } from './0000.migration';
import { numberContacts } from './0001.migration';
import { moveFingerprintSetting } from './0002.migration';
import { moveCurrency } from './0003.migration';
import { createBalances } from './0004.migration';
import { createCatalogue } from './0005.migration';
import { createAccount } from './0006.migration';
import { forgetTransfers } from './0007.migration';
import { dropCorruptAssets } from './0008.migration';
import { setAssetIds } from './0009.migration';
import { fixCurrency } from './0010.migration';
import { addLitecoinAsset } from './0011.migration';
import { addLitecoinBalance } from './0012.migration';
import { lowerCaseBalances } from './0013.migration';
import { lowerCaseCatalogue } from './0014.migration';
import { moveUpgrade } from './0015.migration';
import { migrate, type Registry } from './migrate';

/**
 * Order matters: 0000 reads `wallets.eth` before 0006 replaces `wallets`, and 0003 brings in the
 * currency that 0010 checks. The leading zero keeps `Object.keys` in the written order; a key that
 * reads as a plain integer, such as `1000`, would come before all of these.
 */
const MIGRATIONS: Registry = {
  '0000': createVault,
  '0001': numberContacts,
  '0002': moveFingerprintSetting,
  '0003': moveCurrency,
  '0004': createBalances,
  '0005': createCatalogue,
  '0006': createAccount,
  '0007': forgetTransfers,
  '0008': dropCorruptAssets,
  '0009': setAssetIds,
  '0010': fixCurrency,
  '0011': addLitecoinAsset,
  '0012': addLitecoinBalance,
  '0013': lowerCaseBalances,
  '0014': lowerCaseCatalogue,
  '0015': moveUpgrade,
};

/** Brings a stored state to today's shape, whatever version wrote it. */
export const applyMigrations = (state: StoredState): StoredState => migrate(state, MIGRATIONS);
