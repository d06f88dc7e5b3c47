/*
 * Feeds the table of one market from the store, and turns presses in it into actions. The pairs
 * and their ordering come through useSelector, so a change of them draws the list again, while the
 * digits of the prices are read at one moment only. An effect also asks for the KYC status of the
 * user's Ethereum address, if there is one.
 */
import { useEffect, useMemo } from 'react';
import { useSelector, useStore } from 'react-redux';
import { WithScroll } from '~/components/atoms/WithScroll';
import { ETHEREUM } from '~/lib/asset';
import type { ApplicationStore } from '~/store/configure';
import {
  startPairsUpdater,
  stopPairsUpdater,
  togglePairFavourite,
  togglePairsOrdering,
} from '~/store/exchange/actions';
import type { MarketType } from '~/store/exchange/markets';
import {
  getFilteredOrderedPairsWithAsset,
  getOrderbookPrecision,
  getPairsByType,
  getPairsOrdering,
} from '~/store/exchange/selectors';
import { updateKycStatus } from '~/store/kyc/actions';
import { pushPage, updateCurrentPage } from '~/store/navigator/actions';
import { addSnackbar } from '~/store/notifications/actions';
import type { RootState } from '~/store/reducer';
import { getAddress } from '~/store/wallets/selectors';
import { translate } from '~/translations';
import { PairsTable } from './PairsTable';
import type { PairRow } from './pairRows';
import { usePolling } from './usePolling';

const ScrolledTable = WithScroll(PairsTable);

/** The pairs of a market, searched, filtered and ordered as the user wants. While it is shown, they are kept up to date. */
export function PairsList({ type }: { readonly type: MarketType }) {
  const { getState, dispatch } = useStore() as ApplicationStore;
  // Made once for each type, so that useSelector gets the same function from render to render.
  const getPairs = useMemo(() => getFilteredOrderedPairsWithAsset(type), [type]);
  // Read without subscribing: a precision that changes while the list stands is not taken over
  // until the type changes or the list is mounted again. A pair that joins later has no entry
  // until then.
  const precisions = useMemo(() => readPrecisions(getState(), type), [type, getState]);
  const { field, type: orderingType } = useSelector(getPairsOrdering(type));

  useEffect(() => {
    const address = getAddress(ETHEREUM)(getState());
    if (address) dispatch(updateKycStatus(address));
  }, [dispatch, getState]);
  usePolling(startPairsUpdater(), stopPairsUpdater());

  // Kept between renders, so that the memoized rows of the table are handed the same functions.
  const handlers = useMemo(
    () => ({
      onOrderingClick: (column: string) => dispatch(togglePairsOrdering(column, type)),
      onFavouriteClick: (id: string) => dispatch(togglePairFavourite(id)),
      onPairClick: ({ isUpcoming, baseSymbol, quoteSymbol, baseId, quoteId }: PairRow) => {
        const pair = `${baseSymbol}/${quoteSymbol}`;
        // An upcoming pair only brings up a message with its name, such as "ABC/ETH", and opens no
        // page.
        if (isUpcoming) dispatch(addSnackbar(translate('exchange.pairs_list.pair_upcoming', { pair })));
        else dispatch(pushPage({ name: 'EXCHANGE_PAIR', props: { baseId, quoteId } }));
      },
      withScrollHandler: (position: Record<string, number>) => dispatch(updateCurrentPage(position)),
    }),
    [dispatch, type],
  );
  return (
    <ScrolledTable
      pairs={useSelector(getPairs)}
      precisions={precisions}
      orderingField={field}
      orderingType={orderingType}
      {...handlers}
    />
  );
}

/** With how many digits the book of each pair was last written. */
const readPrecisions = (state: RootState, type: MarketType) =>
  Object.fromEntries(
    getPairsByType(type)(state).map(({ base, quote }) => [
      `${base.symbol}-${quote.symbol}`,
      getOrderbookPrecision(base.symbol, quote.symbol)(state),
    ]),
  );
