/*
 * Holds what the trading wallets own, as one list of entries per account. A successful update
 * swaps the whole list of its account, so an asset absent from the answer disappears; each balance
 * gains its asset id and blockchain on the way in. A replaced wallet, a failed wallet generation
 * and a reset each bring back the initial state, which drops the lists of all accounts at once.
 */
import { ETHEREUM, getAssetId } from '~/lib/asset';
import { setIfChanged } from '~/lib/path';
import { rehydrate, reset } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { GENERATE_TRADING_WALLET_FAILURE } from '../tradingWallets/actions';
import { WALLET_REPLACED } from '../wallets/actions';
import { type TradingBalance, UPDATE_BALANCES_SUCCESS, type updateBalancesSuccess } from './actions';

export const STATE_KEY = 'tradingBalances';

export type TradingBalanceEntry = TradingBalance & {
  readonly assetId: string;
  readonly blockchain: typeof ETHEREUM;
};

export type TradingBalancesState = {
  readonly byAccount: Readonly<Record<number, readonly TradingBalanceEntry[]>>;
};
/**
 * Only account 0 starts with a list. Other accounts have no key before their first update, so
 * readers must expect undefined there.
 */
export const INITIAL_STATE: TradingBalancesState = { byAccount: { 0: [] } };

export default buildReducerForActions(INITIAL_STATE, {
  [UPDATE_BALANCES_SUCCESS]: (state, { payload }: ReturnType<typeof updateBalancesSuccess>) =>
    setIfChanged(
      state,
      ['byAccount', String(payload.account)],
      payload.balances.map(({ address, available, total }) => ({
        address,
        assetId: getAssetId(ETHEREUM, address),
        blockchain: ETHEREUM,
        available,
        total,
      })),
    ),
  [WALLET_REPLACED]: () => INITIAL_STATE,
  [GENERATE_TRADING_WALLET_FAILURE]: () => INITIAL_STATE,
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
  [reset.type]: () => INITIAL_STATE,
});
