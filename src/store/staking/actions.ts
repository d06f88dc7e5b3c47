import type { StakingAccount } from '~/api/staking';
import type { BigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import type { SentTransaction } from '~/wallet/ethereumTransaction';
import type { ActivationType } from '../cards/actions';
import { requestTriple } from '../shared/requests';

export const NAMESPACE = 'STAKING';

/** The kinds of rows in the list of what staking has brought. */
export const ACTIVITY_TYPES = { earning: 'earning', staking: 'staking' } as const;

export const STAKING_UPDATE = `${NAMESPACE}/UPDATE`;
/** Takes the fields of the hosted staking document. */
export const updateStaking = (staking: Readonly<Record<string, unknown>>) =>
  ({ type: STAKING_UPDATE, payload: staking }) as const;

/** Prepared transactions in the order in which they are to be sent, and what the user is told of their cost, in wei. */
type Prepared<Series> = { readonly txSeries: Series; readonly estimatedFees: BigNumber };
export type StakeSeries = readonly [approval: TxParams, stake: TxParams];

const nothing = () => ({});

export type ReadAccount = StakingAccount & {
  /** The height of the latest block with a withdrawal of this wallet when the service was asked. */
  readonly lastWithdrawal?: number;
};

export const {
  key: FETCH_STAKING_DATA,
  REQUEST: FETCH_STAKING_DATA_REQUEST,
  SUCCESS: FETCH_STAKING_DATA_SUCCESS,
  FAILURE: FETCH_STAKING_DATA_FAILURE,
  request: fetchStakingDataRequest,
  success: fetchStakingDataSuccess,
  failure: fetchStakingDataFailure,
} = requestTriple('newer', NAMESPACE, 'FETCH_STAKING_DATA', {
  request: nothing,
  success: (account: ReadAccount | undefined) => account,
});

/** Takes an amount of QIR in base units. A card's order names another contract than staking's, and what to call there. */
export const {
  key: PREPARE_SUBMIT_STAKING,
  REQUEST: PREPARE_SUBMIT_STAKING_REQUEST,
  SUCCESS: PREPARE_SUBMIT_STAKING_SUCCESS,
  FAILURE: PREPARE_SUBMIT_STAKING_FAILURE,
  request: prepareSubmitStakingRequest,
  success: prepareSubmitStakingSuccess,
  failure: prepareSubmitStakingFailure,
} = requestTriple('newer', NAMESPACE, 'PREPARE_SUBMIT_STAKING', {
  request: (amount: string, toAddress?: string, data?: string) => ({ amount, toAddress, data }),
  success: (prepared: Prepared<StakeSeries>) => prepared,
});

type SentStake = {
  readonly approveTxResponseData: SentTransaction;
  readonly txResponseData: SentTransaction;
};

/** Sends the two transactions that were prepared, for a card's level or for their own sake. */
export const {
  key: SUBMIT_STAKING,
  REQUEST: SUBMIT_STAKING_REQUEST,
  SUCCESS: SUBMIT_STAKING_SUCCESS,
  FAILURE: SUBMIT_STAKING_FAILURE,
  request: submitStakingRequest,
  success: submitStakingSuccess,
  failure: submitStakingFailure,
} = requestTriple('newer', NAMESPACE, 'SUBMIT_STAKING', {
  request: (transactions: StakeSeries, password: string, activationType: ActivationType | null = null) => ({
    transactions,
    password,
    activationType,
  }),
  success: (sent: SentStake) => sent,
});

export const {
  key: SIMULATE_WITHDRAW_STAKING,
  REQUEST: SIMULATE_WITHDRAW_STAKING_REQUEST,
  SUCCESS: SIMULATE_WITHDRAW_STAKING_SUCCESS,
  FAILURE: SIMULATE_WITHDRAW_STAKING_FAILURE,
  request: simulateStakingWithdrawRequest,
  success: simulateStakingWithdrawRequestSuccess,
  failure: simulateStakingWithdrawRequestFailure,
} = requestTriple('newer', NAMESPACE, 'SIMULATE_WITHDRAW_STAKING', {
  request: nothing,
  success: (prepared: Prepared<readonly [TxParams]>) => prepared,
});

/** Withdraws all that staking has earned, at the gas price of the simulation, or else at the present one. */
export const {
  key: SEND_WITHDRAW_STAKING,
  REQUEST: SEND_WITHDRAW_STAKING_REQUEST,
  SUCCESS: SEND_WITHDRAW_STAKING_SUCCESS,
  FAILURE: SEND_WITHDRAW_STAKING_FAILURE,
  request: sendStakingWithdrawRequest,
  success: sendStakingWithdrawRequestSuccess,
  failure: sendStakingWithdrawRequestFailure,
} = requestTriple('newer', NAMESPACE, 'SEND_WITHDRAW_STAKING', {
  request: (password: string, gasPrice?: BigNumber) => ({ password, gasPrice }),
  success: nothing,
});
