/*
 * Reduces the wallet actions to one record per account, which holds what is known of each chain:
 * key, address, latest block, sync progress and nonce. Every change to a chain lands under the
 * active account, whose path toChains builds. An opening or a save of keys hands over a whole set
 * of chains, while what the polls bring goes through updateChain, one chain at a time. Locking
 * only clears `initialized`; a replaced wallet or a reset returns to INITIAL_STATE.
 */
import { BLOCKCHAIN_SYNC_STATUS, type Blockchain } from '~/lib/asset';
import { deepSetIfChanged, get, overlay, set, setIfChanged } from '~/lib/path';
import type { Block } from '~/wallet/adapter';
import { rehydrate, reset } from '../core/actions';
import type { Action } from '../shared/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import {
  CONNECTION_ERROR,
  type connectionError,
  INIT_WALLET_SUCCESS,
  type initWalletSuccess,
  NEW_BLOCK,
  type newBlock,
  RESET_WALLET,
  SAVE_PUBLIC_KEYS,
  SET_ACTIVE_ACCOUNT,
  SET_INTERNAL_IDENTITY,
  type Sync,
  type savePublicKeys,
  type setActiveAccount,
  type setInternalIdentity,
  UPDATE_DATA,
  UPDATE_SYNC_DATA,
  type updateData,
  type updateSyncData,
  WALLET_REPLACED,
} from './actions';

/**
 * The store type in the selectors is keyed by this, and takeBack gets the same key to find the
 * stored part.
 */
export const STATE_KEY = 'wallets';

export type Chain = {
  readonly address: string;
  /** The last one that the monitor saw. */
  readonly latestBlock: Block;
  readonly sync: Sync;
  /** What the chain's adapter is initialised from. */
  readonly publicKey: string;
  /** The next one, on Ethereum. */
  readonly nonce?: number;
  /** Nobody answered when the chain was last asked. */
  readonly isServerOffline?: boolean;
};

/** In the order of `BLOCKCHAINS`. Between the first derivation and the first unlock a chain has its key alone. */
export type Chains = { readonly [Name in Blockchain]?: Partial<Chain> };
export type Account = { readonly blockchains: Chains; readonly name: string };

export type WalletsState = {
  /** The adapters run. */
  readonly initialized: boolean;
  readonly activeAccount: number;
  /**
   * Empty means none yet: the workflow makes one after deriving keys when it finds nothing here.
   */
  readonly internalIdentity: string;
  readonly accounts: Readonly<Record<number, Account>>;
};

/**
 * Fills the gaps of a chain when its wallet opens. A poll fails for a chain without `latestBlock`,
 * so a chain that has its key alone needs these values first.
 */
export const INITIAL_BLOCKCHAIN_STATE: Chain = {
  address: '',
  latestBlock: { hash: '', id: 0, timestamp: 0 },
  sync: {
    latestProcessedBlock: 0,
    txDiscoveryStatus: BLOCKCHAIN_SYNC_STATUS.inProgress,
    assetsComplete: false,
    complete: false,
  },
  publicKey: '',
};
export const INITIAL_ACCOUNT_STATE: Account = { blockchains: {}, name: '' };
export const INITIAL_STATE: WalletsState = {
  initialized: false,
  activeAccount: 0,
  internalIdentity: '',
  accounts: { 0: INITIAL_ACCOUNT_STATE },
};

export default buildReducerForActions(INITIAL_STATE, {
  [INIT_WALLET_SUCCESS]: (state, { payload }: ReturnType<typeof initWalletSuccess>) => {
    const known = get<Chains>(state, toChains(state), {});
    // Later spreads win: what the adapter started with, then what was known, then the defaults. A
    // chain known with nonce 5 keeps it unless its adapter brings another.
    const chains = payload.adapters.map(({ name, ...started }) => [
      name,
      { ...INITIAL_BLOCKCHAIN_STATE, ...known[name], ...started },
    ]);
    return deepSetIfChanged(
      setIfChanged(state, 'initialized', true),
      toChains(state),
      Object.fromEntries(chains),
    );
  },

  /** Whatever else was known of the chains belongs to the keys that were stored before. */
  [SAVE_PUBLIC_KEYS]: (state, { payload }: ReturnType<typeof savePublicKeys>) =>
    deepSetIfChanged(
      state,
      toChains(state),
      Object.fromEntries(payload.publicKeys.map(({ name, publicKey }) => [name, { publicKey }])),
    ),

  // A block that lacks a field gets the zero value for it, not that of the block before. Its
  // arrival also proves that the server answers again.
  [NEW_BLOCK]: (state, { payload }: ReturnType<typeof newBlock>) =>
    updateChain(state, payload.blockchain, () => ({
      latestBlock: { ...INITIAL_BLOCKCHAIN_STATE.latestBlock, ...payload.block },
      isServerOffline: false,
    })),

  // `blockchain` only tells where to write, so it is split off and never becomes a field of the
  // chain.
  [UPDATE_DATA]: (state, { payload: { blockchain, ...data } }: ReturnType<typeof updateData>) =>
    updateChain(state, blockchain, () => data),

  // Merges into the earlier progress, so an update of `complete` alone leaves
  // `latestProcessedBlock` as it was. A chain without `sync` starts from nothing, hence the cast.
  [UPDATE_SYNC_DATA]: (state, { payload }: ReturnType<typeof updateSyncData>) =>
    updateChain(state, payload.blockchain, ({ sync }) => ({ sync: { ...sync, ...payload.data } as Sync })),

  // An error that names no blockchain concerns no chain here and leaves the state as it is.
  [CONNECTION_ERROR]: (state, { payload }: Action<string, ReturnType<typeof connectionError>['payload']>) =>
    payload?.blockchain ? updateChain(state, payload.blockchain, () => ({ isServerOffline: true })) : state,

  // Keys and chains stay, so that the next unlock can start from the stored keys.
  [RESET_WALLET]: (state) => setIfChanged(state, 'initialized', false),
  // Drops keys, identity and accounts together. The workflow therefore puts this before it saves
  // the new keys, which would otherwise be lost.
  [WALLET_REPLACED]: () => INITIAL_STATE,
  [SET_ACTIVE_ACCOUNT]: (state, { payload }: ReturnType<typeof setActiveAccount>) => ({
    ...state,
    ...payload,
  }),
  [SET_INTERNAL_IDENTITY]: (state, { payload }: ReturnType<typeof setInternalIdentity>) => ({
    ...state,
    ...payload,
  }),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, (stored) => ({ ...stored, initialized: false })),
  [reset.type]: () => INITIAL_STATE,
});

/**
 * With account 0 active this gives accounts, 0, blockchains; updateChain appends the name of the
 * chain.
 */
const toChains = ({ activeAccount }: WalletsState): readonly string[] => [
  'accounts',
  String(activeAccount),
  'blockchains',
];

/** Polls bring the same fields again and again: the state changes only when one of them does. */
function updateChain(
  state: WalletsState,
  blockchain: Blockchain,
  fieldsOf: (chain: Partial<Chain>) => Partial<Chain>,
): WalletsState {
  const path = [...toChains(state), blockchain];
  const chain = get<Partial<Chain>>(state, path, {});
  const updated = overlay(chain, fieldsOf(chain));
  // Compared by identity: the same object back from `overlay` means that no field differs, and the
  // old state keeps its memoised selectors from running again.
  return updated === chain ? state : set(state, path, updated);
}
