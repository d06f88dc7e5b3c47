import { memo } from 'react';
import type { Trade } from '~/api/exchange';
import { ContentLoader } from '~/components/atoms/ContentLoader';
import { Flex } from '~/components/atoms/Flex';
import { Icon } from '~/components/atoms/Icon/Icon';
import { TableCell } from '~/components/atoms/TableCell';
import { TableRow } from '~/components/atoms/TableRow';
import { useRowsInView } from '~/components/hooks/useRowsInView';
import { clearOfSafeArea } from '~/components/mixins';
import { EmptyState } from '~/components/molecules/EmptyState';
import { TableHead } from '~/components/molecules/TableHead';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { elevationOffset1 } from '~/components/theme/elevationOffsets';
import { formatTime } from '~/native/dateTime';
import { translate } from '~/translations';
import { digitSize } from './digitSize';
import { FOOTER_HEIGHT } from './PairFooter';
import { formatTrade } from './tradeRows';

/** In pixels. */
const ROW_HEIGHT = 48;

const Scroller = styled(Flex)`
  min-height: 0;
  overflow: hidden auto;
  background-color: ${colors.ink100};
  ${clearOfSafeArea(`${FOOTER_HEIGHT}px`)}
`;

const Empty = styled(EmptyState)`
  ${clearOfSafeArea(`${FOOTER_HEIGHT}px`)}
`;

const Table = styled.table`
  table-layout: fixed;
  width: 100%;
  border-spacing: 0;
  font-size: 14px;
  tr > :first-child {
    padding-left: 16px;
  }
  tr > :last-child {
    padding-right: 16px;
  }
`;

const Head = styled(TableHead)`
  position: sticky;
  z-index: ${elevationOffset1};
  top: 0;
`;

/** A long number takes a second line, and the row stays as high as it is. */
const Cell = styled(TableCell)`
  padding: 0 0 0 8px;
  line-height: 1.2;
  overflow-wrap: anywhere;
`;

const Size = styled(Cell).attrs({ align: 'right' })<{ readonly children: string }>`
  @media (max-width: 480px) {
    font-size: ${({ children }) => digitSize(children, 8, 10)}px;
  }
`;

const Placeholder = styled(TableCell)`
  tr > &&& {
    padding: 0;
  }
`;

type TradesTableProps = {
  /** The newest first. */
  readonly trades: readonly Trade[];
  /** How long the longest price is, and for each trade whether the price rose. */
  readonly digits: number;
  readonly directions: readonly boolean[];
  readonly isOutOfDate?: boolean;
  readonly baseSymbol: string;
  readonly quoteSymbol: string;
};

/** What has been traded, at which price and when. */
export function TradesTable({
  trades,
  digits,
  directions,
  isOutOfDate = false,
  baseSymbol,
  quoteSymbol,
}: TradesTableProps) {
  const { list, first, last } = useRowsInView<HTMLTableSectionElement>(trades.length, ROW_HEIGHT);
  if (trades.length === 0) return <Empty title={translate('exchange.trades.empty_list_message')} />;
  return (
    <Scroller
      flex="1 1 0"
      role="region"
      aria-label={translate('exchange.trades.trades')}
      tabIndex={0}
      data-hook="trades"
    >
      <Table>
        <colgroup>
          <col style={{ width: '40%' }} />
          <col />
          <col style={{ width: '36%' }} />
        </colgroup>
        <Head
          entries={[
            { text: translate('exchange.trades.price', { symbol: quoteSymbol }) },
            { text: translate('exchange.trades.trade_size', { symbol: baseSymbol }), align: 'right' },
            { text: translate('exchange.trades.time'), align: 'right' },
          ]}
        />
        <tbody ref={list}>
          {isOutOfDate && (
            <TableRow>
              <Placeholder colSpan={3}>
                <TradeLoader />
              </Placeholder>
            </TableRow>
          )}
          <tr style={{ height: first * ROW_HEIGHT }} />
          {trades.slice(first, last).map((trade, index) => (
            <TradeRow
              // biome-ignore lint/suspicious/noArrayIndexKey: new ones come in front, and the exchange may tell of one twice.
              key={trades.length - first - index}
              isUp={directions[first + index]!}
              {...formatTrade(trade, digits)}
            />
          ))}
          <tr style={{ height: (trades.length - last) * ROW_HEIGHT }} />
        </tbody>
      </Table>
    </Scroller>
  );
}

type TradeRowProps = ReturnType<typeof formatTrade> & { readonly isUp: boolean };

const TradeRow = memo(({ price, size, timestamp, isUp }: TradeRowProps) => {
  const color = isUp ? 'primary' : 'danger';
  return (
    <TableRow>
      <Cell style={{ color: colors[color] }}>
        {price}{' '}
        <Icon icon={isUp ? 'trending_up' : 'trending_down'} color={color} style={{ width: 16, height: 16 }} />
      </Cell>
      <Size>{size}</Size>
      <Cell align="right">{formatTime(timestamp, TIME)}</Cell>
    </TableRow>
  );
});

const TIME: Intl.DateTimeFormatOptions = {
  month: 'short',
  day: '2-digit',
  hour: '2-digit',
  minute: '2-digit',
  hour12: false,
};

const TradeLoader = () => (
  <ContentLoader
    width={402}
    height={ROW_HEIGHT}
    primaryColor={colors.ink200}
    secondaryColor={colors.ink100}
    preserveAspectRatio="none"
    style={{ display: 'block', height: ROW_HEIGHT, opacity: 0.5 }}
  >
    <rect x="0" y="24" rx="2" ry="2" width="115" height="18" />
    <rect x="199" y="24" rx="2" ry="2" width="58" height="18" />
    <rect x="335" y="24" rx="2" ry="2" width="67" height="18" />
  </ContentLoader>
);
