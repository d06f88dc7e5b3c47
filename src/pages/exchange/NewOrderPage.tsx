/*
 * Opens the order form for one pair and sends the order that comes back from it. On the first
 * render the terms are read from the store and held in component state, while the connection and
 * the spendable balance stay live. A confirmed order runs through placeOrder, which shows the
 * outcome in a dialog and resolves to a boolean for the form. An unknown pair ends in an error
 * view instead.
 */
import { useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { environment } from '~/environment';
import { toUnit } from '~/lib/amount';
import type { Asset } from '~/lib/asset';
import { toInitialPrice } from '~/lib/orderTerms';
import { get } from '~/lib/path';
import type { ApplicationStore } from '~/store/configure';
import { isAppOnline } from '~/store/device/selectors';
import { createOrderRequest, type OrderRequest } from '~/store/exchange/actions';
import { mayStand } from '~/store/exchange/orders';
import { getHighestBig, getLowestAsk } from '~/store/exchange/selectors';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { showDialog } from '~/store/notifications/actions';
import { underLoader } from '~/store/notifications/outcomes';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { updateBalancesRequest } from '~/store/tradingBalances/actions';
import { getAvailableBalanceValue } from '~/store/tradingBalances/selectors';
import { getActiveAccount } from '~/store/wallets/selectors';
import { translate } from '~/translations';
import { UnknownAsset } from '../errors/UnknownAsset';
import { ExchangeFeesInfoPage } from './ExchangeFeesInfoPage';
import { toMarkedSymbol } from './markedSymbol';
import { NewOrder } from './NewOrder';
import { readPair } from './useOpenedPair';

/** Places an order in a pair. Its terms are those of the moment in which the page opens. */
export function NewOrderPage({ baseId, quoteId, orderType }: PageProps<'NEW_ORDER'>) {
  const { getState, dispatch } = useStore() as ApplicationStore;
  // The initialiser runs on the first render only, so offers that arrive later do not move the
  // initial price while the user is typing.
  const [terms] = useState(() => readTerms(getState(), { baseId, quoteId, orderType }));
  const [isFeeInfoShown, setIsFeeInfoShown] = useState(false);
  const isOnline = useSelector(isAppOnline);
  const spent = orderType === 'BUY' ? terms?.quote : terms?.base;
  // Hooks must run in the same order on each render, so this one stands before the early return
  // and needs a fallback address for a pair that was not found.
  const available = useSelector(getAvailableBalanceValue(spent?.address ?? ''));
  if (!terms || !spent) return <UnknownAsset />;

  // The form is hidden rather than unmounted while the fee page is open, so what was typed into it
  // is still there afterwards. With "contents" the wrapper has no box of its own in the layout.
  return (
    <>
      {isFeeInfoShown && (
        <ExchangeFeesInfoPage
          url={environment.exchangeFeeInfoPage}
          onClose={() => setIsFeeInfoShown(false)}
        />
      )}
      <div style={{ display: isFeeInfoShown ? 'none' : 'contents' }}>
        <NewOrder
          {...terms}
          orderType={orderType}
          maxAmount={toUnit(available ?? '0', spent.decimals).toFixed()}
          isOnline={isOnline}
          onBackClick={() => dispatch(popPage())}
          onInfoClick={() => setIsFeeInfoShown(true)}
          onConfirm={(order) => placeOrder(dispatch, getActiveAccount(getState()), order)}
        />
      </div>
    </>
  );
}

function readTerms(state: RootState, { baseId, quoteId, orderType }: PageProps<'NEW_ORDER'>) {
  const pair = readPair(state, baseId, quoteId);
  if (!pair) return undefined;
  const { listing, precision } = pair;
  const [base, quote] = [pair.base, pair.quote].map((asset) => ({
    ...asset,
    symbol: toMarkedSymbol(asset),
  })) as [Asset, Asset];
  // A buyer starts from the lowest ask, a seller from the highest bid. The lookup takes the
  // symbols of the listing, because those of base and quote have been through toMarkedSymbol and
  // are meant for display.
  const getBest = orderType === 'BUY' ? getLowestAsk : getHighestBig;
  return {
    base,
    quote,
    initialPrice: toInitialPrice(getBest(listing.base.symbol, listing.quote.symbol)(state), precision),
    feeRate: listing.fee || 0,
    minOrder: toUnit(listing.minOrder ?? '0', quote.decimals).toFixed(),
  };
}

/**
 * Resolves to true when the request succeeded or when the failed order may still stand, and to
 * false otherwise. A failed request is caught here and does not reject.
 */
const placeOrder = (dispatch: Dispatch, account: number, order: OrderRequest): Promise<boolean> =>
  underLoader(dispatch, async () => {
    try {
      await dispatch(createOrderRequest(order));
    } catch (failure) {
      dispatch(
        showDialog({
          variant: 'danger',
          title: translate('error_pages.something_went_wrong'),
          text: explain(failure),
          primaryButton: { text: translate('shared.ok') },
        }),
      );
      // The same test chooses the text in explain, so the dialog and the result agree on whether
      // the order may exist.
      return mayStand(failure);
    }
    // The page is not left here: popPage is handed to the dialog as the action of its button.
    dispatch(
      showDialog({
        variant: 'success',
        title: translate('exchange.new_order_complete.title'),
        text: translate('exchange.new_order_complete.message'),
        primaryButton: { text: translate('shared.proceed'), action: popPage() },
      }),
    );
    // This is not awaited, so the form gets its answer without waiting for the new balances.
    dispatch(updateBalancesRequest(account));
    return true;
  });

function explain(failure: unknown): string {
  if (mayStand(failure))
    return translate('exchange.new_order.no_answer', {
      tab: translate('exchange.orderbook.your_orders').trim(),
    });
  // Anything but a string in the message gives an empty text, and the dialog then has its title
  // alone to show.
  const reason = get(failure, 'data.message');
  return typeof reason === 'string' ? reason : '';
}
