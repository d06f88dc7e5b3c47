/*
 * Holds the pairs that can be swapped. Published and stored records both go through readPairs, so
 * the state has them in one checked form.
 */
import { setIfChanged } from '~/lib/path';
import { rehydrate, reset } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { PAIRS_UPDATED, type updatedPairs } from './actions';
import { type Pair, readPairs } from './pair';

export const STATE_KEY = 'tokenSwap';

/** In the order of the hosted collection. */
export type TokenSwapState = { readonly pairs: readonly Pair[] };
export const INITIAL_STATE: TokenSwapState = { pairs: [] };

export default buildReducerForActions(INITIAL_STATE, {
  // When the same records are published again the state object stays the same, and the selectors
  // built on it need not compute anew.
  [PAIRS_UPDATED]: (state, { payload }: ReturnType<typeof updatedPairs>) =>
    setIfChanged(state, 'pairs', readPairs(payload.pairs)),
  // Earlier versions stored whatever they were sent.
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, ({ pairs = [] }) => ({ pairs: readPairs(pairs) })),
  [reset.type]: () => INITIAL_STATE,
});
