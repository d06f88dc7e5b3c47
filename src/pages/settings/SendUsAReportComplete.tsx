/*
 * Thanks the user for a report and offers one button, which pops this page and so uncovers the one
 * below. It takes nothing from the store and only dispatches.
 */
import { TranslatedMarkup } from '~/components/atoms/TranslatedMarkup';
import { connect } from '~/components/connect';
import { Success } from '~/components/organisms/Success';
import { popPage } from '~/store/navigator/actions';
import { translate } from '~/translations';

/** Lies over the wallet page. */
export const SendUsAReportComplete = connect(null, (dispatch) => ({
  onExit: () => void dispatch(popPage()),
}))(({ onExit }: { readonly onExit: () => void }) => (
  <Success
    title={translate('success_pages.thanks')}
    text={<TranslatedMarkup text="success_pages.send_us_a_report_complete" />}
    buttonLabel={translate('shared.ok')}
    onClick={onExit}
    data-hook="report-complete-page"
  />
));
