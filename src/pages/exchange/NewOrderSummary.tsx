/*
 * Shows the four figures of an order before it is confirmed: what is given, the price, what is
 * received and the highest fee. It computes none of them, but passes each through a formatter from
 * the props and adds its symbol.
 */
import { FigurePair } from '~/components/molecules/FigurePair';
import { LabelledText } from '~/components/molecules/LabelledText';
import { styled } from '~/components/styled';
import type { OrderSide } from '~/lib/orderTerms';
import { translate } from '~/translations';
import { calculateRoundedValue, type Rounding } from './RoundedAmountField';

/** On a low screen four lines would push the button away. Where long numbers take them all the same, they stand closer. */
const Pair = styled(FigurePair).attrs({ alignItems: 'flex-end' })`
  gap: 0 16px;
  @media (min-height: 641px) {
    display: block;
  }
  @media (max-height: 640px) {
    && > * {
      margin-bottom: 2px;
    }
  }
`;

/**
 * The figures are optional and reach the formatting functions even when undefined, so those decide
 * how an absent one looks.
 */
type NewOrderSummaryProps = {
  readonly orderType: OrderSide;
  readonly give?: string;
  readonly giveSymbol: string;
  readonly price?: string;
  readonly priceSymbol: string;
  readonly receive?: string;
  readonly receiveSymbol: string;
  readonly fee?: string;
  readonly formatAmount: Rounding;
  readonly formatPrice: Rounding;
};

/** What the user confirms is what is signed. */
export function NewOrderSummary({
  orderType,
  give,
  giveSymbol,
  price,
  priceSymbol,
  receive,
  receiveSymbol,
  fee,
  formatAmount,
  formatPrice,
}: NewOrderSummaryProps) {
  // The limit falls on the quote side. A BUY is labelled "give at most" and plain "get", a SELL
  // plain "give" and "get at least". Swapping them would promise a bound on the wrong amount.
  const isBuy = orderType === 'BUY';
  return (
    <>
      <Pair>
        <LabelledText
          title={translate(isBuy ? 'exchange.shared.give_at_most' : 'exchange.shared.give')}
          value={`${calculateRoundedValue(formatAmount, give)} ${giveSymbol}`}
        />
        <LabelledText
          title={translate('exchange.shared.price')}
          value={`${calculateRoundedValue(formatPrice, price)} ${priceSymbol}`}
        />
      </Pair>
      <Pair>
        <LabelledText
          title={translate(isBuy ? 'exchange.shared.get' : 'exchange.shared.get_at_least')}
          value={`${calculateRoundedValue(formatAmount, receive)} ${receiveSymbol}`}
        />
        <LabelledText title={translate('exchange.shared.max_fee')} value={`${formatAmount(fee)} QIR`} />
      </Pair>
    </>
  );
}
