/*
 * Turns two asset ids into a pair and connects PairPage to the store. The outer component keys the
 * inner one by both ids, so another pair starts with fresh state and a fresh reading of the
 * trader. Until the pair is found, the owner check is false, the order count is zero and the
 * actions that need a pair do nothing.
 */
import { useMemo, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { ApplicationStore } from '~/store/configure';
import { GET_ORDER_LIST, GET_ORDERBOOK, GET_TRADES } from '~/store/exchange/actions';
import { getActiveOrdersByPair } from '~/store/exchange/selectors';
import { popPage, pushAssetInfoPage, replacePage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { addSnackbar } from '~/store/notifications/actions';
import type { RootState } from '~/store/reducer';
import { isPairOwner } from '~/store/remoteConfig/selectors';
import { translate } from '~/translations';
import { openOrderForm, readTrader, sellAsOwner } from './openOrderForm';
import { PairPage } from './PairPage';
import { useIsUnreachable } from './useIsUnreachable';
import { useOpenedPair } from './useOpenedPair';

/** A pair of the exchange. A link may open one over another: each has a page of its own. */
export const ExchangePairPage = (props: PageProps<'EXCHANGE_PAIR'>) => (
  <OpenedPairPage key={`${props.baseId}-${props.quoteId}`} {...props} />
);

function OpenedPairPage({ baseId, quoteId, active }: PageProps<'EXCHANGE_PAIR'>) {
  // The whole store is needed, since the order functions take it and the trader is read from its
  // current state.
  const store = useStore() as ApplicationStore;
  const { dispatch } = store;
  const pair = useOpenedPair(baseId, quoteId);
  // Read once per mount. Later state changes do not alter it, so the owner check and the order
  // actions work with the same trader.
  const [trader] = useState(() => readTrader(store.getState()));
  const isOwner = useSelector(
    (state: RootState) =>
      pair !== undefined &&
      isPairOwner(state)({ pair: pair.listing, personalWalletAddress: trader.personalWalletAddress }),
  );
  // Kept until the pair changes, so that a render does not build a new selector. Only the length
  // of its result is selected below, so a change that leaves the count as it was causes no render.
  const getActiveOrders = useMemo(
    () => (pair ? getActiveOrdersByPair(pair.base.address, pair.quote.address) : () => []),
    [pair],
  );
  // Calling a hook in map works here because the list is fixed: React needs the same hooks in the
  // same order on each render. One true among the three marks the page offline.
  const isUnreachable = [GET_ORDERBOOK, GET_TRADES, GET_ORDER_LIST].map(useIsUnreachable);

  // Choosing a tab replaces the page instead of pushing one, so going back leaves the pair rather
  // than stepping through its tabs.
  return (
    <PairPage
      active={active}
      pair={pair}
      activeOrdersCount={useSelector((state: RootState) => getActiveOrders(state).length)}
      isPairOwner={isOwner}
      offline={isUnreachable.includes(true)}
      onTabClick={(tab) =>
        dispatch(replacePage({ name: 'EXCHANGE_PAIR', props: { baseId, quoteId, active: tab } }))
      }
      onBackClick={() => dispatch(popPage())}
      onInfo={() => pair && dispatch(pushAssetInfoPage(pair.base, dispatch))}
      onBuyClick={() => pair && openOrderForm(store, trader, pair, 'BUY')}
      onSellClick={() => pair && openOrderForm(store, trader, pair, 'SELL')}
      onDisabledSellClick={() => dispatch(addSnackbar(translate('exchange.orderbook.presale_text')))}
      onUnlock={(password) => pair && sellAsOwner(store, trader, pair, password)}
    />
  );
}
