import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { environment } from '~/environment';
import { ETHEREUM } from '~/lib/asset';
import { ETH_ZERO_ADDRESS, isAddress, isSameAddress, unpackAddress } from '~/lib/ethereumAddress';
import type { TxParams } from '~/lib/txParams';
import { wait } from '~/native/clock';
import { CONNECTION_ERROR, TRADING_WALLET_REQUIRED } from '~/wallet/errorCodes';
import { txBuilderFactory } from '~/wallet/tradingWalletCalls';
import { isUnderWay, type Note } from '../outbox/note';
import { getExchangeAddress } from '../remoteConfig/selectors';
import { forThisWallet } from '../wallets/forThisWallet';
import { requireAddress } from '../wallets/requireAddress';
import { getActiveAccount } from '../wallets/selectors';
import { generateTradingWalletFailure, generateTradingWalletSuccess } from './actions';
import { getActivations, tradingWalletAddress } from './selectors';

/**
 * Asks the exchange for the user's trading wallet. What comes of it replaces what is known, also when there is none.
 *
 * Fails with CONNECTION_ERROR, and changes nothing, when the gateways contradict each other or none answers.
 */
export function* findTradingWallet(): SagaGenerator<string | undefined> {
  const exchange = yield* select(getExchangeAddress);
  if (!exchange) throw new Error(CONNECTION_ERROR);
  const account = yield* select(getActiveAccount);
  const question = txBuilderFactory(exchange).checkUserAccountToWallet(yield* requireAddress(ETHEREUM));
  const wallet = yield* call(readAgreed, question);
  if (wallet === ETH_ZERO_ADDRESS) {
    const activation = (yield* select(getActivations)).find(mayStillArrive);
    yield* put(generateTradingWalletFailure(account, activation?.hash));
    return undefined;
  }
  const known = yield* select(tradingWalletAddress);
  if (!known || !isSameAddress(known, wallet)) yield* put(generateTradingWalletSuccess(account, wallet));
  return wallet;
}

/** The same for who is about to move money there. Without a trading wallet it fails with TRADING_WALLET_REQUIRED. */
export const requireTradingWallet = forThisWallet(function* (): SagaGenerator<string> {
  const wallet = yield* findTradingWallet();
  if (!wallet) throw new Error(TRADING_WALLET_REQUIRED);
  return wallet;
});

/** The block that has it may be taken back, or be unknown to the gateways. */
const mayStillArrive = (note: Note): boolean =>
  isUnderWay(note) || (note.standing === 'arrived' && !note.isRejected);

/** One gateway alone could name any address, which would get the money. One that is silent is left out. */
async function readAgreed(question: TxParams): Promise<string> {
  const answers = ethNetwork
    .callTransactionOfEach(question)
    .map((answer) =>
      Promise.race([answer.then(unpackAddress).catch(console.warn), wait(environment.patience.agreement)]),
    );
  const told = (await Promise.all(answers)).filter(isAddress).map((address) => address.toLowerCase());
  const [wallet, ...others] = new Set(told);
  if (!wallet || others.length > 0) throw new Error(CONNECTION_ERROR);
  return wallet;
}
