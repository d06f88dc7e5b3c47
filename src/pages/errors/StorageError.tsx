import { connect } from '~/components/connect';
import { ErrorPage } from '~/components/organisms/ErrorPage';
import { getLoader } from '~/store/notifications/selectors';
import type { RootState } from '~/store/reducer';
import { resetApplication } from '~/store/ui/actions';
import { translate } from '~/translations';

// The loader itself lies beneath this page.
const ResettingError = connect(
  (state: RootState) => ({ isWorking: getLoader(state) }),
  (dispatch) => ({ onClick: () => dispatch(resetApplication()) }),
)(ErrorPage);

/** Something is stored on the device and cannot be read. */
export const StorageError = () => (
  <ResettingError buttonLabel={translate('shared.go_ahead')}>
    <h1>{translate('persistence_error.title')}</h1>
    <p>{translate('persistence_error.message')}</p>
  </ResettingError>
);
