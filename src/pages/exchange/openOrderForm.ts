/*
 * Decides what a tap on buy or sell leads to. The state and the trader are condensed into the
 * facts that findObstacle judges, and its answer picks one branch: the form for a new order, a
 * page, an update or a dialog. Before the form opens, the order book is fetched if the store has
 * none, but only for a limited time. A sale by the pair's owner first asks the exchange with the
 * password, and then takes the same way through openOrderForm, so no obstacle is skipped.
 */
import { ETHEREUM } from '~/lib/asset';
import { messageOf } from '~/lib/namedError';
import { wait } from '~/native/clock';
import { isImpostor } from '~/store/assets/selectors';
import type { ApplicationStore } from '~/store/configure';
import { getOrderbookRequest, isPairOwnerRequest, type Pairs } from '~/store/exchange/actions';
import type { OrderType } from '~/store/exchange/markets';
import { getOrderbooks } from '~/store/exchange/selectors';
import { getKycDialog } from '~/store/kyc/dialogs';
import { getTier, isKycActionable } from '~/store/kyc/selectors';
import { pushPage } from '~/store/navigator/actions';
import { type Dialog, showDialog } from '~/store/notifications/actions';
import { somethingWentWrongDialog, underLoader } from '~/store/notifications/outcomes';
import type { RootState } from '~/store/reducer';
import { getExchangeAddress, isPairOwner } from '~/store/remoteConfig/selectors';
import {
  isConfirmed,
  tradingWalletAddress,
  tradingWalletMustBeUpdated,
  tradingWalletUpdatePending,
} from '~/store/tradingWallets/selectors';
import { exchangeUpdateFactory } from '~/store/tradingWallets/updateDialogs';
import { getRequiredUserTierForExchangePair } from '~/store/userSpecificTiers/selectors';
import { getAddress } from '~/store/wallets/selectors';
import { translate } from '~/translations';
import { UNAUTHORIZED } from '~/wallet/errorCodes';
import { findObstacle } from './orderGate';
import type { OpenedPair } from './useOpenedPair';

/** Who trades, and from where. */
export const readTrader = (state: RootState) => ({
  hasTradingWallet: isConfirmed(state),
  personalWalletAddress: getAddress(ETHEREUM)(state),
  tradingWalletAddress: tradingWalletAddress(state),
});
type Trader = ReturnType<typeof readTrader>;

/** Leads to a new order, or to what has to be done before. */
export function openOrderForm(
  store: ApplicationStore,
  trader: Trader,
  pair: OpenedPair,
  orderType: OrderType,
): void {
  const { dispatch, getState } = store;
  const { key, listing, base, quote } = pair;
  // One snapshot serves every check and dialog below, so they all judge the same moment.
  const state = getState();
  // When both assets are impostors, the base is the one that the dialog names.
  const impostor = [base, quote].find((asset) => isImpostor(asset)(state));
  const obstacle = findObstacle({
    hasImpostor: impostor !== undefined,
    hasTradingWallet: trader.hasTradingWallet,
    exchangeMustBeUpdated: tradingWalletMustBeUpdated('exchange')(state),
    tier: getTier(state),
    minTier: listing.minTier,
    userSpecificTier: getRequiredUserTierForExchangePair(key)(state),
    isPairOwner: isPairOwner(state)({ pair: listing, personalWalletAddress: trader.personalWalletAddress }),
  });
  switch (obstacle?.kind) {
    case undefined:
      // Not awaited: openOrderForm returns at once, while the form may open up to PATIENCE later.
      openNewOrder(store, pair, orderType);
      break;
    case 'impostor':
      // The assertion holds because findObstacle answers 'impostor' only if hasImpostor was true,
      // and that is the case only if an asset was found.
      dispatch(showDialog(impostorDialog(impostor!.symbol)));
      break;
    case 'tradingWallet':
      dispatch(pushPage({ name: 'TRADING_WALLET_REQUIRED' }));
      break;
    case 'exchangeUpdate':
      // The factory takes dispatch, then the addresses and whether an update is pending, and
      // returns a function. Nothing starts without the last, empty call.
      exchangeUpdateFactory(dispatch)(
        trader.personalWalletAddress,
        trader.tradingWalletAddress,
        getExchangeAddress(state),
        tradingWalletUpdatePending('exchange')(state),
      )();
      break;
    case 'lock':
      dispatch(showDialog(lockDialog(key)));
      break;
    case 'identity': {
      const isActionable = isKycActionable(state);
      // The symbol is that of the base asset for both directions, since this is what is bought or
      // sold. The tier is the one that findObstacle worked out from the pair and the user
      // together, which can differ from listing.minTier.
      const text = translate(`exchange.kyc_required.${orderType === 'SELL' ? 'sell' : 'buy'}_text`, {
        symbol: base.symbol,
        tier: obstacle.requiredTier,
      });
      // The plain close button is handed over only when the user has nothing to do about their
      // tier at the moment.
      const safeButton = isActionable ? null : CLOSE;
      dispatch(
        showDialog(getKycDialog(isActionable, obstacle.requiredTier, { from: 'exchange', text, safeButton })),
      );
    }
  }
}

/** Milliseconds for which the form waits for the best price. After that the user enters one. */
const PATIENCE = 3000;

async function openNewOrder(
  { dispatch, getState }: ApplicationStore,
  { key, listing, base, quote }: OpenedPair,
  orderType: OrderType,
): Promise<void> {
  // A book that is already in the store is used as it is, whatever its age.
  if (!Object.hasOwn(getOrderbooks(getState()), key)) {
    const book = dispatch(getOrderbookRequest(listing.base.symbol, listing.quote.symbol));
    // The first of three ends the wait: the answer, a failure or 3000 ms. The catch turns a
    // failure into a logged warning, so the form opens in each case. A request that loses the race
    // is not aborted here.
    await underLoader(dispatch, () => Promise.race([book.catch(console.warn), wait(PATIENCE)]));
  }
  dispatch(pushPage({ name: 'NEW_ORDER', props: { baseId: base.id, quoteId: quote.id, orderType } }));
}

/** The exchange knows by a signature whether it is the owner who sells. */
export async function sellAsOwner(
  store: ApplicationStore,
  trader: Trader,
  pair: OpenedPair,
  password: string,
): Promise<void> {
  const { dispatch } = store;
  try {
    const { pairs } = await underLoader(
      dispatch,
      () => dispatch(isPairOwnerRequest({ password })) as Promise<{ readonly pairs: Pairs }>,
    );
    // Thrown to reach the catch below, where a refusal by this flag and a request that failed with
    // the same message end in the same dialog.
    if (!pairs[pair.key]!.sellEnabled) throw new Error(UNAUTHORIZED);
    // Being confirmed as the owner does not open the form directly: the state is read anew and all
    // obstacles are checked again.
    openOrderForm(store, trader, pair, 'SELL');
  } catch (error) {
    const isStranger = messageOf(error) === UNAUTHORIZED;
    dispatch(showDialog(isStranger ? unauthorizedDialog() : somethingWentWrongDialog()));
  }
}

/**
 * Declared after the functions that use it, which works because they read it only when they are
 * called, after the module has been evaluated.
 */
const CLOSE = { text: 'close' };

const impostorDialog = (symbol: string): Dialog => ({
  variant: 'danger',
  title: translate('exchange.impostor.title', { symbol }),
  text: translate('exchange.impostor.text', { symbol }),
  safeButton: CLOSE,
});

const lockDialog = (symbol: string): Dialog => ({
  variant: 'info',
  title: translate('exchange.user_blocked.title'),
  text: translate('exchange.user_blocked.text', { symbol }),
  safeButton: CLOSE,
});

const unauthorizedDialog = (): Dialog => ({
  variant: 'danger',
  title: translate('error_pages.unauthorized.title'),
  text: translate('error_pages.unauthorized.text'),
  primaryButton: { text: translate('shared.ok') },
});
