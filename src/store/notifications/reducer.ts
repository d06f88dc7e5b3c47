/*
 * Keeps what lies over the pages: one dialog, a line of snackbars, the loader, and the record of
 * remote dialogs already seen. A snackbar enters as QUEUE, and later actions move it to SHOW and
 * DISMISS until a cleaning removes it; the reducer itself plans no times. After a restart the seen
 * dialogs alone are taken back from the saved state.
 */
import { isEqual } from '~/lib/equality';
import { setIfChanged } from '~/lib/path';
import { now } from '~/native/clock';
import { rehydrate } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import {
  ADD_SEEN_DIALOG,
  ADD_SNACKBAR,
  type addSeenDialog,
  type addSnackbar,
  CLEAN_SNACKBARS,
  CLOSE_DIALOG,
  type Dialog,
  SET_SNACKBAR_STATUS,
  SHOW_DIALOG,
  type Snackbar,
  type SnackbarStatus,
  START_LOADER,
  STOP_LOADER,
  type setSnackbarStatus,
  type showDialog,
  TAKE_BACK_SNACKBAR,
  type takeBackSnackbar,
} from './actions';

/**
 * The selectors read `state.notifications`, so the reducer has to be mounted under this very name.
 */
export const STATE_KEY = 'notifications';

export type QueuedSnackbar = Snackbar & { readonly status: SnackbarStatus };

/** `seenAt` in Unix seconds, and the same time for human eyes. */
export type SeenDialog = {
  readonly dialogId: string;
  readonly seenAt: number;
  readonly seenAtHuman: string;
};

export type NotificationsState = {
  /**
   * Absent while there is none. An empty object counts as a dialog that is showing.
   */
  readonly dialog?: Dialog;
  /** In order of arrival, the one on the screen among them. */
  readonly snackbars: readonly QueuedSnackbar[];
  /**
   * A flag and not a count, so that starts cannot pile up.
   */
  readonly loader: boolean;
  /** Remote dialogs and banners that are not shown again. */
  readonly seenDialogs: readonly SeenDialog[];
};

export const INITIAL_STATE: NotificationsState = { snackbars: [], loader: false, seenDialogs: [] };

export default buildReducerForActions(INITIAL_STATE, {
  // The new dialog replaces the old one whole; no button or icon of the old one shines through.
  [SHOW_DIALOG]: (state, { payload }: ReturnType<typeof showDialog>) => ({ ...state, dialog: payload }),
  [CLOSE_DIALOG]: ({ dialog: _, ...state }) => state,

  [ADD_SNACKBAR]: (state, { payload }: ReturnType<typeof addSnackbar>) => {
    const last = state.snackbars.at(-1);
    // Compares with the last entry alone, whatever its status: a, b, b, a becomes a, b, a. The id
    // is not compared, so the id of a dropped repeat is not in the list, and taking it back has no
    // effect.
    if (last && isEqual(look(last), look(payload))) return state;
    return { ...state, snackbars: [...state.snackbars, { ...payload, status: 'QUEUE' as const }] };
  },
  [SET_SNACKBAR_STATUS]: (state, { payload: { id, status } }: ReturnType<typeof setSnackbarStatus>) => ({
    ...state,
    snackbars: state.snackbars.map((snackbar) =>
      snackbar.id === id ? setIfChanged(snackbar, 'status', status) : snackbar,
    ),
  }),
  // One that still waits is removed at once. One on the screen gets DISMISS instead, so that it
  // can leave in the usual way before the cleaning.
  [TAKE_BACK_SNACKBAR]: (state, { payload: { id } }: ReturnType<typeof takeBackSnackbar>) => ({
    ...state,
    snackbars: state.snackbars
      .filter((snackbar) => snackbar.id !== id || snackbar.status !== 'QUEUE')
      .map((snackbar) => (snackbar.id === id ? setIfChanged(snackbar, 'status', 'DISMISS') : snackbar)),
  }),
  [CLEAN_SNACKBARS]: (state) => ({
    ...state,
    snackbars: state.snackbars.filter(({ status }) => status !== 'DISMISS'),
  }),

  [START_LOADER]: (state) => setIfChanged(state, 'loader', true),
  [STOP_LOADER]: (state) => setIfChanged(state, 'loader', false),

  // Adds without looking for the same id: seen twice, a dialog has two entries.
  [ADD_SEEN_DIALOG]: (state, { payload: { dialogId } }: ReturnType<typeof addSeenDialog>) => ({
    ...state,
    seenDialogs: [...state.seenDialogs, { dialogId, ...seenNow() }],
  }),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, ({ seenDialogs = [] }) => ({ seenDialogs })),
});

/** What the user can tell two snackbars apart by. */
const look = ({ icon, text, color }: Snackbar) => [icon, text, color];

function seenNow(): Omit<SeenDialog, 'dialogId'> {
  // One reading serves both fields. The clock counts milliseconds, and the fraction is cut off:
  // 1797694121700 gives 1797694121.
  const time = now();
  // The name of the time zone, in parentheses at the end, is in the device's language.
  const seenAtHuman = String(new Date(time)).replace(/ \(.*/, '');
  return { seenAt: Math.floor(time / 1000), seenAtHuman };
}
