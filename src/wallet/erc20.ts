import type { Hex } from 'viem';
import type { BigNumber } from '~/lib/bigNumber';
import { encodeCall } from './contractCall';

/**
 * The call data that lets a contract take up to so many of the user's tokens, in base units; 0 takes the right back.
 *
 * @example
 * createTxParams({ from, to: token, data: encodeApprove(exchange, amount), value: '0', priority: MEDIUM });
 */
export const encodeApprove = (spender: string, amount: BigNumber | string): Hex =>
  encodeCall('approve(address,uint256)', [spender, amount]);

/** The call data that asks how much a spender may still take from the owner. */
export const encodeAllowance = (owner: string, spender: string): Hex =>
  encodeCall('allowance(address,address)', [owner, spender]);
