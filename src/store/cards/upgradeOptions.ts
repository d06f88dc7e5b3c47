import { BigNumber } from '~/lib/bigNumber';
import type { MissingUpgrade } from './actions';
import type { PreOrderCard } from './records';

/** The options of the card service, less what the user has staked and burnt already. */
export const findMissing = ({
  currentStakedAmount,
  currentBurnedAmount,
  upgradeOptions = [],
}: PreOrderCard): readonly MissingUpgrade[] =>
  upgradeOptions.map((option) => {
    const requiredStakeAmount = subtract(option.requiredStakeAmount, currentStakedAmount);
    const requiredBurnAmount = subtract(option.requiredBurnAmount, currentBurnedAmount);
    const mustBurn = requiredBurnAmount !== '0';
    return {
      ...option,
      requiredStakeAmount,
      requiredBurnAmount,
      activationType: mustBurn ? 'burn' : 'stake',
      requiredAmount: mustBurn ? requiredBurnAmount : requiredStakeAmount,
    };
  });

/** Exact: a contract refuses an approval that is a trifle too small, and keeps the fee. */
const subtract = (required: string, given = '0'): string =>
  BigNumber.max(new BigNumber(required).minus(given), 0).toFixed();
