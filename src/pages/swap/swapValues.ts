import { type Amount, createAmountFromFloat } from '~/lib/amount';
import type { Asset } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import { DEFAULT_VALUE, formatReceiveValue, formatSendValue, normalize, roundCeil } from '~/lib/shownAmounts';
import { getAssets, getIsNewSwap, type Pair, type Side } from './swapPair';

/** The two amounts as decimal texts in whole units. The exact ones are computed with, the others are shown and typed into. */
export type SwapValues = Side & {
  readonly sendValue: string;
  readonly receiveValue: string;
  readonly formattedSendValue: string;
  readonly formattedReceiveValue: string;
  /** The keypad writes into the amount to send, not into the other one. */
  readonly isSendValueFocused: boolean;
};

export const NO_VALUES = {
  sendValue: DEFAULT_VALUE,
  receiveValue: DEFAULT_VALUE,
  formattedSendValue: DEFAULT_VALUE,
  formattedReceiveValue: DEFAULT_VALUE,
};

/** Base units received for each one that is given. */
export const getRate = ({ buyRate, sellRate }: Pair, isSellSide: boolean): BigNumber =>
  toBigNumber((isSellSide ? sellRate : buyRate) || DEFAULT_VALUE);

/** What comes for an amount at the pair's own rate. */
export function quoteReceiveValue(pair: Pair, isSellSide: boolean, send: string): string {
  const [sent, received] = getAssets(pair, isSellSide);
  const value = toBigNumber(send).times(getRate(pair, isSellSide));
  return toText(value.shiftedBy(sent.decimals - received.decimals));
}

/** What an amount costs. Without a rate there is no answer. */
export function quoteSendValue(pair: Pair, isSellSide: boolean, receive: string): string {
  const [sent, received] = getAssets(pair, isSellSide);
  const value = toBigNumber(receive).shiftedBy(received.decimals - sent.decimals);
  return toText(value.div(getRate(pair, isSellSide)));
}

const toText = (value: BigNumber): string => (value.isFinite() ? value.toFixed() : DEFAULT_VALUE);

/** What comes for one unit. */
export const getExchangeRate = ({ activePair, isSellSide }: Side & { readonly activePair: Pair }): string =>
  roundCeil(quoteReceiveValue(activePair, isSellSide, '1'));

/**
 * Takes over what stands in the focused field. The other one follows at once where the pair knows its rate, else it waits
 * for the price service.
 */
export function createUpdatedState<State extends SwapValues>(
  state: State,
  { value, activePair }: { readonly value: string; readonly activePair: Pair },
): State {
  const { isSellSide, isSendValueFocused } = state;
  const isNewSwap = getIsNewSwap(activePair);
  const typed = isNewSwap ? value || DEFAULT_VALUE : normalize(value);
  if (isSendValueFocused) {
    const receiveValue = isNewSwap ? state.receiveValue : quoteReceiveValue(activePair, isSellSide, typed);
    const formattedReceiveValue = isNewSwap ? receiveValue : formatReceiveValue(receiveValue);
    return { ...state, sendValue: typed, formattedSendValue: typed, receiveValue, formattedReceiveValue };
  }
  const sendValue = isNewSwap ? state.sendValue : quoteSendValue(activePair, isSellSide, typed);
  const formattedSendValue = isNewSwap ? sendValue : formatSendValue(sendValue);
  return { ...state, receiveValue: typed, formattedReceiveValue: typed, sendValue, formattedSendValue };
}

/** Takes over both amounts as they were worked out elsewhere. A text that is being typed stays when it means the same. */
export function replaceAmounts<State extends SwapValues>(
  state: State,
  { sendValue, receiveValue }: Pick<SwapValues, 'sendValue' | 'receiveValue'>,
  activePair: Pair,
): State {
  const isExact = getIsNewSwap(activePair);
  const sent = !isSameNumber(sendValue, state.sendValue) && {
    sendValue,
    formattedSendValue: isExact || state.isSendValueFocused ? sendValue : formatSendValue(sendValue),
  };
  const received = !isSameNumber(receiveValue, state.receiveValue) && {
    receiveValue,
    formattedReceiveValue:
      isExact || !state.isSendValueFocused ? receiveValue : formatReceiveValue(receiveValue),
  };
  return sent || received ? { ...state, ...sent, ...received } : state;
}

export const isSameNumber = (one: string, other: string): boolean => toBigNumber(one).eq(toBigNumber(other));

/** Fees are not counted. */
export const hasEnoughFunds = ({
  value,
  sendBalance,
}: {
  readonly value: string;
  readonly sendBalance: Amount;
}) => toBigNumber(value).lte(sendBalance.unit);

/** What a contract can be told: nothing is smaller than a base unit. */
export function toWholeBaseUnits(value: string, asset: Asset): Amount {
  const whole = toBigNumber(value).decimalPlaces(asset.decimals, BigNumber.ROUND_CEIL);
  return createAmountFromFloat(whole, asset);
}
