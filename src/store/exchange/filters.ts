import { get } from '~/lib/path';
import { translate } from '~/translations';
import type { Pair } from './markets';

/** Keeps the pairs that hold the value at the path, or all without a rule. It lies in the store, so it is plain data. */
type MatchRule = readonly [path: string, value: unknown];

export type PairsFilter = {
  readonly label: string;
  readonly icon?: string;
  readonly filter?: MatchRule;
  /** How the sheet of all filters offers it. */
  readonly item: {
    readonly title: string;
    readonly leadingIcon?: 'backspace' | 'star';
    readonly leadingImg?: string;
  };
};

/** The two that every market has, in the language of the moment. */
export const PAIRS_FILTERS = () =>
  ({
    ALL: {
      label: translate('exchange.pairs_list.all'),
      item: { title: translate('exchange.pairs_list.clear_filters'), leadingIcon: 'backspace' },
    },
    FAVOURITES: {
      label: '',
      icon: 'star',
      filter: ['favourite', true],
      item: { title: translate('exchange.pairs_list.favourites'), leadingIcon: 'star' },
    },
  }) as const satisfies Record<string, PairsFilter>;

/** The filters of a market: its favourites, those of each quote asset, and none at all. */
export function listFilters(pairs: readonly Pair[]): readonly PairsFilter[] {
  const { ALL, FAVOURITES } = PAIRS_FILTERS();
  const quotes = new Map(
    pairs.map(({ quote }) => [quote.symbol, quote]).reverse() as [string, Pair['quote']][],
  );
  const symbols = [...new Set(pairs.map(({ quote }) => quote.symbol))];
  return [
    FAVOURITES,
    ...symbols.map(
      (symbol): PairsFilter => ({
        label: symbol,
        filter: ['quote.symbol', symbol],
        item: {
          title: `${translate('exchange.pairs_list.any')}/${symbol}`,
          leadingImg: quotes.get(symbol)?.img,
        },
      }),
    ),
    ALL,
  ];
}

export function filterPairs<P extends Pair>(
  pairs: readonly P[],
  { filter }: PairsFilter,
  searchText: string,
): readonly P[] {
  const searched = searchText.toUpperCase();
  return pairs.filter(
    (pair) =>
      [pair.base, pair.quote].some(({ symbol }) => symbol.toUpperCase().includes(searched)) &&
      (!filter || get(pair, filter[0]) === filter[1]),
  );
}
