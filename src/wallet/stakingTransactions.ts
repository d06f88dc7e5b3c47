import { environment } from '~/environment';
import type { TxParams } from '~/lib/txParams';
import { contractCall, encodeCall, requireArguments } from './contractCall';
import { encodeApprove } from './erc20';

// The calls by which QIR is staked, and what it earns withdrawn. Amounts are in base units.

const NO_WALLET = 'No personal wallet provided, Aborting';
const NO_VALUE = 'No value provided, Aborting';
const NO_CONTRACT = 'No smart contract address provided, Aborting';

type Call = { readonly personalWalletAddress: string; readonly contractAddress: string };

/** Lets a contract take so many QIR. */
export function createApproveTx({
  personalWalletAddress,
  contractAddress,
  value,
}: Call & { readonly value: string }): TxParams {
  requireArguments([personalWalletAddress, NO_WALLET], [value, NO_VALUE], [contractAddress, NO_CONTRACT]);
  const data = encodeApprove(contractAddress, value);
  return { from: personalWalletAddress, to: environment.qirTokenAddress, value: '0', data };
}

/** Stakes what the contract may take. The order of a card names a contract with a call of its own. */
export function createAddStakingTx({
  personalWalletAddress: from,
  contractAddress: to,
  value,
  data,
}: Call & { readonly value: string; readonly data?: string }): TxParams {
  requireArguments([from, NO_WALLET], [value, NO_VALUE], [to, NO_CONTRACT]);
  const staking = contractCall({ from, to, signature: 'addStaking(uint256)', args: [value] });
  return data ? { ...staking, data } : staking;
}

const WITHDRAWAL = 'withdraw()';
/** The call data, which is always the same. */
export const WITHDRAWAL_CALL = encodeCall(WITHDRAWAL);

export function createWithdrawStakingTx({
  personalWalletAddress: from,
  contractAddress: to,
}: Call): TxParams {
  requireArguments([from, NO_WALLET], [to, NO_CONTRACT]);
  return contractCall({ from, to, signature: WITHDRAWAL });
}
