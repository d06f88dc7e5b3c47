import { connect } from '~/components/connect';
import { Success } from '~/components/organisms/Success';
import { popPage } from '~/store/navigator/actions';
import { translate } from '~/translations';

/** Leads back to wherever the backup was started. */
export const VerifyBackupComplete = connect(null, (dispatch) => ({
  onClick: () => void dispatch(popPage()),
}))(({ onClick }: { readonly onClick: () => void }) => (
  <Success buttonLabel={translate('shared.next')} onClick={onClick}>
    <h2>{translate('success_pages.well_done')}</h2>
    <p>{translate('success_pages.verify_backup_complete')}</p>
  </Success>
));
