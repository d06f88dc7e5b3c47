/*
 * Keeps for each account the trading wallet's address, its activation and the contracts it uses,
 * beside the newest contracts, which are shared by the accounts. An activation is pending from the
 * moment its note is taken, confirmed once the wallet is found, and pending or forgotten when a
 * later search finds none. An upgrade is a hash beside the contract's address, removed when it is
 * confirmed, fails or is reset. That an upgrade is due is not stored: the selectors compare the
 * address in use with the newest one, letter by letter.
 */
import { isSameAddress } from '~/lib/ethereumAddress';
import { add0x } from '~/lib/hex';
import { immutableDelete, setIfChanged } from '~/lib/path';
import { rehydrate, reset } from '../core/actions';
import { noteTaken } from '../outbox/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { WALLET_REPLACED } from '../wallets/actions';
import {
  ACTIVATION_INTENT,
  type ContractKey,
  GENERATE_TRADING_WALLET_FAILURE,
  GENERATE_TRADING_WALLET_SUCCESS,
  type generateTradingWalletFailure,
  type generateTradingWalletSuccess,
  SET_TRADING_WALLET_CURRENT,
  SET_TRADING_WALLET_LATEST,
  type setTradingWalletCurrent,
  type setTradingWalletLatest,
  UPDATE_TRADING_WALLET_CONFIRMED,
  UPDATE_TRADING_WALLET_FAILED,
  UPDATE_TRADING_WALLET_SUCCESS,
  type updateTradingWalletSuccess,
  type updateTradingWalletTxConfirmed,
  type updateTradingWalletTxFailed,
} from './actions';

export const STATE_KEY = 'tradingWallets';

export const ACTIVATION_STATUS_ACTIVATE = 'activate';
export const ACTIVATION_STATUS_PENDING = 'pending';
export const ACTIVATION_STATUS_CONFIRMED = 'confirmed';
export type ActivationStatus =
  typeof ACTIVATION_STATUS_ACTIVATE | typeof ACTIVATION_STATUS_PENDING | typeof ACTIVATION_STATUS_CONFIRMED;

type Contract = { readonly address?: string; readonly version?: number };
type OwnContract = {
  /** The one that the trading wallet uses. */
  readonly address?: string;
  /** Of an upgrade that is under way. */
  readonly updateTransaction?: string;
};

export type TradingWallet = { readonly [Key in ContractKey]?: OwnContract } & {
  readonly activationStatus?: ActivationStatus;
  /** Its hash, as long as it is under way. */
  readonly activationTransaction?: string;
  /**
   * Written together with the confirmed status, and removed together with it when a search finds
   * no wallet.
   */
  readonly tradingWalletAddress?: string;
};

/** At the top the newest contracts, which all trading wallets should use. */
export type TradingWalletsState = { readonly [Key in ContractKey]: Contract } & {
  /**
   * By account number. Just account 0 is there from the start, so a reader must expect a missing
   * entry.
   */
  readonly accounts: Readonly<Record<number, TradingWallet>>;
};

export const INITIAL_ACCOUNT_STATE: TradingWallet = {};
export const INITIAL_STATE: TradingWalletsState = {
  logic: {},
  exchange: {},
  accounts: { 0: INITIAL_ACCOUNT_STATE },
};

/**
 * The number becomes a key of text: pathOf(0, 'logic', 'address') gives ['accounts', '0', 'logic',
 * 'address'].
 */
const pathOf = (account: number, ...keys: string[]) => ['accounts', String(account), ...keys];

/** An address that is not known is not kept. */
const setAddress = (state: TradingWalletsState, path: readonly string[], address?: string | null) =>
  address ? setIfChanged(state, path, address) : immutableDelete(state, path);

const toPending = (activationTransaction: string): TradingWallet => ({
  activationTransaction,
  activationStatus: ACTIVATION_STATUS_PENDING,
});

/**
 * Leaves the address alone. After a failure it still differs from the newest one, so the upgrade
 * can be offered again.
 */
const endUpdate = (state: TradingWalletsState, key: ContractKey, account: number) =>
  immutableDelete(state, pathOf(account, key, 'updateTransaction'));

export default buildReducerForActions(INITIAL_STATE, {
  [GENERATE_TRADING_WALLET_SUCCESS]: (
    state,
    { payload }: ReturnType<typeof generateTradingWalletSuccess>,
  ) => {
    // The hash of the activation goes, while contracts that are already known stay. An account
    // without an entry starts from an empty one.
    const { activationTransaction: _, ...account } = state.accounts[payload.account] ?? {};
    return setIfChanged(state, pathOf(payload.account), {
      ...account,
      activationStatus: ACTIVATION_STATUS_CONFIRMED,
      tradingWalletAddress: add0x(payload.wallet),
    });
  },
  // Replaces the whole account: the contracts that were known belonged to a wallet that is not
  // there now. A hash makes the account pending again, and without one nothing is left of it.
  [GENERATE_TRADING_WALLET_FAILURE]: (
    state,
    { payload: { account, activation } }: ReturnType<typeof generateTradingWalletFailure>,
  ) => setIfChanged(state, pathOf(account), activation ? toPending(activation) : INITIAL_ACCOUNT_STATE),
  [SET_TRADING_WALLET_LATEST]: (state, { payload }: ReturnType<typeof setTradingWalletLatest>) => {
    const { key, address, version } = payload;
    // Replaces the whole entry, so an address or version that is missing now is not kept from
    // before. A version of 0 is left out like a missing one.
    return setIfChanged(state, key, { ...(address && { address }), ...(version && { version }) });
  },
  [SET_TRADING_WALLET_CURRENT]: (state, { payload }: ReturnType<typeof setTradingWalletCurrent>) => {
    const { key, account, address } = payload;
    // Settings write addresses in capitals too. In another spelling the same contract would count as an older one.
    const newest = state[key].address;
    // With '0xab' as the newest, a reported '0xAB' is stored as '0xab', and no upgrade is due. A
    // missing address passes through unchanged, and setAddress then deletes the entry.
    const spelling = newest && address && isSameAddress(newest, address) ? newest : address;
    return setAddress(state, pathOf(account, key, 'address'), spelling);
  },
  [UPDATE_TRADING_WALLET_SUCCESS]: (state, { payload }: ReturnType<typeof updateTradingWalletSuccess>) =>
    setIfChanged(state, pathOf(payload.account, payload.key, 'updateTransaction'), payload.hash),
  // The action brings no address: the newest one in the state at this moment is copied to the
  // account, which ends the need for the upgrade. The workflow asks the contracts again right
  // afterwards.
  [UPDATE_TRADING_WALLET_CONFIRMED]: (
    state,
    { payload: { key, account } }: ReturnType<typeof updateTradingWalletTxConfirmed>,
  ) => setAddress(endUpdate(state, key, account), pathOf(account, key, 'address'), state[key].address),
  [UPDATE_TRADING_WALLET_FAILED]: (state, { payload }: ReturnType<typeof updateTradingWalletTxFailed>) =>
    endUpdate(state, payload.key, payload.account),
  // Who has a trading wallet gets no second one: the status would wait for it for ever.
  [noteTaken.type]: (state, { payload: { note } }: ReturnType<typeof noteTaken>) =>
    note.intent !== ACTIVATION_INTENT || state.accounts[0]?.tradingWalletAddress
      ? state
      : setIfChanged(state, pathOf(0), {
          ...state.accounts[0],
          ...toPending(note.hash),
        }),
  // The newest contracts stay, as they do not depend on whose wallet it is.
  [WALLET_REPLACED]: (state) => setIfChanged(state, 'accounts', INITIAL_STATE.accounts),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
  // The history is empty now, so that nobody would ever hear what became of these. If one is mined, the contracts tell.
  [reset.type]: (state) => {
    const accounts = Object.entries(state.accounts).map(([account, wallet]) => [
      account,
      forgetPending(wallet),
    ]);
    return setIfChanged(state, 'accounts', Object.fromEntries(accounts));
  },
});

/**
 * Takes the hash and the status out and puts the status back unless it was pending. A pending
 * activation with hash '0x1' thus becomes an empty object, while a confirmed wallet keeps its
 * status and address.
 */
function forgetPending({ activationTransaction, activationStatus, ...wallet }: TradingWallet): TradingWallet {
  // The empty list skips a contract that is not known, so no entry is made up for it.
  const settled = (['logic', 'exchange'] as const).flatMap((key) =>
    wallet[key] ? [[key, immutableDelete(wallet[key], 'updateTransaction')]] : [],
  );
  const isPending = activationStatus === ACTIVATION_STATUS_PENDING;
  return {
    ...wallet,
    ...(!isPending && activationStatus && { activationStatus }),
    ...Object.fromEntries(settled),
  };
}
