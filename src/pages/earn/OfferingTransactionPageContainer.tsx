import { useEffect, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { connect } from '~/components/connect';
import { Loader } from '~/components/organisms/Loader/Loader';
import { toBigNumber } from '~/lib/bigNumber';
import { fromWei } from '~/lib/ethereumUnits';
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
  prepareOfferingTransactionRequest,
  sendOfferingTransactionRequest,
} from '~/store/offerings/actions';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { INSUFFICIENT_FUNDS, UNAUTHORIZED } from '~/wallet/errorCodes';
import { OfferingTransactionPage } from './OfferingTransactionPage';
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

const NOTHING = { sendValue: DEFAULT_VALUE, receiveValue: DEFAULT_VALUE };

function Offering({ offeringId, sale, isActionable }: OfferingProps) {
  const { getState } = useStore<RootState>();
  const dispatch = useDispatch() as Dispatch;
  const [isRead, setIsRead] = useState(false);
  const [values, setValues] = useState(NOTHING);
  /** It stays in the review while that slides away. */
  const [reviewed, setReviewed] = useState(NOTHING);
  /** What was prepared, while the review is open. */
  const [transaction, setTransaction] = useState<TxParams>();
  const goBack = () => {
    dispatch(resetPageStack([{ name: 'CROWD' }]));
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page is shown.
  useEffect(() => {
    let isShown = true;
    const settle = () => {
      if (!isShown) return;
      if (findSale(getState(), offeringId)) return setIsRead(true);
      // On this page the loader would cover the dialog.
      goBack();
      dispatch(showDialog(unreadableSaleDialog()));
    };
    dispatch(fetchOfferingRequest(offeringId)).then(settle, settle);
    return () => {
      isShown = false;
    };
  }, []);
  if (!isRead || !sale) return <Loader solid />;

  const fail = (error: unknown) => {
    setTransaction(undefined);
    showFailure(dispatch, error, {
      [UNAUTHORIZED]: getKycDialog(isActionable, sale.requiredTier, { from: 'offerings' }),
      [INSUFFICIENT_FUNDS]: tooLittleToBuyDialog(sale.sendBalance.asset.symbol),
      otherwise: failedPurchaseDialog(),
    });
  };
  return (
    <OfferingTransactionPage
      sale={sale}
      goBack={goBack}
      values={values}
      updateValues={(typed) => setValues(toValues(typed, sale))}
      isPreviewOpen={transaction !== undefined}
      reviewed={reviewed}
      closePreview={() => setTransaction(undefined)}
      prepareTransaction={() => {
        const { sendBalance, offeringAddress, rate } = sale;
        const purchase = { assetId: sendBalance.asset.id, offeringAddress, value: values.sendValue };
        underLoader(dispatch, () => dispatch(prepareOfferingTransactionRequest(purchase))).then(
          (prepared) => {
            // The fee may have left less to give than was typed.
            const given = priceValues(fromWei(toBigNumber(prepared.transaction.value).toFixed()), rate);
            setValues(given);
            setReviewed(given);
            setTransaction(prepared.transaction);
          },
          fail,
        );
      }}
      sendTransaction={(password) => {
        underLoader(dispatch, () => dispatch(sendOfferingTransactionRequest(transaction!, password))).then(
          () => {
            setTransaction(undefined);
            dispatch(showDialog(purchaseSentDialog(goBack)));
          },
          fail,
        );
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
