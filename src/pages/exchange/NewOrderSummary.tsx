import { Flex } from '~/components/atoms/Flex';
import { LabelledText } from '~/components/molecules/LabelledText';
import { styled } from '~/components/styled';
import type { OrderSide } from '~/lib/orderTerms';
import { translate } from '~/translations';
import { calculateRoundedValue, type Rounding } from './RoundedAmountField';

const Figures = styled(Flex)`
  /* One under the other they would push the button off a low screen. */
  @media (max-height: 640px) {
    display: grid;
    grid-template-columns: repeat(2, minmax(0, 1fr));
    gap: 0 16px;
    align-items: end;
  }
`;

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
  const isBuy = orderType === 'BUY';
  return (
    <Figures>
      <LabelledText
        title={translate(isBuy ? 'exchange.shared.give_at_most' : 'exchange.shared.give')}
        value={`${calculateRoundedValue(formatAmount, give)} ${giveSymbol}`}
      />
      <LabelledText
        title={translate('exchange.shared.price')}
        value={`${calculateRoundedValue(formatPrice, price)} ${priceSymbol}`}
      />
      <LabelledText
        title={translate(isBuy ? 'exchange.shared.get' : 'exchange.shared.get_at_least')}
        value={`${calculateRoundedValue(formatAmount, receive)} ${receiveSymbol}`}
      />
      <LabelledText title={translate('exchange.shared.max_fee')} value={`${formatAmount(fee)} QIR`} />
    </Figures>
  );
}
