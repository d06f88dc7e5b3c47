import { connect } from '~/components/connect';
import { Success } from '~/components/organisms/Success';
import { popPage } from '~/store/navigator/actions';
import { translate } from '~/translations';

/** Lies over the wallet page. */
export const RestoreComplete = connect(null, (dispatch) => ({ onClick: () => void dispatch(popPage()) }))(
  ({ onClick }: { readonly onClick: () => void }) => (
    <Success
      title={translate('success_pages.well_done')}
      text={translate('success_pages.restore_complete')}
      buttonLabel={translate('shared.go_to_my_assets')}
      onClick={onClick}
    />
  ),
);
