/*
 * Connects the two requests of this store, to simulate a quoted swap and to send it, with the swap
 * code shared with `tokenSwap`. Both paths turn the payload into a `Swap` with `toSwap`, hand it
 * to `simulateSwap` or `sendSwap`, and return the success action; the wrapper around each gets the
 * matching failure creator.
 */
import type { SagaGenerator } from 'typed-redux-saga';
import { createAmount } from '~/lib/amount';
import { requireArguments } from '~/wallet/contractCall';
import { createEthSwapData, createTokenSwapData } from '~/wallet/quotedSwapTransaction';
import { createFakeTx } from '~/wallet/tokenAllowance';
import { answerAll, answerAlone } from '../shared/answer';
import { takeEvery, takeLatest } from '../shared/supervisor';
import { type Swap, sendSwap, simulateSwap } from '../tokenSwap/swap';
import {
  type QuotedSwap,
  type requestTokenSwap,
  requestTokenSwapFailure,
  type requestTokenSwapSimulation,
  requestTokenSwapSimulationFailure,
  requestTokenSwapSimulationSuccess,
  requestTokenSwapSuccess,
  SWAP_REQUEST,
  SWAP_SIMULATION_REQUEST,
} from './actions';

/** Swaps on the pairs of the second generation, at rates that the price service has quoted. */
export default function* newTokenSwap(): SagaGenerator<void> {
  yield* takeLatest(
    SWAP_SIMULATION_REQUEST,
    answerAll(
      requestTokenSwapSimulationFailure,
      function* ({ payload }: ReturnType<typeof requestTokenSwapSimulation>) {
        return requestTokenSwapSimulationSuccess(yield* simulateSwap(toSwap(payload)));
      },
    ),
  );
  yield* takeEvery(
    SWAP_REQUEST,
    answerAlone(requestTokenSwapFailure, function* ({ payload }: ReturnType<typeof requestTokenSwap>) {
      // The password travels beside the swap: `toSwap` picks its fields by name, so it does not
      // get into the `Swap`.
      yield* sendSwap(toSwap(payload), payload.password, payload.gasPrice);
      return requestTokenSwapSuccess();
    }),
  );
}

function toSwap(quoted: QuotedSwap): Swap {
  const { asset, src, srcAmount, dst, maxDestAmount, minConversionRate, smartContractAddress, pair } = quoted;
  // Comes first because `createAmount` below already reads `srcAmount`.
  requireArguments([srcAmount, 'No funds provided, Aborting']);
  // The asset's own flag decides between the two builders, not the text in `src`.
  const createData = asset.isToken ? createTokenSwapData : createEthSwapData;
  // The quote is fixed here, while `createCall` gets the wallet address and the value from its
  // caller. The essence names what is swapped, without rates: '0xAb', '100' and 'ether' give '0xab
  // 100 ether', so a fresh quote for the same amount has the same essence.
  return {
    offered: createAmount({ value: srcAmount, asset }),
    tokenAddress: src,
    smartContractAddress,
    pair,
    errand: { essence: [src, srcAmount, dst].join(' ').toLowerCase() },
    createCall: (personalWalletAddress, value) =>
      createData({
        personalWalletAddress,
        smartContractAddress,
        tokenAddress: src,
        value,
        dst,
        maxBuyAmount: maxDestAmount,
        minConversionRate,
      }),
    createProbe: createFakeTx,
  };
}
