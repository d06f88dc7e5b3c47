/*
 * Feeds the details page from several histories at once and gives it its two actions. The state is
 * read under one transaction hash, worked out first from the page's id. The merge step then hands
 * on only what the page draws, and keeps the raw records, the currency and the address for the
 * rate request.
 */
import { connect } from '~/components/connect';
import { ETHEREUM } from '~/lib/asset';
import { getCurrency } from '~/store/assets/selectors';
import { detailsFor } from '~/store/history/selectors';
import { getTransactionDetailById } from '~/store/history/transactionDetails';
import { detailsFor as coinDetailsFor } from '~/store/historyBtc/selectors';
import { detailsFor as transferFor } from '~/store/historyTokens/selectors';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { loadTransactionRate } from '~/store/readings/actions';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { getAddress } from '~/store/wallets/selectors';
import { createEthTransaction, type EthereumDetails } from '~/wallet/ethereumTransaction';
import { TransactionDetails } from './TransactionDetails';

/** The id is that of a transaction, or of a transfer of tokens in one. */
export const TransactionDetailsContainer = connect(
  (state: RootState, { id, asset }: PageProps<'TRANSACTION_DETAILS'>) => {
    const transfer = transferFor(id)(state);
    // The lookups below go by this hash. If id is "a" and its transfer belongs to transaction "b",
    // they look for "b"; if no transfer is found, they look for "a".
    const hash = transfer?.transactionHash ?? id;
    return {
      txData: getTransactionDetailById(asset, hash)(state),
      tokenAddress: transfer?.token,
      etherRecord: detailsFor(hash)(state),
      coinRecord: coinDetailsFor(hash)(state)?.transaction,
      currencySymbol: getCurrency(state),
      myAddress: getAddress(ETHEREUM)(state) ?? '',
    };
  },
  (dispatch: Dispatch) => ({ dispatch }),
  ({ txData, tokenAddress, etherRecord, coinRecord, currencySymbol, myAddress }, { dispatch }) => ({
    txData,
    tokenAddress,
    onGoBack: () => void dispatch(popPage()),
    onLoadRate() {
      // An ether record wins over a coin record and is first turned into a transaction, which
      // takes the user's own address. With neither record nothing is dispatched.
      const transaction = etherRecord
        ? createEthTransaction(etherRecord as EthereumDetails, myAddress)
        : coinRecord;
      if (transaction) dispatch(loadTransactionRate(transaction, currencySymbol));
    },
  }),
)(TransactionDetails);
