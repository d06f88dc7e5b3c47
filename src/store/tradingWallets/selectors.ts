/*
 * Reads the trading wallet of the active account and works out whether an upgrade is due or under
 * way. When the state or the account's entry is missing, an empty wallet takes its place, so the
 * answers are undefined or false and nothing throws. Activations come from the notes of the outbox
 * instead, and are not sorted by account. Selectors about a contract take its key first and the
 * state second.
 */
import type { Note } from '../outbox/note';
import { getNotes } from '../outbox/selectors';
import { getActiveAccount } from '../wallets/selectors';
import { ACTIVATION_INTENT, type ContractKey } from './actions';
import {
  ACTIVATION_STATUS_CONFIRMED,
  ACTIVATION_STATUS_PENDING,
  type ActivationStatus,
  INITIAL_ACCOUNT_STATE,
  type STATE_KEY,
  type TradingWallet,
  type TradingWalletsState,
} from './reducer';

type Store = { readonly [STATE_KEY]?: TradingWalletsState } & Parameters<typeof getActiveAccount>[0];

/** That of the active account, as everything below. */
const getActiveTradingWallet = (state: Store): TradingWallet =>
  state.tradingWallets?.accounts[getActiveAccount(state)] ?? INITIAL_ACCOUNT_STATE;

export const activationStatus = (state: Store): ActivationStatus | undefined =>
  getActiveTradingWallet(state).activationStatus;
export const isPending = (state: Store): boolean => activationStatus(state) === ACTIVATION_STATUS_PENDING;
export const isConfirmed = (state: Store): boolean => activationStatus(state) === ACTIVATION_STATUS_CONFIRMED;

/** Those that were sent and are not settled for good: the chain may take back even what is in a block. */
export const getActivations = (state: Parameters<typeof getNotes>[0]): readonly Note[] =>
  getNotes(state).filter(({ intent }) => intent === ACTIVATION_INTENT);

/**
 * Gone once the wallet is confirmed, although the note of the same activation may still be in the
 * outbox.
 */
export const activationTransactionHash = (state: Store): string | undefined =>
  getActiveTradingWallet(state).activationTransaction;
export const tradingWalletAddress = (state: Store): string | undefined =>
  getActiveTradingWallet(state).tradingWalletAddress;

export const updateTradingWalletTransaction =
  (key: ContractKey) =>
  (state: Store): string | undefined =>
    getActiveTradingWallet(state)[key]?.updateTransaction;

/**
 * Belongs to the newest contract, not to the one in use, so it is the same for each account.
 */
export const latestTradingWalletVersion =
  (key: ContractKey) =>
  (state: Store): number | undefined =>
    state.tradingWallets?.[key].version;

/** The trading wallet uses another contract than the newest. The spelling of both counts. */
export const tradingWalletMustBeUpdated =
  (key: ContractKey) =>
  (state: Store): boolean => {
    const current = getActiveTradingWallet(state)[key]?.address;
    const newest = state.tradingWallets?.[key].address;
    // As long as either address is unknown no upgrade is due. With '0x1' in use and '0x2' as the
    // newest one is; the reducer takes over the newest spelling so that capitals alone make no
    // difference here.
    return Boolean(current && newest) && current !== newest;
  };

/**
 * A hash alone is not enough: when the address in use is already the newest, nothing is pending
 * even if the hash is still stored.
 */
export const tradingWalletUpdatePending =
  (key: ContractKey) =>
  (state: Store): boolean =>
    updateTradingWalletTransaction(key)(state) !== undefined && tradingWalletMustBeUpdated(key)(state);
