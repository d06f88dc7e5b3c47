/*
 * Each new Ethereum block leads to a request for the active account, provided there is a trading
 * wallet. The request is answered by fetching that wallet's balances and turning them into a
 * success action, which the reducer stores under the account named in the request.
 */
import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { fetchTradingWalletBalances, type Holding } from '~/api/exchange';
import { ETHEREUM } from '~/lib/asset';
import { answerAll } from '../shared/answer';
import { takeEvery, takeLatest } from '../shared/supervisor';
import { tradingWalletAddress } from '../tradingWallets/selectors';
import { NEW_BLOCK, type newBlock } from '../wallets/actions';
import { forThisWallet } from '../wallets/forThisWallet';
import { getActiveAccount } from '../wallets/selectors';
import {
  type TradingBalance,
  UPDATE_BALANCES_REQUEST,
  updateBalancesFailure,
  updateBalancesRequest,
  updateBalancesSuccess,
} from './actions';

/** Keeps what the trading wallet holds in step with the blocks. */
export default function* tradingBalances(): SagaGenerator<void> {
  yield* takeEvery(NEW_BLOCK, watchForNewBlock);
  yield* takeLatest(
    UPDATE_BALANCES_REQUEST,
    answerAll(updateBalancesFailure, forThisWallet(updateTradingBalances)),
  );
}

function* watchForNewBlock({ payload }: ReturnType<typeof newBlock>): SagaGenerator<void> {
  // The wallet is looked up only for Ethereum blocks; those of other chains end here.
  if (payload.blockchain === ETHEREUM && (yield* select(tradingWalletAddress)))
    yield* put(updateBalancesRequest(yield* select(getActiveAccount)));
}

/**
 * Returns its success action instead of putting it, leaving that to the wrappers it is registered
 * with.
 */
function* updateTradingBalances({ payload: { account } }: ReturnType<typeof updateBalancesRequest>) {
  const tradingWallet = yield* select(tradingWalletAddress);
  // No wallet counts as holding nothing: the account gets an empty list, without a call to the
  // exchange.
  if (!tradingWallet) return updateBalancesSuccess(account, []);
  const { data } = yield* call(fetchTradingWalletBalances, tradingWallet);
  return updateBalancesSuccess(account, (data?.results ?? []).map(toBalance));
}

/**
 * An omitted amount becomes '0', the very text by which the rows tell an empty token from a held
 * one.
 */
const toBalance = ({ asset, available = '0', total = '0' }: Holding): TradingBalance => ({
  address: asset.address,
  available,
  total,
});
