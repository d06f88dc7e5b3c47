import { type Amount, createAmount } from '~/lib/amount';
import { formatReceiveValue, formatSendValue, normalize } from '~/lib/shownAmounts';
import { type QuotedSwap, requestTokenSwap, requestTokenSwapSimulation } from '~/store/newTokenSwap/actions';
import type { Dispatch } from '~/store/shared/requests';
import { requestSwap, requestSwapSimulation, type SwapSimulation } from '~/store/tokenSwap/actions';
import { INSUFFICIENT_FUNDS } from '~/wallet/errorCodes';
import { isQuoteFor, requestQuote, type SwapQuote } from './quote';
import { getAssets, getIsNewSwap, type Pair } from './swapPair';
import {
  getExchangeRate,
  quoteReceiveValue,
  quoteSendValue,
  type SwapValues,
  toWholeBaseUnits,
} from './swapValues';

/** What was simulated: the sheet shows it and the password sends it, whatever arrives meanwhile. */
export type SwapReview = {
  readonly pair: Pair;
  readonly isSellSide: boolean;
  readonly sendAmount: Amount;
  readonly receiveValue: string;
  readonly maxGasAmount: Amount;
  /** On a pair of the second generation. */
  readonly quote?: SwapQuote;
};

/** Each time the fee leaves less Ether to give, the other amount is worked out anew. */
const MOST_ROUNDS = 3;

/**
 * Works out and simulates what the user has entered. Where the Ether would not cover the fee, the amount becomes what is
 * left of it.
 */
export async function prepareReview(
  dispatch: Dispatch,
  pair: Pair,
  values: SwapValues,
  currency: string,
  known?: SwapQuote,
): Promise<SwapReview> {
  let offer = await workOut(pair, values, currency, known);
  for (let round = 0; round < MOST_ROUNDS; round += 1) {
    const { maxGasAmount, netSendAmount } = await simulate(dispatch, pair, offer);
    if (netSendAmount.value.gte(offer.sendAmount.value)) return { ...offer, pair, maxGasAmount };
    if (!netSendAmount.value.gt(0)) break;
    // As if the user had typed it: what is cut off is worth nothing.
    const lesser = { ...values, isSendValueFocused: true, sendValue: normalize(netSendAmount.string) };
    offer = await workOut(pair, lesser, currency);
  }
  throw new Error(INSUFFICIENT_FUNDS);
}

type Offer = Pick<SwapReview, 'isSellSide' | 'sendAmount' | 'receiveValue' | 'quote'>;

/** What leaves and what comes for it. A swap that would bring nothing is none. */
async function workOut(pair: Pair, values: SwapValues, currency: string, known?: SwapQuote): Promise<Offer> {
  const offer = getIsNewSwap(pair)
    ? toOffer(pair, isQuoteFor(known, pair, values) ? known : await requestQuote(pair, values, currency))
    : calculateOffer(pair, values);
  if (offer.sendAmount.value.gt(0) && Number(offer.receiveValue) > 0) return offer;
  throw new Error('The swap would give nothing for something');
}

const toOffer = (pair: Pair, quote: SwapQuote): Offer => {
  const [asset] = getAssets(pair, quote.isSellSide);
  const sendAmount = createAmount({ value: quote.tx.srcAmount, asset });
  return { isSellSide: quote.isSellSide, sendAmount, receiveValue: quote.wantAmount, quote };
};

/** The rates may have changed since the amount was typed. */
function calculateOffer(pair: Pair, { isSellSide, isSendValueFocused, ...values }: SwapValues): Offer {
  const sendValue = isSendValueFocused
    ? values.sendValue
    : quoteSendValue(pair, isSellSide, values.receiveValue);
  const receiveValue = isSendValueFocused
    ? quoteReceiveValue(pair, isSellSide, sendValue)
    : values.receiveValue;
  const [sent] = getAssets(pair, isSellSide);
  return { isSellSide, sendAmount: toWholeBaseUnits(sendValue, sent), receiveValue };
}

const simulate = (dispatch: Dispatch, pair: Pair, offer: Offer): Promise<SwapSimulation> =>
  offer.quote
    ? dispatch(requestTokenSwapSimulation(toQuotedSwap(pair, offer, offer.quote)))
    : dispatch(requestSwapSimulation(offer.sendAmount, pair.smartContractAddress ?? '', pair));

/** Sends what was reviewed. */
export const submitReview = (dispatch: Dispatch, review: SwapReview, password: string): Promise<unknown> =>
  review.quote
    ? dispatch(requestTokenSwap({ password, ...toQuotedSwap(review.pair, review, review.quote) }))
    : dispatch(requestSwap(password, review.sendAmount, review.pair.smartContractAddress ?? '', review.pair));

function toQuotedSwap(pair: Pair, { isSellSide }: Offer, { tx, wantAmount }: SwapQuote): QuotedSwap {
  const [asset, received] = getAssets(pair, isSellSide);
  return {
    ...tx,
    dst: received.address,
    dstAmount: wantAmount,
    smartContractAddress: pair.smartContractAddress ?? '',
    asset,
    pair,
  };
}

const GAS_FEES_SYMBOL = 'ETH';

/** What the sheet says. */
export function createPreviewSheetProps(review: SwapReview) {
  const { pair, isSellSide, sendAmount, receiveValue, maxGasAmount, quote } = review;
  const [sent, received] = getAssets(pair, isSellSide);
  const rate = getExchangeRate({ activePair: pair, isSellSide });
  return {
    previewSendText: `${formatSendValue(sendAmount.string)} ${sent.symbol}`,
    previewReceiveText: `${formatReceiveValue(receiveValue)} ${received.symbol}`,
    previewFeesText: `${maxGasAmount.string} ${GAS_FEES_SYMBOL}`,
    previewRateText: quote ? quote.price : `1 ${sent.symbol} = ${rate} ${received.symbol}`,
  };
}
