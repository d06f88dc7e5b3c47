import { setIfChanged } from '~/lib/path';
import { buildReducerForActions } from '../shared/reducer';
import { WALLET_REPLACED } from '../wallets/actions';
import { type getPBtcDepositAddressCompleted, PTokensActions } from './actions';

export const STATE_KEY = 'ptokens';

export type PTokensState = {
  /** Bitcoin that is sent there arrives as a token at the wallet's Ethereum address. Null until this run knows it. */
  readonly pbtc: { readonly depositAddress: string | null };
};
export const INITIAL_STATE: PTokensState = { pbtc: { depositAddress: null } };

/** Nothing is taken back from an earlier run: each one asks anew. */
export default buildReducerForActions(INITIAL_STATE, {
  [PTokensActions.GetPBtcDepositAddressCompleted]: (
    state,
    { payload }: ReturnType<typeof getPBtcDepositAddressCompleted>,
  ) => setIfChanged(state, 'pbtc.depositAddress', payload.depositAddress),
  /** What arrives at the address belongs to the former wallet. */
  [WALLET_REPLACED]: () => INITIAL_STATE,
});
