import { BigNumber } from '~/lib/bigNumber';
import { type OrderSide, type OrderValues, toBaseUnits } from '~/lib/orderTerms';
import { createValidator, gtBN, gteBN, lteBN, number, type Rule, required } from '~/lib/validators';
import { translate } from '~/translations';

type Side = { readonly symbol: string; readonly decimals: number };

export type OrderLimits = {
  readonly side: OrderSide;
  readonly base: Side;
  readonly quote: Side;
  /** The least total, in whole units. */
  readonly minOrder: string;
  /** What there is to spend, in whole units. */
  readonly maxAmount: string;
  readonly formatAmount: (value: string) => string;
};

/** Says what is wrong with an order before it is reviewed. */
export function validateOrder(
  values: OrderValues,
  { side, base, quote, minOrder, maxAmount, formatAmount }: OrderLimits,
): Partial<Record<keyof OrderValues, string>> {
  const spent = side === 'BUY' ? quote : base;
  const most = lteBN(
    new BigNumber(maxAmount),
    maxAmount === '0'
      ? translate('exchange.new_order.no_funds', { symbol: spent.symbol })
      : translate('validators.must_be_less_than', { value: formatAmount(maxAmount) }),
  );
  const least = gteBN(
    new BigNumber(minOrder),
    translate('validators.minimum_order', { value: minOrder, symbol: quote.symbol }),
  );
  return createValidator<keyof OrderValues>({
    amount: [required, number, oneUnitOf(base), ...(side === 'SELL' ? [most] : [])],
    price: [required, number, gtBN(new BigNumber(0))],
    total: [required, number, oneUnitOf(quote), least, ...(side === 'BUY' ? [most] : [])],
  })(values);
}

/** What is less would be cut to nothing. */
const oneUnitOf =
  ({ decimals }: Side): Rule =>
  (value) =>
    gtBN(new BigNumber(0))(toBaseUnits(String(value), decimals));
