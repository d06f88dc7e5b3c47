/*
 * Connects the dialog to the store: renders it while it is on screen, and dispatches its actions
 * and its closing.
 */
import { useSelector, useStore } from 'react-redux';
import { closeDialog } from '~/store/notifications/actions';
import { getDialog, isDialogOnScreen } from '~/store/notifications/selectors';
import type { RootState } from '~/store/reducer';
import { Dialog } from './Dialog';

/** Shows the store's dialog. */
export function DialogContainer() {
  // `getState` lets `close` compare with the state after the button's action; `dialog` is still
  // that of the render.
  const { getState, dispatch } = useStore<RootState>();
  const isShown = useSelector(isDialogOnScreen);
  const dialog = useSelector(getDialog);
  if (!isShown) return null;

  const { closeable, ...others } = dialog;
  // What a button does may show another dialog, which stays.
  const close = () => {
    if (getDialog(getState()) === dialog) dispatch(closeDialog());
  };
  return <Dialog {...others} onClose={closeable && close} dispatchAction={dispatch} />;
}
