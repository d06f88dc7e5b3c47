import { connect } from '~/components/connect';
import { Success } from '~/components/organisms/Success';
import { popPage } from '~/store/navigator/actions';
import { translate } from '~/translations';

/** Lies over the wallet page. */
export const RestoreComplete = connect(null, (dispatch) => ({ onClick: () => void dispatch(popPage()) }))(
  ({ onClick }: { readonly onClick: () => void }) => (
    <Success buttonLabel={translate('shared.go_to_my_assets')} onClick={onClick}>
      <h2>{translate('success_pages.well_done')}</h2>
      <p>{translate('success_pages.restore_complete')}</p>
    </Success>
  ),
);
