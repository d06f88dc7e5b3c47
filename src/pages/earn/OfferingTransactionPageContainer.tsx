import { useEffect, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { connect } from '~/components/connect';
import { useWhileOpen } from '~/components/hooks/useWhileOpen';
import { Loader } from '~/components/organisms/Loader/Loader';
import { toBigNumber } from '~/lib/bigNumber';
import { fromWei } from '~/lib/ethereumUnits';
import { messageOf } from '~/lib/namedError';
import { DEFAULT_VALUE } from '~/lib/shownAmounts';
import type { TxParams } from '~/lib/txParams';
import { getKycDialog } from '~/store/kyc/dialogs';
import { isKycActionable } from '~/store/kyc/selectors';
import { resetPageStack } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { showDialog } from '~/store/notifications/actions';
import { showFailure, underLoader } from '~/store/notifications/outcomes';
import {
  fetchOfferingRequest,
  LESS_OFFERED,
  prepareOfferingTransactionRequest,
  sendOfferingTransactionRequest,
} from '~/store/offerings/actions';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { INSUFFICIENT_FUNDS, UNAUTHORIZED } from '~/wallet/errorCodes';
import { OfferingTransactionPage, type SaleReview } from './OfferingTransactionPage';
import { findSale, priceValues, type Sale, toValues } from './sale';
import {
  failedPurchaseDialog,
  purchaseSentDialog,
  tooLittleToBuyDialog,
  unreadableSaleDialog,
} from './saleDialogs';

type OfferingProps = PageProps<'OFFERING_TRANSACTION'> & {
  readonly sale?: Sale;
  readonly isActionable: boolean;
};

const NOTHING: SaleReview = { sendValue: DEFAULT_VALUE, receiveValue: DEFAULT_VALUE, rate: DEFAULT_VALUE };

function Offering({ offeringId, sale, isActionable }: OfferingProps) {
  const { getState } = useStore<RootState>();
  const dispatch = useDispatch() as Dispatch;
  const [isRead, setIsRead] = useState(false);
  const [sendValue, setSendValue] = useState(DEFAULT_VALUE);
  /** It stays in the review while that slides away. */
  const [reviewed, setReviewed] = useState(NOTHING);
  /** What was prepared, while the review is open. */
  const [transaction, setTransaction] = useState<TxParams>();
  const whileOpen = useWhileOpen();
  const goBack = () => {
    dispatch(resetPageStack([{ name: 'CROWD' }]));
  };
  const leaveUnreadable = () => {
    // On this page the loader would cover the dialog.
    goBack();
    dispatch(showDialog(unreadableSaleDialog()));
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page is shown.
  useEffect(() => {
    const settle = () =>
      whileOpen(() => (findSale(getState(), offeringId) ? setIsRead(true) : leaveUnreadable()));
    dispatch(fetchOfferingRequest(offeringId)).then(settle, settle);
  }, []);
  if (!isRead || !sale) return <Loader solid />;

  const fail = (error: unknown) => {
    setTransaction(undefined);
    // Whoever pays reads the sale anew.
    if (!findSale(getState(), offeringId)) return whileOpen(leaveUnreadable);
    showFailure(dispatch, error, {
      [UNAUTHORIZED]: getKycDialog(isActionable, sale.requiredTier, { from: 'offerings' }),
      [INSUFFICIENT_FUNDS]: tooLittleToBuyDialog(sale.sendBalance.asset.symbol),
      otherwise: failedPurchaseDialog(),
    });
  };

  /** Opens the review of what comes for an amount by now, or puts it in the place of the one that is open. */
  const review = async (value: string, isWorse = false): Promise<void> => {
    const { sendBalance, offeringAddress } = sale;
    const purchase = { offeringId, assetId: sendBalance.asset.id, offeringAddress, value };
    const prepared = await dispatch(prepareOfferingTransactionRequest(purchase));
    const { rate } = findSale(getState(), offeringId) ?? sale;
    // The fee may have left less to give than was typed.
    const given = priceValues(fromWei(toBigNumber(prepared.transaction.value).toFixed()), rate);
    setSendValue(given.sendValue);
    setReviewed({ ...given, rate, isWorse });
    setTransaction(prepared.transaction);
  };
  /** Tells whether anything was sent. Where less would come than the sheet says, that shows what holds now. */
  const submit = async (password: string): Promise<boolean> => {
    try {
      const promised = { offeringId, rate: reviewed.rate };
      await dispatch(sendOfferingTransactionRequest(transaction!, password, promised));
    } catch (error) {
      if (messageOf(error) !== LESS_OFFERED) throw error;
      await review(reviewed.sendValue, true);
      return false;
    }
    return true;
  };
  return (
    <OfferingTransactionPage
      sale={sale}
      goBack={goBack}
      values={priceValues(sendValue, sale.rate)}
      updateValues={(typed) => setSendValue(toValues(typed, sale).sendValue)}
      isPreviewOpen={transaction !== undefined}
      reviewed={reviewed}
      closePreview={() => setTransaction(undefined)}
      prepareTransaction={() => {
        underLoader(dispatch, () => review(sendValue)).catch(fail);
      }}
      sendTransaction={(password) => {
        underLoader(dispatch, () => submit(password)).then((isSent) => {
          if (!isSent) return;
          setTransaction(undefined);
          dispatch(showDialog(purchaseSentDialog(goBack)));
        }, fail);
      }}
    />
  );
}

export const OfferingTransactionPageContainer = connect(
  (state: RootState, { offeringId }: PageProps<'OFFERING_TRANSACTION'>) => ({
    sale: findSale(state, offeringId),
    isActionable: isKycActionable(state),
  }),
)((props: OfferingProps) => (
  // A link may open the page for another sale while it shows one.
  <Offering key={props.offeringId} {...props} />
));
