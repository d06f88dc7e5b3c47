/*
 * Records the user's choices about usage recording, and whether the latest one allows it. Opting
 * in and opting out share one handler, which adds a timed entry to those before it. A stored slice
 * comes back through rehydrate, and since reset has no case here, the choices outlive it.
 */
import { toLocalISOString } from '~/lib/dateTime';
import { getUnixTimestamp } from '~/native/clock';
import { rehydrate } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { OPT_IN, OPT_OUT, OPT_USER_ACTIONS, type OptUserAction, type optIn, type optOut } from './actions';

export const STATE_KEY = 'dataCollection';

/** `dateTime` in Unix seconds, and the same time for human eyes. */
type Choice = {
  readonly action: OptUserAction;
  readonly dateTime: number;
  readonly dateTimeHuman: string;
};

/** Every choice stays on record, and the last one counts. */
export type DataCollectionState = { readonly userActions: readonly Choice[]; readonly isActive: boolean };
export const INITIAL_STATE: DataCollectionState = { userActions: [], isActive: false };

function handleOpt(
  { userActions }: DataCollectionState,
  { payload: { action } }: ReturnType<typeof optIn | typeof optOut>,
): DataCollectionState {
  const dateTime = getUnixTimestamp();
  const choice = { action, dateTime, dateTimeHuman: toLocalISOString(dateTime) };
  // The flag follows the new choice alone: opt-in and then opt-out leaves two entries and isActive
  // false.
  return { userActions: [...userActions, choice], isActive: action === OPT_USER_ACTIONS.optIn };
}

export default buildReducerForActions(INITIAL_STATE, {
  [OPT_IN]: handleOpt,
  [OPT_OUT]: handleOpt,
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
});
