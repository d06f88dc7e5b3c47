import { connect } from '~/components/connect';
import { ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { getCurrency, getRate } from '~/store/assets/selectors';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import type { RootState } from '~/store/reducer';
import { ReviewTransaction } from './ReviewTransaction';

/** The review of a prepared contract call. Whoever has opened it is called with the password. */
export const RawReviewTransactionContainer = connect(
  (
    state: RootState,
    // Without an address, Ether is meant.
    { assetAddress, feeAssetAddress }: PageProps<'RAW_TRANSACTION_REVIEW'>,
  ) => ({
    currencySymbol: getCurrency(state),
    currencyRate: getRate(ETHEREUM, assetAddress ?? INTERNAL_ETHER_ADDRESS)(state),
    feeCurrencyRate: getRate(ETHEREUM, feeAssetAddress ?? INTERNAL_ETHER_ADDRESS)(state),
  }),
  (dispatch) => ({ onBack: () => void dispatch(popPage()) }),
)(ReviewTransaction);
