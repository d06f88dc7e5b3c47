/*
 * Joins the staking account from the store with the steps of a withdrawal. The withdrawal has an
 * order: onWithdraw simulates it, keeps the result and opens the review; onSendWithdraw then takes
 * the password and sends it with the gas price of that simulation. The local state holds just that
 * result and whether the review is open. Success ends in a dialog whose button leaves the page,
 * and a failure of either request goes to tellFailure.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { createAmount } from '~/lib/amount';
import { etherAsset } from '~/lib/asset';
import { localize } from '~/lib/dateTime';
import { countMonths, DAY } from '~/lib/durations';
import { getUnixTimestamp } from '~/native/clock';
import { getTimeZone } from '~/native/globalization';
import { popPage, pushPage } from '~/store/navigator/actions';
import { closeDialog, showDialog } from '~/store/notifications/actions';
import { showFailure, underLoader } from '~/store/notifications/outcomes';
import type { Dispatch } from '~/store/shared/requests';
import {
  sendStakingWithdrawRequest,
  simulateStakingWithdrawRequest,
  type simulateStakingWithdrawRequestSuccess,
} from '~/store/staking/actions';
import { canWithdraw, getActivities, getStakingData } from '~/store/staking/selectors';
import { translate } from '~/translations';

type Prepared = ReturnType<typeof simulateStakingWithdrawRequestSuccess>['payload'];

/** What the user has staked and may still stake, and the way to withdraw what it has earned. */
export function useStaking() {
  const dispatch = useDispatch() as Dispatch;
  const account = useSelector(getStakingData);
  const activities = useSelector(getActivities);
  const isWithdrawalOffered = useSelector(canWithdraw);
  // Kept apart from the prepared result, so closing the review does not discard what was
  // simulated.
  const [isPreviewVisible, setPreviewVisible] = useState(false);
  /** What the withdrawal was found to cost. */
  const [prepared, setPrepared] = useState<Prepared>();
  // The defaults stand in for undefined only, not for null. They let the calculations below run
  // while the account is still empty.
  const {
    stakingStartDate = 0,
    stakingEndDate = 0,
    collectionStartDate = 0,
    collectionEndDate = 0,
    monthlyInterest = '0',
    tokensLeft = '0',
    collectionOpen = false,
    stakedAmount = '0',
    availableToWithdraw = '0',
    stakingMonthDuration = '0',
    nextRedeem,
    unstake,
  } = account;

  // The days left are rounded down: 36 hours before the end give 1, and one hour after it gives
  // -1, not 0. A negative number therefore means that staking has ended.
  return {
    /** Until the service has answered, everything below is a guess. */
    isKnown: Object.keys(account).length > 0,
    monthlyInterest,
    stakingPeriodInMonths: countMonths(stakingStartDate, stakingEndDate),
    stakingEndsAtFormatted: writeDate(stakingEndDate, 'long'),
    stakingEndsInDays: Math.floor((stakingEndDate - getUnixTimestamp()) / DAY),
    participationStartsAtFormatted: writeDate(collectionStartDate, 'short'),
    participationEndsAtFormatted: writeDate(collectionEndDate, 'short'),
    /** In Unix seconds. */
    participationEndsAt: collectionEndDate,
    tokensLeft,
    collectionOpen,
    stakedAmount,
    stakingMonthDuration,
    nextRedeem,
    unstake,
    activities,
    onStakeClick: () => {
      dispatch(pushPage({ name: 'STAKE_QIR_PAGE' }));
    },
    isWithdrawalOffered,
    /** Opens the review once it is known what the withdrawal costs. */
    onWithdraw: () =>
      underLoader(dispatch, () => dispatch(simulateStakingWithdrawRequest())).then((found) => {
        // The cost is stored before the review opens, since the review takes its fees from it.
        // When the simulation fails, neither line runs and an earlier result stays.
        setPrepared(found);
        setPreviewVisible(true);
      }, tellFailure),
    // The gas price is that of the first simulated transaction, or undefined when nothing was
    // simulated. As tellFailure handles a rejection, the returned promise resolves then too, and
    // the caller cannot tell success from failure by it.
    onSendWithdraw: (password: string) =>
      underLoader(dispatch, () =>
        dispatch(sendStakingWithdrawRequest(password, prepared?.txSeries[0].gasPrice)),
      ).then(() => dispatch(showDialog(successDialog(leave))), tellFailure),
    isPreviewVisible,
    setPreviewVisible,
    previewReceiveText: availableToWithdraw,
    previewFeesText: createAmount({ value: prepared?.estimatedFees, asset: etherAsset }).pretty,
  };

  // A function declaration is hoisted, so the callbacks above may use it although it stands after
  // the return.
  function tellFailure(error: unknown): void {
    showFailure(dispatch, error, { otherwise: failureDialog() });
  }

  function leave(): void {
    dispatch(closeDialog());
    dispatch(popPage());
  }
}

export type Staking = ReturnType<typeof useStaking>;

/** As "March 5, 2024", or "Mar 5, 2024". */
const writeDate = (unixSeconds: number, month: 'long' | 'short'): string =>
  localize(new Date(unixSeconds * 1000), 'en-US', {
    year: 'numeric',
    month,
    day: 'numeric',
    timeZone: getTimeZone(),
  });

/**
 * It is marked as not closeable, which leaves the button as the way on: its action closes the
 * dialog and then pops the page.
 */
const successDialog = (leave: () => void) => ({
  variant: 'success' as const,
  title: translate('staking.withdraw_success.title'),
  text: translate('staking.withdraw_success.text'),
  primaryButton: { text: translate('shared.proceed'), action: leave },
  closeable: false,
});

const failureDialog = () => ({
  variant: 'danger' as const,
  title: translate('staking.withdraw_failure.title'),
  text: translate('staking.withdraw_failure.text'),
  primaryButton: { text: translate('shared.ok') },
});
