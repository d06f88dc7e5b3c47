import { environment } from '~/environment';
import { decimal } from '~/lib/quantityRules';
import { anything, type Checked, open, type Rule, required, text } from '~/lib/schema';
import { query } from '~/lib/url';
import { hostedBackend } from './hosted';

/** In whole units, as decimal text. */
export type AmountSide = { readonly symbol: string; readonly value: string };

/** What the user wants to buy, and where it shall go. */
export type DraftPayment = {
  readonly userAddress: string;
  readonly userId: string;
  readonly base: 'fiat' | 'crypto';
  readonly fiat: AmountSide;
  readonly crypto: AmountSide;
};

export type QuoteRequest = {
  readonly userId: 'internal';
  readonly cryptoCurrencySymbol: string;
  readonly fiatSymbol: string;
  /** The symbol of the side that the user types, and its amount in whole units. */
  readonly requestedSymbol: string;
  readonly requestedAmount: string | number;
};
export type Quote = Checked<typeof quote>;
const quote = open({ cryptoCurrency: open({ amount: decimal }), fiat: open({ totalAmount: decimal }) });

export type WireReferenceRequest = {
  /** The user's own, on the blockchain of the asset. */
  readonly address: string;
  readonly ethAddress: string;
  /** Its symbol. */
  readonly asset: string;
  /** The wallet's internal identity, if there is one. */
  readonly uid: string;
};

export const fetchQuote = bindCloudFunction<QuoteRequest, Quote>('fiatPurchase-quote', quote);
/** Registers a payment. What comes back is for the caller to check. */
export const fetchRequestPayment = bindCloudFunction<DraftPayment, unknown>(
  'fiatPurchase-paymentRequest',
  anything,
);
/** By the reference, which the user writes into a bank transfer, the money finds its buyer. */
export const getWireReference = bindCloudFunction<WireReferenceRequest, { readonly reference: string }>(
  'wirePurchase-getReference',
  open({ reference: required(text) }),
);

/** The backend may refuse strangers. */
function bindCloudFunction<Parameters, Result>(name: string, read: Rule<Result>) {
  return async (parameters: Parameters): Promise<{ readonly data: Result }> => {
    await hostedBackend.ensureSignedIn();
    return { data: read(await hostedBackend.call(name, parameters)) };
  };
}

/** In the order of the page's query. */
export type CommitPaymentParams = {
  readonly paymentId: string;
  readonly quoteId: string | number;
  readonly userAddress: string;
  readonly userId: string;
  readonly cryptoCurrencyAmount: string;
  readonly cryptoCurrencySymbol: string;
  readonly fiatAmount: string;
  readonly fiatSymbol: string;
};

/** Where the user pays, outside the application. */
export function getCommitPaymentUrl(parameters: CommitPaymentParams): string {
  const { baseUrl, commitPaymentUrl } = environment.fiatPurchase;
  return baseUrl + commitPaymentUrl + query(parameters);
}

/** Where the provider tells what has become of a payment. */
export const getPaymentStatusUrl = (paymentId: string): string =>
  environment.fiatPurchase.paymentStatusUrl + encodeURIComponent(paymentId);
