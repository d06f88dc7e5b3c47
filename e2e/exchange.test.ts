import { generateMnemonic } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { type Address, createPublicClient, formatEther, http, parseAbi, parseEther } from 'viem';
import { expect, test } from 'vitest';
import { ETHEREUM, etherAsset, qirTokenAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import { sendTransaction } from '~/store/etherPayments/actions';
import {
  cancelOrderRequest,
  createOrderRequest,
  fetchBundlesRequest,
  quickQirPurchaseRequest,
} from '~/store/exchange/actions';
import { getBundles, getOrdersByPair } from '~/store/exchange/selectors';
import { prepareTransaction } from '~/store/historyBtc/actions';
import { getSnackbars } from '~/store/notifications/selectors';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import type { RootState } from '~/store/reducer';
import { getExchangeAddress } from '~/store/remoteConfig/selectors';
import { getAvailableBalanceValue } from '~/store/tradingBalances/selectors';
import { updateTradingWalletRequest } from '~/store/tradingWallets/actions';
import {
  latestTradingWalletVersion,
  tradingWalletAddress,
  tradingWalletMustBeUpdated,
  tradingWalletUpdatePending,
} from '~/store/tradingWallets/selectors';
import { restoreVault } from '~/store/vault/actions';
import { initWallet, pauseWallet } from '~/store/wallets/actions';
import { getAddress } from '~/store/wallets/selectors';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import {
  createAddEthFunds,
  createAddTokenFunds,
  createApproveToken,
  createUpdateLogicTransaction,
  createWithdrawFunds,
  txBuilderFactory,
} from '~/wallet/tradingWalletCalls';
import { at, openBrowser, order } from './browser';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();
const DAI = '0xe7f1725e7734ce288f8367e1bb143e90bb3f0512';

const chain = createPublicClient({ transport: http(at(5)) });
const ABI = parseAbi([
  'function balanceOf(address) view returns (uint256)',
  'function logic_() view returns (address)',
]);

/** In whole units. */
async function holdingOf(owner: Address, token?: Address): Promise<number> {
  const balance = token
    ? await chain.readContract({ address: token, abi: ABI, functionName: 'balanceOf', args: [owner] })
    : await chain.getBalance({ address: owner });
  return Number(formatEther(balance));
}

const countSent = (address: Address) => chain.getTransactionCount({ address, blockTag: 'pending' });
const mine = () => order('POST', '/mine', { chain: ETHEREUM });
const wei = (whole: string) => new BigNumber(parseEther(whole).toString());

/** A wallet of these words, and how it calls contracts. */
async function openTrader(mnemonic: string) {
  const wallet = await openWallet(await newPage());
  await wallet.dispatch(restoreVault(PASSWORD, mnemonic));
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
      const sent = await countSent(me);
      await wallet.ask(sendTransaction(await prepare(call), PASSWORD, intent));
      await expect.poll(() => countSent(me)).toBe(sent + 1);
      await mine();
    },
  };
}

/** A trader with a trading wallet, and with Ether and Dai of their own. */
async function openActiveTrader(mnemonic = generateMnemonic(wordlist)) {
  const trader = await openTrader(mnemonic);
  const { me, fund, expectSoon, send, getState } = trader;
  await fund(ETHEREUM, '100');
  await fund(ETHEREUM, '1000', 'DAI');
  await expectSoon((state) => getBalanceValue(ETHEREUM, 'ether')(state) !== '0', true);
  const { createNewWallet } = txBuilderFactory(getExchangeAddress(await getState())!);
  await send(createNewWallet(me), 'trading-wallet-activation');
  const { tradingWallet } = await order<{ tradingWallet: Address }>('GET', `/exchange/contracts/${me}`);
  await expectSoon(tradingWalletAddress, tradingWallet);
  return { ...trader, tradingWallet };
}

test('Ether and a token are traded from the device, and come back; the words alone find the trading wallet', async () => {
  const mnemonic = generateMnemonic(wordlist);
  const { me, tradingWallet, send, ask, getState, expectSoon } = await openActiveTrader(mnemonic);
  const holdings = () => Promise.all([holdingOf(tradingWallet), holdingOf(tradingWallet, DAI)]);

  await send(createAddEthFunds(me, tradingWallet, wei('5')));
  await send(createApproveToken(me, tradingWallet, wei('1000'), DAI));
  await send(createAddTokenFunds(me, tradingWallet, wei('1000'), DAI));
  expect(await holdings()).toEqual([5, 1000]);
  await expectSoon(getAvailableBalanceValue(DAI), String(parseEther('1000')));

  const place = async (offerAddress: string, offered: string, wantAddress: string, wanted: string) => {
    const [offerValue, wantValue] = [String(parseEther(offered)), String(parseEther(wanted))];
    const request = createOrderRequest({
      offerAddress,
      offerValue,
      wantAddress,
      wantValue,
      password: PASSWORD,
    });
    return (await ask<{ order: { id: string } }>(request)).order.id;
  };
  const bought = await place('ether', '0.32', DAI, '1000');
  const sold = await place(DAI, '400', 'ether', '0.128');
  await order('POST', '/exchange/fill', { id: bought });
  await ask(cancelOrderRequest(sold, PASSWORD, me));
  const placed = await order<{ id: string }[]>('GET', '/exchange/orders');
  expect(placed.filter(({ id }) => [bought, sold].includes(id))).toMatchObject([
    { type: 'buy', status: 'filled' },
    { type: 'sell', status: 'cancelled' },
  ]);
  expect(await holdings()).toEqual([4.68, 2000]);
  // Nothing came of the cancelled one.
  await expectSoon((state) => getOrdersByPair(DAI, 'ether')(state).map(({ id }) => id), [bought]);

  await ask(fetchBundlesRequest());
  const { price, quantity } = getBundles(await getState())[0]!;
  await ask(quickQirPurchaseRequest(price, quantity, PASSWORD));
  await mine();
  expect(await holdingOf(tradingWallet, qirTokenAsset.address as Address)).toBeCloseTo(1000);

  await send(createWithdrawFunds(me, tradingWallet, wei('4.68')));
  await send(createWithdrawFunds(me, tradingWallet, wei('2000'), 0, DAI));
  expect([await holdings(), await holdingOf(me, DAI)]).toEqual([[0, 0], 2000]);

  const sent = await countSent(me);
  const restored = await openTrader(mnemonic);
  await mine();
  await restored.expectSoon(tradingWalletAddress, tradingWallet);
  expect(await countSent(me)).toBe(sent);
});

test('an upgrade that is under way when the application ends is settled after the next start', async () => {
  const { page, me, tradingWallet, prepare, ask, dispatch, expectSoon, getState } = await openActiveTrader();
  const { address: newest } = await order<{ address: Address }>('POST', '/exchange/logic');
  async function restart() {
    await dispatch(pauseWallet());
    await page.clock.fastForward(5000);
    await page.reload();
    await page.waitForFunction(() => store.getState().support.ready);
    await dispatch(initWallet());
  }

  // At each start the wallet asks for the newest logic.
  await restart();
  await expectSoon(tradingWalletMustBeUpdated('logic'), true);
  const version = latestTradingWalletVersion('logic')(await getState());
  const upgrade = await prepare(createUpdateLogicTransaction(me, tradingWallet, version));
  await ask(updateTradingWalletRequest('logic', upgrade, PASSWORD));
  await restart();
  expect(tradingWalletUpdatePending('logic')(await getState())).toBe(true);

  await mine();
  await expectSoon(
    (state) => [tradingWalletMustBeUpdated('logic')(state), getSnackbars(state).map(({ text }) => text)],
    [false, ['Exchange successfully updated']],
  );
  const logic = await chain.readContract({ address: tradingWallet, abi: ABI, functionName: 'logic_' });
  expect(logic.toLowerCase()).toBe(newest);
});
