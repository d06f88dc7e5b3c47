/*
 * Runs prepareReview on a pair without a swap version, so the amounts come from the pair's own
 * rate and no price service is asked. A fake dispatch stands for the simulation.
 */
import { expect, test } from 'vitest';
import { createAmountFromFloat } from '~/lib/amount';
import { createEthTokenAsset, etherAsset } from '~/lib/asset';
import type { Dispatch } from '~/store/shared/requests';
import { prepareReview } from './review';
import type { Pair } from './swapPair';
import { createUpdatedState, NO_VALUES } from './swapValues';

const CHEAP = createEthTokenAsset({ address: '0xcheap', symbol: 'CHEAP', decimals: 18 });
const pair = { baseAsset: etherAsset, quoteAsset: CHEAP, sellRate: '1234567890123' } as Pair;
const typed = createUpdatedState(
  { ...NO_VALUES, isSellSide: true, isSendValueFocused: true },
  { value: '2', activePair: pair },
);

/** The chain takes all that is offered, at a fee of 0.01. */
const simulate = (async ({ payload: { amount } }: { payload: { amount: unknown } }) => ({
  maxGasAmount: createAmountFromFloat('0.01', etherAsset),
  netSendAmount: amount,
})) as unknown as Dispatch;

// With the focus on the receiving side, the sent amount is worked back from the other one:
// 2469135780246 / 1234567890123 is 2 only if no digit was lost on the way.
test('a tap on the other field leaves what is sent as it is, however many digits it has', async () => {
  const review = await prepareReview(simulate, pair, { ...typed, isSendValueFocused: false }, 'USD');
  expect([review.sendAmount.string, review.receiveValue]).toEqual(['2', '2469135780246']);
});

test('nothing is given for nothing, when the rate has gone since the amount was typed', async () => {
  // What comes is then not above zero, so the offer is refused before anything is simulated.
  const withoutRate = { ...pair, sellRate: undefined } as Pair;
  await expect(prepareReview(simulate, withoutRate, typed, 'USD')).rejects.toThrow('nothing');
});
