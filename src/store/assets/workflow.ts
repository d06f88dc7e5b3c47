import { delay, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { messageOf } from '~/lib/namedError';
import { GET_PAIRS_SUCCESS } from '../exchange/actions';
import { ADD_BALANCES, UPDATE_BALANCES_SUCCESS } from '../personalBalances/actions';
import { answer, answerAll } from '../shared/answer';
import { takeEvery, takeLatest } from '../shared/supervisor';
import { UPDATE_BALANCES_SUCCESS as UPDATE_TRADING_BALANCES_SUCCESS } from '../tradingBalances/actions';
import {
  INIT_WALLET_SUCCESS,
  NEW_BLOCK,
  PAUSE_WALLET,
  RESET_WALLET,
  RESUME_WALLET_SUCCESS,
} from '../wallets/actions';
import { forThisWallet } from '../wallets/forThisWallet';
import {
  GET_ASSETS_REQUEST,
  GET_LOANS_REQUEST,
  GET_RATES_REQUEST,
  getAssetsFailure,
  getAssetsRequest,
  getLoansFailure,
  getLoansRequest,
  getRatesFailure,
  getRatesRequest,
} from './actions';
import { createAssetsFetcher } from './fetchAssets';
import { fetchLoans } from './fetchLoans';
import { createRatesFetcher } from './fetchRates';
import { getLoanAssetsPresence } from './selectors';

/** The longest time between two refreshes, in milliseconds. */
const LOOP_DELAY = 60_000;

/** Keeps the catalogue, its rates and the lending positions current while the wallet is open. */
export default function* assets(): SagaGenerator<void> {
  yield* takeLatest([INIT_WALLET_SUCCESS, RESUME_WALLET_SUCCESS], refreshLoop);
  yield* takeLatest(GET_ASSETS_REQUEST, answerAll(getAssetsFailure, createAssetsFetcher()));
  yield* takeLatest(GET_RATES_REQUEST, answerAll(getRatesFailure, createRatesFetcher()));
  // Several screens and loops ask, each for other services: none may take the place of another.
  yield* takeEvery(GET_LOANS_REQUEST, answer(getLoansFailure, forThisWallet(fetchLoans)));
  yield* takeLatest(INIT_WALLET_SUCCESS, startLoansFetcher);
}

function* refreshLoop(): SagaGenerator<void> {
  while (true) {
    yield* put(getAssetsRequest());
    yield* put(getRatesRequest());
    const { stopped } = yield* race({
      stopped: take([PAUSE_WALLET, RESET_WALLET]),
      changed: take([
        GET_PAIRS_SUCCESS,
        ADD_BALANCES,
        UPDATE_BALANCES_SUCCESS,
        UPDATE_TRADING_BALANCES_SUCCESS,
      ]),
      late: delay(LOOP_DELAY),
    });
    if (stopped) return;
  }
}

/** Looks at each block what the wallet has lent, as long as it holds a token that stands for a loan. */
function* startLoansFetcher(): SagaGenerator<void> {
  try {
    while (true) {
      const presence = yield* select(getLoanAssetsPresence);
      if (Object.values(presence).some(Boolean)) yield* put(getLoansRequest(presence));
      yield* take(NEW_BLOCK);
    }
  } catch (error) {
    console.error(`Loans watcher error ${messageOf(error)}`);
  }
}
