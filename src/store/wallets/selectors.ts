import { createSelector } from 'reselect';
import { BLOCKCHAINS, type Blockchain } from '~/lib/asset';
import { getUnixTimestamp } from '~/native/clock';
import type { Block, PublicKey } from '~/wallet/adapter';
import type { Sync } from './actions';
import type { Chain, Chains, STATE_KEY, WalletsState } from './reducer';

type Store = { readonly [STATE_KEY]?: WalletsState };

const NO_CHAINS: Chains = {};
const NO_SYNC: Partial<Sync> = {};

export const isInitialized = (state: Store): boolean => state.wallets?.initialized ?? false;
export const getActiveAccount = (state: Store): number => state.wallets?.activeAccount ?? 0;
export const getInternalIdentity = (state: Store): string => state.wallets?.internalIdentity ?? '';

/** The chains of the active account, as everything below. */
export const getBlockchains = (state: Store): Chains =>
  state.wallets?.accounts[getActiveAccount(state)]?.blockchains ?? NO_CHAINS;

export const getBlockchain =
  (blockchain: Blockchain) =>
  (state: Store): Partial<Chain> | undefined =>
    getBlockchains(state)[blockchain];

export const getAddress =
  (blockchain: Blockchain) =>
  (state: Store): string | undefined =>
    getBlockchains(state)[blockchain]?.address;

export const getLatestBlock =
  (blockchain: Blockchain) =>
  (state: Store): Block | undefined =>
    getBlockchains(state)[blockchain]?.latestBlock;

/** Unix seconds: the later one of the clock's and the latest block's. The clock of a device may be days behind. */
export const getLatestTime =
  (blockchain: Blockchain) =>
  (state: Store): number =>
    Math.max(getUnixTimestamp(), getLatestBlock(blockchain)(state)?.timestamp ?? 0);

export const getBlockhainSyncData =
  (blockchain: Blockchain) =>
  (state: Store): Partial<Sync> =>
    getBlockchains(state)[blockchain]?.sync ?? NO_SYNC;

/** The highest that was counted. A payment takes its own from `findNonce`, which knows the notes. */
export const getBlockchainNonce =
  (blockchain: Blockchain) =>
  (state: Store): number =>
    getBlockchains(state)[blockchain]?.nonce ?? 0;

export const getPublicKeys = createSelector([getBlockchains], (chains): readonly PublicKey[] =>
  entriesOf(chains).map(([name, { publicKey = '' }]) => ({ name, publicKey })),
);

/** Every blockchain has its public key, so that an unlock needs no password. */
export const isGenerated = createSelector(
  [getPublicKeys],
  (keys): boolean => keys.length >= BLOCKCHAINS.length && keys.every(({ publicKey }) => publicKey !== ''),
);

/** The search for earlier transactions goes on. */
export const isSynching = createSelector([getBlockchains], (chains): boolean =>
  entriesOf(chains).some(([, { sync }]) => sync?.complete !== true),
);

export const getBlockchainsWithConnectionErrors = createSelector(
  [getBlockchains],
  (chains): readonly Blockchain[] =>
    entriesOf(chains).flatMap(([name, { isServerOffline }]) => (isServerOffline ? [name] : [])),
);

const entriesOf = (chains: Chains): [Blockchain, Partial<Chain>][] =>
  Object.entries(chains) as [Blockchain, Partial<Chain>][];
