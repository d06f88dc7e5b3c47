import { type Amount, createAmount } from '~/lib/amount';
import { createEthTokenAsset, ETHEREUM } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import { toInternalAddress } from '~/lib/etherNames';
import { DEFAULT_VALUE, normalize } from '~/lib/shownAmounts';
import { getAsset } from '~/store/assets/selectors';
import { getOffering } from '~/store/offerings/selectors';
import { readTerms } from '~/store/offerings/terms';
import { getSpendable } from '~/store/outbox/selectors';
import type { RootState } from '~/store/reducer';

export type Sale = {
  /** What it is paid with, and how much the user has of it. */
  readonly sendBalance: Amount;
  /** None yet of what is sold. */
  readonly receiveBalance: Amount;
  /** The price of a whole token. */
  readonly rate: string;
  /** The contract that sells. */
  readonly offeringAddress: string;
  readonly requiredTier: number;
};

/** What is for sale under an id; nothing when the offering lacks something, or takes what nobody knows. */
export function findSale(state: RootState, offeringId: string): Sale | undefined {
  const terms = readTerms(getOffering(offeringId)(state));
  if (!terms) return undefined;
  const { offeringBase, offeringQuotes, requiredTier = 0 } = terms;
  const { rate, offeringAddress, assetAddress } = offeringQuotes;
  const payingAddress = toInternalAddress(assetAddress);
  const payingAsset = getAsset(ETHEREUM, payingAddress)(state);
  if (!payingAsset.isAsset) return undefined;
  const { assetAddress: address, ...token } = offeringBase;
  return {
    sendBalance: createAmount({ value: getSpendable(ETHEREUM, payingAddress)(state), asset: payingAsset }),
    receiveBalance: createAmount({ asset: createEthTokenAsset({ ...token, address }) }),
    rate,
    offeringAddress,
    requiredTier,
  };
}

/** What is given, and what comes for it, as decimal texts in whole units. */
export type Values = { readonly sendValue: string; readonly receiveValue: string };

/** Of a typed amount at the most the balance is given, as it is shown. */
export function toValues(typed: string, { sendBalance, rate }: Pick<Sale, 'sendBalance' | 'rate'>): Values {
  const isTooMuch = toBigNumber(typed).gt(sendBalance.pretty);
  return priceValues(isTooMuch ? sendBalance.pretty : typed, rate);
}

export function priceValues(given: string, rate: string): Values {
  const sendValue = normalize(given);
  const received = new BigNumber(sendValue).div(rate);
  return { sendValue, receiveValue: received.isFinite() ? normalize(received.toFixed()) : DEFAULT_VALUE };
}
