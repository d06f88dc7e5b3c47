/*
 * Reads the ptokens slice of the state, falling back to the reducer's initial values while there
 * is none.
 */
import { INITIAL_STATE, type PTokensState, type STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: PTokensState };

export const getPbtc = (state: Store): PTokensState['pbtc'] => state.ptokens?.pbtc ?? INITIAL_STATE.pbtc;
/** Null when there is none. */
export const getPbtcDepositAddress = (state: Store): string | null => getPbtc(state).depositAddress;
