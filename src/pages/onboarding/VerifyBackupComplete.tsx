/*
 * Tells the user that the backup is complete; its button pops the page, and since VerifyBackup was
 * replaced by it, that one step leaves the whole backup.
 */
import { connect } from '~/components/connect';
import { Success } from '~/components/organisms/Success';
import { popPage } from '~/store/navigator/actions';
import { translate } from '~/translations';

/** Leads back to wherever the backup was started. */
export const VerifyBackupComplete = connect(null, (dispatch) => ({
  onClick: () => void dispatch(popPage()),
}))(({ onClick }: { readonly onClick: () => void }) => (
  <Success
    title={translate('success_pages.well_done')}
    text={translate('success_pages.verify_backup_complete')}
    buttonLabel={translate('shared.next')}
    onClick={onClick}
  />
));
