import { type Amount, createAmount } from '~/lib/amount';
import { type BigNumber, toBigNumber } from '~/lib/bigNumber';
import { formatReceiveValue, formatSendValue, normalize } from '~/lib/shownAmounts';
import { type QuotedSwap, requestTokenSwap, requestTokenSwapSimulation } from '~/store/newTokenSwap/actions';
import type { Dispatch } from '~/store/shared/requests';
import { requestSwap, requestSwapSimulation, type SwapSimulation } from '~/store/tokenSwap/actions';
import { translate } from '~/translations';
import { INSUFFICIENT_FUNDS } from '~/wallet/errorCodes';
import { requestQuote, type SwapQuote } from './quote';
import { getAssets, getIsNewSwap, type Pair } from './swapPair';
import {
  getExchangeRate,
  getRate,
  NO_VALUES,
  quoteReceiveValue,
  quoteSendValue,
  type SwapValues,
  toWholeBaseUnits,
} from './swapValues';

/** What was simulated, as the sheet shows it. The password sends this amount and no other. */
export type SwapReview = {
  readonly pair: Pair;
  readonly isSellSide: boolean;
  readonly sendAmount: Amount;
  readonly receiveValue: string;
  readonly maxGasAmount: Amount;
  /** What the fees are worked out from, and what the swap leaves at. In wei. */
  readonly gasPrice: BigNumber;
  /** On a pair of the second generation. */
  readonly quote?: SwapQuote;
  /** It has taken the place of a better one, which the user was about to confirm. */
  readonly isWorse?: boolean;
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
): Promise<SwapReview> {
  let offer = await workOut(pair, values, currency);
  for (let round = 0; round < MOST_ROUNDS; round += 1) {
    const { netSendAmount, ...costs } = await simulate(dispatch, pair, offer);
    if (netSendAmount.value.gte(offer.sendAmount.value)) return { ...offer, ...costs, pair };
    if (!netSendAmount.value.gt(0)) break;
    // As if the user had typed it: what is cut off is worth nothing.
    const lesser = { ...values, isSendValueFocused: true, sendValue: normalize(netSendAmount.string) };
    offer = await workOut(pair, lesser, currency);
  }
  throw new Error(INSUFFICIENT_FUNDS);
}

type Offer = Pick<SwapReview, 'isSellSide' | 'sendAmount' | 'receiveValue' | 'quote'>;

/** What leaves and what comes for it. A swap that would bring nothing is none. */
async function workOut(pair: Pair, values: SwapValues, currency: string): Promise<Offer> {
  const offer = getIsNewSwap(pair)
    ? toOffer(pair, await requestQuote(pair, values, currency))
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

/**
 * Sends what was reviewed, for what it brings by now on the `pair`, which is the reviewed one as it is published at present.
 * Where that is less, nothing is sent: what holds now comes back, for the user to review.
 */
export async function submitReview(
  dispatch: Dispatch,
  review: SwapReview,
  pair: Pair,
  currency: string,
  password: string,
): Promise<SwapReview | undefined> {
  const { isSellSide, sendAmount, gasPrice } = review;
  const sent = { ...NO_VALUES, isSellSide, isSendValueFocused: true, sendValue: sendAmount.string };
  const offer = await workOut(pair, sent, currency);
  if (!offer.sendAmount.value.eq(sendAmount.value))
    throw new Error('There is no quote for what was reviewed');
  if (bringsLess(pair, offer, review))
    return { ...(await prepareReview(dispatch, pair, sent, currency)), isWorse: true };
  await (offer.quote
    ? dispatch(requestTokenSwap({ password, gasPrice, ...toQuotedSwap(pair, offer, offer.quote) }))
    : dispatch(requestSwap(password, sendAmount, pair.smartContractAddress ?? '', pair, gasPrice)));
  return undefined;
}

/** Of what the sheet says: a quote is a little different each time. */
const LEAST_SHARE = 0.99;

/** A contract of the first generation gives whatever its rate is then: there a lower rate counts, however little. */
const bringsLess = (pair: Pair, { quote, receiveValue }: Offer, review: SwapReview): boolean =>
  quote
    ? toBigNumber(receiveValue).lt(toBigNumber(review.receiveValue).times(LEAST_SHARE))
    : getRate(pair, review.isSellSide).lt(getRate(review.pair, review.isSellSide));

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
  const { pair, isSellSide, sendAmount, receiveValue, maxGasAmount, quote, isWorse } = review;
  const [sent, received] = getAssets(pair, isSellSide);
  const rate = getExchangeRate({ activePair: pair, isSellSide });
  return {
    previewSendText: `${formatSendValue(sendAmount.string)} ${sent.symbol}`,
    previewReceiveText: `${formatReceiveValue(receiveValue)} ${received.symbol}`,
    previewFeesText: `${maxGasAmount.string} ${GAS_FEES_SYMBOL}`,
    previewRateText: quote ? quote.price : `1 ${sent.symbol} = ${rate} ${received.symbol}`,
    // On a small phone there is no room for both.
    previewNoticeText: translate(`token_swap_page.${isWorse ? 'rate_fallen' : 'fees_warning'}`),
  };
}
