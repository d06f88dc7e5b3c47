/*
 * Follows the published pairs into the store and answers the requests to simulate or send a swap.
 * toSwap turns the payload of either request into the description that simulateSwap and sendSwap
 * share, with the function that builds the contract call. The answers go back as the success and
 * failure actions of the same request.
 */
import { call, put, race, type SagaGenerator, take } from 'typed-redux-saga';
import { toContractAddress } from '~/lib/etherNames';
import { createEthSwapData, createTokenSwapData } from '~/wallet/quickSwapTransaction';
import { getAssetsRequest } from '../assets/actions';
import { answerAll, answerAlone } from '../shared/answer';
import { documentsOf, follow } from '../shared/follow';
import type { Services } from '../shared/services';
import { takeEvery, takeLatest } from '../shared/supervisor';
import { INIT_WALLET_SUCCESS, PAUSE_WALLET, RESET_WALLET, RESUME_WALLET_SUCCESS } from '../wallets/actions';
import {
  type requestSwap,
  requestSwapFailure,
  type requestSwapSimulation,
  requestSwapSimulationFailure,
  requestSwapSimulationSuccess,
  requestSwapSuccess,
  SWAP_REQUEST,
  SWAP_SIMULATION_REQUEST,
  updatedPairs,
} from './actions';
import { type Swap, sendSwap, simulateSwap } from './swap';

/** Keeps the pairs as they are published while the wallet is in use, and swaps on those of the first generation. */
export default function* tokenSwap({ hostedBackend }: Services): SagaGenerator<void> {
  yield* takeLatest([INIT_WALLET_SUCCESS, RESUME_WALLET_SUCCESS], function* startPairsWatcher() {
    // This does not wait for the assets, so the pairs are followed at once.
    yield* put(getAssetsRequest());
    try {
      // A pause or a reset wins the race, which cancels the following. The next resumption starts
      // it again.
      yield* race({
        following: call(() =>
          follow(hostedBackend.collection('swapPairs'), (documents) =>
            updatedPairs(documentsOf(documents).map(([, fields]) => fields)),
          ),
        ),
        stopped: take([PAUSE_WALLET, RESET_WALLET]),
      });
    } catch (error) {
      // The watcher has ended when this is told, and the pairs in the store stay as they are until
      // the wallet is started or resumed again.
      console.warn('Token Swap: pairs listener error', error);
    }
  });
  yield* takeLatest(
    SWAP_SIMULATION_REQUEST,
    answerAll(
      requestSwapSimulationFailure,
      function* ({ payload }: ReturnType<typeof requestSwapSimulation>) {
        return requestSwapSimulationSuccess(yield* simulateSwap(toSwap(payload)));
      },
    ),
  );
  // A swap that is being sent must not be cancelled by the next one, hence takeEvery. Of the
  // simulations only the latest counts.
  yield* takeEvery(
    SWAP_REQUEST,
    answerAlone(requestSwapFailure, function* ({ payload }: ReturnType<typeof requestSwap>) {
      yield* sendSwap(toSwap(payload), payload.password, payload.gasPrice);
      return requestSwapSuccess();
    }),
  );
}

/**
 * A swap's payload has these fields too, besides the password and the gas price, so toSwap takes
 * both.
 */
type Request = ReturnType<typeof requestSwapSimulation>['payload'];

function toSwap({ amount, smartContractAddress, pair }: Request): Swap {
  const { address, isToken } = amount.asset;
  const tokenAddress = toContractAddress(address);
  const createData = isToken ? createTokenSwapData : createEthSwapData;
  return {
    offered: amount,
    tokenAddress,
    smartContractAddress,
    pair,
    // The contract swaps at whatever rate it has when the call arrives.
    errand: { patience: 600 },
    // The owner and the value come from the caller and everything else is bound here, so a
    // simulation and the swap after it build their calls alike.
    createCall: (personalWalletAddress, value) =>
      createData({ personalWalletAddress, smartContractAddress, tokenAddress, value }),
  };
}
