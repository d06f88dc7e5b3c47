/*
 * Keeps the token ids of each lending service. Delivered and stored data pass the same reader, so
 * selectors find one shape whatever the source.
 */
import { setIfChanged } from '~/lib/path';
import { type Checked, open, sifted, siftedMap, text } from '~/lib/schema';
import { rehydrate, reset } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { LOANS_UPDATE, type updateLoans } from './actions';

export const STATE_KEY = 'loans';

export type LoansState = {
  /** `assets` are the ids of the tokens that show a position with the service, in lower case. */
  readonly byService: Checked<typeof readServices>;
};
/**
 * The id passes text before toLowerCase, as its type is unknown until then: '0xAB' becomes '0xab'.
 */
const readServices = siftedMap(open({ assets: sifted((id) => text(id).toLowerCase()) }));
export const INITIAL_STATE: LoansState = { byService: {} };

export default buildReducerForActions(INITIAL_STATE, {
  [LOANS_UPDATE]: (state, { payload }: ReturnType<typeof updateLoans>) =>
    setIfChanged(state, 'byService', readServices(payload)),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, open({ byService: readServices })),
  // Unlike the identity status, these lists do not outlast a reset.
  [reset.type]: () => INITIAL_STATE,
});
