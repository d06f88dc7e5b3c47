import { memo, useLayoutEffect, useRef } from 'react';
import { Body } from '~/components/atoms/Body';
import { getBoxShadow } from '~/components/atoms/Elevation';
import { Flex } from '~/components/atoms/Flex';
import { useRowsInView } from '~/components/hooks/useRowsInView';
import { clearOfSafeArea } from '~/components/mixins';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { elevationOffset1 } from '~/components/theme/elevationOffsets';
import { translate } from '~/translations';
import { type BookSide, formatOffer } from './bookRows';
import { ExchangePriceChange } from './ExchangePriceChange';
import { FOOTER_HEIGHT } from './PairFooter';

/** In pixels: of every row, and of the bar with the names of the columns. */
const ROW_HEIGHT = 40;

const palette = {
  sell: {
    common: { price: colors.danger500, bar: colors.danger100 },
    highlighted: { price: colors.danger800, bar: colors.danger200 },
  },
  buy: {
    common: { price: colors.primary400, bar: colors.primary100 },
    highlighted: { price: colors.primary500, bar: colors.primary200 },
  },
} as const;

const Place = styled(Flex)`
  position: relative;
  min-height: 0;
  overflow: hidden;
`;

const Row = styled.div`
  display: grid;
  grid-template-columns: repeat(3, minmax(0, 1fr));
  align-items: center;
  position: relative;
  height: ${ROW_HEIGHT}px;
  padding: 0 24px;
  font-size: 14px;
  line-height: 1.2;
  overflow-wrap: anywhere;
`;

const Head = styled(Row)<{ readonly isHidden: boolean }>`
  position: absolute;
  z-index: ${elevationOffset1};
  top: 0;
  right: 0;
  left: 0;
  ${getBoxShadow(1)}
  background-color: ${colors.white};
  color: ${colors.ink400};
  font-size: 12px;
  letter-spacing: 0.4px;
  transform: translateY(${({ isHidden }) => (isHidden ? '-110%' : 0)});
  transition: transform 0.2s;
`;

const Scroller = styled(Flex)`
  isolation: isolate;
  min-height: 0;
  overflow: hidden auto;
`;

/** It lies beneath the ring that shows the focus of the area. */
const Column = styled(Flex)`
  position: relative;
  z-index: -1;
  padding-top: ${ROW_HEIGHT}px;
  ${clearOfSafeArea(`${FOOTER_HEIGHT}px`)}
`;

/** Of all offers of one side. */
const Space = styled.div`
  flex: none;
`;

const LastPrice = styled(Flex)`
  height: ${ROW_HEIGHT}px;
  padding: 0 24px;
  border: solid ${colors.ink200};
  border-width: 1px 0;
  background-color: ${colors.ink100};
  color: black;
  font-weight: 500;
  letter-spacing: 0.25px;
`;

const Bar = styled.div`
  position: absolute;
  top: 0;
  left: 0;
  height: 100%;
`;

const Cell = styled.div`
  position: relative;
  color: ${colors.ink800};
  text-align: right;
`;

/** The numbers stand below the name of their column. */
const Volume = styled(Cell)`
  padding-right: 20%;
`;

const Own = styled.span`
  position: absolute;
  left: -17px;
`;

type Side = keyof typeof palette;

type OrderBookTableProps = {
  readonly baseSymbol: string;
  readonly quoteSymbol: string;
  /** The best offers of both sides stand next to the last price. */
  readonly sellOrders: BookSide;
  readonly buyOrders: BookSide;
  /** The last one that was paid; "0" for none. */
  readonly price?: string;
  /** Of the last day, in percent. */
  readonly priceChange?: number | string;
  readonly presale?: boolean;
  /** Takes away what lies over the rows. */
  readonly hideBars?: boolean;
  /** The user has moved the rows. */
  readonly onScroll?: () => void;
};

/** What others offer, above and below the last price. It opens with that in the middle. */
export function OrderBookTable({
  baseSymbol,
  quoteSymbol,
  sellOrders,
  buyOrders,
  price = '0',
  priceChange,
  presale = false,
  hideBars = false,
  onScroll,
}: OrderBookTableProps) {
  const scroller = useRef<HTMLDivElement>(null);
  const lastPrice = useRef<HTMLDivElement>(null);
  const isEmpty = sellOrders.offers.length + buyOrders.offers.length === 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: there was nothing to scroll before the first offers.
  useLayoutEffect(() => {
    const box = scroller.current!;
    const top = lastPrice.current!.getBoundingClientRect().top - box.getBoundingClientRect().top;
    box.scrollTop += top - (box.clientHeight - FOOTER_HEIGHT) / 2;
  }, [isEmpty]);

  // When the rows have another height, it was not the user who moved them.
  const scrolledHeight = useRef(0);
  const hear = ({ scrollHeight }: HTMLElement) => {
    if (scrollHeight === scrolledHeight.current) onScroll?.();
    scrolledHeight.current = scrollHeight;
  };

  const sellRows = useRowsInView<HTMLDivElement>(sellOrders.offers.length, ROW_HEIGHT);
  const buyRows = useRowsInView<HTMLDivElement>(buyOrders.offers.length, ROW_HEIGHT);

  return (
    <Place flex="1 1 0">
      <Head isHidden={hideBars}>
        <div>{translate('exchange.orderbook.price', { quote: quoteSymbol })}</div>
        <div>{translate('exchange.orderbook.volume', { base: baseSymbol })}</div>
        <div style={{ textAlign: 'right' }}>
          {translate('exchange.orderbook.total', { base: baseSymbol })}
        </div>
      </Head>
      <Scroller
        ref={scroller}
        flex="1 1 0"
        role="region"
        aria-label={translate('exchange.orderbook.orderbook')}
        tabIndex={0}
        onScroll={({ currentTarget }) => hear(currentTarget)}
      >
        <Column flex="1 0 auto" justifyContent="center">
          {presale && (
            <Body color="ink400" style={{ textAlign: 'center' }}>
              {translate('exchange.orderbook.presale_text')}
            </Body>
          )}
          <Offers side="sell" orders={sellOrders} {...sellRows} />
          <LastPrice
            ref={lastPrice}
            direction="row"
            alignItems="center"
            justifyContent="space-between"
            flex="none"
            data-hook="last-price"
          >
            <span>{price === '0' ? '-' : price}</span>
            <ExchangePriceChange priceChange={priceChange || undefined} />
          </LastPrice>
          <Offers side="buy" orders={buyOrders} {...buyRows} />
        </Column>
      </Scroller>
    </Place>
  );
}

type OffersProps = ReturnType<typeof useRowsInView<HTMLDivElement>> & {
  readonly side: Side;
  readonly orders: BookSide;
};

const Offers = ({ side, orders, list, first, last }: OffersProps) => (
  <Space ref={list} style={{ height: orders.offers.length * ROW_HEIGHT, paddingTop: first * ROW_HEIGHT }}>
    {orders.offers.slice(first, last).map((offer, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a place in the book stays, the offers change.
      <OfferRow key={first + index} side={side} {...formatOffer(offer, orders)} />
    ))}
  </Space>
);

type OfferRowProps = ReturnType<typeof formatOffer> & { readonly side: Side };

const OfferRow = memo(({ side, price, volume, total, bar, highlighted }: OfferRowProps) => {
  const look = palette[side][highlighted ? 'highlighted' : 'common'];
  return (
    <Row>
      <Bar data-order-type={side} style={{ width: bar, backgroundColor: look.bar }} />
      <Cell style={{ color: look.price, textAlign: 'left' }}>
        {highlighted && <Own>•</Own>}
        {price}
      </Cell>
      <Volume>{volume}</Volume>
      <Cell>{total}</Cell>
    </Row>
  );
});
