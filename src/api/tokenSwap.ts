import { environment } from '~/environment';
import { query } from '~/lib/url';
import { http } from './http';

/** What a swap would bring. Exactly one of the two quantities is given, in whole units as the user typed it. */
export type QuoteRequest = {
  /** The asset that the user gives, and the one that they receive. Ether has an address of its own here: `ETHER`. */
  readonly tokenOfferAddress: string;
  readonly tokenOfferQuantity: string | null;
  readonly tokenWantAddress: string;
  readonly tokenWantQuantity: string | null;
  /** The contract of the pair. */
  readonly smartContractAddress: string;
  /** The reference currency, as "USD". */
  readonly currency: string;
  /** Gives the question up. */
  readonly cancelToken?: AbortSignal;
};

/** The service's answer. None of it is certain to be there. */
export type Quote = {
  /** Both amounts in whole units. */
  readonly offerAmount?: string;
  readonly wantAmount?: string;
  readonly wantAddress?: string;
  /** A text to show. */
  readonly price?: string;
  /** What the contract is to be called with, in base units. */
  readonly tx?: {
    readonly src: string;
    readonly srcAmount: string;
    readonly maxDestAmount: string;
    readonly minConversionRate: string;
  };
};

export const TYPES = { offer: 'offer', want: 'want' } as const;

/** Asks the price service. Fails with its refusal, or with nothing when it is silent or no longer asked. */
export async function getConversion({
  tokenOfferAddress,
  tokenOfferQuantity,
  tokenWantAddress,
  tokenWantQuantity,
  smartContractAddress,
  currency,
  cancelToken,
}: QuoteRequest): Promise<Quote | undefined> {
  const question = query({
    offerAddress: tokenOfferAddress,
    wantAddress: tokenWantAddress,
    amount: tokenOfferQuantity || tokenWantQuantity || '0',
    type: !tokenOfferQuantity && tokenWantQuantity ? TYPES.want : TYPES.offer,
    contractAddress: smartContractAddress,
    currency,
  });
  const { data } = await http.get<{ readonly data?: Quote }>(
    `${environment.tokenSwapApiUrl}/swaps/api/v1/price${question}`,
    { signal: cancelToken },
  );
  return data;
}
