import { all, call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { ETHEREUM } from '~/lib/asset';
import { unpackAddress } from '~/lib/ethereumAddress';
import type { TxParams } from '~/lib/txParams';
import {
  getExchangeAddressCall,
  getLogicAddressCall,
  latestLogic,
  latestVersion,
} from '~/wallet/tradingWalletCalls';
import { getExchangeAddress } from '../remoteConfig/selectors';
import { supervised } from '../shared/supervisor';
import { requireAddress } from '../wallets/requireAddress';
import { getActiveAccount } from '../wallets/selectors';
import { setTradingWalletCurrent, setTradingWalletLatest } from './actions';
import { tradingWalletAddress } from './selectors';

// What the chain knows of the trading wallet's contracts. A read that fails is reported; the next occasion tries again.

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
