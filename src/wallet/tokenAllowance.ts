import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import { requireArguments } from './contractCall';
import { encodeAllowance, encodeApprove } from './erc20';

/**
 * A contract takes only as many tokens out of the wallet as the token allows it. This gives the amounts that must be
 * approved, one after the other, before it can take `value` base units: never more than that, and what is too little goes
 * back to 0 first, since some tokens refuse any other change.
 *
 * @example
 * findApprovals(new BigNumber(3), '5'); // 0, then 5
 */
export function findApprovals(allowance: BigNumber, value: BigNumber | string): readonly BigNumber[] {
  const wanted = toBigNumber(value);
  if (allowance.isZero()) return [wanted];
  return allowance.lt(wanted) ? [new BigNumber(0), wanted] : [];
}

type Permission = {
  readonly personalWalletAddress: string;
  /** Who takes the tokens. */
  readonly smartContractAddress: string;
  readonly tokenAddress: string;
};

/** Asks how much the contract may still take. */
export function createCheckTokenAllowance(permission: Permission): TxParams {
  requirePermission(permission);
  const { personalWalletAddress: from, smartContractAddress, tokenAddress: to } = permission;
  return { from, to, value: '0', data: encodeAllowance(from, smartContractAddress) };
}

/** The transactions that approve what the contract is to take. */
export function createTokenApproveData({
  allowance,
  value,
  ...permission
}: Permission & {
  readonly allowance: BigNumber;
  readonly value: BigNumber | string;
}): readonly TxParams[] {
  requirePermission(permission);
  requireArguments([value, 'No value provided, Aborting']);
  const { personalWalletAddress: from, smartContractAddress, tokenAddress: to } = permission;
  return findApprovals(allowance, value).map((amount) => ({
    from,
    to,
    value: '0',
    data: encodeApprove(smartContractAddress, amount),
  }));
}

const requirePermission = (permission: Permission): void =>
  requireArguments(
    [permission.personalWalletAddress, 'No personal wallet provided, Aborting'],
    [permission.smartContractAddress, 'No smart contract address provided, Aborting'],
    [permission.tokenAddress, 'No token address provided, Aborting'],
  );

/** A payment of nothing to oneself, by which the price of gas is learnt. */
export function createFakeTx(personalWalletAddress: string): TxParams {
  requireArguments([personalWalletAddress, 'No personal wallet provided, Aborting']);
  return { from: personalWalletAddress, to: personalWalletAddress, value: '0' };
}
