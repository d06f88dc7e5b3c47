import { environment } from '~/environment';
import { decimal, unixTime } from '~/lib/quantityRules';
import { type Checked, open, required, sifted } from '~/lib/schema';
import { path } from '~/lib/url';
import { http } from './http';

export type Earning = Checked<typeof earning>;
const earning = open({
  accruedInterest: required(decimal),
  timestamp: unixTime,
  withdrawn: Boolean,
  withdrawable: Boolean,
});

/** What the staking service knows of an account. Amounts are in whole QIR. */
export type StakingAccount = Checked<typeof readStakingAccount>;
export const readStakingAccount = open({
  stakingStartDate: unixTime,
  stakingEndDate: unixTime,
  /** When stakes are accepted, and whether they are now. */
  collectionStartDate: unixTime,
  collectionEndDate: unixTime,
  collectionOpen: Boolean,
  /** In percent a month. */
  monthlyInterest: decimal,
  /** For how many months a stake stays locked. */
  stakingMonthDuration: decimal,
  /** How much can still be staked, by everybody together. */
  tokensLeft: decimal,
  stakedAmount: decimal,
  /** What a withdrawal would bring now. */
  availableToWithdraw: decimal,
  activity: sifted(earning),
  nextRedeem: open({
    amount: required(decimal),
    startDate: required(unixTime),
    redeemDate: required(unixTime),
  }),
  unstake: open({
    amount: required(decimal),
    startDate: required(unixTime),
    unstakeDate: required(unixTime),
  }),
});

const body = open({ data: readStakingAccount });

export const fetchData = async (address: string): Promise<StakingAccount | undefined> =>
  (await http.get(environment.staking.basePath + path`/accounts/${address}`).then(body)).data;
