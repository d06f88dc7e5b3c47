import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { type Amount, createAmount } from '~/lib/amount';
import { ETHEREUM, etherAsset, qirTokenAsset } from '~/lib/asset';
import { DEFAULT_VALUE } from '~/lib/shownAmounts';
import type { ActivationType } from '~/store/cards/actions';
import { popPage } from '~/store/navigator/actions';
import { closeDialog, showDialog } from '~/store/notifications/actions';
import { showFailure, underLoader } from '~/store/notifications/outcomes';
import { getSpendable } from '~/store/outbox/selectors';
import type { Dispatch } from '~/store/shared/requests';
import {
  prepareSubmitStakingRequest,
  type StakeSeries,
  submitStakingRequest,
  type submitStakingSuccess,
} from '~/store/staking/actions';
import { type FailureTexts, failureDialog, sentDialog } from './stakeDialogs';
import { toBaseUnits } from './stakeRules';

type StakeOptions = {
  /** How a card's level is activated; null when QIR are staked for their own sake. */
  readonly activationType: ActivationType | null;
  /** The success dialog's button also leaves the page. */
  readonly closeOnSubmitStakeSuccess: boolean;
  readonly onSubmitStakeSuccess: (result: ReturnType<typeof submitStakingSuccess>['payload']) => void;
};

const PLAIN_STAKING: StakeOptions = {
  activationType: null,
  closeOnSubmitStakeSuccess: true,
  onSubmitStakeSuccess: () => {},
};

const getQirBalance = getSpendable(ETHEREUM, qirTokenAsset.address);

/** Stakes QIR of the personal wallet: the amount with what it earns, the review, and the two transactions. */
export function useStakeQirPage({
  activationType,
  closeOnSubmitStakeSuccess,
  onSubmitStakeSuccess,
}: StakeOptions = PLAIN_STAKING) {
  const dispatch = useDispatch() as Dispatch;
  const qirAmount: Amount = createAmount({ value: useSelector(getQirBalance), asset: qirTokenAsset });
  const [amountToStake, setAmountToStake] = useState(DEFAULT_VALUE);
  const [earnings, setEarnings] = useState<Earnings>([0, 0]);
  const [previewVisible, setPreviewVisible] = useState(false);
  const [prepared, setPrepared] = useState<Prepared>({ previewAmount: DEFAULT_VALUE, blockchainFees: '0' });
  const { transactions } = prepared;

  const tellFailure = (texts: FailureTexts) => (error: unknown) => {
    console.error(error);
    showFailure(dispatch, error, { otherwise: failureDialog(texts) });
  };
  const close = () => {
    dispatch(closeDialog());
    if (closeOnSubmitStakeSuccess) dispatch(popPage());
  };

  return {
    onBack: () => {
      dispatch(popPage());
    },
    qirAmount,
    amountToStake,
    /** Takes percent a month, then what the user has typed. */
    updateStakeAmount: (monthlyInterest: string) => (amount: string) => {
      setAmountToStake(amount || DEFAULT_VALUE);
      setEarnings(toEarnings(amount, monthlyInterest));
    },
    /** In QIR: each month, and in a year. */
    earnings,
    /** Prepares the transactions and opens the review. A card's level names the contract and what to call there. */
    onStake: async (amount: string | number, toAddress?: string, data?: string): Promise<void> => {
      const found = await underLoader(dispatch, () =>
        dispatch(prepareSubmitStakingRequest(toBaseUnits(amount).toFixed(), toAddress, data)),
      ).catch(tellFailure('staking'));
      if (!found) return;
      const fees = createAmount({ value: found.estimatedFees, asset: etherAsset });
      setPrepared({
        transactions: found.txSeries,
        previewAmount: String(amount).replace(/\.$/, ''),
        blockchainFees: `${fees.pretty} ETH`,
      });
      setPreviewVisible(true);
    },
    previewVisible,
    setPreviewVisible,
    /** What the review shows is what is sent, whatever is typed meanwhile. */
    ...prepared,
    /** Sends what was prepared last. It fails when that does, after it has told the user. */
    onSubmitStake: async (password: string): Promise<void> => {
      const result = await underLoader(dispatch, () =>
        dispatch(submitStakingRequest(transactions!, password, activationType)),
      ).catch(tellFailure(activationType ? `preorder_card_${activationType}` : 'staking'));
      if (!result) return Promise.reject();
      onSubmitStakeSuccess(result);
      dispatch(showDialog(sentDialog(activationType, close)));
    },
  };
}

type Earnings = readonly [monthly: string | number, yearly: string | number];
type Prepared = {
  readonly transactions?: StakeSeries;
  /** In whole QIR. */
  readonly previewAmount: string;
  readonly blockchainFees: string;
};

function toEarnings(amount: string, monthlyInterest: string): Earnings {
  const monthly = Number(amount) * (Number(monthlyInterest) / 100);
  return [monthly.toFixed(2), (12 * monthly).toFixed(2)];
}
