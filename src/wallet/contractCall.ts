import type { AbiFunction, Hex } from 'viem';
import { encodeFunctionData, parseAbiItem } from 'viem/utils';
import { BigNumber } from '~/lib/bigNumber';
import { isAddress } from '~/lib/ethereumAddress';
import { add0x } from '~/lib/hex';
import type { TxParams } from '~/lib/txParams';

type Argument = BigNumber | string | number;

type ContractCall = {
  readonly from: string;
  /** The contract. */
  readonly to: string;
  /** What is called, as "withdraw(address,uint256)". */
  readonly signature: string;
  readonly args?: readonly Argument[];
  /** Ether that goes with the call, in wei. */
  readonly value?: BigNumber;
};

/**
 * The transaction that calls a contract's function. Whoever sends it adds a priority.
 *
 * @example
 * contractCall({ from, to: tradingWallet, signature: 'withdraw(address,uint256)', args: [token, quantity] });
 */
export function contractCall({ from, to, signature, args, value = new BigNumber(0) }: ContractCall) {
  // A transaction to nobody would create a contract, and keep the Ether that goes with it.
  requireArguments([to, 'No contract address provided, Aborting']);
  return { from, to: add0x(to) as string, value, data: encodeCall(signature, args) } satisfies TxParams;
}

/** The call data alone. Quantities are in base units, addresses in any case. */
export function encodeCall(signature: string, args: readonly Argument[] = []): Hex {
  const method = parseAbiItem(`function ${signature}` as 'function f()') as AbiFunction;
  const encodable = args.map((value, index) =>
    method.inputs[index]?.type === 'address' ? toAddress(value) : BigInt(new BigNumber(value).toFixed()),
  );
  return encodeFunctionData({ abi: [method], args: encodable });
}

/**
 * Refuses to go on without what a call needs. The checks run in their order; an amount of zero is there when it is a big
 * number or a text.
 *
 * @example
 * requireArguments([owner, 'No personal wallet provided, Aborting'], [amount, 'No funds provided, Aborting']);
 */
export function requireArguments(...checks: readonly (readonly [value: unknown, complaint: string])[]): void {
  for (const [value, complaint] of checks) if (!value) throw new Error(complaint);
}

/** The encoder refuses addresses in capitals. */
function toAddress(value: Argument): Hex {
  if (!isAddress(value)) throw new Error('Invalid eth address');
  return add0x(value.toLowerCase()) as Hex;
}
