import { getConversion, type Quote } from '~/api/tokenSwap';
import { createAmount } from '~/lib/amount';
import { toInternalAddress, toSwapServiceAddress } from '~/lib/etherNames';
import { isKept, settleGiven } from './quotePromise';
import { getAssets, identify, type Pair } from './swapPair';
import { isSameNumber, type SwapValues } from './swapValues';

/** What the price service offers: it holds for its own pair, side and amounts alone. */
export type SwapQuote = Required<Pick<Quote, 'offerAmount' | 'wantAmount' | 'tx'>> &
  Pick<Quote, 'price'> & { readonly pairId: string; readonly isSellSide: boolean };

type Question = Pick<SwapValues, 'isSellSide' | 'isSendValueFocused' | 'sendValue' | 'receiveValue'>;

/**
 * Asks what the focused amount brings, or costs. An answer that lacks an amount, is about another asset or is not kept by
 * its own call is none.
 */
export async function requestQuote(
  pair: Pair,
  { isSellSide, isSendValueFocused, sendValue, receiveValue }: Question,
  currency: string,
  cancelToken?: AbortSignal,
): Promise<SwapQuote> {
  const [sent, received] = getAssets(pair, isSellSide);
  const { offerAmount, wantAmount, price, tx } =
    (await getConversion({
      tokenOfferAddress: toSwapServiceAddress(sent.address),
      tokenWantAddress: toSwapServiceAddress(received.address),
      tokenOfferQuantity: isSendValueFocused ? sendValue : null,
      tokenWantQuantity: isSendValueFocused ? null : receiveValue,
      smartContractAddress: pair.smartContractAddress ?? '',
      currency,
      cancelToken,
    })) ?? {};
  if (
    !offerAmount ||
    !wantAmount ||
    !tx ||
    toInternalAddress(tx.src) !== toInternalAddress(sent.address) ||
    !isKept({ offerAmount, wantAmount, tx }, sent, received)
  )
    throw new Error('The price service gave no quote');
  const srcAmount = isSendValueFocused ? settleGiven(tx.srcAmount, sendValue, sent) : tx.srcAmount;
  return {
    pairId: identify(pair),
    isSellSide,
    offerAmount: createAmount({ value: srcAmount, asset: sent }).string,
    wantAmount,
    price,
    tx: { ...tx, srcAmount },
  };
}

/** Whether a quote tells about exactly what is on the screen. */
export const isQuoteFor = (
  quote: SwapQuote | undefined,
  pair: Pair,
  { isSellSide, sendValue, receiveValue }: Question,
): quote is SwapQuote =>
  quote?.pairId === identify(pair) &&
  quote.isSellSide === isSellSide &&
  isSameNumber(quote.offerAmount, sendValue) &&
  isSameNumber(quote.wantAmount, receiveValue);
