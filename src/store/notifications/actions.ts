import type { ButtonVariant } from '~/lib/buttonVariants';
import type { Action } from '../shared/actions';

export const NAMESPACE = 'NOTIFICATIONS';

export type DialogButton = {
  readonly text?: string;
  /** Run or dispatched when the button is pressed. A function that returns false keeps the dialog open. */
  readonly action?: (() => unknown) | Action;
  readonly disabled?: boolean;
  readonly variant?: ButtonVariant;
  readonly icon?: string;
};

export type Dialog = {
  readonly variant?: 'info' | 'success' | 'danger';
  readonly icon?: string;
  readonly iconProps?: Readonly<Record<string, unknown>>;
  /** Shown in place of the icon. */
  readonly image?: string;
  readonly title?: string;
  readonly text?: string;
  readonly primaryButton?: DialogButton;
  readonly secondaryButton?: DialogButton;
  readonly safeButton?: DialogButton;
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
