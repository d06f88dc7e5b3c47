/*
 * Draws one order as a coloured band with its progress, an optional warning and a list of its
 * terms. The order arrives already formatted, and its type and activity choose the colours and
 * labels. Without an order the outer box remains, empty, and still takes the layout props of the
 * caller.
 */
import type { ComponentProps } from 'react';
import { Flex } from '~/components/atoms/Flex';
import { Heading } from '~/components/atoms/Heading';
import { Icon } from '~/components/atoms/Icon/Icon';
import { ProgressBar } from '~/components/atoms/ProgressBar';
import { Banner } from '~/components/molecules/Banner';
import { LabelledText } from '~/components/molecules/LabelledText';
import { styled } from '~/components/styled';
import { type ColorKey, colors } from '~/components/theme/colors';
import { translate } from '~/translations';
import type { ShownOrder } from './orderView';

/**
 * Long numbers may break at any character, which leaves room for the percentage beside them, as
 * that does not shrink.
 */
const Band = styled(Flex)`
  gap: 16px;
  min-height: 64px;
  padding: 12px 16px;
  overflow-wrap: anywhere;
`;

const Cells = styled(Flex)`
  gap: 0 16px;
  padding: 0 16px;
`;

type Look = { readonly color: ColorKey; readonly backgroundColor: ColorKey };
/**
 * Indexed first by order type, then by whether the order is still active. The satisfies clause
 * checks the colour keys while the literal types stay narrow enough for the lookup in FillUp.
 */
const LOOKS = {
  BUY: {
    active: { color: 'success800', backgroundColor: 'success200' },
    ended: { color: 'white', backgroundColor: 'success' },
  },
  SELL: {
    active: { color: 'danger800', backgroundColor: 'danger200' },
    ended: { color: 'white', backgroundColor: 'danger' },
  },
} as const satisfies Record<string, Record<string, Look>>;

type OrderDetailProps = ComponentProps<typeof Flex> & { readonly order?: ShownOrder };

/** How far an order has come, and its terms. */
export const OrderDetail = ({ order, ...others }: OrderDetailProps) => (
  <Flex className="OrderDetail" {...others}>
    {order && (
      <>
        <FillUp {...order} />
        {order.isUnfillable && (
          <Banner
            content={translate('exchange.cancel_order.unfillable_banner_text')}
            icon="feedback"
            iconBackground="warning200"
            iconProps={{ color: 'warning800' }}
            depth={1}
          />
        )}
        <Heading level={6} style={{ margin: 16 }}>
          {translate('exchange.orders.details')}
        </Heading>
        <Details {...order} />
      </>
    )}
  </Flex>
);

function FillUp({ filledAmount, baseAmount, baseSymbol, percentage, orderType, isActive }: ShownOrder) {
  // An active BUY at 40 has dark green text on light green, "40%" and a bar at 40. A SELL that
  // ended at 40 is white on solid red and still says "40%", but its bar is at 0.
  const { color, backgroundColor } = LOOKS[orderType][isActive ? 'active' : 'ended'];
  const text = translate('exchange.orders.fill_up', {
    filled: filledAmount,
    total: baseAmount,
    symbol: baseSymbol,
  });
  // From 100 upwards a check mark takes the place of the number. This depends on the percentage
  // alone, so an order that is still listed as active can show it too.
  return (
    <div style={{ backgroundColor: colors[backgroundColor], color: colors[color] }}>
      <Band direction="row" justifyContent="space-between" alignItems="center">
        <span>{text}</span>
        {percentage < 100 ? (
          <strong style={{ flex: 'none' }}>{percentage}%</strong>
        ) : (
          <Icon icon="check_circle" color={color} fontSize="sizeIconLarge" />
        )}
      </Band>
      <ProgressBar percentage={isActive ? percentage : 0} barColor={color} />
    </div>
  );
}

function Details({
  baseAmount,
  quoteAmount,
  price,
  baseSymbol,
  quoteSymbol,
  orderType,
  isActive,
  creationDate,
}: ShownOrder) {
  // The base amount is exact, while the quote amount and the price are limits whose direction
  // depends on the side. A BUY of 10 for 20 reads as buying 10 and giving at most 20; a SELL with
  // the same figures reads as getting at least 20.
  const isBuy = orderType === 'BUY';
  return (
    <Cells direction="row" wrap="wrap">
      <LabelledText
        title={translate(isBuy ? 'exchange.shared.buy' : 'exchange.shared.sell')}
        value={`${baseAmount} ${baseSymbol}`}
      />
      <LabelledText
        title={translate(isBuy ? 'exchange.shared.give_at_most' : 'exchange.shared.get_at_least')}
        value={`${quoteAmount} ${quoteSymbol}`}
      />
      <LabelledText
        title={translate(isBuy ? 'exchange.shared.max_price' : 'exchange.shared.min_price')}
        value={`${price} ${quoteSymbol}`}
      />
      <LabelledText
        title={translate(isActive ? 'exchange.shared.active_since' : 'exchange.shared.creation_date')}
        value={creationDate}
      />
    </Cells>
  );
}
