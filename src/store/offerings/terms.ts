import { decimalPlaces } from '~/api/ethereum/rules';
import { nameOf } from '~/lib/namedError';
import { shortText } from '~/lib/quantityRules';
import { type Checked, excerpt, number, required, text, where } from '~/lib/schema';
import type { Offering } from './actions';

const quote = excerpt({
  rate: required(where(shortText, (rate) => !/^\d+(\.\d+)?$/.test(rate) && 'needs to be a rate')),
  offeringAddress: required(text),
  assetAddress: required(text),
});

const terms = excerpt({
  offeringBase: required(
    excerpt({
      assetAddress: required(text),
      decimals: required(decimalPlaces),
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
type Terms = Checked<typeof terms>;

/** Nobody signs the document: when it lacks something, there is no sale. */
export function readTerms(offering: Offering | undefined): Terms | undefined {
  try {
    return terms(offering);
  } catch (error) {
    if (nameOf(error) !== 'ValidationError') throw error;
    return undefined;
  }
}
