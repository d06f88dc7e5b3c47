import { type CSSProperties, memo, useEffect, useMemo, useState } from 'react';
import { Chip } from '~/components/atoms/Chip';
import { Flex } from '~/components/atoms/Flex';
import { Icon } from '~/components/atoms/Icon/Icon';
import { Picture } from '~/components/atoms/Picture';
import { WithRipple } from '~/components/atoms/WithRipple';
import { asButton, innerFocusRing } from '~/components/focus';
import { useRowsInView } from '~/components/hooks/useRowsInView';
import { useStill } from '~/components/hooks/useStill';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { isEqual } from '~/lib/equality';
import type { OrderingType, PAIRS_ORDERING_FIELDS } from '~/store/exchange/ordering';
import type { ListedPair } from '~/store/exchange/selectors';
import { translate } from '~/translations';
import { digitSize } from './digitSize';
import { ExchangePriceChange } from './ExchangePriceChange';
import { formatPair, type PairRow } from './pairRows';

/** In pixels. */
const ROW_HEIGHT = 50;
/** In milliseconds: how long a row takes to its new place. */
const SLIDE = 350;

/** In pixels: of the star, which is no part of what opens the pair. */
const STAR_WIDTH = 36;
/** Of the picture, the name, the price, the volume and the change. A narrow screen has no room for pictures. */
const columns = 'minmax(0, 1fr) minmax(0, 1.15fr) minmax(0, 1.08fr) 54px';
const [wide, narrow] = [`30px ${columns}`, `0 ${columns}`];

const Head = styled.div`
  display: grid;
  grid-template-columns: ${STAR_WIDTH}px ${wide};
  align-items: center;
  min-height: 40px;
  padding-right: 12px;
  color: ${colors.ink500};
  font-size: 14px;
  line-height: 1.2;
  @media (max-width: 320px) {
    grid-template-columns: ${STAR_WIDTH}px ${narrow};
  }
`;

const HeadCell = styled.div<{ readonly isSelected: boolean }>`
  display: flex;
  align-items: center;
  justify-content: flex-end;
  min-width: 0;
  height: 100%;
  /* The ring of the focus stays clear of the name, which ends where the numbers do. */
  margin-right: -4px;
  padding: 0 4px 0 6px;
  text-align: right;
  color: ${({ isSelected }) => (isSelected ? colors.ink : 'inherit')};
  font-weight: ${({ isSelected }) => (isSelected ? 700 : 400)};
  cursor: pointer;
  user-select: none;
  &:focus-visible {
    ${innerFocusRing}
  }
`;

/** It leaves the space of all rows, of which only those near the view are drawn. They lie over one another, and over nothing else. */
const Rows = styled.div<{ readonly isSliding: boolean }>`
  position: relative;
  z-index: 0;
  & > * {
    transition: transform ${({ isSliding }) => (isSliding ? SLIDE : 0)}ms cubic-bezier(0.2, 0.9, 0.3, 1);
  }
`;

const Row = styled.div`
  position: absolute;
  top: 0;
  right: 0;
  left: 0;
  height: ${ROW_HEIGHT}px;
  background-color: ${colors.white};
`;

const Star = styled(Flex)`
  width: ${STAR_WIDTH}px;
  cursor: pointer;
  &:focus-visible {
    ${innerFocusRing}
  }
`;

const Cells = styled.div`
  display: grid;
  grid-template-columns: ${wide};
  align-items: center;
  height: ${ROW_HEIGHT}px;
  padding-right: 12px;
  font-size: 14px;
  line-height: 1.2;
  overflow-wrap: anywhere;
  @media (max-width: 320px) {
    grid-template-columns: ${narrow};
  }
`;

const Line = styled(Flex)`
  height: ${ROW_HEIGHT}px;
  border-top: 1px solid ${colors.ink200};
`;

const SmallChip = styled(Chip)`
  flex: none;
  transform: scale(0.75);
  transform-origin: right;
`;

/** A number is never cut: a long one is written smaller, and takes a second line where even that is not enough. */
const Figure = styled.div<{ readonly children: string }>`
  padding-left: 6px;
  text-align: right;
  @media (max-width: 480px) {
    font-size: ${({ children }) => digitSize(children, 8, 11)}px;
  }
`;

/** What is wider grows to the left. */
const Change = styled(Flex).attrs({ direction: 'row', justifyContent: 'flex-end' })`
  overflow-wrap: normal;
`;

const Logo = styled(Picture)`
  width: 24px;
  height: 24px;
  @media (max-width: 320px) {
    visibility: hidden;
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
  pairs: listed,
  precisions = {},
  orderingField,
  orderingType,
  onOrderingClick,
  onPairClick,
  onFavouriteClick,
}: PairsTableProps) {
  const pairs = useStill(listed);
  const { list, first, last } = useRowsInView<HTMLDivElement>(pairs.length, ROW_HEIGHT);
  const ids = pairs.map(({ id }) => id);
  const settled = useSettled(ids);
  // Only the rows of the same pairs slide: when others come or go, all are in their places at once.
  const isSliding = settled.size === ids.length && ids.every((id) => settled.has(id));
  const placeInPage = (id: string) => settled.get(id) ?? ids.length;
  const drawn = pairs
    .slice(first, last)
    .map((pair, index) => ({ pair: formatPair(pair, precisions[pair.id]), place: first + index }))
    .sort((one, other) => placeInPage(one.pair.id) - placeInPage(other.pair.id));

  const head = (field: Field, text: string, style?: CSSProperties) => (
    <HeadCell
      isSelected={field === orderingField}
      style={style}
      onClick={() => onOrderingClick(field)}
      {...asButton}
    >
      {text}
      {field === orderingField && (
        <Icon
          icon={orderingType === 'asc' ? 'expand_less' : 'expand_more'}
          color="ink"
          fontSize="sizeIconSmall"
        />
      )}
    </HeadCell>
  );

  return (
    <Flex style={{ width: '100%', backgroundColor: colors.white }}>
      <Head>
        {head('pair', translate('exchange.shared.pair'), {
          gridColumn: '1 / span 3',
          justifyContent: 'flex-start',
          paddingLeft: 12,
        })}
        {head('price', translate('exchange.shared.price'))}
        {head('volume', translate('exchange.pairs_list.volume_24h'))}
        {head('change', translate('exchange.pairs_list.change_24h'))}
      </Head>
      <Rows ref={list} isSliding={isSliding} style={{ height: pairs.length * ROW_HEIGHT }}>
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
 * Where each row stands among the elements of the page, which is how it is read out and reached by the Tab key: where it
 * is seen, once all have slid to their places. An element that is moved before would jump there.
 */
function useSettled(ids: readonly string[]): ReadonlyMap<string, number> {
  const [settled, setSettled] = useState(ids);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list is made anew, and mostly the same.
  useEffect(() => {
    const timer = setTimeout(() => setSettled(ids), SLIDE);
    return () => clearTimeout(timer);
  }, [ids.join()]);
  return useMemo(() => new Map(settled.map((id, place) => [id, place])), [settled]);
}

type PairCellsProps = Pick<PairsTableProps, 'onPairClick' | 'onFavouriteClick'> & { readonly pair: PairRow };

const PairCells = memo(({ pair, onPairClick, onFavouriteClick }: PairCellsProps) => {
  const { id, baseSymbol, quoteSymbol, icon, lastPrice, volume, priceChange } = pair;
  const { favourite, isUpcoming, isInPresale } = pair;
  return (
    <Line direction="row">
      <Star
        flex="none"
        alignItems="center"
        justifyContent="center"
        aria-label={`${translate('exchange.pairs_list.favourites')}: ${baseSymbol}/${quoteSymbol}`}
        aria-pressed={favourite}
        onClick={() => onFavouriteClick(id)}
        {...asButton}
      >
        <Icon icon={favourite ? 'star' : 'star_border'} color={favourite ? 'secondary' : 'ink200'} />
      </Star>
      <WithRipple flex="1 1 0" onClick={() => onPairClick(pair)}>
        <Cells>
          <Logo src={icon} />
          <div>
            <strong>{baseSymbol}</strong>
            <wbr />
            <span style={{ color: colors.ink400 }}>/{quoteSymbol}</span>
          </div>
          <Figure>{lastPrice || '-'}</Figure>
          <Figure>{volume}</Figure>
          <Change>
            {isUpcoming || isInPresale ? (
              <SmallChip variant="primaryText">
                {translate(isUpcoming ? 'shared.soon' : 'shared.ieo')}
              </SmallChip>
            ) : (
              <ExchangePriceChange
                priceChange={priceChange}
                priceChangeInterval=""
                style={{ fontSize: digitSize(String(Number(priceChange)), 3, 5) }}
              />
            )}
          </Change>
        </Cells>
      </WithRipple>
    </Line>
  );
}, isEqual);
