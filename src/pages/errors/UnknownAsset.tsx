import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { popPage } from '~/store/navigator/actions';
import { showDialog } from '~/store/notifications/actions';
import { somethingWentWrongDialog } from '~/store/notifications/outcomes';

/** Takes the place of a page about an asset that the wallet does not know: it says so and goes. */
export function UnknownAsset() {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(popPage());
    dispatch(showDialog(somethingWentWrongDialog()));
  }, [dispatch]);
  return null;
}
