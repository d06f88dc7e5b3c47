/*
 * Looks up offerings in the store, and gives an empty one where none is known.
 */
import { lookUp } from '~/lib/ownKey';
import type { Offering } from './actions';
import { INITIAL_STATE, type OfferingsState, type STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: OfferingsState };

/**
 * Shared, so that repeated lookups of an unknown id return the same object and do not look like a
 * change.
 */
const NO_OFFERING: Offering = {};

export const getOfferings = (state: Store): OfferingsState['byOfferingId'] =>
  state.offerings?.byOfferingId ?? INITIAL_STATE.byOfferingId;

export const getOffering =
  (id: string) =>
  (state: Store): Offering =>
    lookUp(getOfferings(state), id) ?? NO_OFFERING;
