import { connect } from '~/components/connect';
import { ErrorPage } from '~/components/organisms/ErrorPage';
import { exitApplication } from '~/store/ui/actions';
import { translate } from '~/translations';

const FinalError = connect(null, (dispatch) => ({ onClick: () => dispatch(exitApplication()) }))(ErrorPage);

/** What is left when nobody could handle a failure: the application starts over. */
export const GenericError = () => (
  <FinalError buttonLabel={translate('shared.ok')}>
    <h1>{translate('error_pages.generic_error.oops')}</h1>
    <p>{translate('error_pages.generic_error.sorry')}</p>
  </FinalError>
);
