import { connect } from '~/components/connect';
import { ErrorPage } from '~/components/organisms/ErrorPage';
import { popPage } from '~/store/navigator/actions';
import { translate } from '~/translations';

/** Lies over the report, which can be sent again. */
export const SendUsAReportFail = connect(null, (dispatch) => ({ onOk: () => void dispatch(popPage()) }))(
  ({ onOk }: { readonly onOk: () => void }) => (
    <ErrorPage buttonLabel={translate('shared.go_back')} onClick={onOk}>
      <h2>{translate('error_pages.something_went_wrong')}</h2>
      <p>{translate('error_pages.send_us_a_report_fail')}</p>
    </ErrorPage>
  ),
);
