/*
 * Keeps a list of balance entries for each account and starts account 0 with the built-in assets.
 * Added tokens come in at zero, while totals and the active flag are laid over existing entries by
 * updateEach. The handlers that edit entries return the state they were given when nothing
 * changes, so memoized selectors need not compute again. A replaced wallet or a reset brings back
 * the initial state.
 */
import {
  type Asset,
  type Blockchain,
  bitcoinAsset,
  etherAsset,
  getAssetId,
  litecoinAsset,
  qirTokenAsset,
} from '~/lib/asset';
import { isSameAddress } from '~/lib/ethereumAddress';
import { overlay } from '~/lib/path';
import { rehydrate, reset } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { WALLET_REPLACED } from '../wallets/actions';
import {
  ADD_BALANCES,
  type addBalances,
  DROP_EMPTY,
  type dropEmpty,
  TOGGLE_BALANCE,
  type toggleBalance,
  UPDATE_BALANCES_SUCCESS,
  type updateBalancesSuccess,
} from './actions';

export const STATE_KEY = 'personalBalances';

export type Balance = {
  /** A token's contract, for a coin its word. */
  readonly address: string;
  readonly blockchain: Blockchain;
  readonly assetId: string;
  /** Shown in the personal wallet, not hidden by the user. */
  readonly active: boolean;
  /** In base units. */
  readonly total: string;
};
export type Balances = readonly Balance[];
/**
 * An account without a key counts as an empty list; at the start only account 0 has one.
 */
export type PersonalBalancesState = { readonly byAccount: Readonly<Record<number, Balances>> };

/**
 * Takes the address as it is spelled; ADD_BALANCES puts it into lower case before calling this.
 */
export const getAssetInitialState = ({
  address,
  blockchain,
}: Pick<Asset, 'address' | 'blockchain'>): Balance => ({
  active: true,
  address,
  assetId: getAssetId(blockchain, address),
  blockchain,
  total: '0',
});

/** In the order in which they are shown. */
export const INITIAL_ASSETS = [bitcoinAsset, etherAsset, qirTokenAsset, litecoinAsset];
export const ACCOUNT_INITIAL_STATE: Balances = INITIAL_ASSETS.map(getAssetInitialState);
export const INITIAL_STATE: PersonalBalancesState = { byAccount: { 0: ACCOUNT_INITIAL_STATE } };

export default buildReducerForActions(INITIAL_STATE, {
  [ADD_BALANCES]: (state, { payload }: ReturnType<typeof addBalances>) => {
    const { account, blockchain, addresses = [] } = payload;
    const balances = state.byAccount[account] ?? [];
    // Listed addresses are put into lower case as well, since the built-in ones may be spelled
    // otherwise.
    const listed = new Set(balances.map(({ address }) => address.toLowerCase()));
    // The Set removes repeats within the action, the filter what is listed already: 0xAB and 0xab
    // together add one entry, 0xab, and a second such action adds none.
    const added = [...new Set(addresses.map((address) => address.toLowerCase()))]
      .filter((address) => !listed.has(address))
      .map((address) => getAssetInitialState({ address, blockchain }));
    return added.length === 0 ? state : withBalances(state, account, [...balances, ...added]);
  },

  [DROP_EMPTY]: (state, { payload }: ReturnType<typeof dropEmpty>) => {
    const { account, blockchain, addresses } = payload;
    const balances = state.byAccount[account] ?? [];
    // An entry goes only if its total is exactly '0', its chain matches and its address is in the
    // list in the same spelling. A token that has received something in the meantime therefore
    // stays.
    const kept = balances.filter(
      (balance) =>
        balance.total !== '0' || balance.blockchain !== blockchain || !addresses.includes(balance.address),
    );
    return kept.length === balances.length ? state : withBalances(state, account, kept);
  },

  // Letter case does not matter here: ETHER hides the entry ether. The empty object leaves an
  // entry as it is.
  [TOGGLE_BALANCE]: (state, { payload }: ReturnType<typeof toggleBalance>) =>
    updateEach(state, payload.account, ({ address }) =>
      isSameAddress(address, payload.address) ? { active: payload.active } : {},
    ),

  // Totals are found by the entry's exact address. An entry that the payload leaves out keeps its
  // total, and an address without an entry adds nothing.
  [UPDATE_BALANCES_SUCCESS]: (state, { payload }: ReturnType<typeof updateBalancesSuccess>) =>
    updateEach(state, payload.account, ({ address, blockchain }) =>
      blockchain === payload.blockchain && Object.hasOwn(payload.balances, address)
        ? payload.balances[address]!
        : {},
    ),

  [WALLET_REPLACED]: () => INITIAL_STATE,
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
  [reset.type]: () => INITIAL_STATE,
});

const withBalances = (
  state: PersonalBalancesState,
  account: number,
  balances: Balances,
): PersonalBalancesState => ({ ...state, byAccount: { ...state.byAccount, [account]: balances } });

/** Entries that do not change stay the same objects, and so does the state when none does. */
function updateEach(
  state: PersonalBalancesState,
  account: number,
  fieldsOf: (balance: Balance) => Partial<Balance>,
): PersonalBalancesState {
  const balances = state.byAccount[account] ?? [];
  const updated = balances.map((balance) => overlay(balance, fieldsOf(balance)));
  // For an account that is not in the state the list is empty and every gives true, so no key is
  // created for it.
  return updated.every((balance, index) => balance === balances[index])
    ? state
    : withBalances(state, account, updated);
}
