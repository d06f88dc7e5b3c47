/*
 * Waits for the first wallet to open, asks the API for a deposit address that goes with the
 * wallet's Ethereum address, and puts the outcome into the store as success or failure. The saga
 * then ends, so a failure is not tried again.
 */
import { call, put, type SagaGenerator, take } from 'typed-redux-saga';
import { getDepositAddress } from '~/api/peggedBitcoin';
import { ETHEREUM } from '~/lib/asset';
import { INIT_WALLET_SUCCESS } from '../wallets/actions';
import { forThisWallet } from '../wallets/forThisWallet';
import { requireAddress } from '../wallets/requireAddress';
import { getPBtcDepositAddressCompleted, getPBtcDepositAddressFailed } from './actions';

/** Asks for the deposit address once a run, at the first unlock. */
export default function* ptokens(): SagaGenerator<void> {
  yield* take(INIT_WALLET_SUCCESS);
  try {
    yield* put(getPBtcDepositAddressCompleted(yield* forThisWallet(initPbtc)()));
  } catch (error) {
    console.warn(error);
    yield* put(getPBtcDepositAddressFailed());
  }
}

function* initPbtc(): SagaGenerator<string> {
  // The Ethereum address is resolved before the request starts.
  return yield* call(getDepositAddress, yield* requireAddress(ETHEREUM));
}
