import { connect } from '~/components/connect';
import { Success } from '~/components/organisms/Success';
import { popPage } from '~/store/navigator/actions';
import { translate } from '~/translations';

/** A payment is on its way. Below lies the asset with its history, or the wallet. */
export const TransactionComplete = connect(null, (dispatch) => ({ onOk: () => void dispatch(popPage()) }))(
  ({ onOk }: { readonly onOk: () => void }) => (
    <Success
      title={translate('transaction_complete.title')}
      text={translate('transaction_complete.message')}
      buttonLabel={translate('success_pages.go_to_transaction_list')}
      onClick={onOk}
    />
  ),
);
