import { environment } from '~/environment';
import { query } from '~/lib/url';
import type { EarlyWindow } from '~/native/links';
import { hostedBackend } from './hosted';

type Side = { readonly symbol: string; readonly value: string };

/** What the user wants to buy, and where it shall go. */
export type DraftPayment = {
  readonly userAddress: string;
  readonly userId: string;
  readonly base: 'fiat' | 'crypto';
  readonly fiat: Side;
  readonly crypto: Side;
};

export type QuoteRequest = {
  readonly userId: 'internal';
  readonly cryptoCurrencySymbol: string;
  readonly fiatSymbol: string;
  /** The symbol of the side that the user types, and its amount in whole units. */
  readonly requestedSymbol: string;
  readonly requestedAmount: string | number;
};
/** Both are decimal texts. */
export type Quote = {
  readonly cryptoCurrency: { readonly amount: string };
  readonly fiat: { readonly totalAmount: string };
};

export type WireReferenceRequest = {
  /** The user's own, on the blockchain of the asset. */
  readonly address: string;
  readonly ethAddress: string;
  /** Its symbol. */
  readonly asset: string;
  /** The wallet's internal identity, if there is one. */
  readonly uid: string;
};

export const fetchQuote = bindCloudFunction<QuoteRequest, Quote>('fiatPurchase-quote');
/** Registers a payment. What comes back is for the caller to check. */
export const fetchRequestPayment = bindCloudFunction<DraftPayment, unknown>('fiatPurchase-paymentRequest');
/** By the reference, which the user writes into a bank transfer, the money finds its buyer. */
export const getWireReference = bindCloudFunction<WireReferenceRequest, { readonly reference: string }>(
  'wirePurchase-getReference',
);

/** The backend may refuse strangers. */
function bindCloudFunction<Parameters, Result>(name: string) {
  return async (parameters: Parameters): Promise<{ readonly data: Result }> => {
    await hostedBackend.ensureSignedIn();
    return { data: await hostedBackend.call<Result>(name, parameters) };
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

/** Leads a window to the page where the user pays, outside the application. */
export function openCommitPaymentWindow(window: EarlyWindow, parameters: CommitPaymentParams): void {
  const { baseUrl, commitPaymentUrl } = environment.fiatPurchase;
  window.leadTo(baseUrl + commitPaymentUrl + query(parameters));
}

/** Where the provider tells what has become of a payment. */
export const getPaymentStatusUrl = (paymentId: string): string =>
  environment.fiatPurchase.paymentStatusUrl + encodeURIComponent(paymentId);
