import { createSelector } from 'reselect';

type Side = { readonly address: string };
type Pairs = Readonly<Record<string, { readonly base?: Side; readonly quote?: Side }>>;
type Store = { readonly storeExchange?: { readonly pairs: Pairs } };

/** The tokens of all pairs, Ether as "ether". */
export const getAddresses = createSelector(
  [(state: Store) => state.storeExchange?.pairs],
  (pairs = {}): readonly string[] => {
    const sides = Object.values(pairs).flatMap(({ base, quote }) => [base, quote]);
    return [...new Set(sides.flatMap((side) => side?.address ?? []))];
  },
);
