/*
 * Gives account 0 a zero balance row for Bitcoin, Ether, the token from the environment and each
 * other `0x` address in the older map, after the rows that it already has. The older map stays in
 * the state, and without it nothing changes.
 */
import { environment } from '~/environment';
import { BITCOIN, ETHEREUM, getAssetId, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { get, set } from '~/lib/path';
import type { Migration } from './migrate';

type Row = { readonly address: string };

const row = (blockchain: string, address: string) => ({
  address,
  blockchain,
  assetId: getAssetId(blockchain, address),
  active: true,
  total: '0',
});

/** Balances are rows of an account: first the coins and our own token, then the tokens that the user held. */
export const createBalances: Migration = (state) => {
  const older = get<object | undefined>(state, 'bitcoinBalances.byAddress');
  if (!older) return state;
  const { qirTokenAddress } = environment;
  const balances = state.personalBalances || { byAccount: { 0: [] } };
  const rows = get<readonly Row[]>(balances, 'byAccount.0', []);
  // The token from the environment counts as known because it gets its row below; an older map
  // that lists it would otherwise yield two.
  const known = new Set([...rows.map(({ address }) => address), qirTokenAddress]);
  const tokens = Object.keys(older).filter((address) => address.startsWith('0x') && !known.has(address));
  return set(
    state,
    'personalBalances',
    set(balances, 'byAccount.0', [
      ...rows,
      row(BITCOIN, 'bitcoin'),
      row(ETHEREUM, INTERNAL_ETHER_ADDRESS),
      row(ETHEREUM, qirTokenAddress),
      ...tokens.map((address) => row(ETHEREUM, address)),
    ]),
  );
};
