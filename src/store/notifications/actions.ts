import type { ButtonVariant } from '~/lib/buttonVariants';
import type { DialogVariant } from '~/lib/dialogVariants';
import { randomUUID } from '~/native/random';
import type { Page } from '../navigator/pageProps';
import type { Action } from '../shared/actions';

export const NAMESPACE = 'NOTIFICATIONS';

export type DialogButton = {
  readonly text?: string;
  /** Run or dispatched when the button is pressed. A function that returns false keeps the dialog open. */
  readonly action?: (() => unknown) | Action;
  readonly disabled?: boolean;
  /** For the primary button only: the others have a look of their own. */
  readonly variant?: ButtonVariant;
  readonly icon?: string;
};

export type Dialog = {
  readonly variant?: DialogVariant;
  readonly icon?: string;
  /** Properties of the icon, as its `color`. */
  readonly iconProps?: Readonly<Record<string, unknown>>;
  /** Shown in place of the icon. */
  readonly image?: string;
  readonly title?: string;
  readonly text?: string;
  readonly primaryButton?: DialogButton;
  readonly secondaryButton?: DialogButton;
  readonly safeButton?: DialogButton;
  /** Any button closes the dialog. If not, it stays until somebody closes or replaces it. */
  readonly closeable?: boolean;
};

export const SHOW_DIALOG = `${NAMESPACE}/SHOW_DIALOG`;
/** Replaces the dialog on the screen. */
export const showDialog = ({
  variant,
  icon,
  iconProps,
  image,
  title,
  text,
  primaryButton,
  secondaryButton,
  safeButton,
  closeable = true,
}: Dialog) =>
  ({
    type: SHOW_DIALOG,
    payload: {
      variant,
      icon,
      iconProps,
      image,
      title,
      text,
      primaryButton,
      secondaryButton,
      safeButton,
      closeable,
    },
  }) as const;

export const CLOSE_DIALOG = `${NAMESPACE}/CLOSE_DIALOG`;
export const closeDialog = () => ({ type: CLOSE_DIALOG }) as const;

export type Snackbar = {
  readonly id: string;
  readonly text: string;
  readonly icon: string;
  /** Of the icon, a name from the theme. */
  readonly color: string;
  /** Where a tap leads. */
  readonly pageStack?: readonly Page[];
};

/** Milliseconds that a snackbar is on the screen. Who may raise the same one in quick succession waits as long. */
export const DISMISS_DURATION = 2500;

/** Waiting for its turn, on the screen, and on its way out. */
export const SNACKBAR_STATUSES = { QUEUE: 'QUEUE', SHOW: 'SHOW', DISMISS: 'DISMISS' } as const;
export type SnackbarStatus = keyof typeof SNACKBAR_STATUSES;

export const ADD_SNACKBAR = `${NAMESPACE}/ADD_SNACKBAR`;
/** Shows a line when its turn has come, unless the last one in the queue says the same. */
export const addSnackbar = (
  text: string,
  { icon = 'info', color = 'ink', id = randomUUID(), ...others }: Partial<Omit<Snackbar, 'text'>> = {},
) => ({ type: ADD_SNACKBAR, payload: { ...others, text, icon, color, id } as Snackbar }) as const;

/** The look of what is wrong. */
export const WARNING = { icon: 'warning', color: 'danger' } as const;

export const SET_SNACKBAR_STATUS = `${NAMESPACE}/SET_SNACKBAR_STATUS`;
export const setSnackbarStatus = (id: string, status: SnackbarStatus) =>
  ({ type: SET_SNACKBAR_STATUS, payload: { id, status } }) as const;

export const TAKE_BACK_SNACKBAR = `${NAMESPACE}/TAKE_BACK_SNACKBAR`;
/** What it says holds no longer: it leaves the screen, or does not come. */
export const takeBackSnackbar = (id: string) => ({ type: TAKE_BACK_SNACKBAR, payload: { id } }) as const;

export const CLEAN_SNACKBARS = `${NAMESPACE}/CLEAN_SNACKBARS`;
/** Removes those that have been on the screen. */
export const cleanSnackbars = () => ({ type: CLEAN_SNACKBARS }) as const;

export const START_LOADER = `${NAMESPACE}/START_LOADER`;
export const startLoader = () => ({ type: START_LOADER }) as const;

export const STOP_LOADER = `${NAMESPACE}/STOP_LOADER`;
/** One stop ends all starts before it. */
export const stopLoader = () => ({ type: STOP_LOADER }) as const;

export const ADD_SEEN_DIALOG = `${NAMESPACE}/ADD_SEEN_DIALOG`;
/** Keeps a remote dialog or banner from being shown again. */
export const addSeenDialog = (dialogId: string) =>
  ({ type: ADD_SEEN_DIALOG, payload: { dialogId } }) as const;
