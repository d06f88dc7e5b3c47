import { decimal } from '~/lib/quantityRules';
import { type Checked, count, excerpt, type Rule, required, sifted, text } from '~/lib/schema';

const lowerCase: Rule<string> = (value) => text(value).toLowerCase();

const pair = excerpt({
  /** The zero address stands for Ether. */
  baseTokenAddress: required(lowerCase),
  quoteTokenAddress: required(lowerCase),
  baseSymbol: text,
  quoteSymbol: text,
  /** The contract that swaps. */
  smartContractAddress: text,
  /** Only active pairs are offered. */
  isActive: Boolean,
  /** The pair that a swap opens with. */
  isDefault: Boolean,
  /** The identity tier that the pair asks for. */
  kycMinTier: count,
  /** Of each transaction of a swap. */
  gasLimit: count,
  /** Base units received for each one that is offered, when the base asset is sold and when it is bought. */
  sellRate: decimal,
  buyRate: decimal,
  /** "2" for the second generation, whose rates come from the price service. */
  swapVersion: text,
  /** Who is behind the pair, for the screen to name. */
  poweredText: text,
  poweredIcon: text,
});

/** Two assets that a contract exchanges, as the hosted collection describes them. */
export type Pair = Checked<typeof pair>;

/** Nobody signs these records, and one that does not name two assets would break every list of what can be swapped. */
export const readPairs = sifted(pair);
