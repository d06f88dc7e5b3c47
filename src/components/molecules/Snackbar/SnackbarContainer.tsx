/*
 * Draws the snackbar that the store selects, or nothing while snackbars are covered, and turns a
 * tap into a new page stack.
 */
import { useSelector, useStore } from 'react-redux';
import { resetPageStack } from '~/store/navigator/actions';
import { isLocked } from '~/store/navigator/selectors';
import { areSnackbarsCovered, getShowingSnackbar } from '~/store/notifications/selectors';
import type { RootState } from '~/store/reducer';
import { asIcon } from '../../atoms/Icon/Icon';
import type { ColorKey } from '../../theme/colors';
import { Snackbar } from './Snackbar';

/** Shows the store's snackbars, each in its time. A tap leads to the pages that the snackbar names. */
export function SnackbarContainer() {
  const { getState, dispatch } = useStore<RootState>();
  const { text, icon, color, show, pageStack } = useSelector(getShowingSnackbar);
  if (useSelector(areSnackbarsCovered)) return null;

  // The lock is read at the tap, since this component does not render again when it changes.
  // Without `pageStack` no handler is passed, and `Snackbar` leaves its text without the button
  // props.
  const follow = () => {
    if (pageStack && !isLocked(getState())) dispatch(resetPageStack(pageStack));
  };
  return (
    <Snackbar
      text={text}
      icon={icon ? asIcon(icon) : null}
      color={color as ColorKey}
      show={show}
      onClick={pageStack && follow}
    />
  );
}
