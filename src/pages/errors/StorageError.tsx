import { connect } from '~/components/connect';
import { ErrorPage } from '~/components/organisms/ErrorPage';
import { resetApplication } from '~/store/ui/actions';
import { translate } from '~/translations';

const ResettingError = connect(null, (dispatch) => ({ onClick: () => dispatch(resetApplication()) }))(
  ErrorPage,
);

/** Something is stored on the device and cannot be read. */
export const StorageError = () => (
  <ResettingError buttonLabel={translate('shared.go_ahead')}>
    <h1>{translate('persistence_error.title')}</h1>
    <p>{translate('persistence_error.message')}</p>
  </ResettingError>
);
