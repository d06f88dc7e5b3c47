import { memo, useEffect, useMemo, useState } from 'react';
import { Chip } from '~/components/atoms/Chip';
import { Flex } from '~/components/atoms/Flex';
import { Icon } from '~/components/atoms/Icon/Icon';
import { Picture } from '~/components/atoms/Picture';
import { WithRipple } from '~/components/atoms/WithRipple';
import { asButton } from '~/components/focus';
import { useRowsInView } from '~/components/hooks/useRowsInView';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { isEqual } from '~/lib/equality';
import type { OrderingType, PAIRS_ORDERING_FIELDS } from '~/store/exchange/ordering';
import type { ListedPair } from '~/store/exchange/selectors';
import { translate } from '~/translations';
import { ExchangePriceChange } from './ExchangePriceChange';
import { formatPair, type PairRow } from './pairRows';

/** In pixels. */
const ROW_HEIGHT = 50;
/** In milliseconds: how long a row takes to its new place. */
const SLIDE = 350;

const Grid = styled.div`
  display: grid;
  grid-template-columns: 40px 32px minmax(0, 1.3fr) minmax(0, 1.1fr) minmax(0, 1.1fr) minmax(0, 0.8fr);
  align-items: center;
  font-size: 14px;
  @media (max-width: 320px) {
    grid-template-columns: 40px 0 minmax(0, 1.3fr) minmax(0, 1.1fr) minmax(0, 1.1fr) minmax(0, 0.8fr);
  }
`;

const Head = styled(Grid)`
  min-height: 40px;
  padding: 0 12px 0 16px;
  border-bottom: 1px solid ${colors.ink200};
  color: ${colors.ink500};
`;

const HeadCell = styled.div<{ readonly isSelected: boolean }>`
  display: flex;
  align-items: center;
  min-width: 0;
  color: ${({ isSelected }) => (isSelected ? colors.ink : 'inherit')};
  font-weight: ${({ isSelected }) => (isSelected ? 700 : 400)};
  cursor: pointer;
  user-select: none;
`;

/** It leaves the space of all rows, of which only those near the view are drawn. */
const Rows = styled.div`
  position: relative;
`;

const Row = styled.div`
  position: absolute;
  top: 0;
  right: 0;
  left: 0;
  height: ${ROW_HEIGHT}px;
  background-color: ${colors.white};
  transition: transform ${SLIDE}ms cubic-bezier(0.2, 0.9, 0.3, 1);
`;

const Cells = styled(Grid)`
  height: ${ROW_HEIGHT}px;
  padding-right: 12px;
  border-bottom: 1px solid ${colors.ink200};
`;

const Text = styled.div`
  overflow: hidden;
  text-overflow: ellipsis;
  white-space: nowrap;
`;

/** A number is never cut: a long one takes a second line. */
const Figure = styled.div`
  padding-left: 8px;
  line-height: 1.2;
  text-align: right;
  overflow-wrap: anywhere;
`;

const Logo = styled(Picture)`
  width: 24px;
  height: 24px;
  @media (max-width: 320px) {
    display: none;
  }
`;

type Field = keyof typeof PAIRS_ORDERING_FIELDS;

type PairsTableProps = {
  readonly pairs: readonly ListedPair[];
  /** The significant digits of their prices, by pair key. */
  readonly precisions?: Readonly<Record<string, number>>;
  readonly orderingField?: string;
  readonly orderingType: OrderingType;
  readonly onOrderingClick: (field: Field) => void;
  readonly onPairClick: (pair: PairRow) => void;
  readonly onFavouriteClick: (id: string) => void;
};

/** The pairs of a market. A press of a column's head orders them by it. */
export function PairsTable({
  pairs,
  precisions = {},
  orderingField,
  orderingType,
  onOrderingClick,
  onPairClick,
  onFavouriteClick,
}: PairsTableProps) {
  const { list, first, last } = useRowsInView<HTMLDivElement>(pairs.length, ROW_HEIGHT);
  const ids = pairs.map(({ id }) => id);
  const placeInPage = useSettled(ids);
  const drawn = pairs
    .slice(first, last)
    .map((pair, index) => ({ pair: formatPair(pair, precisions[pair.id]), place: first + index }))
    .sort((one, other) => placeInPage(one.pair.id) - placeInPage(other.pair.id));

  const head = (field: Field, text: string, isRight = true, column?: string) => (
    <HeadCell
      isSelected={field === orderingField}
      style={{ justifyContent: isRight ? 'flex-end' : 'flex-start', gridColumn: column }}
      onClick={() => onOrderingClick(field)}
      {...asButton}
    >
      <Text>{text}</Text>
      {field === orderingField && (
        <Icon icon={orderingType === 'asc' ? 'expand_less' : 'expand_more'} fontSize="sizeIconSmall" />
      )}
    </HeadCell>
  );

  return (
    <Flex style={{ width: '100%', backgroundColor: colors.white }}>
      <Head>
        {head('pair', translate('exchange.shared.pair'), false, '1 / span 3')}
        {head('price', translate('exchange.shared.price'))}
        {head('volume', translate('exchange.pairs_list.volume_24h'))}
        {head('change', translate('exchange.pairs_list.change_24h'))}
      </Head>
      {/* Only the rows of the same pairs slide: others are in their places at once. */}
      <Rows key={[...ids].sort().join()} ref={list} style={{ height: pairs.length * ROW_HEIGHT }}>
        {drawn.map(({ pair, place }) => (
          <Row
            key={pair.id}
            data-hook={`list-row-${pair.id}`}
            style={{ transform: `translateY(${place * ROW_HEIGHT}px)`, zIndex: pairs.length - place }}
          >
            <PairCells pair={pair} onPairClick={onPairClick} onFavouriteClick={onFavouriteClick} />
          </Row>
        ))}
      </Rows>
    </Flex>
  );
}

/**
 * Where a row stands among the elements of the page, which is how it is read out and reached by the Tab key: where it is
 * seen, once all have slid to their places. An element that is moved before would jump there.
 */
function useSettled(ids: readonly string[]): (id: string) => number {
  const [settled, setSettled] = useState(ids);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list is made anew, and mostly the same.
  useEffect(() => {
    const timer = setTimeout(() => setSettled(ids), SLIDE);
    return () => clearTimeout(timer);
  }, [ids.join()]);
  const places = useMemo(() => new Map(settled.map((id, place) => [id, place])), [settled]);
  return (id) => places.get(id) ?? settled.length;
}

type PairCellsProps = Pick<PairsTableProps, 'onPairClick' | 'onFavouriteClick'> & { readonly pair: PairRow };

const PairCells = memo(({ pair, onPairClick, onFavouriteClick }: PairCellsProps) => {
  const { id, baseSymbol, quoteSymbol, icon, lastPrice, volume, favourite, isUpcoming, isInPresale } = pair;
  return (
    <WithRipple onClick={() => onPairClick(pair)} role="button" aria-label={`${baseSymbol}/${quoteSymbol}`}>
      <Cells>
        <Flex
          alignItems="center"
          justifyContent="center"
          style={{ height: '100%' }}
          aria-label={translate('exchange.pairs_list.favourites')}
          aria-pressed={favourite}
          onClick={(event) => {
            event.stopPropagation();
            onFavouriteClick(id);
          }}
          {...asButton}
        >
          <Icon icon={favourite ? 'star' : 'star_border'} color={favourite ? 'secondary' : 'ink200'} />
        </Flex>
        <Logo src={icon} />
        <Text>
          <strong>{baseSymbol}</strong>
          <span style={{ color: colors.ink400 }}>/{quoteSymbol}</span>
        </Text>
        <Figure>{lastPrice || '-'}</Figure>
        <Figure>{volume}</Figure>
        <Figure>
          {isUpcoming || isInPresale ? (
            <Chip variant="primaryText" style={{ transform: 'scale(0.75)', transformOrigin: 'right' }}>
              {translate(isUpcoming ? 'shared.soon' : 'shared.ieo')}
            </Chip>
          ) : (
            <ExchangePriceChange priceChange={pair.priceChange} priceChangeInterval="" />
          )}
        </Figure>
      </Cells>
    </WithRipple>
  );
}, isEqual);
