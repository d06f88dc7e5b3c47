/*
 * Defines the actions through which workflows, screens and reducers speak about the wallet and its
 * chains. The start of the wallet is a request that gets an answer, while the others are plain
 * notices. What concerns a single chain carries its name in the payload, so that one reducer can
 * keep the chains apart.
 */
import type { Blockchain } from '~/lib/asset';
import { messageOf } from '~/lib/namedError';
import type { Block, ChainData, Initialization, PublicKey } from '~/wallet/adapter';
import type { Thunk } from '../shared/actions';
import { requestTriple } from '../shared/requests';

/** Progress of the search for a chain's earlier transactions. */
export type Sync = {
  readonly latestProcessedBlock: number;
  readonly txDiscoveryStatus: 'in_progress' | 'complete';
  readonly assetsComplete: boolean;
  readonly complete: boolean;
};

/**
 * Kept whole because the failure creator is wrapped further down: it puts the message in place of
 * the error before the triple's own creator sees it.
 */
const init = requestTriple('older', 'WALLETS', 'INIT_WALLET', {
  request: (password?: string) => ({ password }),
  success: (adapters: readonly Initialization[]) => ({ adapters }),
});
export const {
  key: INIT_WALLET,
  REQUEST: INIT_WALLET_REQUEST,
  SUCCESS: INIT_WALLET_SUCCESS,
  FAILURE: INIT_WALLET_FAILURE,
  /** Starts the wallet. Without a password, the stored public keys count. */
  request: initWallet,
  success: initWalletSuccess,
} = init;
/** Carries only the text of the error. */
export const initWalletFailure = (error: unknown, thunk?: Thunk) => init.failure(messageOf(error), thunk);

export const RESET_WALLET = 'WALLETS/RESET_WALLET';
export const resetWallet = () => ({ type: RESET_WALLET }) as const;

export const PAUSE_WALLET = 'WALLETS/PAUSE_WALLET';
export const pauseWallet = () => ({ type: PAUSE_WALLET }) as const;

export const RESUME_WALLET = 'WALLETS/RESUME_WALLET';
export const resumeWallet = () => ({ type: RESUME_WALLET }) as const;

export const RESUME_WALLET_SUCCESS = 'WALLETS/RESUME_WALLET/SUCCESS';
export const resumeWalletSuccess = () => ({ type: RESUME_WALLET_SUCCESS }) as const;

export const NEW_BLOCK = 'WALLETS/NEW_BLOCK';
/**
 * The block that was seen last travels along, so a receiver can tell what lies between the two
 * without reading the store.
 */
export const newBlock = (blockchain: Blockchain, block: Block, lastSeenBlock: Block) =>
  ({ type: NEW_BLOCK, payload: { blockchain, block, lastSeenBlock } }) as const;

export const UPDATE_DATA = 'WALLETS/UPDATE_DATA';
/**
 * The chain's data lie flat beside its name, whereas the progress of a search stays nested under
 * `data`.
 */
export const updateData = (blockchain: Blockchain, data: ChainData) =>
  ({ type: UPDATE_DATA, payload: { blockchain, ...data } }) as const;

export const UPDATE_SYNC_DATA = 'WALLETS/UPDATE_SYNC_DATA';
/**
 * Only the fields given here change; the rest of the chain's progress stays as it was.
 */
export const updateSyncData = (blockchain: Blockchain, data: Partial<Sync>) =>
  ({ type: UPDATE_SYNC_DATA, payload: { blockchain, data } }) as const;

export const CONNECTION_ERROR = 'WALLETS/CONNECTION_ERROR';
export const connectionError = (blockchain: Blockchain) =>
  ({ type: CONNECTION_ERROR, payload: { blockchain } }) as const;

export const SAVE_PUBLIC_KEYS = 'WALLETS/SAVE_PUBLIC_KEYS';
/**
 * Saving keys starts the chains afresh: address, blocks and nonce known under the former keys are
 * dropped.
 */
export const savePublicKeys = (publicKeys: readonly PublicKey[]) =>
  ({ type: SAVE_PUBLIC_KEYS, payload: { publicKeys } }) as const;

export const SET_ACTIVE_ACCOUNT = 'WALLETS/SET_ACTIVE_ACCOUNT';
export const setActiveAccount = (activeAccount: number) =>
  ({ type: SET_ACTIVE_ACCOUNT, payload: { activeAccount } }) as const;

export const SET_INTERNAL_IDENTITY = 'WALLETS/SET_INTERNAL_IDENTITY';
export const setInternalIdentity = (internalIdentity: string) =>
  ({ type: SET_INTERNAL_IDENTITY, payload: { internalIdentity } }) as const;

/** Another wallet has moved in: whatever a slice holds of the former one leaves. */
export const WALLET_REPLACED = 'WALLETS/WALLET_REPLACED';
/**
 * Must go out before the new wallet's identity and start are put, or the reset would take those
 * away as well. It also ends work that is still under way for the former wallet.
 */
export const walletReplaced = () => ({ type: WALLET_REPLACED }) as const;
