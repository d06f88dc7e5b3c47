/*
 * Feeds the review page from the store and the page's own props. The state adds the contact's
 * name, the currency and two rates; the password goes back as an action.
 */
import { connect } from '~/components/connect';
import { findContactName } from '~/store/addressBook/contact';
import { allContacts } from '~/store/addressBook/selectors';
import { getCurrency, getRate } from '~/store/assets/selectors';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import type { RootState } from '~/store/reducer';
import { confirmTransactionSummaryDialog } from '~/store/ui/newTransaction/actions';
import { ReviewTransaction } from './ReviewTransaction';

/** The review of whatever is sent from the form. The workflow that has opened it waits for the password. */
export const ReviewTransactionContainer = connect(
  (state: RootState, { transaction, recipient }: PageProps<'TRANSACTION_REVIEW'>) => {
    // The name is looked up for recipient first. When a token's contract carries the value, to is
    // that contract and not the person paid. Each rate follows the asset of its own amount, on the
    // transaction's blockchain.
    const { blockchain, to, amount, fee } = transaction;
    return {
      recipientName: findContactName(recipient ?? to, allContacts(state)),
      currencySymbol: getCurrency(state),
      currencyRate: getRate(blockchain, amount.asset.address)(state),
      feeCurrencyRate: getRate(blockchain, fee.asset.address)(state),
    };
  },
  (dispatch) => ({
    onBack: () => void dispatch(popPage()),
    onConfirmTransaction: (password: string) => void dispatch(confirmTransactionSummaryDialog(password)),
  }),
)(ReviewTransaction);
