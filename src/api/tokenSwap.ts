import { environment } from '~/environment';
import { baseUnits, decimal } from '~/lib/quantityRules';
import { type Checked, open, required, text } from '~/lib/schema';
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
export type Quote = Checked<typeof quote>;
const quote = open({
  /** Both amounts in whole units. */
  offerAmount: decimal,
  wantAmount: decimal,
  wantAddress: text,
  /** A text to show. */
  price: text,
  /** What the contract is to be called with, in base units. */
  tx: open({
    src: required(text),
    srcAmount: required(baseUnits),
    maxDestAmount: required(baseUnits),
    minConversionRate: required(baseUnits),
  }),
});
const body = open({ data: quote });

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
  const address = `${environment.tokenSwapApiUrl}/swaps/api/v1/price${question}`;
  return (
    await http.get(address, { signal: cancelToken, timeout: environment.patience.preparation }).then(body)
  ).data;
}
