import type { Hex } from 'viem';
import { encodeFunctionData, parseAbi } from 'viem/utils';
import { type BigNumber, bigNumberToBN, toBigNumber } from '~/lib/bigNumber';
import { isAddress } from '~/lib/ethereumAddress';
import { add0x } from '~/lib/hex';

/**
 * The interface of the wallet's own token contract, by which calls to any token are encoded: ERC-20, but for the
 * answer of `transfer` and the Approval event, and with two older additions, `standard` and `approveAndCall`.
 */
export const qirAbi = parseAbi([
  'function name() view returns (string)',
  'function approve(address _spender, uint256 _value) returns (bool success)',
  'function totalSupply() view returns (uint256)',
  'function transferFrom(address _from, address _to, uint256 _value) returns (bool success)',
  'function decimals() view returns (uint8)',
  'function standard() view returns (string)',
  'function balanceOf(address) view returns (uint256)',
  'function symbol() view returns (string)',
  'function transfer(address _to, uint256 _value)',
  'function approveAndCall(address _spender, uint256 _value, bytes _extraData) returns (bool success)',
  'function allowance(address, address) view returns (uint256)',
  'constructor(uint256 initialSupply, uint8 decimalUnits, string tokenName, string tokenSymbol)',
  'fallback() external',
  'event Transfer(address indexed from, address indexed to, uint256 value)',
]);

/**
 * The call data that lets a contract take up to so many of the user's tokens, in base units; 0 takes the right back.
 *
 * @example
 * createTxParams({ from, to: token, data: encodeApprove(exchange, amount), value: '0', priority: MEDIUM });
 */
export const encodeApprove = (spender: string, amount: BigNumber | string): Hex =>
  encodeFunctionData({
    abi: qirAbi,
    functionName: 'approve',
    args: [toEncodable(spender), bigNumberToBN(toBigNumber(amount))],
  });

/** The call data that asks how much a spender may still take from the owner. */
export const encodeAllowance = (owner: string, spender: string): Hex =>
  encodeFunctionData({
    abi: qirAbi,
    functionName: 'allowance',
    args: [toEncodable(owner), toEncodable(spender)],
  });

/** The encoder refuses addresses in capitals. */
function toEncodable(address: string): Hex {
  if (!isAddress(address)) throw new Error('Invalid eth address');
  return add0x(address.toLowerCase()) as Hex;
}
