import { all, call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { ETHEREUM } from '~/lib/asset';
import { ETH_ZERO_ADDRESS, isAddress, unpackAddress } from '~/lib/ethereumAddress';
import type { TxParams } from '~/lib/txParams';
import {
  getExchangeAddressCall,
  getLogicAddressCall,
  latestLogic,
  latestVersion,
  txBuilderFactory,
} from '~/wallet/tradingWalletCalls';
import { getExchangeAddress } from '../remoteConfig/selectors';
import { supervised } from '../shared/supervisor';
import { requireAddress } from '../wallets/requireAddress';
import { getActiveAccount } from '../wallets/selectors';
import { generateTradingWalletSuccess, setTradingWalletCurrent, setTradingWalletLatest } from './actions';
import { tradingWalletAddress } from './selectors';

// What the chain knows of the trading wallet. A read that fails is reported; the next occasion tries again.

/** Finds the trading wallet of somebody who has made it elsewhere, or before a restore. */
export const restoreTradingWallet = supervised(function* (): SagaGenerator<void> {
  const exchange = yield* select(getExchangeAddress);
  if (!exchange) return;
  const account = yield* select(getActiveAccount);
  const personalWallet = yield* requireAddress(ETHEREUM);
  const wallet = yield* readAddress(txBuilderFactory(exchange).checkUserAccountToWallet(personalWallet));
  if (!isAddress(wallet) || wallet === ETH_ZERO_ADDRESS) return;
  yield* put(generateTradingWalletSuccess(account, wallet));
  yield* getTradingWalletLogicInfo();
  yield* getExchangeInfo();
});

/** Learns which logic the trading wallet runs, and which is the newest. */
export const getTradingWalletLogicInfo = supervised(function* (): SagaGenerator<void> {
  const tradingWallet = yield* select(tradingWalletAddress);
  if (!tradingWallet) return;
  const account = yield* select(getActiveAccount);
  const personalWallet = yield* requireAddress(ETHEREUM);
  const newest = yield* all({
    address: readAddress(latestLogic(personalWallet)),
    version: call(ethNetwork.callTransaction, latestVersion(personalWallet)),
  });
  yield* put(setTradingWalletLatest('logic', newest.address, Number.parseInt(newest.version, 16)));
  const current = yield* readAddress(getLogicAddressCall(personalWallet, tradingWallet));
  yield* put(setTradingWalletCurrent('logic', account, current));
});

/** The same for the exchange, of which the settings name the newest. */
export const getExchangeInfo = supervised(function* (): SagaGenerator<void> {
  yield* put(setTradingWalletLatest('exchange', yield* select(getExchangeAddress)));
  const tradingWallet = yield* select(tradingWalletAddress);
  if (!tradingWallet) return;
  const account = yield* select(getActiveAccount);
  const personalWallet = yield* requireAddress(ETHEREUM);
  const current = yield* readAddress(getExchangeAddressCall(personalWallet, tradingWallet));
  yield* put(setTradingWalletCurrent('exchange', account, current));
});

function* readAddress(question: TxParams): SagaGenerator<string | null> {
  return unpackAddress(yield* call(ethNetwork.callTransaction, question));
}
