/*
 * Builds the calls to the trading wallet, the token and the exchange, then decodes their data with
 * viem to see that the function and its arguments survive the encoding. A first table holds calls
 * that must come out right, a second one those that must be refused before any transaction is
 * returned.
 */
import { decodeFunctionData, type Hex, parseAbi } from 'viem';
import { expect, test } from 'vitest';
import { BigNumber } from '~/lib/bigNumber';
import {
  createAddEthFunds,
  createAddTokenFunds,
  createApproveToken,
  createCheckTokenAllowance,
  createUpdateExchangeTransaction,
  createUpdateLogicTransaction,
  createWithdrawFunds,
  getLogicAddressCall,
  txBuilderFactory,
} from './tradingWalletCalls';

/**
 * These signatures are written apart from those in the builders, so a misspelt name or a wrong
 * argument type there gives a selector that the decoding doesn't find here.
 */
const CONTRACTS = parseAbi([
  'function depositEther() payable',
  'function depositERC20Token(address _token, uint256 _amount) returns (bool)',
  'function withdraw(address _token, uint256 _amount) returns (bool)',
  'function logic_() view returns (address)',
  'function updateExchange(address _exchange) returns (bool)',
  'function updateLogic(uint256 _version) returns (bool)',
  'function addNewUser(address userExternalOwnedAccount) returns (bool)',
  'function retrieveWallet(address userAccount) returns (address walletAddress)',
  'function approve(address _spender, uint256 _value) returns (bool)',
  'function allowance(address, address) view returns (uint256)',
]);

const addressOf = (digit: string) => `0x${digit.repeat(40)}`;
const [me, wallet, token, exchange] = ['1', '2', '3', '4'].map(addressOf) as [string, string, string, string];
// As text it would be "1e+21".
const much = new BigNumber('1000000000000000000000');
/**
 * The exchange is given without "0x", yet the table expects its calls to go to the prefixed
 * address.
 */
const { createNewWallet, checkUserAccountToWallet } = txBuilderFactory(exchange.slice(2));

// Each row holds the call, its recipient, the function, the decoded arguments and the nonce. viem
// gives undefined arguments for a function that takes none. A withdrawal without a token must name
// the zero address, which stands for Ether.
test.each([
  [createAddEthFunds(me, wallet, much, 7), wallet, 'depositEther', undefined, 7],
  [createApproveToken(me, wallet, '0', token), token, 'approve', [wallet, 0n]],
  [createAddTokenFunds(me, wallet, much, token), wallet, 'depositERC20Token', [token, 10n ** 21n]],
  [createCheckTokenAllowance(me, wallet, token), token, 'allowance', [me, wallet]],
  [createWithdrawFunds(me, wallet, much, 7), wallet, 'withdraw', [addressOf('0'), 10n ** 21n], 7],
  [createWithdrawFunds(me, wallet, much, 0, token.slice(2)), wallet, 'withdraw', [token, 10n ** 21n], 0],
  [createUpdateExchangeTransaction(me, wallet, exchange), wallet, 'updateExchange', [exchange]],
  [createUpdateLogicTransaction(me, wallet, 3), wallet, 'updateLogic', [3n]],
  [createNewWallet(me, 7), exchange, 'addNewUser', [me], 7],
  [checkUserAccountToWallet(me), exchange, 'retrieveWallet', [me]],
  [getLogicAddressCall(me, wallet), wallet, 'logic_', undefined],
])('calls the right contract with the right values (%#)', (call, to, functionName, args, nonce?: number) => {
  expect(call).toMatchObject({ from: me, to });
  // A row without a nonce demands that the call has none, while the token withdrawal demands 0
  // itself, so the two can't be confused.
  expect(call.nonce).toBe(nonce);
  // Only the deposit of Ether carries value. Both sides become text because a value may be a
  // string or a `BigNumber`.
  expect(String(call.value)).toBe(functionName === 'depositEther' ? String(much) : '0');
  expect(decodeFunctionData({ abi: CONTRACTS, data: call.data as Hex })).toEqual({ functionName, args });
});

// The builders are wrapped in functions so that they throw inside `expect`. With both wallets
// empty, the personal one is named, being checked first. Version 0 counts as missing, whereas the
// text "3" is present but fails the integer check.
test.each([
  [() => createAddEthFunds('', '', much), 'No personal wallet provided, Aborting'],
  [() => createAddEthFunds(me, wallet, 0 as never), 'No funds provided, Aborting'],
  [() => createApproveToken(me, wallet, '1', ''), 'No asset provided, Aborting'],
  [() => createUpdateLogicTransaction(me, wallet, 0), 'No version provided'],
  [() => createUpdateLogicTransaction(me, wallet, '3' as never), 'Version must be integer'],
  // It would create a contract instead.
  [() => txBuilderFactory('').createNewWallet(me), 'No contract address provided, Aborting'],
])('refuses a call that lacks something (%#)', (build, complaint) => {
  expect(build).toThrow(complaint);
});
