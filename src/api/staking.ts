import { environment } from '~/environment';
import { path } from '~/lib/url';
import { http } from './http';

/**
 * What the staking service knows of an account. Dates are in Unix seconds, amounts are decimal texts in whole QIR. Any
 * field may be missing.
 */
export type StakingAccount = {
  readonly stakingStartDate?: number;
  readonly stakingEndDate?: number;
  /** When stakes are accepted, and whether they are now. */
  readonly collectionStartDate?: number;
  readonly collectionEndDate?: number;
  readonly collectionOpen?: boolean;
  /** In percent a month. */
  readonly monthlyInterest?: number;
  /** For how many months a stake stays locked. */
  readonly stakingMonthDuration?: number;
  /** How much can still be staked, by everybody together. */
  readonly tokensLeft?: string;
  readonly stakedAmount?: string;
  /** What a withdrawal would bring now. */
  readonly availableToWithdraw?: string;
  readonly activity?: readonly Earning[];
  readonly nextRedeem?: { readonly amount: string; readonly startDate: number; readonly redeemDate: number };
  readonly unstake?: { readonly amount: string; readonly startDate: number; readonly unstakeDate: number };
};

export type Earning = {
  readonly accruedInterest: number;
  readonly timestamp: number;
  readonly withdrawn: boolean;
  readonly withdrawable: boolean;
};

export async function fetchData(address: string): Promise<StakingAccount | undefined> {
  const { data } = await http.get<{ readonly data?: StakingAccount }>(
    environment.staking.basePath + path`/accounts/${address}`,
  );
  return data;
}
