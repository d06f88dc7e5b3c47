/*
 * Tells whether the user has chosen yet and whether recording is on; without the slice, both are
 * false.
 */
import type { DataCollectionState, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: DataCollectionState };

/** Until then the user is asked. */
export const isUserDecisionExpressed = ({ dataCollection }: Store): boolean =>
  (dataCollection?.userActions.length ?? 0) > 0;
export const isActive = ({ dataCollection }: Store): boolean => dataCollection?.isActive ?? false;
