/*
 * Draws one order as a row with a progress ring, its amount and its limit price. OrderRow serves
 * both active and finished orders, and the filled flag switches the ring and the wording.
 * CancellableOrderRow puts such a row together with a cancel button that a swipe or keyboard focus
 * brings into view.
 */
import { type ComponentProps, useState } from 'react';
import { Body } from '~/components/atoms/Body';
import { Caption } from '~/components/atoms/Caption';
import { Flex } from '~/components/atoms/Flex';
import { Icon } from '~/components/atoms/Icon/Icon';
import { WithRipple } from '~/components/atoms/WithRipple';
import { CircularProgressBar } from '~/components/molecules/CircularProgressBar';
import { WithSwipe } from '~/components/molecules/WithSwipe';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { translate } from '~/translations';
import type { OrderRow as OrderRecord } from './orderView';

/** In pixels. */
const ROW_HEIGHT = 78;
/**
 * Both the width of the button and the distance by which the row opens. They must stay equal, or
 * the row would cover part of the button or leave a gap.
 */
const CANCEL_WIDTH = 100;

/**
 * The opaque background matters: the cancel button shares the place of the row and would show
 * through without it.
 */
const Row = styled(Flex)`
  min-height: ${ROW_HEIGHT}px;
  padding-left: 12px;
  background-color: ${colors.white};
`;

const Ring = styled(Flex)`
  width: 44px;
  margin-right: 12px;
`;

const Texts = styled(Flex)`
  gap: 8px;
  min-width: 0;
  padding: 8px 12px 8px 0;
  border-bottom: 1px solid ${colors.ink200};
`;

/**
 * A flex item does not shrink below its content by default. The zero minimum lets long numbers
 * wrap within the row instead of widening it.
 */
const Column = styled(Flex)`
  min-width: 0;
  overflow-wrap: anywhere;
`;

const Main = styled(Body).attrs({ level: 2, color: 'ink800', fontWeight: 'weightBold', mt: '0', mb: '0' })`
  line-height: 1.25;
`;

/**
 * The fixed height gives the button's 100% something to refer to. It matches the minimum height of
 * the row, so the two line up.
 */
const Place = styled.div`
  position: relative;
  height: ${ROW_HEIGHT}px;
`;

const Cancel = styled(WithRipple)`
  width: ${CANCEL_WIDTH}px;
  height: 100%;
  margin-left: auto;
  color: ${colors.danger800};
  font-size: 14px;
`;

const Cross = styled(Icon)`
  width: 20px;
  height: 20px;
  padding: 3px;
  border-radius: 50%;
  background-color: ${colors.danger};
`;

/**
 * Positive degrees turn clockwise in CSS, so an arrow that points right points down for BUY and up
 * for SELL. The price label follows the side as well: a buyer has a maximum, a seller a minimum.
 */
const looks = {
  BUY: { color: 'primary', turn: 90, name: 'exchange.shared.buy', price: 'exchange.shared.max_price' },
  SELL: { color: 'danger', turn: -90, name: 'exchange.shared.sell', price: 'exchange.shared.min_price' },
} as const;

/**
 * Children are left out because the row supplies its own; the other props, such as onClick, go to
 * the ripple wrapper.
 */
type OrderRowProps = Omit<ComponentProps<typeof WithRipple>, 'children'> & {
  readonly order: OrderRecord;
  /** Nothing more will come of it. */
  readonly filled?: boolean;
};

/** One of the user's orders. The ring tells how much of it has been matched. */
export function OrderRow({ order, filled = false, ...others }: OrderRowProps) {
  const { type, amountText, filledText, baseSymbol, quoteSymbol, priceText, percentage } = order;
  const { color, turn, name, price } = looks[type];
  // A finished order that was matched in part names both figures, such as 3 of 10. One matched in
  // full, or one still active, shows the total alone, and for an active order the ring tells the
  // rest.
  const amount =
    filled && filledText !== amountText
      ? translate('exchange.orders.fill_up', { filled: filledText, total: amountText, symbol: baseSymbol })
      : `${amountText} ${baseSymbol}`;
  // For a finished order the stroke is transparent and the ring gets a background in the colour of
  // the side. An active one draws its percentage in that colour over a grey trail.
  return (
    <WithRipple {...others}>
      <Row direction="row" alignItems="center">
        <Ring flex="none">
          <CircularProgressBar
            percentage={percentage}
            strokeWidth={4}
            {...(filled
              ? { strokeColor: 'transparent', bgColor: color }
              : { strokeColor: color, trailColor: 'secondary100' })}
          >
            <Icon
              icon="baseline-arrow_right_alt"
              color={color}
              style={{ width: 32, height: 32, transform: `rotate(${turn}deg)` }}
            />
          </CircularProgressBar>
        </Ring>
        <Texts
          direction="row"
          flex="1 1 0"
          alignSelf="stretch"
          alignItems="center"
          justifyContent="space-between"
        >
          <Column flex="1 1 auto">
            <Caption color="ink500">{translate(name)}</Caption>
            <Main>{amount}</Main>
          </Column>
          <Column alignItems="flex-end" style={{ textAlign: 'right' }}>
            <Caption color="ink500">{translate(price)}</Caption>
            <Main>{`${priceText} ${quoteSymbol}`}</Main>
          </Column>
        </Texts>
      </Row>
    </WithRipple>
  );
}

type CancellableOrderRowProps = ComponentProps<typeof OrderRow> & { readonly onCancelClick: () => void };

/** An order that a swipe moves off its button, or the Tab key that reaches it. */
export function CancellableOrderRow({ onCancelClick, ...others }: CancellableOrderRowProps) {
  // The button can take focus while the row still covers it. Focus therefore uncovers it and blur
  // covers it again, so a keyboard user sees what is about to be pressed.
  const [isUncovered, setIsUncovered] = useState(false);
  return (
    <Place>
      <WithSwipe openPosition={CANCEL_WIDTH} isUncovered={isUncovered}>
        <OrderRow {...others} />
      </WithSwipe>
      <Cancel
        centeredContents
        data-action="cancel-order-open-unlock"
        onClick={onCancelClick}
        onFocus={() => setIsUncovered(true)}
        onBlur={() => setIsUncovered(false)}
      >
        <Cross icon="close" color="danger200" />
        {translate('shared.cancel')}
      </Cancel>
    </Place>
  );
}
