/*
 * Keeps what was last read of each offering by its id, just as the document had it; `readTerms`
 * does the checking elsewhere. Failures have no entry here, so a failed reading leaves the earlier
 * offering in place.
 */
import { setIfChanged } from '~/lib/path';
import { rehydrate, reset } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { FETCH_OFFERING_SUCCESS, type fetchOfferingSuccess, type Offering } from './actions';

export const STATE_KEY = 'offerings';

export type OfferingsState = { readonly byOfferingId: Readonly<Record<string, Offering>> };
export const INITIAL_STATE: OfferingsState = { byOfferingId: {} };

export default buildReducerForActions(INITIAL_STATE, {
  [FETCH_OFFERING_SUCCESS]: (state, { payload }: ReturnType<typeof fetchOfferingSuccess>) =>
    setIfChanged(state, ['byOfferingId', payload.id], payload.offering),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
  [reset.type]: () => INITIAL_STATE,
});
