import type { Bundle } from '~/api/exchange';
import { toPretty } from '~/lib/amount';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';

/** So much more than its price must a user have to afford a bundle: the rest pays the fee. */
const MARGIN = '1.05';

/** Both QIR and Ether have as many. */
const DECIMALS = 18;

const ICONS = ['coins1', 'coins2', 'coins3', 'coins4'] as const;

export type BundleCard = {
  /** The user cannot afford it. */
  readonly disabled: boolean;
  readonly suggested: boolean;
  /** In whole units, as it is shown. */
  readonly price: string;
  readonly quantity: string;
  readonly icon: (typeof ICONS)[number];
  /** In base units, like the next one. */
  readonly qirAmount: string;
  readonly ethAmount: string;
};

/** What can be bought at once. The first bundle that the user can afford is suggested. */
export function formatBundles(bundles: readonly Bundle[], ethBalance: string): readonly BundleCard[] {
  const isAffordable = ({ price }: Bundle) => toBigNumber(price).times(MARGIN).lte(ethBalance);
  const suggestion = bundles.findIndex(isAffordable);
  return bundles.map((bundle, index) => ({
    disabled: !isAffordable(bundle),
    suggested: index === suggestion,
    price: format(bundle.price),
    quantity: format(bundle.quantity),
    icon: ICONS[bundles.length - index - 1] ?? 'coins4',
    qirAmount: bundle.quantity,
    ethAmount: bundle.price,
  }));
}

const format = (value: string): string => toPretty(value, DECIMALS, 2, BigNumber.ROUND_HALF_UP);
