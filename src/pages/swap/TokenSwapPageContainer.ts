/*
 * Joins the swap page to the store. The first function reads pairs, balances and the user's KYC
 * state, the second makes callbacks that dispatch, and the third merges both for the page. There
 * the KYC question gets its answer from the state, which the dispatching callbacks cannot read.
 */
import { connect } from '~/components/connect';
import { createAmount } from '~/lib/amount';
import { ETHEREUM } from '~/lib/asset';
import { getTier, isKycActionable } from '~/store/kyc/selectors';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { getPreviousPage } from '~/store/navigator/selectors';
import { showDialog } from '~/store/notifications/actions';
import { underLoader } from '~/store/notifications/outcomes';
import { getSpendable } from '~/store/outbox/selectors';
import type { RootState } from '~/store/reducer';
import { getKnownPairs } from './knownPairs';
import type { Pair } from './swapPair';
import { TokenSwapPage } from './TokenSwapPage';
import { createErrorProps, createKycDialog, showSuccessDialog } from './tokenSwapDialogs';

export const TokenSwapPageContainer = connect(
  (state: RootState, { baseAssetId, quoteAssetId, isBuyingAsset }: PageProps<'TOKEN_SWAP'>) => {
    // Read once and used twice, so that the balances cover exactly the assets of the pairs which
    // the page is given.
    const pairs = getKnownPairs(state);
    return {
      pairs,
      balances: createBalances(state, pairs),
      defaultBaseAssetId: baseAssetId,
      defaultQuoteAssetId: quoteAssetId,
      isBuyingAsset,
      userKycTier: getTier(state),
      isActionable: isKycActionable(state),
      isFromDefi: getPreviousPage(state)?.name === 'DEFI_EXCHANGE',
    };
  },
  (dispatch) => ({
    onGoBackClick: () => void dispatch(popPage()),
    goToKycDialog: (question: Parameters<typeof createKycDialog>[0]) =>
      void dispatch(createKycDialog(question)),
    onSimulateTransactionError: (error: unknown, leave: () => void) =>
      void dispatch(showDialog(createErrorProps(dispatch, error, leave))),
    // Three outcomes: true shows the success dialog, false shows no dialog at all, and a rejection
    // shows the error dialog, which also receives "leave".
    async onSubmitClick(submit: () => Promise<boolean>, leave: () => void) {
      try {
        if (await underLoader(dispatch, submit)) dispatch(showSuccessDialog(dispatch));
      } catch (error) {
        console.error('Token Swap error', error);
        dispatch(showDialog(createErrorProps(dispatch, error, leave)));
      }
    },
  }),
  ({ isActionable, ...state }, { goToKycDialog, ...callbacks }) => ({
    ...state,
    ...callbacks,
    // The page supplies the symbol and the tier alone. The merge adds isActionable and keeps it
    // and goToKycDialog out of the page's props.
    onUnknownUserPreviewClick: (pairSymbol: string, minKycTier: number) =>
      goToKycDialog({ isActionable, pairSymbol, minKycTier }),
  }),
)(TokenSwapPage);

/**
 * Keyed by asset id. An asset that stands in several pairs is worked out each time and the last
 * entry stays: pairs A/B and C/A give four entries but three keys.
 */
const createBalances = (state: RootState, pairs: readonly Pair[]) =>
  Object.fromEntries(
    pairs
      .flatMap(({ baseAsset, quoteAsset }) => [baseAsset, quoteAsset])
      .map((asset) => [
        asset.id,
        createAmount({ value: getSpendable(ETHEREUM, asset.address)(state), asset }),
      ]),
  );
