import { lookUp } from '~/lib/ownKey';
import { type Pair, PRICE_TIME_INTERVALS } from './markets';

export const PAIRS_ORDERING_TYPES = { asc: 'asc', desc: 'desc', none: 'none' } as const;
export type OrderingType = keyof typeof PAIRS_ORDERING_TYPES;

export type PairsOrdering = { readonly field?: string; readonly type: OrderingType };

type OrderingField = {
  readonly name: string;
  /** The first one that tells two pairs apart counts. */
  readonly orderBy: readonly ((pair: Pair) => string | number)[];
  /** What successive presses of the column's head lead to. */
  readonly sequence: readonly OrderingType[];
};

const { day } = PRICE_TIME_INTERVALS;

/** The columns by which the list of pairs can be ordered. */
export const PAIRS_ORDERING_FIELDS = {
  pair: {
    name: 'pair',
    orderBy: [({ base }) => base.symbol, ({ quote }) => quote.symbol],
    sequence: ['asc', 'desc', 'none'],
  },
  price: {
    name: 'price',
    orderBy: [({ lastPrice }) => Number.parseFloat(lastPrice ?? '0')],
    sequence: ['desc', 'asc', 'none'],
  },
  volume: {
    name: 'volume',
    orderBy: [({ volume }) => Number.parseFloat(volume?.[day]?.quote ?? '0')],
    sequence: ['desc', 'asc', 'none'],
  },
  change: {
    name: 'change',
    orderBy: [({ priceChanges }) => Number(priceChanges?.[day]?.perc || 0)],
    sequence: ['desc', 'asc', 'none'],
  },
} as const satisfies Record<string, OrderingField>;

/** What a press of a column's head makes of the ordering. A column that nobody knows changes nothing. */
export function toggleOrdering(current: PairsOrdering, field: string): PairsOrdering {
  const column: OrderingField | undefined = lookUp(PAIRS_ORDERING_FIELDS, field);
  if (!column) return current;
  const { name, sequence } = column;
  const next = current.field === name ? (sequence.indexOf(current.type) + 1) % sequence.length : 0;
  const type = sequence[next]!;
  return type === 'none' ? { type } : { field: name, type };
}

/** Without an ordering the favourites come first, then all others as the exchange lists them. */
export function orderPairs<P extends Pair>(
  pairs: readonly P[],
  { field, type }: PairsOrdering,
): readonly P[] {
  const column: OrderingField | undefined = lookUp(PAIRS_ORDERING_FIELDS, field);
  const keys: OrderingField['orderBy'] =
    column && type !== 'none'
      ? column.orderBy
      : [({ favourite }) => (favourite ? 0 : 1), ({ defaultOrder = 0 }) => defaultOrder];
  const direction = type === 'desc' ? -1 : 1;
  return [...pairs].sort((one, other) => {
    for (const keyOf of keys) {
      const difference = compare(keyOf(one), keyOf(other));
      if (difference) return direction * difference;
    }
    return 0;
  });
}

const compare = (one: string | number, other: string | number): number =>
  one === other ? 0 : one < other ? -1 : 1;
