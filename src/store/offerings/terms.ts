import { nameOf } from '~/lib/namedError';
import { type Checked, count, excerpt, matching, number, required, text } from '~/lib/schema';
import type { Offering } from './actions';

const quote = excerpt({
  rate: required(matching(/^\d+(\.\d+)?$/)),
  offeringAddress: required(text),
  assetAddress: required(text),
});

const terms = excerpt({
  offeringBase: required(
    excerpt({
      assetAddress: required(text),
      decimals: required(count),
      img: text,
      name: required(text),
      symbol: required(text),
    }),
  ),
  // The first one counts, whatever the others are.
  offeringQuotes: required((quotes) => quote(Array.isArray(quotes) ? quotes[0] : undefined)),
  requiredTier: number,
});

/** What a purchase cannot do without. */
export type Terms = Checked<typeof terms>;

/** Nobody signs the document: when it lacks something, there is no sale. */
export function readTerms(offering: Offering | undefined): Terms | undefined {
  try {
    return terms(offering);
  } catch (error) {
    if (nameOf(error) !== 'ValidationError') throw error;
    return undefined;
  }
}
