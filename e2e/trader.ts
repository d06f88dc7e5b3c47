/*
 * Sets up wallets that act on the exchange, and reads the chain directly to check them. openTrader
 * restores a wallet from given words and adds a way to call contracts; openActiveTrader builds on
 * it with funds, a trading wallet and deposits. Calls are prepared and signed by the wallet's own
 * actions, while transaction counts and balances come from the node, independent of the wallet's
 * state.
 */
import { generateMnemonic } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import type { Page } from 'playwright-core';
import { type Address, createPublicClient, erc20Abi, formatUnits, http, parseEther } from 'viem';
import { expect } from 'vitest';
import { ETHEREUM, etherAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import { prepareTransaction } from '~/store/payments/actions';
import { sendTransaction } from '~/store/payments/etherActions';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import type { RootState } from '~/store/reducer';
import { getExchangeAddress } from '~/store/remoteConfig/selectors';
import { tradingWalletAddress } from '~/store/tradingWallets/selectors';
import { restoreVault } from '~/store/vault/actions';
import { getAddress } from '~/store/wallets/selectors';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import {
  createAddEthFunds,
  createAddTokenFunds,
  createApproveToken,
  txBuilderFactory,
} from '~/wallet/tradingWalletCalls';
import { at, order } from './browser';
import { openWallet, PASSWORD } from './wallet';

export const DAI = '0xe7f1725e7734ce288f8367e1bb143e90bb3f0512';

export const chain = createPublicClient({ transport: http(at(5)) });
/**
 * The pending count includes transactions that are not yet in a block, so it rises before anything
 * is mined.
 */
export const countSent = (address: Address) => chain.getTransactionCount({ address, blockTag: 'pending' });
export const mine = () => order('POST', '/mine', { chain: ETHEREUM });
/** What the chain says that somebody has, in whole units. */
export async function holdingOf(owner: Address, token?: Address, decimals = 18): Promise<number> {
  const balance = token
    ? await chain.readContract({ address: token, abi: erc20Abi, functionName: 'balanceOf', args: [owner] })
    : await chain.getBalance({ address: owner });
  // The decimals must fit the token: 1000000 units are 1 with 6 decimals, but 0.000000000001 with
  // the default of 18.
  return Number(formatUnits(balance, decimals));
}
/**
 * Always scales by 18 decimals, so '1.5' becomes 1500000000000000000.
 */
export const wei = (whole: string) => new BigNumber(parseEther(whole).toString());

/** A wallet of these words, and how it calls contracts. */
export async function openTrader(page: Page, mnemonic: string) {
  const wallet = await openWallet(page);
  await wallet.dispatch(restoreVault(PASSWORD, mnemonic));
  // The exchange address is awaited as well, because openActiveTrader reads it without a check for
  // its absence.
  const isReady = (state: RootState) => !!(getAddress(ETHEREUM)(state) && getExchangeAddress(state));
  await wallet.expectSoon(isReady, true);
  const me = getAddress(ETHEREUM)(await wallet.getState()) as Address;
  async function prepare({ to, value, data }: TxParams) {
    const request = prepareTransaction(etherAsset, to, String(value), undefined, data);
    return (await wallet.ask<{ transaction: PreparedTransaction }>(request)).transaction.txParams;
  }
  return {
    ...wallet,
    me,
    prepare,
    /** Has a contract called, and the call taken into a block. */
    async send(call: TxParams, intent?: string) {
      // Read before sending, so that the poll can recognise the new transaction. Mining before it
      // has reached the node could produce a block without it.
      const sent = await countSent(me);
      await wallet.ask(sendTransaction(await prepare(call), PASSWORD, intent));
      await expect.poll(() => countSent(me)).toBe(sent + 1);
      await mine();
    },
  };
}

/** A trader with a trading wallet, and with Ether and Dai of their own. */
export async function openActiveTrader(page: Page, mnemonic = generateMnemonic(wordlist)) {
  // By default the words are random, which gives each trader an address without earlier
  // transactions.
  const trader = await openTrader(page, mnemonic);
  const { me, fund, expectSoon, send, getState } = trader;
  await fund(ETHEREUM, '100');
  await fund(ETHEREUM, '1000', 'DAI');
  await expectSoon((state) => getBalanceValue(ETHEREUM, 'ether')(state) !== '0', true);
  const { createNewWallet } = txBuilderFactory(getExchangeAddress(await getState())!);
  await send(createNewWallet(me), 'trading-wallet-activation');
  const { tradingWallet } = await order<{ tradingWallet: Address }>('GET', `/exchange/contracts/${me}`);
  // The service names the contract created for this address; the wallet must have learnt the same
  // one before deposits make sense.
  await expectSoon(tradingWalletAddress, tradingWallet);
  return {
    ...trader,
    tradingWallet,
    /** Moves whole units into the trading wallet. */
    async deposit(ether: string, dai: string) {
      await send(createAddEthFunds(me, tradingWallet, wei(ether)));
      // An ERC-20 token lets a contract draw only what was approved before, so this precedes the
      // transfer and covers the same amount. Each send waits for its block, which keeps the order.
      await send(createApproveToken(me, tradingWallet, wei(dai), DAI));
      await send(createAddTokenFunds(me, tradingWallet, wei(dai), DAI));
    },
  };
}
