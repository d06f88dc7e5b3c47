/*
 * Takes a trading wallet through deposit, orders, a bundle purchase, withdrawal, restoring from
 * the words, and an upgrade of its logic. Requests go to the store through ask(), and their
 * outcome is compared with the holdings and the exchange's list of orders. The steps build on each
 * other's balances, so an added or moved trade changes the later figures. The upgrade test
 * restarts the application before mine() to catch a transaction halfway.
 */
import { generateMnemonic } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { type Address, parseAbi, parseEther } from 'viem';
import { expect, test } from 'vitest';
import { qirTokenAsset } from '~/lib/asset';
import {
  cancelOrderRequest,
  createOrderRequest,
  fetchBundlesRequest,
  quickQirPurchaseRequest,
} from '~/store/exchange/actions';
import { getBundles, getOrdersByPair } from '~/store/exchange/selectors';
import { getSnackbars } from '~/store/notifications/selectors';
import { getAvailableBalanceValue } from '~/store/tradingBalances/selectors';
import { updateTradingWalletRequest } from '~/store/tradingWallets/actions';
import {
  latestTradingWalletVersion,
  tradingWalletAddress,
  tradingWalletMustBeUpdated,
  tradingWalletUpdatePending,
} from '~/store/tradingWallets/selectors';
import { createUpdateLogicTransaction, createWithdrawFunds } from '~/wallet/tradingWalletCalls';
import { openBrowser, order } from './browser';
import { chain, countSent, DAI, holdingOf, mine, openActiveTrader, openTrader, wei } from './trader';
import { PASSWORD } from './wallet';

const { newPage } = openBrowser();

const ABI = parseAbi(['function logic_() view returns (address)']);

test('Ether and a token are traded from the device, and come back; the words alone find the trading wallet', async () => {
  const mnemonic = generateMnemonic(wordlist);
  const { me, tradingWallet, send, deposit, ask, getState, expectSoon } = await openActiveTrader(
    await newPage(),
    mnemonic,
  );
  const holdings = () => Promise.all([holdingOf(tradingWallet), holdingOf(tradingWallet, DAI)]);

  await deposit('5', '1000');
  expect(await holdings()).toEqual([5, 1000]);
  await expectSoon(getAvailableBalanceValue(DAI), String(parseEther('1000')));

  // Values go in as base units; parseEther() fits both sides, as DAI has 18 decimals like Ether.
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
  // Both orders have the same rate: 0.32 / 1000 = 0.128 / 400 = 0.00032 Ether. Just the first is
  // filled, so 5 Ether and 1000 DAI become 4.68 and 2000, with the 400 DAI of the cancelled order
  // still there.
  const bought = await place('ether', '0.32', DAI, '1000');
  const sold = await place(DAI, '400', 'ether', '0.128');
  await order('POST', '/exchange/fill', { id: bought });
  await ask(cancelOrderRequest(sold, PASSWORD, me));
  const placed = await order<{ id: string }[]>('GET', '/exchange/orders');
  // The exchange may list other orders too, hence the filter.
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

  // The bundle was not paid from the trading wallet, so 4.68 Ether is still all it holds, and
  // withdrawing that empties it.
  await send(createWithdrawFunds(me, tradingWallet, wei('4.68')));
  await send(createWithdrawFunds(me, tradingWallet, wei('2000'), 0, DAI));
  expect([await holdings(), await holdingOf(me, DAI)]).toEqual([[0, 0], 2000]);

  // Restoring must find the trading wallet without sending anything; a higher count would mean a
  // transaction, such as a second deployment.
  const sent = await countSent(me);
  const restored = await openTrader(await newPage(), mnemonic);
  await mine();
  await restored.expectSoon(tradingWalletAddress, tradingWallet);
  expect(await countSent(me)).toBe(sent);
});

test('an upgrade that is under way when the application ends is settled after the next start', async () => {
  const { me, tradingWallet, prepare, ask, restart, expectSoon, getState } = await openActiveTrader(
    await newPage(),
  );
  const { address: newest } = await order<{ address: Address }>('POST', '/exchange/logic');

  // At each start the wallet asks for the newest logic.
  await restart();
  await expectSoon(tradingWalletMustBeUpdated('logic'), true);
  const version = latestTradingWalletVersion('logic')(await getState());
  const upgrade = await prepare(createUpdateLogicTransaction(me, tradingWallet, version));
  await ask(updateTradingWalletRequest('logic', upgrade, PASSWORD));
  // No block has been mined since the upgrade was sent, so it is still open at this restart, and
  // the pending mark has to survive it.
  await restart();
  expect(tradingWalletUpdatePending('logic')(await getState())).toBe(true);

  await mine();
  // Comparing the whole list shows that the message appears once and alone.
  await expectSoon(
    (state) => [tradingWalletMustBeUpdated('logic')(state), getSnackbars(state).map(({ text }) => text)],
    [false, ['Exchange successfully updated']],
  );
  // The contract itself is asked. viem returns addresses in mixed case, hence the lowering.
  const logic = await chain.readContract({ address: tradingWallet, abi: ABI, functionName: 'logic_' });
  expect(logic.toLowerCase()).toBe(newest);
});
