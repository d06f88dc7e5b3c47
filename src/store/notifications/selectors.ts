import { createSelector } from 'reselect';
import { isLocked } from '../navigator/selectors';
import { isLoading } from '../ui/selectors';
import type { Dialog } from './actions';
import type { NotificationsState, QueuedSnackbar, SeenDialog, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: NotificationsState };

const NO_DIALOG: Dialog = {};
const NO_SNACKBARS: readonly QueuedSnackbar[] = [];
const NONE_SEEN: readonly SeenDialog[] = [];

export const getDialog = (state: Store): Dialog => state.notifications?.dialog ?? NO_DIALOG;
export const isDialogShowing = (state: Store): boolean => state.notifications?.dialog !== undefined;

/**
 * While the wallet is locked, a dialog waits: its buttons could lead past the lock, and one without buttons would keep
 * the user out.
 */
export const isDialogOnScreen = (state: Store & Parameters<typeof isLocked>[0]): boolean =>
  isDialogShowing(state) && !isLocked(state);

export const getSnackbars = (state: Store): readonly QueuedSnackbar[] =>
  state.notifications?.snackbars ?? NO_SNACKBARS;

export const getQueuedSnackbars = createSelector([getSnackbars], (snackbars) =>
  snackbars.filter(({ status }) => status === 'QUEUE'),
);

export const getDismissedSnackbars = createSelector([getSnackbars], (snackbars) =>
  snackbars.filter(({ status }) => status === 'DISMISS'),
);

export type ShowingSnackbar = Partial<QueuedSnackbar> & { readonly text: string; readonly show: boolean };

/** The one on the screen. While it leaves, `show` is false already. */
export const getShowingSnackbar = createSelector([getSnackbars], (snackbars): ShowingSnackbar => {
  const showing = snackbars.find(({ status }) => status !== 'QUEUE');
  return showing ? { ...showing, show: showing.status === 'SHOW' } : { text: '', show: false };
});

export const getLoader = (state: Store): boolean => state.notifications?.loader ?? false;

/** A dialog or the loader fills the screen. */
export const areSnackbarsCovered = (
  state: Parameters<typeof isDialogOnScreen>[0] & Parameters<typeof isLoading>[0],
): boolean => isDialogOnScreen(state) || getLoader(state) || isLoading(state) === true;

export const getSeenDialogs = (state: Store): readonly SeenDialog[] =>
  state.notifications?.seenDialogs ?? NONE_SEEN;

export const getSeenDialogsId = createSelector([getSeenDialogs], (seen) =>
  seen.map(({ dialogId }) => dialogId),
);
